/*
 * Turns published works into new documents: the user's own to go on with, or those of others for a
 * price. Both ways get a file reference from the server, download and decode the file, then fill
 * in name, dates and revisions. The object may be destroyed or told to give up during a wait, so a
 * QPointer and the abort count taken at the start are compared before the work goes on. What
 * nobody wants any more ends as a Failure.
 */
#include "ArtworkImport.h"

#include "api/artworks/Artworks.h"
#include "api/credits/Credits.h"
#include "api/session/AuthNotifier.h"
#include "api/session/Session.h"
#include "community/artworks/ArtworkPrices.h"
#include "core/tasks/InBackground.h"
#include "core/text/ShortText.h"
#include "patterns/document/DocumentIds.h"
#include "patterns/projectfile/ProjectFile.h"
#include "patterns/publishing/PictureHash.h"

#include <QPointer>

PublishState publishStateOf(ArtworkStatus status)
{
    // A value that none of the cases names also leaves the switch and counts as reviewing, so
    // nothing unknown passes for published.
    switch (status) {
    case ArtworkStatus::normal:
    case ArtworkStatus::private_:
        return PublishState::published;
    case ArtworkStatus::takenDown:
        return PublishState::takenDown;
    case ArtworkStatus::reviewing:
        break;
    }
    return PublishState::reviewing;
}

QString titleOf(const ArtworkSummary &artwork)
{
    // simplified() turns a title of blanks into an empty one, so the number steps in: work 42
    // becomes "#42".
    const QString title = shortText(artwork.title.simplified(), 60);
    return title.isEmpty() ? '#' + QString::number(artwork.id) : title;
}

QSize sizeOf(const ArtworkSummary &artwork)
{
    const auto isPossible = PatternDocument::isPossibleSide;
    return isPossible(artwork.gridCols) && isPossible(artwork.gridRows) ? QSize(artwork.gridCols, artwork.gridRows)
                                                                        : usualCanvas;
}

static Failure nobodyWaits() { return Failure("nobody waits for the artwork any more"); }

ArtworkImport::ArtworkImport(Artworks &artworks, const AuthNotifier &auth, Credits &credits, ArtworkPrices &prices,
                             const Session &session, const Deployment &deployment)
    : m_artworks(artworks)
    , m_auth(auth)
    , m_credits(credits)
    , m_prices(prices)
    , m_session(session)
    , m_files(session, deployment, Downloads::People)
{
    // Whoever signs in next has no business with the works of the one before.
    connect(&artworks, &Artworks::myWorksChanged, this, &ArtworkImport::giveUp);
}

QCoro::Task<PatternDocument> ArtworkImport::downloadProject(QString address, QSize knownSize)
{
    const QByteArray file = co_await m_files.fetch(address);
    try {
        // The lambda copies the file and the size and needs nothing of this object, so decoding
        // can finish even when the import is destroyed meanwhile.
        co_return co_await inBackground([=] {
            PatternDocument project = decodeProjectFile(file, knownSize);
            project.publishedPicture = pictureHash(project);
            return project;
        });
    } catch (const PxaFormatException &error) {
        throw Failure(error.what(), "syncContentDamaged");
    }
}

QList<ArtworkImport::FileRequest> ArtworkImport::requestsFor(const ArtworkSummary &artwork, PatternUse use) const
{
    const bool isOwn = m_artworks.isOwn(artwork);
    QList<FileRequest> requests;
    // The order counts, since buyProject tries the first entry first. For another's work that
    // allows both, a task gets the blueprint and then the import file, edit the import file alone
    // and print the blueprint alone.
    if (use != PatternUse::edit && (isOwn || artwork.allowBlueprint))
        requests += &Artworks::fetchArtworkBlueprintFile;
    if (use != PatternUse::print && (isOwn || artwork.allowDownload))
        requests += &Artworks::fetchArtworkImportFile;
    return requests;
}

void ArtworkImport::check(const ArtworkSummary &artwork, PatternUse use) const
{
    if (use == PatternUse::task && artwork.hasAnimation)
        throw Failure("the artwork is animated", "artworkTaskAnimated");
    if (artwork.fileSize < 1)
        throw Failure("the artwork has no project file", "artworkNoSourceFile");
    // An empty list has to be refused here, because buyProject takes the last request without
    // looking whether there is one.
    if (requestsFor(artwork, use).isEmpty())
        throw Failure("the author does not allow this",
                      use == PatternUse::edit        ? "artworkDownloadProjectForbidden"
                          : use == PatternUse::print ? "artworkDownloadSheetForbidden"
                                                     : "artworkTaskForbidden");
}

QCoro::Task<ArtworkFileRef> ArtworkImport::buyProject(qint64 artworkId, QList<FileRequest> requests,
                                                      std::function<void()> checkIsWanted)
{
    // A refusal is swallowed while another request is left. With two requests, a refused blueprint
    // is logged and the import file follows; the Failure of the last one goes to the caller. So
    // the list needs at least one entry.
    while (requests.size() > 1) {
        try {
            co_return co_await (m_artworks.*requests.takeFirst())(artworkId);
        } catch (const Failure &failure) {
            qInfo("The project of a work is not given: %s", failure.what());
        }
        // The object may have gone during the refused request, and the next one may cost the
        // price, so this has to throw before m_artworks is used again.
        checkIsWanted();
    }
    co_return co_await (m_artworks.*requests.first())(artworkId);
}

QCoro::Task<PatternDocument> ArtworkImport::fetchProject(qint64 artworkId, QSize knownSize)
{
    return fetchProject(artworkId, knownSize, {&Artworks::fetchArtworkImportFile});
}

QCoro::Task<PatternDocument> ArtworkImport::fetchProject(qint64 artworkId, QSize knownSize, QList<FileRequest> requests)
{
    const QPointer self(this);
    const int timesAborted = m_files.timesAborted();
    const auto checkIsWanted = [=, this] {
        // self comes first, as m_files must not be read once the object is gone.
        if (!self || timesAborted != m_files.timesAborted())
            throw nobodyWaits();
    };
    const ArtworkFileRef file = co_await buyProject(artworkId, requests, checkIsWanted);
    if (!self)
        throw nobodyWaits();
    co_return co_await openProject(file, knownSize, timesAborted);
}

// The abort count comes from the caller, so that giving up before the download counts as well:
// taken as 3 at the start and read as 4 here, it ends the import before the file is fetched.
QCoro::Task<PatternDocument> ArtworkImport::openProject(ArtworkFileRef file, QSize knownSize, int timesAborted)
{
    const QPointer self(this);
    const auto checkIsWanted = [&] {
        if (!self || timesAborted != m_files.timesAborted())
            throw nobodyWaits();
    };
    checkIsWanted();
    if (file.fileUrl.isEmpty())
        throw Failure("the artwork has no project file", "artworkImportNoFile");
    const PatternDocument project = co_await downloadProject(file.fileUrl, knownSize);
    checkIsWanted();
    if (project.frames.isEmpty())
        throw Failure("the project of the artwork has no frames", "artworkImportNoFrames");
    co_return project;
}

/// Only a work with neither a title nor a name is called by its number.
static QString nameOf(const ArtworkSummary &artwork, const PatternDocument &project)
{
    const QString name = project.name.trimmed();
    return artwork.title.trimmed().isEmpty() && !name.isEmpty() ? name : titleOf(artwork);
}

PatternDocument documentOf(const ArtworkSummary &artwork, const PatternDocument &project)
{
    PatternDocument document = rekeyDocument(project, newId());
    document.name = nameOf(artwork, project);
    document.createdAt = artwork.publishedAt.value_or(artwork.createdAt.value_or(QDateTime::currentDateTime()));
    document.updatedAt = QDateTime::currentDateTime();
    document.artworkId = artwork.id;
    document.designStage = DesignStage::done;
    document.publishState = publishStateOf(artwork.status);
    // A version of 0 or less becomes 1. Both revisions are equal, so the document starts out as
    // unchanged since its publication.
    document.revision = std::max(1, artwork.currentVersionNo);
    document.publishedRevision = document.revision;
    return document;
}

QCoro::Task<PatternDocument> ArtworkImport::importPublishedArtwork(ArtworkSummary artwork)
{
    const QList<FileRequest> requests = requestsFor(artwork, PatternUse::task);
    co_return documentOf(artwork, co_await fetchProject(artwork.id, sizeOf(artwork), requests));
}

QCoro::Task<PatternDocument> ArtworkImport::importOthersArtwork(ArtworkSummary artwork, PatternUse use,
                                                                std::function<bool()> isAwaited)
{
    const QPointer self(this);
    // Read before the first wait, so that the payment is noted for the one who asked, even when
    // somebody else has signed in meanwhile.
    const QString user = m_auth.uuid().toString();
    const int timesAborted = m_files.timesAborted();
    const auto checkIsWanted = [=, this, session = m_session.number()] {
        if (!self || session != m_session.number() || !isAwaited())
            throw nobodyWaits();
    };
    const Artwork present = co_await m_artworks.fetchArtwork(artwork.id);
    checkIsWanted();
    check(present, use);
    // A lower price stops it too: agreed at 5 and now 8 or 3, it fails. For a work already paid
    // both sides are 0, so a new price does not matter.
    const int price = m_prices.due(present);
    if (price != m_prices.due(artwork))
        throw Failure("the price has changed", "artworkPriceChanged");
    const auto renewed = m_credits.renewAfterwards();
    const ArtworkFileRef file = co_await buyProject(artwork.id, requestsFor(present, use), checkIsWanted);
    // Calling checkIsWanted here would lose the payment: the request may have cost the price,
    // which must be noted even when nobody awaits the work any more. Whether to go on is left to
    // openProject.
    if (!self)
        throw nobodyWaits();
    if (price > 0)
        m_prices.notePaid(user, artwork.id); // also when its file does not come now
    const PatternDocument project = co_await openProject(file, sizeOf(artwork), timesAborted);
    PatternDocument document = copyOfDocument(project, newId(), nameOf(artwork, project));
    document.forkedFromId.reset(); // it lies with its author
    document.createdAt = document.updatedAt = QDateTime::currentDateTime();
    document.designStage = DesignStage::done;
    document.sourceType = DocumentSourceType::library;
    document.sourceArtworkId = artwork.id;
    document.allowRepost = artwork.allowRepost;
    document.revision = std::max(1, artwork.currentVersionNo);
    document.publishedRevision = document.revision; // so it is known whether somebody has drawn in it since
    co_return document;
}
