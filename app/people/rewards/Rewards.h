#pragma once

#include "core/sharing/LoadedValue.h"
#include "core/sharing/SharedObjects.h"
#include "people/rewards/CheckinStatus.h"

class AuthNotifier;
class Credits;
class HttpClient;

/// The tasks that bring credits, and the daily check-in. Each reward is asked for once at a time, and once more only if
/// it is known not to have come.
class Rewards : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(Rewards)

    /// A TaskCenterData.
    Q_PROPERTY(LoadedValue *tasks READ tasks CONSTANT)
    /// A CheckinStatus.
    Q_PROPERTY(LoadedValue *checkin READ checkin CONSTANT)
    /// What is being asked for: the codes of tasks, and "" for the check-in.
    Q_PROPERTY(QStringList underWay READ underWay NOTIFY changed)

public:
    Rewards(HttpClient &client, AuthNotifier &auth, Credits &credits, QObject *parent = nullptr);

    LoadedValue *tasks() { return &m_tasks; }
    LoadedValue *checkin() { return &m_checkin; }
    const QStringList &underWay() const { return m_underWay; }

    /// Both of them, and the credits.
    [[nodiscard]] QCoro::Task<> reload();

    /// Tells whether the reward has come now or had come before, and nothing if it is under way already.
    [[nodiscard]] QCoro::Task<std::optional<bool>> claim(QString code);
    /// Tells how many credits it brought: none if the day was checked before, and nothing if it is under way already.
    [[nodiscard]] QCoro::Task<std::optional<qint64>> checkIn();

signals:
    void changed();

private:
    struct Reward {
        QString name;
        /// What tells whether it has come.
        LoadedValue &source;
        std::function<bool()> hasCome;
        std::function<QCoro::Task<>()> ask;
        std::function<void()> markAsCome;
    };
    [[nodiscard]] QCoro::Task<std::optional<bool>> collect(Reward reward);

    HttpClient &m_client;
    Credits &m_credits;
    LoadedValue m_tasks;
    LoadedValue m_checkin;
    QStringList m_underWay;
    /// Those that may have come although the last request failed.
    QSet<QString> m_uncertain;
    /// Counts those who have signed in or out.
    int m_user = 0;
};
