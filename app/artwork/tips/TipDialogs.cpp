/*
 * Asks for a tip in a dialog, and leads those who must sign in first to that page and back. The
 * dialog answers with an empty map when nothing is left to do, or with a draft, which makes the
 * loop go round once more.
 */
#include "TipDialogs.h"

#include "account/signin/LoginPrompt.h"
#include "components/layers/Layers.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"

TipDialogs::TipDialogs(LoginPrompt &loginPrompt, Router &router, Layers &layers, const LanguageController &language)
    : m_loginPrompt(loginPrompt)
    , m_router(router)
    , m_layers(layers)
    , m_language(language)
{
}

void TipDialogs::open(const ArtworkSummary &artwork) { runAlone(letGive(artwork)); }

QCoro::Task<> TipDialogs::letGive(ArtworkSummary artwork)
{
    const QPointer self(this);
    const int page = m_router.pages()->topId();
    const QString title = artwork.title.trimmed();
    QVariantMap values{{"artworkId", artwork.id},
                       {"work", title.isEmpty() ? m_language.translate("artworkUntitled") : title}};
    while (true) {
        // What was filled in, when the user wants to sign in: that page would lie below the dialog.
        const QVariantMap draft = (co_await m_layers.ask("Tessellane.Artwork/TipDialog", values)).toMap();
        if (!self || draft.isEmpty())
            co_return;
        co_await m_loginPrompt.openSignIn();
        // Whoever has gone to another page meanwhile doesn't get the dialog again.
        if (!self || m_router.pages()->topId() != page)
            co_return;
        // Overwrites values of the same key, so the next dialog opens with what was filled in
        // before.
        values.insert(draft);
    }
}
