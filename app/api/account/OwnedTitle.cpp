/*
 * Builds the title of an owned entry from two layers of JSON, the nested title object and the
 * fields beside it, and fills in missing ids.
 */
#include "OwnedTitle.h"

/// Speaks of the ownership, not of the title.
static bool isOfEntry(const QString &key)
{
    static const QStringList keys{"id",          "title",      "user_uuid",   "userUuid",   "title_id",  "titleId",
                                  "unlock_time", "unlockTime", "expire_time", "expireTime", "is_delete", "isDelete"};
    return keys.contains(key);
}

void OwnedTitle::finishReading(const QJsonObject &json)
{
    QJsonObject merged = json["title"].toObject();
    for (auto entry = json.begin(); entry != json.end(); ++entry) {
        if (!isOfEntry(entry.key()))
            merged[entry.key()] = entry.value();
    }
    title = readRecord<UserTitle>(merged);
    // Ids fall back on each other in this order: with only titleId 7 given, title.id becomes 7 and
    // then id as well.
    if (title.id == 0)
        title.id = titleId;
    if (id == 0)
        id = title.id;
}
