#include "beads/systems/ColorSystems.h"

#include "beads/TestBrands.h"
#include "core/settings/Preferences.h"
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

    QTemporaryDir profile;
    Preferences preferences{profile.filePath("preferences.ini")};
    Database database{profile.path()};
    CustomColorSystems own{database, preferences};
    TestBrands brands;
    ColorSystems systems{own, brands.folder()};
};

TEST_F(ColorSystemsTest, TheProgramBringsTheDefaultBrand)
{
    const ColorSystems builtIn(own);
    const BeadColorSystem mard = builtIn.loadBeadColorSystem("mard");
    EXPECT_EQ(mard.brandName, "MARD");
    EXPECT_EQ(mard.colors.size(), 221);
    EXPECT_EQ(mard.colorsOfSet(221), mard.colors);
    EXPECT_EQ(builtIn.loadColorSystemManifest()[0].sets, mard.sets);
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
    for (const auto &[brand, set, expected] : cases)
        EXPECT_EQ(codes(systems.systemPalette(brand, set)), expected) << brand.toStdString();
    EXPECT_EQ(systems.systemPalette("mard")[1].color, "#00FF00");
    EXPECT_EQ(systems.loadBeadColorSystem("plain").brandName, "Plain beads");
}

TEST_F(ColorSystemsTest, SaysWhyABrandCannotBeLoadedAndTriesAgain)
{
    EXPECT_THROW(systems.loadBeadColorSystem("broken"), Failure);
    brands.write("broken.json", R"({"sets": [], "colors": []})");
    EXPECT_NO_THROW(systems.loadBeadColorSystem("broken"));
    try {
        systems.loadBeadColorSystem("unknown");
        FAIL();
    } catch (const UnknownBrand &failure) {
        EXPECT_EQ(failure.textKey(), "beadUnknownBrand");
        EXPECT_EQ(failure.id, "unknown");
    }
}
