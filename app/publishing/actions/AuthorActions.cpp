/*
 * Carries out what authors do with their works: editing, changing who sees them and removing them.
 * The public methods return at once and leave the work to a coroutine under runTelling, which gets
 * the failures thrown there. Success is told only after the server call has come back, and only
 * while this object still exists.
 */
#include "AuthorActions.h"

#include "api/artworks/Artworks.h"
#include "components/layers/Confirmation.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/layers/LoadingOverlay.h"
#include "components/texts/LanguageController.h"

AuthorActions::AuthorActions(Artworks &artworks, Layers &layers)
    : m_artworks(artworks)
    , m_layers(layers)
{
}

void AuthorActions::editQuickly(const ArtworkSummary &artwork) { runTelling(m_layers, openQuickEdit(artwork.id)); }

void AuthorActions::setPrivate(const ArtworkSummary &artwork, bool isPrivate)
{
    runTelling(m_layers, changeVisibility(artwork.id, isPrivate));
}

void AuthorActions::remove(const ArtworkSummary &artwork) { runTelling(m_layers, removeAfterQuestion(artwork)); }

QCoro::Task<std::optional<Artwork>> AuthorActions::fetch(qint64 id)
{
    LoadingOverlay overlay(m_layers, LoadingOverlay::MayGiveUp);
    // The user may give up the wait, so the result can be empty and callers have to check it.
    co_return co_await overlay.waitFor(m_artworks.fetchArtwork(id));
}

QCoro::Task<> AuthorActions::openQuickEdit(qint64 id)
{
    const QPointer self(this);
    // Lists may lack some of it, or show what has changed since.
    const auto artwork = co_await fetch(id);
    // Opens nothing if the wait was given up or this object has gone meanwhile.
    if (self && artwork)
        m_layers.open("Tessellane.Publishing/QuickEditDialog", {{"artwork", QVariant::fromValue(*artwork)}});
}

QCoro::Task<> AuthorActions::changeVisibility(qint64 id, bool isPrivate)
{
    const QPointer self(this);
    // A failure leaves the coroutine here, so no success is told for a change that did not happen.
    co_await m_artworks.setPrivate(id, isPrivate);
    if (self)
        m_layers.tell(isPrivate ? "artworkPrivateSuccess" : "artworkPublicSuccess");
}

QCoro::Task<> AuthorActions::removeAfterQuestion(ArtworkSummary artwork)
{
    // The work comes by value because the question may stay open long after the caller's reference
    // has ended.
    const QPointer self(this);
    const QString title = artwork.title.trimmed();
    // A title of blanks alone is trimmed to nothing and gets the name for untitled works, so the
    // question does not show an empty name.
    const QString name = title.isEmpty() ? m_layers.language().translate("artworkUntitled") : title;
    const QString message = m_layers.language().translate("artworkDeleteConfirmMsg", {{"title", name}});
    const bool isSure = co_await confirm(m_layers, "artworkDeleteConfirmTitle", message, "artworkDeleteConfirmAction",
                                         Confirmation::Destructive);
    // Comes before the removal, which needs both a yes and the member m_artworks.
    if (!self || !isSure)
        co_return;
    co_await m_artworks.remove(artwork.id);
    if (self)
        m_layers.tell("artworkDeleteSuccess");
}
