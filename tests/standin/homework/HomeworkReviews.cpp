/*
 * Answers the moderators' requests: a list of homeworks to filter by status, and three verdicts
 * that set the status. It keeps no state of its own. The handlers work directly on the entries of
 * Homeworks and hold references to it and to Artworks, so both must outlive the administrators'
 * handlers.
 */
#include "HomeworkReviews.h"

#include "standin/server/Pages.h"
#include "standin/server/Records.h"

namespace standin {

static constexpr int wrongStatus = 60308;

// Builds on submissionFor without a viewer, then adds the title of the work. If the work is no
// longer in the list, the title is left out.
static QJsonObject recordFor(const Homeworks::Homework &homework, const Homeworks &homeworks, const Artworks &artworks)
{
    QJsonObject record = partOf(homeworks.submissionFor(homework, nullptr),
                                "id artwork_id user content images cover_url image_count spent_seconds total_beads "
                                "brand_name status review_stage ai_review_status ai_review_score ai_review_reason "
                                "ai_review_physical ai_review_match ai_review_reuse created_at");
    const auto work = std::ranges::find(artworks.works, homework.artworkId, &Artworks::Work::id);
    if (work != artworks.works.end())
        record["artwork_title"] = work->summary["title"];
    return record;
}

HomeworkReviews::HomeworkReviews(Administrators &administrators, Artworks &artworks, Homeworks &homeworks)
{
    administrators.answer("GET /api/homework/review/list", [&](const Request &request) {
        QList<const Homeworks::Homework *> found;
        for (const Homeworks::Homework &homework : std::as_const(homeworks.homeworks)) {
            if (request.wants("status", homework.submission["status"])
                && request.wants("aiReviewStatus", homework.submission["ai_review_status"]))
                found += &homework;
        }
        return pageOf(found, request,
                      [&](const Homeworks::Homework *homework) { return recordFor(*homework, homeworks, artworks); });
    });
    const auto answer = [&](const QString &action, int status, Notifications::Type type) {
        // The action, status and type are captured by value, because they are gone once this
        // helper returns.
        administrators.answer(
            "POST /api/homework/review/*/" + action, [=, &artworks, &homeworks](const Request &request) {
                Homeworks::Homework &homework = homeworks.find(request);
                // Turns down a verdict that would change nothing. A takedown after a reject is
                // refused too, as both lead to the status refused, while a pass after a reject
                // goes through.
                if (homework.submission["status"] == status)
                    throw Refusal{wrongStatus};
                homework.submission["status"] = status;
                // The owner gets the moderator's remark as the content, with no sender named.
                artworks.tell(homework.owner, homework.artworkId, type,
                              {{"homework_id", homework.id()}, {"content", remarkOf(request)}}, nullptr);
                return QJsonObject();
            });
    };
    answer("pass", Homeworks::accepted, Notifications::homeworkReviewPassed);
    answer("reject", Homeworks::refused, Notifications::homeworkReviewRejected);
    answer("takedown", Homeworks::refused, Notifications::homeworkReviewRejected);
}

} // namespace standin
