#pragma once

#include "api/artworks/Artwork.h"

#include <QCoro/QCoroTask>
#include <QObject>

class Artworks;
class Layers;

/// What the author of an artwork does with it from its menu, wherever that is shown. Each tells how it went, and all
/// that show the artwork follow.
class AuthorActions : public QObject {
    Q_OBJECT

public:
    AuthorActions(Artworks &artworks, Layers &layers);

    void editQuickly(const ArtworkSummary &artwork);
    void setPrivate(const ArtworkSummary &artwork, bool isPrivate);
    /// Asks before.
    void remove(const ArtworkSummary &artwork);

private:
    [[nodiscard]] QCoro::Task<> openQuickEdit(qint64 id);
    /// Nothing when the user does not wait for it any more.
    [[nodiscard]] QCoro::Task<std::optional<Artwork>> fetch(qint64 id);
    [[nodiscard]] QCoro::Task<> changeVisibility(qint64 id, bool isPrivate);
    [[nodiscard]] QCoro::Task<> removeAfterQuestion(ArtworkSummary artwork);

    Artworks &m_artworks;
    Layers &m_layers;
};
