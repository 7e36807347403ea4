/*
 * Fills the record from the nested parts of the server's answer, and tells a missing reward from
 * one of 0.
 */
#include "SuggestionMeta.h"

static std::optional<int> figureIn(const QJsonValue &json)
{
    // Only a JSON number counts: 0 stays 0, while the text "5" gives nothing, like a missing
    // entry.
    return json.isDouble() ? std::optional(json.toInt()) : std::nullopt;
}

void SuggestionMeta::finishReading(const QJsonObject &json)
{
    for (const QJsonValue category : json["categories"].toArray()) {
        if (category.isObject())
            categories += category["value"].toInt();
    }
    const QJsonValue rewards = json["rewards"];
    submitReward = figureIn(rewards["submit"]);
    smallReward = figureIn(rewards["adoptTiers"]["1"]);
    greatReward = figureIn(rewards["adoptTiers"]["3"]);
    shipReward = figureIn(rewards["ship"]);
    myTotal = json["my"]["total"].toInt();
    myAdopted = json["my"]["adopted"].toInt();
}
