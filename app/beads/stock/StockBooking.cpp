/*
 * Books a list of stock changes in two passes within one transaction. The first works out the
 * quantity after each step and collects what cannot be done; the second writes through
 * changeBeadStock. Nothing is written until all steps have passed, so the failure can name every
 * colour that falls short.
 */
#include "StockBooking.h"

#include "beads/stock/BeadStock.h"
#include "store/database/DatabaseError.h"

static QString codesOf(const QList<BeadItem> &beads)
{
    QStringList codes;
    for (const BeadItem &bead : beads)
        codes += bead.code;
    return codes.join(", ");
}

// The list must not be empty, as the message takes its count from the first bead.
TooFewBeads::TooFewBeads(const QList<BeadItem> &beads)
    : Failure("too few beads of " + codesOf(beads), "beadViewerInsufficient", {{"count", beads.first().quantity}})
    , beads(beads)
{
}

static BeadItem storedBead(Connection &connection, qint64 id)
{
    const auto bead = connection.first<BeadItem>("SELECT * FROM bead_items WHERE id = ?", {id});
    if (!bead)
        throw DatabaseError("no bead item " + QString::number(id));
    return *bead;
}

void bookStock(Connection &connection, const QList<StockStep> &steps, const StockChange &reason)
{
    connection.transaction([&] {
        QHash<qint64, qint64> quantities;
        QList<StockChange> changes;
        QList<BeadItem> lacking;
        for (const StockStep &step : steps) {
            const BeadItem bead = storedBead(connection, step.beadId);
            // Steps for the same bead build on each other, though the row is still unchanged: with
            // 10 beads, two steps of -6 lead to 4 and then -2, and the second one fails.
            const qint64 before = quantities.value(step.beadId, bead.quantity);
            const qint64 after = step.kind == StockStep::to ? step.beads : before + step.beads;
            if (after > BeadItem::mostBeads || (step.kind == StockStep::to && after < 0))
                throw Failure("no number of beads: " + QString::number(step.beads), "beadViewerEnterQty");
            // Collected instead of thrown at once, so that the remaining colours are checked too.
            // A later step that brings beads in does not make up for it.
            if (after < 0)
                lacking += bead;
            quantities.insert(step.beadId, after);
            StockChange change = reason;
            change.beadId = step.beadId;
            // Setting a quantity is booked as a difference, too: from 10 to 3 is noted as -7.
            change.change = after - before;
            changes += change;
        }
        if (!lacking.isEmpty())
            throw TooFewBeads(lacking);
        for (const StockChange &change : changes) {
            // Each result was checked to lie between 0 and mostBeads, so the limits in
            // changeBeadStock cut nothing off.
            if (change.change != 0)
                changeBeadStock(connection, change.beadId, change);
        }
    });
}

std::optional<int> beadCountIn(const QString &text)
{
    bool isNumber = false;
    const int count = text.trimmed().toInt(&isNumber);
    // The flag tells a typed 0 from a text that is no number, for which toInt also gives 0.
    return isNumber && count >= 0 && count <= BeadItem::mostBeads ? std::optional(count) : std::nullopt;
}
