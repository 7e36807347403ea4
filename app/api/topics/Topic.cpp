#include "Topic.h"

LooseTruth FieldForm<LooseTruth>::read(const QJsonValue &json)
{
    const QString text = json.toString().trimmed().toLower();
    return {json.toBool() || json.toDouble() != 0 || text == "1" || text == "true"};
}

QStringList Topic::pictures() const
{
    QStringList all{coverUrl};
    for (const TopicArtwork &artwork : artworks)
        all += artwork.picture();
    all += examplePicUrls;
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
