/*
 * Checks how colour systems are found and loaded, from the brands that come with the program, from
 * a small folder of test brands and from the user's own systems in the database. Both kinds of
 * brand go through one ColorSystems object, which gets the user's systems and a folder.
 */
#include "beads/systems/ColorSystems.h"

#include "beads/TestBrands.h"
#include "core/settings/Preferences.h"
#include "patterns/colors/ColorUsage.h"
#include "patterns/colors/HexColor.h"
#include "store/database/Database.h"
#include "support/Await.h"

#include <gtest/gtest.h>

class ColorSystemsTest : public testing::Test {
protected:
    static QString codes(const QList<PixelColor> &colors)
    {
        QStringList codes;
        for (const PixelColor &color : colors)
            codes += color.code;
        return codes.join(' ');
    }

    // Each member is built from those above it and destroyed before them, so the folder outlives
    // the database and preferences inside it.
    QTemporaryDir profile;
    Preferences preferences{profile.filePath("preferences.ini")};
    Database database{profile.path()};
    CustomColorSystems own{database, preferences};
    TestBrands brands;
    ColorSystems systems{own, brands.folder()};
};

TEST_F(ColorSystemsTest, TheProgramBringsTheBeadsOfManyMakers)
{
    const ColorSystems builtIn(own);
    const auto manifest = builtIn.loadColorSystemManifest();
    EXPECT_FALSE(manifest.isEmpty());
    for (const ColorSystemManifestEntry &entry : manifest) {
        SCOPED_TRACE(entry.id.toStdString());
        const BeadColorSystem system = builtIn.loadBeadColorSystem(entry.id);
        EXPECT_EQ(system.brandName, entry.name);
        EXPECT_EQ(system.sets, entry.sets);
        // A set is named by its size, so a set of 48 must resolve to exactly 48 colours.
        for (const int size : system.sets)
            EXPECT_EQ(system.colorsOfSet(size).size(), size);
        // Codes are compared in normalized form: two spellings of one code would leave the set
        // smaller than the list.
        QSet<QString> codes;
        for (const PixelColor &color : system.colors) {
            codes += normalizeColorKey(color.code);
            EXPECT_TRUE(parseHexColor(color.color)) << color.color.toStdString();
        }
        EXPECT_EQ(codes.size(), system.colors.size());
    }
}

TEST_F(ColorSystemsTest, FindsTheColorsOfABrandAndItsSets)
{
    CustomColorSystem mine = newCustomColorSystem({{"X", "#123456"}}, "Mine");
    await(database.initialize());
    await(own.addCustomColorSystem(mine));
    const struct {
        QString brand;
        std::optional<int> set;
        QString codes;
    } cases[] = {
        {"mard", {}, "A1 B1 C1"}, {"mard", 48, "C1 A1"}, {"mard", 99, "A1 B1 C1"},       {"plain", {}, "P1"},
        {"unknown", {}, ""},      {"lost", {}, ""},      {"custom:" + mine.id, 48, "X"}, {"custom:other", {}, ""},
    };
    // A set size that the brand lacks, such as 99 for mard, gives all its colours, while 48 gives
    // C1 before A1, in the order of the set. A brand that cannot be found gives an empty palette
    // instead of a Failure.
    for (const auto &[brand, set, expected] : cases)
        EXPECT_EQ(codes(systems.systemPalette(brand, set)), expected) << brand.toStdString();
    EXPECT_EQ(systems.systemPalette("mard")[1].color, "#00FF00");
    EXPECT_EQ(systems.loadBeadColorSystem("plain").brandName, "Plain beads");
}

TEST_F(ColorSystemsTest, SaysWhyABrandCannotBeLoadedAndTriesAgain)
{
    EXPECT_THROW(systems.loadBeadColorSystem("broken"), Failure);
    brands.write("broken.json", R"({"sets": [], "colors": []})");
    // A failed load must not be remembered, as the same object has to read the mended file.
    EXPECT_NO_THROW(systems.loadBeadColorSystem("broken"));
    EXPECT_THROW(systems.loadBeadColorSystem("unknown"), Failure);
}
