#include "Credits.h"

namespace standin {

static QJsonObject entry(int id)
{
    static const char *const scenes[] = {"checkin", "artwork_download", "task"};
    const bool isSpent = id % 3 == 1;
    return {{"id", id},
            {"tx_type", isSpent ? 1 : 3},
            {"amount", isSpent ? -2 : 5},
            {"scene", scenes[id % 3]},
            {"ref_id", QString("ref-%1").arg(id)},
            {"credit_type", 2},
            {"balance_after", 30 + 2 * id},
            {"created_at", "2024-05-01T08:00:00Z"}};
}

Credits::Credits(PathServer &server, Accounts &accounts)
{
    server.answer("GET /api/credit/balance", [&](const Request &request) {
        const qint64 balance = accounts.of(request).credits;
        const QJsonObject batch{{"id", 1},          {"source", 1},     {"remaining", balance},
                                {"total", balance}, {"expireAt", {}},  {"createdAt", "2024-03-01T08:00:00Z"},
                                {"creditType", 1},  {"tippable", true}};
        return QJsonObject{
            {"balance", balance}, {"tippableBalance", balance}, {"breakdown", QJsonObject{{"gift", balance}}},
            {"todayEarned", 5},   {"role", "normal"},           {"batches", QJsonArray{batch}}};
    });
    server.answer("GET /api/credit/transactions", [&](const Request &request) {
        accounts.of(request);
        constexpr int total = 45;
        const int page = request.number("page", 1);
        const int pageSize = request.number("pageSize", 20);
        QJsonArray list;
        for (int place = (page - 1) * pageSize; place < std::min(page * pageSize, total); ++place)
            list += entry(total - place); // the newest first
        return QJsonObject{{"list", list}, {"total", total}, {"page", page}, {"pageSize", pageSize}};
    });
}

void Credits::spend(Account &account, qint64 amount)
{
    if (account.credits < amount)
        throw Refusal{62001};
    account.credits -= amount;
}

} // namespace standin
