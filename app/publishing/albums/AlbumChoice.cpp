/*
 * Asks the user for an album and, for a published work, carries the choice out. pick shows the
 * picker as often as needed, with visits to the album page or the form for a new one in between,
 * and chooseFor builds on it: it looks up the present album, asks, and moves the work.
 */
#include "AlbumChoice.h"

#include "api/albums/Albums.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/navigation/StillHere.h"

AlbumChoice::AlbumChoice(Albums &albums, Router &router, Layers &layers, QObject *parent)
    : QObject(parent)
    , m_albums(albums)
    , m_router(router)
    , m_layers(layers)
{
}

QCoro::Task<QVariant> AlbumChoice::pick(QVariant current)
{
    const QPointer self(this);
    const StillHere isAwaited(m_router, this);
    const QVariantMap question{{"current", current}, {"offersMore", true}};
    while (isAwaited()) {
        const QVariant answer = co_await m_layers.ask("Tessellane.Publishing/AlbumPicker", question);
        const QString more = answer.toMap()["more"].toString();
        // An answer without "more" is final, be it a choice or a dismissal, and goes back
        // unchanged.
        if (!self || more.isEmpty())
            co_return answer;
        if (more == "manage") {
            co_await m_router.askView("Tessellane.Publishing/MyAlbumsPage");
            continue;
        }
        const QVariant album = co_await m_router.askView("Tessellane.Publishing/AlbumFormPage");
        // Without a new album from the form, the loop shows the picker again.
        if (album.isValid())
            co_return QVariantMap{{"album", album}};
    }
    co_return {};
}

void AlbumChoice::chooseFor(const ArtworkSummary &artwork) { runTelling(m_layers, choose(artwork)); }

QCoro::Task<> AlbumChoice::choose(ArtworkSummary artwork)
{
    const QPointer self(this);
    const StillHere isAwaited(m_router, this);
    const QList<AlbumSummary> albums = co_await m_albums.fetchOfArtwork(artwork.id);
    if (!isAwaited())
        co_return;
    // Just the first album counts as the present one.
    const auto current = albums.isEmpty() ? std::nullopt : std::optional(albums.first().id);
    const QVariant answer = co_await pick(current ? QVariant(*current) : QVariant());
    const auto chosen = answer.toMap()["album"].value<AlbumSummary>();
    // An invalid answer needs its own test, since it also converts to a default album and could
    // pass for the wish to have none. For a work in album 7, choosing 7 again ends here, while 9
    // leads to a move from 7 to 9.
    if (!self || !answer.isValid() || chosen.id == current.value_or(0))
        co_return;
    co_await m_albums.moveWork(artwork.id, current, chosen.id > 0 ? std::optional(chosen.id) : std::nullopt);
    if (self)
        m_layers.tell(chosen.id > 0 ? "artworkAlbumAdded" : "artworkAlbumRemoved", {{"title", chosen.title}});
}
