#include "PublishedWorks.h"

#include "api/session/AuthNotifier.h"
#include "community/artworks/ArtworkImport.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/RunAlone.h"
#include "store/documents/DocumentLibrary.h"
#include "store/documents/DocumentList.h"

#include <QCoro/QCoroTimer>

void PublishedWorks::classBegin()
{
    LibraryScope::classBegin();
    connect(&shared<Artworks>(), &Artworks::myWorksChanged, this, [this] {
        // What one user looked for is nothing for the next one.
        m_visibility = {};
        m_search.clear();
        m_filter = {};
        emit changed();
        startOver();
    });
    followArtworks();
    followChanges(shared<DocumentLibrary>(), this, [this] { return findDocuments({}); });
    m_works.alsoRefresh([this] {
        forget();
        return shared<Artworks>().myCounts()->load();
    });
    connect(&shared<LanguageController>(), &LanguageController::minutePassed, this, &PublishedWorks::showAnew);
}

void PublishedWorks::followArtworks()
{
    const auto &artworks = shared<Artworks>();
    connect(&artworks, &Artworks::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        const auto work = std::ranges::find(m_known, id.toLongLong(), &ArtworkSummary::id);
        if (work == m_known.end())
            return;
        updateRecord(*work, values);
        m_works.updateItems([=](const PublishedWork &card) { return card.id == work->id; },
                            [=, this](PublishedWork &card) { card = shown(*work); });
        m_works.removeItems([this](const PublishedWork &card) { return !fits(card.artwork); });
    });
    connect(&artworks, &Artworks::removed, this, [this](const QVariant &gone) {
        const qint64 id = gone.toLongLong();
        m_deleted += id;
        const auto work = std::ranges::find(m_known, id, &ArtworkSummary::id);
        if (work == m_known.end())
            return;
        m_picked -= work - m_known.begin() < m_picked;
        m_known.erase(work);
        --m_total;
        m_pages = int(m_known.size()) / pageSize; // the others have moved up
        m_works.removeItems([=](const PublishedWork &card) { return card.id == id; });
    });
    connect(&artworks, &Artworks::added, this, [this] {
        forget();
        m_works.outdate();
    });
}

void PublishedWorks::setVisibility(const QString &visibility)
{
    const auto wanted = valueNamed<ArtworkVisibility>(visibility).value_or(ArtworkVisibility::all);
    if (std::exchange(m_visibility, wanted) == wanted)
        return;
    emit changed();
    startOver();
    emit restarted();
}

void PublishedWorks::setSearch(const QString &search)
{
    if (std::exchange(m_search, search) != search)
        pickAnew();
}

void PublishedWorks::setFilter(const QJsonObject &filter)
{
    m_filter = readRecord<LibraryFilter>(filter);
    pickAnew();
}

bool PublishedWorks::stepBack()
{
    const bool isSearch = !m_search.isEmpty();
    setSearch({});
    return isSearch;
}

bool PublishedWorks::fits(const ArtworkSummary &artwork) const
{
    DocumentSummary size;
    size.width = artwork.gridCols;
    size.height = artwork.gridRows;
    size.cloudColorCount = artwork.colorCount;
    const bool isPrivate = artwork.status == ArtworkStatus::private_;
    const bool isMeant =
        m_visibility == ArtworkVisibility::all || isPrivate == (m_visibility == ArtworkVisibility::private_);
    return isMeant && m_filter.fits(size, {}) && artwork.title.contains(m_search.trimmed(), Qt::CaseInsensitive);
}

PublishedWork PublishedWorks::shown(const ArtworkSummary &artwork) const
{
    const auto time = artwork.publishedAt ? artwork.publishedAt
        : artwork.updatedAt               ? artwork.updatedAt
                                          : artwork.createdAt;
    const QString age = time ? shared<LanguageController>().ageText(*time) : QString();
    return {artwork.id, artwork, titleOf(artwork), age, m_here.contains(artwork.id)};
}

void PublishedWorks::showAnew()
{
    m_works.mapItems([this](PublishedWork &work) { work = shown(work.artwork); });
}

void PublishedWorks::pickAnew()
{
    emit changed();
    // The old ones stay only until others take their place at once.
    if (std::ranges::any_of(m_known, [this](const ArtworkSummary &artwork) { return fits(artwork); }))
        runAlone(m_works.load());
    else
        m_works.startOver();
    emit restarted();
}

void PublishedWorks::startOver()
{
    forget();
    m_works.startOver();
}

void PublishedWorks::forget()
{
    m_known.clear();
    m_pages = 0;
    m_hasMore = true;
    ++m_timesForgotten;
}

QCoro::Task<ListPage<PublishedWork>> PublishedWorks::pick(int page)
{
    const QPointer self(this);
    if (page == 1) {
        m_picked = 0;
        ++m_start;
    }
    const int start = m_start;
    if (!shared<AuthNotifier>().state().user)
        co_return {};
    QList<PublishedWork> picked;
    bool mayStillType = page == 1 && m_pages > 0 && !m_search.trimmed().isEmpty();
    while (true) {
        for (; m_picked < m_known.size(); ++m_picked) {
            if (fits(m_known[m_picked]))
                picked += shown(m_known[m_picked]);
        }
        if (!picked.isEmpty() || !m_hasMore)
            break;
        if (std::exchange(mayStillType, false))
            co_await QCoro::sleepFor(std::chrono::milliseconds(200));
        else
            co_await fetchMore();
        if (!self || start != m_start) // nobody waits for these any more
            co_return {};
    }
    const auto count = std::ranges::count_if(m_known, [this](const ArtworkSummary &artwork) { return fits(artwork); });
    co_return {picked, m_hasMore ? std::nullopt : std::optional(int(count))};
}

QCoro::Task<> PublishedWorks::fetchMore()
{
    constexpr int mostAtOnce = 6;
    const QPointer self(this);
    const int times = m_timesForgotten;
    const int next = m_pages + 1;
    const qsizetype timesTold = shared<Artworks>().timesTold();
    // A search may have to go through all of them: page by page, that would take long.
    const int left = m_pages > 0 && isNarrowed() ? (m_total - int(m_known.size()) - 1) / pageSize + 1 : 1;
    std::vector<QCoro::Task<ListPage<ArtworkSummary>>> pages;
    for (int page = next; page < next + std::clamp(left, 1, mostAtOnce); ++page)
        pages.push_back(shared<Artworks>().fetchMyWorks(page, pageSize, {.visibility = m_visibility}));
    for (int page = next; auto &fetching : pages) {
        const ListPage<ArtworkSummary> works = co_await fetching;
        if (!self || times != m_timesForgotten)
            co_return;
        if (page++ == m_pages + 1) // else another search was faster
            take(works, timesTold);
    }
}

void PublishedWorks::take(ListPage<ArtworkSummary> page, qsizetype timesTold)
{
    constexpr int mostPages = 300; // nobody has so many works, but a server that always has more would never be left
    const qsizetype before = m_known.size();
    for (ArtworkSummary &artwork : page.items) {
        updateRecord(artwork, shared<Artworks>().toldSince(timesTold, artwork.id));
        // Whatever was published meanwhile has moved the others to the next page.
        if (!m_deleted.contains(artwork.id) && !std::ranges::count(m_known, artwork.id, &ArtworkSummary::id))
            m_known += artwork;
    }
    ++m_pages;
    m_total = page.total.value_or(std::numeric_limits<int>::max());
    m_hasMore = m_known.size() > before && m_known.size() < m_total && m_pages < mostPages;
    runAlone(findDocuments(page.items));

    LoadedValue &counts = *shared<Artworks>().myCounts();
    const bool isWhole = m_pages == 1 && m_visibility == ArtworkVisibility::all;
    if (isWhole && page.total && !counts.isLoading() && counts.value().value<ArtworkCounts>().all != m_total)
        counts.refresh(); // something was published or deleted elsewhere
}

static void setPublishStates(Connection &connection, const QHash<QString, PublishState> &states)
{
    connection.transaction([&] {
        for (const auto &[id, state] : states.asKeyValueRange())
            updateDocumentWorkflow(connection, id, {.publishState = state});
    });
}

QCoro::Task<> PublishedWorks::findDocuments(QList<ArtworkSummary> latest)
{
    if (m_known.isEmpty())
        co_return;
    const QPointer self(this);
    auto &library = shared<DocumentLibrary>();
    const QList<DocumentSummary> documents = co_await library.read(publishedDocuments);
    if (!self)
        co_return;
    m_here.clear();
    QHash<QString, PublishState> changed;
    for (const DocumentSummary &document : documents) {
        if (document.docType == "cloud") // has still to come, and brings its own state along
            continue;
        const qint64 id = document.artworkId.value_or(0);
        m_here += id;
        const auto work = std::ranges::find(latest, id, &ArtworkSummary::id);
        if (work != latest.end() && document.publishState != publishStateOf(work->status))
            changed.insert(document.id, publishStateOf(work->status));
    }
    showAnew();
    if (!changed.isEmpty())
        co_await library.change(setPublishStates, changed);
}
