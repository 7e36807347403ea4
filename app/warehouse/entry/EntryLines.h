#pragma once

#include "beads/files/StockList.h"
#include "beads/stock/BeadCodes.h"
#include "components/lists/ListRows.h"
#include "core/record/Record.h"

#include <QQmlEngine>

/// A row to fill in: so many beads of a colour.
struct EntryLine {
    Q_GADGET
    FIELD(int, id)
    FIELD(QString, code)
    FIELD(QString, quantity)
    /// Whether the brand has no such code, and whether one begins so.
    FIELD(bool, isUnknown)
    FIELD(bool, isStart)
    /// Whether the user has taken its number away, so that none of these beads is meant.
    FIELD(bool, isCleared)

    bool operator==(const EntryLine &) const = default;
};

/// The rows that the user fills in. There is always one.
class EntryLines : public ListRows {
    Q_OBJECT
    QML_ANONYMOUS

    // Of the rows that have both a number and a code of the brand: what will be booked.
    Q_PROPERTY(int colorCount READ colorCount NOTIFY changed)
    Q_PROPERTY(qint64 beadCount READ beadCount NOTIFY changed)

public:
    explicit EntryLines(QObject *parent = nullptr);

    int colorCount() const { return int(sums().size()); }
    qint64 beadCount() const;
    /// Whether a row has both a code and a number, be the code known or not.
    bool hasFilled() const;

    Q_INVOKABLE void add();
    Q_INVOKABLE void remove(int row);
    Q_INVOKABLE void writeCode(int row, const QString &code);
    Q_INVOKABLE void writeQuantity(int row, const QString &quantity);

    /// From now on the codes of these beads are known. Before, all are.
    void know(const QList<BeadItem> &beads);
    /// Adds to the number of a colour that has a row already.
    void take(const QList<StockLine> &lines);
    /// Throws a Failure for a number that no stock can have.
    QList<StockLine> filled() const;
    /// Takes away what is booked, and answers whether anything is left: codes that the brand does not have, or rows
    /// that were never filled in.
    bool dropBooked(const QStringList &unknownCodes);

signals:
    void changed();

private:
    QList<EntryLine> lines() const;
    /// By the codes of the brand, as two spellings may mean one colour.
    QMap<QString, qint64> sums() const;
    void show(const QList<EntryLine> &lines);
    void write(int row, const EntryLine &line);
    EntryLine newLine(const QString &code = {}) { return checked({++m_lastId, code, {}, false, false, false}); }
    EntryLine checked(EntryLine line) const;

    int m_lastId = 0;
    std::optional<BeadCodes> m_codes;
};
