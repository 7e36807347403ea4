/*
 * Feeds two lists of one page: works from the server, fetched page by page, and the user's own
 * games, read whole from the database. The fetches read m_difficulty and m_part when they run, so
 * a setter stores its value before it starts its list over. When the user's works change, the
 * completed marks are corrected in the rows already shown. Opening, keeping and removing run as
 * page actions on the shared ColoringRecords.
 */
#include "ColoringHome.h"

#include "api/address/ApiPath.h"
#include "api/artworks/Artworks.h"
#include "api/client/FetchPage.h"
#include "api/session/AuthNotifier.h"
#include "coloring/records/ColoringRecords.h"
#include "coloring/records/WorkRecord.h"
#include "components/navigation/Router.h"
#include "core/tasks/Attempt.h"

void ColoringHome::classBegin()
{
    PageObject::classBegin();
    m_works.showPublic();
    connect(&shared<Artworks>(), &Artworks::myWorksChanged, this, [this] { runAlone(attempt(findCompleted())); });
    m_records.follow(shared<ColoringRecords>());
}

void ColoringHome::componentComplete()
{
    PageObject::componentComplete();
    m_records.loadAtFirstLook(); // for the counts
}

// The works of all
// -----------------------------------------------------------------------------------------------------

void ColoringHome::setDifficulty(int difficulty)
{
    if (std::exchange(m_difficulty, difficulty) == difficulty)
        return;
    emit changed();
    m_works.startOver();
}

QCoro::Task<ListPage<ArtworkSummary>> ColoringHome::fetch(int page, int pageSize) const
{
    Query query{{"sort", "latest"}};
    // With 0 the parameter is left out, so the server does not filter.
    if (m_difficulty > 0)
        query += {"difficulty", m_difficulty};
    return fetchPage<ArtworkSummary>(shared<HttpClient>(), ApiPath::artworkColoringList, page, pageSize, query);
}

QCoro::Task<> ColoringHome::findCompleted()
{
    const QPointer self(this);
    const QVariant user = shared<AuthNotifier>().uuid();
    // Asks again for as many pages as the shown rows fill: 45 rows at a page size of 20 give pages
    // 1 to 3, as 40 is below 45 and 60 is not. The row count is read anew each round, so rows that
    // arrive meanwhile are covered too. Without a user nothing is fetched.
    for (int page = 1; user.isValid() && (page - 1) * PagedList::usualPageSize < m_works.rowCount(); ++page) {
        const ListPage<ArtworkSummary> found = co_await fetch(page, PagedList::usualPageSize);
        // The page may be gone or another user signed in during the wait, and this answer would
        // mark the list with somebody else's results. self is tested first, as shared() needs a
        // living page.
        if (!self || shared<AuthNotifier>().uuid() != user)
            co_return;
        for (const ArtworkSummary &work : found.items)
            m_works.updateItems(
                [&](const ArtworkSummary &shown) { return shown.id == work.id; },
                [&](ArtworkSummary &shown) { shown.hasCompletedChallenge = work.hasCompletedChallenge; });
    }
}

void ColoringHome::open(const ArtworkSummary &work)
{
    m_opening->run(
        [=, this] { return shared<ColoringRecords>().read(storedColoring, work.id); },
        [=, this](const std::optional<StoredColoring> &game) {
            // A work that was kept but not begun has totalCells 0, so isCompleted() is false and
            // the workspace opens. Without a game here, the work's own flag decides.
            const bool isFinished = work.hasCompletedChallenge || (game && game->isCompleted());
            shared<Router>().push(isFinished ? "coloringCompletion" : "coloringWorkspace", {{"artworkId", work.id}});
        });
}

void ColoringHome::keep(const ArtworkSummary &work)
{
    ColoringRecord record = recordOf(work);
    // createdAt is the identity by which deleteColoring finds this game later. lastPlayedAt puts
    // the work at the top of the list although nobody has played it yet.
    record.lastPlayedAt = record.createdAt = record.updatedAt = QDateTime::currentDateTimeUtc();
    m_keeping->runFor(
        work.id, [=, this] { return shared<ColoringRecords>().change(addColoring, record); },
        [this](bool isNew) { tell(isNew ? "coloringHomeSavedToMyColoring" : "coloringHomeAlreadyInRecords"); });
}

// The user's own
// -------------------------------------------------------------------------------------------------------

void ColoringHome::setPart(const QString &part)
{
    if (std::exchange(m_part, part) == part)
        return;
    emit changed();
    m_records.startOver();
}

QCoro::Task<QList<ColoringRecord>> ColoringHome::findRecords()
{
    const QPointer self(this);
    QList<ColoringRecord> records = co_await shared<ColoringRecords>().read(coloringRecords);
    if (!self)
        co_return {};
    // Moves the unfinished to the front and keeps the order by last play within both parts. Done
    // A, open B, open C, done D become B, C, A, D; completed then points at A, and the counts are
    // 2 and 2.
    const auto completed =
        std::stable_partition(records.begin(), records.end(), std::not_fn(&ColoringRecord::isCompleted));
    m_counts = QVariantMap{{"pending", completed - records.begin()}, {"completed", records.end() - completed}};
    emit changed();
    co_return m_part == "completed" ? QList(completed, records.end()) : QList(records.begin(), completed);
}

void ColoringHome::remove(const ColoringRecord &record)
{
    m_removing->runFor(record.artworkId,
                       [=, this] { return shared<ColoringRecords>().change(deleteColoring, record); });
}
