/*
 * Checks the chip on the page of a work that says whether the user's beads suffice, and its way to
 * the shopping list. show() turns pairs of code and count into colours and replaces the chip; the
 * warehouse holds 100 beads of A01 throughout, so the pairs alone decide what the chip says.
 */
#include "warehouse/TestWarehouse.h"

#include "artwork/beads/StockComparison.h"
#include "beads/restock/RestockList.h"

#include <QQmlComponent>

namespace {

class WorkStockTest : public testing::Test {
protected:
    /// Places the chip as the page of a work does.
    void show(const QList<std::pair<QString, int>> &colors)
    {
        QList<ArtworkColor> needed;
        for (const auto &[code, count] : colors) {
            ArtworkColor color;
            color.code = code;
            // Matching looks at the colour as well as the code, so all needed colours get the one
            // of A01 and the code alone decides.
            color.color = "#FAF4C8"; // as that of A01
            color.count = count;
            needed += color;
        }
        QQmlComponent component(qmlEngine(&program.window()));
        component.setData("import Tessellane.Artwork\nWorkStockChip { title: 'Cat' }", {});
        const QVariantMap values{{"colors", FieldForm<QList<ArtworkColor>>::show(needed)}};
        chip.reset(qobject_cast<QQuickItem *>(component.createWithInitialProperties(values)));
        ASSERT_TRUE(chip) << component.errorString().toStdString();
        // This sets only the visual parent; the chip still belongs to the unique_ptr, which
        // deletes it at the next show().
        chip->setParentItem(program.window().contentItem());
    }

    TestWarehouse program{{{"A01", 100}}};
    // Declared after the program, so that the chip is destroyed before the window and engine it
    // lives in.
    std::unique_ptr<QQuickItem> chip;
};

} // namespace

TEST_F(WorkStockTest, SaysInAFewWordsWhetherThereAreEnoughBeads)
{
    // The code is matched whatever its case, and exactly as many beads as needed are enough.
    show({{"a01", 100}});
    EXPECT_TRUE(program.shows("You have enough beads"));
    show({{"ZZ1", 5}});
    EXPECT_TRUE(program.shows("Made with other beads than yours"));
    program.press("Made with other beads than yours");
    EXPECT_TRUE(program.shows("MARD · Cat"));
    program.press("Add to shopping list");
    EXPECT_EQ(program.toast(), "Made with other beads than yours") << "MARD has no such beads";
    program.closeLayers();
    // There is enough of A01, but a single colour without a code already forbids the verdict that
    // all is there.
    show({{"A01", 5}, {"#FF0000", 5}});
    EXPECT_TRUE(program.shows("Some colours have no code to look up"));
    // A work without colours leaves nothing to compare, so the chip hides instead of claiming that
    // there are enough.
    show({});
    EXPECT_TRUE(program.hides("Some colours have no code to look up"));
    EXPECT_FALSE(chip->isVisible());
}

TEST_F(WorkStockTest, LeadsToTheShoppingList)
{
    show({{"A01", 1600}, {"ZZ1", 5}});
    // A01 lacks 1600 - 100 = 1500 beads and ZZ1 all 5, together 1,505 in two colours.
    program.press("Missing colours: 2 · beads: 1,505");
    EXPECT_TRUE(program.shows("MARD · Cat"));
    EXPECT_TRUE(program.shows("1 colour is not in your colour system."));
    program.answer("Add to shopping list");
    program.answer("Add 3 packs");
    EXPECT_EQ(program.toast(), "Added to your shopping list");
    EXPECT_EQ(await(program.shared<RestockList>().read(restockItems)).size(), 2);
}
