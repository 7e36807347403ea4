/*
 * Gives administrators a list of the photos that belong to works, and two routes that accept or
 * refuse them. The photos have no store of their own: they lie as "real_photos" in the summary of
 * their work, so listing walks all works and a decision rewrites that part of the summary. Both
 * decisions run through the same lambda and differ only in the status they set.
 */
#include "PhotoReviews.h"

#include "standin/server/Pages.h"

namespace standin {

static constexpr int wrongStatus = 60308;

PhotoReviews::PhotoReviews(Administrators &administrators, Accounts &accounts, Artworks &artworks)
{
    administrators.answer("GET /api/artwork/real-photos/review/list", [&](const Request &request) {
        QJsonArray found;
        for (const Artworks::Work &work : std::as_const(artworks.works)) {
            const QJsonObject photos = work.summary["real_photos"].toObject();
            if (photos["images"].toArray().isEmpty() || !request.wants("status", photos["status"])
                || !request.wants("aiReviewStatus", photos["ai_review_status"]))
                continue;
            // The entry is a copy, so what is added for the moderator doesn't get into the work's
            // summary.
            QJsonObject entry = photos;
            entry["artwork_id"] = work.id();
            entry["artwork_title"] = work.summary["title"];
            // The account is dereferenced unchecked, so the owner of a listed work must have one.
            entry["author_nickname"] = accounts.withUuid(work.owner)->profile["nickname"];
            found += entry;
        }
        return pageOf(found, request);
    });
    const auto decide = [&](const Request &request, int status) {
        // The number in the path is that of the photos, not of the work.
        const auto work =
            std::ranges::find(artworks.works, request.ids.first().toLongLong(),
                              [](const Artworks::Work &work) { return work.summary["real_photos"]["id"].toInteger(); });
        if (work == artworks.works.end())
            throw Refusal{60300, "no such photos", 404};
        QJsonObject photos = work->summary["real_photos"].toObject();
        // The same decision twice is refused, but accepted photos can still be refused later, and
        // the reverse.
        if (photos["status"] == status)
            throw Refusal{wrongStatus};
        photos["status"] = status;
        // The object read above is a copy, so without this line the new status would be lost.
        work->summary["real_photos"] = photos;
        // The owner gets a notice only if the moderator wrote a remark.
        if (const QString remark = remarkOf(request); !remark.isEmpty())
            artworks.tell(*work, Notifications::systemNotice, {{"content", remark}}, nullptr);
        return QJsonObject();
    };
    administrators.answer("POST /api/artwork/real-photos/review/*/pass",
                          [=](const Request &request) { return decide(request, Artworks::photosAccepted); });
    administrators.answer("POST /api/artwork/real-photos/review/*/reject",
                          [=](const Request &request) { return decide(request, Artworks::photosRefused); });
}

} // namespace standin
