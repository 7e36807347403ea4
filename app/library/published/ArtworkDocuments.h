#pragma once

#include "api/artworks/ArtworkSummary.h"
#include "core/sharing/SharedObjects.h"
#include "patterns/document/PatternDocument.h"

#include <QCoro/QCoroTask>

class ArtworkImport;
class AuthNotifier;
class BrandAdaptation;
class DocumentLibrary;
class Layers;
class LibraryActions;
class LoginPrompt;
class Router;

/// Opens the documents of works that the user has published, and makes those that are not here.
class ArtworkDocuments : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(ArtworkDocuments)

public:
    ArtworkDocuments(const AuthNotifier &auth, LoginPrompt &loginPrompt, LibraryActions &actions,
                     ArtworkImport &artworks, BrandAdaptation &adaptation, DocumentLibrary &library, Router &router,
                     Layers &layers);

    /// Opens the document as it is.
    Q_INVOKABLE void open(const ArtworkSummary &artwork);
    /// Opens it to go on with the work. The user chooses when the document shows something else than the community.
    void edit(const ArtworkSummary &artwork);

private:
    using Opening = QCoro::Task<> (ArtworkDocuments::*)(ArtworkSummary);
    /// Does this once at a time for each work, and tells when it fails.
    void run(const ArtworkSummary &artwork, Opening opening);
    [[nodiscard]] QCoro::Task<> openAsItIs(ArtworkSummary artwork);
    [[nodiscard]] QCoro::Task<> openToEdit(ArtworkSummary artwork);

    /// What the community has. Nothing when the user does not wait for it any more.
    [[nodiscard]] QCoro::Task<std::optional<PatternDocument>> fetchProject(ArtworkSummary artwork);
    [[nodiscard]] QCoro::Task<> makeAndOpen(ArtworkSummary artwork, PatternDocument project);
    /// The id of the document that this was published from, or empty.
    [[nodiscard]] QCoro::Task<QString> findDocument(qint64 artworkId, QString projectId);

    const AuthNotifier &m_auth;
    LoginPrompt &m_loginPrompt;
    LibraryActions &m_actions;
    ArtworkImport &m_artworks;
    BrandAdaptation &m_adaptation;
    DocumentLibrary &m_library;
    Router &m_router;
    Layers &m_layers;
    /// The works that are being opened.
    QSet<qint64> m_opening;
};
