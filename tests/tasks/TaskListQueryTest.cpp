/*
 * Feeds hand-made tasks and groups to TaskListQuery and compares the rows it answers with. No
 * database or window is needed: the content and the current day are passed in, so the same query
 * gives the same rows at any time. Most checks flatten the rows to names and so cover order,
 * sections and filters at once; the others look at numbers, counts and days left.
 */
#include "tasks/list/TaskListQuery.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

static const QDate today(2026, 10, 25);

static BeadTaskSummary task(const QString &id, BeadTaskStatus status = BeadTaskStatus::todo, const QString &group = {})
{
    BeadTaskSummary task;
    task.id = task.title = id;
    task.status = status;
    if (!group.isEmpty())
        task.groupId = group;
    // Makes each task a second newer than the one before, so that sorting by time has no ties.
    static int made = 0;
    task.createdAt = task.updatedAt = QDateTime::fromSecsSinceEpoch(1'700'000'000 + ++made);
    return task;
}

static BeadTaskGroup group(const QString &name)
{
    BeadTaskGroup group;
    group.id = group.name = name;
    return group;
}

/// Sections stand in brackets.
static std::vector<std::string> shown(const TaskListQuery &query, const TaskListContent &content)
{
    std::vector<std::string> rows;
    for (const TaskListRow &row : query.answer(content, today).rows) {
        // A row holds either a task or a section, and the section of ungrouped tasks has no group
        // to take a name from.
        const QString name = row.task ? row.task->name : row.section->group ? row.section->group->name : "others";
        rows.push_back((row.section ? '[' + name + ']' : name).toStdString());
    }
    return rows;
}

TEST(TaskListQuery, ShowsSectionsThatTheUserCanDoSomethingWith)
{
    using enum BeadTaskStatus;
    const TaskListContent content{{task("done", done, "a"), task("todo", todo, "a"), task("doing", doing, "a"),
                                   task("dropped", cancelled, "given up"), task("lost", todo, "a group that is gone"),
                                   task("free", cancelled)},
                                  {group("given up"), group("empty"), group("a")},
                                  {}};
    TaskListQuery query;
    EXPECT_THAT(shown(query, content),
                ElementsAre("[given up]", "[empty]", "[a]", "doing", "todo", "done", "[others]", "lost"));
    // Row 6 is the heading [others], after three headings and the three tasks of "a". Its
    // cancelled task is listed for restoring but not counted, which leaves 1. "lost" is here
    // because its group does not exist.
    const TaskSection others = *query.answer(content, today).rows[6].section;
    EXPECT_EQ(others.cancelledIds, QStringList("free"));
    EXPECT_EQ(others.taskCount, 1);

    query.collapsed = {"a", ungroupedTasks};
    // With a status chosen, sections without a match disappear, even empty groups. A collapsed one
    // keeps its heading and hides its tasks.
    query.status = done;
    EXPECT_THAT(shown(query, content), ElementsAre("[a]"));
    EXPECT_EQ(query.answer(content, today).rows[0].section->strip.size(), 3) << "all, whatever is looked for";

    query.status = cancelled;
    EXPECT_THAT(shown(query, content), ElementsAre("[given up]", "dropped", "[others]"));
    EXPECT_EQ(query.answer(content, today).counts.cancelled, 2);

    // The search ignores outer spaces and case. Assigning a new query also opens the collapsed
    // sections again.
    query = {.search = " O "};
    EXPECT_THAT(shown(query, content), ElementsAre("[a]", "doing", "todo", "done", "[others]", "lost"));
    query = {.isGrouped = false};
    EXPECT_THAT(shown(query, content), ElementsAre("lost", "doing", "todo", "done")) << "the newest first";
    query.group = ungroupedTasks;
    EXPECT_THAT(shown(query, content), ElementsAre("lost"));

    const TaskListContent onlyCancelled{{task("free", cancelled)}, {}, {}};
    EXPECT_THAT(shown({}, onlyCancelled), ElementsAre("[others]")) << "or it could never be restored";
}

TEST(TaskListQuery, TellsTasksOfTheSamePatternApart)
{
    const struct {
        QString title, source, name;
        int number;
    } cases[] = {
        {"Cat · 3", "Cat", "Cat", 3},
        {"Cat", "Cat", "Cat", 2},
        {"Cat · 7", "Dog", "Cat · 7", 1},
        {"Cat · 99999999999", "Cat", "Cat", 3},
    };
    TaskListContent content;
    for (const auto &each : cases) {
        BeadTaskSummary made = task(each.title);
        made.sourceArtworkName = each.source;
        content.tasks += made;
    }
    const TaskListQuery::Answer answer = TaskListQuery{}.answer(content, today);
    for (int i = 0; i < 4; ++i) {
        // Row 0 is the heading of the section, so the tasks begin at 1.
        EXPECT_EQ(answer.rows[i + 1].task->name, cases[i].name);
        EXPECT_EQ(answer.rows[i + 1].task->number, cases[i].number) << cases[i].title.toStdString();
    }
}

TEST(TaskListQuery, CountsTheDaysOfTheCalendar)
{
    const QByteArray before = qgetenv("TZ");
    qputenv("TZ", "Europe/Berlin"); // where this day has 25 hours
    tzset();
    TaskListContent content;
    for (const int days : {5, 1, 0, -1, -2}) {
        BeadTaskSummary planned = task(QString::number(days));
        // Midnight in Berlin is still the day before in UTC: 26 October begins at 23:00 on the
        // 25th. The days have to be counted in local dates or they come out one short.
        planned.plannedAt = today.addDays(days).startOfDay().toUTC();
        content.tasks += planned;
        EXPECT_EQ(TaskListQuery{}.answer({{planned}, {}, {}}, today).rows[1].task->daysLeft, days);
    }
    // A finished copy of the task planned for yesterday; it must not turn up among the urgent
    // ones.
    content.tasks += content.tasks[3];
    content.tasks.last().status = BeadTaskStatus::done;
    QStringList urgent;
    for (const TaskListRow &row : TaskListQuery{}.answer(content, today).today)
        urgent += row.task->name;
    EXPECT_EQ(urgent, QStringList({"-2", "-1", "0"}));
    // Other tests run in the same process and would otherwise inherit this time zone.
    before.isNull() ? qunsetenv("TZ") : qputenv("TZ", before);
    tzset();
}
