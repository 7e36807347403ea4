/*
 * Keeps rows of id and item, and turns each new state of a list into row signals, so that views
 * can keep what stays. Incoming items first get their ids in rowsOf, where doubles drop out.
 * showAll then removes what is no longer wanted, brings the rest into the wanted order, and at
 * last inserts and updates; each step relies on the one before. Where too much would move, the
 * model is reset instead.
 */
#include "ListRows.h"

ListRows::ListRows(IdOf idOf, QObject *parent)
    : QAbstractListModel(parent)
    , m_idOf(idOf)
{
}

QVariant ListRows::data(const QModelIndex &index, int role) const
{
    return index.isValid() && role == itemRole ? at(index.row()) : QVariant();
}

QList<ListRows::Row> ListRows::rowsOf(const QVariantList &items, QSet<QString> known) const
{
    QList<Row> rows;
    for (const QVariant &item : items) {
        QString id = m_idOf(item);
        const bool hasNone = isMissing(id);
        // The first item without an id keeps what it has; only when that is taken does it get a
        // number, starting from how many ids are known. So "", "", "a", "" become "", "#1", "a",
        // "#3". A number that is taken leads on to the next.
        for (qsizetype place = known.size(); hasNone && known.contains(id); ++place)
            id = '#' + QString::number(place);
        if (!known.contains(id))
            rows.append({id, item});
        known.insert(id);
    }
    return rows;
}

qsizetype ListRows::find(const QString &id) const { return std::ranges::find(m_rows, id, &Row::id) - m_rows.begin(); }

void ListRows::insert(qsizetype place, const QList<Row> &rows)
{
    // beginInsertRows needs a last row that is not before the first, which no rows cannot give.
    if (rows.isEmpty())
        return;
    beginInsertRows({}, int(place), int(place + rows.size()) - 1);
    m_rows = m_rows.first(place) + rows + m_rows.sliced(place);
    endInsertRows();
}

void ListRows::append(const QVariantList &items)
{
    QSet<QString> known;
    for (const Row &row : std::as_const(m_rows))
        known.insert(row.id);
    insert(m_rows.size(), rowsOf(items, known));
}

bool ListRows::replace(qsizetype row, const QVariant &item)
{
    if (m_rows[row].item == item)
        return false;
    m_rows[row].item = item;
    emit dataChanged(index(int(row)), index(int(row)));
    return true;
}

QSet<QString> ListRows::removeAll(const std::function<bool(const QVariant &)> &isUnwanted)
{
    return removeWhere([&](const Row &row) { return isUnwanted(row.item); });
}

QSet<QString> ListRows::removeWhere(const std::function<bool(const Row &)> &isUnwanted)
{
    QSet<QString> removed;
    // Works from the end, so that a removal does not shift the rows still to be tested. Neighbours
    // go in one signal: of a b c d without b and c, rows 1 to 2 go at once.
    qsizetype end = m_rows.size();
    while (end > 0) {
        qsizetype start = end;
        for (; start > 0 && isUnwanted(m_rows[start - 1]); --start)
            removed.insert(m_rows[start - 1].id);
        if (start < end) {
            beginRemoveRows({}, int(start), int(end) - 1);
            m_rows.remove(start, end - start);
            endRemoveRows();
        }
        end = start - 1; // that one stays
    }
    return removed;
}

constexpr int worthMoving = 100; // a list in a new order, or with many gaps, is a new list

/// The longest choice of numbers, by their places, in which each is larger than the one before.
static QSet<qsizetype> longestRise(const QList<qsizetype> &numbers)
{
    QList<qsizetype> ends; // the place of the smallest last number of a rise, for each length
    QList<qsizetype> before(numbers.size(), -1);
    for (qsizetype i = 0; i < numbers.size(); ++i) {
        // A number takes the place of the first end that is not smaller, or makes the longest rise
        // longer. For 2 0 1 3, the 0 replaces the 2, then 1 and 3 are added, so the rise is 0 1 3.
        const auto end =
            std::ranges::lower_bound(ends, numbers[i], {}, [&](qsizetype place) { return numbers[place]; });
        if (end != ends.begin())
            before[i] = *(end - 1);
        if (end == ends.end())
            ends.append(i);
        else
            *end = i;
    }
    QSet<qsizetype> rise;
    for (qsizetype i = ends.isEmpty() ? -1 : ends.last(); i >= 0; i = before[i])
        rise.insert(i);
    return rise;
}

/// Takes as few rows as possible from their places. All are in the wanted list.
void ListRows::sortLike(const QList<Row> &wanted)
{
    QHash<QString, qsizetype> places;
    for (qsizetype i = 0; i < wanted.size(); ++i)
        places.insert(wanted[i].id, i);
    // For each present row its place in the wanted list. Rows whose places rise already stand
    // right among themselves.
    QList<qsizetype> order;
    for (const Row &row : std::as_const(m_rows))
        order.append(places.value(row.id));
    const QSet<qsizetype> staying = longestRise(order);

    QStringList moving;
    for (qsizetype row = 0; row < m_rows.size(); ++row) {
        if (!staying.contains(row))
            moving.append(m_rows[row].id);
    }
    if (moving.size() > worthMoving) {
        beginResetModel();
        std::ranges::sort(m_rows, {}, [&](const Row &row) { return places.value(row.id); });
        endResetModel();
        return;
    }
    // In the wanted order, each one finds those that belong before it settled already.
    std::ranges::sort(moving, {}, [&](const QString &id) { return places.value(id); });
    QSet<QString> unsettled(moving.begin(), moving.end());
    for (const QString &id : std::as_const(moving)) {
        // In front of the first settled row that has to come later.
        qsizetype place = 0;
        while (place < m_rows.size()
               && (unsettled.contains(m_rows[place].id) || places.value(m_rows[place].id) < places.value(id)))
            ++place;
        const qsizetype from = find(id);
        unsettled.remove(id);
        // Qt counts the target before the row is taken out, QList::move after it. To bring c a b
        // to a b c, c goes to 3 for Qt, but to 2 for the list.
        if (!beginMoveRows({}, int(from), int(from), {}, int(place)))
            continue; // it stands there already
        m_rows.move(from, place > from ? place - 1 : place);
        endMoveRows();
    }
}

/// How often those that are in both lists stand beside one that is only in this one.
int ListRows::countGaps(const QList<Row> &rows, const QSet<QString> &others)
{
    // With a and b in both lists, a x b has two gaps. Lists with nothing in common have none, so
    // they are exchanged by one removal and one insertion.
    int gaps = 0;
    for (qsizetype row = 1; row < rows.size(); ++row)
        gaps += int(others.contains(rows[row - 1].id) != others.contains(rows[row].id));
    return gaps;
}

void ListRows::showAll(const QVariantList &items)
{
    const QList<Row> wanted = rowsOf(items, {});
    QSet<QString> before;
    for (const Row &row : std::as_const(m_rows))
        before.insert(row.id);
    QSet<QString> ids;
    for (const Row &row : wanted)
        ids.insert(row.id);
    if (countGaps(m_rows, ids) + countGaps(wanted, before) > worthMoving) {
        beginResetModel();
        m_rows = wanted;
        endResetModel();
        return;
    }
    removeWhere([&](const Row &row) { return !ids.contains(row.id); });
    sortLike(wanted);

    // The present rows are now a part of the wanted list in the same order. From a d to a b c d, b
    // and c go in together at 1, then d, now at 3, gets its new item.
    for (qsizetype place = 0; place < wanted.size(); ++place) {
        qsizetype end = place;
        const QString next = place < m_rows.size() ? m_rows[place].id : QString();
        while (end < wanted.size() && (place == m_rows.size() || wanted[end].id != next))
            ++end;
        insert(place, wanted.sliced(place, end - place));
        place = end;
        if (place < wanted.size())
            replace(place, wanted[place].item);
    }
}
