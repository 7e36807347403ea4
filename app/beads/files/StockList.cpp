#include "StockList.h"

#include "beads/files/ListEntries.h"
#include "beads/stock/BeadItem.h"

/// In a table a number stands so many columns behind its code, in a text behind so many others.
static int placeOf(const ListEntries &list, const ListEntry &entry, qsizetype index)
{
    return list.isTable ? entry.numbers[index].column - entry.column : int(index);
}

static QList<NumberPlace> placesIn(const ListEntries &list)
{
    QMap<int, QStringList> examples;
    QMap<int, QString> titles;
    for (const ListEntry &entry : list.entries) {
        const auto counts = std::ranges::count(entry.numbers, ListPart::number, &ListPart::kind);
        for (qsizetype i = 0; i < entry.numbers.size() && (list.isTable || counts > 1); ++i) {
            const int place = placeOf(list, entry, i);
            if (examples[place].size() < 3)
                examples[place] += entry.numbers[i].text;
            titles[place] = entry.numbers[i].title;
        }
    }
    QList<NumberPlace> places;
    for (const auto &[place, numbers] : examples.asKeyValueRange())
        places += {place, titles[place], numbers.join(" · ")};
    return places;
}

/// The place that needs no question: the only one, or the only one with such a title.
static std::optional<int> plainPlace(QList<NumberPlace> places)
{
    static const QRegularExpression title(
        "^(?:qty|quantity|count|beads|number of beads|pcs|pieces|menge|anzahl|stück|quantité|qté|cantidad|quantità|"
        "quantidade|jumlah|количество|кол-во|数量|數量|颗数|粒数|个数|個数|수량|จำนวน|số lượng)(?! ?\\p{L})",
        QRegularExpression::CaseInsensitiveOption | QRegularExpression::UseUnicodePropertiesOption);
    if (places.size() > 1)
        places.removeIf([](const NumberPlace &place) { return !place.title.contains(title); });
    return places.size() == 1 ? std::optional(places.first().place) : std::nullopt;
}

/// How many beads there are of a colour: 0 for none, and nothing when that isn't clear.
static std::optional<int> beadsOf(const ListEntries &list, const ListEntry &entry, std::optional<int> place)
{
    QList<ListPart> numbers;
    for (qsizetype i = 0; i < entry.numbers.size(); ++i) {
        if (placeOf(list, entry, i) == place || (!list.isTable && entry.numbers.size() == 1))
            numbers += entry.numbers[i];
    }
    if (list.isTable && numbers.isEmpty())
        return 0; // of a table with all colours, people fill in some
    bool isClear = numbers.size() == 1 && numbers[0].kind == ListPart::number;
    const int beads = isClear ? numbers[0].text.toInt(&isClear) : 0;
    return isClear && beads <= BeadItem::mostBeads ? std::optional(beads) : std::nullopt;
}

StockList stockListIn(const Table &table, const ListParts &parts, std::optional<int> place)
{
    const ListEntries list = listEntriesIn(table, parts);
    StockList stock;
    if (!place) {
        const QList<NumberPlace> places = placesIn(list);
        place = plainPlace(places);
        if (!place)
            stock.places = places;
        for (NumberPlace &each : stock.places) {
            if (!list.isTable)
                each.title.clear(); // what stands before a number in a text may be the name of a colour
        }
    }
    QHash<QString, qsizetype> lines;
    QSet<QString> unclear;
    for (const ListEntry &entry : list.entries) {
        const std::optional<int> beads = beadsOf(list, entry, place);
        if (beads == 0)
            continue;
        const QString key = entry.code.toUpper();
        if (!lines.contains(key)) {
            lines.insert(key, stock.lines.size());
            stock.lines += {entry.code, 0};
        }
        stock.lines[lines[key]].quantity += beads.value_or(0);
        if (!beads)
            unclear += key;
    }
    for (StockLine &line : stock.lines) {
        if (unclear.contains(line.code.toUpper()))
            line.quantity = 0;
    }
    if (std::ranges::none_of(stock.lines, &StockLine::quantity))
        stock.lines.clear();
    return stock;
}
