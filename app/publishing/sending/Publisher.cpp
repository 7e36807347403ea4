/*
 * Brings documents to the community and keeps each linked to its artwork, even when an answer gets
 * lost. publish() lets one publication per document run at a time; send() finishes an earlier try
 * first and then goes to publishNew() or update(). publishNew() stores a note before its request,
 * and the note stays until the document knows its artwork, so that finishEarlierTry() can find the
 * artwork later. catchUp() and settle() work through the same notes: the first passes over
 * documents in m_underWay, the second waits for them.
 */
#include "Publisher.h"

#include "api/albums/Albums.h"
#include "api/artworks/Artworks.h"
#include "api/client/LostAnswer.h"
#include "api/session/AuthNotifier.h"
#include "community/artworks/ArtworkImport.h"
#include "components/layers/FailureToast.h"
#include "core/files/FileNames.h"
#include "core/settings/KeptRecords.h"
#include "core/tasks/Attempt.h"
#include "core/tasks/InBackground.h"
#include "patterns/projectfile/ProjectFile.h"
#include "patterns/publishing/PictureHash.h"
#include "store/documents/DocumentLibrary.h"
#include "store/documents/DocumentList.h"
#include "sync/documents/CloudDocuments.h"
#include "sync/exchange/Exchange.h"

#include <QLockFile>
#include <QPromise>
#include <QScopeGuard>

Publisher::Publisher(Artworks &artworks, ArtworkImport &projects, Albums &albums, const AuthNotifier &auth,
                     CloudDocuments &cloud, DocumentLibrary &library, const Database &database,
                     Preferences &preferences, Layers &layers)
    : m_artworks(artworks)
    , m_projects(projects)
    , m_albums(albums)
    , m_auth(auth)
    , m_cloud(cloud)
    , m_library(library)
    , m_database(database)
    , m_preferences(preferences)
    , m_layers(layers)
{
    connect(&artworks, &Artworks::removed, this,
            [this](const QVariant &id) { runAlone(attempt(m_library.change(forgetArtwork, id.toLongLong()))); });
    // A review may end while nobody looks, and only then can the document be published again.
    connect(&artworks, &Artworks::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        if (!values.contains("status"))
            return;
        const PublishState state = publishStateOf(readRecord<ArtworkSummary>(values).status);
        runAlone(attempt(m_library.change(followArtwork, id.toLongLong(), state)));
    });
    // The end of a review brings a message. Whoever has just come in has a number of them, too.
    connect(&auth, &AuthNotifier::changed, this, [this, before = auth.state().unreadCount]() mutable {
        const std::optional<qint64> unread = m_auth.state().unreadCount;
        // An empty count is less than any number, so signing in starts this even with 0 unread
        // messages. Going from 3 to 2, or signing out, does not.
        if (unread > std::exchange(before, unread))
            runAlone(attempt(catchUp()));
    });
}

QCoro::Task<> Publisher::catchUp()
{
    const QPointer self(this);
    const QString key = keyOfTries();
    for (const QString &found : m_preferences.file()->read().keys()) {
        const QString documentId = found.startsWith(key) ? found.mid(key.size()) : QString();
        // The note of a publication that still runs belongs to publishNew(), which removes it
        // itself.
        if (self && !documentId.isEmpty() && !m_underWay.contains(documentId))
            co_await attempt(finishEarlierTry(documentId));
    }
    if (self)
        co_await followArtworks();
}

QCoro::Task<> Publisher::followArtworks()
{
    constexpr int pageSize = 60, mostPages = 20;
    const QPointer self(this);
    QHash<qint64, PublishState> awaited;
    for (const DocumentSummary &document : co_await m_library.read(publishedDocuments)) {
        if (document.publishState != PublishState::local)
            awaited[*document.artworkId] = document.publishState;
    }
    // Each artwork that is found leaves the list, so the search ends once all have been met, or
    // after 20 pages of 60.
    for (int page = 1; self && !awaited.isEmpty() && page <= mostPages; ++page) {
        // Taken before the request: what is told of an artwork while the answer is on its way is
        // newer than the answer and gets laid over it.
        const qsizetype timesTold = m_artworks.timesTold();
        const ListPage<ArtworkSummary> works = co_await m_artworks.fetchMyWorks(page, pageSize);
        for (ArtworkSummary artwork : works.items) {
            if (self)
                updateRecord(artwork, m_artworks.toldSince(timesTold, artwork.id));
            const PublishState present = publishStateOf(artwork.status);
            // take() crosses the artwork off whether its state differs or not; only a difference
            // is told.
            if (self && awaited.contains(artwork.id) && awaited.take(artwork.id) != present)
                m_artworks.tellDecision(artwork.id, {{"status", codeOf(artwork.status)}}); // lists show the old one
        }
        // With a total of 130 this ends after page 3, as 3 * 60 covers it. Without a total it ends
        // after the first page.
        if (page * pageSize >= works.total.value_or(0))
            co_return;
    }
}

// The id is a copy, as a reference could dangle once the coroutine has waited.
QCoro::Task<bool> Publisher::settle(QString documentId)
{
    const QPointer self(this);
    // A running publication has to end first, or its note would be taken for one of an earlier
    // try.
    co_await m_underWay.value(documentId);
    if (self)
        co_await finishEarlierTry(documentId);
    if (!self)
        co_return false;
    // The document has to be present in the library, because the first entry is read without a
    // look at whether there is one.
    const DocumentSummary document = (co_await m_library.read(presentDocuments, QStringList(documentId))).first();
    // Kept from before the asking, since only an artwork that was known here and is no longer
    // there makes the result true.
    const bool wasThere = artworkToUpdate(document).has_value();
    // Without this picture findOtherVersion() has nothing to compare and finds no other version.
    if (self && wasThere && !document.publishedPicture)
        co_await m_cloud.learnPublication(documentId);
    if (self)
        co_await askForArtwork(documentId);
    if (!self || co_await hasArtwork(documentId) || !self)
        co_return false;
    co_await m_cloud.learnPublication(documentId);
    if (self)
        co_await askForArtwork(documentId); // which may be gone as well
    // If the publisher is gone, the artwork counts as there, so nobody is told of a loss that was
    // not looked up.
    const bool isThere = !self || co_await hasArtwork(documentId);
    co_return wasThere && !isThere;
}

QCoro::Task<bool> Publisher::hasArtwork(QString documentId)
{
    const auto present = co_await m_library.read(presentDocuments, QStringList(documentId));
    co_return artworkToUpdate(present.first()).has_value();
}

/// To another user of this computer, a work that only its author sees looks deleted. And the end of a review may have
/// been told to another computer only.
QCoro::Task<> Publisher::askForArtwork(QString documentId)
{
    const QPointer self(this);
    const DocumentSummary document = (co_await m_library.read(presentDocuments, QStringList(documentId))).first();
    if (!self || document.artworkId.value_or(0) < 1)
        co_return;
    try {
        const Artwork artwork = co_await m_artworks.fetchArtwork(*document.artworkId);
        // An artwork of another account does not touch the state in the library.
        if (self && m_artworks.isOwn(artwork) && publishStateOf(artwork.status) != document.publishState)
            co_await m_library.changeWorkflow(documentId, {.publishState = publishStateOf(artwork.status)});
    } catch (const ApiException &error) {
        // A missing artwork is no failure here, as settle() asks the library afterwards what is
        // left. Other errors go on to the caller.
        if (error.code() != Artworks::isGone)
            throw;
    }
}

static QString pictureOf(const QByteArray &project) { return pictureHash(decodeProjectFile(project)); }

QCoro::Task<std::optional<PatternDocument>> Publisher::findOtherVersion(Publication publication)
{
    const auto known = publication.document.publishedPicture;
    if (!publication.artworkId || !known)
        co_return std::nullopt;
    try {
        const PatternDocument present = co_await m_projects.fetchProject(*publication.artworkId);
        // The artwork still shows what was last published from here, so replacing it loses
        // nothing.
        if (present.publishedPicture == known)
            co_return std::nullopt;
        // An earlier try may have arrived without an answer.
        const QString sent = co_await inBackground([=] { return pictureOf(publication.project); });
        co_return present.publishedPicture == sent ? std::nullopt : std::optional(present);
    } catch (const Failure &failure) {
        // A failure that may pass must not count as nothing to lose, or the artwork would be
        // replaced without a comparison.
        if (mayWorkLater(failure))
            throw;
        qInfo("An artwork has no readable project that could be lost: %s", failure.what());
    }
    co_return std::nullopt;
}

QCoro::Task<qint64> Publisher::publish(Publication publication)
{
    const QPointer self(this);
    const QString id = publication.document.id;
    // Another program on this profile may be at it. Its mark ends with it, also by a crash.
    QLockFile turn(m_database.file() + "-publishing-" + safeFileName(id));
    // Only a lock held by somebody else stops this. When the lock file cannot be made for another
    // reason, such as missing rights, the publication goes on.
    if (m_underWay.contains(id) || (!turn.tryLock() && turn.error() == QLockFile::LockFailedError))
        throw Failure("it is being published already", "publishUnderWay");
    QPromise<void> underWay;
    underWay.start();
    // settle() waits for this future.
    m_underWay[id] = underWay.future();
    // Runs after a failure too; otherwise the id would stay in the map, and each later publication
    // of this document would be refused.
    const auto ended = qScopeGuard([&] {
        if (self)
            self->m_underWay.remove(id);
        underWay.finish();
    });
    co_return co_await send(std::move(publication));
}

QCoro::Task<qint64> Publisher::send(Publication publication)
{
    const QPointer self(this);
    if (!publication.artworkId) {
        // If the earlier try did arrive, publishing anew would make a second artwork, so this
        // becomes an update of the first.
        const auto earlier = co_await finishEarlierTry(publication.document.id, publication.project);
        if (!self)
            co_return 0;
        if (!earlier)
            co_return co_await publishNew(publication);
        // What the user has written since then counts.
        publication.artworkId = earlier->workflow.artworkId;
        // finish() has sorted the artwork into the album of the earlier try, and now it may have
        // to leave that one.
        publication.formerAlbumId = earlier->albumId;
        publication.fields.remove("topic_id"); // there is none yet
        if (publication.fields["description"].isNull())
            publication.fields["description"] = QString(); // or that of the earlier try would stay
    }
    const qint64 artworkId = co_await update(publication);
    if (self)
        co_await sortIntoAlbum(publication.albumId, publication.formerAlbumId, artworkId);
    co_return artworkId;
}

static PublicationTry tryOf(const PatternDocument &document, const QByteArray &project)
{
    // The artwork is not known yet, hence the 0. publishNew() and finishEarlierTry() fill in its
    // id once they have it.
    return {.picture = pictureOf(project),
            .title = document.name,
            .width = document.width,
            .height = document.height,
            .workflow = workflowAfterPublishing(document, PublishState::reviewing, 0)};
}

QCoro::Task<qint64> Publisher::publishNew(Publication publication)
{
    const QPointer self(this);
    const PatternDocument &document = publication.document;
    // The library is asked again, as the document in the publication may be older than what has
    // been stored since.
    const auto present = co_await m_library.read(presentDocuments, QStringList(document.id));
    if (present.first().publishState != PublishState::local)
        throw Failure("it was published elsewhere meanwhile", "publishThereAlready");
    const auto recognise = [document, project = publication.project] { return tryOf(document, project); };
    PublicationTry sent = co_await inBackground(recognise);
    sent.title = publication.fields["title"].toString();
    sent.albumId = publication.albumId;
    if (!self)
        co_return 0;
    // Marks where the new artworks begin: if the highest id is 57, findArtwork() looks only at
    // those from 58 on.
    for (const ArtworkSummary &artwork : (co_await m_artworks.fetchMyWorks(1, 20)).items)
        sent.latestId = std::max(sent.latestId, artwork.id);
    if (!self)
        co_return 0;
    const QString key = keyOfTries() + document.id;
    // Has to be stored before the request, because after a crash or a lost answer nothing else
    // tells of the try. If it cannot be stored, nothing is sent.
    m_preferences.storeOrThrow(key, recordText(sent));

    qint64 artworkId = 0;
    std::optional<ApiException> failure;
    try {
        artworkId = co_await m_artworks.publish(publication.fields, publication.project);
    } catch (const ApiException &error) {
        // Kept for later, because a coroutine cannot wait inside a catch block.
        failure = error;
    }
    // The server has answered with a refusal, so there is no artwork to look for and the note can
    // go.
    if (self && failure && !isAnswerLost(*failure))
        m_preferences.removeNow(key);
    else if (self && artworkId < 1) {
        // Either the answer was lost or it named no id, so the artwork is looked for among the
        // latest works. If that fails too, the note stays for a later try.
        try {
            if (const auto found = co_await findArtwork(sent, document.id))
                artworkId = found->id;
        } catch (const Failure &error) {
            qInfo("Nobody knows whether the artwork is there: %s", error.what());
        }
    }
    if (failure && artworkId < 1)
        throw *failure;
    if (!self)
        co_return artworkId;
    // Only a lost answer whose artwork was found after all gets here, so its arrival is announced
    // now.
    if (failure)
        emit m_artworks.added();
    if (artworkId > 0)
        sent.workflow.artworkId = artworkId;
    co_await finish(document.id, sent, key);
    co_return artworkId;
}

QCoro::Task<qint64> Publisher::update(Publication publication)
{
    const QPointer self(this);
    const qint64 id = *publication.artworkId;
    // Comes before the link: if it throws, the document keeps the picture and revision of the
    // former publication.
    co_await m_artworks.update(id, publication.fields, publication.project);
    const QString picture = co_await inBackground([=] { return pictureOf(publication.project); });
    // Its state follows the artwork, which tells when that has another status now.
    if (self)
        co_await link(
            publication.document.id,
            {.artworkId = id, .publishedRevision = publication.document.revision, .publishedPicture = picture});
    co_return id;
}

QString Publisher::keyOfTries() const
{
    // With the user in the key, one account does not finish the tries of another.
    const std::optional<UserProfile> &user = m_auth.state().user;
    return "unanswered_publication_" + (user ? user->userUuid : QString()) + '_';
}

QCoro::Task<std::optional<PublicationTry>> Publisher::finishEarlierTry(QString documentId, QByteArray project)
{
    const QPointer self(this);
    const QString key = keyOfTries() + documentId;
    auto sent = keptRecord<PublicationTry>(m_preferences, key);
    if (!sent)
        co_return std::nullopt;
    if (sent->picture.isEmpty()) { // the note is damaged
        const auto document = co_await m_library.load(documentId);
        if (!self || !document)
            co_return std::nullopt;
        const auto recognise = [document, project] {
            // settle() and catchUp() bring no project, so the document in the library has to do.
            // send() brings the one that is about to go out.
            return tryOf(*document, project.isEmpty() ? encodeProjectFile(*document) : project);
        };
        sent = co_await inBackground(recognise);
    }
    if (!self)
        co_return std::nullopt;
    const std::optional<ArtworkSummary> artwork = co_await findArtwork(*sent, documentId);
    // The note stays when nothing is found, so the search can be repeated; a publishNew() that
    // follows writes its own over it.
    if (!self || !artwork)
        co_return std::nullopt;
    sent->workflow.artworkId = artwork->id;
    // The review may have ended since the try, so the present state replaces the one in the note.
    sent->workflow.publishState = publishStateOf(artwork->status);
    co_await finish(documentId, *sent, key);
    co_return sent;
}

QCoro::Task<std::optional<ArtworkSummary>> Publisher::findArtwork(PublicationTry sent, QString documentId)
{
    const QPointer self(this);
    const ListPage<ArtworkSummary> latest = co_await m_artworks.fetchMyWorks(1, 20);
    for (const ArtworkSummary &artwork : latest.items) {
        if (!self || artwork.id <= sent.latestId)
            continue;
        // A copy of the pattern may have been published meanwhile.
        const QStringList documents = co_await m_library.read(documentIdsForArtwork, artwork.id);
        // An artwork that no document claims may be the lost one, and so may one that this
        // document has already.
        if (!self || !(documents.isEmpty() || documents.contains(documentId)))
            continue;
        if (co_await shows(artwork, sent))
            co_return artwork;
    }
    co_return std::nullopt;
}

QCoro::Task<bool> Publisher::shows(ArtworkSummary artwork, PublicationTry sent)
{
    try {
        const PatternDocument project = co_await m_projects.fetchProject(artwork.id, sizeOf(artwork));
        co_return project.publishedPicture == sent.picture;
    } catch (const Failure &failure) {
        const QSize size(artwork.gridCols, artwork.gridRows); // empty if the server has not read the project yet
        // Same title, and a size that fits or is unknown: this may be the lost artwork. A plain
        // false would let send() publish it a second time, so the doubt is thrown. With another
        // title or a size of 40 by 30 instead of 50 by 50, the search can go on.
        if (artwork.title == sent.title && (size.isEmpty() || size == QSize(sent.width, sent.height)))
            throw Failure("the project of an artwork is not there yet", "publishUncertain");
        const auto *error = dynamic_cast<const ApiException *>(&failure);
        // A lost answer says nothing about the artwork, so it cannot count as a no.
        if (error && isAnswerLost(*error))
            throw;
        qInfo("An artwork has no readable project: %s", failure.what()); // then it was not sent from here
    }
    co_return false;
}

QCoro::Task<> Publisher::finish(QString documentId, PublicationTry sent, QString key)
{
    const QPointer self(this);
    sent.workflow.publishedPicture = sent.picture;
    const bool isLinked = co_await link(documentId, sent.workflow);
    // An artwork that has just been made lies in no album, so there is none to leave.
    if (self)
        co_await sortIntoAlbum(sent.albumId, std::nullopt, sent.workflow.artworkId.value_or(0));
    // Removed last, and only when the document has its link. Otherwise finishEarlierTry() finds
    // the note again and repeats the linking.
    if (self && isLinked && sent.workflow.artworkId)
        m_preferences.removeNow(key);
}

QCoro::Task<bool> Publisher::link(QString documentId, DocumentWorkflow workflow)
{
    try {
        co_await m_library.changeWorkflow(documentId, workflow);
        co_return true;
    } catch (const Failure &failure) {
        // Not thrown, as the artwork is already on the server and the publication would look
        // failed. finish() keeps its note in this case.
        qWarning("Document %s does not know its artwork yet: %s", qPrintable(documentId), failure.what());
        co_return false;
    }
}

QCoro::Task<> Publisher::sortIntoAlbum(std::optional<qint64> wanted, std::optional<qint64> former, qint64 artworkId)
{
    const QPointer self(this);
    // Two empty values are equal as well, so a work without an album causes no request. With 4 as
    // the former album and none wanted, it leaves 4.
    if (wanted == former || artworkId < 1)
        co_return;
    try {
        co_await m_albums.moveWork(artworkId, former, wanted);
    } catch (const Failure &failure) {
        // The artwork is published by now, so a failure with the album is only told and does not
        // undo the success.
        if (self)
            tellFailure(m_layers, failure, "artworkPublishAlbumSyncFailed");
    }
}
