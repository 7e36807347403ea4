/*
 * Gives the grid beads, a width and a stretch to look at, then reads back which beads have a cell
 * and where. The tests cover the order and titles of the series, the number of columns, the reuse
 * of a few cells while scrolling, and the way from line to line. Most of them go through shown(),
 * which also fails if two beads share a place.
 */
#include "warehouse/grid/BeadGridCells.h"

#include <QSet>
#include <gtest/gtest.h>

namespace {

// The series is taken from the code, less any 9 in it. The first test expects the bead "9" under
// the title "#".
QList<BeadItem> beadsOf(const QStringList &codes)
{
    QList<BeadItem> beads;
    for (const QString &code : codes) {
        BeadItem bead;
        bead.code = code;
        bead.series = beadSeries(code).remove('9');
        beads += bead;
    }
    return beads;
}

/// The beads that have a cell, by their places.
QMap<std::pair<double, double>, QString> shown(const BeadGridCells &cells)
{
    QMap<std::pair<double, double>, QString> shown;
    for (int row = 0; row < cells.rowCount(); ++row) {
        const auto value = [&](const char *role) { return cells.data(cells.index(row), cells.roleNames().key(role)); };
        // A negative number marks a cell that holds no bead at present. Such cells stay in the
        // model, so rowCount() may exceed the beads shown.
        if (value("number").toInt() < 0)
            continue;
        const QPointF place = value("place").toPointF();
        EXPECT_FALSE(shown.contains({place.y(), place.x()})) << "two beads lie on each other";
        // With y before x in the key, the map runs line by line from left to right, so values()
        // lists the beads in reading order.
        shown.insert({place.y(), place.x()}, value("bead").value<BeadItem>().code);
    }
    return shown;
}

} // namespace

TEST(BeadGridCells, StandBelowTheirSeriesInOrder)
{
    BeadGridCells cells;
    cells.setWidth(328);
    cells.look(0, 2000);
    cells.setBeads(beadsOf({"P1", "A2", "9", "A10", "A1"}), beadFinishes("mard"));
    EXPECT_EQ(shown(cells).values(), (QStringList{"9", "A1", "A10", "A2", "P1"}));
    QStringList titles;
    for (const QVariant &each : cells.series()) {
        const auto series = each.value<GridSeries>();
        // Series, number of its colours and finish in one word: "A3" is the series A with three
        // colours and no finish.
        titles += series.series + QString::number(series.colorsOfSeries) + series.finish;
    }
    EXPECT_EQ(titles, (QStringList{"#1", "A3", "P1beadFinishPearl"}));
}

TEST(BeadGridCells, HasAsManyColumnsAsThereIsRoomFor)
{
    QStringList codes;
    // 30 beads of one series fill the first line even at 12 columns; a line cut short would give
    // too low a count.
    for (int i = 10; i < 40; ++i)
        codes += "A" + QString::number(i);
    BeadGridCells cells;
    cells.setBeads(beadsOf(codes), {});
    cells.look(0, 2000);
    for (const auto &[width, columns] :
         {std::pair(320, 6), {679, 6}, {680, 8}, {899, 8}, {900, 10}, {1060, 10}, {1100, 12}}) {
        cells.setWidth(width);
        const auto places = shown(cells).keys();
        EXPECT_EQ(std::ranges::count(places, places.first().first, &std::pair<double, double>::first), columns)
            << width;
        EXPECT_LE(places[columns - 1].second + cells.cellSize(), width);
    }
}

TEST(BeadGridCells, ShowsEveryBeadThatIsSeenWithFewCells)
{
    QStringList codes;
    // The letter changes with each number: A000, B001, up to Z025, then A026. Each of the 26
    // letters gets 38 or 39 beads.
    for (int i = 0; i < 999; ++i)
        codes += QString("%1%2").arg(QChar('A' + i % 26)).arg(i, 3, 10, QChar('0'));
    BeadGridCells cells;
    cells.setWidth(700);
    cells.setBeads(beadsOf(codes), {});
    // A view this high gives every bead a cell, and so the full list of places against which the
    // grid with few cells is compared.
    cells.look(0, 1e6);
    const auto all = shown(cells);
    ASSERT_EQ(all.size(), 999);

    BeadGridCells few;
    few.setWidth(700);
    few.setBeads(beadsOf(codes), {});
    few.look(0, 600);
    few.look(0, 600);
    const int count = few.rowCount();
    EXPECT_LT(count, 120);
    for (double top = 0; top < few.height(); top += 37) {
        few.look(top, 600);
        const auto seen = shown(few);
        for (const auto &[place, code] : all.asKeyValueRange()) {
            // A bead counts as seen as soon as a part of it is in view. If it has no cell, value()
            // returns an empty string and the comparison fails.
            if (place.first + few.cellSize() > top && place.first < top + 600)
                ASSERT_EQ(seen.value(place), code) << top;
        }
        const QVariantList titles = few.property("titles").toList();
        for (const QVariant &series : few.series()) {
            const double place = series.value<GridSeries>().top;
            if (place + BeadGridCells::titleHeight > top && place < top + 600)
                ASSERT_TRUE(titles.contains(series)) << top;
        }
    }
    EXPECT_EQ(few.rowCount(), count) << "none is built while one scrolls";
}

TEST(BeadGridCells, LeadsToTheNearestBeadOfTheNextLine)
{
    BeadGridCells cells; // two lines of A, one of B
    cells.setWidth(320);
    cells.setBeads(beadsOf({"A0", "A1", "A2", "A3", "A4", "A5", "A6", "A7", "B0", "B1", "B2", "B3"}), {});
    struct Way {
        int from, step, to;
    };
    // Six columns put A0 to A5 at 0 to 5, A6 and A7 at 6 and 7, and B0 to B3 at 8 to 11. From 5
    // down, the short line has nothing below, so its last bead, 7, is nearest. With no further
    // line, 3 and 9 stay where they are.
    for (const auto &[from, step, to] :
         {Way{1, 1, 7}, {5, 1, 7}, {7, 1, 9}, {11, -1, 7}, {8, -1, 6}, {7, -1, 1}, {3, -1, 3}, {9, 1, 9}})
        EXPECT_EQ(cells.nearestInLine(from, step), to) << from << " by " << step;
}
