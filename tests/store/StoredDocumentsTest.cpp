/*
 * Saves documents with their frames and layers into SQLite, reads them back, and checks what
 * lists, searches, merged edits and sync states make of them. The fixture gives each of its tests
 * a new database in memory; two tests outside it open their own, one starting from an older
 * documents table. Small helpers build documents with known ids and cell codes and turn what comes
 * back into comparable rows. The localRev of a sync state shows whether a step counted as a change
 * to send.
 */
#include "store/documents/StoredDocuments.h"
#include "core/record/RecordFields.h"
#include "patterns/document/DocumentRows.h"
#include "store/database/DatabaseError.h"
#include "store/documents/DocumentList.h"
#include "store/schema/Schema.h"
#include "store/sync/SyncEntityStates.h"

#include <gtest/gtest.h>

namespace {

PatternLayer layer(const QString &id, const QString &code)
{
    PatternLayer layer{.id = id, .name = "layer " + code};
    layer.pixels.set(3, -4, code);
    return layer;
}

PatternDocument document(const QString &id, const QList<PatternFrame> &frames = {})
{
    // The 123 milliseconds would be lost if times were kept in whole seconds. Documents made here
    // share this one time unless a test moves it.
    const auto time = QDateTime::fromMSecsSinceEpoch(1'700'000'000'123);
    return {
        .id = id, .name = "拼豆 🐱", .width = 5, .height = 6, .frames = frames, .createdAt = time, .updatedAt = time};
}

/// Everything in a document, in a form that can be compared.
QVariantList contentOf(const PatternDocument &document)
{
    // Each frame's row is followed by those of its layers, so a changed order shows up as well as
    // a changed value.
    QVariantList rows{documentToRow(document)};
    for (const PatternFrame &frame : document.frames) {
        rows += frameToRow(frame, document.id);
        for (const PatternLayer &layer : frame.layers)
            rows += layerToRow(layer, frame.id);
    }
    return rows;
}

class StoredDocumentsTest : public testing::Test {
protected:
    StoredDocumentsTest() { createSchema(m_connection); }

    /// The code of the one cell of each layer, in order.
    QStringList cellsOf(const QString &id)
    {
        const PatternDocument document = *loadDocument(m_connection, id);
        QStringList codes;
        for (const PatternFrame &frame : document.frames) {
            for (const PatternLayer &layer : frame.layers)
                codes += layer.pixels.at(3, -4);
        }
        return codes;
    }

    int count(const QString &table) { return m_connection.value("SELECT count(*) FROM " + table).toInt(); }

    // SQLite keeps such a database for this one connection and drops it when the connection
    // closes.
    Connection m_connection{":memory:"};
};

} // namespace

TEST_F(StoredDocumentsTest, ComeBackAsTheyWereSaved)
{
    PatternDocument cat = document("cat");
    cat.colors = {{"A1", "#FF0000"}, {"B2", "#00FF00"}};
    cat.thumbnail = "iVBO";
    cat.publishState = PublishState::takenDown;
    cat.sourceType = DocumentSourceType::motifAtlas;
    // More than 32 bits can hold, so an id cut down on its way would be noticed.
    cat.artworkId = 5'000'000'000;
    cat.allowRepost = false;
    for (int order = 0; order < 3; ++order) {
        PatternFrame frame{.id = QString("frame %1").arg(order), .order = order, .createdAt = cat.createdAt};
        // Twelve layers reach two digits: sorted as text, 10 would come before 2. The codes run
        // from A0 to A11, A100 to A111 and A200 to A211, so no two layers look alike.
        for (int z = 0; z < 12; ++z) {
            frame.layers += layer(QString("%1 %2").arg(order).arg(z), QString("A%1").arg(order * 100 + z));
            frame.layers.last().zIndex = z;
        }
        cat.frames += frame;
    }
    saveDocument(m_connection, cat);
    EXPECT_EQ(contentOf(*loadDocument(m_connection, "cat")), contentOf(cat));
    // SQLite keeps a type with each stored value, whatever the column declares, so the value
    // itself is asked.
    EXPECT_EQ(m_connection.value("SELECT typeof(pixels) FROM layers"), "text");

    // Saving it again leaves nothing of the old version.
    cat.frames.removeFirst();
    cat.frames[0].layers.removeLast();
    saveDocument(m_connection, cat);
    EXPECT_EQ(contentOf(*loadDocument(m_connection, "cat")), contentOf(cat));
    // Of 3 × 12 layers, 12 went with the first frame and 1 from the next: 36 - 12 - 1 = 23. More
    // would mean that rows of the first save were left behind.
    EXPECT_EQ(count("layers"), 23);
    EXPECT_EQ(syncState(m_connection, SyncEntity::document, "cat")->localRev, 2);

    EXPECT_FALSE(loadDocument(m_connection, "dog"));
}

TEST_F(StoredDocumentsTest, NeverTakeFramesOrLayersFromEachOther)
{
    // Both documents have a frame 1 with a layer 1, and dog also repeats ids within itself and
    // leaves some empty. If bare ids decided where a row belongs, one layer could replace another;
    // the codes tell which came through, and in what order.
    saveDocument(m_connection, document("cat", {{.id = "1", .layers = {layer("1", "cat")}}}));
    saveDocument(m_connection,
                 document("dog",
                          {{.id = "1", .layers = {layer("1", "dog"), layer("", "bone")}},
                           {.id = "2", .layers = {layer("2", "ball"), layer("2", "tail")}},
                           {.id = "2", .layers = {layer("", "ear")}}}));
    EXPECT_EQ(cellsOf("cat"), QStringList("cat"));
    EXPECT_EQ(cellsOf("dog"), QStringList({"dog", "bone", "ball", "tail", "ear"}));
    EXPECT_EQ(loadDocument(m_connection, "dog")->frames[1].id, "2");

    EXPECT_THROW(saveDocument(m_connection, document("")), DatabaseError);
}

TEST_F(StoredDocumentsTest, KeepTheOldVersionWhenTheNewOneCannotBeSaved)
{
    saveDocument(m_connection, document("cat", {{.id = "1", .layers = {layer("1", "old")}}}));
    // The trigger refuses layer 3 alone. ABORT takes back just the failing statement, so the old
    // layers survive only if the whole save is one transaction that is rolled back.
    m_connection.execute("CREATE TRIGGER full BEFORE INSERT ON layers WHEN NEW.id = '3'"
                         " BEGIN SELECT raise(ABORT, 'full'); END");
    const PatternDocument newer =
        document("cat", {{.id = "1", .layers = {layer("1", "new"), layer("2", "new"), layer("3", "new")}}});
    EXPECT_THROW(saveDocument(m_connection, newer), DatabaseError);
    EXPECT_EQ(cellsOf("cat"), QStringList("old"));
    EXPECT_EQ(syncState(m_connection, SyncEntity::document, "cat")->localRev, 1);
}

TEST_F(StoredDocumentsTest, AreListedWithTheLastChangedOneFirst)
{
    // Saved in the order 1, 3, 2, so neither that order nor its reverse gives the expected 3, 2,
    // 1.
    for (int minute : {1, 3, 2}) {
        PatternDocument cat = document(QString::number(minute), {{.id = "", .layers = {layer("", "A1")}}});
        cat.updatedAt = cat.updatedAt.addSecs(minute * 60);
        cat.artworkId = minute;
        cat.publishState = PublishState::takenDown;
        saveDocument(m_connection, cat);
    }
    // The layer inserted first belongs to document 1; its cells now break off in the middle of the
    // JSON.
    m_connection.execute("UPDATE layers SET pixels = '{\"3_' WHERE rowid = 1");

    const auto summaries = documentSummaries(m_connection);
    ASSERT_EQ(summaries.size(), 3);
    EXPECT_EQ(summaries[0].id, "3");
    EXPECT_EQ(summaries[1].id, "2");
    EXPECT_EQ(summaries[2].id, "1");
    EXPECT_EQ(summaries[0].name, "拼豆 🐱");
    // Three minutes after the helper's time: 1'700'000'000'123 + 3 × 60'000.
    EXPECT_EQ(summaries[0].updatedAt, QDateTime::fromMSecsSinceEpoch(1'700'000'180'123));
    EXPECT_EQ(summaries[0].publishState, PublishState::takenDown);
    EXPECT_EQ(documentIdsForArtwork(m_connection, 2), QStringList("2"));

    // Damaged cells are neither taken for an empty layer nor a reason to hide the other documents.
    EXPECT_THROW(loadDocument(m_connection, "1"), RecordError);
    EXPECT_EQ(cellsOf("2"), QStringList("A1"));
}

TEST(DocumentSummaries, AreReadWithoutTheLongRowsOfTheDocuments)
{
    Connection connection(":memory:");
    prepareSchema(connection);
    // The columns come from the row of an empty summary, so a field that is added to that row
    // enters this query by itself and fails the test until the index holds it too.
    const QString columns = writeRow(DocumentSummary()).keys().join(',');
    const auto plan =
        connection.first("EXPLAIN QUERY PLAN SELECT " + columns + " FROM documents ORDER BY updated_at DESC", {},
                         [](const Row &row) { return row["detail"].toString(); });
    // SQLite speaks of a covering index when the index holds all the wanted columns and the
    // table's rows need not be read.
    EXPECT_TRUE(plan.value_or("").contains("COVERING INDEX")) << plan.value_or("").toStdString();
}

TEST(DocumentsOfOldFiles, MeanTheSameInTheListAsWhenTheyAreLoaded)
{
    Connection connection(":memory:");
    connection.execute("CREATE TABLE documents (id TEXT PRIMARY KEY, name TEXT, width INTEGER, height INTEGER,"
                       " created_at INTEGER, updated_at INTEGER, doc_type TEXT, design_stage TEXT, publish_state TEXT,"
                       " revision INTEGER)");
    upgradeSchema(connection, 11);
    // The insert sets neither doc_type, design_stage, publish_state nor revision, for which the
    // old table declares no defaults. The list and the full load have to fill such gaps alike,
    // with an artwork and without.
    for (const QVariant &artwork : {QVariant(), QVariant(7)})
        connection.execute("INSERT INTO documents (id, name, width, height, created_at, updated_at, artwork_id)"
                           " VALUES (?, '', 1, 1, 0, 0, ?)",
                           {artwork.isNull() ? "mine" : "shown", artwork});

    const auto summaries = documentSummaries(connection);
    ASSERT_EQ(summaries.size(), 2);
    for (const DocumentSummary &summary : summaries) {
        const PatternDocument loaded = *loadDocument(connection, summary.id);
        EXPECT_EQ(summary.docType, loaded.docType);
        EXPECT_EQ(summary.designStage, loaded.designStage);
        EXPECT_EQ(summary.publishState, loaded.publishState);
        EXPECT_EQ(summary.revision, loaded.revision);
    }
    enrollUnsynced(connection, SyncEntity::document);
    EXPECT_EQ(pendingDocumentStates(connection).size(), 2);
}

TEST_F(StoredDocumentsTest, ChangeTheirWorkflowAlone)
{
    saveDocument(m_connection, document("cat"));
    updateDocumentWorkflow(m_connection, "cat", {.publishState = PublishState::reviewing, .artworkId = 7});
    updateDocumentWorkflow(m_connection, "cat", {.publishState = PublishState::takenDown}); // which others hear, too
    updateDocumentWorkflow(m_connection, "cat", {.designStage = DesignStage::done});
    updateDocumentWorkflow(m_connection, "cat", {});
    updateDocumentWorkflow(m_connection, "dog", {.designStage = DesignStage::done});

    const PatternDocument cat = *loadDocument(m_connection, "cat");
    EXPECT_EQ(cat.publishState, PublishState::takenDown);
    EXPECT_EQ(cat.artworkId, 7);
    EXPECT_EQ(cat.designStage, DesignStage::done);
    // Five updates follow the save, but the count goes only from 1 to 3: not every change of the
    // workflow is one to send.
    EXPECT_EQ(syncState(m_connection, SyncEntity::document, "cat")->localRev, 3);
    EXPECT_FALSE(syncState(m_connection, SyncEntity::document, "dog"));
}

TEST_F(StoredDocumentsTest, ChangeTogetherAndOnlyInWhatIsAskedFor)
{
    const QStringList ids{"draft", "finished", "published", "cloud"};
    for (const QString &id : ids) {
        PatternDocument each = document(id, {{.id = id, .layers = {layer(id, id)}}});
        each.designStage = id == "draft" ? DesignStage::draft : DesignStage::done;
        each.publishState = id == "published" ? PublishState::published : PublishState::local;
        each.docType = id == "cloud" ? "cloud" : "local";
        saveDocument(m_connection, each);
    }
    const auto revisions = [&] {
        QStringList shown;
        // A document without a sync state is shown as 0, as the cloud one is.
        for (const QString &id : ids)
            shown +=
                QString::number(syncState(m_connection, SyncEntity::document, id).value_or(SyncEntityState()).localRev);
        return shown.join(' ');
    };
    const auto finished = [&] {
        return m_connection.value("SELECT group_concat(id) FROM documents WHERE design_stage = 'done'");
    };
    ASSERT_EQ(revisions(), "1 1 1 0");

    finalizeDocuments(m_connection, {"draft", "finished", "gone"});
    EXPECT_EQ(revisions(), "2 1 1 0");
    reopenDocuments(m_connection, {"draft", "finished", "published"});
    EXPECT_EQ(finished(), "published,cloud");
    moveDocuments(m_connection, {"draft", "published"}, "pets");
    moveDocuments(m_connection, {"draft", "finished"}, "pets");
    renameDocument(m_connection, "draft", "Tom");
    // From 2 1 1 0, reopening leads to 3 2 1 0, since the published one stays done. The first move
    // gives 4 2 2 0, the second only 4 3 2 0 because the draft is in pets already, and the new
    // name 5 3 2 0.
    EXPECT_EQ(revisions(), "5 3 2 0");

    const PatternDocument renamed = *loadDocument(m_connection, "draft");
    EXPECT_EQ(renamed.name, "Tom");
    // A new stage, place or name is not drawing, so the time that orders the list stays as it was.
    EXPECT_EQ(renamed.updatedAt, document("").updatedAt);
    EXPECT_EQ(cellsOf("draft"), QStringList("draft"));

    EXPECT_EQ(cloudPlaceholderIds(m_connection, {"draft", "cloud", "gone"}), QStringList("cloud"));
    EXPECT_EQ(documentIds(m_connection, true).size(), 4);
    EXPECT_EQ(documentIds(m_connection, false).size(), 3);
    const auto summaries = summariesOf(m_connection, {"draft", "gone"});
    ASSERT_EQ(summaries.size(), 1);
    EXPECT_EQ(summaries[0].name, "Tom");

    deleteDocuments(m_connection, {"draft", "cloud", "gone"});
    EXPECT_EQ(documentIds(m_connection, true), QStringList({"finished", "published"}));
}

TEST_F(StoredDocumentsTest, AreFoundByTheirNamesTheLastChangedFirst)
{
    // The first element has to spell out its type, as the braces after it take theirs from there.
    // The number is both id and time, so a higher id means a later change.
    for (const auto &[name, second] : {std::pair("Éclair", 1), {"", 2}, {"éclair 2", 3}, {"100% cat", 4}}) {
        PatternDocument each = document(QString::number(second));
        each.name = name;
        each.updatedAt = QDateTime::fromSecsSinceEpoch(second);
        saveDocument(m_connection, each);
    }
    const struct {
        int most;
        QString text;
        QString ids;
    } cases[] = {{9, "", "4 3 2 1"}, {2, "", "4 3"}, {9, "ÉCLAIR", "3 1"}, {1, "éclair", "3"},
                 {9, "titled", "2"}, {9, "0%", "4"}, {9, "_", ""}};
    // ÉCLAIR finds éclair, which SQLite's own LIKE would not do beyond ASCII. The nameless
    // document is found by titled because it goes by Untitled. The signs % and _ stand for
    // themselves: 0% finds 100% cat, and _ finds nothing. With a limit of 1, éclair still gives 3
    // although 4 is newer, so the limit must come after the search.
    for (const auto &[most, text, expected] : cases) {
        QStringList ids;
        for (const DocumentSummary &found : latestDocuments(m_connection, most, text, "Untitled"))
            ids += found.id;
        EXPECT_EQ(ids.join(' '), expected) << text.toStdString();
    }
}

TEST_F(StoredDocumentsTest, KeepTheNameThatTheyGotWhileTheyWereDrawn)
{
    PatternDocument drawn = document("cat");
    saveDocument(m_connection, drawn);
    // What was known when drawing began. Held against the drawn and the stored settings, it tells
    // which side has changed something.
    const DocumentSettings known = DocumentSettings::of(drawn);
    const auto version = DocumentVersion::of(drawn);
    renameDocument(m_connection, "cat", "Tom");
    drawn.designStage = DesignStage::done;
    ++drawn.revision;
    // The name was changed only in the store and the stage only in the drawing, so both changes
    // survive.
    const DocumentSettings merged{"Tom", "", DesignStage::done};
    // The same revision with another time is another version, so the number alone does not prove
    // that nothing was replaced.
    const DocumentVersion restored{1, version.updatedAt.addDays(1)};
    EXPECT_EQ(saveChangedDocument(m_connection, drawn, restored, known), std::nullopt) << "another one was restored";
    EXPECT_EQ(saveChangedDocument(m_connection, drawn, version, known), merged);
    EXPECT_EQ(DocumentSettings::of(*loadDocument(m_connection, "cat")), merged);
    EXPECT_EQ(saveChangedDocument(m_connection, drawn, version, known), std::nullopt) << "drawn in elsewhere";
    deleteDocument(m_connection, "cat");
    EXPECT_EQ(saveChangedDocument(m_connection, drawn, version, known), std::nullopt) << "deleted elsewhere";
    // An empty version claims no predecessor, so there is nothing to merge with and the old name
    // returns.
    EXPECT_EQ(saveChangedDocument(m_connection, drawn, {}, known), DocumentSettings::of(drawn)) << "a new one";
}

TEST_F(StoredDocumentsTest, StayPublishedWhenSomeoneSavesWhoHasNotHeardOfIt)
{
    PatternDocument drawn = document("cat");
    saveDocument(m_connection, drawn);
    const auto version = DocumentVersion::of(drawn);
    // The copy in drawn still carries its former state, which the save below must not write back.
    // As that save is accepted, publishing must leave the stored version as it was.
    updateDocumentWorkflow(m_connection, "cat", workflowAfterPublishing(drawn, PublishState::published, 7));
    ++drawn.revision;
    ASSERT_TRUE(saveChangedDocument(m_connection, drawn, version, DocumentSettings::of(drawn)));
    const PatternDocument stored = *loadDocument(m_connection, "cat");
    EXPECT_EQ(stored.publishState, PublishState::published);
    EXPECT_EQ(stored.artworkId, 7);
    EXPECT_EQ(stored.publishedRevision, 1);
    EXPECT_EQ(stored.revision, 2);
}

TEST_F(StoredDocumentsTest, CanBePublishedAnewAfterTheirArtworkWasDeleted)
{
    for (const char *id : {"cat", "copy", "dog"}) {
        PatternDocument each = document(id);
        // Comparing with a QString compares letters, where two plain pointers would compare
        // addresses. Both cat and copy have artwork 7, so both have to forget it.
        each.artworkId = id == QString("dog") ? 8 : 7;
        each.publishState = PublishState::published;
        each.publishedRevision = 1;
        each.revision = 5;
        saveDocument(m_connection, each);
    }
    forgetArtwork(m_connection, 7);
    forgetArtwork(m_connection, 7);
    forgetArtwork(m_connection, 9);
    EXPECT_EQ(artworkToUpdate(*loadDocument(m_connection, "copy")), std::nullopt);
    EXPECT_EQ(artworkToUpdate(*loadDocument(m_connection, "dog")), 8);
    EXPECT_EQ(syncState(m_connection, SyncEntity::document, "copy")->localRev, 1) << "nobody has drawn";

    const PatternDocument cat = *loadDocument(m_connection, "cat");
    updateDocumentWorkflow(m_connection, "cat", workflowAfterPublishing(cat, PublishState::reviewing, 10));
    const PatternDocument anew = *loadDocument(m_connection, "cat");
    EXPECT_EQ(anew.artworkId, 10);
    EXPECT_EQ(anew.publishedRevision, 5) << "else it would seem to have changed since";
    EXPECT_EQ(workflowAfterPublishing(cat, PublishState::reviewing, 0).artworkId, std::nullopt);
}

TEST_F(StoredDocumentsTest, LeaveNothingBehindButWordForTheServer)
{
    for (const char *id : {"cat", "dog"})
        saveDocument(m_connection, document(id, {{.id = id, .layers = {layer(id, id)}}}));
    // Now the server has revision 1 of cat, so the deletion must leave a tombstone to be sent.
    markSynced(m_connection, SyncEntity::document, "cat", 1, "hash", 1);
    deleteDocument(m_connection, "cat");
    EXPECT_FALSE(loadDocument(m_connection, "cat"));
    EXPECT_EQ(cellsOf("dog"), QStringList("dog"));
    EXPECT_EQ(count("layers"), 1);
    EXPECT_EQ(count("animation_frames"), 1);
    EXPECT_EQ(pendingTombstones(m_connection).size(), 1);
}
