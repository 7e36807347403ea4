#pragma once

#include "api/artworks/Artwork.h"
#include "community/artworks/ArtworkImport.h"

#include <QCoro/QCoroTask>
#include <QObject>

struct ApiObjects;
struct BeadObjects;
struct ComponentObjects;
class ArtworkPrices;
class CloudDocuments;
class DocumentLibrary;
class LoginPrompt;

/// What people make from a published work: a pattern of their own, a bead task, a pattern sheet. The server charges its
/// price once for each user, so whoever loses an answer may just ask again.
class ArtworkMaking : public QObject {
    Q_OBJECT

public:
    ArtworkMaking(ApiObjects &api, ComponentObjects &components, DocumentLibrary &library, CloudDocuments &cloud,
                  BeadObjects &beads, ArtworkPrices &prices, ArtworkImport &import, LoginPrompt &loginPrompt);

    /// Lets the user choose what to take.
    void offerDownload(const ArtworkSummary &artwork);
    /// As a new pattern in the editor.
    void use(const ArtworkSummary &artwork);
    void makeTask(const ArtworkSummary &artwork);
    void openSheet(const ArtworkSummary &artwork);
    /// Beside the pegboard.
    void viewBeads(const ArtworkSummary &artwork);

private:
    /// Whether the user still waits for what he has begun: he has not given it up, gone elsewhere or signed in anew.
    using IsAwaited = std::function<bool()>;
    IsAwaited presentWish() const;

    [[nodiscard]] QCoro::Task<> useInEditor(ArtworkSummary shown, IsAwaited isAwaited);
    [[nodiscard]] QCoro::Task<> makeBeadTask(ArtworkSummary shown, IsAwaited isAwaited);
    [[nodiscard]] QCoro::Task<> openPatternSheet(ArtworkSummary artwork, IsAwaited isAwaited);
    [[nodiscard]] QCoro::Task<> openBeadViewer(ArtworkSummary artwork, IsAwaited isAwaited);

    using Action = QCoro::Task<> (ArtworkMaking::*)(ArtworkSummary, IsAwaited);
    /// Runs one of these, if none runs yet, and tells when it fails.
    void run(Action action, const ArtworkSummary &artwork);
    [[nodiscard]] QCoro::Task<> attempt(Action action, ArtworkSummary artwork, int number);
    /// The work as it is now: since it was shown, its author may have set a price, or allow this no more. Nobody goes
    /// on from here right after signing in, as the work may turn out to be theirs.
    [[nodiscard]] QCoro::Task<std::optional<Artwork>> askFor(qint64 artworkId, PatternUse use, IsAwaited isAwaited);
    /// Fetches the pattern and hands it to the page of a route.
    [[nodiscard]] QCoro::Task<> openPattern(ArtworkSummary artwork, IsAwaited isAwaited, QString titleKey,
                                            QString routeName, QVariantMap values);
    /// Blocks the program meanwhile. Answers with nothing when the user does not wait any more.
    template <class Result> [[nodiscard]] QCoro::Task<std::optional<Result>> waitFor(QCoro::Task<Result> import);

    ApiObjects &m_api;
    ComponentObjects &m_components;
    DocumentLibrary &m_library;
    CloudDocuments &m_cloud;
    BeadObjects &m_beads;
    ArtworkPrices &m_prices;
    ArtworkImport &m_import;
    LoginPrompt &m_loginPrompt;
    int m_started = 0;
    /// The number of the action that the user waits for, or 0.
    int m_running = 0;
};
