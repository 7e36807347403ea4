/*
 * Keeps two copies of the reader's marks on an author in step: those of the work win, and the
 * author record inside it follows them after reading, updating and forgetting.
 */
#include "ArtworkSummary.h"

#include "api/changes/UpdateRecord.h"

void ArtworkSummary::finishReading(const QJsonObject &json)
{
    if (author) {
        if (userUuid.isEmpty())
            userUuid = author->uuid;
        author->isFollowed = isFollowed; // its own record in the work does not tell
        author->isBlocked = isBlocked;
    }
    const QJsonValue colors = findValue(json, "colorGroup");
    // A total that was sent is kept. Otherwise colours of 120 and 30 beads give 150.
    if (!colors.isArray() || !findValue(json, "totalBeads").isUndefined())
        return;
    totalBeads = 0;
    for (const QJsonValue color : colors.toArray())
        totalBeads += valueIn<qint64>(color.toObject(), "count");
}

void ArtworkSummary::updateAuthor(const QJsonObject &values)
{
    takeFitting(findValue(values, "isFollowed"), isFollowed);
    takeFitting(findValue(values, "isBlocked"), isBlocked);
    if (!author)
        return;
    // The values may carry marks for the author as well, which the next lines replace.
    updateRecord(*author, values);
    author->isFollowed = isFollowed;
    author->isBlocked = isBlocked;
}

void ArtworkSummary::forgetMarks()
{
    isLiked = isFavorited = isFollowed = isBlocked = {};
    if (author)
        author->isFollowed = author->isBlocked = {};
    hasCompletedChallenge = false;
    challengeBestDuration.reset();
}
