#include "beads/systems/CustomColorSystems.h"

#include "core/settings/Preferences.h"

#include <QFile>
#include <QSignalSpy>
#include <QTemporaryDir>
#include <gtest/gtest.h>

class CustomColorSystemsTest : public testing::Test {
protected:
    static QStringList names(const CustomColorSystems &systems)
    {
        QStringList names;
        for (const CustomColorSystem &system : systems.systems())
            names += system.name;
        return names;
    }

    QTemporaryDir profile;
    Preferences preferences{profile.filePath("preferences.ini")};
};

TEST_F(CustomColorSystemsTest, KeepsSystemsFromOneRunToTheNextTheNewestFirst)
{
    CustomColorSystem beads = newCustomColorSystem({{"A", "#010203"}, {"A", "#040506"}}, "Beads", "from the market");
    {
        CustomColorSystems systems(preferences);
        systems.addCustomColorSystem(beads);
        systems.addCustomColorSystem(newCustomColorSystem({}, "Empty"));
        beads.name = "Old beads";
        systems.replaceCustomColorSystem(beads);
    }
    const CustomColorSystems systems(preferences);
    EXPECT_EQ(names(systems), (QStringList{"Empty", "Old beads"}));
    const auto kept = systems.systemOfBrand("custom:" + beads.id);
    ASSERT_TRUE(kept);
    EXPECT_EQ(kept->colors, beads.colors);
    EXPECT_EQ(kept->description, "from the market");
    EXPECT_EQ(kept->sharedAt, std::nullopt);
    EXPECT_EQ(kept->createdAt, beads.createdAt);
    EXPECT_FALSE(systems.systemOfBrand("mard"));
}

TEST_F(CustomColorSystemsTest, SkipsOnlyWhatIsDamagedAndSetsTheOldTextAside)
{
    const QString stored = R"([
        {"id": "1", "name": "Good", "colors": [{"code": "A", "hex": "#010203"}, {"code": "", "color": "#040506"}],
         "createdAt": "2024-05-01T10:00:00.123456",
         "sharedAt": "never"},
        {"id": "2", "name": "Bad time", "colors": [], "createdAt": "yesterday"},
        {"id": "3", "name": "No colours", "createdAt": "2024-05-01T10:00:00"}])";
    preferences.store("user_palettes_json", stored);
    CustomColorSystems systems(preferences);
    EXPECT_EQ(names(systems), QStringList("Good"));
    EXPECT_EQ(systems.systems()[0].colors, (QList<PixelColor>{{"A", "#010203"}})) << "a colour needs a code";

    systems.addCustomColorSystem(newCustomColorSystem({}, "New"));
    EXPECT_EQ(preferences.text("user_palettes_json_damaged"), stored);
    EXPECT_EQ(names(CustomColorSystems(preferences)), (QStringList{"New", "Good"}));
}

TEST_F(CustomColorSystemsTest, AnUnreadableListIsEmptyButNotLost)
{
    preferences.store("user_palettes_json", "[{");
    CustomColorSystems systems(preferences);
    EXPECT_TRUE(systems.systems().isEmpty());
    systems.addCustomColorSystem(newCustomColorSystem({}, "New"));
    EXPECT_EQ(preferences.text("user_palettes_json_damaged"), "[{");
}

TEST_F(CustomColorSystemsTest, ReportsAChangeThatIsNotMade)
{
    CustomColorSystems systems(preferences);
    EXPECT_THROW(systems.replaceCustomColorSystem(newCustomColorSystem({}, "Unknown")), Failure);

    QFile(profile.filePath("file")).open(QIODevice::WriteOnly);
    Preferences blocked(profile.filePath("file/preferences.ini"));
    CustomColorSystems unsaved(blocked);
    const QSignalSpy changes(&unsaved, &CustomColorSystems::changed);
    EXPECT_THROW(unsaved.addCustomColorSystem(newCustomColorSystem({}, "Lost")), Failure);
    EXPECT_TRUE(unsaved.systems().isEmpty());
    EXPECT_TRUE(changes.isEmpty());
}
