#pragma once

#include "api/artworks/ArtworkCounts.h"
#include "api/artworks/ArtworkFileRef.h"
#include "api/artworks/ArtworkSummary.h"
#include "core/record/ListPage.h"
#include "core/sharing/LoadedValue.h"
#include "core/sharing/SharedObjects.h"

class AuthNotifier;
class HttpClient;

/// Which of the user's works are meant, by who can see them.
ENUMERATION(ArtworkVisibility, all, public_, private_)

/// The works that the community has.
class Artworks : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(Artworks)

    /// The ArtworkCounts of whoever is signed in.
    Q_PROPERTY(LoadedValue *myCounts READ myCounts CONSTANT)

public:
    Artworks(HttpClient &client, AuthNotifier &auth, QObject *parent = nullptr);

    LoadedValue *myCounts() { return &m_myCounts; }

    /// Those of whoever is signed in, the latest first.
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> fetchMyWorks(int page, int pageSize,
                                                                     ArtworkVisibility visibility = {});
    /// The project file from which a work can be opened.
    [[nodiscard]] QCoro::Task<ArtworkFileRef> fetchArtworkImportFile(qint64 id);

signals:
    /// Another user has other works.
    void myWorksChanged();

private:
    [[nodiscard]] QCoro::Task<ArtworkCounts> fetchMyCounts();

    HttpClient &m_client;
    const AuthNotifier &m_auth;
    LoadedValue m_myCounts;
};
