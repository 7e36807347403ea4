#pragma once

#include "api/artworks/ArtworkSummary.h"
#include "core/sharing/SharedObjects.h"
#include "patterns/document/PatternDocument.h"

#include <QCoro/QCoroTask>

class ArtworkImport;
class AuthNotifier;
class BrandAdaptation;
class CloudDocuments;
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

    /// The ids of the works that are being opened, so that their cards show it.
    Q_PROPERTY(QVariantList opening READ opening NOTIFY openingChanged)

public:
    ArtworkDocuments(const AuthNotifier &auth, LoginPrompt &loginPrompt, LibraryActions &actions,
                     ArtworkImport &artworks, BrandAdaptation &adaptation, CloudDocuments &cloud,
                     DocumentLibrary &library, Router &router, Layers &layers);

    /// Opens the document as it is. Meanwhile the user can do something else.
    Q_INVOKABLE void open(const ArtworkSummary &artwork);
    /// Opens it to go on with the work. The user chooses when the document shows something else than the community.
    void edit(const ArtworkSummary &artwork);

signals:
    void openingChanged();

private:
    QVariantList opening() const { return {m_opening.begin(), m_opening.end()}; }

    using Opening = QCoro::Task<> (ArtworkDocuments::*)(ArtworkSummary);
    /// Does this once at a time for each work, and tells when it fails.
    void run(const ArtworkSummary &artwork, Opening opening);
    [[nodiscard]] QCoro::Task<> openAsItIs(ArtworkSummary artwork);
    [[nodiscard]] QCoro::Task<> openToEdit(ArtworkSummary artwork);

    void end(qint64 artworkId);

    /// Keeps the user waiting. Answers with nothing when he gives up.
    template <class Result>
    [[nodiscard]] QCoro::Task<std::optional<Result>> waitFor(qint64 artworkId, QCoro::Task<Result> task);
    /// What the community has.
    [[nodiscard]] QCoro::Task<PatternDocument> fetchProject(ArtworkSummary artwork);
    /// The id of the document that this was published from, or an empty one. It may have been published under an id
    /// that the document still has here.
    [[nodiscard]] QCoro::Task<QString> findDocument(ArtworkSummary artwork, QString projectId = {});

    [[nodiscard]] QCoro::Task<> makeAndOpen(ArtworkSummary artwork, PatternDocument project);

    const AuthNotifier &m_auth;
    LoginPrompt &m_loginPrompt;
    LibraryActions &m_actions;
    ArtworkImport &m_artworks;
    BrandAdaptation &m_adaptation;
    CloudDocuments &m_cloud;
    DocumentLibrary &m_library;
    Router &m_router;
    Layers &m_layers;
    /// The works that are being opened.
    QSet<qint64> m_opening;
};
