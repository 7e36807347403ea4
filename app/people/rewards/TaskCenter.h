#pragma once

#include "components/pages/PageObject.h"
#include "people/rewards/RewardTask.h"

/// What the user can do on the page of tasks.
class TaskCenter : public PageObject {
    Q_OBJECT
    QML_ELEMENT

public:
    using PageObject::PageObject;

    Q_INVOKABLE void claim(const RewardTask &task);
    Q_INVOKABLE void checkIn();
    /// Leads to where the task can be done.
    Q_INVOKABLE void open(const RewardTask &task) const;

    Q_INVOKABLE static QString symbolOf(const RewardTask &task);
    /// The reward for all first steps, or nothing.
    Q_INVOKABLE static QVariant beginnerBundle(const TaskCenterData &data);
    /// Whether the first steps have anything left to do or to get.
    Q_INVOKABLE static bool showsBeginner(const TaskCenterData &data);

private:
    PageAction *const m_claiming = new PageAction(this);
    PageAction *const m_checkingIn = new PageAction(this);
};
