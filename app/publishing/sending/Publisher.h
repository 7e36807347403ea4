#pragma once

#include "core/sharing/SharedObjects.h"
#include "publishing/sending/Publication.h"

#include <QCoro/QCoroTask>
#include <QFuture>
#include <QHash>

class Albums;
class Artworks;
class DocumentLibrary;
class LanguageController;
class Layers;
class Preferences;

/// Gives documents to the community and lets them remember their artworks. What has begun goes on to its end, also when
/// its page has closed. The server does not notice when the same comes twice, so this looks for the artwork before it
/// sends anything again.
class Publisher : public QObject {
    Q_OBJECT

public:
    Publisher(Artworks &artworks, Albums &albums, DocumentLibrary &library, Preferences &preferences, Layers &layers,
              const LanguageController &language);

    /// Waits until nothing of the document is on its way, and learns what became of an earlier try. The document in the
    /// library knows its artwork then.
    [[nodiscard]] QCoro::Task<> settle(QString documentId);

    /// Returns the id of the artwork, or 0 when the server does not tell.
    [[nodiscard]] QCoro::Task<qint64> publish(Publication publication);

private:
    [[nodiscard]] QCoro::Task<qint64> send(Publication publication);
    [[nodiscard]] QCoro::Task<qint64> publishNew(Publication publication);
    [[nodiscard]] QCoro::Task<qint64> update(Publication publication);
    /// The artwork of an earlier try, if there was one that came to its aim.
    [[nodiscard]] QCoro::Task<std::optional<qint64>> linkEarlierTry(QString documentId);
    [[nodiscard]] QCoro::Task<std::optional<qint64>> findArtwork(PublicationTry sent);
    [[nodiscard]] QCoro::Task<> findForgottenArtwork(QString documentId);
    /// The artwork is there whether or not this succeeds.
    [[nodiscard]] QCoro::Task<> link(QString documentId, DocumentWorkflow workflow);
    [[nodiscard]] QCoro::Task<> sortIntoAlbum(Publication publication, qint64 artworkId);

    std::optional<PublicationTry> earlierTry(const QString &documentId) const;

    Artworks &m_artworks;
    Albums &m_albums;
    DocumentLibrary &m_library;
    Preferences &m_preferences;
    Layers &m_layers;
    const LanguageController &m_language;
    /// By the ids of the documents.
    QHash<QString, QFuture<void>> m_underWay;
};
