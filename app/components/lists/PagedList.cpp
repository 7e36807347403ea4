/*
 * Loads a list page by page, or as a whole up to a growing reach, and hands each answer to
 * ListRows. Every loading goes through load(Part), which notes its start number, waits for the
 * loader and drops the answer if a newer start has come. An answer that counts is first brought up
 * to date with what the followed records told meanwhile, then merged by take, which also decides
 * whether more is to come. Removals set m_passed back, so that items that moved up are not missed.
 */
#include "PagedList.h"

#include "core/failure/Failure.h"
#include "core/tasks/RunAlone.h"

#include <QPointer>

PagedList::PagedList(Loader loader, int pageSize, IdOf idOf, QObject *parent)
    : ListRows(idOf, parent)
    , m_loader(std::move(loader))
    , m_pageSize(pageSize)
{
}

PagedList::Content PagedList::content() const
{
    // Items win over a running or failed loading, so a refresh does not hide them.
    if (!isEmpty())
        return Items;
    if (m_loading != Part::none || !m_isAskedFor)
        return FirstLoading;
    return m_failed == Part::none ? Empty : LoadFailed;
}

PagedList::LoadMoreStatus PagedList::loadMoreStatus() const
{
    if (m_loading == Part::first || !isPaged())
        return Hidden;
    if (m_loading == Part::next)
        return Loading;
    if (m_failed == Part::next)
        return Error;
    return m_hasMore ? Hidden : NoMore;
}

void PagedList::showFirst(const QVariant &item)
{
    QVariantList items{item};
    for (int row = 0; row < rowCount(); ++row)
        items += at(row);
    // The first of two with the same id counts, so an item that is there already moves to the top
    // in its new state.
    showAll(items);
    emit changed();
}

void PagedList::showLast(const QVariant &item)
{
    append({item});
    emit changed();
}

void PagedList::loadAtFirstLook()
{
    if (!m_isAskedFor || m_isOutdated)
        runAlone(load());
}

void PagedList::outdate()
{
    m_isOutdated = m_isAskedFor;
    emit outdated();
}

QCoro::Task<> PagedList::load()
{
    m_reach = usualReach;
    ++m_start;
    return load(Part::first);
}

QCoro::Task<> PagedList::catchUp()
{
    if (!m_isAskedFor)
        co_return;
    // Unlike load(), this leaves m_reach alone, so a list without pages stays as long as the
    // reader has made it.
    ++m_start;
    co_await load(Part::first);
}

void PagedList::refresh() { runAlone(refreshAll()); }

void PagedList::refreshAfterTyping(const QString &search, int pause)
{
    m_typing.start(search.isEmpty() ? 0 : pause, this);
}

void PagedList::timerEvent(QTimerEvent *)
{
    // A QBasicTimer fires again and again until it is stopped.
    m_typing.stop();
    refresh();
}

QCoro::Task<> PagedList::refreshAll()
{
    const QPointer self(this);
    ++m_refreshes;
    // The task may use what the function has captured, so this copy must outlive the waiting even
    // if m_other is replaced.
    const auto refreshOther = m_other; // lasts as long as its task
    QCoro::Task<> other = refreshOther ? refreshOther() : QCoro::Task<>();
    co_await load();
    // With no items left, content() tells of the failure already.
    if (self && m_failed == Part::first && !isEmpty())
        emit refreshFailed();
    try {
        if (refreshOther)
            co_await other;
    } catch (const Failure &) {
        // whoever shows it tells
    }
    if (!self)
        co_return;
    --m_refreshes;
    emit changed();
}

void PagedList::startOver()
{
    removeAll([](const QVariant &) { return true; });
    // Keeps loadMore from asking for a further page of the old list.
    m_hasMore = false;
    if (m_isAskedFor)
        runAlone(load());
}

void PagedList::loadMore(bool afterFailure)
{
    const bool isWaiting = m_loading == Part::none && m_hasMore && !isEmpty();
    if (!isWaiting || (!afterFailure && m_failed == Part::next))
        return;
    // Matters only without pages: 1000 items shown make the next loading ask for 4000.
    m_reach = 4 * rowCount();
    runAlone(load(Part::next));
}

QCoro::Task<> PagedList::load(Part part)
{
    const QPointer self(this);
    const Loader loader = m_loader; // lasts as long as its task, even if this object does not
    const int start = m_start;
    if (part == Part::first)
        m_pageSize = m_nextPageSize;
    // With pages of 20 and 40 items passed, page 3 is next; with 19 passed, it is page 1 again.
    const int page = part == Part::first || !isPaged() ? 1 : int(m_passed / m_pageSize) + 1;
    m_isAskedFor = true;
    m_isOutdated &= part == Part::next;
    m_loading = part;
    m_failed = Part::none;
    m_failure.clear();
    m_removedMeanwhile.clear();
    emit changed();

    Page answer;
    QList<qsizetype> then;
    QString failure;
    try {
        const QCoro::Task<Page> loading = loader(page, isPaged() ? m_pageSize : m_reach);
        // Noted before the waiting: the answer may be older than what is told from here on.
        then = timesTold();
        answer = co_await loading;
    } catch (const Failure &error) {
        failure = error.textKey();
    }
    // The state now belongs to the later loading, so not even m_loading may be touched.
    if (!self || start != m_start) // a later one counts
        co_return;
    m_loading = Part::none;
    m_failure = failure;
    if (failure.isEmpty()) {
        bringUpToDate(answer.items, then);
        take(part, page, answer);
    } else {
        m_failed = part;
    }
    emit changed();
}

QList<qsizetype> PagedList::timesTold() const
{
    QList<qsizetype> times;
    for (const Following &following : m_followings)
        times += following.records->timesTold();
    return times;
}

void PagedList::bringUpToDate(QVariantList &items, const QList<qsizetype> &timesTold) const
{
    // The times are in the order of m_followings, which only grows at its end, so both can be read
    // by the same index.
    for (qsizetype i = 0; i < timesTold.size(); ++i) {
        const auto &[records, idFor, changed] = m_followings[size_t(i)];
        for (QVariant &item : items) {
            const QJsonObject values = records->toldSince(timesTold[i], idFor(item));
            if (!values.isEmpty())
                item = changed(item, values);
        }
    }
}

void PagedList::keepUpWith(Following following)
{
    connect(following.records, &ServerRecords::changed, this,
            [this, following](const QVariant &id, const QJsonObject &values) {
                change([&](const QVariant &item) { return following.idFor(item) == id; },
                       [&](const QVariant &item) { return following.changed(item, values); });
            });
    m_followings.push_back(std::move(following));
}

void PagedList::take(Part part, int page, Page answer)
{
    QStringList ids;
    QVariantList nameless;
    for (const QVariant &item : std::as_const(answer.items)) {
        ids += idOf(item);
        // An empty id or 0 says nothing about the item, so such items are compared as a whole.
        if (isMissing(ids.last()))
            nameless += item;
    }
    // Whatever the total says. A server that gives the same items for every page would be asked without end.
    const bool isRepeated =
        part == Part::next && page != m_latestPage && ids == m_latestIds && nameless == m_latestNameless;
    const bool isOver = answer.items.isEmpty() || isRepeated;
    m_latestPage = page;
    m_latestIds = ids;
    m_latestNameless = nameless;
    const qsizetype gone =
        answer.items.removeIf([this](const QVariant &item) { return m_removedMeanwhile.contains(idOf(item)); });
    m_passed = page * m_pageSize;
    // A removal during the loading has set m_passed back already, but the line before overwrote
    // that.
    stepBack(m_removedMeanwhile.size());
    if (part == Part::first || !isPaged())
        showAll(answer.items);
    else
        append(answer.items);
    // The total may still count what was just taken out of the answer: with 39 rows, a total of 41
    // and one gone, 39 < 40 means more. Without a total, pages go on until one is empty or
    // repeated. A list without pages has no total when the answer filled the reach.
    m_hasMore = isPaged() ? !isOver && (!answer.total || rowCount() < *answer.total - gone) : !answer.total;
}

void PagedList::stepBack(qsizetype removed)
{
    // Goes back before the latest page too: after page 2 of 20 items each, one removal gives 20 -
    // 1 = 19, so page 1 is asked for again. append drops what is known already.
    if (removed > 0) // the server may have done so before it gave the latest page
        m_passed = std::max<qsizetype>(0, std::min<qsizetype>(m_passed, (m_latestPage - 1) * m_pageSize) - removed);
}

void PagedList::change(const std::function<bool(const QVariant &)> &isMeant,
                       const std::function<QVariant(QVariant)> &change)
{
    bool hasChanged = false;
    for (int row = 0; row < rowCount(); ++row) {
        if (isMeant(at(row)))
            hasChanged |= replace(row, change(at(row)));
    }
    if (hasChanged)
        emit changed();
}

void PagedList::remove(const std::function<bool(const QVariant &)> &isUnwanted)
{
    const QSet<QString> removed = removeAll(isUnwanted);
    if (removed.isEmpty())
        return;
    if (m_loading != Part::none)
        m_removedMeanwhile += removed;
    stepBack(removed.size());
    // Without rows, no reader can come near the end, so the list starts anew by itself.
    if (isEmpty() && m_hasMore)
        runAlone(load());
    else
        emit changed();
}

void PagedList::removeOne(const QString &id)
{
    // Noted even if no row has the id, since the page on its way may bring it.
    if (m_loading != Part::none)
        m_removedMeanwhile += id;
    remove([&](const QVariant &item) { return idOf(item) == id; });
}
