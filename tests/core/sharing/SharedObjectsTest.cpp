/*
 * Checks that an object shared with an engine is found by its type, and that asking for a missing
 * one ends the process with a message.
 */
#include "core/sharing/SharedObjects.h"
#include "core/settings/Preferences.h"

#include <QTemporaryDir>
#include <gtest/gtest.h>

#ifdef Q_OS_WIN
static const char *const lastWords = ""; // wine loses what a dying process writes
#else
static const char *const lastWords = "Nobody has shared .*Preferences";
#endif

TEST(SharedObjects, AreFoundByTheirTypeOrNamedWhenTheyAreMissing)
{
    // This style starts the test program afresh for the dying part, which is sounder than a bare
    // fork once threads exist.
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    QQmlEngine engine;
    EXPECT_DEATH(SharedObjects::of<Preferences>(engine), lastWords);

    const QTemporaryDir folder;
    Preferences preferences(folder.filePath("preferences.ini"));
    SharedObjects::share(engine, preferences);
    EXPECT_EQ(&SharedObjects::of<Preferences>(engine), &preferences);
}
