/*
 * Checks reading colours from hex text, writing them back and turning them gray.
 */
#include "patterns/colors/HexColor.h"

#include "patterns/document/PatternDocument.h"

#include <gtest/gtest.h>

TEST(HexColor, ReadsSixAndEightDigits)
{
    // Eight digits end with the alpha: "80FF8800" is red 80, green FF, blue 88 and alpha 00, hence
    // 0x0080FF88. Signs, prefixes and full-width digits fail even at six characters.
    const struct {
        const char *text;
        std::optional<QRgb> color;
    } cases[] = {
        {"#FF8800", 0xFFFF8800},   {"ff8800", 0xFFFF8800},   {" ff8800 ", 0xFFFF8800},       {"##FF8800", 0xFFFF8800},
        {"#FF000080", 0x80FF0000}, {"80FF8800", 0x0080FF88}, {"#F80", std::nullopt},         {"#GG8800", std::nullopt},
        {"+12345", std::nullopt},  {"0x1234", std::nullopt}, {"１２３４５６", std::nullopt}, {"", std::nullopt},
        {"::::::", std::nullopt},
    };
    for (const auto &[text, color] : cases)
        EXPECT_EQ(parseHexColor(text), color) << text;
}

TEST(HexColor, WritesSixDigits)
{
    EXPECT_EQ(hexOf(0x800A0bFF), "#0A0BFF");
    EXPECT_EQ(colorOf({"A1", "0a0bff"}), 0xFF0A0BFF);
    EXPECT_EQ(colorOf({"A1", "red"}), neutralColor);
}

TEST(HexColor, TurnsGray)
{
    // Red 255 weighs about 0.299, giving 76 or 0x4C; the result is opaque.
    EXPECT_EQ(grayOfColor(0x00FF0000), 0xFF4C4C4C);
    EXPECT_EQ(grayOfColor(0xFFFFFFFF), 0xFFFFFFFF);
}
