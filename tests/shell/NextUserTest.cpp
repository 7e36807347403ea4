/*
 * Tests that what one account writes or opens is gone for the next account in the same running
 * program, and that signing in from a guest session loses nothing. The fixture signs ana in over
 * mei without a logout between them, and mei back in again. The tests fill a field or open a
 * dialog, change the session through the shared AuthNotifier, and then look at the same QML item
 * once more.
 */
#include "community/CommunityProgram.h"
#include "components/layers/Layers.h"

namespace {

/// Two people use the program one after the other.
class NextUserTest : public testing::Test {
protected:
    NextUserTest() { program.window().resize(1280, 800); }

    QQuickItem &search(const QString &hint)
    {
        EXPECT_TRUE(program.shows(hint)) << hint.toStdString();
        return *fieldIn(*program.window().contentItem(), hint);
    }
    void takeOver() { EXPECT_TRUE(await(program.shared<AuthNotifier>().login(ana.username, ana.password))); }
    void comeBack() { EXPECT_TRUE(await(program.shared<AuthNotifier>().login(mei.username, mei.password))); }

    // The order matters: the accounts come from the server and the program needs both, so the
    // program is built last and destroyed first.
    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const Account &ana = server.accounts.add("ana", "secret");
    CommunityProgram program{server, mei};
};

} // namespace

TEST_F(NextUserTest, FindsEverySearchEmpty)
{
    const std::pair<QString, QString> pages[]{{"/projects", "Search patterns and folders"},
                                              {"/topics", "Search topics"},
                                              {"/motifs", "What would you like to make? For example, “pink cat”"},
                                              {"/palettes", "Search palettes"},
                                              {"/bead-tasks", "Search tasks"}};
    for (const auto &[location, hint] : pages) {
        program.open(location);
        QQuickItem &field = search(hint);
        field.setProperty("text", "divorce");
        takeOver();
        EXPECT_EQ(field.property("text"), "") << location.toStdString();
        // Mei must be back before the next page; otherwise the next takeOver would sign ana in
        // over ana, and no change of user would be tested.
        comeBack();
    }

    program.open("/home");
    QQuickItem &field = search("Search patterns");
    field.setProperty("text", "divorce");
    // The field's page is left before ana comes in, yet the same reference is read after the
    // return. The text must therefore be cleared in a page that is kept but not shown.
    program.press("Community");
    takeOver();
    program.press("My patterns");
    EXPECT_EQ(field.property("text"), "") << "it was out of sight";
}

TEST_F(NextUserTest, FindsNothingWithoutAnAccountAndLosesNothingWhenHeSignsIn)
{
    auto &auth = program.shared<AuthNotifier>();
    const std::pair<QString, QString> pages[]{{"/topics", "Search topics"},
                                              {"/create-canvas", "Give it a name, if you like"},
                                              {"/suggestion/submit", "Your idea in a few words"}};
    for (const auto &[location, hint] : pages) {
        program.open(location);
        QQuickItem &field = search(hint);
        field.setProperty("text", "divorce");
        // Two changes are told apart here: the logout must empty the field, while going from guest
        // to ana must keep it. So "divorce" becomes "", and the "cats" written as a guest is still
        // "cats" for ana.
        await(auth.logout());
        EXPECT_EQ(field.property("text"), "") << location.toStdString();
        EXPECT_TRUE(await(auth.loginAsGuest()));
        field.setProperty("text", "cats");
        takeOver();
        EXPECT_EQ(field.property("text"), "cats") << location.toStdString();
        comeBack();
        program.shared<Router>().goHome();
    }
}

TEST_F(NextUserTest, IsNobodyWhileTheOneBeforeWantsToKeepWhatHeHasWritten)
{
    program.open("/suggestion/submit");
    QQuickItem &field = search("Your idea in a few words");
    field.setProperty("text", "cats");
    // The page with the unsent text now lies below another one, so signing out has to ask about a
    // page the user does not see at that moment. The first answer confirms the sign-out, the
    // second refuses to leave, and then both session and text must be as before.
    program.shared<Router>().push("profileEdit");
    program.press("Sign out");
    program.answer("Sign out");
    ASSERT_TRUE(program.shows("Leave this page?"));
    program.answer("Cancel");
    EXPECT_TRUE(program.hides("Leave this page?"));
    EXPECT_TRUE(program.shared<AuthNotifier>().isRegisteredUser());
    EXPECT_EQ(field.property("text"), "cats");
}

TEST_F(NextUserTest, FindsNoDialogOfTheOneBefore)
{
    const Artwork cat = readRecord<Artwork>(QJsonObject{{"id", 1}, {"title", "Cat"}, {"user_uuid", mei.uuid()}});
    // In the second round a page covers the dialog while the user changes. Going back would bring
    // the dialog into sight again if it had survived.
    for (const bool isBelowAPage : {false, true}) {
        program.shared<Layers>().open("Tessellane.Publishing/QuickEditDialog", {{"artwork", QVariant::fromValue(cat)}});
        ASSERT_TRUE(program.offers("Save"));
        if (isBelowAPage)
            program.shared<Router>().push("about");
        takeOver();
        if (isBelowAPage)
            program.shared<Router>().back();
        EXPECT_TRUE(QTest::qWaitFor([&] { return program.controlsInLayers().isEmpty(); }));
        comeBack();
    }
}
