#include "SuggestionMeta.h"

void SuggestionMeta::finishReading(const QJsonObject &json)
{
    for (const QJsonValue category : json["categories"].toArray()) {
        if (category.isObject())
            categories += category["value"].toInt();
    }
    const QJsonValue rewards = json["rewards"];
    submitReward = rewards["submit"].toInt();
    smallReward = rewards["adoptTiers"]["1"].toInt();
    greatReward = rewards["adoptTiers"]["3"].toInt();
    shipReward = rewards["ship"].toInt();
    myTotal = json["my"]["total"].toInt();
    myAdopted = json["my"]["adopted"].toInt();
}
