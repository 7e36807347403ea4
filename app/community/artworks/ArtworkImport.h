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

/// What the author lets others do with the project of a work. The author may do both.
enum class ProjectRight {
    edit,
    build, ///< or print the pattern
};

/// Makes documents of published works.
class ArtworkImport : public QObject {
    Q_OBJECT

public:
    ArtworkImport(Artworks &artworks, const AuthNotifier &auth, Credits &credits, ArtworkPrices &prices,
                  const Session &session, const Deployment &deployment);

    /// A new document that goes on with the work, not stored yet. Throws a Failure.
    [[nodiscard]] QCoro::Task<PatternDocument> importPublishedArtwork(ArtworkSummary artwork);
    /// A new document made of what somebody else has published, not stored yet. It costs the price that the work tells,
    /// to which the user has agreed: if the server has another one by now, nothing is paid. Throws a Failure.
    [[nodiscard]] QCoro::Task<PatternDocument> importOthersArtwork(ArtworkSummary artwork, QList<ProjectRight> rights);
    /// The document that a work was published from, by the number of the work. The known size is for a file that tells
    /// none. The server is asked by the first of these rights, and by the next one when it refuses. Throws a Failure.
    [[nodiscard]] QCoro::Task<PatternDocument> fetchProject(qint64 artworkId, QSize knownSize = usualCanvas,
                                                            QList<ProjectRight> rights = {ProjectRight::edit});
    /// From an address that the server has told.
    [[nodiscard]] QCoro::Task<PatternDocument> downloadProject(QString address, QSize knownSize);
    /// Lets those fail that are under way.
    void giveUp() { m_files.abort(); }

private:
    [[nodiscard]] QCoro::Task<ArtworkFileRef> findProject(qint64 artworkId, QList<ProjectRight> rights);
    /// Fails when somebody has given up since.
    [[nodiscard]] QCoro::Task<PatternDocument> openProject(ArtworkFileRef file, QSize knownSize, int timesAborted);

    Artworks &m_artworks;
    const AuthNotifier &m_auth;
    Credits &m_credits;
    ArtworkPrices &m_prices;
    Downloads m_files;
};
