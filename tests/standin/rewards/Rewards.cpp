/*
 * Runs the daily check-in and the tasks that earn credits. Most of it rests on one list of deeds:
 * events that the program reports, check-ins and claimed rewards are all entries with an account,
 * a name and a day. Progress, claims and streaks are counted from that list, or from works and
 * invitations, whenever they are asked for. Both ways to earn first work out the present state,
 * then add a deed and book the credits.
 */
#include "Rewards.h"

namespace standin {

static const QString checkin = QStringLiteral("checkin");
// One reward for each day of the cycle; its length also sets the length of the cycle.
static const QList<int> checkinRewards{3, 3, 5, 5, 8, 8, 18};

/// The first day that counts for a task now.
static QDate startOf(const QString &section)
{
    const QDate today = QDate::currentDate();
    // Weeks begin on Monday: on a Wednesday, day 3, this goes back two days. Other sections get a
    // null date, which sets no limit.
    return section == "daily" ? today : section == "weekly" ? today.addDays(1 - today.dayOfWeek()) : QDate();
}

// The name of the deed that marks a task as claimed. The prefix keeps it apart from the reported
// event, which may have the same name as the task.
static QString claimOf(const Rewards::Task &task) { return "task:" + task.fields["code"].toString(); }

Rewards::Rewards(PathServer &server, Accounts &accounts, Artworks &artworks, Invitations &invitations)
    : m_accounts(accounts)
    , m_artworks(artworks)
    , m_invitations(invitations)
{
    addTasks();
    answerCheckins(server);
    server.answer("POST /api/tasks/event", [this](const Request &request) {
        // The name must match what addTasks() waits for, which is not always the code of the task:
        // "daily_bead" counts "bead_task_complete".
        deeds += {m_accounts.of(request).uuid(), request.text("event")};
        return QJsonObject();
    });
    server.answer("GET /api/tasks", [this](const Request &request) {
        const Account &account = m_accounts.of(request);
        QJsonObject answer{
            {"balance", account.credits()}, {"todayEarned", Credits::earnedToday(account)}, {"role", "normal"}};
        for (const Task &task : std::as_const(tasks)) {
            // toArray() gives a copy, empty for a new section, so the longer array has to be
            // stored again.
            QJsonArray section = answer[task.section].toArray();
            section += taskFor(task, account);
            answer[task.section] = section;
        }
        return answer;
    });
    server.answer("POST /api/tasks/*/claim", [this](const Request &request) {
        Account &account = m_accounts.of(request);
        const auto task =
            std::ranges::find(tasks, request.ids.first(), [](const Task &one) { return one.fields["code"]; });
        if (task == tasks.end())
            throw Refusal{404};
        claim(*task, account);
        return QJsonObject{{"task", taskFor(*task, account)}};
    });
}

void Rewards::addTasks()
{
    const auto reported = [this](const QString &event) {
        // Copies the event name, because the function stays in the task after this method has
        // returned.
        return [=, this](const Account &account, const QDate &since) { return countDeeds(account, event, since); };
    };
    const auto published = [this](const Account &account, const QDate &) {
        return std::ranges::count(m_artworks.works, account.uuid(), &Artworks::Work::owner);
    };
    const auto add = [this](const QString &section, const QString &code, const QString &title, const QString &icon,
                            int target, int reward, const QString &route, const auto &progress) -> QJsonObject & {
        tasks += {section,
                  {{"code", code},
                   {"title", title},
                   {"icon", icon},
                   {"target", target},
                   {"reward", reward},
                   {"actionRoute", route}},
                  progress};
        // Lets the caller add optional fields such as "description". Use it at once, as the next
        // task may move the list in memory.
        return tasks.last().fields;
    };
    add("beginner", "beginner_create_artwork", "Make your first pattern", "publish", 1, 5, "create-canvas",
        reported("beginner_create_artwork"));
    add("beginner", "beginner_bead_stock", "Put beads into your stock", "warehouse", 1, 5, "bead-inventory",
        reported("beginner_bead_stock"));
    add("beginner", "beginner_create_task", "Begin a bead task", "bead", 1, 5, "bead-tasks",
        reported("beginner_create_task"));
    add("daily", "daily_like", "Like 3 works", "like", 3, 3, "home", [this](const Account &account, const QDate &) {
        return std::ranges::count_if(m_artworks.works,
                                     [&](const auto &work) { return work.likes.contains(account.uuid()); });
    })["description"] = "A heart makes somebody's day";
    add("daily", "daily_login", "Come by today", "login", 1, 2, "home",
        [](const Account &, const QDate &) { return 1; });
    add("daily", "daily_bead", "Finish a bead task", "check", 1, 5, "bead-tasks", reported("bead_task_complete"));
    add("weekly", "weekly_publish", "Publish a work", "publish", 1, 10, "create-canvas", published);
    add("achievements", "ach_beginner_all", "All first steps", "beginner", 3, 20, "home",
        [this](const Account &account, const QDate &) {
            // Counts claimed rewards and not just finished tasks. The target of 3 equals the
            // number of beginner tasks above, so change them together.
            return std::ranges::count_if(tasks, [&](const Task &task) {
                return task.section == "beginner" && countDeeds(account, claimOf(task)) > 0;
            });
        });
    add("achievements", "ach_publish", "Publish 10 works", "publish", 10, 50, "create-canvas", published)["groupName"] =
        "Making";
    add("achievements", "ach_invite", "Invite 3 friends", "invite", 3, 50, "invite",
        [this](const Account &account, const QDate &) { return m_invitations.of(account).size(); })["groupName"] =
        "Friends";
}

qint64 Rewards::countDeeds(const Account &account, const QString &name, const QDate &since) const
{
    return std::ranges::count_if(deeds, [&](const Deed &deed) {
        // A null date counts deeds from all days; otherwise the given day is included.
        return deed.account == account.uuid() && deed.name == name && (since.isNull() || deed.day >= since);
    });
}

QJsonObject Rewards::taskFor(const Task &task, const Account &account) const
{
    QJsonObject fields = task.fields;
    const QDate start = startOf(task.section);
    const qint64 target = fields["target"].toInteger();
    // Capped at the target, so that five likes show as 3 of 3 and the test for equality below
    // still holds.
    const qint64 progress = std::min(target, task.progress(account, start));
    // Looks only at the present period, so a claim from yesterday does not close a daily task,
    // while beginner tasks and achievements can be claimed once.
    const bool isClaimed = countDeeds(account, claimOf(task), start) > 0;
    fields["progress"] = progress;
    fields["claimed"] = isClaimed;
    fields["claimable"] = progress == target && !isClaimed;
    return fields;
}

void Rewards::claim(const Task &task, Account &account)
{
    // Relies on the same calculation that the user sees, so unfinished and already claimed tasks
    // are both refused.
    if (!taskFor(task, account)["claimable"].toBool())
        throw Refusal{400};
    // This is the deed that taskFor() looks for to tell that the reward has been taken.
    deeds += {account.uuid(), claimOf(task)};
    Credits::book(account, task.fields["reward"].toInteger(), CreditKind::earned, claimOf(task));
}

int Rewards::streakOf(const Account &account) const
{
    const auto wasHere = [&](const QDate &day) {
        return std::ranges::any_of(deeds, [&](const Deed &deed) {
            return deed.account == account.uuid() && deed.name == checkin && deed.day == day;
        });
    };
    const QDate today = QDate::currentDate();
    int days = 0;
    // A day that is still open does not break the streak. With check-ins from Monday to Wednesday,
    // Thursday shows 3 before the check-in and 4 after it. If yesterday is missing too, the loop
    // ends at once with 0.
    for (QDate day = wasHere(today) ? today : today.addDays(-1); wasHere(day); day = day.addDays(-1))
        ++days;
    return days;
}

QJsonObject Rewards::checkinsOf(const Account &account) const
{
    const bool isHere = countDeeds(account, checkin, QDate::currentDate()) > 0;
    const int streak = streakOf(account);
    QJsonArray rewards;
    for (const int reward : checkinRewards)
        rewards += reward;
    return {{"checkedToday", isHere},
            {"streak", streak},
            {"cycleDay", (isHere ? streak - 1 : streak) % checkinRewards.size() + 1},
            {"rewards", rewards}};
}

void Rewards::answerCheckins(PathServer &server)
{
    server.answer("GET /api/checkin/status",
                  [this](const Request &request) { return checkinsOf(m_accounts.of(request)); });
    server.answer("POST /api/checkin", [this](const Request &request) {
        Account &account = m_accounts.of(request);
        // Taken before the new deed, as it tells both whether a reward is due and which one.
        const QJsonObject before = checkinsOf(account);
        const bool wasHere = before["checkedToday"].toBool();
        // Days count from 1 and the list from 0, so day 7 earns the last reward, 18. A second
        // check-in earns 0 and is not refused.
        const int reward = wasHere ? 0 : checkinRewards[before["cycleDay"].toInt() - 1];
        if (!wasHere) {
            deeds += {account.uuid(), checkin};
            Credits::book(account, reward, CreditKind::earned, checkin);
        }
        // The balance and the status are read after the booking, so they include this check-in.
        return QJsonObject{{"reward", reward},
                           {"alreadyChecked", wasHere},
                           {"balance", account.credits()},
                           {"status", checkinsOf(account)}};
    });
}

} // namespace standin
