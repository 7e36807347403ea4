/*
 * Lets a page filter the open tasks, choose some of them and see what they need together. load()
 * fills the list and renews m_openTasks, and chosen() counts only those ids of m_choice that are
 * found there. Changes of the choice or the width go through followChoice, which computes at once,
 * computes after a pause, or withdraws the result until calculate() is called.
 */
#include "RequirementCalculator.h"

#include "beads/stock/BeadStock.h"
#include "core/tasks/RunAlone.h"
#include "tasks/pieces/TaskNumbers.h"
#include "tasks/records/BeadTasks.h"
#include "tasks/requirement/Requirement.h"

RequirementCalculator::RequirementCalculator(QObject *parent)
    : PageObject(parent)
    , m_requirement([this] { return shared<BeadTasks>().read(loadRequirement, chosen()); })
{
    constexpr int milliseconds = 300; // several quick choices are computed once
    // Starting a running QTimer begins its interval anew, so calculate() runs 300 ms after the
    // last of several quick choices.
    m_pause.setSingleShot(true);
    m_pause.setInterval(milliseconds);
    connect(&m_pause, &QTimer::timeout, this, &RequirementCalculator::calculate);
    connect(this, &RequirementCalculator::wished, this, [this] { runAlone(m_tasks.load()); });
}

void RequirementCalculator::classBegin()
{
    PageObject::classBegin();
    m_tasks.follow(shared<BeadTasks>());
    // The requirement follows only the stock directly. Changed tasks reach it by way of load() and
    // followTasks(), when m_openTasks is up to date, because chosen() depends on that.
    m_requirement.follow(shared<BeadStock>());
}

namespace {

struct Content {
    QList<BeadTaskSummary> tasks;
    QList<BeadTaskGroup> groups;
};

} // namespace

static Content readContent(Connection &connection)
{
    return {beadTaskSummaries(connection), beadTaskGroups(connection)};
}

static bool isInGroup(const BeadTaskSummary &task, const QString &group)
{
    // A task in no group gets an empty id, and ungroupedTasks is turned into the same, so one
    // comparison serves both cases. An empty group lets every task pass.
    const QString own = task.groupId.value_or(QString());
    return group.isEmpty() || own == (group == ungroupedTasks ? QString() : group);
}

/// What is being made comes first, then what is planned, and then what was changed last.
static bool comesFirst(const CalculatedTask &one, const CalculatedTask &other)
{
    const auto place = [](const BeadTaskSummary &task) {
        const bool isTodo = task.status == BeadTaskStatus::todo;
        const qint64 planned =
            isTodo && task.plannedAt ? task.plannedAt->toMSecsSinceEpoch() : std::numeric_limits<qint64>::max();
        // False sorts before true, so tasks in progress lead. Planned ones follow by date, the
        // earliest first; those without a date hold the largest number and come after them.
        return std::tuple(isTodo, planned, -task.updatedAt.toMSecsSinceEpoch());
    };
    return place(one.task) < place(other.task);
}

QCoro::Task<QList<CalculatedTask>> RequirementCalculator::load()
{
    // The page may be destroyed while the read is awaited, so no member may be touched before this
    // pointer has been checked.
    const QPointer self(this);
    const Content content = co_await shared<BeadTasks>().read(readContent);
    if (!self)
        co_return {};
    QList<BeadTaskSummary> open = content.tasks;
    open.removeIf([](const BeadTaskSummary &task) { return !task.isOpen(); });
    m_groups = content.groups;

    const QString text = m_search.trimmed().toLower();
    // Numbered over all tasks, closed ones included, not just over those that the filters leave.
    const QHash<QString, int> numbers = taskNumbers(content.tasks);
    QHash<QString, int> counts;
    QList<CalculatedTask> shown;
    for (const BeadTaskSummary &task : open) {
        if (!isInGroup(task, m_group))
            continue;
        const QString status = nameOf(task.status);
        // Counted before status and search are applied, so the counts describe the whole group
        // whichever status is selected.
        ++counts[status];
        const bool isWanted = m_status.isEmpty() || m_status == status;
        // An empty search text is contained in every title and lets all pass.
        if (isWanted && (task.title.toLower().contains(text) || task.sourceArtworkName.toLower().contains(text))) {
            CalculatedTask item;
            item.id = task.id;
            item.task = task;
            item.number = numbers.value(task.id);
            shown += item;
        }
    }
    m_counts = {{"todo", counts.value("todo")}, {"doing", counts.value("doing")}};
    std::ranges::stable_sort(shown, comesFirst);
    // The new list must be in place before followTasks(), which reads it through chosen(). The
    // comparison spares a new computation when only a filter has changed.
    if (std::exchange(m_openTasks, open) != open)
        followTasks();
    emit changed();
    co_return shown;
}

void RequirementCalculator::followTasks()
{
    // If the last chosen task is no longer open, the stage is NothingChosen even though a result
    // was shown, and followChoice() then withdraws it.
    if (stage() == Shown)
        m_requirement.refresh();
    else
        followChoice();
}

void RequirementCalculator::followChoice()
{
    // Stopped first, so that a pause from an earlier choice cannot bring back a result that is
    // withdrawn below.
    m_pause.stop();
    // Live means a wide page with 1 to 20 chosen tasks. The first choice is then computed at once,
    // and later ones wait for the pause.
    const bool isLive = m_isWide && !chosen().isEmpty() && !hasMany();
    if (!isLive)
        m_isShown = false;
    else if (m_isShown)
        m_pause.start();
    else
        calculate();
    emit changed();
}

void RequirementCalculator::calculate()
{
    if (!std::exchange(m_isShown, true))
        m_requirement.forget(); // it belongs to another choice
    m_requirement.refresh();
    emit changed();
}

RequirementCalculator::Stage RequirementCalculator::stage() const
{
    if (chosen().isEmpty())
        return NothingChosen;
    return m_isShown ? Shown : Waiting;
}

QStringList RequirementCalculator::chosen() const
{
    QStringList ids;
    for (const BeadTaskSummary &task : m_openTasks) {
        if (m_choice.contains(task.id))
            ids += task.id;
    }
    return ids;
}

qint64 RequirementCalculator::chosenBeads() const
{
    qint64 beads = 0;
    for (const BeadTaskSummary &task : m_openTasks)
        beads += m_choice.contains(task.id) ? task.totalBeads : 0;
    return beads;
}

void RequirementCalculator::setWide(bool isWide)
{
    if (std::exchange(m_isWide, isWide) != isWide)
        followChoice();
}

void RequirementCalculator::choose(const QString &taskId)
{
    m_choice += taskId;
    followChoice();
}

void RequirementCalculator::toggle(const QString &taskId)
{
    // Removing comes before the limit is checked, so a chosen task can be dropped even when 100
    // are chosen. Tasks that have been closed take up no room, as chosen() leaves them out.
    if (m_choice.remove(taskId))
        followChoice();
    else if (chosen().size() < mostTasks)
        choose(taskId);
    else
        tell("beadRequirementTooMany", {{"count", mostTasks}});
}

void RequirementCalculator::chooseAllShown()
{
    // With 95 chosen, the first 5 rows not chosen yet are added. followChoice() runs once at the
    // end instead of for each row.
    qsizetype room = mostTasks - chosen().size();
    for (int row = 0; row < m_tasks.rowCount() && room > 0; ++row) {
        const QString &id = m_tasks.item(row).id;
        if (!m_choice.contains(id)) {
            m_choice += id;
            --room;
        }
    }
    followChoice();
}

void RequirementCalculator::clear()
{
    m_choice.clear();
    followChoice();
}
