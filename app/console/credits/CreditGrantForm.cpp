/*
 * Grants credits only upon a state of the account that the administrator has seen. load() looks at
 * balance and ledger and, if a grant is still unanswered, gathers what has come since; settle()
 * then takes his verdict. send() looks again, stops if the account differs or another note has
 * turned up, and otherwise lets UnansweredGrants send. A lost answer opens the form anew, which
 * leads back to load() and its question.
 */
#include "CreditGrantForm.h"

#include "api/client/FetchPage.h"
#include "api/client/LostAnswer.h"
#include "api/credits/Credits.h"
#include "api/session/AuthNotifier.h"
#include "core/failure/TextKey.h"
#include "core/settings/Preferences.h"

static QString amountFault(const QString &typed)
{
    constexpr qint64 most = 1'000'000'000'000; // so that no sum is too large for anybody
    // Text without a whole number counts as 0 and is refused like it. 1 and 1'000'000'000'000
    // pass, one more does not.
    const qint64 amount = wholeNumberIn(typed).value_or(0);
    return amount > 0 && amount <= most ? "" : "adminUserCreditInvalidAmount";
}

CreditGrantForm::CreditGrantForm(QObject *parent)
    : LoadedForm({{.name = "amount", .kind = FormValue::Number, .rule = amountFault},
                  textValue("expire_at"),
                  textValue("remark")},
                 parent)
{
}

void CreditGrantForm::setCredits(UserCredits *credits)
{
    m_credits = credits;
    if (credits) // else its page has closed
        m_userUuid = credits->userUuid();
}

UnansweredGrants CreditGrantForm::grants() const { return {shared<Preferences>(), m_userUuid}; }

QVariant CreditGrantForm::balanceAfter() const
{
    // The check has to come first, as number() is dereferenced without a look at whether it holds
    // anything.
    return amountFault(typed("amount")).isEmpty() ? QVariant(balance() + *number("amount")) : QVariant();
}

QVariantList CreditGrantForm::arrived() const
{
    QVariantList shown;
    for (const CreditTransaction &transaction : m_account.arrived)
        shown += QVariant::fromValue(transaction);
    return shown;
}

/// The present credits, and what has come after this entry of the ledger.
static QCoro::Task<CreditGrantForm::Account> lookAt(HttpClient &client, QString userUuid, qint64 knownId)
{
    CreditGrantForm::Account account;
    account.balance = (co_await fetchCreditBalance(client, userUuid)).balance;
    for (int page = 1;; ++page) {
        const ListPage<CreditTransaction> ledger =
            co_await fetchCreditLedger(client, userUuid, page, PagedList::usualPageSize);
        if (page == 1 && !ledger.items.isEmpty())
            account.latestId = ledger.items.first().id;
        for (const CreditTransaction &transaction : ledger.items) {
            // This relies on ids that fall from entry to entry. With knownId 40 and the entries
            // 43, 42, 40, 39, it looks at the first two and stops at 40; whichever of them is not
            // of the type consume has arrived.
            if (transaction.id <= knownId)
                co_return std::as_const(account);
            if (transaction.type != CreditTransactionType::consume)
                account.arrived += transaction;
        }
        // A damaged note does not tell since when: the latest ones are enough then.
        if (knownId == 0 || ledger.items.size() < PagedList::usualPageSize)
            co_return std::as_const(account);
    }
}

/// Only how things are now.
static QCoro::Task<CreditGrantForm::Account> lookAt(HttpClient &client, QString userUuid)
{
    // No id is above this one, so the search ends at the first entry, with latestId set and
    // arrived empty.
    return lookAt(client, userUuid, std::numeric_limits<qint64>::max());
}

QCoro::Task<LoadedForm::Beginning> CreditGrantForm::load()
{
    const std::optional<CreditGrant> unanswered = grants().kept();
    HttpClient &client = shared<HttpClient>();
    const Account account =
        co_await (unanswered ? lookAt(client, m_userUuid, unanswered->latestId) : lookAt(client, m_userUuid));
    // The members change only in this returned step, so a look that fails leaves them as they
    // were.
    co_return [=, this] {
        m_account = account;
        m_unanswered = unanswered;
        if (unanswered && m_credits)
            m_credits->renew(); // they may have come only now
        emit changed();
    };
}

void CreditGrantForm::settle(bool hasArrived)
{
    if (!m_unanswered)
        return;
    if (grants().kept() != m_unanswered) { // another window has settled it, and may have sent the next one
        open();
        return;
    }
    const CreditGrant grant = *std::exchange(m_unanswered, {});
    grants().forget();
    // send() compares the whole account with a fresh look in which arrived is empty. Left filled,
    // it would make the next sending fail as if the credits had changed.
    m_account.arrived.clear();
    if (hasArrived) {
        emit succeeded(true);
        return;
    }
    set("amount", grant.amount);
    set("expire_at", grant.expireAt);
    set("remark", grant.remark);
    emit changed();
}

QCoro::Task<QVariant> CreditGrantForm::send()
{
    const QPointer self(this);
    // What is needed after the waiting is gathered now. The form may close while the grant is on
    // its way, and the credits still have to be renewed then.
    const QPointer credits(m_credits);
    HttpClient &client = shared<HttpClient>();
    const QPointer ownCredits(&shared<Credits>());
    const UnansweredGrants grants = this->grants();
    const bool isOwn = shared<AuthNotifier>().isMe(m_userUuid);

    const Account now = co_await lookAt(client, m_userUuid);
    if (!self || !setOff())
        throw Failure("nothing was granted", "adminNotSent");
    // Whoever sees 100 and gives 50 expects 150. If the balance is 120 by now, the form shows that
    // and he has to send again.
    if (now != m_account) {
        m_account = now;
        emit changed();
        throw Failure("the credits have changed", "adminUserCreditChanged");
    }
    if (grants.kept()) { // sent from another window
        open();
        co_return {};
    }
    // The balance and the latest id do not go to the server. They stay in the note, so that load()
    // can tell later what came after that entry.
    const CreditGrant grant{*number("amount"), typed("expire_at"), text("remark"), now.balance, now.latestId};
    QJsonObject answer;
    std::optional<ApiException> failure;
    try {
        answer = co_await UnansweredGrants::send(grants, client, grant);
    } catch (const ApiException &error) {
        failure = error;
    }
    // Both are renewed after a failure, too, since a lost answer may hide a grant that has come
    // about.
    if (isOwn && ownCredits)
        ownCredits->renew();
    if (credits)
        credits->renew();
    if (failure && self && isAnswerLost(*failure)) {
        open(); // which shows what has become of it
        co_return {};
    }
    if (failure)
        throw *failure;
    // The grant stands even when the answer holds no fitting balance. The result is true then, and
    // thanks() tells the two apart by their type.
    std::optional<qint64> balance;
    takeFitting(answer["balance"], balance);
    co_return balance ? QVariant(*balance) : QVariant(true);
}

QString CreditGrantForm::thanks(const QVariant &balance) const
{
    return balance.userType() == QMetaType::Bool ? "adminUserCreditRechargeSuccess"
                                                 : textKeyWith("adminUserCreditBalanceInfo", {{"balance", balance}});
}
