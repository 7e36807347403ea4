#pragma once

#include "api/client/Downloads.h"
#include "core/record/ListPage.h"
#include "core/sharing/SharedObjects.h"
#include "gallery/atlas/MotifAsset.h"
#include "gallery/atlas/MotifSubject.h"

#include <QObject>

class AuthNotifier;
class Credits;
class HttpClient;
class Preferences;

/// What a search has found: subjects, or else single patterns.
struct MotifSearchResult {
    QList<MotifSubject> subjects;
    QList<MotifAsset> assets;
};

/// The gallery of ready patterns that the server keeps.
class MotifAtlasService : public QObject {
    Q_OBJECT

public:
    MotifAtlasService(HttpClient &client, Credits &credits, const AuthNotifier &auth, Preferences &preferences,
                      const Session &session, const Deployment &deployment);

    [[nodiscard]] QCoro::Task<ListPage<MotifSubject>> fetchSubjectPage(int page, int pageSize);
    [[nodiscard]] QCoro::Task<QList<MotifAsset>> fetchSubjectAssets(qint64 subjectId);
    [[nodiscard]] QCoro::Task<MotifSearchResult> searchMotifs(QString text);
    /// The file of its picture.
    [[nodiscard]] QCoro::Task<QByteArray> fetchPicture(MotifAsset asset);

    /// Pays for a pattern, once, also when the answer gets lost or the program ends meanwhile. Throws a Failure when
    /// nothing was paid, or nobody knows; then the next try looks before it pays. So it does until "keep" has put the
    /// pattern where it is safe.
    [[nodiscard]] QCoro::Task<> useMotifAsset(qint64 assetId, std::function<QCoro::Task<>()> keep = {});

private:
    /// Leaves the note of the payment there.
    [[nodiscard]] QCoro::Task<> pay(qint64 assetId, QString note);
    /// The latest time that whoever is signed in has paid for a pattern, by the number of the transaction; 0 for never.
    [[nodiscard]] QCoro::Task<qint64> latestPayment();

    HttpClient &m_client;
    Credits &m_credits;
    const AuthNotifier &m_auth;
    /// Keep the latest payment before each one that may have gone through.
    Preferences &m_preferences;
    Downloads m_pictures;
};
