#include "shell/start/Application.h"
#include "support/Await.h"
#include "support/TestProgram.h"
#include "support/Warnings.h"

#include <QFile>
#include <QScreen>
#include <QTest>
#include <gtest/gtest.h>

TEST(StartUp, TellsWhyItFailsAndTriesAgain)
{
    const QTemporaryDir profile;
    const QString database = QDir(profile.path()).filePath("pixel_art_store.db");
    // A folder under the database's name makes opening it really fail, without any special support
    // in the program.
    QDir().mkpath(database); // in the place of the file

    StandInServer server;
    Application application(server.leadHere(QDir(profile.path())));
    // The language is fixed before the window is built, because the test compares English words.
    application.preferences.store("app_language", "en");
    const ProgramWindow program(application);
    {
        // The warning is expected only within this block, which covers the failing start but not
        // the second attempt.
        const ExpectedWarning warning("The database cannot be opened");
        application.startUp.start();
        ASSERT_TRUE(QTest::qWaitFor([&] { return !application.startUp.failure().isEmpty(); }));
    }
    EXPECT_TRUE(wordsIn(program.window())
                    .contains("The program may not write to its folder. Check the permissions and try again."));

    // Removes the obstacle, so that the second attempt can succeed. The window must be active
    // before the key is sent, since the key acts on the focused button.
    QDir().rmdir(database);
    ASSERT_TRUE(QTest::qWaitForWindowActive(&program.window()));
    QTest::keyClick(&program.window(), Qt::Key_Return); // the button that tries again has the focus
    EXPECT_TRUE(QTest::qWaitFor([&] { return wordsIn(program.window()).contains("Home"); }));
}

TEST(StartUp, RescuesADamagedLibrary)
{
    const QTemporaryDir profile;
    {
        // The block destroys the database object before the file is cut, so the damage is not done
        // under an open database.
        Database database(profile.path());
        await(database.initialize());
        const QDateTime now = QDateTime::currentDateTime();
        await(database.run(saveDocument, PatternDocument{.id = "cat", .createdAt = now, .updatedAt = now}));
    }
    QFile file(profile.filePath("pixel_art_store.db"));
    // Cuts 40,000 bytes off the end. The beginning of the file remains, so there is something left
    // to rescue.
    file.resize(file.size() - 40'000);

    StandInServer server;
    Application application(server.leadHere(QDir(profile.path())));
    application.preferences.store("app_language", "en");
    const ProgramWindow program(application);
    const auto shows = [&](const QString &text) {
        return QTest::qWaitFor([&] { return wordsIn(program.window()).contains(text); });
    };
    {
        const ExpectedWarning warning("The database cannot be opened");
        application.startUp.start();
        EXPECT_TRUE(shows("Your library is damaged"));
    }
    ASSERT_TRUE(QTest::qWaitForWindowActive(&program.window()));
    // The first Return starts the rescue and the second leaves its report for the home page. The
    // last check asks the library itself, as the report alone would not prove that "cat" is there.
    QTest::keyClick(&program.window(), Qt::Key_Return);
    EXPECT_TRUE(shows("1 pattern rescued"));
    QTest::keyClick(&program.window(), Qt::Key_Return);
    EXPECT_TRUE(shows("Home"));
    EXPECT_TRUE(await(application.documents.has("cat")));
}

TEST(StartUp, LetsTheUserKnowOfADamagedPattern)
{
    TestProgram program({1280, 720});
    // The signal is sent by hand, so no damaged file is needed. The path of the copy decides
    // whether "Saved to" appears.
    emit program.shared<DocumentLibrary>().foundDamaged("Cat", "/library/damaged/cat-3.db");
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.words().contains("Part of this pattern is damaged"); }));
    EXPECT_TRUE(program.shows("Saved to"));
    // Without closing the first message, its words could be taken for those of the second.
    program.closeLayers();
    emit program.shared<DocumentLibrary>().foundDamaged("Cat", ""); // no copy could be kept
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.words().contains("Part of this pattern is damaged"); }));
    EXPECT_TRUE(program.hides("Saved to"));
}

TEST(StartUp, OpensAWindowThatFitsOnASmallScreen)
{
    const QTemporaryDir profile;
    Application application(QDir(profile.path()));
    const ProgramWindow program(application);
    const QQuickWindow &window = program.window();
    // The screen that nobody sees has 800 × 800 pixels.
    EXPECT_TRUE(window.screen()->availableGeometry().contains(window.frameGeometry()));
}

TEST(StartUp, LeavesNoDialogOfAPageThatIsGone)
{
    TestProgram program({1280, 720});
    program.signIn();
    program.open("/tasks");
    program.shared<Layers>().open("Tessellane.Components/ConfirmDialog", {{"title", "Really?"}});
    EXPECT_TRUE(program.words().contains("Really?"));

    // Replaces the whole state, not just the status, so nothing of the user is left. The tasks
    // page then gives way to the sign-in, and the dialog opened over it has to go too.
    program.shared<AuthNotifier>().change([](AuthState &state) { state = {.status = AuthStatus::unauthenticated}; });
    EXPECT_TRUE(QTest::qWaitFor([&] { return !program.words().contains("Really?"); }));
    EXPECT_TRUE(program.words().contains("Sign in"));
}

TEST(StartUp, OpensPagesOnceEvenForADoubleClick)
{
    TestProgram program({360, 640});
    // With motion on, the second click can arrive while the new page is still coming in. The depth
    // of 1 proves that it did not open a second one.
    program.shared<Motion>().setReduced(false);
    const QQuickItem &create = *program.control("New canvas");
    program.click(create);
    program.click(create);
    EXPECT_EQ(program.shared<Router>().pages()->depth(), 1);
}

TEST(StartUp, TellsTheServerWhenTheProgramIsUsed)
{
    TestProgram program({1280, 720});
    program.server.accounts.add("mei", "secret");
    const auto requestsTo = [&](const char *path) { return program.server.requestsTo(path).size(); };
    // The start of the session is reported before anybody signs in; the device is bound only after
    // the login.
    ASSERT_TRUE(QTest::qWaitFor([&] { return requestsTo("/api/track/session/start") == 1; }));
    ASSERT_TRUE(await(program.shared<AuthNotifier>().login("mei", "secret")));
    EXPECT_TRUE(QTest::qWaitFor([&] { return requestsTo("/api/track/device/bind") == 1; }));

    // The delayed answer makes the program wait at its end: the request must have been sent by the
    // time exec returns.
    program.server.disturb("/api/track/session/end", {.delay = std::chrono::milliseconds(100)});
    // The close is queued so that it happens once exec is running, as closing the window is what
    // ends that loop.
    QTimer::singleShot(0, &program.window(), &QWindow::close);
    QGuiApplication::exec();
    EXPECT_EQ(requestsTo("/api/track/session/end"), 1);
}
