#include "core/settings/Preferences.h"
#include "core/failure/Failure.h"
#include "support/Warnings.h"

#include <QFile>
#include <QTemporaryDir>
#include <gtest/gtest.h>

class PreferencesTest : public testing::Test {
protected:
    QTemporaryDir folder;
    const QString file = folder.filePath("preferences.ini");
};

TEST_F(PreferencesTest, GivesBackWhatAnEarlierRunStored)
{
    {
        Preferences preferences(file);
        preferences.store("title", "猫, \"quoted\"; a=b @Variant(\\n)");
        preferences.store("empty", "");
        preferences.store("count", -3);
        preferences.store("flag", true);
        preferences.store("recent", QStringList{"a, b"});
        preferences.store("gone", 1);
        preferences.remove("gone");
    }
    const Preferences preferences(file);
    EXPECT_EQ(preferences.text("title"), "猫, \"quoted\"; a=b @Variant(\\n)");
    EXPECT_EQ(preferences.text("empty"), "");
    EXPECT_EQ(preferences.number("count"), -3);
    EXPECT_TRUE(preferences.flag("flag"));
    EXPECT_EQ(preferences.texts("recent"), QStringList{"a, b"});
    EXPECT_EQ(preferences.text("gone"), std::nullopt);
    EXPECT_EQ(preferences.number("title"), std::nullopt);
}

TEST_F(PreferencesTest, GoesOnWithADamagedFile)
{
    QFile damaged(file);
    ASSERT_TRUE(damaged.open(QIODevice::WriteOnly));
    damaged.write("[General]\nthis line says nothing\ncount=3\n");
    damaged.close();

    Preferences preferences(file);
    EXPECT_EQ(preferences.number("count"), 3);
    preferences.store("count", 4);
    EXPECT_EQ(Preferences(file).number("count"), 4);
}

TEST_F(PreferencesTest, ReportsWhatItCannotWrite)
{
    QFile(file).open(QIODevice::WriteOnly);
    Preferences preferences(file + "/below-a-file.ini");
    bool reported = false;
    preferences.notStored = [&] { reported = true; };
    const ExpectedWarning warning("cannot be written");
    preferences.store("count", 1);
    EXPECT_TRUE(reported);
}

TEST_F(PreferencesTest, KeepsAnEntryThatCannotBeReplacedAndWritesAgainWhenItCan)
{
    QFile blocking(folder.filePath("profile"));
    ASSERT_TRUE(blocking.open(QIODevice::WriteOnly));
    Preferences preferences(blocking.fileName() + "/preferences.ini");
    EXPECT_THROW(preferences.storeOrThrow("work", "first"), Failure);
    EXPECT_EQ(preferences.text("work"), std::nullopt);

    blocking.remove();
    preferences.storeOrThrow("work", "second");
    EXPECT_EQ(Preferences(blocking.fileName() + "/preferences.ini").text("work"), "second");
}
