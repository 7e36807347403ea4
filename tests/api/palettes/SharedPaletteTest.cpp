/*
 * Reads palettes from JSON and checks how much variety the reading accepts: marks may be booleans,
 * numbers or text, and a colour may come under one of three names.
 */
#include "api/palettes/SharedPalette.h"

#include <gtest/gtest.h>

TEST(SharedPalette, TakesMarksInEveryFormThatServersSend)
{
    const QList<std::pair<QJsonValue, bool>> marks{{true, true},   {2, true},  {"1", true},  {"True", true},
                                                   {false, false}, {0, false}, {"0", false}, {"yes", false},
                                                   {"", false},    {{}, false}};
    for (const auto &[mark, isSet] : marks) {
        const auto palette = readRecord<SharedPalette>({{"id", 7}, {"isShared", mark}, {"is_owner", mark}});
        EXPECT_EQ(palette.isShared, isSet) << mark.toVariant().toString().toStdString();
        EXPECT_EQ(palette.isOwner, isSet);
    }
}

TEST(SharedPalette, FindsItsColoursUnderEveryName)
{
    // B has both "hex" and "color" and ends as #000002, C has "color" and "hexColor" and ends as
    // #000003, so the later name wins. A shows that a missing # is added.
    const QJsonArray colors{QJsonObject{{"code", "A"}, {"hex", "000001"}},
                            QJsonObject{{"code", "B"}, {"hex", "#000001"}, {"color", "#000002"}},
                            QJsonObject{{"code", "C"}, {"color", "#000002"}, {"hexColor", "#000003"}}};
    const auto palette = readRecord<SharedPalette>({{"id", 7}, {"colors", colors}});
    EXPECT_EQ(palette.colors, (QList<SharedPaletteColor>{{"A", "#000001"}, {"B", "#000002"}, {"C", "#000003"}}));
}
