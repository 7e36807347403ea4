#include "ArtworkSummary.h"

void ArtworkSummary::finishReading(const QJsonObject &json)
{
    const QJsonValue colors = findValue(json, "colorGroup");
    if (!colors.isArray() || !findValue(json, "totalBeads").isUndefined())
        return;
    totalBeads = 0;
    for (const QJsonValue color : colors.toArray())
        totalBeads += color["count"].toInteger();
}

void ArtworkSummary::forgetMarks()
{
    isLiked = isFavorited = isFollowed = isBlocked = isOwner = false;
    hasUnknownMarks = true;
}
