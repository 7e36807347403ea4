#include "ListEntries.h"

namespace {

using Parts = QList<ListPart>;

bool isCode(const ListPart &part) { return part.kind == ListPart::code; }
bool isColor(const ListPart &part) { return part.kind == ListPart::color; }
bool isNumber(const ListPart &part) { return part.kind == ListPart::number || part.kind == ListPart::otherNumber; }
bool isWords(const ListPart &part) { return part.kind == ListPart::words; }

template <class Kind> bool has(const Parts &row, Kind isKind) { return std::ranges::any_of(row, isKind); }
template <class Kind> bool has(const QList<Parts> &rows, Kind isKind)
{
    return std::ranges::any_of(rows, [&](const Parts &row) { return has(row, isKind); });
}

/// A list while it is read.
class Reading {
public:
    Reading(const Table &table, const ListParts &parts);

    ListEntries result() const { return {m_entries, m_isTable}; }

private:
    void nameNumbers(const Table &table);
    void dropColors();
    void findTable();
    void splitRows(bool isAnyWordACode);
    void nameCodes(bool isAnyWordACode);
    void joinRows();
    void dropRowNumbers();
    void addEntries(const Parts &row);

    QList<Parts> m_rows;
    bool m_isTable = false;
    int m_codeColumn = 0;
    QList<ListEntry> m_entries;
};

} // namespace

/// Where thousands stand apart by blanks, "2 500" is one number. Elsewhere it may be two.
static Table withThousandsJoined(Table table)
{
    static const QRegularExpression sign(R"(\d[\x{A0}\x{202F}]\d{3}|[^\w.,-]\d{1,3} 0\d\d(?!\d))");
    static const QRegularExpression parted(R"((?<=[^\w.,-])(\d{1,3}) (?=\d{3}(?!\d)))");
    const auto hasSign = [](const QString &cell) { return cell.contains(sign); };
    if (std::ranges::none_of(table, [&](const TableRow &row) { return std::ranges::any_of(row, hasSign); }))
        return table;
    for (TableRow &row : table) {
        for (QString &cell : row)
            cell.replace(parted, "\\1\u00A0");
    }
    return table;
}

Reading::Reading(const Table &table, const ListParts &parts)
{
    const Table joined = withThousandsJoined(table);
    for (const TableRow &row : joined) {
        m_rows += Parts();
        for (const auto &[column, cell] : row.asKeyValueRange())
            m_rows.last() += parts.partsOf(cell, column);
    }
    nameNumbers(joined);
    dropColors();
    findTable();
    const bool isAnyWordACode = parts.hasWordyCodes() || !has(m_rows, isCode);
    splitRows(isAnyWordACode);
    nameCodes(isAnyWordACode);
    joinRows();
    dropRowNumbers();
    for (const Parts &row : std::as_const(m_rows))
        addEntries(row);
}

/// By the titles of their columns, or by the words before them. Above the titles may stand the number of an order.
void Reading::nameNumbers(const Table &table)
{
    const bool hasCodes = has(m_rows, isCode);
    TableRow titles;
    bool hasEntries = false;
    for (qsizetype i = 0; i < table.size(); ++i) {
        const bool hasNumber = has(m_rows[i], isNumber);
        hasEntries |= hasNumber && (!hasCodes || has(m_rows[i], isCode));
        if (!hasEntries && !hasNumber && !m_rows[i].isEmpty())
            titles = table[i];
        QString words;
        for (ListPart &part : m_rows[i]) {
            part.title = table[i].size() > 1 ? titles.value(part.column) : std::exchange(words, {});
            if (isWords(part))
                words = part.text;
        }
    }
}

/// "238891" is a colour, too, where others are.
void Reading::dropColors()
{
    const bool hasColors = has(m_rows, isColor);
    for (Parts &row : m_rows) {
        const bool hasOthers = std::ranges::count_if(row, isNumber) > 1;
        row.removeIf([&](const ListPart &part) {
            return isColor(part) || (hasColors && hasOthers && isNumber(part) && part.text.size() == 6);
        });
    }
}

void Reading::findTable()
{
    const bool hasCodes = has(m_rows, isCode);
    QMap<int, int> rowsOfColumns; // with a code there
    bool hasPairs = false;
    for (const Parts &row : std::as_const(m_rows)) {
        const auto code = hasCodes ? std::ranges::find_if(row, isCode) : row.begin();
        if (code == row.end() || !has(row, isNumber))
            continue;
        ++rowsOfColumns[code->column];
        m_isTable |= row.first().column != row.last().column;
        hasPairs |= std::any_of(row.begin(), row.end(), [&](const ListPart &part) {
            return isNumber(part) && part.column == code->column && &part != &*code;
        });
    }
    m_isTable &= !hasPairs;
    m_codeColumn = rowsOfColumns.key(std::ranges::max(rowsOfColumns.values() + QList{0}));
}

/// "A01, A02 and B03: 500 each"
static bool isForAll(const Parts &row)
{
    static const QRegularExpression each("各|\\b(?:each|je)\\b", QRegularExpression::CaseInsensitiveOption);
    return std::ranges::count_if(row, isCode) > 1 && std::ranges::count_if(row, isNumber) == 1
        && std::ranges::any_of(row, [](const ListPart &part) { return isWords(part) && part.text.contains(each); });
}

/// In a text, what stands between two commas belongs together, as in "A01 500, 2x B03", but not in "A01, 500, B03, 2".
void Reading::splitRows(bool isAnyWordACode)
{
    if (m_isTable)
        return;
    QList<Parts> rows;
    for (const Parts &row : std::as_const(m_rows)) {
        QMap<std::pair<int, int>, Parts> clauses;
        for (const ListPart &part : row)
            clauses[{part.column, part.clause}] += part;
        bool areWhole = !isForAll(row);
        bool lacksNumber = false; // then one at the start of the next clause may belong here
        for (const Parts &clause : std::as_const(clauses)) {
            const auto number = std::ranges::find_if(clause, isNumber);
            const bool isNamed = has(clause, isCode) || (isAnyWordACode && has(clause, isWords));
            if (number != clause.end())
                areWhole &= isNamed && !(lacksNumber && number == clause.begin() && !number->isBefore);
            lacksNumber = std::ranges::count_if(clause, isCode) > std::ranges::count_if(clause, isNumber);
        }
        if (areWhole)
            rows += clauses.values();
        else
            rows += row;
    }
    m_rows = rows;
}

/// Where no code like "A01" is, something else may be one: whatever stands in their column, or any word.
void Reading::nameCodes(bool isAnyWordACode)
{
    static const QRegularExpression sum("^(?:sub|grand )?(?:total|sum|gesamt|итого|合计|总计|总数|小计|合計|總計)",
                                        QRegularExpression::CaseInsensitiveOption);
    const bool hasCodes = has(m_rows, isCode);
    for (Parts &row : m_rows) {
        if (has(row, isCode) || !has(row, isNumber) || row.first().text.contains(sum))
            continue;
        const auto words = std::ranges::count_if(row, isWords);
        const bool isEachWordACode = !m_isTable && words == std::ranges::count_if(row, isNumber);
        for (ListPart &part : row) {
            const bool mayBe =
                m_isTable || (isWords(part) ? isAnyWordACode : !hasCodes && words == 0 && row.size() > 1);
            if (!mayBe || (m_isTable && part.column != m_codeColumn))
                continue;
            part.kind = ListPart::code;
            if (!isEachWordACode)
                break;
        }
    }
}

/// Codes and numbers may stand below each other.
void Reading::joinRows()
{
    m_rows.removeIf([](const Parts &row) { return !has(row, isCode) && !has(row, isNumber); });
    const auto isPair = [](const Parts &row) { return has(row, isCode) && has(row, isNumber); };
    if (m_rows.isEmpty() || std::ranges::any_of(m_rows, isPair))
        return;
    m_isTable = false;
    for (Parts &row : m_rows)
        row.removeIf(isWords);
    const bool startsWithNumber = isNumber(m_rows.first().first());
    const bool isNumberFirst = startsWithNumber && (m_rows.first().first().isBefore || isCode(m_rows.last().first()));
    if (startsWithNumber && !isNumberFirst)
        return m_rows.clear(); // nobody knows to which codes they belong
    QList<Parts> joined;
    for (qsizetype i = 0; i < m_rows.size(); ++i) {
        Parts row = m_rows[i];
        const Parts next = m_rows.value(i + 1);
        if (has(row, isNumber) == isNumberFirst && has(next, isNumber) != isNumberFirst && row.size() == next.size()) {
            for (qsizetype place = 0; place < next.size(); ++place)
                row.insert(2 * place + 1, next[place]);
            ++i;
        }
        joined += row;
    }
    m_rows = joined;
}

/// As in "1. A01 500", "2. B03 200".
void Reading::dropRowNumbers()
{
    QList<Parts> rows = m_rows;
    int count = 0;
    for (Parts &row : rows) {
        if (!has(row, isCode))
            continue;
        const auto first = std::ranges::find_if_not(row, isWords);
        if (!isNumber(*first) || first->isBefore || first->text.toInt() != ++count)
            return;
        row.erase(first);
    }
    if (count > 1 || has(rows, isNumber))
        m_rows = rows;
}

/// Whether each code has a number before it, or each behind it. Otherwise nobody knows which belong together.
static bool areInPairs(const Parts &parts)
{
    for (qsizetype i = 0; i < parts.size(); ++i) {
        if (isCode(parts[i]) != isCode(parts[i % 2]) || (isCode(parts[0]) && parts[i].isBefore))
            return false;
    }
    return parts.size() % 2 == 0 && isCode(parts[0]) != isCode(parts[1]);
}

void Reading::addEntries(const Parts &row)
{
    Parts codes = row;
    codes.removeIf(std::not_fn(isCode));
    Parts numbers = row;
    numbers.removeIf(std::not_fn(isNumber));
    Parts both = row;
    both.removeIf(isWords);
    const bool belongToOne = codes.size() == 1 || isForAll(row);
    const bool isPaired = !belongToOne && codes.size() > 1 && areInPairs(both);
    for (qsizetype i = 0; i < codes.size(); ++i)
        m_entries += {codes[i].text, codes[i].column, belongToOne ? numbers : isPaired ? Parts{numbers[i]} : Parts()};
}

ListEntries listEntriesIn(const Table &table, const ListParts &parts) { return Reading(table, parts).result(); }
