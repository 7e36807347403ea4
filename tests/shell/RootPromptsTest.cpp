/*
 * Tests the prompts that appear by themselves when the session state names a newer version or
 * announcements. Each test edits the AuthState through the shared AuthNotifier and then reads the
 * words in the window. The user's answers are stored in Preferences, which decide what is shown
 * later, so some tests fill them before the state changes.
 */
#include "api/session/AuthNotifier.h"
#include "components/links/WebPages.h"
#include "core/settings/Preferences.h"
#include "support/TestProgram.h"

#include <QTest>
#include <gtest/gtest.h>

class RootPromptsTest : public testing::Test {
protected:
    void change(const std::function<void(AuthState &)> &edit) { program.shared<AuthNotifier>().change(edit); }

    TestProgram program{{1100, 800}};
    Preferences &preferences = program.shared<Preferences>();
    const AppVersionInfo update{.versionCode = 13, .versionName = "2.0", .needUpdate = true};
};

TEST_F(RootPromptsTest, ComeOneAtATimeAndOnce)
{
    // Number 7 counts as dismissed before the state arrives, so only 5 and 9 are left to be shown.
    preferences.store("dismissed_announcement_ids", QStringList{"7"});
    change([&](AuthState &state) {
        state.versionInfo = update;
        state.announcements = {{.id = 5, .title = "Small news"},
                               {.id = 7, .title = "Old news"},
                               {.id = 9, .title = "Great news", .priority = AnnouncementPriority::urgent}};
    });
    // Update and announcements arrive in the same change, but the update goes first and the news
    // waits until it is answered.
    ASSERT_TRUE(program.shows("There is a new version"));
    EXPECT_FALSE(program.words().contains("Great news"));
    program.press("Skip this version");
    EXPECT_EQ(preferences.number("dismissed_version_code"), 13);

    ASSERT_TRUE(program.shows("Great news"));
    const QStringList words = program.words();
    // The urgent announcement 9 stands before 5, although the server listed it last.
    EXPECT_LT(words.indexOf("Great news"), words.indexOf("Small news"));
    EXPECT_FALSE(words.contains("Old news"));
    program.press("Got it");
    // One press dismisses all that was shown. The ids are added to the stored ones in the order of
    // display: "7" was there, then come "9" and "5".
    EXPECT_EQ(preferences.texts("dismissed_announcement_ids"), QStringList({"7", "9", "5"}));

    // Number 10 is not among the dismissed ids, so the stored list alone would let it through. It
    // stays hidden because announcements have already been shown in this run.
    change([&](AuthState &state) { state.announcements += Announcement{.id = 10, .title = "Newer news"}; });
    EXPECT_TRUE(program.hides("Newer news")) << "the user has been told once";
}

TEST_F(RootPromptsTest, EndWithTheProgram)
{
    change([](AuthState &state) {
        state.announcements = {{.id = 5, .title = "Small news"}, {.id = 6, .title = "More"}};
    });
    // The prompt has to be open, with the program ended under it, for the restart to test
    // anything.
    ASSERT_TRUE(program.shows("Small news"));
    program.restart(); // any warning fails the test
}

TEST_F(RootPromptsTest, LeadToTheWebsiteWhenTheServerNamesNoSafeDownload)
{
    QStringList opened;
    program.shared<WebPages>().opener = [&](const QUrl &url) {
        opened += url.host();
        return true;
    };
    change([&](AuthState &state) {
        state.versionInfo = update;
        // This address is plain http, so the button must lead to the host of the program's own
        // server instead of example.com.
        state.versionInfo->downloadUrl = "http://example.com/get";
    });
    ASSERT_TRUE(program.shows("There is a new version"));
    program.press("Get it");
    EXPECT_EQ(opened, QStringList(QUrl(program.server.address()).host()));
}

TEST_F(RootPromptsTest, LeavesNoWayAroundAnUpdateThatIsNeeded)
{
    QStringList opened;
    program.shared<WebPages>().opener = [&](const QUrl &url) {
        opened += url.toString();
        return true;
    };
    // The same number as in the update, so an update that is merely offered stays hidden.
    preferences.store("dismissed_version_code", 13);
    change([&](AuthState &state) { state.versionInfo = update; });
    EXPECT_TRUE(program.hides("There is a new version")) << "the user wanted to hear no more of it";

    // The forced update is shown although version 13 is still stored as dismissed. Its https
    // address is opened as given, unlike the http one in the test before.
    change([&](AuthState &state) {
        state.versionInfo->forceUpdateRequired = true;
        state.versionInfo->downloadUrl = "https://example.com/get";
    });
    ASSERT_TRUE(program.shows("Update to continue"));
    // Neither Escape nor following the link may close this prompt, which is why it is looked for
    // again at the end.
    QTest::keyClick(&program.window(), Qt::Key_Escape);
    program.press("Get it");
    EXPECT_EQ(opened, QStringList("https://example.com/get"));
    EXPECT_TRUE(program.shows("Update to continue"));
}
