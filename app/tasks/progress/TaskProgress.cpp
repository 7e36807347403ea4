/*
 * Completes and undoes single colours of bead tasks, and finishes, cancels and restores whole
 * tasks. A colour is read afresh with its task, its beads are booked out of or back into the
 * stock, and storeLine then writes the colour and derives the figures and state of the task. These
 * steps share a transaction, so a Failure midway leaves nothing half changed. Whole tasks go
 * through changeTasks, whose condition passes over those in the wrong state.
 */
#include "TaskProgress.h"

#include "beads/stock/BeadCodes.h"
#include "beads/stock/BeadStock.h"
#include "beads/stock/StockBooking.h"
#include "tasks/progress/TaskTimer.h"
#include "tasks/records/BeadTask.h"

struct TaskLine {
    BeadTaskSummary task;
    BeadTaskColor color;
};

/// As they are stored now: whoever asks may have seen older ones.
static std::optional<TaskLine> storedLine(Connection &connection, const QString &colorId)
{
    const auto color = connection.first<BeadTaskColor>("SELECT * FROM bead_task_colors WHERE id = ?", {colorId});
    const auto task = color ? beadTaskSummary(connection, color->taskId) : std::nullopt;
    return task ? std::optional(TaskLine{*task, *color}) : std::nullopt;
}

static std::optional<BeadItem> beadsOf(Connection &connection, const TaskLine &line)
{
    if (!hasBrand(connection, line.task.brandKey))
        return std::nullopt;
    return BeadCodes(beadItems(connection, line.task.brandKey)).find(line.color.colorCode);
}

/// Texts in the ledger are in Chinese, as older ones are.
static void book(Connection &connection, const TaskLine &line, qint64 beadId, int change)
{
    StockChange reason;
    reason.type = change < 0 ? "craft_out" : "craft_undo";
    reason.remark = QString(change < 0 ? "任务《%1》%2 拼豆完成" : "撤销任务《%1》%2 拼豆完成")
                        .arg(line.task.title, line.color.colorCode);
    reason.refType = "bead_task_color";
    reason.refId = line.color.id;
    bookStock(connection, {{beadId, StockStep::by, change}}, reason);
}

bool keepsStock(Connection &connection, const QString &brandKey)
{
    if (!hasBrand(connection, brandKey))
        return false;
    // Beads in stock prove that it is kept. When all are at 0, the latest entry of the ledger
    // decides: after 'craft_out' the beads were used up by a task, so the stock still counts as
    // kept and a colour that needs beads is refused. After 'adjust' or 'out', or with no entry at
    // all, it does not count.
    return connection
        .value("SELECT EXISTS (SELECT 1 FROM bead_items WHERE is_deleted = 0 AND quantity > 0 AND group_key = ?)"
               " OR IFNULL((SELECT type NOT IN ('adjust', 'out') FROM bead_stock_logs JOIN bead_items"
               " ON bead_items.id = bead_id WHERE group_key = ? ORDER BY bead_stock_logs.id DESC LIMIT 1), 0)",
               {brandKey, brandKey})
        .toBool();
}

/// Takes the beads of a colour out of the stock.
static void takeBeads(Connection &connection, TaskLine &line)
{
    BeadTaskColor &color = line.color;
    const std::optional<BeadItem> beads = beadsOf(connection, line);
    if (!beads)
        return; // the brand does not have it, and the task could never be finished
    // Needing 120 with 100 in stock fails; needing exactly 100 leaves 0.
    if (beads->quantity < color.requiredCount)
        throw Failure("too few " + color.colorCode, "beadTaskStockInsufficient",
                      {{"code", color.colorCode}, {"required", color.requiredCount}, {"stock", beads->quantity}});
    book(connection, line, *beads->id, -color.requiredCount);
    // Remembered so that undoTaskColor gives back just this number.
    color.stockDeducted = color.requiredCount;
}

/// Stores a colour, and the figures and the state of its task, which follow from all its colours.
static void storeLine(Connection &connection, const BeadTaskColor &color)
{
    const qint64 now = QDateTime::currentMSecsSinceEpoch();
    connection.update("bead_task_colors",
                      {{"done_count", color.doneCount},
                       {"is_completed", color.isCompleted},
                       {"stock_deducted", color.stockDeducted},
                       {"completed_at", color.isCompleted ? QVariant(now) : QVariant()},
                       {"shortage", 0}},
                      "id = ?", {color.id});
    // Counted anew from the colours, so the row above has to be stored first. With colours of 50,
    // 30 and 20 beads and only the first completed, the task gets 3, 100, 1 and 50.
    connection.execute(R"(UPDATE bead_tasks SET (total_colors, total_beads, completed_colors, completed_beads) = (
            SELECT COUNT(*), TOTAL(required_count), TOTAL(is_completed = 1), TOTAL(IIF(is_completed = 1, done_count, 0))
            FROM bead_task_colors WHERE task_id = bead_tasks.id), updated_at = ? WHERE id = ?)",
                       {now, color.taskId});
    connection.execute(R"(UPDATE bead_tasks SET status = IIF(completed_colors + completed_beads > 0, 'doing', 'todo'),
            started_at = IIF(completed_colors + completed_beads > 0, IFNULL(started_at, ?), started_at)
            WHERE id = ? AND status NOT IN ('done', 'cancelled'))",
                       {now, color.taskId});
}

bool completeTaskColor(Connection &connection, const QString &colorId, const QString &activeBrandKey)
{
    return connection.transaction([&] {
        std::optional<TaskLine> line = storedLine(connection, colorId);
        if (!line)
            throw Failure("no colour " + colorId, "beadTaskNotFound");
        // These names refer into the line, so what takeBeads sets there is stored below.
        auto &[task, color] = *line;
        // Asked before the check for a closed task, so completing a colour twice is no failure
        // even there.
        if (color.isCompleted)
            return false;
        if (!task.isOpen())
            throw Failure("the task is closed", "beadTaskAlreadyClosed");
        if (keepsStock(connection, task.brandKey)) {
            if (task.brandKey != activeBrandKey)
                throw Failure("the task is of another brand than " + activeBrandKey, "beadTaskBrandMismatch",
                              {{"brand", task.brandName}});
            takeBeads(connection, *line);
        }
        color.isCompleted = true;
        color.doneCount = color.requiredCount;
        storeLine(connection, color);
        return true;
    });
}

bool undoTaskColor(Connection &connection, const QString &colorId)
{
    return connection.transaction([&] {
        std::optional<TaskLine> line = storedLine(connection, colorId);
        if (!line || !line->color.isCompleted)
            return false;
        // The user may have thrown the beads of the brand away.
        const std::optional<BeadItem> beads = beadsOf(connection, *line);
        // What was taken counts, not what the colour needs: it is 0 if no stock was kept at the
        // time. The booking has to come before the reset below, which clears the number.
        if (beads && line->color.stockDeducted > 0)
            book(connection, *line, *beads->id, line->color.stockDeducted);
        line->color.isCompleted = false;
        line->color.doneCount = line->color.stockDeducted = 0;
        storeLine(connection, line->color);
        return true;
    });
}

/// Changes the columns of those tasks that meet a condition.
static void changeTasks(Connection &connection, const QStringList &ids, const QString &condition,
                        const QString &changes, const QVariantList &values = {})
{
    // The values for the changes come first, as their placeholders do, and the condition may hold
    // none. Both texts become part of the statement, so they must be fixed in the code and never
    // come from input.
    connection.execute("UPDATE bead_tasks SET " + changes
                           + ", updated_at = ? WHERE id IN (SELECT value FROM json_each(?)) AND " + condition,
                       values + QVariantList{QDateTime::currentMSecsSinceEpoch(), idList(ids)});
}

static const QString isOpen = "status NOT IN ('done', 'cancelled')";

void chooseTaskBrand(Connection &connection, const QString &id, const BeadBrand &brand)
{
    changeTasks(connection, {id}, "brand_key = ''", "brand_key = ?, brand_name = ?", {brand.key, brand.name});
}

void finishTask(Connection &connection, const QString &id)
{
    connection.transaction([&] {
        // A single row is enough to refuse. A task without colours passes.
        if (connection.value("SELECT 1 FROM bead_task_colors WHERE task_id = ? AND is_completed <> 1", {id}).isValid())
            throw Failure("colours are missing in " + id, "beadTaskNotComplete");
        restFromTask(connection, id);
        changeTasks(connection, {id}, isOpen, "status = 'done', completed_at = ?",
                    {QDateTime::currentMSecsSinceEpoch()});
    });
}

void cancelTasks(Connection &connection, const QStringList &ids)
{
    // Completed colours stay so and their beads stay out of the stock, so restoreTasks has nothing
    // to take again.
    connection.transaction([&] {
        for (const QString &id : ids)
            restFromTask(connection, id);
        changeTasks(connection, ids, isOpen, "status = 'cancelled'");
    });
}

void restoreTasks(Connection &connection, const QStringList &ids)
{
    changeTasks(connection, ids, "status = 'cancelled'",
                "status = IIF(completed_colors + completed_beads > 0, 'doing', 'todo')");
}
