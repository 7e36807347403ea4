/*
 * Holds the task that the viewer shows. Its summary and colours are copies that load() reads, and
 * followChanges is given load() to renew them; marking, choosing a brand and finishing write
 * through BeadTasks instead. A TaskClock made for each task id looks after the timer. The object
 * may be gone after a co_await, so the coroutines check a QPointer before they use its members
 * again.
 */
#include "TaskInHand.h"

#include "api/telemetry/RewardEvents.h"
#include "beads/inventory/InventoryController.h"
#include "beads/picker/PickColorSystem.h"
#include "components/layers/Layers.h"
#include "patterns/colors/ColorUsage.h"
#include "tasks/progress/TaskProgress.h"
#include "tasks/records/BeadTasks.h"
#include "tasks/viewer/task/TaskClock.h"

struct TaskState {
    std::optional<BeadTaskSummary> task;
    QList<BeadTaskColor> colors;
};

// Reads both in one call, so that load() takes over the summary and the colours together.
static TaskState stateOf(Connection &connection, const QString &taskId)
{
    return {beadTaskSummary(connection, taskId), beadTaskColors(connection, taskId)};
}

void TaskInHand::classBegin()
{
    PageObject::classBegin();
    followChanges(shared<BeadTasks>(), this, [this] { return load(); });
}

void TaskInHand::setTaskId(const QString &id)
{
    if (std::exchange(m_taskId, id) == id)
        return;
    // The old clock goes first, as its destructor lets the timer of the previous task rest.
    delete std::exchange(m_clock, nullptr);
    if (!id.isEmpty()) {
        m_clock = new TaskClock(shared<BeadTasks>(), id, this);
        // A new clock takes itself for unseen, so it has to be told, or the timer would not start
        // on a page that is already in sight.
        m_clock->setSeen(m_isSeen);
        runAlone(load());
    }
    emit changed();
}

void TaskInHand::setSeen(bool isSeen)
{
    m_isSeen = isSeen;
    if (m_clock)
        m_clock->setSeen(isSeen);
    emit changed();
}

QCoro::Task<> TaskInHand::load()
{
    const QPointer self(this);
    const QString id = m_taskId;
    if (id.isEmpty())
        co_return;
    const TaskState state = co_await shared<BeadTasks>().read(stateOf, id);
    // The user may have gone to another task meanwhile. Without the comparison, a slow answer for
    // the first would overwrite the second.
    if (!self || id != m_taskId)
        co_return;
    m_task = state.task;
    m_colors = state.colors;
    emit changed();
}

QStringList TaskInHand::doneKeys() const
{
    QStringList keys;
    for (const BeadTaskColor &color : m_colors) {
        // Normalized in the same way as the keys of BoardPattern, so the board can find these
        // colours.
        if (color.isCompleted)
            keys += normalizeColorKey(color.colorCode);
    }
    return keys;
}

QStringList TaskInHand::keys() const
{
    QStringList keys;
    for (const BeadTaskColor &color : m_colors)
        keys += normalizeColorKey(color.colorCode);
    return keys;
}

// The key is compared as it stands and must be normalized already, as keys() gives it. The pointer
// leads into m_colors and holds only until load() replaces them.
const BeadTaskColor *TaskInHand::colorOf(const QString &key) const
{
    const auto color = std::ranges::find_if(
        m_colors, [&](const BeadTaskColor &color) { return normalizeColorKey(color.colorCode) == key; });
    return color == m_colors.end() ? nullptr : &*color;
}

void TaskInHand::setDone(const QString &key, bool isDone)
{
    // The colour is copied into the job, because load() may replace m_colors before the job is
    // through. While the task is being finished, nothing can be marked.
    if (const BeadTaskColor *color = isOpen() && !finishing->isRunning() ? colorOf(key) : nullptr)
        m_marking->runEach([=, this, color = *color] { return markColor(color, isDone); });
}

QCoro::Task<> TaskInHand::markColor(BeadTaskColor color, bool isDone)
{
    const QPointer self(this);
    BeadTasks &tasks = shared<BeadTasks>();
    // Only marking as done asks for a brand; undoing works without one.
    if (isDone && m_task->brandKey.isEmpty()) {
        const bool mayGoOn = co_await chooseBrand();
        if (!self || !mayGoOn)
            co_return;
    }
    bool hasChanged = false;
    // The active brand is read only now, since chooseBrand() may just have switched the inventory
    // to another.
    if (isDone)
        hasChanged =
            co_await tasks.change(completeTaskColor, color.id, shared<InventoryController>().activeBrand().key);
    else
        hasChanged = co_await tasks.change(undoTaskColor, color.id);
    if (self && hasChanged)
        tell(isDone ? "beadTaskColorDone" : "beadTaskColorUndone", {{"code", color.colorCode}}, {{"topic", "task"}});
}

QCoro::Task<bool> TaskInHand::chooseBrand()
{
    const QPointer self(this);
    auto &inventory = shared<InventoryController>();
    const bool hasStock = co_await shared<BeadTasks>().read(keepsStock, inventory.activeBrand().key);
    // Three cases end here: without stock there is nothing to choose and marking goes on, so true;
    // if this object is gone or a picker is already open, false, and the colour stays as it was.
    if (!self || !hasStock || m_isChoosing)
        co_return self && !hasStock;
    m_isChoosing = true;
    const std::optional<BeadSystemChoice> choice = co_await pickColorSystem(shared<Layers>());
    if (!self)
        co_return false;
    // Reset before the choice is looked at, so that a picker closed without one can open again the
    // next time.
    m_isChoosing = false;
    if (!choice)
        co_return false;
    co_await shared<BeadTasks>().change(chooseTaskBrand, m_taskId, choice->brand);
    // Switches the inventory only if it works with another brand than the chosen one.
    if (self && inventory.brandKey() != choice->brand.key)
        co_await inventory.chooseColorSystem(*choice); // its beads are what he works with now
    co_return !self.isNull();
}

void TaskInHand::toggleTimer()
{
    // Goes by the task record and not by what the clock was last told, since the timer may have
    // been stopped elsewhere: if it has a start the user wants a rest, otherwise he wants it to
    // run.
    if (isOpen())
        m_clock->setWanted(!m_task->timerStartedAt);
}

void TaskInHand::finish()
{
    finishing->run([this] { return shared<BeadTasks>().change(finishTask, m_taskId); },
                   [this] {
                       if (m_task) // or a key that is quicker than load() would change it
                           m_task->status = BeadTaskStatus::done;
                       // Comes before finished(), so that whoever listens to that finds the task
                       // already shown as done.
                       emit changed();
                       shared<RewardEvents>().reportTaskEvent("bead_task_complete");
                       tell("beadTaskFinishedToast");
                       emit finished();
                   });
}
