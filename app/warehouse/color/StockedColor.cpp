/*
 * Keeps the bead of one colour up to date and books what the user enters for it. Each change of
 * the inventory runs takeBead(), which looks for the item with the same groupKey and code. book()
 * and saveSettings() write through the shared BeadStock by way of the saving action, and emit
 * saved() once that has succeeded.
 */
#include "StockedColor.h"

#include "api/telemetry/RewardEvents.h"
#include "beads/inventory/InventoryController.h"
#include "beads/stock/BeadStock.h"
#include "beads/stock/StockBooking.h"

void StockedColor::classBegin()
{
    PageObject::classBegin();
    connect(&shared<InventoryController>(), &InventoryController::changed, this, &StockedColor::takeBead);
    m_log.follow(shared<BeadStock>());
}

void StockedColor::takeBead()
{
    const QList<BeadItem> beads = shared<InventoryController>().state().items.value_or(QList<BeadItem>());
    const auto bead = std::ranges::find_if(
        beads, [this](const BeadItem &bead) { return bead.groupKey == m_bead.groupKey && bead.code == m_bead.code; });
    // A colour that is not among the items keeps its last known bead, and an equal one causes no
    // signal.
    if (bead == beads.cend() || *bead == m_bead)
        return;
    m_bead = *bead;
    emit changed();
}

QCoro::Task<QList<StockLogEntry>> StockedColor::loadLog() { return shared<BeadStock>().read(beadLog, m_bead); }

static void bookBeads(Connection &connection, const BeadItem &bead, StockStep step, const StockChange &reason)
{
    // The step arrives with the id 0, because the bead's id is only found here, on the connection
    // that books it.
    step.beadId = presentBeadId(connection, bead);
    bookStock(connection, {step}, reason);
}

void StockedColor::book(const QString &mode, const QString &number, const QString &note)
{
    const bool isCorrection = mode == "set";
    // Text that is no number becomes -1 and throws only within the change, so that the action
    // meets the Failure. For a typed 30, "in" books by 30, "out" by -30, and "set" sets the stock
    // to 30.
    const int beads = beadCountIn(number).value_or(-1);
    const auto change = [&] {
        if (beads < 0)
            throw Failure("no number of beads: " + number, "beadViewerEnterQty");
        const StockStep step{0, isCorrection ? StockStep::to : StockStep::by, mode == "out" ? -beads : beads};
        StockChange reason;
        reason.type = isCorrection ? "adjust" : mode;
        reason.remark = isCorrection ? "手动修正" : note.trimmed();
        return shared<BeadStock>().change(bookBeads, m_bead, step, reason);
    };
    saving->run(change, [this, isReported = !isCorrection && beads > 0] {
        if (isReported)
            shared<RewardEvents>().reportTaskEvent("beginner_bead_stock");
        tell("beadViewerStockUpdated", {}, {{"position", "center"}}); // below may lie the field for the next number
        emit saved();
    });
}

void StockedColor::saveSettings(const QString &warnThreshold, const QString &note)
{
    const int threshold = beadCountIn(warnThreshold).value_or(0);
    saving->run([&] { return shared<BeadStock>().change(changeBeadSettings, m_bead, threshold, note); },
                [this] { emit saved(); });
}
