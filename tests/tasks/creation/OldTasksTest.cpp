/*
 * Saves documents that carry a craft stage and checks which of them become bead tasks. takeOver
 * does what a start of the program would need: it asks for the documents with old tasks and
 * converts each. Several tests run it again after a change, because a task that was deleted or was
 * never due must not appear later.
 */
#include "tasks/creation/OldTasks.h"
#include "store/documents/StoredDocuments.h"
#include "store/schema/Schema.h"
#include "store/sync/SyncEntityStates.h"
#include "sync/documents/PlacedContent.h"
#include "tasks/records/BeadTask.h"

#include <QTemporaryDir>
#include <gtest/gtest.h>

namespace {

class OldTasksTest : public testing::Test {
protected:
    OldTasksTest()
        : connection(profile.filePath("tasks.db"))
    {
        prepareSchema(connection);
    }

    // Saving under an id that exists replaces that document. Each frame holds one bead, so a still
    // picture gives a task of 1 bead.
    void keep(const QString &id, CraftStage stage, const QString &docType = "local", int frames = 1)
    {
        PatternDocument document{.id = id, .name = id, .width = 2, .height = 2, .colors = {{"A1", "#FF0000"}}};
        for (int i = 0; i < frames; ++i) {
            PatternLayer layer{.id = id + QString::number(i)};
            layer.pixels.set(0, 0, "A1");
            document.frames += PatternFrame{.id = layer.id, .layers = {layer}};
        }
        document.createdAt = document.updatedAt = QDateTime::currentDateTime();
        document.beadBrandKey = "mard";
        document.craftStage = stage;
        document.docType = docType;
        saveDocument(connection, document);
    }
    void takeOver()
    {
        for (const QString &id : documentsWithOldTasks(connection))
            takeOverOldTask(connection, id, {"Untitled", {{"mard", "MARD"}}});
    }
    std::optional<BeadTaskSummary> taskOf(const QString &id)
    {
        // The id of the task is made from that of the document, so a test can tell which document
        // a task came from.
        return beadTaskSummary(connection, "task_legacy_" + id);
    }

    const QTemporaryDir profile;
    Connection connection;
};

} // namespace

TEST_F(OldTasksTest, BecomeTasksOnce)
{
    keep("none", CraftStage::none);
    // Two frames make an animation, which gets no task. Together with the stage none that leaves 3
    // of the 5 documents.
    keep("moving", CraftStage::doing, "local", 2);
    keep("todo", CraftStage::todo);
    keep("doing", CraftStage::doing);
    keep("done", CraftStage::done);
    takeOver();
    ASSERT_EQ(beadTaskSummaries(connection).size(), 3);
    EXPECT_EQ(taskOf("todo")->title, "todo · 1");
    EXPECT_EQ(taskOf("todo")->brandName, "MARD");
    EXPECT_EQ(taskOf("todo")->totalBeads, 1);
    EXPECT_FALSE(taskOf("todo")->startedAt);
    EXPECT_EQ(taskOf("doing")->status, BeadTaskStatus::todo) << "no bead is placed";
    EXPECT_TRUE(taskOf("doing")->startedAt);
    EXPECT_EQ(taskOf("done")->status, BeadTaskStatus::done);
    EXPECT_TRUE(taskOf("done")->completedAt);

    deleteBeadTasks(connection, {"task_legacy_todo"});
    takeOver();
    EXPECT_FALSE(taskOf("todo")) << "the user has deleted it";
}

TEST_F(OldTasksTest, DoNotComeBackWithTheCopyInTheCloud)
{
    keep("cat", CraftStage::todo);
    const PatternDocument document = *loadDocument(connection, "cat");
    keep("cat", CraftStage::none, "cloud");
    const QString syncId = syncState(connection, SyncEntity::document, "cat")->syncId;
    fillPlaceholder(connection, {document, 1, KnownVersion::of(document, {}, syncId, "hash")}, "cat");
    EXPECT_EQ(loadDocument(connection, "cat")->craftStage, CraftStage::todo) << "older versions go by it";
    takeOver();
    EXPECT_FALSE(taskOf("cat"));
}

TEST_F(OldTasksTest, AreNoneWhereTheDocumentHasATask)
{
    keep("cat", CraftStage::todo);
    BeadTaskSummary task;
    task.id = "newer";
    task.sourceArtworkDocId = "cat";
    // The link to the document is enough; the pattern may be empty.
    addBeadTasks(connection, {task}, {});
    takeOver();
    EXPECT_FALSE(taskOf("cat"));
    // Even without the newer task the old stage must not come to life again.
    deleteBeadTasks(connection, {"newer"});
    takeOver();
    EXPECT_FALSE(taskOf("cat"));
}
