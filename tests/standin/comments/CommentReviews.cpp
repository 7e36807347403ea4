/*
 * Lets administrators list comments, look at one with its logs, and decide on it. The decisions
 * are rows of one table, and decide() handles them all: it checks the row against the comment,
 * changes the comment and then tells users where that is due. recordFor() gives the list and the
 * single view the same form.
 */
#include "CommentReviews.h"

#include "standin/server/Pages.h"
#include "standin/server/Records.h"

namespace standin {

static constexpr int remarkRequired = 60508;
static constexpr int wrongStatus = 60509;
static constexpr int wrongStage = 60510;

// One row is one path under a comment's id; decide() reads everything that differs between the
// decisions from here.
struct CommentReviews::Decision {
    QString path;
    /// How the log names it.
    QString action;
    int status;
    /// Which comments it is for. Those that wait for a moderator count as `reviewing`.
    QList<int> from;
    bool needsRemark;
};

/// Something may be public already and still wait for a second look.
static int statusOf(const Comments::Comment &comment)
{
    // A comment with the status normal and the stage manualReview counts as reviewing here, so it
    // can be passed or rejected, but not taken down.
    return comment.fields["review_stage"] == Comments::manualReview ? Comments::reviewing : comment.status();
}

CommentReviews::CommentReviews(Administrators &administrators, Comments &comments, const Targets &targets,
                               Notifications &notifications)
    : m_comments(comments)
    , m_targets(targets)
    , m_notifications(notifications)
{
    administrators.answer("GET /api/comment/review/list", [this](const Request &request) {
        QList<const Comments::Comment *> found;
        for (const Comments::Comment &comment : std::as_const(m_comments.comments)) {
            if (request.wants("status", comment.status())
                && request.wants("reviewStage", comment.fields["review_stage"])
                && request.wants("targetType", comment.target.first)
                && request.looksFor(comment.fields["content"], "targetId", comment.target.second))
                found.prepend(&comment); // the latest first
        }
        return withListNamed("records", pageOf(found, request, [this](const Comments::Comment *comment) {
                                 return recordFor(*comment);
                             }));
    });
    administrators.answer("GET /api/comment/review/*", [this](const Request &request) {
        const Comments::Comment &comment = m_comments.find(request.ids.first());
        const QJsonObject record = recordFor(comment);
        return QJsonObject{{"comment", record}, {"author", record["user"]}, {"review_logs", comment.review.logs}};
    });

    static const QList<Decision> decisions{
        {"pass",
         "admin_approve",
         Comments::normal,
         {Comments::reviewing, Comments::selfOnly, Comments::takenDown},
         false},
        {"reject", "admin_reject", Comments::takenDown, {Comments::reviewing}, true},
        {"self-only", "admin_set_self_only", Comments::selfOnly, {Comments::reviewing, Comments::normal}, false},
        {"takedown", "admin_takedown", Comments::takenDown, {Comments::normal, Comments::selfOnly}, true},
    };
    for (const Decision &decision : decisions) {
        // The row is captured by copy, so the handler does not depend on the loop.
        administrators.answer("POST /api/comment/review/*/" + decision.path, [=, this](const Request &request) {
            decide(request, decision);
            return QJsonObject();
        });
    }
}

// The checks come before the first change, so a refused decision leaves the comment as it was.
// Rejecting a comment that is normal and not in manual review gives wrongStatus even without a
// remark, because the status is tested first.
void CommentReviews::decide(const Request &request, const Decision &decision)
{
    Comments::Comment &comment = m_comments.find(request.ids.first());
    const int before = statusOf(comment);
    if (!decision.from.contains(before))
        throw Refusal{wrongStatus};
    if (comment.fields["review_stage"] == Comments::aiReview)
        throw Refusal{wrongStage};
    const QString remark = remarkOf(request);
    if (decision.needsRemark && remark.isEmpty())
        throw Refusal{remarkRequired};
    // Must be read before the status changes. It asks status() and not statusOf(): a comment that
    // was already public during its manual review is not new, so passing it does not call
    // tellOf().
    const bool isNew = comment.status() == Comments::reviewing;
    comment.fields["status"] = comment.status();
    comment.review.decide(comment.fields, decision.action, decision.status, Comments::completed, remark);
    if (decision.status != Comments::normal)
        m_notifications.tell(
            comment.author, Notifications::systemNotice,
            {{"target_type", comment.target.first}, {"target_id", comment.target.second}, {"content", remark}});
    else if (isNew)
        m_comments.tellOf(comment);
}

QJsonObject CommentReviews::recordFor(const Comments::Comment &comment) const
{
    const QJsonObject shown = m_comments.recordFor(comment, nullptr);
    QJsonObject record = partOf(
        shown, "id target_type target_id content image_url status review_stage user_uuid reply_count like_count");
    // Replaces the status taken from the shown record by the comment's own status(), which the
    // list also filters by.
    record["status"] = comment.status();
    record["user"] = shown["author"];
    record["created_at"] = comment.time.toLocalTime().toString("yyyy-MM-dd HH:mm:ss");
    if (comment.replyToId > 0)
        record["reply_to_id"] = comment.replyToId;
    // A target that is not found is left out, so the record then has only its type and id.
    if (const QJsonValue target = m_targets.find(comment.target.first, comment.target.second); !target.isNull())
        record["target"] = target;
    return record;
}

} // namespace standin
