/*
 * Holds the rows of codes and numbers as the user types them, text and all, and reads numbers out
 * of them only when asked. Rows are told apart by a running id, so two rows may have the same
 * code. Whatever changes the list as a whole goes through show(), while typing replaces a single
 * row. After a booking, dropBooked() leaves what still needs the user.
 */
#include "EntryLines.h"

#include "beads/stock/StockBooking.h"

#include <numeric>

EntryLines::EntryLines(QObject *parent)
    : ListRows([](const QVariant &item) { return QString::number(item.value<EntryLine>().id); }, parent)
{
    show({newLine()});
}

QList<EntryLine> EntryLines::lines() const
{
    QList<EntryLine> lines;
    for (int row = 0; row < rowCount(); ++row)
        lines += at(row).value<EntryLine>();
    return lines;
}

static bool isFilled(const EntryLine &line)
{
    return beadCountIn(line.quantity).value_or(0) > 0 && !line.code.trimmed().isEmpty();
}

bool EntryLines::hasFilled() const { return std::ranges::any_of(lines(), isFilled); }

QMap<QString, qint64> EntryLines::sums() const
{
    QMap<QString, qint64> sums;
    for (const EntryLine &line : lines()) {
        // Unknown codes are left out of the sums, though hasFilled() counts them.
        if (!isFilled(line) || line.isUnknown)
            continue;
        // Before the brand's codes are known, the code itself is the key: "a1" with 5 and "A1 "
        // with 3 give A1 with 8.
        const auto bead = m_codes ? m_codes->find(line.code) : std::nullopt;
        sums[bead ? bead->code : line.code.trimmed().toUpper()] += *beadCountIn(line.quantity);
    }
    return sums;
}

qint64 EntryLines::beadCount() const
{
    const QMap<QString, qint64> all = sums();
    return std::accumulate(all.begin(), all.end(), qint64(0));
}

void EntryLines::show(const QList<EntryLine> &lines)
{
    QVariantList items;
    for (const EntryLine &line : lines)
        items += QVariant::fromValue(line);
    showAll(items);
    emit changed();
}

EntryLine EntryLines::checked(EntryLine line) const
{
    // While no codes are known, no row is marked, and an empty code never is.
    line.isUnknown = m_codes && !line.code.isEmpty() && !m_codes->find(line.code);
    line.isStart = line.isUnknown && m_codes->hasStart(line.code);
    return line;
}

void EntryLines::know(const QList<BeadItem> &beads)
{
    m_codes = BeadCodes(beads);
    for (int row = 0; row < rowCount(); ++row)
        replace(row, QVariant::fromValue(checked(at(row).value<EntryLine>())));
}

void EntryLines::add() { show(lines() + QList{newLine()}); }

void EntryLines::remove(int row)
{
    if (!hasRow(row))
        return;
    QList<EntryLine> left = lines();
    left.removeAt(row);
    show(left.isEmpty() ? QList{newLine()} : left);
}

void EntryLines::write(int row, const EntryLine &line)
{
    if (replace(row, QVariant::fromValue(line)))
        emit changed();
}

void EntryLines::writeCode(int row, const QString &code)
{
    if (!hasRow(row))
        return;
    EntryLine line = at(row).value<EntryLine>();
    line.code = code;
    write(row, checked(line));
}

void EntryLines::writeQuantity(int row, const QString &quantity)
{
    if (!hasRow(row))
        return;
    EntryLine line = at(row).value<EntryLine>();
    // An empty number counts as cleared only if there was one before: "5" and then "" sets the
    // mark, a further "" keeps it, and "7" takes it away. dropBooked() needs this to tell such a
    // row from one never filled in.
    line.isCleared = quantity.isEmpty() && (line.isCleared || !line.quantity.isEmpty());
    line.quantity = quantity;
    write(row, line);
}

void EntryLines::take(const QList<StockLine> &others)
{
    QList<EntryLine> all = lines();
    // Blank rows make way, so that the one that is always there does not stay above the new ones.
    all.removeIf([](const EntryLine &line) { return line.code.isEmpty() && line.quantity.isEmpty(); });
    QHash<QString, qsizetype> places;
    // Going backwards lets the first of several rows with one code win, as a later insert replaces
    // the earlier one.
    for (qsizetype row = all.size() - 1; row >= 0; --row)
        places.insert(all[row].code.trimmed().toUpper(), row);
    for (const StockLine &other : others) {
        const QString key = other.code.toUpper();
        if (!places.contains(key)) {
            places.insert(key, all.size());
            all += newLine(other.code);
        }
        QString &quantity = all[places[key]].quantity;
        // "20" and 30 more give "50". Text that is no number counts as 0 and is replaced. Without
        // a number from outside, the row keeps its text, and a new row waits for the user to fill
        // it in.
        if (other.quantity > 0)
            quantity = QString::number(beadCountIn(quantity).value_or(0) + other.quantity);
    }
    show(all.isEmpty() ? QList{newLine()} : all);
}

QList<StockLine> EntryLines::filled() const
{
    QList<StockLine> filled;
    for (const EntryLine &line : lines()) {
        const auto beads = beadCountIn(line.quantity);
        const QString code = line.code.trimmed();
        // A number that cannot be read is not equal to 0, so it gets past this line and throws
        // below.
        if (code.isEmpty() || line.quantity.isEmpty() || beads == 0)
            continue;
        if (!beads)
            throw Failure("no number of beads: " + line.quantity, "beadViewerEnterQty");
        filled += {code, *beads};
    }
    return filled;
}

bool EntryLines::dropBooked(const QStringList &unknownCodes)
{
    QList<EntryLine> left = lines();
    left.removeIf([&](const EntryLine &line) {
        const QString code = line.code.trimmed();
        const bool isDone = line.isCleared || beadCountIn(line.quantity);
        // A booked A01 goes, and so does a row with 0 or a cleared number. An unknown code with a
        // number stays, as does a code whose number was never written, and a number without a
        // code. Codes are trimmed here because filled() trimmed them, too.
        return code.isEmpty() ? line.quantity.isEmpty() : isDone && !unknownCodes.contains(code);
    });
    const bool hasLeft = !left.isEmpty();
    show(hasLeft ? left : QList{newLine()});
    return hasLeft;
}
