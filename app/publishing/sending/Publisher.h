#pragma once

#include "api/artworks/ArtworkSummary.h"
#include "core/sharing/SharedObjects.h"
#include "publishing/sending/Publication.h"

#include <QCoro/QCoroTask>
#include <QFuture>
#include <QHash>

class Albums;
class ArtworkImport;
class Artworks;
class AuthNotifier;
class CloudDocuments;
class Database;
class DocumentLibrary;
class Layers;
class Preferences;

/// Gives documents to the community and lets them remember their artworks. What has begun goes on to its end, also when
/// its page has closed, and what the end of the program has cut off with its next start. The server does not notice
/// when the same comes twice, so this looks for the artwork before it sends anything again.
class Publisher : public QObject {
    Q_OBJECT

public:
    Publisher(Artworks &artworks, ArtworkImport &projects, Albums &albums, const AuthNotifier &auth,
              CloudDocuments &cloud, DocumentLibrary &library, const Database &database, Preferences &preferences,
              Layers &layers);

    /// Waits until nothing of the document is on its way, and learns what became of an earlier try, or was done with
    /// another computer. The document in the library knows its artwork then. Tells whether that was deleted.
    [[nodiscard]] QCoro::Task<bool> settle(QString documentId);

    /// The version of the artwork that would be replaced though the document was not made from it, as it has come from
    /// another computer. Nothing, too, where nobody has noted which one it was made from.
    [[nodiscard]] QCoro::Task<std::optional<PatternDocument>> findOtherVersion(Publication publication);

    /// Returns the id of the artwork, or 0 when the server does not tell.
    [[nodiscard]] QCoro::Task<qint64> publish(Publication publication);

private:
    [[nodiscard]] QCoro::Task<qint64> send(Publication publication);
    [[nodiscard]] QCoro::Task<qint64> publishNew(Publication publication);
    [[nodiscard]] QCoro::Task<qint64> update(Publication publication);
    /// What became of the works while the program did not run or nobody looked.
    [[nodiscard]] QCoro::Task<> catchUp();
    [[nodiscard]] QCoro::Task<> followArtworks();
    /// An earlier try of this user, if there was one that came to its aim. Its workflow tells the artwork. What is
    /// about to be sent may have other colours than the document, and tells better what was sent before.
    [[nodiscard]] QCoro::Task<std::optional<PublicationTry>> finishEarlierTry(QString documentId,
                                                                              QByteArray project = {});
    [[nodiscard]] QCoro::Task<std::optional<ArtworkSummary>> findArtwork(PublicationTry sent, QString documentId);
    /// Fails when nobody can tell yet.
    [[nodiscard]] QCoro::Task<bool> shows(ArtworkSummary artwork, PublicationTry sent);
    [[nodiscard]] QCoro::Task<bool> hasArtwork(QString documentId);
    [[nodiscard]] QCoro::Task<> askForArtwork(QString documentId);
    /// Does what is left to do once the artwork is there. The try is remembered until then, and until its id is known.
    [[nodiscard]] QCoro::Task<> finish(QString documentId, PublicationTry sent, QString key);
    /// The artwork is there whether or not this succeeds, which it tells.
    [[nodiscard]] QCoro::Task<bool> link(QString documentId, DocumentWorkflow workflow);
    [[nodiscard]] QCoro::Task<> sortIntoAlbum(std::optional<qint64> wanted, std::optional<qint64> former,
                                              qint64 artworkId);

    /// Where the tries of whoever is signed in are kept: nobody goes on with those of somebody else.
    QString keyOfTries() const;

    Artworks &m_artworks;
    ArtworkImport &m_projects;
    Albums &m_albums;
    const AuthNotifier &m_auth;
    CloudDocuments &m_cloud;
    DocumentLibrary &m_library;
    const Database &m_database;
    Preferences &m_preferences;
    Layers &m_layers;
    /// By the ids of the documents.
    QHash<QString, QFuture<void>> m_underWay;
};
