/*
 * Lets administrators list works, look at one with its risks and logs, pass or reject it, and
 * change its editorial tags. It has no data of its own but works directly on the list in Artworks.
 * Pass and reject first check the status and the stage of the work and then hand over to
 * Artworks::decide, which records the decision and notifies. Tags are written straight into the
 * summary, without a log or a notification.
 */
#include "ArtworkReviews.h"

#include "standin/server/Pages.h"
#include "standin/server/Records.h"

namespace standin {

static constexpr int wrongTransition = 60306;
static constexpr int wrongStage = 60307;
static constexpr int wrongStatus = 60308;
static constexpr int remarkRequired = 60310;

ArtworkReviews::ArtworkReviews(Administrators &administrators, Artworks &artworks)
    : m_artworks(artworks)
{
    // Collects pointers into the list of works, which hold because nothing changes that list
    // before the page is made. The lambda captures only this, so the handlers can keep copies of
    // it after the constructor has returned.
    const auto list = [this](const Request &request, const auto &isMeant) {
        QList<const Artworks::Work *> found;
        for (const Artworks::Work &work : std::as_const(m_artworks.works)) {
            if (isMeant(work))
                found += &work;
        }
        return withListNamed("artworks",
                             pageOf(found, request, [this](const Artworks::Work *work) { return recordFor(*work); }));
    };
    administrators.answer("GET /api/artwork/review/list", [=](const Request &request) {
        return list(request, [](const Artworks::Work &work) { return work.summary["status"] == Artworks::reviewing; });
    });
    administrators.answer("GET /api/artwork/manage/list", [=](const Request &request) {
        return list(request, [&](const Artworks::Work &work) {
            return request.wants("status", work.summary["status"])
                && request.looksFor(work.summary["title"], "artworkId", work.id());
        });
    });
    administrators.answer("GET /api/artwork/review/*", [this](const Request &request) {
        const Artworks::Work &work = find(request);
        return QJsonObject{
            {"artwork", recordFor(work)}, {"risk_sources", work.risks}, {"review_logs", work.review.logs}};
    });
    answerDecisions(administrators);
    answerTags(administrators);
}

// The summary is made for no viewer, and the fields are then picked by name. What depends on who
// is looking, such as is_liked or is_owner, thus stays out of the record.
QJsonObject ArtworkReviews::recordFor(const Artworks::Work &work) const
{
    return partOf(m_artworks.summaryFor(work, nullptr),
                  "id user_uuid title description preview_url weight_score is_recommended user_tags editorial_tags "
                  "topic_id status review_stage review_remark likes_count favorites_count comments_count views_count "
                  "published_at created_at updated_at");
}

// Unlike Artworks::find this ignores visibility, as moderators also decide on works that are
// hidden or taken down.
Artworks::Work &ArtworkReviews::find(const Request &request)
{
    const auto found = std::ranges::find(m_artworks.works, request.ids.first().toLongLong(), &Artworks::Work::id);
    if (found == m_artworks.works.end())
        throw Refusal{60300, "no such artwork", 404};
    return *found;
}

void ArtworkReviews::answerDecisions(Administrators &administrators)
{
    // Also brings back what is private or has been taken down.
    administrators.answer("POST /api/artwork/review/*/pass", [this](const Request &request) {
        Artworks::Work &work = find(request);
        if (work.summary["status"] == Artworks::normal)
            throw Refusal{wrongStatus};
        // The stage matters only during a review. A private or taken down work may still carry an
        // old stage and is passed regardless of it.
        if (work.summary["status"] == Artworks::reviewing && work.summary["review_stage"] == Artworks::aiReview)
            throw Refusal{wrongStage};
        // This comes after the checks, so a refused request leaves the score and the tags as they
        // were.
        change(work.summary, partOf(request.json(), "weight_score editorial_tags"));
        m_artworks.decide(work, "admin_approve", Artworks::normal, Notifications::artworkReviewPassed,
                          remarkOf(request));
        return QJsonObject();
    });
    // Also takes down what everybody sees.
    administrators.answer("POST /api/artwork/review/*/reject", [this](const Request &request) {
        Artworks::Work &work = find(request);
        // Decides between two meanings of the same request. A public work is logged as
        // "admin_takedown" and its owner told of that, while one in manual review is logged as
        // "admin_reject". Both end as taken down.
        const bool isPublic = work.summary["status"] == Artworks::normal;
        if (!isPublic && work.summary["status"] != Artworks::reviewing)
            throw Refusal{wrongTransition};
        if (!isPublic && work.summary["review_stage"] == Artworks::aiReview)
            throw Refusal{wrongStage};
        // A rejection needs a remark, whereas a pass does without one.
        if (remarkOf(request).isEmpty())
            throw Refusal{remarkRequired};
        m_artworks.decide(work, isPublic ? "admin_takedown" : "admin_reject", Artworks::takenDown,
                          isPublic ? Notifications::artworkTakenDown : Notifications::artworkReviewRejected,
                          remarkOf(request));
        return QJsonObject();
    });
}

void ArtworkReviews::answerTags(Administrators &administrators)
{
    // Rebuilds the list without the tag and then appends it if wanted, so a tag never appears
    // twice. Adding "a" to "a, b" gives "b, a", and removing a tag that is not there changes
    // nothing.
    const auto changeTag = [this](const Request &request, const QString &tag, bool isThere) {
        Artworks::Work &work = find(request);
        QJsonArray tags;
        for (const QJsonValue other : work.summary["editorial_tags"].toArray()) {
            if (other != tag)
                tags += other;
        }
        if (isThere)
            tags += tag;
        work.summary["editorial_tags"] = tags;
        return QJsonObject{{"editorial_tags", tags}};
    };
    administrators.answer("POST /api/artwork/*/tags", [=](const Request &request) {
        if (request.text("tag_name").isEmpty())
            throw Refusal{400};
        return changeTag(request, request.text("tag_name"), true);
    });
    administrators.answer("DELETE /api/artwork/*/tags/*",
                          [=](const Request &request) { return changeTag(request, request.ids.last(), false); });
}

} // namespace standin
