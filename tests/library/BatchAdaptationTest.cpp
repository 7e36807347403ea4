/*
 * Tests the page that changes patterns to the user's bead brand in one go, from the button in the
 * library to the documents in the database. The fixture stores tiny patterns with a given brand
 * and reads them back, while raw SQL makes a save fail or damages a row. Results are judged by the
 * toast, the stored brand and the revision, which tells whether a document was saved again.
 */
#include "library/adaptation/BatchAdaptation.h"

#include "components/layers/Layers.h"
#include "components/navigation/Router.h"
#include "store/database/Database.h"
#include "store/documents/DocumentLibrary.h"
#include "support/Await.h"
#include "support/TestProgram.h"
#include "support/Warnings.h"

#include <QSignalSpy>
#include <QTest>
#include <gtest/gtest.h>

namespace {

class BatchAdaptationTest : public testing::Test {
protected:
    // A single pixel in a single color is enough to see whether pixels and palette change
    // together. The time sets the place in the order, latest first.
    void store(const QString &id, const QString &brandKey, int second)
    {
        PatternDocument document{.id = id, .name = id, .width = 8, .height = 9, .colors = {{"R", "#FF0000"}}};
        document.createdAt = document.updatedAt = QDateTime::fromSecsSinceEpoch(second);
        document.beadBrandKey = brandKey;
        document.frames = {{.id = id, .layers = {{.id = id}}}};
        document.frames[0].layers[0].pixels.set(0, 0, "R");
        await(program.shared<DocumentLibrary>().save(document));
    }
    // A document that can't be loaded comes back as an empty one, so the comparison fails instead
    // of the access.
    PatternDocument stored(const QString &id)
    {
        return await(program.shared<DocumentLibrary>().load(id)).value_or(PatternDocument());
    }
    std::string brandOf(const QString &id) { return stored(id).beadBrandKey.value_or("").toStdString(); }
    void execute(const QString &statement)
    {
        // It captures nothing, so the plus below can turn it into a plain function pointer, and
        // the statement travels as an argument.
        const auto run = [](Connection &connection, const QString &statement) { connection.execute(statement); };
        await(program.shared<Database>().run(+run, statement));
    }

    TestProgram program{{900, 700}};
    // Must stay below program: it listens to that program's Layers and has to be destroyed before
    // them.
    QSignalSpy toasts{&program.shared<Layers>(), &Layers::toastWanted};
};

} // namespace

TEST_F(BatchAdaptationTest, ChangesAllOrStopsAtTheFirstThatFails)
{
    store("first", "other", 4000);
    store("second", "", 3000);
    store("third", "__skip__", 2000);
    store("fitting", "mard", 1000);
    program.open("/projects");
    program.press("Match my beads");
    ASSERT_TRUE(program.shows("3 patterns made with different beads"));

    // Lets the save of "second" fail. "first" is later and already changed by then, "third" comes
    // after it and must stay untouched. "fitting" has the brand already and is not among the
    // three.
    execute("CREATE TRIGGER no BEFORE INSERT ON documents WHEN NEW.id = 'second' BEGIN SELECT RAISE(ABORT, 'no'); END");
    program.press("Change all (3)");
    EXPECT_TRUE(QString::fromStdString(program.toast()).startsWith("Not every pattern could be changed. "));
    EXPECT_EQ(brandOf("first"), "mard");
    EXPECT_EQ(brandOf("second"), "");
    EXPECT_EQ(brandOf("third"), "__skip__");

    execute("DROP TRIGGER no");
    program.press("Change all (2)");
    EXPECT_EQ(program.toast(), "2 patterns now use MARD");
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.shared<Router>().pages()->depth() == 0; }));
    const PatternDocument third = stored("third");
    EXPECT_EQ(third.beadBrandKey, "mard");
    // One save by store and one by the change. "fitting" stays at revision 1 below, which proves
    // that it was not written at all.
    EXPECT_EQ(third.revision, 2);
    EXPECT_EQ(third.colors.size(), 1);
    // The pixel must carry the new code of the palette, or it would point to a color that is gone.
    EXPECT_EQ(third.frames[0].layers[0].pixels.at(0, 0), third.colors[0].code);
    EXPECT_EQ(stored("fitting").revision, 1);
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.controlsNamed("Match my beads").isEmpty(); }));
}

TEST_F(BatchAdaptationTest, StaysToTellOfADamagedPattern)
{
    store("rose", "other", 1000);
    execute("UPDATE documents SET color_group = 'x'");
    program.open("/projects");
    const ExpectedWarning warning("A document is damaged");
    program.press("Match my beads");
    program.press("Change all (1)");
    EXPECT_EQ(program.toast(), "1 pattern now uses MARD");
    // Gives the page time to close itself, as it does after a full success; without the wait the
    // next check would prove nothing.
    QTest::qWait(50);
    EXPECT_FALSE(program.controlsInLayers().isEmpty());
}
