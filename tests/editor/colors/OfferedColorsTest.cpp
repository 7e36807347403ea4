/*
 * Tests the list of colours offered to the user: first the palette of the document, then the rest
 * of the active brand. The list is built from QML around a Drawing and draws on shared objects as
 * well: the brand and its stock from the InventoryController, order and filters from the
 * ColorFilter, and stored beads from the Database. Tests change one of these and read the rows
 * back through the model's roles. Usage is counted with some delay, so such checks wait instead of
 * comparing at once.
 */
#include "editor/colors/OfferedColors.h"

#include "beads/inventory/InventoryController.h"
#include "beads/systems/CustomColorSystems.h"
#include "canvas/tools/ToolBox.h"
#include "editor/colors/ColorFilter.h"
#include "store/database/Database.h"
#include "support/Await.h"
#include "support/BeadItem.h"
#include "support/TestView.h"

#include <QSemaphore>
#include <gtest/gtest.h>

namespace {

// The loader stays inactive until the fixture sets isReady, because the list should be built only
// once the database is ready.
const QByteArray page = R"(
    import Tessellane.Canvas
    import Tessellane.Editor

    Item {
        property alias isReady: loader.active
        property alias colors: loader.item
        Drawing { id: canvas; objectName: "drawing" }
        Loader { id: loader; active: false; sourceComponent: OfferedColors { drawing: canvas } }
    })";

// BA1 contains A1, and C3 has A1 in its value, so a search that matches the wrong thing shows up.
const QList<PixelColor> brandColors{
    {"A1", "#FF0000"}, {"A2", "#00FF00"}, {"B1", "#0000FF"}, {"BA1", "#FFFF00"}, {"C3", "#A10000"}};

/// The user works with a brand of five colours, of which the document has two.
class Offered : public testing::Test {
protected:
    Offered()
    {
        const CustomColorSystem system = newCustomColorSystem(brandColors, "Mine");
        await(view.shared<Database>().initialize());
        await(view.shared<CustomColorSystems>().addCustomColorSystem(system));
        brand = customBrand(system.id, system.name);
        await(view.shared<InventoryController>().switchBrand(brand, brandColors, {}));
        // The reverse of the brand's order, so the rows tell whether the palette or the brand
        // decides.
        drawing.setColors({brandColors[1], brandColors[0]});
    }

    QString codes() const
    {
        QStringList codes;
        for (int row = 0; row < colors.rowCount(); ++row)
            codes += text(row, "code");
        return codes.join(' ');
    }
    QString text(int row, const QByteArray &role) const
    {
        // Looks the role up by its name, as QML would do it.
        return colors.data(colors.index(row), colors.roleNames().key(role)).toString();
    }

    // Runs while the members are initialised, before the constructor's body, and so has to prepare
    // the database itself. It needs view, which is declared first.
    OfferedColors &makeColors()
    {
        await(view.shared<Database>().initialize());
        view.root()->setProperty("isReady", true);
        return *view.root()->property("colors").value<OfferedColors *>();
    }

    TestView view{page};
    Drawing &drawing = *view.root()->findChild<Drawing *>("drawing");
    OfferedColors &colors = makeColors();
    BeadBrand brand;
};

// Fills rows of 200 cells from the top left: 1501 cells are seven full rows and one cell more.
EditorLayer layerWith(QRgb color, int count)
{
    EditorLayer layer;
    for (int cell = 0; cell < count; ++cell)
        layer.pixels.set(cell % 200, cell / 200, color);
    return layer;
}

} // namespace

TEST_F(Offered, ThePaletteComesFirstAndWhatIsTakenJoinsItWithoutMoving)
{
    EXPECT_EQ(codes(), "A2 A1 B1 BA1 C3");
    EXPECT_EQ(colors.take(3), (QVariantMap{{"code", "BA1"}, {"color", QColor("#FFFF00")}}));
    EXPECT_EQ(codes(), "A2 A1 B1 BA1 C3") << "a double click must not take the neighbour";
    // The document's palette is now A2 A1 BA1, although the list still shows BA1 in its old row.
    EXPECT_EQ(drawing.colors().last(), brandColors[3]);
    colors.move(3, 0);
    // The rows run from 0 to 4, so this move and the next are out of range and change nothing.
    colors.move(-1, 2);
    colors.move(1, 5);
    EXPECT_EQ(codes(), "BA1 A2 A1 B1 C3");

    drawing.setColors({{"X", "#123456"}});
    EXPECT_EQ(codes(), "X") << "a document with colours from elsewhere keeps to its own";
}

TEST_F(Offered, TheSearchLooksOnlyAtCodes)
{
    const struct {
        const char *query;
        const char *found;
        // A row counts as meant if its code is exactly the query or if it is the only one found.
        // So a1 means A1 although BA1 is found too, while a finds three and means none, which is
        // -1.
        int meant; // which Enter takes
    } cases[] = {{"a1", "A1 BA1", 0},    {" B1 ", "B1", 0}, {"  ", "A2 A1 B1 BA1 C3", -1},
                 {"a", "A2 A1 BA1", -1}, {"c", "C3", 0},    {"FF", "", -1}};
    for (const auto &[query, found, meant] : cases) {
        colors.setQuery(query);
        EXPECT_EQ(codes(), found) << query;
        EXPECT_EQ(colors.foundRow(), meant) << query;
        // The total leaves the search out of account.
        EXPECT_EQ(colors.total(), 5);
    }
}

TEST_F(Offered, ColorsCanBeFilteredAndOrderedByTheirUse)
{
    drawing.open({200, 200}, {layerWith(0xFFFF0000, 12600), layerWith(0xFFFFFF00, 1501), layerWith(0xFF0000FF, 1)});
    ColorFilter &filter = view.shared<ColorFilter>();
    filter.change({{"order", "usage"}});
    // A2 and C3 are both unused and keep the order they had.
    EXPECT_TRUE(view.waitUntil([&] { return codes() == "A1 BA1 B1 A2 C3"; })) << codes().toStdString();
    filter.change({{"onlyUsed", true}});
    EXPECT_EQ(codes(), "A1 BA1 B1");
    EXPECT_EQ(colors.total(), 3);
    // Long counts are rounded, 12600 to 13k, but 1501 is still written out here; the short form
    // already turns it into 1.5k.
    EXPECT_EQ(text(0, "usage") + ' ' + text(1, "usage") + ' ' + text(2, "usage"), "13k 1501 1");
    EXPECT_EQ(text(0, "shortUsage") + ' ' + text(1, "shortUsage"), "13k 1.5k");

    drawing.setActiveLayerIndex(2);
    // Paints over the only blue cell, so B1 drops out and A2 comes in with one cell.
    drawing.changeActiveLayer([](EditorLayer &layer) { layer.pixels.set(0, 0, 0xFF00FF00); });
    EXPECT_TRUE(view.waitUntil([&] { return codes() == "A1 BA1 A2"; }));
    filter.reset();
    EXPECT_EQ(codes(), "A2 A1 B1 BA1 C3");
}

TEST_F(Offered, HiddenAndCoveredCellsCountToo)
{
    EditorLayer hidden = layerWith(0xFF00FF00, 8);
    hidden.isVisible = false;
    drawing.open({10, 1}, {layerWith(0xFF00FF00, 7), layerWith(0xFFFF0000, 10), hidden});
    const auto usages = [&] { return text(0, "usage") + ' ' + text(1, "usage"); };
    // A2 has 7 cells covered by the red layer and 8 in the hidden one, 15 in all.
    EXPECT_TRUE(view.waitUntil([&] { return usages() == "15 10"; })) << usages().toStdString();
}

TEST_F(Offered, CodesThatLookTheSameAreCountedApart)
{
    const QList<PixelColor> twins{{"X1", "#FF0000"}, {"X2", "#FF0000"}};
    EditorLayer layer;
    layer.pixels.set(0, 0, CellColor(twins[0]));
    layer.pixels.set(1, 0, CellColor(twins[1]));
    layer.pixels.set(2, 0, CellColor(twins[1]));
    layer.pixels.set(3, 0, 0xFFFF0000); // counts for the first, wherever that stands
    drawing.setColors(twins);
    drawing.open({5, 1}, {layer});
    // X1 has its own cell and the plain red one, X2 the two that carry its code.
    EXPECT_TRUE(view.waitUntil([&] { return text(0, "usage") + ' ' + text(1, "usage") == "2 2"; }));
    colors.setQuery("X2");
    // Plain red belongs to X1, which the search has hidden, so it has no row and must not fall to
    // X2.
    EXPECT_EQ(colors.rowOf(CellColor(0xFFFF0000).toQml()), -1);
    EXPECT_EQ(colors.rowOf(CellColor(twins[1]).toQml()), 0);
}

TEST_F(Offered, OnlyOwnedLeavesColorsOfWhichTheUserHasBeads)
{
    Database &database = view.shared<Database>();
    const auto item = await(database.run(beadItem, brand.key, QString("B1")));
    await(database.run(changeBeadStock, *item->id, StockChange{.change = 10}));
    view.shared<ColorFilter>().change({{"onlyOwned", true}});
    EXPECT_TRUE(view.waitUntil([&] { return codes() == "B1"; }));

    // Another brand, whose stock is not there yet.
    QSemaphore otherWork;
    // Holds the database until the release, so the stock that the switch asks for cannot arrive
    // yet.
    const auto working = database.run([](Connection &, QSemaphore *end) { end->acquire(); }, &otherWork);
    QCoro::Task<> change = view.shared<InventoryController>().switchBrand(brand, brandColors, {});
    EXPECT_TRUE(colors.isLoading());
    // While the stock is unknown the filter is not applied; otherwise the list would look empty.
    EXPECT_EQ(codes(), "A2 A1 B1 BA1 C3");
    // Must come before the wait below, which could not end while the database is held.
    otherWork.release();
    await(std::move(change));
    EXPECT_FALSE(colors.isLoading());
    EXPECT_EQ(codes(), "B1");
}

TEST_F(Offered, ToolsThatMixColorsKeepThem)
{
    drawing.setColors(brandColors);
    ToolBox &tools = view.shared<ToolBox>();
    tools.changeColorSet({{"indices", QJsonArray{4, -1, 0, 7}}});
    colors.move(4, 0);
    EXPECT_EQ(codes(), "C3 A1 A2 B1 BA1");
    // The tools refer to colours by their index. C3 goes from 4 to 0 and A1 from 0 to 1, while -1
    // and 7 stand for no row of the palette and stay as they are.
    EXPECT_EQ(tools.colorSet().indices, (QList<int>{0, -1, 1, 7}));
}

TEST_F(Offered, OwnColorsJoinOnlyWhereTheyDriveNoBrandAway)
{
    // The palette still belongs to the brand here. A colour from elsewhere would make the list
    // keep to the document's own and drop the rest of the brand.
    EXPECT_FALSE(colors.takesOwnColors());
    drawing.setColors({{"X", "#123456"}});
    EXPECT_TRUE(colors.takesOwnColors());
    EXPECT_EQ(colors.addOwn({{"code", "Y"}, {"color", "#654321"}}),
              (QVariantMap{{"code", "Y"}, {"color", QColor("#654321")}}));
    EXPECT_EQ(codes(), "X Y");
}

TEST_F(Offered, SelectedColorsMoveToTheFrontOfThePalette)
{
    drawing.setColors(brandColors);
    colors.setQuery("A1");
    // Rows count within what the search has found: A1 BA1, so row 1 is BA1. The selection outlasts
    // the next search, which adds C3.
    colors.toggle(1);
    colors.setQuery("C");
    colors.toggle(0);
    colors.moveSelectedToTop();
    colors.setQuery("");
    // The selected colours keep their order among themselves, and so do the others behind them.
    EXPECT_EQ(codes(), "BA1 C3 A1 A2 B1");
    EXPECT_EQ(colors.selectedCount(), 2);

    colors.setQuery("B1");
    colors.toggleAll();
    EXPECT_EQ(colors.selectedCount(), 5) << "the search doesn't count";
    EXPECT_TRUE(colors.isAllSelected());
    colors.toggleAll();
    EXPECT_EQ(colors.selectedCount(), 0);
}
