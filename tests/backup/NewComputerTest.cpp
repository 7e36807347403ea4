// What the user finds when he restores the backup of another computer.

#include "backup/file/BackupWriter.h"
#include "beads/inventory/InventoryController.h"
#include "beads/stock/BeadStock.h"
#include "beads/stock/StockBooking.h"
#include "components/files/FileDialogs.h"
#include "store/documents/DocumentLibrary.h"
#include "support/Await.h"
#include "support/TestProgram.h"
#include "tasks/creation/TaskCreation.h"
#include "tasks/records/BeadTask.h"
#include "tasks/records/BeadTasks.h"

#include <gmock/gmock.h>

namespace {

class NewComputer : public testing::Test {
protected:
    void restore()
    {
        writeBackup(old.shared<Database>().file(), m_file);
        fresh.open("/projects/backup");
        // Has to be set before the button is pressed, as it answers the question for a file in
        // place of a dialog.
        fresh.shared<FileDialogs>().answerer = [this](const FileQuestion &) { return QStringList(m_file); };
        fresh.press("Restore from a file");
        fresh.answer("Restore");
        EXPECT_THAT(fresh.toast(), testing::StartsWith("Restored."));
    }

    const QTemporaryDir m_folder;
    // Is made from the folder, which therefore has to be declared first.
    const QString m_file = m_folder.filePath("backup");
    TestProgram old{{1280, 800}};
    TestProgram fresh{{1280, 800}};
};

} // namespace

TEST_F(NewComputer, ShowsTheBrandThatHasTheBeads)
{
    auto &inventory = old.shared<InventoryController>();
    inventory.activeBrand(); // the usual one has its places in the stock, too
    await(inventory.chooseColorSystem({officialBrand("hama", "Hama Midi"), 92}));
    const qint64 bead = *inventory.state().items->first().id;
    // Only a bead of Hama gets a quantity. The usual brand has its rows in the stock, but no
    // beads, and so must not win.
    await(old.shared<BeadStock>().change(bookStock, QList{StockStep{bead, StockStep::by, 500}}, StockChange()));

    // The new computer has settled on a brand before anything is restored. The test thus shows
    // that the brand is chosen again afterwards, and not only when it is first asked for.
    fresh.shared<InventoryController>().activeBrand();
    restore();
    EXPECT_EQ(fresh.shared<InventoryController>().brandKey(), "hama");
    fresh.open("/beads");
    await(fresh.shared<BeadStock>().read(brandInStock, QString())); // the page has looked for beads before
    EXPECT_FALSE(fresh.words().contains("Which beads do you have?"));
}

TEST_F(NewComputer, HasNoTasksThatWereDeleted)
{
    PatternDocument document{.id = "cat", .name = "Cat", .width = 8, .height = 8, .colors = {{"A1", "#112233"}}};
    PatternLayer layer{.id = "cat"};
    layer.pixels.set(0, 0, "A1");
    document.frames = {{.id = "cat", .layers = {layer}}};
    document.craftStage = CraftStage::doing; // as it was noted before there were tasks
    document.createdAt = document.updatedAt = QDateTime::currentDateTime();
    await(old.shared<DocumentLibrary>().save(document));
    // Makes one task out of the craft stage that the document was saved with.
    await(old.shared<TaskCreation>().takeOverOldTasks());
    const auto idsIn = [](const TestProgram &program) {
        QStringList ids;
        for (const BeadTaskSummary &task : await(program.shared<BeadTasks>().read(beadTaskSummaries)))
            ids += task.id;
        return ids;
    };
    // If there had never been a task, the empty list at the end would prove nothing.
    ASSERT_EQ(idsIn(old).size(), 1);
    await(old.shared<BeadTasks>().change(deleteBeadTasks, idsIn(old)));

    restore();
    // The document arrives together with its old craft stage, from which a task could be made once
    // more. The backup has to carry enough for the takeover to know that this one was deleted.
    await(fresh.shared<TaskCreation>().takeOverOldTasks());
    EXPECT_EQ(idsIn(fresh), QStringList());
}
