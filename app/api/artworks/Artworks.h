#pragma once

#include "api/artworks/Artwork.h"
#include "api/artworks/ArtworkCounts.h"
#include "api/artworks/ArtworkFileRef.h"
#include "api/artworks/ArtworkVersion.h"
#include "api/changes/ServerRecords.h"
#include "api/changes/Switches.h"
#include "core/record/ListPage.h"
#include "core/sharing/LoadedValue.h"
#include "core/sharing/SharedObjects.h"

class AuthNotifier;
class HttpClient;

/// Which of the user's works are meant, by who can see them.
ENUMERATION(ArtworkVisibility, all, public_, private_)

/// Works that are looked for among one's own.
struct ArtworkSearch {
    ArtworkVisibility visibility{};
    QString keyword{};
    /// "latest" or "hot"
    QString sort = "latest";
};

/// The works that the community has.
class Artworks : public ServerRecords {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(Artworks)

    /// The ArtworkCounts of whoever is signed in.
    Q_PROPERTY(LoadedValue *myCounts READ myCounts CONSTANT)

public:
    Artworks(HttpClient &client, Switches &switches, AuthNotifier &auth, QObject *parent = nullptr);

    /// What the server answers about a work that is not there, or not for this user. All hear of it then.
    static constexpr int isGone = 60300;

    LoadedValue *myCounts() { return &m_myCounts; }

    /// Those of whoever is signed in.
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> fetchMyWorks(int page, int pageSize, ArtworkSearch search = {});
    /// Those of a list about the user, such as ApiPath::profileViews, which tells what he has looked at.
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> fetchProfileWorks(RequestPath list, int page, int pageSize,
                                                                          QString keyword = {});
    /// Those of another user that everybody sees.
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> fetchOfUser(qint64 publicId, int page, int pageSize,
                                                                    QString keyword = {});
    /// One work with all that is known of it, which lists take over as well.
    [[nodiscard]] QCoro::Task<Artwork> fetchArtwork(qint64 id);
    /// The project file from which a work can be opened.
    [[nodiscard]] QCoro::Task<ArtworkFileRef> fetchArtworkImportFile(qint64 id);
    /// The file for those who may only build the pattern or print it.
    [[nodiscard]] QCoro::Task<ArtworkFileRef> fetchArtworkBlueprintFile(qint64 id);

    /// Returns the id of the new work, or 0 when the server does not tell. The fields are named as the server names
    /// them; the project is JSON text that was written in the background.
    [[nodiscard]] QCoro::Task<qint64> publish(QJsonObject fields, QByteArray project);
    /// Changes only what is given.
    [[nodiscard]] QCoro::Task<> update(qint64 id, QJsonObject fields, QByteArray project = {});
    [[nodiscard]] QCoro::Task<> setPrivate(qint64 id, bool isPrivate);
    [[nodiscard]] QCoro::Task<> remove(qint64 id);

    /// The latest first.
    [[nodiscard]] QCoro::Task<QList<ArtworkVersion>> fetchVersions(qint64 id);
    /// Makes the work again what it was. Returns the number that this version has now.
    [[nodiscard]] QCoro::Task<int> rollBack(qint64 id, int versionNo);

    /// Whether whoever is signed in has made it.
    bool isOwn(const ArtworkSummary &artwork) const;
    /// These take the work as it is shown, and answer with the next state.
    [[nodiscard]] QCoro::Task<bool> toggleLike(ArtworkSummary artwork);
    [[nodiscard]] QCoro::Task<bool> toggleFavorite(ArtworkSummary artwork);
    /// For views, which wait for no answer.
    Q_INVOKABLE void like(const ArtworkSummary &artwork);
    Q_INVOKABLE void favorite(const ArtworkSummary &artwork);
    /// Somebody has commented here. The server knows how many others have meanwhile, and is asked.
    void tellCommentCount(qint64 id, qint64 count);

signals:
    /// Another user has other works.
    void myWorksChanged();
    /// The works of this author have so many more likes, or fewer.
    void liked(const QString &authorUuid, qint64 difference);

private:
    [[nodiscard]] QCoro::Task<ArtworkCounts> fetchMyCounts();
    void countAnew();
    /// Waits for the answer about an artwork, and tells everybody when it is gone.
    template <class Answer> [[nodiscard]] QCoro::Task<Answer> askFor(qint64 id, QCoro::Task<Answer> request);
    struct Reaction;
    [[nodiscard]] QCoro::Task<bool> toggle(const Reaction &reaction, ArtworkSummary artwork);

    HttpClient &m_client;
    Switches &m_switches;
    const AuthNotifier &m_auth;
    LoadedValue m_myCounts;
};
