/*
 * Collects rewards so that each is asked for once at a time and a failed request is checked
 * against the server before it counts as failed. claim and checkIn describe their reward by a
 * name, a source and three functions, and collect does the rest: it asks, and after a failure
 * reloads the source to see whether the reward came after all. If that cannot be found out, the
 * name stays in m_uncertain and the next try begins with the source.
 */
#include "Rewards.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"
#include "api/client/LostAnswer.h"
#include "api/credits/Credits.h"
#include "api/session/AuthNotifier.h"
#include "core/tasks/RunAlone.h"

#include <QPointer>
#include <QScopeGuard>

static constexpr Endpoint<1> taskClaim{"/api/tasks/*/claim"};

template <class Answer> static QCoro::Task<Answer> fetchAnswer(HttpClient &client, RequestPath path)
{
    co_return readRecord<Answer>(co_await client.getApi(path));
}

Rewards::Rewards(HttpClient &client, AuthNotifier &auth, Credits &credits, QObject *parent)
    : QObject(parent)
    , m_client(client)
    , m_credits(credits)
    , m_tasks([this] { return fetchAnswer<TaskCenterData>(m_client, ApiPath::taskCenter); })
    , m_checkin([this] { return fetchAnswer<CheckinStatus>(m_client, ApiPath::checkinStatus); })
{
    connect(&auth, &AuthNotifier::userChanged, this, [this] {
        // Requests still running compare this number and then leave the new user's state alone.
        ++m_user;
        m_underWay.clear();
        m_uncertain.clear();
        m_tasks.forget();
        m_checkin.forget();
        emit changed();
    });
}

QCoro::Task<> Rewards::reload()
{
    m_credits.renew();
    // Both loads start before the first wait, so they run side by side.
    const QCoro::Task<> tasks = m_tasks.load();
    const QCoro::Task<> checkin = m_checkin.load();
    co_await tasks;
    co_await checkin;
}

// The reward is taken by value: the coroutine's frame keeps its functions alive across the waits.
QCoro::Task<std::optional<bool>> Rewards::collect(Reward reward)
{
    if (m_underWay.contains(reward.name))
        co_return {};
    const auto isSameUser = [self = QPointer(this), user = m_user] { return self && self->m_user == user; };
    m_underWay += reward.name;
    emit changed();
    // Runs on each way out, also on a throw. After a change of user the list has been cleared, and
    // may hold the same name again for the new one.
    const auto ended = qScopeGuard([&] {
        if (isSameUser()) {
            m_underWay.removeOne(reward.name);
            emit changed();
        }
    });

    if (m_uncertain.contains(reward.name)) {
        co_await reward.source.load();
        if (!isSameUser())
            co_return {};
        if (const QString failure = reward.source.failure(); !failure.isEmpty())
            throw Failure("Nobody knows whether the reward has come", failure);
        m_uncertain.remove(reward.name);
        if (reward.hasCome())
            co_return true;
    }

    std::exception_ptr failure;
    bool isLost = false;
    try {
        co_await reward.ask();
    } catch (const ApiException &error) {
        // Kept for later, because co_await is not allowed inside a catch block.
        failure = std::current_exception();
        isLost = isAnswerLost(error);
    }
    if (!isSameUser())
        co_return {};
    if (!failure) {
        reward.markAsCome();
        runAlone(reload());
        co_return true;
    }
    m_credits.renew();
    co_await reward.source.load();
    if (!isSameUser())
        co_return {};
    // If the source cannot tell, the next try must find out first. If the reward is there, a lost
    // answer means that this request brought it, which gives true; otherwise it had come before,
    // which gives false.
    if (!reward.source.failure().isEmpty())
        m_uncertain.insert(reward.name);
    else if (reward.hasCome())
        co_return isLost;
    std::rethrow_exception(failure);
}

static void forEachTask(TaskCenterData &data, const std::function<void(RewardTask &)> &action)
{
    for (QList<RewardTask> *tasks : {&data.beginner, &data.daily, &data.weekly, &data.achievements})
        std::ranges::for_each(*tasks, action);
}

QCoro::Task<std::optional<bool>> Rewards::claim(QString code)
{
    const auto isClaimed = [=, this] {
        auto data = m_tasks.value().value<TaskCenterData>();
        // A code found in none of the lists counts as not claimed.
        bool isFound = false;
        forEachTask(data, [&](const RewardTask &task) { isFound |= task.code == code && task.claimed; });
        return isFound;
    };
    const auto markAsClaimed = [=, this] {
        m_tasks.update<TaskCenterData>([&](TaskCenterData &data) {
            forEachTask(data, [&](RewardTask &task) {
                if (task.code == code) {
                    task.claimed = {true};
                    task.claimable = {false};
                }
            });
        });
    };
    const auto ask = [=, this]() -> QCoro::Task<> { co_await m_client.postApi(taskClaim.of({code}), {}); };
    return collect({code, m_tasks, isClaimed, ask, markAsClaimed});
}

QCoro::Task<std::optional<qint64>> Rewards::checkIn()
{
    qint64 reward = 0;
    const auto isChecked = [this] { return bool(m_checkin.value().value<CheckinStatus>().checkedToday); };
    const auto markAsChecked = [this] {
        m_checkin.update<CheckinStatus>([](CheckinStatus &status) { status.checkedToday = {true}; });
    };
    // Writes into the local reward, which lives on while checkIn waits for collect.
    const auto ask = [&, this]() -> QCoro::Task<> {
        const auto result = readRecord<CheckinResult>(co_await m_client.postApi(ApiPath::checkin, {}));
        reward = result.alreadyChecked ? 0 : result.reward;
    };
    const std::optional<bool> hasCome = co_await collect({"", m_checkin, isChecked, ask, markAsChecked});
    co_return hasCome ? std::optional(reward) : std::nullopt;
}
