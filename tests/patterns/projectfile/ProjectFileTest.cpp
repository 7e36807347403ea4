/*
 * Checks the project file, a JSON envelope with version, type and the document under "data".
 * Documents are encoded, decoded and encoded again, and a fixed file has to come out byte for byte
 * the same. Reading is tolerant of missing members and other spellings, but wrong types, broken
 * syntax and excessive amounts are refused with a message that the tests compare. The helper read
 * goes through readProjectText and documentFromProjectText, while refusal uses decodeProjectFile,
 * which also drops the ties to a former library.
 */
#include "patterns/projectfile/ProjectFile.h"

#include "core/record/RecordFields.h"
#include "patterns/document/DocumentIds.h"

#include <QElapsedTimer>
#include <QJsonArray>
#include <QJsonDocument>
#include <gtest/gtest.h>

// A document with something to lose in each part: quotes and non-ASCII text in names, cells left
// of the origin, an unknown colour code, a palette with a duplicate and an unused entry, and a
// second layer left at its defaults.
static PatternDocument document()
{
    PatternLayer layer{.id = "l1", .name = "\"Top\"", .zIndex = 2, .isVisible = false, .isLocked = true};
    layer.opacity = 0.25;
    layer.offsetX = -3;
    layer.offsetY = 4;
    layer.pixels.set(12, 7, "A1");
    layer.pixels.set(-1, 0, "#a1b2c3");
    layer.pixels.set(0, 0, "unheard");
    PatternFrame frame{.id = "f1", .name = "1", .order = 3, .delayMs = 40, .thumbnail = "iVBO"};
    frame.layers = {layer, {.id = "l2"}};
    frame.createdAt = QDateTime::fromMSecsSinceEpoch(1'700'000'000'123);
    PatternDocument document{.id = "d1", .name = "猫", .width = 40, .height = 30};
    document.colors = {{"B2", "#00FF00"}, {"A1", "#FF0000"}, {"A1", "#0000FF"}};
    document.frames = {frame};
    document.createdAt = frame.createdAt;
    document.updatedAt = frame.createdAt.addSecs(5);
    return document;
}

static PatternDocument read(const QByteArray &data) { return documentFromProjectText(readProjectText(data)); }

// Wraps the JSON of one layer in the least that a document needs around it.
static PatternLayer readLayer(const QByteArray &layer)
{
    return read(R"({"frames":[{"layers":[)" + layer + "]}]}").frames[0].layers[0];
}

/// What the reader says of a file that it refuses.
static QString refusal(const QByteArray &file)
{
    // Other exceptions pass through and fail the test. An empty result means that the file was
    // read.
    try {
        decodeProjectFile(file);
        return {};
    } catch (const PxaFormatException &error) {
        return error.message;
    }
}

TEST(ProjectFile, ComesBackAsItWasWritten)
{
    PatternDocument original = document();
    const QByteArray file = encodeProjectFile(original);
    EXPECT_TRUE(file.startsWith("{\n  \"version\": 1,\n  \"type\": \"json\",\n  \"data\": {\n    \"id\": \"d1\",\n"));
    EXPECT_TRUE(looksLikeProjectFile(file));
    // A UTF-8 byte order mark, as some editors put in front, must not hide the format.
    EXPECT_TRUE(looksLikeProjectFile("\xEF\xBB\xBF" + file));

    const PatternDocument copy = decodeProjectFile(file);
    // The palette is written from the colours in use: B2 goes, the later A1 wins, the hex cell
    // gets an entry of its own and "unheard" has none.
    EXPECT_EQ(copy.colors, (QList<PixelColor>{{"A1", "#0000FF"}, {"#a1b2c3", "#A1B2C3"}}));
    // The original has no thumbnail of its own, so this one was filled in on the way.
    EXPECT_TRUE(copy.thumbnail.has_value());
    EXPECT_EQ(copy.frames[0].layers[0].pixels, original.frames[0].layers[0].pixels);
    EXPECT_EQ(encodeProjectFile(copy), file);
    const auto dataOf = [](const QByteArray &text) { return QJsonDocument::fromJson(text)["data"].toObject(); };
    // The bare data without its envelope is read too. QJsonDocument sorts the keys, so this also
    // shows that their order doesn't matter.
    EXPECT_EQ(encodeProjectFile(read(QJsonDocument(dataOf(file)).toJson())), file);

    original.frames.clear();
    // Without cells the list is written empty, not left out.
    EXPECT_EQ(dataOf(encodeProjectFile(original))["colorGroup"], QJsonArray());
}

// Users keep their files for years.
TEST(ProjectFile, StaysAsTheFirstVersionWroteIt)
{
    const QByteArray file = R"({
  "version": 1,
  "type": "json",
  "data": {
    "id": "d1",
    "name": "猫 \"Mia\"",
    "width": 30,
    "height": 40,
    "colorGroup": [
      {
        "code": "A1",
        "color": "#FF0000"
      }
    ],
    "createdAt": "2023-11-14T22:13:20.123",
    "updatedAt": "2023-11-14T22:13:25.123",
    "frames": [
      {
        "id": "f1",
        "name": "1",
        "order": 0,
        "delayMs": 100,
        "thumbnail": null,
        "layers": [
          {
            "id": "l1",
            "name": "Top",
            "zIndex": 0,
            "isVisible": true,
            "isLocked": false,
            "opacity": 0.5,
            "offsetX": -3,
            "offsetY": 4,
            "pixels": {"12_7":"A1"}
          }
        ],
        "createdAt": "2023-11-14T22:13:20.123"
      }
    ]
  }
})";
    const PatternDocument document = decodeProjectFile(file);
    EXPECT_EQ(document.frames[0].layers[0].pixels.at(12, 7), "A1");
    // Compared as standard strings, which the test library can print legibly when they differ.
    EXPECT_EQ(encodeProjectFile(document).toStdString(), file.toStdString());
}

TEST(ProjectFile, LeavesItsFormerLibraryBehind)
{
    // The same text is read both ways: opening it as a file resets the three members, plain
    // reading keeps them.
    const QByteArray data = R"({"frames": [], "docType": "cloud", "category": "folder", "artworkId": 7})";
    const PatternDocument opened = decodeProjectFile(data);
    EXPECT_EQ(opened.docType, "local") << "a cloud document without content would leave the library";
    EXPECT_EQ(opened.category, "");
    EXPECT_EQ(opened.artworkId, std::nullopt) << "it may be an artwork of whoever opens the file of a stranger";
    const PatternDocument restored = read(data);
    EXPECT_EQ(restored.docType, "cloud");
    EXPECT_EQ(restored.category, "folder");
}

TEST(ProjectFile, FillsWhatIsMissing)
{
    const PatternDocument empty = decodeProjectFile(R"({"frames":[]})");
    EXPECT_FALSE(empty.id.isEmpty()); // two files without an id must not replace each other
    EXPECT_EQ(empty.width, 32);
    EXPECT_EQ(empty.docType, "local");
    EXPECT_EQ(empty.thumbnail, std::nullopt);
    // A missing date becomes the present; five seconds leave room for a slow run.
    EXPECT_LE(std::abs(empty.createdAt.secsTo(QDateTime::currentDateTime())), 5);

    const PatternLayer layer = readLayer("{}");
    EXPECT_TRUE(layer.isVisible);
    EXPECT_EQ(layer.opacity, 1);
    EXPECT_FALSE(layer.id.isEmpty());
}

TEST(ProjectFile, ReadsOtherForms)
{
    // Fractions are cut off and an unreadable date text is passed over. Where both spellings are
    // present, "order" goes before "order_index", and "hex" stands in for a "color" that is null.
    const PatternDocument strange = read(R"({
        "width": 20.9, "height": 1, "createdAt": "yesterday", "artworkId": 7, "category": "folder", "thumbnail": "R0lG",
        "colorGroup": [{"code": "A1", "hex": "FF0000"}, {"code": "A2", "color": null, "hex": "#00FF00"}, {}],
        "frames": [{"order_index": 3, "delay_ms": 250}, {"order": 1, "order_index": 3}]})");
    EXPECT_EQ(strange.width, 20);
    EXPECT_EQ(strange.artworkId, 7);
    EXPECT_EQ(strange.category, "folder");
    EXPECT_EQ(strange.thumbnail, "R0lG");
    EXPECT_EQ(strange.colors, (QList<PixelColor>{{"A1", "#FF0000"}, {"A2", "#00FF00"}, {"", ""}}));
    EXPECT_EQ(strange.frames[0].order, 3);
    EXPECT_EQ(strange.frames[0].delayMs, 250);
    EXPECT_EQ(strange.frames[1].order, 1);
    EXPECT_EQ(strange.frames[1].delayMs, 100);

    EXPECT_EQ(readLayer(R"({"pixels": {"1_1": 5, "2_2": null}})").pixels.at(1, 1), "5");
    // Here "pixels" is first a value and then a key followed by a space; only the key may lead to
    // the cells.
    EXPECT_EQ(readLayer(R"({"name": "pixels", "pixels" : {"1_1":"A"}, "id": "l"})").pixels.count(), 1);
    const PatternDocument escaped = decodeProjectFile(R"({"frames":[{"layers":[{"pixel\u0073":{"1_1":"A"}}]}]})");
    EXPECT_EQ(escaped.frames[0].layers[0].pixels.count(), 1);
    // The numbers are no cells, though other cells stand in the file.
    EXPECT_TRUE(
        read(R"({"frames":[{"layers":[{"pixels":{"1_1":"A"}},{"pixels":0}]}]})").frames[0].layers[1].pixels.isEmpty());

    QJsonArray colors;
    for (int i = 0; i < 1200; ++i)
        colors += QJsonObject{{"code", QString::number(i)}};
    const QJsonObject colorful{{"frames", QJsonArray()}, {"colorGroup", colors}};
    EXPECT_EQ(read(QJsonDocument(colorful).toJson()).colors.size(), 999);
}

TEST(ProjectFile, TellsWhyItCannotBeRead)
{
    // The three beginnings tell apart text that is no JSON, JSON with unusable content, and JSON
    // that isn't a project.
    const QString syntax = "Invalid JSON format: ";
    const QString content = "Failed to parse document: ";
    const QString noFrames = "Unrecognized format: expected project data with frames array";
    const std::pair<QByteArray, QString> cases[] = {
        {"", syntax},
        {"PK\x03\x04", syntax},
        {"{\"name\":\"\xFF\",\"frames\":[]}", syntax},
        {R"({"frames":[]} {})", syntax},
        {R"({"frames":[{"layers":[{"pixels":{"1_1":"A"}]}]})", syntax},
        {R"({"frames":[{"layers":[{"pixels":{1:"A"}}]}]})", syntax},
        {QByteArray(1 << 20, '['), syntax},
        {R"({"frames":[],"pixels":{"1_1":)" + QByteArray(1 << 20, '[') + "}}", syntax},
        {"[]", content},
        {R"({"name":"Cat"})", noFrames},
        {R"({"frames":{}})", noFrames},
        {R"({"version":1,"data":{"frames":[]}})", noFrames},
        {R"({"version":1,"type":"json","data":[]})", noFrames},
        {R"({"frames":[5]})", content},
        {R"({"frames":[],"id":5})", content},
        {R"({"frames":[],"createdAt":5})", content},
        {R"({"frames":[],"colorGroup":["#FF0000"]})", content},
        {R"({"frames":[],"colorGroup":[{"code":"A1","color":5}]})", content},
        {R"({"frames":[{"layers":[{"isVisible":"yes"}]}]})", content},
        {R"({"frames":[],"width":0})", content},
        {R"({"frames":[],"height":-5})", content},
        {R"({"frames":[],"width":1000000000})", content},
        {R"({"frames":[],"width":1e300})", content},
    };
    for (const auto &[file, message] : cases) {
        EXPECT_TRUE(refusal(file).startsWith(message))
            << file.first(std::min<qsizetype>(file.size(), 80)).data() << " -> " << qPrintable(refusal(file));
        // Files with bad content still have their frames and are recognised, except for the bare
        // list. An empty file counts as a project file too, so that it is reported as damaged.
        EXPECT_EQ(looksLikeProjectFile(file), (message == content && file != "[]") || file.isEmpty())
            << file.first(std::min<qsizetype>(file.size(), 80)).data();
    }
}

TEST(ProjectFile, IsNeverReadInPart)
{
    const QByteArray file = encodeProjectFile(document());
    // Runs from the empty file to the one that lacks just its last byte, the closing brace. A
    // reader that accepted any of them would return a drawing with parts missing.
    for (qsizetype length = 0; length < file.size(); ++length) {
        ASSERT_FALSE(refusal(file.first(length)).isEmpty()) << length;
        ASSERT_TRUE(looksLikeProjectFile(file.first(length))) << "it is told as damaged, cut off at " << length;
    }
}

// Small files that ask for much more memory or time than they are worth.
TEST(ProjectFile, RefusesToBeFloodedByAFile)
{
    QByteArray scattered = R"({"frames":[{"layers":[)";
    for (int layer = 0; layer < 10; ++layer) {
        scattered += R"({"pixels":{)";
        for (int i = 0; i < 60'000; ++i)
            scattered += '"' + QByteArray::number(i * 16) + R"(_0":"A",)";
        // Replaces the trailing comma and so keeps the JSON valid; otherwise the syntax would be
        // refused before the distance between cells matters.
        scattered.back() = '}';
        scattered += "},";
    }
    scattered.back() = ']';
    EXPECT_TRUE(refusal(scattered + "}]}").contains("far apart"));

    // 60,001 empty objects. As frames they are accepted further down, but as the layers of two
    // frames they make 120,002, which is too many: the limit has to count across frames.
    const QByteArray list = '[' + QByteArray("{},").repeated(60'000) + "{}]";
    EXPECT_TRUE(refusal(R"({"frames":[)" + QByteArray("{},").repeated(200'000) + "{}]}").contains("too many"));
    EXPECT_TRUE(refusal(R"({"frames":[{"layers":)" + list + R"(},{"layers":)" + list + "}]}").contains("too many"));
    // 64 MB of spaces before a tiny document: the size alone is reason enough to refuse.
    EXPECT_TRUE(refusal(QByteArray(1 << 26, ' ') + R"({"frames":[]})").contains("too large"));

    const QByteArray names = QByteArray("\"pixels\",").repeated(500'000);
    // Half a million strings that look like the key but are list items, with 16 MB of spaces
    // behind them. They are harmless and must be read without an error.
    EXPECT_EQ(refusal(R"({"frames":[],"names":[)" + names + "0]}" + QByteArray(1 << 24, ' ')), "");

    // 64 MB for each frame if each were drawn, then 16,384 pixels for each cell.
    EXPECT_EQ(decodeProjectFile(R"({"width":4096,"height":4096,"frames":)" + list + '}').frames.size(), 60'001);
    EXPECT_EQ(decodeProjectFile(R"({"width":1,"height":1,"frames":)" + list + '}').frames.size(), 60'001);
}
