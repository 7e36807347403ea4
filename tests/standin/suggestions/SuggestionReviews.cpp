/*
 * Serves the administrators' routes below /api/suggestion/manage, which read suggestions, move
 * them between statuses, and hide, answer or delete them. It holds no suggestions itself but works
 * on the list in Suggestions, so the users' routes show a change at their next request. Each
 * change of status here goes through decide(), which checks the present status, logs, pays the
 * author and notifies him. The handlers capture this object, so it has to live as long as they can
 * be called.
 */
#include "SuggestionReviews.h"

#include "standin/credits/Credits.h"
#include "standin/server/Pages.h"
#include "standin/server/Records.h"

namespace standin {

using Suggestion = Suggestions::Suggestion;

// Paid to each voter when a suggestion ships with "rewardVoters" set, apart from what its author
// gets.
static constexpr int voterReward = 5;

SuggestionReviews::SuggestionReviews(Administrators &administrators, Accounts &accounts, Suggestions &suggestions,
                                     Notifications &notifications)
    : m_accounts(accounts)
    , m_suggestions(suggestions)
    , m_notifications(notifications)
{
    answerReaders(administrators);
    answerDecisions(administrators);
}

void SuggestionReviews::answerReaders(Administrators &administrators)
{
    administrators.answer("GET /api/suggestion/manage/summary", [this](const Request &) { return summary(); });
    administrators.answer("GET /api/suggestion/manage/list", [this](const Request &request) {
        QList<const Suggestion *> found;
        // The pointers gathered here stay valid because nothing changes the list before pageOf()
        // has made its records.
        for (const Suggestion &suggestion : std::as_const(m_suggestions.suggestions)) {
            if (request.wants("status", suggestion.status)
                && request.looksFor(suggestion.fields["title"].toString() + suggestion.fields["content"].toString()))
                found += &suggestion;
        }
        return pageOf(found, request, [this](const Suggestion *suggestion) { return recordFor(*suggestion); });
    });
    // Gives the replies of every visibility and the logs as well, whereas the users' route keeps
    // replies with a visibility of 2 for the author.
    administrators.answer("GET /api/suggestion/manage/*", [this](const Request &request) {
        const Suggestion &suggestion = m_suggestions.find(request.ids.first().toLongLong());
        return QJsonObject{
            {"suggestion", recordFor(suggestion)}, {"replies", suggestion.replies}, {"logs", suggestion.logs}};
    });
}

QJsonObject SuggestionReviews::recordFor(const Suggestion &suggestion) const
{
    // The author's account has to exist, as its profile is read at once.
    const QJsonObject author = m_accounts.withUuid(suggestion.author)->profile;
    // Starts from the fields as they were sent, so the contact stays in, and an author who is
    // anonymous to users is named here. What is set afterwards replaces a sent field of the same
    // name.
    QJsonObject record = suggestion.fields;
    record["status"] = suggestion.status;
    record["isHidden"] = int(suggestion.isHidden);
    record["voteCount"] = suggestion.votes.size();
    record["author"] =
        QJsonObject{{"nickname", author["nickname"]}, {"userUuid", suggestion.author}, {"avatar", author["avatar"]}};
    return record;
}

QJsonObject SuggestionReviews::summary() const
{
    // The counts go out as strings, such as "3", not as numbers.
    const auto count = [this](const auto &isMeant) {
        return QString::number(std::ranges::count_if(m_suggestions.suggestions, isMeant));
    };
    // Has to be UTC like "createdAt", which begins with the year and month: "2024-05" matches
    // "2024-05-02T10:30:00.000Z".
    const QString month = QDateTime::currentDateTimeUtc().toString("yyyy-MM");
    const auto isNew = [&](const Suggestion &one) { return one.fields["createdAt"].toString().startsWith(month); };
    return {{"pending", count([](const Suggestion &one) { return one.status == Suggestions::pending; })},
            {"reviewing", count([](const Suggestion &one) { return one.status == Suggestions::reviewing; })},
            {"monthNew", count(isNew)},
            {"monthAdopted", count([&](const Suggestion &one) {
                 // Goes by the month in which the suggestion was made, not the one in which it was
                 // adopted. Shipped ones count too, since they were adopted before.
                 return isNew(one) && (one.status == Suggestions::adopted || one.status == Suggestions::shipped);
             })}};
}

void SuggestionReviews::decide(Suggestion &suggestion, const QList<int> &from, int status, const QString &note,
                               qint64 reward, const QString &scene)
{
    // Comes before any change, so a refused decision leaves no log, reward or notification.
    // Callers count on the exception and set their own fields only after this call.
    if (!from.contains(suggestion.status))
        throw Refusal{400};
    QJsonObject log{{"to_status", status},
                    {"reward_credits", reward},
                    {"created_at", QDateTime::currentDateTime().toString("yyyy-MM-dd HH:mm:ss")}};
    if (!note.isEmpty())
        log["note"] = note;
    suggestion.logs += log;
    // Has to be worked out before the status is overwritten in the next step.
    const bool isApproval = suggestion.status == Suggestions::pending && status == Suggestions::open;
    suggestion.status = status;
    if (reward > 0) {
        Credits::book(*m_accounts.withUuid(suggestion.author), reward, CreditKind::earned, scene,
                      QString::number(suggestion.id()));
        // Adds up over the decisions, starting from 0 when the field is missing: 10 for approval,
        // 600 for tier 2 and 200 for shipping make 810.
        suggestion.fields["rewardCredits"] = suggestion.fields["rewardCredits"].toInteger() + reward;
    }
    m_notifications.tell(
        suggestion.author, isApproval ? Notifications::suggestionApproved : Notifications::suggestionStatus,
        {{"target_type", Notifications::suggestion}, {"target_id", suggestion.id()}, {"content", note}});
}

void SuggestionReviews::answerDecisions(Administrators &administrators)
{
    using enum Suggestions::Status;
    // Registers one decision under its action. The handler copies the decision, because this
    // helper and its arguments are gone when a request comes. A refusal thrown by find() or by the
    // decision passes through, so the empty object is sent only on success.
    const auto answer = [&](const QString &action, const auto &decision) {
        administrators.answer("POST /api/suggestion/manage/*/" + action, [=, this](const Request &request) {
            decision(m_suggestions.find(request.ids.first().toLongLong()), request);
            return QJsonObject();
        });
    };
    answer("approve", [this](Suggestion &suggestion, const Request &) {
        decide(suggestion, {pending}, open, {}, Suggestions::submitReward, "suggestion_submit");
    });
    answer("reviewing", [this](Suggestion &suggestion, const Request &) { decide(suggestion, {open}, reviewing); });
    answer("adopt", [this](Suggestion &suggestion, const Request &request) {
        const int tier = request.json()["tier"].toInt();
        // A missing tier reads as 0 and is refused here. Without this check, looking up an unknown
        // tier would give a reward of 0 and the suggestion would still be adopted.
        if (!Suggestions::adoptRewards.contains(tier))
            throw Refusal{400};
        decide(suggestion, {open, reviewing}, adopted, {}, Suggestions::adoptRewards[tier], "suggestion_adopt");
        suggestion.fields["adoptTier"] = tier;
        // The reply is optional and brings the author a second notification, after the one from
        // decide().
        if (const QString reply = request.text("reply"); !reply.isEmpty())
            m_suggestions.reply(suggestion, reply);
    });
    answer("ship", [this](Suggestion &suggestion, const Request &request) {
        decide(suggestion, {adopted}, shipped, {}, Suggestions::shipReward, "suggestion_ship");
        if (!request.json()["rewardVoters"].toBool())
            return;
        // Reached only once decide() has accepted the change. As shipping needs the status
        // adopted, a second request is refused before it could pay the voters again.
        for (const QString &voter : std::as_const(suggestion.votes))
            Credits::book(*m_accounts.withUuid(voter), voterReward, CreditKind::earned, "suggestion_voter",
                          QString::number(suggestion.id()));
    });
    answer("reject", [this](Suggestion &suggestion, const Request &request) {
        const QString reason = request.text("reason");
        if (reason.isEmpty())
            throw Refusal{400};
        // The reason becomes the note in the log and the text of the notification. Shipped,
        // rejected and duplicate are in no list of allowed statuses here, so no decision leads out
        // of them.
        decide(suggestion, {pending, open, reviewing, adopted}, rejected, reason);
        suggestion.fields["rejectReason"] = reason;
    });
    answer("duplicate", [this](Suggestion &suggestion, const Request &request) {
        // Looking up the target makes sure that it exists. A missing "targetId" reads as 0, which
        // no suggestion has because ids start at 1.
        const qint64 other = m_suggestions.find(request.json()["targetId"].toInteger()).id();
        if (other == suggestion.id())
            throw Refusal{400};
        decide(suggestion, {pending, open, reviewing, adopted}, duplicate, "#" + QString::number(other));
    });
    // Does not go through decide(): the status stays, and nothing is logged or told to the author.
    // A request without "hidden" shows the suggestion again.
    answer("hide", [](Suggestion &suggestion, const Request &request) {
        suggestion.isHidden = request.json()["hidden"].toBool();
    });
    administrators.answer("POST /api/suggestion/manage/*/reply", [this](const Request &request) {
        Suggestion &suggestion = m_suggestions.find(request.ids.first().toLongLong());
        if (request.text("content").isEmpty())
            throw Refusal{400};
        return QJsonObject{
            {"id", m_suggestions.reply(suggestion, request.text("content"), request.json()["visibility"].toInt(1))}};
    });
    administrators.answer("DELETE /api/suggestion/manage/*", [this](const Request &request) {
        // Copies the id, since the reference from find() points into the list that removeIf()
        // changes. An unknown id is refused, and the status does not matter here.
        const qint64 id = m_suggestions.find(request.ids.first().toLongLong()).id();
        m_suggestions.suggestions.removeIf([=](const Suggestion &each) { return each.id() == id; });
        return QJsonObject();
    });
}

} // namespace standin
