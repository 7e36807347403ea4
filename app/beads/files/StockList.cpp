#include "StockList.h"

#include "beads/stock/StockBooking.h"

#include <QRegularExpression>

namespace {

/// A number behind a code.
struct CodeNumber {
    QString code;
    QString digits;
    int column = -1;
};

QList<CodeNumber> numbersIn(const QString &text)
{
    // Behind a comma, "500,100" are two numbers, unless they stand in quotes. "A01x5" may be a code or a pair; such
    // long ones and endless gaps are neither, or an evil file would take hours. Behind a number of packs, as a copied
    // shopping list has them, stands that of the beads.
    static const QRegularExpression pair(
        R"re((?:\G|(?<![A-Za-z0-9._-]))[._-]*+([A-Za-z0-9](?:[A-Za-z0-9._-]{25,}+|[A-Za-z0-9._-]{0,24})))re"
        R"re((?:(?:[\s,，;；、|:：=+xX×*"']{1,60}+(?<=["'])|[\s，;；、|:：=+xX×*]{1,60}+))re"
        R"re((\d{1,3}(?:,\d{3})+)(?!\d)|[\s,，;；、|:：=+xX×*"']{1,60}+(\d+)))re"
        R"re((?: \p{L}{1,20}+ / (\d+))?)re");
    QList<CodeNumber> numbers;
    for (auto pairs = pair.globalMatch(text); pairs.hasNext();) {
        const QRegularExpressionMatch match = pairs.next();
        const QString packs = match.captured(2).remove(',') + match.captured(3);
        numbers += {match.captured(1), match.hasCaptured(4) ? match.captured(4) : packs};
    }
    return numbers;
}

/// The digits of a cell like "1200", "1.200", "1,200.00" or "1200颗"; nothing for others.
QString digitsOf(const QString &cell)
{
    static const QRegularExpression number(R"(^([0-9]{1,3}(?:[.,'\s][0-9]{3})+|[0-9]+)(?:[.,]0+)?[^\x00-\x7F]*$)",
                                           QRegularExpression::UseUnicodePropertiesOption);
    static const QRegularExpression signs("[^0-9]");
    return number.match(cell).captured(1).remove(signs);
}

bool isCode(const QString &cell)
{
    static const QRegularExpression code("^[A-Za-z0-9][A-Za-z0-9._-]*$");
    return code.match(cell).hasMatch();
}

/// Whether a cell tells more of the code before it, as "yellow", "FAF4C8" and "2.6mm" do.
bool describes(const QString &cell)
{
    static const QRegularExpression description("^(?:[^0-9]*|[0-9a-fA-F]{6}|[0-9.]+(?:mm)?)$");
    return description.match(cell).hasMatch();
}

/// Notes the columns of numbers that only follow others, such as the number of beads from which to buy new ones.
QList<CodeNumber> numbersIn(const TableRow &row, QSet<int> &furtherColumns)
{
    QList<CodeNumber> numbers;
    QString code;
    bool hasNumber = false;
    bool isPlainText = true;
    for (const auto &[column, cell] : row.asKeyValueRange()) {
        const QString digits = digitsOf(cell);
        isPlainText &= digits.isEmpty() && !isCode(cell);
        if (!code.isEmpty() && !digits.isEmpty()) {
            if (std::exchange(hasNumber, true))
                furtherColumns += column;
            else
                numbers += {code, digits, column};
        } else if (isCode(cell) && (code.isEmpty() || !describes(cell))) {
            code = cell;
            hasNumber = false;
        }
    }
    return isPlainText ? numbersIn(row.values().join('\t')) : numbers;
}

QList<StockLine> sumsOf(const QList<CodeNumber> &numbers)
{
    QList<StockLine> lines;
    QHash<QString, qsizetype> places;
    for (const auto &[code, digits, column] : numbers) {
        const int quantity = beadCountIn(digits).value_or(0);
        if (quantity == 0 || code.size() > 16)
            continue;
        const QString key = code.toUpper();
        if (!places.contains(key)) {
            places.insert(key, lines.size());
            lines += {key, 0};
        }
        lines[places[key]].quantity += quantity;
    }
    return lines;
}

} // namespace

QList<StockLine> stockLinesIn(const QString &text) { return sumsOf(numbersIn(text)); }

QList<StockLine> stockLinesIn(const Table &table)
{
    QList<CodeNumber> numbers;
    QSet<int> furtherColumns;
    for (const TableRow &row : table)
        numbers += numbersIn(row, furtherColumns);
    QMap<int, int> counts;
    for (const CodeNumber &number : numbers)
        ++counts[number.column];
    const int usualColumn = counts.key(std::ranges::max(counts.values() + QList{0}));
    // A colour whose quantity is not filled in may have only such a number.
    numbers.removeIf([&](const CodeNumber &number) {
        return number.column != usualColumn && furtherColumns.contains(number.column);
    });
    return sumsOf(numbers);
}
