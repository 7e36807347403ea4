/*
 * Changes settings through the page, in a wide and in a narrow window, and checks that they take
 * effect at once and outlast the program. For the latter, a second Application reads the profile
 * of the running one, so nothing held in memory can stand in for what was saved. The dialog for
 * folders is answered by the tests.
 */
#include "api/session/AuthNotifier.h"
#include "components/files/FileDialogs.h"
#include "components/files/PlatformFileIo.h"
#include "shell/start/Application.h"
#include "support/Await.h"
#include "support/TestProgram.h"
#include "support/TestView.h"

#include <QTest>
#include <gtest/gtest.h>

namespace {

const QSize wide(1280, 720);
// One pixel below 960, the width from which the shell shows its sidebar.
const QSize narrow(959, 720);

/// With everything that a program finds which starts later.
bool isKept(const TestProgram &program, const std::function<bool(Application &)> &setting)
{
    // Saving may come a little later than the change, so each try starts a new Application over
    // the same profile until the setting is found or the time is up.
    return QTest::qWaitFor([&] {
        QTest::qWait(50); // on Windows, timers wait until nothing else is to do
        Application next(program.profile());
        return setting(next);
    });
}

/// Where a window of this size has the settings.
void openSettings(TestProgram &program, QSize size)
{
    program.press("Settings");
    if (size == narrow)
        EXPECT_TRUE(program.shows("Tell a friend"));
}

class SettingsTest : public testing::TestWithParam<QSize> { };

} // namespace

TEST_P(SettingsTest, TakeEffectAtOnceAndStay)
{
    TestProgram program(GetParam());
    openSettings(program, GetParam());

    program.press("Theme");
    program.answer("Dark");
    EXPECT_TRUE(program.shows("Dark"));
    program.press("Editor");
    EXPECT_TRUE(program.shows("A few tools for quick patterns"));
    program.answer("Basic");
    EXPECT_TRUE(program.shows("Basic"));
    program.press("Language");
    program.answer("Deutsch");
    // Theme and editor were chosen in English. Their values must change with the language without
    // the page being opened again.
    EXPECT_TRUE(program.shows("Dunkel"));
    EXPECT_TRUE(program.shows("Einfach"));

    EXPECT_TRUE(isKept(program, [](Application &next) {
        // The stored language is taken up by a call of its own, which has to come before code() is
        // compared.
        next.language.initLanguage({});
        return next.theme.isDark() && next.editorPanels.openMode() == "basic" && next.language.code() == "de";
    }));
}

TEST_P(SettingsTest, KeepTheExportFolder)
{
    TestProgram program(GetParam());
    const QTemporaryDir outside;
    const QString folder = outside.filePath("my patterns");
    ASSERT_TRUE(QDir().mkpath(folder));
    QStringList answer;
    // The answerer reads the variable at the time of each question, so the test changes the answer
    // by assigning to it. The empty list at first is a dialog that was cancelled.
    program.shared<FileDialogs>().answerer = [&](const FileQuestion &question) {
        EXPECT_EQ(question.kind, FileQuestion::openFolder);
        return answer;
    };
    openSettings(program, GetParam());
    EXPECT_TRUE(program.shows("Not chosen yet"));
    EXPECT_FALSE(program.words().contains("Forget the export folder"));

    program.press("Export folder");
    EXPECT_EQ(program.toast(), "The export folder stays as it was");
    answer = {folder};
    program.press("Export folder");
    EXPECT_EQ(program.toast(), "Export folder saved");
    EXPECT_TRUE(program.shows("my patterns"));
    EXPECT_TRUE(program.shows(QDir::toNativeSeparators(folder)));
    // The folder lies outside the profile, so it is the path that must have been saved.
    EXPECT_TRUE(isKept(program, [&](Application &next) { return await(next.files.readExportDirectory()) == folder; }));

    program.press("Forget the export folder");
    EXPECT_EQ(program.toast(), "Export folder forgotten");
    EXPECT_TRUE(program.hides("my patterns"));
    EXPECT_EQ(await(program.shared<PlatformFileIo>().readExportDirectory()), "");
}

// Runs each TEST_P above twice, once for each size.
INSTANTIATE_TEST_SUITE_P(EitherLayout, SettingsTest, testing::Values(wide, narrow));

TEST(SettingsPage, FollowsWhatWasSavedMeanwhile)
{
    TestProgram program(wide);
    openSettings(program, wide);
    const QTemporaryDir folder;
    program.press("Home");
    // Stored past the page while another one is open. The settings must show the present folder on
    // return, not the one they knew before.
    program.shared<PlatformFileIo>().storeExportDirectory(folder.path());
    openSettings(program, wide);
    EXPECT_TRUE(program.shows(QDir::toNativeSeparators(folder.path())));
}

TEST(SettingsPage, ComesBackFromTheKeysInANarrowWindowToo)
{
    TestProgram program(wide);
    openSettings(program, wide);
    // The settings were opened in the wide layout, but the way back is taken in the narrow one,
    // where it must still end at the settings.
    program.window().resize({360, 640});
    program.press("Shortcut settings");
    program.press("Use shortcuts in the editor");
    program.press("Back");
    EXPECT_TRUE(program.comesTo("/settings"));
    EXPECT_TRUE(program.shows("Off"));
}

TEST(SettingsEntries, WriteTheCreditsAsASentence)
{
    // The outer item passes the text on, because a test can only read properties of the root.
    // Without a balance the text is empty, and 1234567 gets its separators.
    const TestView view("import Tessellane.Settings\n"
                        "Item { SettingsEntries { id: entries } property string balance: entries.balance }");
    EXPECT_EQ(view.root()->property("balance"), "");
    view.shared<AuthNotifier>().change([](AuthState &state) { state.creditBalance = 1234567; });
    EXPECT_EQ(view.root()->property("balance"), "1,234,567 credits");
}
