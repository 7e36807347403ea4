/*
 * Loads all works of an album for its owner and sends each addition, removal and move to the
 * server. Additions reload the list, removals drop the work from it after the request, and moves
 * show at once while the order follows. m_unsentOrder is shared between the page and the running
 * sendOrder, so a newer order replaces one that still waits.
 */
#include "SortedAlbum.h"

#include "api/albums/Albums.h"
#include "api/artworks/Artworks.h"
#include "components/navigation/Router.h"
#include "core/failure/Failure.h"

static constexpr int pageSize = 60;

void SortedAlbum::classBegin()
{
    ShownAlbum::classBegin();
    const Artworks &artworks = shared<Artworks>();
    m_works.keepUpWith(artworks);
    connect(&artworks, &Artworks::myWorksChanged, &m_works, &PagedList::startOver); // another user may not see all
}

void SortedAlbum::componentComplete() { runAlone(m_works.load()); }

QCoro::Task<QList<ArtworkSummary>> SortedAlbum::fetchWorks()
{
    const auto fetchPage = [&albums = shared<Albums>(), album = id()](int page) {
        return albums.fetchWorks(album, page, pageSize, true);
    };
    // The task starts as soon as it is created, so the album and its works are fetched at the same
    // time. It is awaited afterwards, so that both are there when the list is filled.
    QCoro::Task<> aboutAlbum = fetchAnew();
    const QList<ArtworkSummary> works = co_await fetchAllWorks(fetchPage);
    co_await aboutAlbum;
    co_return works;
}

void SortedAlbum::addWorks()
{
    adding->run([this] { return pickAndAdd(); });
}

QCoro::Task<> SortedAlbum::pickAndAdd()
{
    const QPointer self(this);
    auto &albums = shared<Albums>();
    QVariantList existing;
    // The picker gets the ids that are here already, to leave them out.
    for (const qint64 artworkId : m_works.ids())
        existing += artworkId;
    const QVariantMap properties{{"existing", existing}};
    const QVariant answer = co_await shared<Router>().askView("Tessellane.Publishing/ArtworkPickerPage", properties);
    QList<qint64> chosen;
    for (const QVariant &artworkId : answer.toList())
        chosen += artworkId.toLongLong();
    // Closing the picker without a choice gives an empty list, and nothing is sent.
    if (!self || chosen.isEmpty())
        co_return;
    const int added = co_await albums.addWorks(id(), chosen);
    if (!self)
        co_return;
    if (added > 0)
        tell("albumManageAddedCount", {{"count", added}});
    else
        tell("albumManageAlreadyInAlbum");
    co_await m_works.load();
}

void SortedAlbum::removeWork(qint64 artworkId)
{
    removing->runFor(
        artworkId, [=, this] { return shared<Albums>().removeWorks(id(), {artworkId}); },
        [=, this](int) {
            m_works.removeItems([=](const ArtworkSummary &work) { return work.id == artworkId; });
            tell("albumManageRemovedKeepWorks");
        });
}

/// Whoever moves several works does not wait for each. Only the latest order counts.
static QCoro::Task<> sendOrder(QPointer<Albums> albums, qint64 album, std::shared_ptr<QList<qint64>> order)
{
    // The order is emptied before it is sent, so anything in it after the wait is newer. If B and
    // then C are set while A is under way, C alone goes out next.
    while (albums && !order->isEmpty()) {
        try {
            co_await albums->sortWorks(album, std::exchange(*order, {}));
        } catch (const Failure &failure) {
            // A failure matters only when no newer order waits, as that one replaces the failed
            // one completely.
            if (order->isEmpty())
                throw Failure(failure.what(), "albumManageSortFailed");
        }
    }
}

void SortedAlbum::moveWork(int from, int to)
{
    m_works.move(from, to);
    *m_unsentOrder = m_works.ids();
    // sendOrder gets the shared list and no pointer to the page, which lets it finish after the
    // page is gone.
    sorting->run([this] { return sendOrder(&shared<Albums>(), id(), m_unsentOrder); });
}
