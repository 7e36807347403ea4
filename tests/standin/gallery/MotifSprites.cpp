/*
 * Turns letter grids into small pictures, coloured by a paint and varied by a coat. The lists of
 * names follow the order of the tables that drawMotif reads, so a caller picks a place in each
 * list and hands over the three numbers. Moving an entry of a table therefore changes what a
 * number draws.
 */
#include "MotifSprites.h"

#include <QColor>

namespace standin {

namespace {

// In the grids, a takes main, b takes light and c takes accent. The outline, k, has one dark
// colour for all paints.
struct Paint {
    MotifName name;
    QColor main;
    QColor light;
    QColor accent;
};

} // namespace

/// The left halves. The right ones mirror them.
static const QList<std::pair<MotifName, QStringList>> creatures{
    {{"小猫", "cat"},
     {"..k.....", ".kak....", ".kaakkkk", "kaaaaaaa", "kaaaaaaa", "kaakkaaa", "kaakkaaa", "kaaaaaac", "kaccaaak",
      ".kaaaaaa", "..kkaaaa", "....kkkk"}},
    {{"小熊", "bear"},
     {".kkk....", "kaaakkkk", "kabaaaaa", "kaaaaaaa", ".kaakaaa", ".kaakaaa", ".kaaabbb", ".kcaabkk", ".kaaabbb",
      "..kaaaab", "...kkaaa", ".....kkk"}},
    {{"兔子", "rabbit"},
     {"...kk...", "..kabk..", "..kabk..", "..kabk..", "..kaakkk", ".kaaaaaa", "kaaaaaaa", "kaakkaaa", "kaakkaaa",
      "kacaaaab", ".kaaaaak", "..kkaaaa", "....kkkk"}},
    {{"蘑菇", "mushroom"},
     {".....kkk", "...kkaaa", "..kaaaab", ".kabbaab", "kaabbaaa", "kaaaaaaa", "kkkkkkkk", "..kbbbbb", "..kbkbbb",
      "..kbbbbk", "...kbbbb", "....kkkk"}},
    {{"幽灵", "ghost"},
     {"....kkkk", "..kkaaaa", ".kaaaaaa", ".kaakkaa", ".kaakkaa", ".kcaaaaa", ".kaaaaak", ".kaaaaaa", ".kaaaaaa",
      ".kaakaaa", ".kkk.kka", "......kk"}},
    {{"爱心", "heart"},
     {"..kkk...", ".kaaakk.", "kabbaaak", "kabaaaaa", "kaaaaaaa", ".kaaaaaa", "..kaaaaa", "...kaaaa", "....kaaa",
      ".....kaa", "......ka", ".......k"}},
    {{"小花", "flower"},
     {".....kkk", "....kaaa", ".kkkkaaa", "kaaaakaa", "kaaaakbb", "kaaakbbb", ".kkkkbbb", "..kaakbb", "..kaaakk",
      "...kkkkc", "......kc", "...kkkkc", "..kccckc", "...kkkcc", "......kc"}},
    {{"纸杯蛋糕", "cupcake"},
     {".......k", "......kc", "....kkkc", "..kkaaaa", ".kaaabaa", "kaabaaaa", "kaaaaaba", "kkkkkkkk", ".kbbkbbk",
      ".kbbkbbk", "..kbkbbk", "..kkkkkk"}},
    {{"星星", "star"},
     {".......k", "......ka", "......ka", ".....kaa", "kkkkkkaa", "kabaaaaa", ".kaaaaaa", "..kaakaa", "..kaakaa",
      "..kaaaak", ".kaaaaaa", ".kaaaakk", "kaakkk..", "kkk....."}},
};

static const QList<Paint> paints{
    {{"红色", "red"}, 0xe5484d, 0xffd0c8, 0x4fb36b},    {{"橙色", "orange"}, 0xff9a52, 0xfff0d8, 0xe5605a},
    {{"黄色", "yellow"}, 0xffd45c, 0xfff8dc, 0xf08a4a}, {{"绿色", "green"}, 0x6cc27a, 0xe2f6d8, 0xf59ab5},
    {{"蓝色", "blue"}, 0x62b0f4, 0xe0f2ff, 0xffcb45},   {{"紫色", "purple"}, 0xb08be6, 0xf0e4ff, 0xffa8c0},
    {{"粉色", "pink"}, 0xf9adc4, 0xfff0f4, 0xe5605a},   {{"棕色", "brown"}, 0xa87655, 0xf2dfc8, 0xf59ab5},
};

static QList<MotifName> namesIn(const auto &list, const auto &name)
{
    QList<MotifName> names;
    for (const auto &entry : list)
        names += std::invoke(name, entry);
    return names;
}

const QList<MotifName> &motifCreatures()
{
    // Built on the first call from a static table of this file, so it must not be called while the
    // statics of other files are still being set up.
    static const QList<MotifName> names = namesIn(creatures, [](const auto &creature) { return creature.first; });
    return names;
}

const QList<MotifName> &motifColors()
{
    static const QList<MotifName> names = namesIn(paints, &Paint::name);
    return names;
}

const QList<MotifName> &motifCoats()
{
    // drawMotif compares the English words, so a change to one of them is needed there too. The
    // Chinese ones play no part in the drawing.
    static const QList<MotifName> names{{"", ""},           {"斑点", "spots"}, {"条纹", "stripes"},
                                        {"渐变", "shaded"}, {"大号", "large"}, {"带底色", "with background"}};
    return names;
}

QImage drawMotif(int creature, int color, int coat)
{
    // Nothing checks the three numbers: they must be places in their lists.
    const QStringList &rows = creatures[creature].second;
    const Paint &paint = paints[color];
    const QString coatName = motifCoats()[coat].english;
    // The first row sets the width, so all rows of a creature need the same length. Eight letters
    // give 16 pixels.
    const int width = int(rows.first().size()) * 2;
    QImage image(width, int(rows.size()), QImage::Format_ARGB32);
    image.fill(coatName == "with background" ? paint.accent.lighter(150) : QColor(Qt::transparent));
    for (int y = 0; y < image.height(); ++y) {
        for (int x = 0; x < width; ++x) {
            // Past the middle the letters are read backwards: at width 16, x = 8 reads letter 7
            // and x = 15 reads letter 0.
            const QChar letter = rows[y][std::min(x, width - 1 - x)];
            if (letter == '.')
                continue;
            QColor cell = letter == 'k' ? QColor(0x2f2b2f)
                : letter == 'b'         ? paint.light
                : letter == 'c'         ? paint.accent
                                        : paint.main;
            // This counts with the unmirrored x, so the spots differ between the halves. In row 3
            // of the cat, x = 5 gives 34 % 11 = 1, a spot, but its mirror x = 10 gives 59 % 11 =
            // 4, none.
            if (letter == 'a' && coatName == "spots" && (x * 5 + y * 3) % 11 < 2)
                cell = paint.light;
            if (letter == 'a' && coatName == "stripes" && y % 3 == 0)
                cell = paint.main.darker(125);
            // With 12 rows these are rows 7 to 11.
            if (letter == 'a' && coatName == "shaded" && y > image.height() / 2)
                cell = paint.main.darker(115);
            image.setPixelColor(x, y, cell);
        }
    }
    // Doubles both sides without smoothing, so 16 by 12 becomes 32 by 24 and a cell covers four
    // pixels.
    return coatName == "large" ? image.scaled(image.size() * 2) : image;
}

} // namespace standin
