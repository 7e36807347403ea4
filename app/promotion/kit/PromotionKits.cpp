/*
 * Leads from a tap on "promote" to the open kit: login, a fresh copy of the work, consent to the
 * cost of a text, then the choice of the pattern. A refusal on the way ends it without a dialog.
 * The flag m_isOpening spans the whole path, so only one kit is being opened at a time. The
 * question about credits also serves a kit that wants its text rewritten.
 */
#include "PromotionKits.h"

#include "account/signin/LoginPrompt.h"
#include "api/ApiObjects.h"
#include "community/artworks/ArtworkPrices.h"
#include "components/ComponentObjects.h"
#include "components/layers/Confirmation.h"
#include "components/layers/FailureToast.h"
#include "core/failure/TextKey.h"
#include "promotion/kit/PromotionKit.h"
#include "promotion/post/PromoCopies.h"

#include <QScopeGuard>

PromotionKits::PromotionKits(ApiObjects &api, ComponentObjects &components, LoginPrompt &loginPrompt,
                             const ArtworkPrices &prices, const PromoCopies &copies)
    : m_api(api)
    , m_components(components)
    , m_loginPrompt(loginPrompt)
    , m_prices(prices)
    , m_copies(copies)
{
}

void PromotionKits::open(const ArtworkSummary &artwork)
{
    qInfo("[PromoKit] Menu ActionTile tapped!");
    // The exchange sets the flag and tells whether it was set already, so a second tap during the
    // first one's questions is ignored.
    if (!std::exchange(m_isOpening, true))
        runTelling(m_components.layers, openFor(artwork.id));
}

QCoro::Task<> PromotionKits::openFor(qint64 artworkId)
{
    const QPointer self(this);
    // Runs at each end of the coroutine, also when a Failure leaves it. Otherwise one failed
    // attempt would leave the flag set and no kit could be opened any more.
    const auto ended = qScopeGuard([self] {
        if (self)
            self->m_isOpening = false;
    });
    const QString reason = m_components.language.translate("loginPromptMessage");
    if (!co_await m_loginPrompt.loginPrompt(reason, LoginPrompt::GuestsToo) || !self)
        co_return;
    const Artwork artwork = co_await m_api.artworks.fetchArtwork(artworkId);
    if (!self)
        co_return;
    // A text under way counts as there, so the user is not asked to pay for it twice. A work
    // without a preview needs no question either, since PromoCopies then stores a text of its own
    // without asking the model.
    const bool hasCopy = m_copies.find(artworkId) || m_copies.isWriting(artworkId);
    const bool costsWriting = !hasCopy && !artwork.previewUrl.value_or(QString()).isEmpty();
    // A no to the text means no kit at all. The look at self also covers the case in which nothing
    // was asked.
    if ((costsWriting && !co_await agreesToWriting("promoKitCreditConfirmTitle")) || !self)
        co_return;
    const auto origin = co_await choosePattern(artwork);
    if (!origin || !self)
        co_return;
    qInfo("[PromoKit] Invoking showArtworkPromotionKitDialog...");
    m_components.layers.open("Tessellane.Promotion/PromotionKitDialog",
                             {{"artwork", QVariant::fromValue(artwork)}, {"origin", QVariant::fromValue(*origin)}});
}

QCoro::Task<std::optional<PatternOrigin>> PromotionKits::choosePattern(Artwork artwork)
{
    // Without a file there is no project to take, even for one's own work. Somebody else's work
    // must also allow its blueprint.
    if (artwork.fileSize < 1 || !(m_api.artworks.isOwn(artwork) || artwork.allowBlueprint))
        co_return PatternOrigin::preview;
    const int due = m_prices.due(artwork);
    if (due == 0)
        co_return PatternOrigin::project;
    const LanguageController &language = m_components.language;
    const QVariantMap price{{"count", due}};
    const QVariantMap question{{"title", language.translate("promoKitPatternTitle")},
                               {"message", language.translate("promoKitPatternPrice", price)},
                               {"confirmLabel", language.translate("artworkGetForPrice", price)},
                               {"cancelLabel", language.translate("promoKitPatternFromPreview")}};
    const QVariant answer = co_await m_components.layers.ask(Layers::confirmDialog, question);
    // An invalid answer means that the question was closed without a choice, which differs from a
    // valid false: that one takes the preview, while this one opens no kit.
    if (!answer.isValid())
        co_return std::nullopt;
    co_return answer.toBool() ? PatternOrigin::paidProject : PatternOrigin::preview;
}

QCoro::Task<std::optional<qint64>> PromotionKits::findBalance()
{
    try {
        co_return (co_await m_api.credits.fetchBalance()).balance;
    } catch (const Failure &failure) {
        qInfo("Nobody knows how many credits there are: %s", failure.what());
        co_return std::nullopt; // then the server decides
    }
}

// The key is taken by value because the coroutine still needs it after its waits, when the
// caller's string may be gone.
QCoro::Task<bool> PromotionKits::agreesToWriting(QString titleKey)
{
    const int cost = PromotionKit::writingCost();
    const QPointer self(this);
    Layers &layers = m_components.layers;
    const LanguageController &language = m_components.language;
    const auto balance = co_await findBalance();
    if (!self)
        co_return false;
    const QString hint = language.translate("promoKitCostTip", {{"count", cost}});
    // With a cost of 2, a balance of 2 leads to the question with both numbers, and an unknown
    // balance to the question with the cost alone. A balance of 1 skips this and offers the way to
    // more credits below.
    if (!balance || *balance >= cost) {
        QString question = balance
            ? language.translate("promoKitCreditConfirmContent", {{"count", cost}, {"balance", *balance}})
            : hint;
        // The text is written in Chinese whatever the language of the program, so other readers
        // learn that before they pay.
        if (!language.isChineseLanguage())
            question += '\n' + language.translate("promoKitChineseOnly");
        co_return co_await confirm(layers, titleKey, question,
                                   textKeyWith("promoKitCreditConfirmAction", {{"count", cost}}));
    }
    // A yes here means going to the credits page, not paying, so the result is false either way.
    if (co_await confirm(layers, "promoKitCreditsShort", hint, "taskCenterEarnCredits") && self)
        m_components.router.push("profileCredits");
    co_return false;
}
