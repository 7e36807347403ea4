/*
 * Checks how lists of reward tasks are put in order and grouped for display, and when the first
 * steps are shown at all. No server or window is needed: small helpers build tasks from JSON
 * fields and write the resulting rows as one short string to compare.
 */
#include "people/rewards/TaskRows.h"
#include "people/rewards/RewardTask.h"
#include "people/rewards/TaskCenter.h"

#include <gtest/gtest.h>

namespace {

RewardTask task(const QString &code, const QJsonObject &fields = {})
{
    // Fields that are not given keep the defaults of readRecord. The code is set last and so wins
    // over one in the fields.
    auto task = readRecord<RewardTask>(fields);
    task.code = code;
    return task;
}

const QJsonObject claimable{{"claimable", true}};
const QJsonObject claimed{{"claimed", true}};

/// "a b" with the groups that begin: "A:a b".
QString rowsOf(const TaskRows &rows)
{
    QStringList all;
    for (int row = 0; row < rows.rowCount(); ++row) {
        const QVariantMap item = rows.at(row).toMap();
        // Only a row that begins a group has this key. A group without a name still begins one,
        // which gives ":c" and not "c".
        const QString group = item.contains("group") ? item["group"].toString() + ":" : QString();
        all += group + item["task"].value<RewardTask>().code;
    }
    return all.join(' ');
}

QVariantList list(const QList<RewardTask> &tasks) { return FieldForm<QList<RewardTask>>::show(tasks).toList(); }

} // namespace

TEST(TaskRows, PutFirstWhatCanBeClaimedAndLeaveItThere)
{
    TaskRows rows;
    rows.setOrder(TaskRows::ClaimableFirst);
    rows.setTasks(list({task("a", claimed), task("b", claimable), task("c"), task("d", claimable)}));
    // Claimable tasks come first (b, d), then the open one (c), then the claimed one (a). Those of
    // equal rank keep their order.
    EXPECT_EQ(rowsOf(rows), "b d c a");
    // Now b is claimed. Sorting anew would move it behind c, but a row must not jump away under
    // the user's finger, so the order stays.
    rows.setTasks(list({task("a", claimed), task("b", claimed), task("c"), task("d", claimable)}));
    EXPECT_EQ(rowsOf(rows), "b d c a");
}

TEST(TaskRows, BringGroupsTogether)
{
    TaskRows rows;
    rows.setOrder(TaskRows::ByGroup);
    rows.setTasks(list({task("a", {{"groupName", "A"}}), task("b", {{"groupName", "B"}}), task("c"),
                        task("d", {{"groupName", "A"}})}));
    // d joins a, whose group came first, and so passes b and c.
    EXPECT_EQ(rowsOf(rows), "A:a d B:b :c");
}

TEST(TaskCenter, ShowsTheFirstStepsAsLongAsTheyBringSomething)
{
    const RewardTask bundle = task("ach_beginner_all");
    const RewardTask claimedBundle = task("ach_beginner_all", claimed);
    const auto shows = [](const QList<RewardTask> &beginner, const QList<RewardTask> &achievements) {
        return TaskCenter::showsBeginner({.beginner = beginner, .achievements = achievements});
    };
    // Without any first steps there is nothing to show, even if the bundle is still open.
    // Otherwise one unclaimed step or an unclaimed or absent bundle is enough, and the section
    // goes once all steps and the bundle are claimed.
    EXPECT_FALSE(shows({}, {bundle}));
    EXPECT_TRUE(shows({task("a", claimed), task("b")}, {claimedBundle}));
    EXPECT_TRUE(shows({task("a", claimed)}, {bundle}));
    EXPECT_TRUE(shows({task("a", claimed)}, {}));
    EXPECT_FALSE(shows({task("a", claimed)}, {claimedBundle}));
}
