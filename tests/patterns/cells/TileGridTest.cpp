/*
 * Checks that comparing a grid with its changed copy names the one tile around the changed cell,
 * in either order, and that putting the old value back leaves no difference.
 */
#include "patterns/cells/TileGrid.h"

#include <gtest/gtest.h>

using Grid = TileGrid<quint32>;

TEST(TileGrid, KnowsWhereACopyWasChanged)
{
    Grid original;
    for (int i = -300; i <= 300; i += 10)
        original.set(i, i, 1);
    for (const QPoint cell : {QPoint(0, 0), {-1, -1}, {127, 127}, {128, 0}, {-129, 5}, {4000, -4000}}) {
        SCOPED_TRACE(QString("%1, %2").arg(cell.x()).arg(cell.y()).toStdString());
        Grid copy = original;
        // If this write reached the original through tiles that both share, the comparison below
        // would find nothing.
        copy.set(cell.x(), cell.y(), 7);
        const QList<TilePosition> changed{TilePosition::ofCell(cell.x(), cell.y())};
        EXPECT_EQ(Grid::tilesThatDiffer(original, copy), changed);
        EXPECT_EQ(Grid::tilesThatDiffer(copy, original), changed);
        EXPECT_EQ(copy.tiles().size(), copy.tileCount());
        EXPECT_EQ(copy.at(cell.x(), cell.y()), 7);

        copy.set(cell.x(), cell.y(), original.at(cell.x(), cell.y()));
        EXPECT_TRUE(Grid::tilesThatDiffer(original, copy).isEmpty()); // an empty tile is as good as none
    }
}
