#include "shell/start/Application.h"
#include "support/TestProgram.h"
#include "support/TestView.h"

#include <QTest>
#include <gtest/gtest.h>

TEST(Consent, KeepsTheProgramFromSendingAnythingUntilItIsGiven)
{
    const QTemporaryDir profile;
    StandInServer server;
    Application application(server.leadHere(QDir(profile.path())));
    application.preferences.store("app_language", "en");
    application.preferences.remove("privacy_consent_accepted_v1");
    application.motion.setReduced(true);
    const ProgramWindow program(application);
    const auto shows = [&](const QString &text) {
        return QTest::qWaitFor([&] { return wordsIn(program.window()).contains(text); });
    };
    const auto press = [&](Qt::Key key) { QTest::keyClick(&program.window(), key); };

    application.startUp.start();
    ASSERT_TRUE(shows("Welcome! First, about your data"));
    ASSERT_TRUE(QTest::qWaitForWindowActive(&program.window()));
    press(Qt::Key_Escape);
    QTest::qWait(300);
    EXPECT_TRUE(shows("Welcome! First, about your data"));
    EXPECT_TRUE(shows("Let's make your first pattern")) << "the home page awaits the user";
    const QString home = application.router.location();
    press(Qt::Key_F2);
    EXPECT_EQ(application.router.location(), home) << "it is there to look at only";

    const auto click = [&](const QString &text) {
        const QList<QQuickItem *> texts = textsIn(program.window());
        const auto wanted = std::ranges::find(texts, text, [](auto *item) { return item->property("text"); });
        ASSERT_NE(wanted, texts.end());
        QTest::mouseClick(&program.window(), Qt::LeftButton, {}, TestView::centreOf(**wanted));
    };
    click("Not now");
    EXPECT_TRUE(shows("Please agree to start"));
    EXPECT_TRUE(server.requests.isEmpty()) << "the program has sent something";
    click("Have another look");
    ASSERT_TRUE(shows("Welcome! First, about your data"));
    press(Qt::Key_Return);
    EXPECT_TRUE(QTest::qWaitFor([&] { return application.auth.state().status != AuthStatus::unknown; }));
    EXPECT_TRUE(application.preferences.flag("privacy_consent_accepted_v1"));
}
