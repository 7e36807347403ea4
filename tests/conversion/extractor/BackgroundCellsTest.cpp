#include "conversion/extractor/BackgroundCells.h"
#include "DrawnGrid.h"

#include <gtest/gtest.h>

namespace {

const PreparedPalette &colors()
{
    static const PreparedPalette palette({
        // A wall on which the light falls from above.
        {"a", "#E6E6E6"},
        {"b", "#DEDEDE"},
        {"c", "#D6D6D6"},
        {"d", "#CECECE"},
        {"e", "#C6C6C6"},
        {"s", "#E0A080"}, // skin
        {"m", "#DEC8BE"}, // where skin and wall meet
        {"k", "#202028"}, // a jacket
        {"r", "#C02020"},
    });
    return palette;
}

std::string withoutBackground(const QString &drawing)
{
    const std::vector<bool> background = findBackground(cellsOf(drawing, colors()));
    IndexGrid beads = beadsOf(drawing, colors());
    for (int place = 0; place < beads.count(); ++place) {
        if (background[place])
            beads[place] = -1;
    }
    return drawingOf(beads, colors());
}

} // namespace

TEST(BackgroundCells, IsThePlainGroundThatTouchesTheEdges)
{
    const struct {
        const char *before, *after;
    } cases[] = {
        {"aaaaa/arrra/araka/arrra/aaaaa", "...../.rrr./.rak./.rrr./....."}, // what the subject encloses stays
        {"aaaaaa/aassaa/bbssbb/ckkkkc/kkkkkk/kkkkkk", "....../..ss../..ss../.kkkk./kkkkkk/kkkkkk"}, // so does a jacket
        {"aaaaa/bbsbb/ccscc/ddsdd/eeeee", "...../..s../..s../..s../....."},
        {"aassaa/aassaa/aassaa/aassaa", "..ss../..ss../..ss../..ss.."}, // a head that reaches the upper edge
        {"aaaaa/amsma/amsma/aaaaa", "...../..s../..s../....."},
        {"arkar/kssrk/rsska/akrak", "arkar/kssrk/rsska/akrak"}, // nothing is plain
        {"arkar/kssrk/kkska/kkksk/kkkrk", "arkar/kssrk/kkska/kkksk/kkkrk"},
        {"...../.ara./.aka./.....", "...../.ara./.aka./....."}, // cut out already
        {"kkkaaa/krkaaa/kkkrrr/aaaaaa/rrrrrr", "kkkaaa/krkaaa/kkkrrr/aaaaaa/rrrrrr"}, // the field of a flag
        {"aaaa/bbbb/cccc", "aaaa/bbbb/cccc"}, // nothing would be left
    };
    for (const auto &[before, after] : cases)
        EXPECT_EQ(withoutBackground(before), after) << before;
}

TEST(BackgroundCells, LeavesNoCrumbs)
{
    const QString wall = QString("a").repeated(30);
    const QString face = "aaaaa" + QString("s").repeated(20) + "aaaaa";
    QStringList rows = QStringList(4, wall) + QStringList(22, face) + QStringList(4, wall);
    rows[1][3] = 'c'; // a stain on the wall
    rows[1][20] = 'r'; // a balloon
    QStringList left = QStringList(4, QString(".").repeated(30));
    left[1][20] = 'r';
    EXPECT_EQ(withoutBackground(rows.join('/')).substr(0, 4 * 31), (left.join('/') + '/').toStdString());
}
