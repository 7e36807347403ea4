/*
 * Checks how the colors of a picture are counted and how a color gets its name. Each case stacks
 * small layers on a canvas of 10 by 1 cells and compares the count, written as one line of text.
 * The names are checked at the values where one turns into the next.
 */
#include "editor/statistics/SeenColors.h"

#include "editor/statistics/ColorNames.h"
#include "patterns/colors/HexColor.h"

#include <gtest/gtest.h>

// R1 and R2 are the same red, once written without the sign and in small letters, so only their
// codes tell them apart.
static const QList<PixelColor> palette{{"R1", "ff0000"}, {"R2", "#FF0000"}, {"G1", "#00FF00"}};

// Fills the first cells of the top row, so layers made here overlap from the left.
static EditorLayer layerWith(CellColor cell, int count)
{
    EditorLayer layer;
    for (int x = 0; x < count; ++x)
        layer.pixels.set(x, 0, cell);
    return layer;
}

static QString counted(const QList<EditorLayer> &layers)
{
    QStringList colors;
    for (const SeenColor &color : seenColors(layers, {10, 1}, palette))
        colors += QString("%1 %2 %3").arg(color.code).arg(color.count).arg(hexOf(color.color));
    return colors.join(", ");
}

TEST(SeenColors, CountsWhatTheFinishedPictureShows)
{
    const EditorLayer red = layerWith(CellColor(palette[0]), 10);
    const EditorLayer green = layerWith(CellColor(palette[2]), 4);
    EditorLayer hidden = green;
    hidden.isVisible = false;
    EditorLayer moved = green;
    // Its four cells then lie at 8 to 11, and the canvas ends at 9.
    moved.offsetX = 8;
    EditorLayer locked = green;
    locked.isLocked = true;
    EditorLayer faint = green;
    faint.opacity = 0.5;
    // Later layers cover earlier ones: four green cells over ten red ones leave six, while red on
    // top hides the green altogether.
    const struct {
        QList<EditorLayer> layers;
        const char *seen;
    } cases[] = {
        {{}, ""},
        {{red}, "R1 10 #FF0000"},
        {{red, green}, "R1 6 #FF0000, G1 4 #00FF00"},
        {{green, red}, "R1 10 #FF0000"},
        {{red, hidden}, "R1 10 #FF0000"},
        {{red, moved}, "R1 8 #FF0000, G1 2 #00FF00"}, // the other two lie beside the canvas
        {{red, locked}, "R1 6 #FF0000, G1 4 #00FF00"},
        {{red, faint}, "R1 6 #FF0000, G1 4 #00FF00"},
        // Beads of the same look are still others; paint without a code counts for the first of them.
        {{red, layerWith(CellColor(palette[1]), 3)}, "R1 7 #FF0000, R2 3 #FF0000"},
        {{red, layerWith(0xFFFF0000, 3)}, "R1 10 #FF0000"},
        {{layerWith(0xFF123456, 3)}, " 3 #123456"},
        {{red, layerWith(CellColor(StoredValue{"#12345600", 0x00123456}), 3)}, "R1 10 #FF0000"},
    };
    for (const auto &[layers, seen] : cases)
        EXPECT_EQ(counted(layers).toStdString(), seen);
}

TEST(ColorNames, TellWhatAColorLooksLike)
{
    // The reds are close calls as well: 0xF0003C has a hue of 345 degrees and is still red,
    // 0xFF0040 lies just below and is pink, and 0xF03C00 at 15 is already orange.
    const struct {
        QRgb color;
        const char *key;
    } cases[] = {
        {0xFFFFFF, "colorWhite"},     {0xF1F1F1, "colorWhite"},    {0x131313, "colorBlack"}, {0xB2B2B2, "colorGray"},
        {0xB3B3B3, "colorLightGray"}, {0x666666, "colorDarkGray"}, // their lightness is 0.698, 0.702 and exactly 0.4
        {0xFF0000, "colorRed"},       {0xF0003C, "colorRed"},      {0xFF0040, "colorPink"},  {0xF03C00, "colorOrange"},
        {0xFFFF00, "colorYellow"},    {0x00FF00, "colorGreen"},    {0x00FFFF, "colorCyan"},  {0x0000FF, "colorBlue"},
        {0x8000FF, "colorPurple"},    {0xFF00FF, "colorPink"},
    };
    for (const auto &[color, key] : cases)
        EXPECT_EQ(colorNameKey(color).toStdString(), key) << std::hex << color;
}
