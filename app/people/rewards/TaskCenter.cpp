/*
 * Passes the user's actions on the page of tasks to the shared Rewards and tells him how they
 * ended. The static methods only read the data they get: they choose a symbol, find the bundle of
 * the first steps and decide whether these are still shown.
 */
#include "TaskCenter.h"

#include "components/navigation/Router.h"
#include "people/rewards/Rewards.h"

void TaskCenter::claim(const RewardTask &task)
{
    // The functions copy the task, as they may run after this call has returned. True tells the
    // credits, false tells that the task was claimed before, and no value, as when the claim is
    // under way already, says nothing.
    m_claiming->runFor(
        task.code, [=, this] { return shared<Rewards>().claim(task.code); },
        [=, this](std::optional<bool> hasCome) {
            if (hasCome == true)
                tell("taskCenterClaimSuccess", {{"count", task.reward}});
            else if (hasCome)
                tell("taskCenterClaimed");
        });
}

void TaskCenter::checkIn()
{
    m_checkingIn->run([this] { return shared<Rewards>().checkIn(); },
                      [this](std::optional<qint64> reward) {
                          // An empty optional compares as less than any number, so it fails this
                          // test and the next and says nothing; 0 gets the other message.
                          if (reward > 0)
                              tell("taskCenterCheckinSuccess", {{"count", *reward}});
                          else if (reward)
                              tell("taskCenterCheckedIn");
                      });
}

void TaskCenter::open(const RewardTask &task) const
{
    static const QHash<QString, QString> routes{
        {"create-canvas", "createCanvas"}, {"bead-inventory", "beadInventory"},
        {"bead-tasks", "beadTasks"},       {"coloring-home", "coloringHome"},
        {"motif-atlas", "motifAtlas"},     {"profile/edit", "profileEdit"},
        {"invite", "profileInvite"},       {"profile", "profile"},
    };
    // A route not listed leads home.
    shared<Router>().push(routes.value(task.actionRoute, "home"));
}

QString TaskCenter::symbolOf(const RewardTask &task)
{
    static const QHash<QString, QString> symbols{
        {"login", "login"},
        {"publish", "brush"},
        {"ai", "auto_awesome"},
        {"download", "download"},
        {"bead", "grid_view"},
        {"warehouse", "inventory_2"},
        {"material", "photo_library"},
        {"check", "task_alt"},
        {"beginner", "school"},
        {"like", "favorite"},
        {"use", "groups"},
        {"comment", "chat_bubble"},
        {"homework", "assignment_turned_in"},
        {"coloring", "palette"},
        {"checkin", "event_available"},
        {"streak", "local_fire_department"},
        {"profile", "person"},
        {"invite", "person_add"},
    };
    return symbols.value(task.icon, "emoji_events");
}

QVariant TaskCenter::beginnerBundle(const TaskCenterData &data)
{
    const auto found = std::ranges::find(data.achievements, "ach_beginner_all", &RewardTask::code);
    return found == data.achievements.end() ? QVariant() : QVariant::fromValue(*found);
}

bool TaskCenter::showsBeginner(const TaskCenterData &data)
{
    const QVariant bundle = beginnerBundle(data);
    // Without a bundle, value gives a default task, which is not claimed, so the first steps stay
    // visible even when all of them are claimed.
    const bool isAllClaimed =
        bundle.value<RewardTask>().claimed && std::ranges::all_of(data.beginner, &RewardTask::claimed);
    return !data.beginner.isEmpty() && !isAllClaimed;
}
