/*
 * Tests the page of bead tasks by pressing, typing and reading what it shows in a whole program.
 * The fixture stores one group and three tasks before it opens the page, and each test starts from
 * that state. The tests act through the window and then look either at the page or, through
 * BeadTasks, at what was stored. Changes arrive with a delay, so the checks wait with shows, hides
 * or qWaitFor before they read on.
 */
#include "core/settings/Preferences.h"
#include "store/schema/Schema.h"
#include "support/Await.h"
#include "support/TestProgram.h"
#include "support/TestView.h"
#include "tasks/creation/TaskCreation.h"
#include "tasks/groups/TaskGroups.h"
#include "tasks/records/BeadTask.h"
#include "tasks/records/BeadTasks.h"

#include <QTest>
#include <gtest/gtest.h>

namespace {

/// The page with a few tasks: Cat and Fox in the group Gifts, Whale in none.
class BeadTasksPage : public testing::Test {
protected:
    BeadTasksPage()
    {
        const QString gifts =
            await(program.shared<BeadTasks>().change(addTaskGroup, QString("Gifts"), QString("For the family"))).id;
        add("Cat", gifts);
        add("Fox", gifts);
        add("Whale");
        program.open("/bead-tasks");
        EXPECT_TRUE(program.shows("Whale"));
    }

    // The id is the first title. It stays the same when a test renames the task, so task("Cat")
    // still finds it under another name.
    void add(const QString &name, const std::optional<QString> &group = {})
    {
        BeadTaskSummary task;
        task.id = task.title = name;
        task.brandName = "MARD";
        task.width = task.height = 9;
        task.createdAt = task.updatedAt = QDateTime::currentDateTimeUtc();
        task.groupId = group;
        await(program.shared<BeadTasks>().change(addBeadTasks, QList{task}, BeadTaskPattern()));
    }
    // A task that does not exist gives an empty summary, so an empty id means that it was deleted.
    BeadTaskSummary task(const QString &id)
    {
        return await(program.shared<BeadTasks>().read(beadTaskSummary, id)).value_or(BeadTaskSummary());
    }
    QStringList groups()
    {
        QStringList names;
        for (const BeadTaskGroup &group : await(program.shared<BeadTasks>().read(beadTaskGroups)))
            names += group.name;
        return names;
    }
    // The letters go to whatever has the focus in the window, so the field must have it before.
    // Only Latin-1 characters can be typed this way.
    void type(const QString &text)
    {
        for (const QChar letter : text)
            QTest::keyClick(&program.window(), letter.toLatin1());
    }
    void key(int key, Qt::KeyboardModifiers modifiers = {})
    {
        QTest::keyClick(&program.window(), Qt::Key(key), modifiers);
    }
    // The menu key acts on the control that has the focus, so the task gets it first, as if
    // reached with Tab.
    void showMenuOf(const QString &name)
    {
        program.control(name)->forceActiveFocus(Qt::TabFocusReason);
        key(Qt::Key_Menu);
    }

    TestProgram program{{1280, 1000}};
};

} // namespace

TEST_F(BeadTasksPage, GivesBackWhatWasCancelled)
{
    program.press("Group actions");
    program.answer("Cancel open tasks");
    EXPECT_TRUE(program.shows("The 2 open tasks in “Gifts” will be cancelled. You can restore them later."));
    // The same words stand in the menu and on the button that confirms, so they are answered
    // twice. Restoring works alike.
    program.answer("Cancel open tasks");
    EXPECT_TRUE(program.hides("Cat"));
    EXPECT_TRUE(program.shows("2 tasks here are cancelled. The menu can restore them."));

    program.press("Group actions");
    program.answer("Restore cancelled tasks");
    program.answer("Restore cancelled tasks");
    EXPECT_TRUE(program.shows("Cat") && program.shows("Fox"));

    showMenuOf("Whale");
    program.answer("Cancel this task");
    EXPECT_TRUE(program.hides("Whale"));
    // Whale is in no group, and those tasks have an actions button of their own, the last one on
    // the page.
    program.press(*program.controlsNamed("Group actions").last());
    program.answer("Restore cancelled tasks");
    program.answer("Restore cancelled tasks");
    EXPECT_TRUE(program.shows("Whale")) << "it is in no group";
    // Nothing is cancelled any more, and the filter for it disappears while it is not the chosen
    // one. Further down it is chosen and stays, even with 0.
    EXPECT_TRUE(program.hides("Cancelled (0)"));

    for (const char *name : {"Cat", "Fox"}) {
        showMenuOf(name);
        program.answer("Cancel this task");
        EXPECT_TRUE(program.hides(name));
    }
    program.press("Cancelled (2)");
    // Whale is still open, so the filter for cancelled tasks must leave it out.
    EXPECT_TRUE(program.hides("Whale"));
    showMenuOf("Cat");
    program.answer("Delete this task");
    program.answer("Delete");
    EXPECT_TRUE(program.hides("Cat"));
    showMenuOf("Fox");
    program.answer("Restore this task");
    EXPECT_TRUE(program.shows("Cancelled (0)"));
    // Restoring gives the task back as one still to do.
    EXPECT_EQ(task("Fox").status, BeadTaskStatus::todo);

    // Cat was deleted for good, so Fox and Whale are the 2 that remain.
    program.press("All (2)");
    for (const char *name : {"Fox", "Whale"}) {
        showMenuOf(name);
        program.answer("Cancel this task");
        EXPECT_TRUE(program.hides(name));
    }
    program.press("How tasks are shown");
    program.answer("Newest first");
    EXPECT_TRUE(program.shows("No tasks here")) << "but there have been some";
    program.press("Show cancelled tasks");
    EXPECT_TRUE(program.shows("Fox") && program.shows("Whale"));
}

TEST_F(BeadTasksPage, ChangesATask)
{
    showMenuOf("Cat");
    program.answer("Edit task");
    // The dialog needs time to take the focus, or the keys would go to the page behind it.
    QTest::qWait(300);
    // With the old title selected, typing replaces it; otherwise "Tiger" would be added to "Cat".
    QTest::keySequence(&program.window(), QKeySequence::SelectAll);
    type("Tiger");
    program.answer("No date");
    program.answer("Today");
    EXPECT_TRUE(program.shows(QDate::currentDate().toString("yyyy-MM-dd")));
    program.answer("OK");
    EXPECT_TRUE(program.shows("Tiger"));
    // The date is stored as the beginning of the day in local time.
    EXPECT_EQ(task("Cat").plannedAt, QDate::currentDate().startOfDay());

    program.press("For today");
    program.answer("Tiger");
    // The address carries the id and not the new title.
    EXPECT_TRUE(program.comesTo("/tools/beads?taskId=Cat"));
    program.open("/bead-tasks");

    showMenuOf("Tiger");
    program.answer("Edit task");
    program.answer("Clear the date");
    program.answer("OK");
    // No other task has a date, so the filter has nothing left to show and goes away.
    EXPECT_TRUE(program.hides("For today"));
    EXPECT_FALSE(task("Cat").plannedAt);

    showMenuOf("Tiger");
    program.answer("Move to a group");
    program.answer("No group");
    // Tiger and Whale are now the 2 tasks without a group; Fox stays alone in Gifts.
    EXPECT_TRUE(program.shows("0 of 2 done"));
    EXPECT_TRUE(QTest::qWaitFor([&] { return !task("Cat").groupId; }));

    showMenuOf("Tiger");
    program.answer("Delete this task");
    program.answer("Delete");
    EXPECT_TRUE(program.hides("Tiger"));
    EXPECT_EQ(task("Cat").id, "");
}

TEST_F(BeadTasksPage, KeepsTheGroupsInOrder)
{
    const auto add = [&](const QString &name) {
        program.answer("New group");
        QTest::qWait(300);
        type(name);
        key(Qt::Key_Return);
    };
    program.press("Manage groups");
    // Differs from "Gifts" only in its first letter's case, which is not enough for a new name.
    // The dialog stays open and has to be cancelled.
    add("gifts");
    EXPECT_TRUE(program.shows("There is a group with this name already"));
    program.answer("Cancel");
    add("Sale");
    // A new group goes to the front, so the list grows from its beginning.
    EXPECT_TRUE(QTest::qWaitFor([&] { return groups() == QStringList({"Sale", "Gifts"}); }));
    add("Mine");
    EXPECT_TRUE(QTest::qWaitFor([&] { return groups() == QStringList({"Mine", "Sale", "Gifts"}); }));

    // Three buttons mean that all groups are on the page. Without this the first "Move down" could
    // belong to another group.
    ASSERT_TRUE(QTest::qWaitFor([&] { return program.controlsNamed("Delete").size() == 3; }));
    // The focus must travel with the group. Mine goes down twice: Sale, Mine, Gifts, then Sale,
    // Gifts, Mine. If the focus stayed at its place, the second press would move Sale and lead
    // back to the old order.
    program.controlsNamed("Move down").first()->forceActiveFocus(Qt::TabFocusReason);
    key(Qt::Key_Space);
    key(Qt::Key_Space);
    EXPECT_TRUE(QTest::qWaitFor([&] {
        return groups() == QStringList({"Sale", "Gifts", "Mine"});
    })) << groups().join(' ').toStdString();
}

TEST_F(BeadTasksPage, DeletesAGroupWithOrWithoutItsTasks)
{
    program.press("Group actions");
    program.answer("Delete group, keep tasks");
    program.answer("Delete");
    EXPECT_TRUE(program.hides("Gifts"));
    // Cat and Fox have joined Whale, so all 3 tasks are without a group.
    EXPECT_TRUE(program.shows("0 of 3 done"));

    // Group and move happen in one change, so the page does not get to see Old without its task.
    // The plus turns the lambda into a plain function pointer.
    await(program.shared<BeadTasks>().change(
        +[](Connection &connection) { moveTaskToGroup(connection, "Cat", addTaskGroup(connection, "Old", {}).id); }));
    program.press("Group actions");
    program.answer("Delete group and tasks");
    EXPECT_TRUE(program.shows("“Old” and its 1 task will be gone for good."));
    program.answer("Delete");
    EXPECT_TRUE(program.hides("Cat"));
    // Fox and Whale are left, as only Cat went with its group.
    EXPECT_TRUE(program.shows("0 of 2 done"));
    EXPECT_EQ(groups(), QStringList());
}

TEST_F(BeadTasksPage, ShowsANewTaskWhereverItStands)
{
    // The birds join Cat and Fox in Gifts, which stands above the tasks without a group and so
    // pushes these out of the window.
    for (int i = 0; i < 20; ++i)
        add(QString("Bird %1").arg(i), task("Cat").groupId);
    EXPECT_TRUE(program.hides("Whale")) << "it lies far below";
    for (const QString name : {"Owl", "Bat"}) {
        add(name);
        program.shared<TaskCreation>().offerStart({name, "another"});
        ASSERT_TRUE(program.shows(name));
        // Being shown is not enough: the centre of the task must lie above the lower edge of the
        // window, so the page has scrolled to it.
        EXPECT_LT(TestView::centreOf(*program.control(name)).y(), program.window().height());
        program.press("Done"); // hides the next one
        EXPECT_TRUE(program.hides(name));
    }
}

TEST_F(BeadTasksPage, FindsTasksAndRemembersHowTheyAreShown)
{
    key(Qt::Key_F, Qt::ControlModifier);
    // The titles do not contain this. It finds the brand "MARD", whatever the case of its letters.
    type("mard");
    EXPECT_TRUE(program.shows("Fox"));
    // The search is now "mard x". Fox has that brand and an x in its title, yet is not found:
    // matches in separate places do not add up.
    type(" x");
    EXPECT_TRUE(program.shows("No tasks here"));
    EXPECT_TRUE(program.shows("All (3)")) << "the search does not change the counts";
    program.press("Clear the search");
    program.press("Done (0)");
    EXPECT_TRUE(program.hides("Fox"));
    program.press("All (3)");

    program.press("How tasks are shown");
    program.answer("Newest first");
    // The heading of the group goes away, because sorting by date shows one flat list.
    EXPECT_TRUE(program.hides("Gifts"));
    program.press("How tasks are shown");
    // In the flat list this is a filter that leaves only tasks without a group.
    program.answer("No group");
    EXPECT_TRUE(program.hides("Fox"));
    EXPECT_TRUE(program.shows("Whale"));
    auto &preferences = program.shared<Preferences>();
    // The default passed here is true, so false can only come from a stored value.
    EXPECT_FALSE(preferences.flag("bead_task_display_grouped", true));
    EXPECT_EQ(preferences.text("bead_task_flat_group_filter"), "__ungrouped__");
}

TEST_F(BeadTasksPage, TellsWhenAChangeIsNotStored)
{
    // The trigger makes every update of a task fail in the database, while reading still works.
    await(program.shared<BeadTasks>().change(+[](Connection &connection) {
        connection.execute("CREATE TRIGGER full BEFORE UPDATE ON bead_tasks BEGIN SELECT RAISE(ABORT, 'full'); END");
    }));
    showMenuOf("Cat");
    program.answer("Cancel this task");
    EXPECT_NE(program.toast(), "");
    // The page must keep showing what is stored, not the cancellation that failed.
    EXPECT_TRUE(program.shows("Cat"));
}
