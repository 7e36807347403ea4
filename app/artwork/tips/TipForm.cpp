#include "TipForm.h"

#include "account/signin/LoginPrompt.h"
#include "components/layers/Layers.h"

void TipForm::classBegin()
{
    ArtworkTips::classBegin();
    connect(info(), &LoadedValue::changed, this, &TipForm::takeLimits);
}

void TipForm::takeLimits()
{
    const QVariant value = info()->value();
    if (!value.isValid())
        return;
    m_limits = value.value<TipInfo>();
    if (amount() == 0) {
        const QList<int> &presets = m_limits.presets;
        m_preset = presets.isEmpty() ? m_limits.minAmount : presets[std::min<qsizetype>(1, presets.size() - 1)];
    }
    emit changed();
}

void TipForm::choosePreset(int amount)
{
    m_preset = amount;
    m_typedAmount.clear();
    emit changed();
}

void TipForm::typeAmount(const QString &text)
{
    if (m_typedAmount == text)
        return;
    m_typedAmount = text;
    m_preset = 0;
    emit changed();
}

int TipForm::amount() const { return m_typedAmount.isEmpty() ? m_preset : m_typedAmount.toInt(); }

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
    return texts.value(code);
}

QString TipForm::obstacle() const
{
    const int amount = this->amount();
    if (const QString reason = reasonText(m_limits.reason); !reason.isEmpty() || !m_limits.canTip)
        return reason;
    if (amount == 0 && m_typedAmount.isEmpty())
        return {};
    if (amount < m_limits.minAmount || amount > m_limits.maxAmount)
        return textKeyWith("tipAmountRange", {{"min", m_limits.minAmount}, {"max", m_limits.maxAmount}});
    if (amount > m_limits.tippableBalance)
        return "tipInsufficient";
    return amount > m_limits.todayRemaining ? "tipReasonLimit" : "";
}

void TipForm::send()
{
    if (needsAccount()) {
        sending->run([this] { return shared<LoginPrompt>().openSignIn(); });
        return;
    }
    const TipWish wish{amount(), m_message.trimmed(), m_isAnonymous};
    sending->run([=, this] { return give(wish); }, [this] { emit sent(); });
}

QCoro::Task<> TipForm::give(TipWish wish)
{
    const QPointer self(this);
    const QPointer layers(&shared<Layers>());
    std::exception_ptr failure;
    try {
        co_await shared<Tips>().send(artworkId(), wish);
    } catch (const Failure &) {
        failure = std::current_exception();
    }
    if (failure) {
        if (self)
            co_await info()->load(); // it may have been paid all the same
        std::rethrow_exception(failure);
    }
    if (layers) // also for those who did not wait
        layers->tell("tipSuccess");
}
