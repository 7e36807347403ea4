#include "patterns/colors/HexColor.h"

#include "patterns/document/PatternDocument.h"

#include <gtest/gtest.h>

TEST(HexColor, ReadsBothOrders)
{
    const struct {
        const char *text;
        std::optional<QRgb> alphaFirst, alphaLast;
    } cases[] = {
        {"#FF8800", 0xFFFF8800, 0xFFFF8800},          {"ff8800", 0xFFFF8800, 0xFFFF8800},
        {"80FF8800", 0x80FF8800, 0x0080FF88},         {"#FF000080", 0xFF000080, 0x80FF0000},
        {" ff8800 ", 0xFFFF8800, std::nullopt},       {"##FF8800", 0xFFFF8800, std::nullopt},
        {"#F80", std::nullopt, std::nullopt},         {"#GG8800", std::nullopt, std::nullopt},
        {"+12345", std::nullopt, std::nullopt},       {"0x1234", std::nullopt, std::nullopt},
        {"１２３４５６", std::nullopt, std::nullopt}, {"", std::nullopt, std::nullopt},
        {"::::::", std::nullopt, std::nullopt},
    };
    for (const auto &[text, alphaFirst, alphaLast] : cases) {
        EXPECT_EQ(parseHexColor(text), alphaFirst) << text;
        EXPECT_EQ(hexToRgba(text), alphaLast) << text;
    }
}

TEST(HexColor, WritesSixDigits)
{
    EXPECT_EQ(hexOf(0x800A0bFF), "#0A0BFF");
    EXPECT_EQ(colorOf({"A1", "0a0bff"}), 0xFF0A0BFF);
    EXPECT_EQ(colorOf({"A1", "red"}), neutralColor);
}

TEST(HexColor, TurnsGray)
{
    EXPECT_EQ(grayOfColor(0x00FF0000), 0xFF4C4C4C);
    EXPECT_EQ(grayOfColor(0xFFFFFFFF), 0xFFFFFFFF);
}
