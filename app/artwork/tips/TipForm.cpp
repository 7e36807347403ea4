/*
 * Holds the input for a tip and checks it against the limits that the server tells. Each time the
 * tips' info changes, takeLimits() stores it, brings back an unanswered tip and otherwise
 * preselects an amount. send() passes the wish to the shared Tips, which may pay an earlier one
 * instead.
 */
#include "TipForm.h"

#include "account/signin/LoginPrompt.h"
#include "components/layers/Layers.h"

TipForm::TipForm(QObject *parent)
    : Form({choiceValue("preset", 0),
            {.name = "typedAmount", .kind = FormValue::Number},
            textValue("message"),
            choiceValue("isAnonymous", false)},
           parent)
{
}

void TipForm::setTips(ArtworkTips *tips)
{
    m_tips = tips;
    emit changed();
    connect(tips->info(), &LoadedValue::changed, this, &TipForm::takeLimits);
}

void TipForm::takeLimits()
{
    const QVariant info = m_tips->info()->value();
    if (!info.isValid())
        return;
    m_limits = info.value<TipInfo>();
    recall();
    // Comes after recall(), so a recalled amount isn't replaced. The second preset is preferred:
    // 5, 10, 20 gives 10, a single 5 gives 5, and none gives the minimum.
    if (amount() == 0) {
        const QList<int> &presets = m_limits.presets;
        set("preset", presets.isEmpty() ? m_limits.minAmount : presets[std::min<qsizetype>(1, presets.size() - 1)]);
    }
    emit changed();
}

void TipForm::recall()
{
    const std::optional<TipWish> wish = shared<Tips>().unanswered(m_tips->artworkId());
    // Remembers the wish while comparing it with the one before, so that a later reload of the
    // same tip doesn't overwrite what the user has edited since.
    if (!wish || std::exchange(m_recalled, wish) == wish)
        return;
    const bool isPreset = m_limits.presets.contains(wish->amount);
    set("preset", isPreset ? wish->amount : 0);
    set("typedAmount", isPreset ? QString() : QString::number(wish->amount));
    set("message", wish->message);
    set("isAnonymous", wish->isAnonymous);
}

int TipForm::amount() const
{
    // A typed amount goes before the preset. It is read in 64 bits and clamped, so 5000000000
    // becomes 2147483647 instead of wrapping round to a small amount.
    constexpr qint64 highest = std::numeric_limits<int>::max();
    return typed("typedAmount").isEmpty() ? value("preset").toInt()
                                          : int(std::clamp<qint64>(number("typedAmount").value_or(0), 0, highest));
}

static QString reasonText(const QString &code)
{
    static const QHash<QString, QString> texts{
        {"SELF_TIP", "tipReasonSelf"},
        {"ACCOUNT_TOO_NEW", "tipReasonNewAccount"},
        {"DAILY_USER_LIMIT", "tipReasonLimit"},
        {"DAILY_ARTWORK_LIMIT", "tipReasonLimit"},
        {"USER_ARTWORK_LIMIT", "tipReasonLimit"},
        {"USER_AUTHOR_LIMIT", "tipReasonLimit"},
        {"MONTHLY_USER_LIMIT", "tipReasonMonthlyLimit"},
        {"INSUFFICIENT_TIPPABLE", "tipInsufficient"},
    };
    // An unknown code gives an empty text; canSend() still refuses then if canTip is false.
    return texts.value(code);
}

QString TipForm::obstacle() const
{
    const int amount = this->amount();
    if (const QString reason = reasonText(m_limits.reason); !reason.isEmpty() || !m_limits.canTip)
        return reason;
    // Nothing chosen yet is no error to show, whereas a typed 0 goes on to the range check.
    if (amount == 0 && typed("typedAmount").isEmpty())
        return {};
    if (amount < m_limits.minAmount || amount > m_limits.maxAmount)
        return textKeyWith("tipAmountRange", {{"min", m_limits.minAmount}, {"max", m_limits.maxAmount}});
    if (amount > m_limits.tippableBalance)
        return "tipInsufficient";
    return amount > m_limits.todayRemaining ? "tipReasonLimit" : "";
}

QCoro::Task<bool> TipForm::askForAccount()
{
    if (!needsAccount())
        co_return true;
    co_await shared<LoginPrompt>().openSignIn();
    // Even after signing in this sending ends, as the limits were those of somebody signed out.
    co_return false;
}

QCoro::Task<QVariant> TipForm::send()
{
    const QPointer tips(m_tips);
    const QPointer layers(&shared<Layers>());
    const TipWish wish{amount(), text("message"), value("isAnonymous").toBool()};
    // A catch block can't contain co_await, so the failure is kept here, the info reloaded after
    // the block, and the failure thrown again.
    std::exception_ptr failure;
    TipWish given;
    try {
        given = co_await shared<Tips>().send(m_tips->artworkId(), wish);
    } catch (const Failure &) {
        failure = std::current_exception();
    }
    if (failure) {
        if (tips)
            co_await tips->info()->load(); // it may have been paid all the same
        std::rethrow_exception(failure);
    }
    // If 10 is wished but an unanswered tip of 5 was paid first, given is 5 and the form isn't
    // done.
    const bool isGiven = given == wish;
    if (layers) // also for those who did not wait
        layers->tell(isGiven ? "tipSuccess" : "tipEarlierArrived", {{"count", given.amount}});
    co_return isGiven ? QVariant(true) : QVariant(); // else it is still to be given
}
