/*
 * Tests how the user's own colour systems are stored, shared between programs, deleted and moved
 * out of an older list in the preferences. A Program joins preferences, database and systems on
 * one profile folder, and building another on the same folder plays a restart or a second program
 * running beside the first. Whatever such a new Program shows must therefore have come from the
 * disk.
 */
#include "beads/systems/CustomColorSystems.h"

#include "beads/stock/StockBooking.h"
#include "core/settings/Preferences.h"
#include "store/database/Database.h"
#include "support/Await.h"
#include "support/BeadItem.h"

#include <QTemporaryDir>
#include <gtest/gtest.h>

static const QString listKey = "user_palettes_json";

/// The colour systems as one running program sees them.
struct Program {
    explicit Program(const QTemporaryDir &profile)
        : preferences(profile.filePath("preferences.ini"))
        , database(profile.path())
    {
        // The database has to be ready before the systems are loaded from it.
        await(database.initialize());
        await(systems.load());
    }

    QStringList names() const
    {
        QStringList names;
        for (const CustomColorSystem &system : systems.systems())
            names += system.name;
        return names;
    }

    // The systems refer to the two members above, so they are declared last and destroyed first.
    Preferences preferences;
    Database database;
    CustomColorSystems systems{database, preferences};
};

TEST(CustomColorSystems, StayFromOneRunToTheNextTheNewestFirst)
{
    const QTemporaryDir profile;
    // Both colours have the code A on purpose: the list must come back as it was given, without
    // joining them.
    CustomColorSystem beads = newCustomColorSystem({{"A", "#010203"}, {"A", "#040506"}}, "Beads", "from the market");
    {
        Program program(profile);
        await(program.systems.addCustomColorSystem(beads));
        await(program.systems.addCustomColorSystem(newCustomColorSystem({}, "Empty")));
        beads.name = "Old beads";
        await(program.systems.replaceCustomColorSystem(beads));
        // Replacing needs a system that is already stored; an unknown one is a Failure and is not
        // added.
        EXPECT_THROW(await(program.systems.replaceCustomColorSystem(newCustomColorSystem({}, "Unknown"))), Failure);
    }
    const Program program(profile);
    // Beads was added first and stays last after its new name, so replacing a system does not make
    // it the newest.
    EXPECT_EQ(program.names(), (QStringList{"Empty", "Old beads"}));
    const auto kept = program.systems.systemOfBrand("custom:" + beads.id);
    ASSERT_TRUE(kept);
    EXPECT_EQ(kept->colors, beads.colors);
    EXPECT_EQ(kept->description, "from the market");
    EXPECT_EQ(kept->sharedAt, std::nullopt);
    EXPECT_EQ(kept->createdAt, beads.createdAt);
    EXPECT_FALSE(program.systems.systemOfBrand("mard"));
}

TEST(CustomColorSystems, OfTwoProgramsDoNotReplaceEachOther)
{
    const QTemporaryDir profile;
    Program first(profile);
    Program second(profile);
    const CustomColorSystem cats = newCustomColorSystem({}, "Cats");
    await(first.systems.addCustomColorSystem(cats));
    await(second.systems.addCustomColorSystem(newCustomColorSystem({}, "Dogs")));
    await(first.systems.replaceCustomColorSystem(cats));
    // The first program never added Dogs itself. Its change must leave the other's system in the
    // database and also bring it into its own list.
    EXPECT_EQ(first.names(), (QStringList{"Dogs", "Cats"}));
    await(second.systems.removeCustomColorSystem(cats.id));
    EXPECT_EQ(Program(profile).names(), QStringList("Dogs"));
}

TEST(CustomColorSystems, TakeTheirBeadsWithThem)
{
    const QTemporaryDir profile;
    Program program(profile);
    const CustomColorSystem mine = newCustomColorSystem({}, "Mine");
    await(program.systems.addCustomColorSystem(mine));
    const auto addBeads = [](Connection &connection, const QString &brandKey) {
        addBeadItems(connection, {{.groupKey = brandKey, .code = "A"}, {.groupKey = "mard", .code = "A"}});
        for (const QString &key : {brandKey, QString("mard")})
            bookStock(connection, {{*beadItem(connection, key, "A")->id, StockStep::by, 5}}, StockChange());
        // One line belongs to the brand that will be deleted and one to mard, so the count falls
        // from 2 to 1.
        connection.execute("INSERT INTO restock_items (brand_key, code) VALUES (?, 'A'), ('mard', 'B')", {brandKey});
    };
    // The plus turns the lambda, which captures nothing, into a plain function pointer; the brand
    // key it needs is passed along as an argument.
    await(program.database.transaction(+addBeads, "custom:" + mine.id));
    await(program.systems.removeCustomColorSystem(mine.id));
    const auto valueOf = [&](const QString &query) {
        const auto read = [](Connection &connection, const QString &query) { return connection.value(query).toInt(); };
        return await(program.database.run(+read, query));
    };
    // Each brand got 5 beads, so both sums stood at 10. Afterwards the changes in the log must
    // still add up to the stock that is left.
    EXPECT_EQ(valueOf("SELECT SUM(quantity) FROM bead_items"), 5) << "those of another brand stay";
    EXPECT_EQ(valueOf("SELECT SUM(change) FROM bead_stock_logs"), 5);
    EXPECT_EQ(valueOf("SELECT COUNT(*) FROM restock_items"), 1) << "nobody needs to buy them";
}

TEST(CustomColorSystems, MoveOutOfThePreferencesWithoutALoss)
{
    const QTemporaryDir profile;
    // The entries differ in what they lack. The first is usable, with its hex value under either
    // of two keys, one colour without a code and a sharedAt that is no time. The second has no
    // readable createdAt and the third no colours, so both are refused whole.
    const QString stored = R"([
        {"id": "1", "name": "Good", "colors": [{"code": "A", "hex": "#010203"}, {"code": "", "color": "#040506"}],
         "createdAt": "2024-05-01T10:00:00.123456",
         "sharedAt": "never"},
        {"id": "2", "name": "Bad time", "colors": [], "createdAt": "yesterday"},
        {"id": "3", "name": "No colours", "createdAt": "2024-05-01T10:00:00"},
        {"id": "4", "name": "Older", "colors": [], "createdAt": "2023-05-01T10:00:00"}])";
    const auto storeOldList = [&](const QString &list) {
        // This object ends with the statement, before a Program opens the same file.
        Preferences(profile.filePath("preferences.ini")).store(listKey, list);
    };
    storeOldList(stored);
    {
        Program program(profile);
        EXPECT_EQ(program.names(), (QStringList{"Good", "Older"}));
        EXPECT_EQ(program.systems.systems()[0].colors, (QList<PixelColor>{{"A", "#010203"}}))
            << "a colour needs a code";
        EXPECT_EQ(program.preferences.text(listKey), std::nullopt);
        // Two entries could not be taken over, so the whole old text is kept under another key
        // while the list itself goes.
        EXPECT_EQ(program.preferences.text(listKey + "_damaged"), stored);
        CustomColorSystem changed = program.systems.systems()[0];
        changed.name = "Better";
        await(program.systems.replaceCustomColorSystem(changed));
    }
    // The program was killed before the old list was gone, or an older version has stored another one.
    storeOldList(stored);
    // The ids 1 and 4 are in the database by now, so moving the list again must neither double
    // them nor undo the new name.
    EXPECT_EQ(Program(profile).names(), (QStringList{"Better", "Older"}));
    storeOldList("[{");
    const Program program(profile);
    EXPECT_EQ(program.names(), (QStringList{"Better", "Older"}));
    // Only the end is compared, as the text kept earlier may stand before it.
    EXPECT_TRUE(program.preferences.text(listKey + "_damaged")->endsWith("[{"));
}
