/*
 * Keeps the suggestions in memory, the latest first, and serves the users' routes for listing,
 * reading, adding, withdrawing and voting. Handlers for a single suggestion look it up with the
 * find() that takes a viewer, which hides pending and hidden ones from strangers, and records are
 * shaped for whoever looks. SuggestionReviews changes the same list from the administrators' side.
 * References from add() and find() point into the list, so they must not be kept across adding or
 * removing.
 */
#include "Suggestions.h"

#include "standin/server/Pages.h"

namespace standin {

Suggestions::Suggestions(PathServer &server, Accounts &accounts, Notifications &notifications)
    : m_accounts(accounts)
    , m_notifications(notifications)
{
    // The viewer may be null here. The route for one's own suggestions takes of() instead, because
    // list() reads the viewer's uuid when areMine is true.
    server.answer("GET /api/suggestion/list",
                  [this](const Request &request) { return list(request, m_accounts.ofOptional(request), false); });
    server.answer("GET /api/suggestion/mine",
                  [this](const Request &request) { return list(request, &m_accounts.of(request), true); });
    server.answer("GET /api/suggestion/meta", [this](const Request &request) {
        QJsonArray categories;
        for (int category = 1; category <= 5; ++category)
            categories += QJsonObject{{"value", category}, {"label", QString::number(category)}};
        const Account *viewer = m_accounts.ofOptional(request);
        int total = 0, adopted = 0;
        for (const Suggestion &suggestion : std::as_const(suggestions)) {
            const bool isMine = viewer && viewer->uuid() == suggestion.author;
            total += isMine;
            // The local count hides the enumerator of the same name, so the status has to be
            // qualified. Shipped ones count as adopted too.
            adopted += isMine && (suggestion.status == Suggestions::adopted || suggestion.status == shipped);
        }
        // Of the three tiers only the lowest and the highest are given, 300 and 1000.
        return QJsonObject{{"categories", categories},
                           {"rewards",
                            QJsonObject{{"submit", submitReward},
                                        {"adoptTiers", QJsonObject{{"1", adoptRewards[1]}, {"3", adoptRewards[3]}}},
                                        {"ship", shipReward}}},
                           {"my", QJsonObject{{"total", total}, {"adopted", adopted}}}};
    });
    server.answer("GET /api/suggestion/*", [this](const Request &request) {
        const Account *viewer = m_accounts.ofOptional(request);
        const Suggestion &suggestion = find(request, viewer);
        QJsonArray replies;
        for (const QJsonValue reply : suggestion.replies) {
            // Only the author gets replies with a visibility of 2. Administrators don't get them
            // here either, but through their own route.
            if (reply["visibility"] != 2 || (viewer && viewer->uuid() == suggestion.author))
                replies += reply;
        }
        return QJsonObject{{"suggestion", recordFor(suggestion, viewer)}, {"replies", QJsonObject{{"list", replies}}}};
    });
    server.answer("POST /api/suggestion", [this](const Request &request) {
        // The status is left at 0, which is pending, so strangers don't see the suggestion until
        // its status changes.
        return QJsonObject{{"id", add(m_accounts.of(request), request.json()).id()}};
    });
    server.answer("DELETE /api/suggestion/*", [this](const Request &request) {
        const Account &account = m_accounts.of(request);
        const Suggestion &suggestion = find(request, &account);
        // Needed besides find(), which also lets administrators and, once it is public, everybody
        // reach the suggestion. Only the author may withdraw it, and only while it is pending.
        if (suggestion.author != account.uuid() || suggestion.status != pending)
            throw Refusal{403};
        // The lambda holds a copy of the id, because the reference points into the list being
        // changed.
        suggestions.removeIf([id = suggestion.id()](const Suggestion &each) { return each.id() == id; });
        return QJsonObject();
    });
    server.answer("POST /api/suggestion/*/vote", [this](const Request &request) { return vote(request, true); });
    server.answer("DELETE /api/suggestion/*/vote", [this](const Request &request) { return vote(request, false); });
}

Suggestions::Suggestion &Suggestions::add(const Account &author, const QJsonObject &fields, int status)
{
    suggestions.prepend({author.uuid(), fields, status});
    QJsonObject &kept = suggestions.first().fields;
    // Set after the sent fields are in place, so an "id" or "createdAt" from the request is
    // replaced. The counter only grows, so the id of a removed suggestion is not given again.
    kept["id"] = ++m_latestId;
    kept["createdAt"] = QDateTime::currentDateTimeUtc().toString(Qt::ISODateWithMs);
    return suggestions.first();
}

void Suggestions::answer(qint64 id, int status, const QString &content)
{
    // Sets the status directly: unlike a decision of SuggestionReviews, this checks no earlier
    // status, writes no log and pays nothing. The author hears of it through reply().
    Suggestion &suggestion = find(id);
    suggestion.status = status;
    reply(suggestion, content);
}

qint64 Suggestions::reply(Suggestion &suggestion, const QString &content, int visibility)
{
    // Counts within one suggestion: the first reply gets 1, the next 2. This stays unique as long
    // as replies are only appended.
    const qint64 id = suggestion.replies.size() + 1;
    suggestion.replies += QJsonObject{{"id", id},
                                      {"content", content},
                                      {"visibility", visibility},
                                      {"admin", QJsonObject{{"nickname", "小豆"}}},
                                      {"createdAt", "2024-05-02 10:30"}};
    m_notifications.tell(
        suggestion.author, Notifications::suggestionReply,
        {{"target_type", Notifications::suggestion}, {"target_id", suggestion.id()}, {"content", content}});
    return id;
}

// Shared by both find() methods, so a suggestion that the viewer may not see is answered just like
// one that doesn't exist.
static const Refusal noSuchSuggestion{404, "no such suggestion", 404};

Suggestions::Suggestion &Suggestions::find(qint64 id)
{
    const auto found = std::ranges::find(suggestions, id, &Suggestion::id);
    if (found == suggestions.end())
        throw noSuchSuggestion;
    return *found;
}

Suggestions::Suggestion &Suggestions::find(const Request &request, const Account *viewer)
{
    Suggestion &suggestion = find(request.ids.first().toLongLong());
    // A pending suggestion is found by its author and by administrators, but not by another
    // account or without one. A hidden one is treated the same, whatever its status.
    const bool seesAll = viewer && (viewer->isAdministrator() || viewer->uuid() == suggestion.author);
    if (!seesAll && (suggestion.status == pending || suggestion.isHidden))
        throw noSuchSuggestion;
    return suggestion;
}

QJsonObject Suggestions::recordFor(const Suggestion &suggestion, const Account *viewer) const
{
    const QJsonObject author = m_accounts.withUuid(suggestion.author)->profile;
    const bool isAnonymous = suggestion.fields["isAnonymous"].toBool();
    QJsonObject record = suggestion.fields;
    // The contact is left out for every viewer, even the author. Only the administrators' record
    // keeps it.
    record.remove("contact");
    record["summary"] = suggestion.fields["content"].toString().left(80);
    record["status"] = suggestion.status;
    // Anonymity covers the name and the avatar for all viewers. "isMine" below still tells the
    // author that it is his.
    record["author"] = QJsonObject{{"nickname", isAnonymous ? "匿名用户" : author["nickname"]},
                                   {"avatar", isAnonymous ? QJsonValue() : author["avatar"]},
                                   {"isAnonymous", isAnonymous}};
    record["voteCount"] = suggestion.votes.size();
    record["commentCount"] = suggestion.replies.size();
    record["voted"] = viewer && suggestion.votes.contains(viewer->uuid());
    record["isMine"] = viewer && viewer->uuid() == suggestion.author;
    return record;
}

QJsonObject Suggestions::list(const Request &request, const Account *viewer, bool areMine) const
{
    const int category = request.number("category", 0);
    QList<const Suggestion *> found;
    for (const Suggestion &suggestion : suggestions) {
        // One's own list includes pending and hidden suggestions, the public one neither. The
        // viewer must not be null when areMine is true.
        const bool isListed =
            areMine ? suggestion.author == viewer->uuid() : suggestion.status != pending && !suggestion.isHidden;
        // Category 0, which is also the default, stands for all categories.
        if (isListed && (category == 0 || suggestion.fields["category"] == category))
            found += &suggestion;
    }
    // The sort is stable, so among equal votes the latest stays first: votes of 2, 5 and 2 become
    // 5, 2, 2 with the two last in their old order.
    if (request.query.queryItemValue("sort") == "hot")
        std::ranges::stable_sort(found, std::greater(), [](const Suggestion *each) { return each->votes.size(); });
    return pageOf(found, request, [&](const Suggestion *suggestion) { return recordFor(*suggestion, viewer); });
}

QJsonObject Suggestions::vote(const Request &request, bool isFor)
{
    const Account &account = m_accounts.of(request);
    Suggestion &suggestion = find(request, &account);
    // Votes are a set of uuids, so voting twice or taking back a vote never given changes nothing
    // and still succeeds.
    if (isFor)
        suggestion.votes.insert(account.uuid());
    else
        suggestion.votes.remove(account.uuid());
    return {{"voted", isFor}, {"voteCount", suggestion.votes.size()}};
}

} // namespace standin
