#include "StockList.h"

#include "beads/files/ColumnTitles.h"
#include "beads/files/ListEntries.h"

#include <map>
#include <set>

namespace {

/// The numbers that stand at one place with their codes.
struct Column {
    QString title;
    /// By the places of their entries.
    QMap<qsizetype, ListPart> numbers;
    /// Whether they count bags of which the list tells how many beads they hold.
    bool areBags = false;
    /// What each comes to, as far as that is clear.
    std::map<qsizetype, std::optional<int>> beads{};
};
using Columns = QMap<int, Column>;

} // namespace

static std::optional<int> beadsOf(const ListPart &number, bool areBags)
{
    if (areBags ? number.content == 0 : number.kind != ListPart::number)
        return std::nullopt;
    bool isClear = false;
    const qint64 beads = qint64(number.text.toInt(&isClear)) * (areBags ? number.content : 1);
    return isClear && beads <= BeadItem::mostBeads ? std::optional(int(beads)) : std::nullopt;
}

/// In a table a number stands so many columns behind its code, in a text behind so many others.
static Columns columnsIn(const ListEntries &list)
{
    Columns columns;
    for (qsizetype entry = 0; entry < list.entries.size(); ++entry) {
        const QList<ListPart> &numbers = list.entries[entry].numbers;
        for (qsizetype i = 0; i < numbers.size() && (list.isTable || numbers.size() > 1); ++i) {
            int place = list.isTable ? numbers[i].column - list.entries[entry].column : int(i);
            if (numbers[i].isOfBeads && columns[place].numbers.contains(entry))
                place += 2 * mostColumns; // "1000 pcs" in the cell that tells how many bags
            Column &column = columns[place];
            column.title = numbers[i].title;
            column.areBags |= numbers[i].content > 0;
            const bool isOther = column.numbers.contains(entry); // as in "28 December 2026"
            column.numbers[entry] = isOther ? ListPart{.kind = ListPart::otherNumber} : numbers[i];
        }
    }
    for (Column &column : columns) {
        column.areBags &= std::ranges::all_of(column.numbers, [](const ListPart &number) {
            return number.kind == ListPart::otherNumber || number.text.toInt() < ListPart::fewestInBag;
        });
        for (const auto &[entry, number] : column.numbers.asKeyValueRange())
            column.beads[entry] = beadsOf(number, column.areBags);
    }
    return columns;
}

/// The places whose numbers may count the beads, as far as their titles and their looks tell.
static QList<int> likelyPlaces(const Columns &columns)
{
    QList<int> likely = columns.keys();
    std::ranges::stable_sort(likely, std::greater(), [&](int place) { return columns[place].areBags; });
    std::set<std::map<qsizetype, std::optional<int>>> seen;
    likely.removeIf([&](int place) {
        const auto &numbers = columns[place].beads;
        const bool isClear = std::ranges::any_of(numbers, [](const auto &each) { return each.second > 0; });
        return !isClear || !seen.insert(numbers).second;
    });
    const auto keep = [&](const auto &isKept) {
        if (std::ranges::any_of(likely, isKept))
            likely.removeIf(std::not_fn(isKept));
    };
    keep([&](int place) { return !columns[place].numbers.first().isOfBag; });
    keep([&](int place) { return countsBeads(columns[place].title); });
    const bool areBags = std::ranges::any_of(
        likely, [&](int place) { return isQuantity(columns[place].title) && columns[place].areBags; });
    keep([&](int place) {
        return isQuantity(columns[place].title) || (areBags && columns[place].numbers.first().isOfBeads);
    });
    return likely;
}

static NumberPlace describe(int place, const Column &column, bool isTable)
{
    QStringList examples;
    for (const auto &[entry, beads] : column.beads) {
        if (beads && examples.size() < 3)
            examples += QString::number(*beads);
    }
    // What stands before a number in a text may be the name of a colour.
    return {place, isTable ? column.title : QString(), examples.join(" · ")};
}

/// What an entry comes to: 0 for none, and nothing when that isn't clear. The column is the one that counts the beads.
static std::optional<int> beadsIn(const std::optional<Column> &column, const ListEntries &list, qsizetype entry)
{
    const QList<ListPart> &numbers = list.entries[entry].numbers;
    if (!list.isTable && numbers.size() == 1)
        return beadsOf(numbers.first(), false);
    if (column && column->beads.contains(entry))
        return column->beads.at(entry);
    // Of a table with all colours, people fill in some.
    return list.isTable && (column || numbers.isEmpty()) ? std::optional(0) : std::nullopt;
}

StockList stockListIn(const Table &table, const ListParts &parts, std::optional<int> place)
{
    const ListEntries list = listEntriesIn(table, parts);
    const Columns columns = columnsIn(list);
    const QList<int> likely = place ? QList{*place} : likelyPlaces(columns);
    StockList stock;
    if (likely.size() > 1) {
        for (const int each : likely)
            stock.places += describe(each, columns[each], list.isTable);
    }
    const auto column = likely.size() == 1 ? std::optional(columns[likely.first()]) : std::nullopt;
    QHash<QString, qsizetype> lines;
    QSet<QString> unclear;
    bool hasNumbers = false;
    for (qsizetype i = 0; i < list.entries.size(); ++i) {
        const ListEntry &entry = list.entries[i];
        hasNumbers |= !entry.numbers.isEmpty();
        const std::optional<int> beads = beadsIn(column, list, i);
        if (beads == 0)
            continue;
        const QString key = entry.code.toUpper();
        if (!lines.contains(key)) {
            lines.insert(key, stock.lines.size());
            stock.lines += {entry.code, 0};
        }
        if (!beads)
            unclear += key;
        qint64 &sum = stock.lines[lines[key]].quantity;
        sum = unclear.contains(key) ? 0 : sum + *beads;
    }
    if (std::ranges::none_of(stock.lines, &StockLine::quantity) && (!hasNumbers || !stock.places.isEmpty()))
        stock.lines.clear();
    return stock;
}
