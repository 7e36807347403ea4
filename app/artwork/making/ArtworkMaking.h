#pragma once

#include "api/artworks/Artwork.h"
#include "patterns/document/PatternDocument.h"

#include <QCoro/QCoroTask>
#include <QObject>

struct ApiObjects;
struct BeadObjects;
struct ComponentObjects;
class ArtworkImport;
class ArtworkPrices;
class DocumentLibrary;
class LoginPrompt;

/// What people make from a published work: a pattern of their own, a bead task, a pattern sheet. The server charges its
/// price once for each user, so whoever loses an answer may just ask again.
class ArtworkMaking : public QObject {
    Q_OBJECT

public:
    ArtworkMaking(ApiObjects &api, ComponentObjects &components, DocumentLibrary &library, BeadObjects &beads,
                  ArtworkPrices &prices, ArtworkImport &import, LoginPrompt &loginPrompt);

    /// Lets the user choose what to take.
    void offerDownload(const ArtworkSummary &artwork);
    /// As a new pattern in the editor.
    void use(const ArtworkSummary &artwork);
    void makeTask(const ArtworkSummary &artwork);
    void openSheet(const ArtworkSummary &artwork);
    /// Beside the pegboard.
    void viewBeads(const ArtworkSummary &artwork);

private:
    [[nodiscard]] QCoro::Task<> useInEditor(ArtworkSummary shown);
    [[nodiscard]] QCoro::Task<> makeBeadTask(ArtworkSummary artwork);
    [[nodiscard]] QCoro::Task<> openPatternSheet(ArtworkSummary artwork);
    [[nodiscard]] QCoro::Task<> openBeadViewer(ArtworkSummary artwork);

    using Action = QCoro::Task<> (ArtworkMaking::*)(ArtworkSummary);
    /// Runs one of these, if none runs yet, and tells when it fails.
    void run(Action action, const ArtworkSummary &artwork);
    [[nodiscard]] QCoro::Task<> attempt(Action action, ArtworkSummary artwork, int number);
    /// The work as it is now: since it was shown, its author may have set a price. Nobody goes on from here right after
    /// signing in, as the work may turn out to be theirs.
    [[nodiscard]] QCoro::Task<std::optional<Artwork>> askFor(qint64 artworkId);
    /// Fetches the pattern and hands it to the page of a route.
    [[nodiscard]] QCoro::Task<> openPattern(ArtworkSummary artwork, QString titleKey, QString routeName,
                                            QVariantMap values);
    /// Blocks the program meanwhile. Answers with nothing when the user does not wait any more.
    [[nodiscard]] QCoro::Task<std::optional<PatternDocument>> waitFor(QCoro::Task<PatternDocument> import);
    void tell(const QString &textKey);

    ApiObjects &m_api;
    ComponentObjects &m_components;
    DocumentLibrary &m_library;
    BeadObjects &m_beads;
    ArtworkPrices &m_prices;
    ArtworkImport &m_import;
    LoginPrompt &m_loginPrompt;
    int m_started = 0;
    /// The number of the action that the user waits for, or 0.
    int m_running = 0;
};
