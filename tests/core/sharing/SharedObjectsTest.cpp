#include "core/sharing/SharedObjects.h"
#include "core/settings/Preferences.h"

#include <QTemporaryDir>
#include <gtest/gtest.h>

TEST(SharedObjects, AreFoundByTheirTypeOrNamedWhenTheyAreMissing)
{
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    QQmlEngine engine;
    EXPECT_DEATH(SharedObjects::of<Preferences>(engine), "Nobody has shared a Preferences");

    const QTemporaryDir folder;
    Preferences preferences(folder.filePath("preferences.ini"));
    SharedObjects::share(engine, preferences);
    EXPECT_EQ(&SharedObjects::of<Preferences>(engine), &preferences);
}
