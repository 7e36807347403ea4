/*
 * Walks through the export page of a running test program: it opens the page with a pattern,
 * presses controls by name, and checks the texts shown, the files written and the preferences
 * kept. The fixture stands in for the file dialog, answering with `chosen` and noting the
 * suggested name in `askedName`. Opening the page hands over a copy of `document`, so a test must
 * change the pattern before it calls `openExport`.
 */
#include "api/session/AuthNotifier.h"
#include "components/files/FileDialogs.h"
#include "components/navigation/Router.h"
#include "core/settings/Preferences.h"
#include "patterns/document/PatternDocument.h"
#include "support/Await.h"
#include "support/TestProgram.h"

#include <QImageReader>
#include <QTest>
#include <gtest/gtest.h>

class ExportPage : public testing::Test, public TestProgram {
public:
    ExportPage()
        : TestProgram({1100, 800})
    {
        PatternLayer layer;
        layer.pixels.set(0, 0, "A01");
        document = {.name = "Two cats!", .width = 20, .height = 10, .colors = {{"A01", "#CC2222"}}};
        document.frames += PatternFrame{.layers = {layer}};
        // Reads `chosen` when the question comes, so a test may change the answer at any time
        // before it saves. An empty list stands for a dialog that was dismissed.
        shared<FileDialogs>().answerer = [this](const FileQuestion &question) {
            askedName = question.fileName;
            return chosen;
        };
    }
    void openExport(const QString &group)
    {
        shared<Router>().push("export", {{"group", group}}, QVariant::fromValue(document));
        ASSERT_TRUE(offers("Export settings"));
        QTest::qWait(300);
    }

    PatternDocument document;
    QStringList chosen{QDir::temp().filePath("export-page-test.png")};
    QString askedName;
};

TEST_F(ExportPage, SavesWhatItShowsWithTheChosenOptions)
{
    openExport("image");
    press("Framed");
    press("Export settings");
    press("Gold");
    press("Done");
    press("Save");
    ASSERT_TRUE(shows("Saved to"));
    const QImage poster(chosen.first());
    // Twenty by ten cells at 10 pixels make 200 by 100, and the frame adds 32 on each side.
    EXPECT_EQ(poster.size(), QSize(264, 164));
    EXPECT_EQ(poster.pixel(4, 4), 0xFFC9A227);
    // The name is made fit for a file: the space turns into an underscore and the exclamation mark
    // is gone.
    EXPECT_TRUE(askedName.startsWith("Two_cats_image_")) << qPrintable(askedName);

    // The choice holds for the next pattern.
    EXPECT_EQ(shared<Preferences>().text("export2.image.framePoster"), "{\"frameThemeIndex\":2,\"pixelSize\":10}");
}

TEST_F(ExportPage, SavesAndLeavesBesideItsSettings)
{
    // In a window this wide the settings stay open beside the page, so "Save" can be reached while
    // "Done" is still there. Going back must take both away.
    window().resize(1280, 720);
    openExport("blueprint");
    press("Export settings");
    ASSERT_TRUE(offers("Done"));
    click("Save");
    ASSERT_TRUE(shows("Saved to"));
    press("OK");
    shared<Router>().back();
    EXPECT_TRUE(QTest::qWaitFor([&] { return controlsNamed("Done").isEmpty(); }));
}

TEST_F(ExportPage, TellsWhenNothingWasSaved)
{
    openExport("blueprint");
    // No path at all is a choice of the user, so the page only says that nothing was saved. The
    // second half below is a real failure and gets an explanation.
    chosen = {};
    press("Save");
    EXPECT_TRUE(shows("Not saved"));

    chosen = {profile().filePath("folder.png")};
    // A folder under the chosen name keeps the file from being written.
    ASSERT_TRUE(QDir().mkpath(chosen.first()));
    press("Save");
    EXPECT_TRUE(shows("The file couldn't be saved. Choose another folder, or make some room."));
}

TEST_F(ExportPage, MakesNoFileThatNobodyWaitsFor)
{
    // 300 frames of 400 by 400 cells keep the export busy long enough to be cancelled after 50 ms.
    document.width = document.height = 400;
    while (document.frames.size() < 300)
        document.frames += document.frames.first();
    openExport("animation");
    press("Save");
    QTest::qWait(50);
    press("Cancel");
    EXPECT_TRUE(shows("Not saved"));
    // The name is asked for only once the file is made, so a cancelled export never gets as far as
    // the dialog.
    EXPECT_EQ(askedName, QString());

    press("Save"); // it can be had all the same
    EXPECT_TRUE(QTest::qWaitFor([&] { return !askedName.isEmpty(); }, 60'000));
    EXPECT_TRUE(shows("Saved to"));
}

TEST_F(ExportPage, OffersNothingToSaveOfAnEmptyPattern)
{
    // With no frames the page shows a hint, and "Save" is missing altogether rather than disabled.
    document.frames.clear();
    openExport("blueprint");
    EXPECT_TRUE(shows("There is nothing to export yet. Draw a few cells first."));
    EXPECT_TRUE(controlsNamed("Save").isEmpty());
}

TEST_F(ExportPage, KeepsTheWatermarkForAllSheets)
{
    openExport("blueprint");
    press("Export settings");
    press("Watermark");
    press("My own");
    answer("Done");
    // 1 stands for "My own". It is kept under its own key, apart from the sheet's other settings,
    // which is why it outlives the overwriting below.
    EXPECT_EQ(shared<Preferences>().number("blueprint_watermark_type"), 1);
    closeLayers();
    shared<Router>().back();
    shared<Preferences>().store("export2.blueprint", R"({"version":2,"cellSize":"large"})"); // whatever else is damaged
    openExport("blueprint");
    press("Export settings");
    press("Watermark");
    EXPECT_FALSE(controlsNamed("Change picture").isEmpty());
}

TEST_F(ExportPage, KeepsTheTitleForItsPatternAndTheStyleForAll)
{
    const auto openSettings = [&](const QString &id) {
        // The id, not the name, ties a title to its pattern: both patterns here are called "Two
        // cats!".
        document.id = id;
        openExport("blueprint");
        press("Export settings");
    };
    openSettings("first");
    press("Bold text");
    press("Title");
    // Tabs on until a text field has the focus, giving up after 20 tries so that a missing field
    // can't hang the test.
    for (int i = 0; i < 20 && !window().activeFocusItem()->inherits("QQuickTextInput"); ++i)
        QTest::keyClick(&window(), Qt::Key_Tab);
    for (const char letter : {'A', 'n', 'n', 'a'})
        QTest::keyClick(&window(), letter);
    closeLayers();
    shared<Router>().back();

    openSettings("second");
    EXPECT_TRUE(shows("Two cats!")) << "this one is for somebody else";
    EXPECT_FALSE(words().contains("Anna"));
    EXPECT_TRUE(control("Bold text")->property("isOn").toBool());
    closeLayers();
    shared<Router>().back();

    openSettings("first");
    EXPECT_TRUE(shows("Anna"));
}

TEST_F(ExportPage, ShowsTheChosenPictureOfTheMaker)
{
    QImage portrait(40, 40, QImage::Format_RGB32);
    portrait.fill("#D01050");
    // Saved under the path that the file dialog answers with, so "Change picture" picks up exactly
    // this image.
    portrait.save(chosen.first());
    openExport("blueprint");
    press("Export settings");
    press("Watermark");
    press("My own");
    press("Change picture");
    const QQuickItem *button = control("Change picture");
    const auto colorBeside = [&] {
        // Looks 30 pixels to the left of the button at half its height, where the chosen picture
        // is shown.
        return picture().pixelColor(button->mapToScene({-30, button->height() / 2}).toPoint());
    };
    EXPECT_TRUE(QTest::qWaitFor([&] { return colorBeside() == portrait.pixelColor(0, 0); }));

    const auto photos = [this] { return QDir(profile().filePath("watermark")).entryList(QDir::Files); };
    const QStringList first = photos();
    portrait.fill("#10D050");
    // The same path with new contents: the page must read the file again instead of showing what
    // it knew under that name.
    portrait.save(chosen.first());
    press("Change picture");
    EXPECT_TRUE(QTest::qWaitFor([&] { return colorBeside() == portrait.pixelColor(0, 0); }));
    // The earlier copy stays while the program runs. The restart below clears it away and keeps
    // the one in use.
    EXPECT_EQ(photos().size(), 2);
    answer("Done");
    restart();
    EXPECT_TRUE(QTest::qWaitFor([&] { return photos().size() == 1; }));
    EXPECT_NE(photos(), first) << "the one that was taken stays";
}

TEST_F(ExportPage, ShowsTheWatermarkOfNobodyElse)
{
    const auto signIn = [this](const Account &user) {
        EXPECT_TRUE(await(shared<AuthNotifier>().login(user.username, user.password)));
    };
    const Account &mei = server.accounts.add("mei", "secret");
    const Account &ana = server.accounts.add("ana", "secret");
    shared<Preferences>().store("blueprint_watermark_show", true); // before she had an account
    shared<Preferences>().store("blueprint_watermark_type", 1);
    shared<Preferences>().store("blueprint_watermark_text", "Studio Mei");
    // The first account to sign in takes over the watermark that was stored before there was one.
    // The next account must not get it, and it has to return with its owner.
    signIn(mei);
    openExport("blueprint");
    press("Export settings");
    ASSERT_TRUE(shows("Studio Mei"));
    press("Watermark");
    ASSERT_TRUE(offers("Use my profile"));
    // The account changes while the watermark settings are open, so they have to close by
    // themselves.
    signIn(ana);
    EXPECT_TRUE(hides("Use my profile")) << "it would become hers with \"Done\"";
    EXPECT_TRUE(hides("Studio Mei"));
    signIn(mei);
    EXPECT_TRUE(shows("Studio Mei"));
}
