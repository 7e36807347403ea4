/*
 * Lets users tip works with credits and lists the tips and the leading givers of a work. Giving
 * checks the request, books the amount from the giver to the owner, records the tip and tells the
 * owner through Artworks. The lists and rankings are worked out from the recorded tips at each
 * request, and the latest tip comes first, which their ids depend on.
 */
#include "Tips.h"

#include "standin/credits/Credits.h"
#include "standin/server/Pages.h"

namespace standin {

static constexpr int mostAtOnce = 100;
static constexpr int mostADay = 500;

Tips::Tips(PathServer &server, Accounts &accounts, Artworks &artworks)
    : m_accounts(accounts)
    , m_artworks(artworks)
{
    server.answer("GET /api/tip/artwork/*", [this](const Request &request) {
        const Account *viewer = m_accounts.ofOptional(request);
        const Artworks::Work &work = m_artworks.find(request.ids.first(), viewer);
        // An empty reason means that the viewer can tip. It is sent as null then.
        const QString reason = obstacle(work, viewer);
        const qint64 balance = viewer ? viewer->credits() : 0;
        // Without a viewer, the balance and what remains are 0. The number of tippers counts
        // distinct givers, so two tips from one account count once.
        return QJsonObject{{"balance", balance},
                           {"tippableBalance", balance},
                           {"presets", QJsonArray{5, 10, 20, 50}},
                           {"minAmount", 1},
                           {"maxAmount", mostAtOnce},
                           {"messageMaxLength", 50},
                           {"todayRemaining", viewer ? mostADay - givenToday(*viewer) : 0},
                           {"dailyLimit", mostADay},
                           {"canTip", reason.isEmpty()},
                           {"reason", reason.isEmpty() ? QJsonValue() : reason},
                           {"artworkTipperCount", leadersOf(work.id()).size()},
                           {"recentTips", tipsFor(work.id())}};
    });
    server.answer("POST /api/tip/artwork/*", [this](const Request &request) {
        give(request);
        return QJsonObject();
    });
    server.answer("GET /api/tip/artwork/*/list", [this](const Request &request) {
        return pageOf(tipsFor(request.ids.first().toLongLong()), request);
    });
    server.answer("GET /api/tip/leaderboard", [this](const Request &request) {
        QJsonArray leaders = leadersOf(request.query.queryItemValue("artworkId").toLongLong());
        // Cuts from the end, so the highest ranks remain.
        while (leaders.size() > request.number("limit", 20))
            leaders.removeLast();
        return QJsonObject{{"type", "artwork"}, {"period", "all"}, {"list", leaders}};
    });
}

QString Tips::obstacle(const Artworks::Work &work, const Account *viewer) const
{
    // Has to come first, since the other checks read the viewer. When several obstacles apply, the
    // first in this order is reported.
    if (!viewer)
        return "LOGIN_REQUIRED";
    if (work.owner == viewer->uuid())
        return "SELF_TIP";
    if (givenToday(*viewer) >= mostADay)
        return "DAILY_USER_LIMIT";
    return viewer->credits() < 1 ? "INSUFFICIENT_TIPPABLE" : "";
}

int Tips::givenToday(const Account &account) const
{
    int sum = 0;
    // Goes over all recorded tips of the account, whatever work they were for, and looks at no
    // date.
    for (const Tip &tip : tips)
        sum += tip.giver == account.uuid() ? tip.amount : 0;
    return sum;
}

void Tips::give(const Request &request)
{
    Account &giver = m_accounts.of(request);
    const Artworks::Work &work = m_artworks.find(request.ids.first(), &giver);
    const QJsonObject json = request.json();
    const Tip tip{work.id(),
                  giver.uuid(),
                  request.text("clientRequestId"),
                  json["amount"].toInt(),
                  request.text("message"),
                  json["anonymous"].toBool()};
    // A request repeated with the same id succeeds without booking again. This comes before the
    // limits: if a tip of 100 brought the sum to 500, its repetition is still accepted instead of
    // being refused for the limit.
    if (std::ranges::any_of(
            tips, [&](const Tip &before) { return before.giver == tip.giver && before.requestId == tip.requestId; }))
        return;
    if (work.owner == giver.uuid())
        throw Refusal{62302};
    if (tip.amount < 1 || tip.amount > mostAtOnce)
        throw Refusal{62304};
    // With 450 given, a tip of 50 still fits, as 500 is allowed, while 51 is refused.
    if (givenToday(giver) + tip.amount > mostADay)
        throw Refusal{62306};
    const QString reference = QString::number(tip.artworkId);
    // All refusals above come before the first booking, so a refused tip moves no credits. The
    // same amount leaves the giver and reaches the owner, whose account has to exist.
    Credits::book(giver, -tip.amount, CreditKind::earned, "artwork_tip", reference);
    Credits::book(*m_accounts.withUuid(work.owner), tip.amount, CreditKind::revenue, "tip_revenue", reference);
    // Recorded after both bookings, and in front, as tipsFor() numbers the tips by their place.
    tips.prepend(tip);
    // For an anonymous tip no giver is passed on.
    m_artworks.tell(work, Notifications::artworkTipped, {{"content", tip.message}}, tip.isAnonymous ? nullptr : &giver);
}

QJsonArray Tips::tipsFor(qint64 artworkId) const
{
    QJsonArray list;
    for (qsizetype place = 0; place < tips.size(); ++place) {
        const Tip &tip = tips[place];
        if (tip.artworkId != artworkId)
            continue;
        const QJsonObject giver = tip.isAnonymous ? QJsonObject() : m_accounts.withUuid(tip.giver)->profile;
        // Counts from the oldest: of 3 tips the latest has id 3 and the oldest 1. A new tip in
        // front raises both size and place, so ids don't change. They number the tips of all works
        // together, so one work's list may have gaps.
        list +=
            QJsonObject{{"id", tips.size() - place},      {"amount", tip.amount},          {"message", tip.message},
                        {"isAnonymous", tip.isAnonymous}, {"nickname", giver["nickname"]}, {"avatar", giver["avatar"]}};
    }
    return list;
}

QJsonArray Tips::leadersOf(qint64 artworkId) const
{
    QMap<QString, std::pair<int, int>> givers; // amount and number of tips
    for (const Tip &tip : tips) {
        if (tip.artworkId == artworkId) {
            // A giver met for the first time starts with an amount and a number of 0.
            givers[tip.giver].first += tip.amount;
            ++givers[tip.giver].second;
        }
    }
    QStringList order = givers.keys();
    // The keys come sorted by uuid and the sort is stable, so givers with equal amounts always
    // appear in the same order.
    std::ranges::stable_sort(order, std::greater(), [&](const QString &giver) { return givers[giver].first; });
    QJsonArray leaders;
    for (const QString &uuid : std::as_const(order)) {
        // One anonymous tip for this work is enough to leave out the giver's name and avatar,
        // because the entry sums up all his tips for it.
        const bool isAnonymous = std::ranges::any_of(
            tips, [&](const Tip &tip) { return tip.artworkId == artworkId && tip.giver == uuid && tip.isAnonymous; });
        const QJsonObject giver = isAnonymous ? QJsonObject() : m_accounts.withUuid(uuid)->profile;
        // The rank is the place in the list, so equal amounts still get different ranks.
        leaders += QJsonObject{{"rank", leaders.size() + 1},    {"userUuid", uuid},
                               {"nickname", giver["nickname"]}, {"avatar", giver["avatar"]},
                               {"amount", givers[uuid].first},  {"tipCount", givers[uuid].second}};
    }
    return leaders;
}

} // namespace standin
