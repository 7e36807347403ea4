#pragma once

#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"
#include "tasks/list/TaskListQuery.h"

#include <QBasicTimer>

/// The user's bead tasks as their page shows them: in sections by group, or in one list.
class BeadTaskList : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *rows READ rows CONSTANT)
    Q_PROPERTY(TaskCounts counts MEMBER m_counts NOTIFY changed)
    Q_PROPERTY(QVariantList groups READ groups NOTIFY changed)
    /// The groups for a view whose rows stay when others move.
    Q_PROPERTY(PagedList *groupRows READ groupRows CONSTANT)
    /// What is planned for today or was for an earlier day.
    Q_PROPERTY(PagedList *today READ today CONSTANT)
    Q_PROPERTY(int todayCount READ todayCount NOTIFY changed)
    Q_PROPERTY(bool isLate READ isLate NOTIFY changed)

    Q_PROPERTY(QString search READ search WRITE setSearch NOTIFY changed)
    /// The name of a state, or "all".
    Q_PROPERTY(QString status READ status WRITE setStatus NOTIFY changed)
    Q_PROPERTY(bool isGrouped READ isGrouped WRITE setGrouped NOTIFY changed)
    /// The only group that a list without sections shows: its id, "__ungrouped__", or nothing for all.
    Q_PROPERTY(QString group READ group WRITE setGroup NOTIFY changed)
    /// There may be more than is shown.
    Q_PROPERTY(bool isNarrowed READ isNarrowed NOTIFY changed)

public:
    using PageObject::PageObject;

    void classBegin() override;

    PagedList *rows() { return &m_rows; }
    PagedList *today() { return &m_today; }
    int todayCount() const { return int(m_urgent.size()); }
    /// A day that something was planned for has passed.
    bool isLate() const { return !m_urgent.isEmpty() && *m_urgent.first().task->daysLeft < 0; }
    PagedList *groupRows() { return &m_groupRows; }
    QVariantList groups() const { return FieldForm<QList<BeadTaskGroup>>::show(m_content.groups).toList(); }

    const QString &search() const { return m_query.search; }
    void setSearch(const QString &search);
    QString status() const { return m_query.status ? nameOf(*m_query.status) : "all"; }
    void setStatus(const QString &status);
    bool isGrouped() const { return m_query.isGrouped; }
    void setGrouped(bool isGrouped);
    const QString &group() const { return m_query.group; }
    void setGroup(const QString &group);
    bool isNarrowed() const;

    /// Shows the tasks of a section, or only their pictures.
    Q_INVOKABLE void toggleSection(const QString &groupId);

signals:
    void changed();
    /// Another choice of tasks is shown, from its start.
    void restarted();
    /// A new task stands in this row.
    void added(int row);

protected:
    void timerEvent(QTimerEvent *) override;

private:
    [[nodiscard]] QCoro::Task<QList<TaskListRow>> load();
    void show(const TaskListQuery &query);
    [[nodiscard]] QCoro::Task<> showNew(QString taskId);
    void awaitMidnight();

    TaskListQuery m_query;
    TaskListContent m_content;
    /// Counts the changes of the tasks, to know whether the content is that of today.
    int m_changes = 1;
    int m_knownChanges = 0;
    TaskCounts m_counts;
    QList<TaskListRow> m_urgent;
    /// The one that the rows are for.
    QDate m_day;
    QBasicTimer m_clock;
    PagedListOf<TaskListRow> m_rows{[this] { return load(); }};
    // Copies, because a member that is returned would be moved away.
    PagedListOf<TaskListRow> m_today{[this]() -> QCoro::Task<QList<TaskListRow>> { co_return QList(m_urgent); }};
    PagedListOf<BeadTaskGroup> m_groupRows{
        [this]() -> QCoro::Task<QList<BeadTaskGroup>> { co_return QList(m_content.groups); }};
};
