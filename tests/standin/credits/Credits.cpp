/*
 * Books credits in the ledger of an account and computes histories and balances for the requests
 * of its user. Changes are made by appending: book() adds a gain or a spending, and refund() adds
 * the reverse of an earlier booking. Existing bookings are not altered, which lets historyOf()
 * rebuild the balance after each of them. The functions are static and take the account, so other
 * classes can book without an instance of this one.
 */
#include "Credits.h"

#include "standin/server/Pages.h"

namespace standin {

QJsonArray Credits::historyOf(const Account &account)
{
    // No two rows of all accounts have the same id, and later ones have higher ids.
    const qint64 firstId = 100'000 * account.profile["id"].toInteger() + 1;
    QJsonArray history;
    qint64 balance = 0;
    // Goes from the oldest booking to the newest to sum up the balance, and prepends to turn the
    // order round. A gift of 10, a spending of 1 and its refund give balances of 10, 9 and 10 and
    // the types 3, 1 and 2. For account 7 their ids are 700001 to 700003, since the size is read
    // before the row is added.
    for (const Booking &booking : account.ledger) {
        balance += booking.amount;
        history.prepend(QJsonObject{{"id", firstId + history.size()},
                                    {"tx_type",
                                     booking.amount < 0     ? 1
                                         : booking.isRefund ? 2
                                                            : 3},
                                    {"amount", std::abs(booking.amount)},
                                    {"scene", booking.scene},
                                    {"ref_id", booking.reference.isEmpty() ? QJsonValue() : booking.reference},
                                    {"credit_type", int(booking.kind)},
                                    {"balance_after", balance},
                                    {"created_at", booking.time.toString(Qt::ISODateWithMs)}});
    }
    return history;
}

Credits::Credits(PathServer &server, Accounts &accounts)
{
    // The handlers keep a reference to the accounts, which therefore have to outlive them.
    server.answer("GET /api/credit/balance", [&](const Request &request) { return balanceOf(accounts.of(request)); });
    server.answer("GET /api/credit/transactions", [&](const Request &request) {
        QJsonObject page = pageOf(historyOf(accounts.of(request)), request);
        page["page"] = request.number("page", 1);
        page["pageSize"] = request.number("pageSize", 20);
        return page;
    });
    server.answer("POST /api/credit/consume", [&](const Request &request) {
        Account &account = accounts.of(request);
        // One use costs one credit, whatever the request says. When none is left, book() throws
        // and no answer with a balance is made.
        book(account, -1, CreditKind::gift, request.text("scene"), request.text("refId"));
        return QJsonObject{{"cost", 1}, {"balanceAfter", account.credits()}};
    });
}

QJsonObject Credits::balanceOf(const Account &account)
{
    const qint64 balance = account.credits();
    // The whole balance is presented as a single batch of gifts, whatever kinds were booked.
    const QJsonObject batch{{"id", 1},          {"source", 1},     {"remaining", balance},
                            {"total", balance}, {"expireAt", {}},  {"createdAt", "2024-03-01T08:00:00Z"},
                            {"creditType", 1},  {"tippable", true}};
    return {{"balance", balance},
            {"tippableBalance", balance},
            {"breakdown", QJsonObject{{"gift", balance}}},
            {"todayEarned", earnedToday(account)},
            {"role", account.isAdministrator() ? "admin" : "normal"},
            {"batches", QJsonArray{batch}}};
}

void Credits::book(Account &account, qint64 amount, CreditKind kind, const QString &scene, const QString &reference)
{
    // Checked before the ledger is touched, so a refusal leaves it as it was. Spending down to
    // exactly 0 is allowed: with 3 credits, -3 is booked and -4 is refused.
    if (account.credits() + amount < 0)
        throw Refusal{62001};
    account.ledger += {amount, kind, scene, reference};
}

void Credits::refund(Account &account, const QString &reference)
{
    const auto spent = std::ranges::find(account.ledger, reference, &Booking::reference);
    // The refund carries the same reference as the spending, which is how a second call recognizes
    // it and does nothing. An unknown reference is ignored as well.
    const bool isBack = std::ranges::any_of(
        account.ledger, [&](const Booking &booking) { return booking.isRefund && booking.reference == reference; });
    if (spent == account.ledger.end() || isBack)
        return;
    // The copy keeps kind, scene and reference; a spending of -5 becomes a refund of 5.
    Booking refund = *spent;
    refund.amount = -refund.amount;
    refund.time = QDateTime::currentDateTimeUtc();
    refund.isRefund = true;
    account.ledger += refund;
}

qint64 Credits::earnedToday(const Account &account)
{
    qint64 sum = 0;
    // Refunds are positive too but are no earnings: a gift of 10, a spending of 5 and its refund
    // make 10. The day is that of the local time zone, on both sides of the comparison.
    for (const Booking &booking : account.ledger)
        sum += booking.amount > 0 && !booking.isRefund && booking.time.toLocalTime().date() == QDate::currentDate()
            ? booking.amount
            : 0;
    return sum;
}

} // namespace standin
