/*
 * Fills a review queue with suggestions and carries out what moderators decide about them.
 * decisions() describes the steps as data, offered() names those that suit a suggestion's status,
 * and send() makes a request of the chosen one, with a body from bodyFor(). These refer to a step
 * by its name as a plain text, so a name has to be changed in all of them together. A single
 * suggestion is read by fetchDetail(), for the detail view as well as for fetchNow().
 */
#include "SuggestionReviews.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/credits/Credits.h"
#include "api/suggestions/Suggestions.h"
#include "core/tasks/RunAlone.h"

#include <QScopeGuard>

static constexpr Endpoint<1> single{"/api/suggestion/manage/*"};
static constexpr Endpoint<2> deciding{"/api/suggestion/manage/*/*"};

void SuggestionReviews::classBegin()
{
    m_entries.setPageSize(PagedList::usualPageSize);
    ReviewQueueOf::classBegin();
    // Belongs to the shared Suggestions and not to this queue, so the lambdas hold it by
    // reference. As the context of the connection below, it also ends that connection when it
    // goes.
    LoadedValue &summary = *shared<Suggestions>().summary();
    entries()->alsoRefresh([&summary] { return summary.load(); });
    runAlone(summary.catchUp()); // the console's home has asked for it before
    // Also when somebody else was faster, such as an author who has deleted his suggestion.
    connect(this, &ReviewQueue::decided, &summary, [&summary] { runAlone(summary.catchUp()); });
}

// The statuses are the codes that a suggestion has after the step: that of "adopted" for "adopt".
// Where the field is isHidden, they are values of that instead, 1 for "hide" and 0 for "show". A
// step is ambiguous when the resulting status doesn't tell which answer led to it, since two
// moderators can adopt the same suggestion with different rewards.
const QList<Decision> &SuggestionReviews::decisions() const
{
    static constexpr auto question = "Tessellane.Console/DecisionQuestion";
    static const auto code = [](SuggestionStatus status) { return QList{codeOf(status)}; };
    static const QList<Decision> all{
        approving({.name = "approve", .statuses = code(SuggestionStatus::open), .done = "suggestionAdminApproved"}),
        {.name = "reviewing",
         .label = "suggestionAdminConsider",
         .symbol = "hourglass_empty",
         .statuses = code(SuggestionStatus::reviewing),
         .done = "suggestionAdminConsidered"},
        {.name = "adopt",
         .label = "suggestionAdminAdopt",
         .symbol = "thumb_up",
         .look = DecisionLook::main,
         .statuses = code(SuggestionStatus::adopted),
         .isAmbiguous = true, // with another reward
         .done = "suggestionAdminAdopted",
         .title = "suggestionAdminAdoptTitle",
         .hint = "suggestionAdminAdoptReplyHint",
         .dialog = "Tessellane.Console/AdoptionDialog"},
        {.name = "ship",
         .label = "suggestionAdminShip",
         .symbol = "rocket_launch",
         .look = DecisionLook::main,
         .statuses = code(SuggestionStatus::shipped),
         .done = "suggestionAdminShipped",
         .title = "suggestionAdminShip",
         .hint = "suggestionAdminShipConfirm",
         .dialog = question},
        rejecting({.name = "reject",
                   .needsRemark = true,
                   .statuses = code(SuggestionStatus::rejected),
                   .done = "suggestionAdminRejected",
                   .title = "suggestionAdminReject",
                   .hint = "suggestionAdminRejectHint"}),
        {.name = "duplicate",
         .label = "suggestionAdminDuplicate",
         .symbol = "content_copy",
         .statuses = code(SuggestionStatus::duplicate),
         .isAmbiguous = true, // of another one
         .done = "suggestionAdminDuplicated",
         .title = "suggestionAdminDuplicateTitle",
         .hint = "suggestionAdminDuplicateHint",
         .dialog = "Tessellane.Console/DuplicateDialog"},
        {.name = "show",
         .action = "hide",
         .label = "suggestionAdminShow",
         .symbol = "visibility",
         .statuses = {0},
         .field = "isHidden",
         .done = "suggestionAdminIsShown"},
        {.name = "hide",
         .label = "suggestionAdminHide",
         .symbol = "visibility_off",
         .statuses = {1},
         .field = "isHidden",
         .done = "suggestionAdminIsHidden"},
        deleting({.name = "delete",
                  .done = "suggestionAdminDeleted",
                  .title = "suggestionAdminDelete",
                  .hint = "suggestionAdminDeleteConfirm",
                  .dialog = question}),
    };
    return all;
}

QStringList SuggestionReviews::offered(const ReviewedSuggestion &suggestion) const
{
    // The empty entries matter: without them, a shipped suggestion would get the fallback for
    // unknown codes and could be rejected. As it is, it gets only "hide" or "show" and "delete",
    // while an unknown code also gets "reject" and "duplicate".
    static const QMap<int, QStringList> steps{
        {codeOf(SuggestionStatus::pending), {"approve", "reject", "duplicate"}},
        {codeOf(SuggestionStatus::open), {"reviewing", "adopt", "reject", "duplicate"}},
        {codeOf(SuggestionStatus::reviewing), {"adopt", "reject", "duplicate"}},
        {codeOf(SuggestionStatus::adopted), {"ship", "reject", "duplicate"}},
        {codeOf(SuggestionStatus::shipped), {}},
        {codeOf(SuggestionStatus::rejected), {}},
        {codeOf(SuggestionStatus::duplicate), {}},
    };
    return steps.value(suggestion.statusCode, {"reject", "duplicate"})
        + QStringList{suggestion.isHidden == 1 ? "show" : "hide", "delete"};
}

// Tells whether a suggestion stays in the list after a step. Under "all", everything but a deleted
// one stays. In the part of one status, only hiding and showing keep it, as they leave the status
// alone: a rejected one drops out of "pending", a hidden one doesn't.
bool SuggestionReviews::keepsAfter(const Decision &decision) const
{
    return decision.name != "delete" && (keepsDecided() || decision.field == "isHidden");
}

ServerRecords *SuggestionReviews::records() { return &shared<Suggestions>(); }

QCoro::Task<ListPage<ReviewedSuggestion>> SuggestionReviews::fetch(int page, int pageSize)
{
    return fetchPage<ReviewedSuggestion>(
        shared<HttpClient>(), ApiPath::suggestionManageList, page, pageSize,
        {{"sort", "newest"}, {"status", codeNamed<SuggestionStatus>(part())}, {"keyword", unlessEmpty(keyword())}});
}

// Static and given its client, so that SuggestionReplyForm can use it without a queue.
QCoro::Task<SuggestionReviewDetail> SuggestionReviews::fetchDetail(HttpClient &client, qint64 id)
{
    co_return readRecord<SuggestionReviewDetail>(foundIn(co_await client.getApi(single.of({id}))));
}

LoadedValue *SuggestionReviews::detailOf(const QVariant &id) { return loadDetail(fetchDetail, id); }

// Reads the whole detail to get the present state of one suggestion. It returns that or throws,
// but never an empty optional.
QCoro::Task<std::optional<ReviewedSuggestion>> SuggestionReviews::fetchNow(ReviewedSuggestion suggestion)
{
    co_return (co_await fetchDetail(shared<HttpClient>(), suggestion.id)).suggestion;
}

// What the answer holds depends on the step: a map with tier and reply for "adopt", the reason as
// a text for "reject", the id of the other suggestion for "duplicate". The other steps don't read
// it.
static QJsonObject bodyFor(const Decision &decision, const QVariant &answer)
{
    const QVariantMap written = answer.toMap();
    const auto none = QJsonValue::Null;
    if (decision.name == "adopt") {
        // A reply of blanks only is trimmed to nothing and sent as null.
        const QString reply = written["reply"].toString().trimmed();
        return {{"tier", written["tier"].toInt()},
                {"rewardCredits", none},
                {"reply", reply.isEmpty() ? QJsonValue() : QJsonValue(reply)}};
    }
    if (decision.name == "ship")
        return {{"reply", none}, {"rewardVoters", true}};
    if (decision.name == "reject")
        return {{"reason", answer.toString().trimmed()}, {"compensationCredits", 0}};
    if (decision.name == "duplicate")
        return {{"targetId", answer.toLongLong()}, {"note", none}};
    // Both directions share this body, and the step's own status makes the difference: 1 of "hide"
    // gives true, 0 of "show" gives false.
    if (decision.field == "isHidden")
        return {{"hidden", decision.statuses.first() == 1}, {"note", none}};
    return {{"note", none}};
}

// Takes copies, because the coroutine still needs them after the caller has gone on.
QCoro::Task<> SuggestionReviews::send(ReviewedSuggestion suggestion, Decision decision, QVariant answer)
{
    // Some steps pay the author and those who have voted for it, who may be the moderator.
    const auto paid = qScopeGuard([credits = QPointer(&shared<Credits>())] {
        // Runs however the coroutine ends, also by an exception, since a step may have paid
        // although its answer got lost. The credits may be gone by then, hence the QPointer.
        if (credits)
            credits->renew();
    });
    HttpClient &client = shared<HttpClient>();
    const QJsonObject body = bodyFor(decision, answer);
    // Deleting has no step in its path: it is the DELETE method on the suggestion itself.
    if (decision.name == "delete")
        co_await client.deleteApi(single.of({suggestion.id}), body);
    else
        co_await client.postApi(deciding.of({suggestion.id, decision.path()}), body);
}
