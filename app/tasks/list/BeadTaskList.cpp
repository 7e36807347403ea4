/*
 * Keeps the rows of the page in step with the stored tasks, the user's choices and the date. The
 * setters change a copy of the query and hand it to show(), which reloads. load() reads the
 * database only after a change and otherwise answers from m_content; it also renews the counts,
 * the urgent tasks and the group rows.
 */
#include "BeadTaskList.h"

#include "core/settings/Preferences.h"
#include "core/tasks/RunAlone.h"
#include "store/documents/DocumentLibrary.h"
#include "tasks/creation/TaskCreation.h"
#include "tasks/records/BeadTasks.h"

static const QString groupedKey = QStringLiteral("bead_task_display_grouped");
static const QString groupKey = QStringLiteral("bead_task_flat_group_filter");

void BeadTaskList::classBegin()
{
    PageObject::classBegin();
    const Preferences &preferences = shared<Preferences>();
    m_query.isGrouped = preferences.flag(groupedKey, true);
    m_query.group = preferences.text(groupKey).value_or(QString());
    const auto follow = [this](const auto &subject) {
        // Connected ahead of the rows, as Qt calls slots in the order of their connection: the
        // count must have risen before a load compares it.
        connect(&subject, &std::remove_cvref_t<decltype(subject)>::changed, this, [this] { ++m_changes; });
        m_rows.follow(subject);
    };
    follow(shared<BeadTasks>());
    follow(shared<DocumentLibrary>());
    connect(&shared<TaskCreation>(), &TaskCreation::created, this,
            [this](const QStringList &taskIds) { runAlone(showNew(taskIds.first())); });
    awaitMidnight();
    runAlone(m_rows.load()); // while the page is still being built
}

QCoro::Task<QList<TaskListRow>> BeadTaskList::load()
{
    const QPointer self(this);
    // The count is taken before the read. If it goes from 5 to 6 meanwhile, 5 is noted and the
    // next load reads again. It starts at 1 against 0, so the first load reads.
    if (const int changes = m_changes; m_knownChanges != changes) {
        const TaskListContent content = co_await shared<BeadTasks>().read(taskListContent);
        if (!self)
            co_return {};
        m_content = content;
        m_knownChanges = changes;
    }
    const bool hasGroup =
        std::ranges::find(m_content.groups, m_query.group, &BeadTaskGroup::id) != m_content.groups.end();
    // The chosen group may have been deleted; a flat list would then stay empty without a visible
    // reason.
    if (!hasGroup && m_query.group != ungroupedTasks)
        m_query.group.clear();
    m_day = QDate::currentDate();
    const TaskListQuery::Answer answer = m_query.answer(m_content, m_day);
    m_counts = answer.counts;
    m_urgent = answer.today;
    // These two lists copy m_urgent and m_content, which are up to date only from here on.
    runAlone(m_today.load());
    runAlone(m_groupRows.load());
    emit changed();
    co_return answer.rows;
}

void BeadTaskList::show(const TaskListQuery &query)
{
    m_query = query;
    emit changed();
    runAlone(m_rows.load());
    emit restarted();
}

QCoro::Task<> BeadTaskList::showNew(QString taskId)
{
    const QPointer self(this);
    co_await m_rows.load();
    if (self && !m_rows.find(taskId)) { // what is chosen hides it
        // Forgets the stored group too. The fresh query then drops the search, the state and the
        // collapsed sections, and keeps only the grouping.
        setGroup({});
        show({.isGrouped = m_query.isGrouped});
        co_await m_rows.load();
    }
    for (int row = 0; self && row < m_rows.rowCount(); ++row) {
        if (m_rows.item(row).id == taskId)
            emit added(row);
    }
}

void BeadTaskList::setSearch(const QString &search)
{
    TaskListQuery query = m_query;
    if (std::exchange(query.search, search) != search)
        show(query);
}

void BeadTaskList::setStatus(const QString &status)
{
    TaskListQuery query = m_query;
    query.status = valueNamed<BeadTaskStatus>(status);
    show(query);
}

void BeadTaskList::setGrouped(bool isGrouped)
{
    shared<Preferences>().store(groupedKey, isGrouped);
    TaskListQuery query = m_query;
    query.isGrouped = isGrouped;
    show(query);
}

void BeadTaskList::setGroup(const QString &group)
{
    if (group.isEmpty())
        shared<Preferences>().remove(groupKey);
    else
        shared<Preferences>().store(groupKey, group);
    TaskListQuery query = m_query;
    query.group = group;
    show(query);
}

bool BeadTaskList::isNarrowed() const
{
    // The group narrows only a flat list, since sections are built without regard to it.
    return m_query.isNarrowed() || (!m_query.isGrouped && !m_query.group.isEmpty());
}

void BeadTaskList::toggleSection(const QString &groupId)
{
    const QString id = groupId.isEmpty() ? ungroupedTasks : groupId;
    if (!m_query.collapsed.remove(id))
        m_query.collapsed += id;
    // Not through show(), whose restarted signal would announce another choice of tasks from its
    // start.
    runAlone(m_rows.load());
}

/// One timer until midnight would come late on a computer that sleeps meanwhile.
void BeadTaskList::awaitMidnight()
{
    const QDateTime now = QDateTime::currentDateTime();
    // The extra second puts the timer past the change of day: 23:59:30 gives 31,000 ms, while noon
    // gives the cap of 60,000.
    const qint64 left = now.msecsTo(now.date().addDays(1).startOfDay()) + 1000;
    m_clock.start(int(std::min(left, qint64(60'000))), this);
}

void BeadTaskList::timerEvent(QTimerEvent *)
{
    awaitMidnight();
    if (m_day != QDate::currentDate())
        runAlone(m_rows.load());
}
