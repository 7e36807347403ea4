#pragma once

#include "api/artworks/ArtworkSummary.h"

#include <QCoro/QCoroTask>
#include <QObject>

class Albums;
class Layers;
class Router;

/// Lets the user choose one of his albums for a work.
class AlbumChoice : public QObject {
    Q_OBJECT

public:
    AlbumChoice(Albums &albums, Router &router, Layers &layers, QObject *parent = nullptr);

    /// Puts a published work into the chosen album, or takes it out of the present one.
    void chooseFor(const ArtworkSummary &artwork);

    /// Takes the id of the present album, if there is one. The user may also make a new one here. Answers with {album},
    /// which is undefined for none; the answer is invalid when he leaves all as it is.
    [[nodiscard]] QCoro::Task<QVariant> pick(QVariant current);

private:
    [[nodiscard]] QCoro::Task<> choose(ArtworkSummary artwork);

    Albums &m_albums;
    Router &m_router;
    Layers &m_layers;
};
