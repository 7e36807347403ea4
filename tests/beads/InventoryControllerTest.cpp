/*
 * Follows the active brand and its stock through a start, a choice by the user, a switch still
 * under way and a stock replaced from outside. The controller works on a real database,
 * preferences and a folder of test brands, all held together by Beads. Most checks read its state,
 * where brand and set can be known while the items are still loading or have failed to load.
 */
#include "beads/inventory/InventoryController.h"

#include "beads/TestBrands.h"
#include "beads/stock/BeadStock.h"
#include "core/settings/Preferences.h"
#include "store/database/Database.h"
#include "support/Await.h"
#include "support/Warnings.h"

#include <QTest>
#include <gtest/gtest.h>

namespace {

struct Beads {
    // The body runs once all members exist. The controller is declared last, so it is destroyed
    // before the stock, systems and preferences it refers to.
    Beads() { await(database.initialize()); }

    QTemporaryDir profile;
    TestBrands brands;
    Preferences preferences{profile.filePath("preferences.ini")};
    Database database{profile.path()};
    CustomColorSystems own{database, preferences};
    ColorSystems systems{own, brands.folder()};
    BeadStock stock{database};
    InventoryController inventory{stock, systems, preferences};
};

// Gives "mard 48" for a set, "mard" for all colours of the brand and "none" without a brand.
QString activeOf(const InventoryState &state)
{
    return !state.brand ? "none" : state.brand->key + (state.setSize ? QString(" %1").arg(*state.setSize) : "");
}

QString codesOf(const QList<BeadItem> &items)
{
    QStringList codes;
    for (const BeadItem &item : items)
        codes += item.code;
    return codes.join(' ');
}

} // namespace

TEST(InventoryController, RestoresTheLastBrandAndSet)
{
    const struct {
        QString brand;
        int set;
        QString active;
    } cases[] = {
        {"", 0, "mard 221"},          {"mard", 48, "mard 48"},     {"mard", 999, "mard 221"},
        {"mard", 0, "mard"}, // all colours
        {"many", 48, "many 48"},      {"many", 999, "many 24"},    {"plain", 48, "plain"},
        {"custom:1", 48, "custom:1"}, {"custom:2", 48, "mard 48"}, {"unknown", 48, "mard 48"},
    };
    // A set of 0 stores nothing. An unknown size falls back to a set the brand has, so 999 gives
    // mard 221 or many 24, and plain, which has no sets, drops the 48. A brand that cannot be
    // found becomes mard but keeps the stored 48, because mard has such a set.
    for (const auto &[brand, set, active] : cases) {
        Beads beads;
        CustomColorSystem own = newCustomColorSystem({{"X", "#123456"}}, "Own");
        // A fixed id lets the table name custom:1 as a system that exists and custom:2 as one that
        // does not.
        own.id = "1";
        await(beads.own.addCustomColorSystem(own));
        if (!brand.isEmpty())
            beads.preferences.store("bead_active_brand", brand);
        if (set)
            beads.preferences.store("bead_active_set", set);
        await(beads.inventory.restoreActiveBrand());
        EXPECT_EQ(activeOf(beads.inventory.state()), active) << brand.toStdString() << set;
    }
}

TEST(InventoryController, RemembersTheChoiceAndStocksItsColors)
{
    Beads beads;
    await(beads.inventory.restoreActiveBrand());
    EXPECT_EQ(codesOf(beads.inventory.state().items.value()), "A1 B1 C1");
    EXPECT_EQ(beads.inventory.state().items->at(1).series, "B");

    BeadSystemChoice choice;
    choice.brand = officialBrand("mard", "MARD");
    choice.setSize = 48;
    await(beads.inventory.chooseColorSystem(choice));
    EXPECT_EQ(beads.inventory.activeColors(), (QList<PixelColor>{{"C1", "#0000FF"}, {"A1", "#FF0000"}}));
    EXPECT_EQ(beads.preferences.number("bead_active_set"), 48);

    choice.brand = officialBrand("plain", "Plain beads");
    // Without a set the stored number must be removed, or the next start would bring back the 48.
    choice.setSize.reset();
    await(beads.inventory.chooseColorSystem(choice));
    EXPECT_EQ(codesOf(beads.inventory.state().items.value()), "P1");
    EXPECT_EQ(beads.preferences.text("bead_active_brand"), "plain");
    EXPECT_EQ(beads.preferences.number("bead_active_set"), std::nullopt);

    choice.brand = officialBrand("unknown", "?");
    // The colours have to load before anything is changed, so a failed choice leaves both the
    // state and the preferences at plain.
    EXPECT_THROW(await(beads.inventory.chooseColorSystem(choice)), Failure);
    EXPECT_EQ(activeOf(beads.inventory.state()), "plain");
    EXPECT_EQ(beads.preferences.text("bead_active_brand"), "plain");
}

TEST(InventoryController, ShowsTheStockOfTheLastOfTwoQuickChoices)
{
    Beads beads;
    // The task starts at once and runs until it first has to wait, so the brand is switched but
    // the items are not there yet. It is not awaited here: its late result must not replace that
    // of the second switch.
    const auto first = beads.inventory.switchBrand(officialBrand("mard", "MARD"), {{"A", "#FF0000"}}, {});
    EXPECT_FALSE(beads.inventory.state().items) << "still loading";
    await(beads.inventory.switchBrand(officialBrand("plain", "Plain"), {{"P", "#FF0000"}}, {}));
    EXPECT_EQ(codesOf(beads.inventory.state().items.value()), "P");
}

TEST(InventoryController, MayGoWithItsStockDuringASwitch)
{
    auto beads = std::make_unique<Beads>();
    // The task is kept outside Beads, so it can still be awaited after the controller has gone in
    // the middle of the switch. What is left of it must not touch the destroyed objects.
    QCoro::Task<> change = beads->inventory.switchBrand(officialBrand("mard", "MARD"), {{"A", "#FF0000"}}, {});
    beads.reset();
    await(std::move(change));
}

TEST(InventoryController, KeepsTheBrandWhenItsStockCannotBeLoaded)
{
    Beads beads;
    // Without its table the stock cannot be read, yet brand and set come from elsewhere and must
    // still be restored.
    await(beads.database.run([](Connection &connection) { connection.execute("DROP TABLE bead_items"); }));
    const ExpectedWarning warning("stock cannot be loaded");
    await(beads.inventory.restoreActiveBrand());
    EXPECT_EQ(activeOf(beads.inventory.state()), "mard 221");
    EXPECT_FALSE(beads.inventory.state().items);
    EXPECT_EQ(beads.inventory.state().failure, "databaseFailed");
}

// As a restored backup does, which may know neither the brand nor the user's own system.
TEST(InventoryController, StaysWholeWhateverReplacesTheStock)
{
    Beads beads;
    const CustomColorSystem mine = newCustomColorSystem({{"X", "#123456"}}, "Own");
    await(beads.own.addCustomColorSystem(mine));
    await(beads.inventory.chooseColorSystem({customBrand(mine.id, mine.name), {}}));
    const auto willHave = [&](const QString &brand, const QString &codes) {
        // The controller catches up some time after the change, so the state is read anew on each
        // try, and missing items count as not ready.
        return QTest::qWaitFor([&] {
            const InventoryState &state = beads.inventory.state();
            return activeOf(state) == brand && state.items && codesOf(*state.items) == codes;
        });
    };
    const auto replace = [&](const char *table) {
        // The change goes through the stock, because that is how the controller learns of it. SQL
        // cannot bind a table name as a parameter, hence the joined text.
        await(beads.stock.change(
            +[](Connection &connection, const QString &table) { connection.execute("DELETE FROM " + table); },
            QString(table)));
    };
    replace("bead_items");
    EXPECT_TRUE(willHave("custom:" + mine.id, "X"));
    // With its system gone the active brand no longer exists, so the default brand and set take
    // over.
    replace("color_systems");
    EXPECT_TRUE(willHave("mard 221", "A1 B1 C1"));
}

TEST(InventoryController, GoesToTheBrandThatHasTheBeads)
{
    const auto stockOf = [](const QString &brand, int beads) {
        BeadItem item;
        item.groupKey = brand;
        item.code = "A";
        item.quantity = beads;
        return item;
    };
    const BeadItem some = stockOf("plain", 5);
    const struct {
        QString chosen;
        QList<BeadItem> stock;
        /// After a start, and once the stock was replaced.
        QString started, replaced;
    } cases[] = {
        {"", {}, "none", "none"},
        {"", {some}, "plain", "plain"},
        {"", {some, stockOf("mard", 1)}, "mard 221", "mard 221"},
        {"many", {some, stockOf("mard", 9)}, "many", "mard"},
        {"many", {some, stockOf("many", 0)}, "many", "plain"},
    };
    // At the start a stored choice stands even without beads, and with no choice mard goes before
    // plain, despite 1 bead against 5. Once the stock is replaced, a brand without beads gives way
    // to the one with the most: many goes to mard with 9 against 5. An item with a quantity of 0
    // does not count as having beads.
    for (const auto &[chosen, stock, started, replaced] : cases) {
        Beads beads;
        if (!chosen.isEmpty())
            beads.preferences.store("bead_active_brand", chosen);
        await(beads.stock.change(addBeadItems, stock));
        await(beads.inventory.prepareStock());
        EXPECT_EQ(activeOf(beads.inventory.state()), started) << chosen.toStdString();
        await(beads.inventory.followStock());
        EXPECT_EQ(activeOf(beads.inventory.state()), replaced) << chosen.toStdString();
    }
}

TEST(InventoryController, HasTheDefaultBrandWhereNothingGoesWithoutOne)
{
    Beads beads;
    beads.preferences.store("bead_active_brand", "unknown");
    // Nothing was restored before, so this call itself has to settle on a brand; the state checked
    // next depends on it.
    EXPECT_EQ(beads.inventory.activeBrand(), officialBrand("mard", "MARD"));
    EXPECT_EQ(activeOf(beads.inventory.state()), "mard 221");
}
