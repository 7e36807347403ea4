#pragma once

#include "components/pages/PageObject.h"

/// Stores what the user wants of his bead tasks and their groups, and tells him when that fails. The lists follow.
class TaskChanges : public PageObject {
    Q_OBJECT
    QML_ELEMENT

public:
    using PageObject::PageObject;

    // Those of these tasks that are open, or cancelled, and no others.
    Q_INVOKABLE void cancel(const QStringList &ids);
    Q_INVOKABLE void restore(const QStringList &ids);

    Q_INVOKABLE void remove(const QStringList &ids);
    /// An invalid day plans nothing.
    Q_INVOKABLE void edit(const QString &id, const QString &title, const QString &note, const QDateTime &plannedAt);
    /// An empty group takes the task out of the one it is in.
    Q_INVOKABLE void moveToGroup(const QString &id, const QString &groupId);

    Q_INVOKABLE void addGroup(const QString &name, const QString &note);
    Q_INVOKABLE void renameGroup(const QString &id, const QString &name, const QString &note);
    /// By a step, which is negative towards the first one.
    Q_INVOKABLE void moveGroup(const QString &id, int step);
    /// Its tasks stay, without a group.
    Q_INVOKABLE void removeGroup(const QString &id);
    Q_INVOKABLE void removeGroupWithTasks(const QString &id);

private:
    template <class Work, class... Values> void change(Work work, Values... values);

    PageAction m_changing{this};
};
