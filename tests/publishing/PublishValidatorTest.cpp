/*
 * Checks a pattern before publishing: which findings the validator reports, which layers and cells
 * go out, and what a download may cost. The builders make documents whose palette is A1 and B2, so
 * a code such as X9 is unknown there. Findings and cells are flattened into strings and compared
 * as whole lists, which makes their order and their JSON values part of what is expected.
 */
#include "publishing/form/PublishValidator.h"

#include "patterns/publishing/PublishedLayers.h"
#include "publishing/form/DownloadPrice.h"

#include <QJsonDocument>
#include <gtest/gtest.h>

namespace {

PatternLayer layer(const QString &id, int zIndex, const QList<std::pair<QPoint, QString>> &cells)
{
    PatternLayer layer{.id = id, .zIndex = zIndex};
    for (const auto &[place, code] : cells)
        layer.pixels.set(place.x(), place.y(), code);
    return layer;
}

PatternDocument document(QSize size, const QList<PatternLayer> &layers)
{
    PatternDocument document{.id = "d", .width = size.width(), .height = size.height()};
    document.colors = {{"A1", "#FF0000"}, {"B2", "#00FF00"}};
    document.frames = {{.id = "f", .layers = layers}};
    return document;
}

/// "error validateCanvasTooSmall {…}", for each finding.
QStringList findings(const PatternDocument &document)
{
    QStringList found;
    for (const PublishCheckIssue &issue : validateForPublish(document).issues) {
        // QJsonObject keeps its keys sorted, so the text is stable: height comes before min, and
        // min before width.
        const QByteArray values = QJsonDocument(issue.values).toJson(QJsonDocument::Compact);
        found += nameOf(issue.severity) + ' ' + issue.textKey + ' ' + values;
    }
    return found;
}

/// The cells of a layer with their places: "0_0 A1, 3_0 B2".
QString cellsOf(const PatternLayer &layer)
{
    QStringList cells;
    layer.pixels.visit(
        [&](int x, int y, const QString &code) { cells += QString("%1_%2 %3").arg(x).arg(y).arg(code); });
    return cells.join(", ");
}

} // namespace

TEST(PublishValidator, KnowsWhichCanvasTheCommunityTakes)
{
    // Both limits belong to the allowed range: 8 and 512 pass, 7 and 513 don't. 4 by 600 breaks
    // both at once, while a side of 0 is reported as invalid and not also as too small.
    const struct {
        QSize size;
        QStringList findings;
    } cases[] = {
        {{8, 8}, {}},
        {{512, 512}, {}},
        {{7, 7}, {R"(error validateCanvasTooSmall {"height":7,"min":8,"width":7})"}},
        {{513, 10}, {R"(error validateCanvasTooLarge {"height":10,"max":512,"width":513})"}},
        {{4, 600},
         {R"(error validateCanvasTooSmall {"height":600,"min":8,"width":4})",
          R"(error validateCanvasTooLarge {"height":600,"max":512,"width":4})"}},
        {{0, 9}, {R"(error validateCanvasSizeInvalid {"height":9,"width":0})"}},
    };
    for (const auto &[size, expected] : cases) {
        // The new variable already hides the function of the same name in its own initialiser,
        // hence the leading colons.
        PatternDocument document = ::document(size, {layer("l", 0, {})});
        document.frames[0].layers[0].pixels.set(0, 0, "A1");
        QStringList found = findings(document);
        found.removeIf([](const QString &finding) { return !finding.contains("Canvas"); });
        EXPECT_EQ(found, expected);
    }
}

TEST(PublishValidator, MendsCellsThatNobodyCouldShow)
{
    // Cells count where the offset of 3 puts them on the 8 wide canvas: 0 lands on 3 and stays,
    // while 5 lands on 8 and -4 on -1, both outside. 1 lands on 4, inside, but X9 isn't in the
    // palette; the lost layer holds the second such cell.
    PatternLayer moved = layer("moved", 0, {{{0, 0}, "A1"}, {{5, 0}, "B2"}, {{-4, 0}, "A1"}, {{1, 0}, "X9"}});
    moved.offsetX = 3;
    const PatternDocument broken = document({8, 8}, {moved, layer("lost", 1, {{{0, 0}, "X9"}}), layer("empty", 2, {})});
    const PublishCheckResult result = validateForPublish(broken);
    // Empty layers are counted after mending: lost had nothing but X9, so it joins the one that
    // was empty from the start.
    EXPECT_EQ(
        findings(broken),
        QStringList({R"(autoFix validateOobPixelsFixed {"count":2})",
                     R"(autoFix validateInvalidCodePixelsFixed {"count":2})",
                     R"(warning validateEmptyLayers {"count":2})", R"(warning validateInvisibleLayers {"count":1})"}));
    EXPECT_FALSE(result.hasErrors());
    EXPECT_EQ(cellsOf(result.document.frames[0].layers[0]), "0_0 A1");
    EXPECT_EQ(cellsOf(broken.frames[0].layers[1]), "0_0 X9") << "the pattern itself stays";
}

TEST(PublishValidator, TellsWhatIsStrangeAboutFramesAndColors)
{
    PatternDocument document = ::document({8, 8}, {layer("l", 0, {{{0, 0}, "X9"}})});
    document.colors = {};
    document.frames += {{.id = "f1", .name = "A"}, {.id = "f2"}};
    EXPECT_EQ(findings(document),
              QStringList(
                  {R"(warning validateEmptyFrames {"count":2,"names":"A, f2"})", "warning validateEmptyColorGroup {}"}))
        << "without a palette any code may be right";
    document.colors = {{"X9", "#FF0000"}, {"X9", "#FF0001"}, {"B2", "#00FF00"}, {"X9", "#FF0002"}};
    document.frames = {};
    // X9 stands there three times, and the two repeats are counted, not the one code concerned.
    EXPECT_EQ(findings(document),
              QStringList({"error validateNoFrames {}", R"(warning validateDuplicateColorCodes {"count":2})"}));
}

TEST(PublishedLayers, KeepWhatIsSeenOnTheCanvas)
{
    // On a 4 wide canvas the offset moves 0 to 3, inside, and 2 to 5, outside, so the second cell
    // is dropped.
    PatternLayer top = layer("top", 5, {{{0, 0}, "B2"}, {{2, 0}, "B2"}});
    top.offsetX = 3;
    PatternLayer hidden = layer("hidden", 9, {{{3, 0}, "C3"}});
    hidden.isVisible = false;
    const PatternDocument document =
        ::document({4, 4}, {hidden, top, layer("bottom", 2, {{{3, 0}, "A1"}, {{1, 1}, "A1"}, {{0, 4}, "A1"}})});
    const auto layersWith = [&](const PublishedLayers &options) {
        QStringList shown;
        const PatternDocument published = normalizeLayersForPublish(document, options);
        for (const PatternLayer &layer : published.frames[0].layers)
            shown += QString("%1 %2 +%3: ").arg(layer.id, layer.name).arg(layer.offsetX) + cellsOf(layer);
        return shown;
    };
    EXPECT_EQ(layersWith({}), QStringList({"hidden  +0: 3_0 C3", "top  +3: 0_0 B2", "bottom  +0: 3_0 A1, 1_1 A1"}));
    // Dropping the offset must not move the picture: 0_0 with +3 becomes 3_0 with +0.
    EXPECT_EQ(layersWith({.haveNoOffsets = true}),
              QStringList({"hidden  +0: 3_0 C3", "top  +0: 3_0 B2", "bottom  +0: 3_0 A1, 1_1 A1"}));
    // Merging leaves out the hidden layer and its C3. At 3_0 the top layer, zIndex 5, wins over
    // the bottom one, zIndex 2, whose id the result keeps.
    EXPECT_EQ(layersWith({.areMerged = true, .mergedName = "All"}), QStringList("bottom All +0: 3_0 B2, 1_1 A1"));
}

TEST(DownloadPrice, NeverLeavesItsLimits)
{
    EXPECT_EQ(downloadPriceToSend(true, false, " 35 "), 20);
    // Too large for a 32-bit int, yet it must end at the limit of 20 and not at 0 like unreadable
    // text.
    EXPECT_EQ(downloadPriceToSend(true, false, "5000000000"), 20);
    EXPECT_EQ(downloadPriceToSend(true, false, "-3"), 0);
    EXPECT_EQ(downloadPriceToSend(true, false, "five"), 0);
    EXPECT_EQ(downloadPriceToSend(true, false, "7"), 7);
    EXPECT_EQ(downloadPriceToSend(false, false, "7"), 0);
    EXPECT_EQ(downloadPriceToSend(true, true, "7"), 0);
}
