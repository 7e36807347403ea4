/*
 * Drives the page that makes bead tasks from a pattern, by clicks and keys in a running program,
 * and then reads the library and the tasks to see what was stored. A test saves a document, opens
 * the page by its id, or comes to it through a menu or the picker, and answers the sheets that
 * follow. What the user sees arrives later, so the checks wait for it. The pattern in the library
 * has to stay as it was, except that a draft becomes finished once tasks are made from it.
 */
#include "tasks/creation/TaskCreation.h"
#include "beads/systems/ColorSystems.h"
#include "components/navigation/Router.h"
#include "store/documents/DocumentLibrary.h"
#include "tasks/groups/TaskGroups.h"
#include "tasks/records/BeadTask.h"
#include "tasks/records/BeadTasks.h"

#include "support/Await.h"
#include "support/TestProgram.h"

#include <QTest>
#include <gtest/gtest.h>

namespace {

/// A finished pattern with a row of cells, one in each of these colours.
PatternDocument patternOf(const QList<PixelColor> &colors, const QString &brand = "mard")
{
    PatternDocument document{.id = "cat", .name = "Cat", .width = 8, .height = 8, .colors = colors};
    PatternLayer layer{.id = "cat"};
    for (int x = 0; x < colors.size(); ++x)
        layer.pixels.set(x, 0, colors[x].code);
    // Must not be counted: a pattern of three colours has to give 3 beads and not 4.
    layer.pixels.set(-1, 0, "A01"); // beside the canvas
    document.frames = {{.id = "cat", .layers = {layer}}};
    document.createdAt = document.updatedAt = QDateTime::currentDateTime();
    document.beadBrandKey = brand;
    document.designStage = DesignStage::done;
    return document;
}

class TaskCreationTest : public testing::Test {
protected:
    void openFor(const PatternDocument &document)
    {
        await(program.shared<DocumentLibrary>().save(document));
        openFor(document.id);
    }
    void openFor(const QString &documentId)
    {
        program.shared<Router>().push("beadTaskCreate", {{"docId", documentId}});
    }
    // Hands a reading function such as beadTaskSummaries to BeadTasks and waits for its result, so
    // each call sees what is stored by then.
    template <class Work, class... Values> auto read(Work work, Values... values)
    {
        return await(program.shared<BeadTasks>().read(work, values...));
    }

    // Must stand before the beads, which are taken from its colour systems.
    TestProgram program{{900, 800}};
    const QList<PixelColor> beads = program.shared<ColorSystems>().systemPalette("mard").mid(0, 3);
};

} // namespace

TEST_F(TaskCreationTest, MakesAsManyAsWantedOnce)
{
    // The group exists before the user types "pets" below. The differing case must lead to this
    // group and not to a second one.
    await(program.shared<BeadTasks>().change(addTaskGroup, QString("Pets"), QString()));
    openFor(patternOf(beads));
    // The page starts at one task, so two clicks make 3.
    program.click("One more");
    program.click("One more");
    program.click("In 3 days");
    program.click("No group");
    program.answer("New group");
    ASSERT_TRUE(program.shows("Name of the group"));
    // The keys go to the window and from there to whatever has the focus, so the field needs a
    // moment to receive it.
    QTest::qWait(20);
    for (const char letter : {'p', 'e', 't', 's'})
        QTest::keyClick(&program.window(), letter);
    program.answer("Create");
    EXPECT_TRUE(program.shows("Pets"));
    // The first press may destroy the button, and the pointer then becomes null. If it is still
    // there, the second press must not create another 3 tasks.
    const QPointer<QQuickItem> create = program.control("Create 3 tasks");
    program.press(*create);
    if (create)
        program.press(*create);
    EXPECT_EQ(program.toast(), "3 bead tasks are ready");

    const QList<BeadTaskSummary> tasks = read(beadTaskSummaries);
    ASSERT_EQ(tasks.size(), 3);
    const QList<BeadTaskGroup> groups = read(beadTaskGroups);
    ASSERT_EQ(groups.size(), 1) << "there was one with this name";
    for (const BeadTaskSummary &task : tasks) {
        EXPECT_EQ(task.title, "Cat");
        EXPECT_EQ(task.brandName, "MARD");
        EXPECT_EQ(task.totalBeads, 3);
        EXPECT_EQ(task.groupId, groups.first().id);
        // The plan is stored as the start of a local day, not as this moment plus 72 hours.
        EXPECT_EQ(task.plannedAt, QDate::currentDate().addDays(3).startOfDay());
        EXPECT_EQ(read(beadTaskColors, task.id).size(), 3);
    }
    EXPECT_TRUE(program.comesTo("/home"));
}

TEST_F(TaskCreationTest, BeginsInTheMenuOfAPattern)
{
    await(program.shared<DocumentLibrary>().save(patternOf(beads)));
    program.open("/projects");
    program.click("More actions");
    program.answer("New bead task");
    EXPECT_TRUE(program.comesTo("/bead-tasks/new/cat"));
    EXPECT_TRUE(program.offers("Create task"));
}

TEST_F(TaskCreationTest, GivesOnlyTheTaskOtherBeads)
{
    const PatternDocument document = patternOf({{"Hama1", "#FFFFFF"}, {"Hama18", "#000000"}}, "hama");
    openFor(document);
    // Accepts the closest beads of the brand in use. The codes and the brand change in the task
    // alone, as the comparison with the library below shows.
    program.click("Use these colours");
    program.click("Create task");
    program.answer("Start");
    EXPECT_TRUE(program.comesTo("/tools/beads?taskId=" + read(beadTaskSummaries).first().id));

    const BeadTaskSummary task = read(beadTaskSummaries).first();
    EXPECT_EQ(task.brandKey, "mard");
    for (const BeadTaskColor &color : read(beadTaskColors, task.id))
        EXPECT_FALSE(color.colorCode.startsWith("Hama")) << color.colorCode.toStdString();
    const auto kept = await(program.shared<DocumentLibrary>().load("cat"));
    EXPECT_EQ(kept->colors, document.colors);
    EXPECT_EQ(kept->beadBrandKey, "hama");
    program.shared<Router>().back();
    EXPECT_TRUE(program.comesTo("/home")) << "no step of the creation is left";
}

TEST_F(TaskCreationTest, TellsWhyAPatternCannotBeMade)
{
    PatternDocument animation = patternOf(beads);
    // This one is both an animation and a draft, and the user has to be told of the animation.
    animation.frames += animation.frames.first();
    animation.designStage = DesignStage::draft;
    PatternDocument damaged = patternOf(beads);
    // The document can still be saved like this; the failure shows when the page tries to open it.
    damaged.width = -5;
    const struct {
        PatternDocument document;
        QString reason;
    } cases[] = {{damaged, "This couldn't be opened"},
                 {animation, "This pattern is an animation. Only still pictures can be made with beads."},
                 {patternOf({}), "This pattern is empty. Draw something, then make it with beads."}};
    for (const auto &[document, reason] : cases) {
        openFor(document);
        EXPECT_TRUE(program.shows(reason));
        program.shared<Router>().back();
    }
    // Nothing was saved under this id, which has to read differently from a document that is
    // damaged.
    openFor("gone");
    EXPECT_TRUE(program.shows("This pattern is no longer there."));
}

TEST_F(TaskCreationTest, NamesSomeOfTheBeadsThatTheBrandLacks)
{
    QList<PixelColor> colors = beads;
    // Seven codes that the brand lacks, of which the message names the first five.
    for (int i = 1; i <= 7; ++i)
        colors += PixelColor{"Own" + QString::number(i), "#12345" + QString::number(i)};
    PatternDocument document = patternOf(colors);
    // 3 + 7 = 10 colours in one row; at the usual width of 8 the last two would lie beside the
    // canvas and not count.
    document.width = 10;
    openFor(document);
    EXPECT_TRUE(program.shows("MARD has no beads called Own1, Own2, Own3, Own4, Own5. This is how it looks with the "
                              "closest ones. Your pattern in the library stays as it is."));
    program.click("Use these colours");
    EXPECT_TRUE(program.offers("Create task"));
}

TEST_F(TaskCreationTest, LetsTheUserChooseAPattern)
{
    auto &creation = program.shared<TaskCreation>();
    creation.createFromLibrary();
    EXPECT_TRUE(program.shows("You have no patterns yet. Make one first."));
    program.answer("New canvas");
    EXPECT_TRUE(program.comesTo("/create-canvas"));
    program.press("Back");
    PatternDocument finished = patternOf(beads);
    finished.id = finished.name = "Dog";
    PatternDocument draft = patternOf(beads);
    draft.designStage = DesignStage::draft;
    // The draft is the newer one by a day, so sorting by time alone would put it first. It still
    // has to come after the finished pattern.
    draft.updatedAt = draft.updatedAt.addDays(1);
    for (const PatternDocument &document : {finished, draft})
        await(program.shared<DocumentLibrary>().save(document));
    // Loads the document anew each time, so it tells the stored stage and not that of the copy
    // above.
    const auto stage = [&] { return await(program.shared<DocumentLibrary>().load("cat"))->designStage; };
    creation.createFromLibrary();
    ASSERT_TRUE(program.shows("2 patterns"));
    EXPECT_TRUE(QTest::qWaitFor([&] {
        return program.words().lastIndexOf("Dog") < program.words().lastIndexOf("Cat");
    })) << "drafts come last";
    program.answer("Cat");
    EXPECT_TRUE(program.offers("Create task"));
    EXPECT_EQ(stage(), DesignStage::draft) << "he may still turn back";
    // The stage changes with the creation of the task. Cancel answers the question that follows it
    // and takes nothing back.
    program.press("Create task");
    program.answer("Cancel");
    EXPECT_EQ(stage(), DesignStage::done);
}

TEST_F(TaskCreationTest, CallsTheBeadsOfOldTasksByTheirName)
{
    PatternDocument document = patternOf(beads, "artkal-s");
    // The stage alone marks the document as having an old task. Its brand is stored as a key, and
    // the task has to show the readable name that belongs to it.
    document.craftStage = CraftStage::doing;
    await(program.shared<DocumentLibrary>().save(document));
    await(program.shared<TaskCreation>().takeOverOldTasks());
    ASSERT_EQ(read(beadTaskSummaries).size(), 1);
    EXPECT_EQ(read(beadTaskSummaries).first().brandName, "Artkal S 5 mm");
}
