/*
 * Turns a document into the JSON payload for the cloud and back, and checks what travels, what
 * stays behind and which input is refused. The document() helper makes the same small document at
 * each call, so payloads and fingerprints can be compared between calls. The fingerprint tests
 * then tell apart the fields that count as content from those that may change without notice.
 */
#include "patterns/sync/SyncPayload.h"

#include "core/record/RecordFields.h"
#include "patterns/document/DocumentRows.h"

#include <QJsonArray>
#include <gtest/gtest.h>

static PatternDocument document()
{
    PatternLayer layer{.id = "l1", .name = "Top", .offsetX = 3};
    layer.pixels.set(12, 7, "A1");
    PatternFrame frame{.id = "f1", .name = "1", .layers = {layer}, .createdAt = QDateTime::fromMSecsSinceEpoch(5)};
    PatternDocument document{.id = "d1", .name = "Cat", .width = 32, .height = 16, .colors = {{"A1", "#FF0000"}}};
    document.frames = {frame};
    document.createdAt = QDateTime::fromMSecsSinceEpoch(1000);
    // A time before 1970 makes sure that negative milliseconds survive the way there and back.
    document.updatedAt = QDateTime::fromMSecsSinceEpoch(-2);
    document.category = "folder";
    document.activeCraftSessionId = "task";
    return document;
}

TEST(SyncPayload, CarriesTheDocumentButNotItsPlaceHere)
{
    const QJsonObject payload = buildSyncPayload(document(), std::nullopt, "s1");
    EXPECT_EQ(payload["schema"], 1);
    EXPECT_EQ(payload["syncId"], "s1");
    EXPECT_TRUE(payload["folderSyncId"].isNull());
    EXPECT_EQ(payload["deviceUpdatedAt"], -2);
    EXPECT_FALSE(payload["document"].toObject().contains("category"));
    const QJsonValue layer = payload["frames"][0]["layers"][0];
    EXPECT_EQ(layer["frame_id"], "f1");
    // The cells travel as JSON text within a string, keyed by column and row. The key is 12_7
    // although the layer is shifted by 3, since the offset is a field of its own.
    EXPECT_EQ(layer["pixels"], R"({"12_7":"A1"})");

    const PatternDocument read = readSyncPayload(payload);
    EXPECT_EQ(read.category, "");
    EXPECT_EQ(read.activeCraftSessionId, std::nullopt);
    // Building the payload again from what was read shows that reading loses nothing the payload
    // carries.
    EXPECT_EQ(buildSyncPayload(read, std::nullopt, "s1"), payload);
}

TEST(SyncPayload, ReadsFramesInBothForms)
{
    QJsonObject payload = buildSyncPayload(document(), "f", "s1");
    const QJsonValue entry = payload["frames"][0];
    // A frame may stand beside its layers in an entry or hold them itself. Of the four entries
    // below two are usable; the text, the entry whose frame is 5 and the layer 5 are passed over.
    QJsonObject bare = entry["frame"].toObject();
    bare["layers"] = QJsonArray{entry["layers"][0], 5};
    payload["frames"] = QJsonArray{entry, bare, "frame", QJsonObject{{"frame", 5}}};
    const PatternDocument read = readSyncPayload(payload);
    ASSERT_EQ(read.frames.size(), 2);
    EXPECT_EQ(read.frames[1].layers.size(), 1);

    // A single bad entry is skipped, but a list that is no list, or a missing document, makes the
    // payload unreadable.
    bare["layers"] = 5;
    for (const QJsonValue &frames : {QJsonValue(5), QJsonValue(QJsonArray{bare})}) {
        payload["frames"] = frames;
        EXPECT_THROW(readSyncPayload(payload), RecordError);
    }
    payload.remove("document");
    EXPECT_THROW(readSyncPayload(payload), RecordError);
}

TEST(SyncPayload, RefusesCellsThatAskForMuchMoreMemoryThanTheyAreWorth)
{
    PatternDocument scattered = document();
    PatternLayer &layer = scattered.frames[0].layers[0];
    // The cells lie 16 apart in both directions, so no two of them share a square of 16 by 16.
    for (int i = 0; i < 90'000; ++i)
        layer.pixels.set(16 * (i % 300), 16 * (i / 300), "A1");
    // Three such layers are too much and two are accepted, so the layers are weighed together and
    // not one by one.
    scattered.frames[0].layers += {layer, layer};
    EXPECT_THROW(readSyncPayload(buildSyncPayload(scattered, std::nullopt, "s1")), RecordError);
    scattered.frames[0].layers.removeLast();
    EXPECT_EQ(readSyncPayload(buildSyncPayload(scattered, std::nullopt, "s1")).frames[0].layers.size(), 2);
}

TEST(DocumentFingerprint, ChangesWithTheContentOnly)
{
    const QString fingerprint = documentFingerprint(document(), "folder");
    EXPECT_EQ(fingerprint.toStdString(), "c49bb88067ca2221c3e77392391cef405e4ead782ef0218450c79d85ae17f3aa")
        << "all works in the cloud would seem to have changed";

    // None of these fields is content, so a document that differs only in them must not look
    // changed.
    PatternDocument touched = document();
    touched.updatedAt = touched.updatedAt.addDays(1);
    touched.revision = 9;
    touched.thumbnail = "iVBO";
    touched.paletteAdaptedAt = 5;
    touched.publishedPicture = "cat";
    touched.frames[0].thumbnail = "iVBO";
    EXPECT_EQ(documentFingerprint(touched, "folder"), fingerprint);

    EXPECT_NE(documentFingerprint(document(), "other"), fingerprint);
    touched.frames[0].layers[0].pixels.set(0, 0, "A1");
    EXPECT_NE(documentFingerprint(touched, "folder"), fingerprint);
}
