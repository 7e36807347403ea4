#pragma once

#include "api/artworks/ArtworkFileRef.h"
#include "api/artworks/ArtworkSummary.h"
#include "api/client/Downloads.h"
#include "patterns/document/PatternDocument.h"
#include "patterns/projectfile/ProjectFile.h"

class ArtworkPrices;
class Artworks;
class AuthNotifier;
class Credits;

PublishState publishStateOf(ArtworkStatus status);

/// What the library calls it: its title, as long as names are here, or its number.
QString titleOf(const ArtworkSummary &artwork);

/// In cells, or the usual size when it tells none that can be.
QSize sizeOf(const ArtworkSummary &artwork);

/// A new document that goes on with a work of the user, made from the project of the work.
PatternDocument documentOf(const ArtworkSummary &artwork, const PatternDocument &project);

/// What somebody wants the pattern of a work for.
enum class PatternUse {
    edit,
    print, ///< or look at it beside the pegboard
    task,
};

/// Makes documents of published works.
class ArtworkImport : public QObject {
    Q_OBJECT

public:
    ArtworkImport(Artworks &artworks, const AuthNotifier &auth, Credits &credits, ArtworkPrices &prices,
                  const Session &session, const Deployment &deployment);

    /// A new document that goes on with the user's own work, not stored yet. Throws a Failure.
    [[nodiscard]] QCoro::Task<PatternDocument> importPublishedArtwork(ArtworkSummary artwork);
    /// Throws a Failure when the user can't have the pattern for this. To be asked of the work as it is now, before he
    /// is asked to pay.
    void check(const ArtworkSummary &artwork, PatternUse use) const;
    /// A new document made of what somebody else has published, not stored yet. It costs the price that the work tells,
    /// to which the user has agreed. Nothing is paid when the work has changed since, when another user is signed in,
    /// or when nobody awaits it any more. Throws a Failure.
    [[nodiscard]] QCoro::Task<PatternDocument> importOthersArtwork(ArtworkSummary artwork, PatternUse use,
                                                                   std::function<bool()> isAwaited);
    /// The document that a work was published from, by the number of the work. The known size is for a file that tells
    /// none. Throws a Failure.
    [[nodiscard]] QCoro::Task<PatternDocument> fetchProject(qint64 artworkId, QSize knownSize = usualCanvas);
    /// From an address that the server has told.
    [[nodiscard]] QCoro::Task<PatternDocument> downloadProject(QString address, QSize knownSize);
    /// Lets those fail that are under way.
    void giveUp() { m_files.abort(); }

private:
    using FileRequest = QCoro::Task<ArtworkFileRef> (Artworks::*)(qint64);
    /// Those that the author allows. Each may cost the price of the work.
    QList<FileRequest> requestsFor(const ArtworkSummary &artwork, PatternUse use) const;
    /// Sends the first one, and the next when the server refuses it.
    [[nodiscard]] QCoro::Task<ArtworkFileRef> buyProject(qint64 artworkId, QList<FileRequest> requests,
                                                         std::function<void()> checkIsWanted);
    [[nodiscard]] QCoro::Task<PatternDocument> fetchProject(qint64 artworkId, QSize knownSize,
                                                            QList<FileRequest> requests);
    /// Fails when somebody has given up since.
    [[nodiscard]] QCoro::Task<PatternDocument> openProject(ArtworkFileRef file, QSize knownSize, int timesAborted);

    Artworks &m_artworks;
    const AuthNotifier &m_auth;
    Credits &m_credits;
    ArtworkPrices &m_prices;
    const Session &m_session;
    Downloads m_files;
};
