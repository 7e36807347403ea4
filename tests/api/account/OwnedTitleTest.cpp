/*
 * Checks how an owned title is completed from the fields around it.
 */
#include "api/account/OwnedTitle.h"

#include <QJsonDocument>
#include <gtest/gtest.h>

static OwnedTitle read(const char *json) { return readRecord<OwnedTitle>(QJsonDocument::fromJson(json).object()); }

TEST(OwnedTitle, GathersWhatIsSaidAboutTheTitle)
{
    const OwnedTitle owned = read(R"({"id": 5, "title_id": 12, "unlock_time": "2024-04-01T08:00:00Z",
                                      "title_name": "Own", "title": {"id": 0, "title_name": "General", "rarity": 2}})");
    // The nested id of 0 gives way to `title_id`, and the outer name wins over "General"; only the
    // rarity comes from inside.
    EXPECT_EQ(owned, (OwnedTitle{5, 12, {.id = 12, .titleName = "Own", .rarity = TitleRarity::rare}}));
    EXPECT_EQ(read(R"({"titleId": 12, "unlockTime": "2024-04-01T08:00:00Z"})").title.id, 12);
}
