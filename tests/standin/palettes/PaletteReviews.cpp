/*
 * Gives moderators the lists, details and decisions for shared palettes. It works directly on the
 * palettes that Palettes holds and keeps none of its own, so a change here shows in what users get
 * next. A palette waits for review while its stage is anything but reviewed, which Palettes sets
 * on sharing when its reviews flag is on. A decision ends that wait and tells the owner.
 */
#include "PaletteReviews.h"

#include "standin/server/Pages.h"

namespace standin {

PaletteReviews::PaletteReviews(Administrators &administrators, Palettes &palettes, Notifications &notifications)
    : m_palettes(palettes)
    , m_notifications(notifications)
{
    answerLists(administrators);
    answerChanges(administrators);
}

// Adds the moderation fields to a summary or to a whole detail, whichever the caller passes. A
// status of 1 means that it is not taken down.
QJsonObject PaletteReviews::recordFor(QJsonObject summary, const Palettes::Palette &palette) const
{
    summary["reviewStage"] = palette.reviewStage;
    summary["status"] = int(!palette.isTakenDown);
    summary["isRecommended"] = int(palette.isRecommended);
    if (!palette.reviewRemark.isEmpty())
        summary["reviewRemark"] = palette.reviewRemark;
    return summary;
}

void PaletteReviews::answerLists(Administrators &administrators)
{
    const auto list = [this](const Request &request, const auto &isMeant) {
        QJsonArray found;
        for (const Palettes::Palette &palette : std::as_const(m_palettes.palettes)) {
            if (isMeant(palette) && request.looksFor(palette.name))
                found += recordFor(m_palettes.summaryFor(palette, nullptr), palette);
        }
        return pageOf(found, request);
    };
    administrators.answer("GET /api/color-group/manage/review/list", [=](const Request &request) {
        return list(request,
                    [](const Palettes::Palette &palette) { return palette.reviewStage != Palettes::reviewed; });
    });
    administrators.answer("GET /api/color-group/manage/list", [=](const Request &request) {
        return list(request, [&](const Palettes::Palette &palette) {
            return request.wants("status", int(!palette.isTakenDown));
        });
    });
    administrators.answer("GET /api/color-group/manage/detail", [this](const Request &request) {
        const Palettes::Palette &palette = m_palettes.find(request.number("id", 0));
        return recordFor(m_palettes.detailFor(palette, nullptr), palette);
    });
}

void PaletteReviews::answerChanges(Administrators &administrators)
{
    // Each handler keeps its own copy of the change, because it outlives this method. find()
    // refuses an unknown id before the change runs.
    const auto answer = [&](const QString &action, const auto &change) {
        administrators.answer("PUT /api/color-group/manage/" + action, [=, this](const Request &request) {
            change(m_palettes.find(request.json()["id"].toInteger()), request);
            return QJsonObject();
        });
    };
    const auto decide = [this](bool isGood) {
        return [=, this](Palettes::Palette &palette, const Request &request) {
            // Refuses a second decision on the same review. Sharing again while reviews are on
            // sets the stage back, which makes a new one possible.
            if (palette.reviewStage == Palettes::reviewed)
                throw Refusal{400};
            palette.reviewStage = Palettes::reviewed;
            palette.reviewRemark = remarkOf(request);
            // Both outcomes end in the same stage, so this flag carries the verdict.
            palette.isShared = isGood;
            m_notifications.tell(palette.owner, Notifications::systemNotice, {{"content", palette.reviewRemark}});
        };
    };
    answer("review/approve", decide(true));
    answer("review/reject", decide(false));
    answer("status", [](Palettes::Palette &palette, const Request &request) {
        // Any value other than the number 1, or none at all, takes it down.
        palette.isTakenDown = request.json()["status"] != 1;
    });
    answer("recommend", [](Palettes::Palette &palette, const Request &request) {
        palette.isRecommended = request.json()["recommended"].toBool();
    });
}

} // namespace standin
