/*
 * Checks the settings drawer in a phone-sized window: where its entries lead, what it offers
 * without an account and how it signs out. An entry is chosen with answer, which acts on the open
 * layer, so the drawer must be open before it.
 */
#include "api/session/AuthNotifier.h"
#include "support/TestProgram.h"

#include <QTest>
#include <gtest/gtest.h>

TEST(SettingsDrawer, LeadsOnlyToPagesThatExist)
{
    TestProgram program({360, 640});
    program.signIn();
    program.press("Settings");
    EXPECT_TRUE(program.shows("Sign out"));
    // The labels are collected before any entry is followed, because the loop below closes the
    // drawer and opens it again.
    QStringList names;
    for (const QQuickItem *control : program.controlsInLayers())
        names << control->property("text").toString();
    // Only the order of the last six is fixed here; entries before them are still followed in the
    // loop.
    EXPECT_EQ(
        names.last(6),
        QStringList({"How to use it", "Report AI content", "Make a suggestion", "Contact us", "About us", "Sign out"}));
    for (const QString &name : names) {
        if (name == "Sign out" || name == "How to use it") // which opens the browser
            continue;
        program.answer(name);
        EXPECT_FALSE(program.words().contains("This isn't there any more.")) << name.toStdString();
        program.closeLayers();
        program.open("/home");
        program.press("Settings");
    }
}

TEST(SettingsDrawer, SignsIn)
{
    TestProgram program({360, 640});
    program.press("Settings");
    EXPECT_TRUE(program.shows("Sign in to sync your patterns and join the community"));
    EXPECT_FALSE(program.words().contains("Sign out"));
    program.answer("Sign in");
    EXPECT_TRUE(program.comesTo("/login?redirect=%2Fhome"));
}

TEST(SettingsDrawer, SignsOutOnlyAfterAQuestion)
{
    TestProgram program({360, 640});
    program.signIn();
    program.press("Settings");
    program.answer("Sign out");
    // Cancel closes just the question. The drawer stays open, so "Sign out" can be chosen again
    // without pressing Settings.
    program.answer("Cancel");
    EXPECT_TRUE(program.shared<AuthNotifier>().isRegisteredUser());
    program.answer("Sign out");
    // The first "Sign out" is the entry in the drawer, the second the answer to its question.
    program.answer("Sign out");
    EXPECT_TRUE(QTest::qWaitFor([&] { return !program.shared<AuthNotifier>().isRegisteredUser(); }));
    EXPECT_TRUE(program.hides("Tell a friend"));
}
