#pragma once

#include <QCoro/QCoroTask>
#include <QObject>
#include <functional>

/// Loads something again after each change. However many changes come, it runs once at a time, and once more at the end
/// for those that came meanwhile: so it is cheap, and no older answer comes after a newer one.
class ChangeFollower : public QObject {
public:
    ChangeFollower(std::function<QCoro::Task<>()> load, QObject *parent);

    void catchUp();

private:
    [[nodiscard]] QCoro::Task<> loadUntilUpToDate();

    std::function<QCoro::Task<>()> m_load;
    bool m_isOutdated = false;
    bool m_isLoading = false;
};

/// Calls load(), which returns a task, whenever the subject has changed, for as long as the owner lives:
///
///     followChanges(shared<BeadStock>(), this, [this] { return countBeads(); });
///
/// What is loaded must not change the subject, or it would go on for ever. Lists and shared values have a follow() of
/// their own, see PagedList and LoadedValue.
template <class Subject, class Load> void followChanges(const Subject &subject, QObject *owner, Load load)
{
    auto *follower = new ChangeFollower(std::move(load), owner);
    QObject::connect(&subject, &Subject::changed, follower, &ChangeFollower::catchUp);
}
