/*
 * Gathers the picture addresses of a topic and, after reading, fills in the creator's id where one
 * of its two places lacks it.
 */
#include "Topic.h"

QStringList Topic::pictures() const
{
    QStringList all{coverUrl};
    for (const TopicArtwork &artwork : artworks)
        all += artwork.picture();
    all += examplePicUrls;
    // In Qt a null string equals an empty one, so works without a picture drop out here as well.
    all.removeAll(QString());
    all.removeDuplicates();
    return all;
}

void Topic::finishReading(const QJsonObject &)
{
    if (!creator)
        return;
    if (creatorUuid.isEmpty())
        creatorUuid = creator->uuid;
    else if (creator->uuid.isEmpty())
        creator->uuid = creatorUuid;
}
