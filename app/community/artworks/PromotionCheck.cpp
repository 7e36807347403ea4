/*
 * Decides whether a work's kit may open, going from sign-in through stored texts to the credit
 * balance. After a wait, self is looked at before members are used again, since the object may be
 * gone by then.
 */
#include "PromotionCheck.h"

#include "account/signin/LoginPrompt.h"
#include "api/credits/Credits.h"
#include "components/ComponentObjects.h"
#include "components/layers/Confirmation.h"
#include "core/failure/TextKey.h"
#include "core/settings/Preferences.h"

PromotionCheck::PromotionCheck(const Preferences &preferences, Credits &credits, LoginPrompt &loginPrompt,
                               ComponentObjects &components)
    : m_preferences(preferences)
    , m_credits(credits)
    , m_loginPrompt(loginPrompt)
    , m_components(components)
{
}

QCoro::Task<bool> PromotionCheck::mayOpen(qint64 artworkId)
{
    constexpr int cost = 2;
    const QPointer self(this);
    Layers &layers = m_components.layers;
    const LanguageController &language = m_components.language;
    if (!co_await m_loginPrompt.loginPrompt(language.translate("loginPromptMessage"), LoginPrompt::GuestsToo) || !self)
        co_return false;
    // Comes before the balance is fetched, so stored texts open without a question, even at 0
    // credits.
    if (m_preferences.text("promo_ai_copy_" + QString::number(artworkId)))
        co_return true;
    const qint64 balance = (co_await m_credits.fetchBalance()).balance;
    if (!self)
        co_return false;
    // Exactly 2 is enough: a balance of 2 leads to the question, 1 to the hint. A yes is only
    // passed on; this method charges nothing.
    if (balance >= cost) {
        const QString question =
            language.translate("promoKitCreditConfirmContent", {{"count", cost}, {"balance", balance}});
        co_return co_await confirm(layers, "promoKitCreditConfirmTitle", question,
                                   textKeyWith("promoKitCreditConfirmAction", {{"count", cost}}));
    }
    const QString hint = language.translate("promoKitCostTip", {{"count", cost}});
    if (co_await confirm(layers, "promoKitCreditsShort", hint, "taskCenterEarnCredits") && self)
        m_components.router.push("profileCredits");
    // Whoever goes off to earn credits gets false as well and has to ask again.
    co_return false;
}
