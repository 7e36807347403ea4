#pragma once

#include "beads/stock/BeadItem.h"
#include "core/failure/Failure.h"
#include "store/database/Connection.h"

/// What a booking does to the beads of one colour.
struct StockStep {
    enum Kind {
        by, ///< so many come in, or go out if negative
        to, ///< so many there are from now on
    };
    qint64 beadId = 0;
    Kind kind = by;
    qint64 beads = 0;
};

/// More beads were to go out than there are.
class TooFewBeads : public Failure {
public:
    explicit TooFewBeads(const QList<BeadItem> &beads);

    /// Those that the stock has too few of, as it has them.
    const QList<BeadItem> beads;
};

/// Books all steps, one after the other, or none: throws TooFewBeads, or another Failure for a number that no stock can
/// have. Each step that changes something is noted in the ledger with the type, the remark and the reference of the
/// reason. It may be a part of a larger transaction:
///
///     co_await stock.change(bookStock, QList<StockStep>{{id, StockStep::by, -12}}, reason);
void bookStock(Connection &connection, const QList<StockStep> &steps, const StockChange &reason);

/// The number of beads that somebody typed; nothing for a text that is no number or more than a stock can hold.
std::optional<int> beadCountIn(const QString &text);
