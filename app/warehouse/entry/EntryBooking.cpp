/*
 * Turns an order of codes and numbers into steps for the ledger, in one transaction. bookOrder()
 * reads the colours of the brand, matches the lines to them with findLines(), books the set,
 * checks the shopping list, books the lines and at last takes the bought packs off the list. A
 * Failure at any of these steps undoes the earlier ones. The result tells callers which codes were
 * not found and which packs have left the list.
 */
#include "EntryBooking.h"

#include "beads/restock/RestockItems.h"
#include "beads/stock/BeadStock.h"
#include "beads/stock/StockBooking.h"

#include <algorithm>
#include <numeric>

static StockChange reason(const QString &type, const QString &remark)
{
    StockChange change;
    change.type = type;
    change.remark = remark;
    return change;
}

static void bookSet(Connection &connection, const QList<BeadItem> &beads, const BeadCodes &codes, const SetOfBeads &set)
{
    QSet<qint64> chosen;
    for (const QString &code : set.codes) {
        if (const auto bead = codes.find(code))
            chosen += *bead->id;
    }
    // A set may name colours that the brand lacks, and these are passed over. Only when none is
    // left does it fail, before clearsOthers could empty the whole brand.
    if (chosen.isEmpty())
        throw Failure("the brand has no colour of the set", "beadQuickStockInNoMatch");
    QList<StockStep> filled;
    QList<StockStep> cleared;
    for (const BeadItem &bead : beads) {
        if (chosen.contains(*bead.id))
            filled += {*bead.id, StockStep::to, set.beads};
        else if (set.clearsOthers)
            cleared += {*bead.id, StockStep::to, 0};
    }
    // Two bookings, as the filled and the cleared colours get different remarks in the ledger.
    bookStock(connection, filled, reason("adjust", set.remark));
    bookStock(connection, cleared, reason("adjust", set.clearingRemark));
}

qint64 FoundLines::beadCount() const { return std::accumulate(beads.begin(), beads.end(), qint64(0)); }

QString textOf(const QStringList &codes)
{
    constexpr qsizetype most = 8;
    // Of nine codes, the first eight are shown and "…" stands for the last.
    const QString first = codes.mid(0, most).join(", ");
    return codes.size() > most ? first + "…" : first;
}

FoundLines findLines(const BeadCodes &codes, const QList<StockLine> &lines)
{
    FoundLines found;
    for (const StockLine &line : lines) {
        if (const auto bead = codes.find(line.code))
            found.beads[bead->code] += line.quantity;
        else
            found.unknownCodes += line.code;
    }
    found.unknownCodes.sort();
    found.unknownCodes.removeDuplicates();
    return found;
}

static void checkIsListed(Connection &connection, const QList<RestockItem> &bought, const BeadCodes &codes,
                          const FoundLines &found)
{
    const QList<RestockItem> listed = restockItems(connection);
    for (const RestockItem &item : bought) {
        const auto bead = codes.find(item.code);
        // Bought items whose line the user has removed, or whose code the brand lacks, are not
        // booked and so need not be listed any more.
        const bool isBooked = bead && found.beads.contains(bead->code);
        if (isBooked && std::ranges::find(listed, item.id, &RestockItem::id) == listed.end())
            throw Failure(item.code + " has left the shopping list", "restockBookedAlready", {{"code", item.code}});
    }
}

FoundLines bookOrder(Connection &connection, const StockOrder &order)
{
    return connection.transaction([&] {
        const QList<BeadItem> beads = beadItems(connection, order.brandKey);
        const BeadCodes codes(beads);
        FoundLines found = findLines(codes, order.lines);
        // The set fixes a stock and the lines then change it, so the order matters: with 1000
        // beads in the set and a line of 50 coming in, a colour ends at 1050. With a set, it is no
        // failure that no line matches.
        if (order.set)
            bookSet(connection, beads, codes, *order.set);
        else if (found.beads.isEmpty())
            throw Failure("the brand has none of these colours", "beadQuickStockInNoMatch");
        if (!order.bought.isEmpty())
            checkIsListed(connection, order.bought, codes, found);
        QList<StockStep> steps;
        for (const auto &[code, count] : found.beads.asKeyValueRange())
            steps += {*codes.find(code)->id, StockStep::by, order.isStockIn ? count : -count};
        bookStock(connection, steps, reason(order.isStockIn ? "in" : "out", order.note));
        if (!order.bought.isEmpty())
            found.boughtPacks = takeBoughtPacks(connection, order.brandKey, found.beads);
        return found;
    });
}
