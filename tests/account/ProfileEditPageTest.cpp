/*
 * Changes the profile of a signed-in user through the edit page and compares what the page shows
 * with the user that AuthNotifier holds. Failures are arranged with disturb() just before the
 * press that meets them. The press after it goes through, which shows that texts and pictures
 * survive a refusal without being entered again.
 */
#include "account/AccountTest.h"
#include "api/session/AuthNotifier.h"
#include "components/files/FileDialogs.h"
#include "support/Await.h"

class ProfileEditPageTest : public AccountTest {
protected:
    ProfileEditPageTest()
    {
        EXPECT_TRUE(await(program.shared<AuthNotifier>().login("meimei", "secret1")));
        program.open("/profile/edit");
    }

    // Reads the state anew on each call, so conditions that are polled see a change as soon as it
    // arrives. Somebody must be signed in.
    const UserProfile &user() const { return *program.shared<AuthNotifier>().state().user; }

    QTemporaryDir folder;
};

TEST_F(ProfileEditPageTest, ChangesTextsAndKeepsThemUntilTheServerHasThem)
{
    press("Nickname");
    // The field in the dialog has an empty label, and that is how it is found here.
    EXPECT_EQ(typed(""), "meimei");
    // A single key without type(), which selects the old text itself and would hide whether the
    // dialog has done so.
    QTest::keyClick(&program.window(), Qt::Key_A);
    EXPECT_EQ(typed(""), "a") << "a new nickname replaces the old one";
    // Spaces alone count as no nickname.
    type("", "   ");
    press("Save");
    EXPECT_EQ(fault(""), "Choose a nickname.");

    program.server.disturb("/api/user/profile", {.disconnects = true});
    // The field keeps "  Lin " as typed through both failures, while the profile gets "Lin".
    type("", "  Lin ");
    press("Save");
    EXPECT_TRUE(shows("The server can't be reached. Check your connection and try again."));
    EXPECT_EQ(typed(""), "  Lin ");
    program.server.disturb("/api/user/profile", {.code = 10009});
    press("Save");
    EXPECT_TRUE(shows("You have changed your nickname very often. Try again later."));
    EXPECT_EQ(fault(""), "You have changed your nickname very often. Try again later.");
    // Nothing is in the way this time, and nothing has been typed again since the first failure.
    press("Save");
    EXPECT_TRUE(shows("Your profile is up to date"));
    EXPECT_EQ(user().nickname, "Lin");
    EXPECT_TRUE(shows("Lin"));
    // No controls in the layers means that the dialog has closed by itself after the success.
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.controlsInLayers().isEmpty(); }));

    press("Signature");
    QTest::keyClick(&program.window(), Qt::Key_A, Qt::ControlModifier);
    QTest::keyClick(&program.window(), Qt::Key_Delete);
    press("Save");
    EXPECT_TRUE(QTest::qWaitFor([&] { return user().signature == ""; })) << "one may have none";
}

TEST_F(ProfileEditPageTest, TellsBesideTheFieldWhatMayNotChangeNow)
{
    // The refused choice must not show up in the profile. The same choice succeeds afterwards and
    // takes the message away.
    program.server.disturb("/api/user/profile", {.code = 10011});
    press("Gender");
    press("Female");
    EXPECT_TRUE(shows("You have changed this very often. Try again later."));
    EXPECT_EQ(user().gender, Gender::unknown);
    press("Gender");
    press("Female");
    EXPECT_TRUE(QTest::qWaitFor([&] { return user().gender == Gender::female; }));
    EXPECT_TRUE(program.hides("You have changed this very often. Try again later."));

    program.server.profiles.lockedFields = {"nickname", "bgImage"};
    // Leaves the page and comes back, so that it is built anew after the fields were locked.
    program.open("/home");
    program.open("/profile/edit");
    // The page may learn of the locks a moment after it has opened. Until then the press still
    // opens the dialog, which is closed again before the next try.
    EXPECT_TRUE(QTest::qWaitFor([&] {
        press("Nickname");
        const bool isLocked = program.controlsInLayers().isEmpty();
        program.closeLayers();
        return isLocked;
    }));
    press("Background");
    // The message for the nickname stays when the one for the background joins it, as each belongs
    // to its own field.
    EXPECT_TRUE(shows("You have changed your nickname very often. Try again later."));
    EXPECT_TRUE(shows("You have changed your background very often. Try again later."));
}

TEST_F(ProfileEditPageTest, SendsAFramedPictureAgainAfterAFailure)
{
    const QString file = folder.filePath("cat.png");
    QImage picture(300, 200, QImage::Format_RGB32);
    picture.fill(Qt::red);
    picture.save(file);
    // Stands in for the file dialog and hands out the same file each time. It refers to a local
    // variable, so it is good for this test only.
    program.shared<FileDialogs>().answerer = [&](const FileQuestion &) { return QStringList(file); };
    // Goes the whole way for either picture: choose the file, accept it, wait for the framing
    // dialog and save. A failed ASSERT leaves only this lambda, not the test.
    const auto choose = [&](const QString &name) {
        press(name);
        ASSERT_TRUE(program.offers("Use this picture"));
        press("Use this picture");
        ASSERT_TRUE(QTest::qWaitFor([&] { return !program.controlsInLayers().isEmpty(); }));
        program.answer("Save");
    };

    program.server.disturb("/api/upload", {.code = 10202});
    choose("Change your picture");
    EXPECT_TRUE(shows("This file is too large. Choose a smaller one."));
    EXPECT_FALSE(user().avatar);
    // Sends the framed picture again: no file is chosen and nothing is framed before the avatar
    // arrives.
    press("Try again");
    EXPECT_TRUE(QTest::qWaitFor([&] { return user().avatar.has_value(); }));
    EXPECT_TRUE(program.controlsNamed("Try again").isEmpty());

    // The delay keeps the upload going while the page is left, and it has to be finished without
    // the page.
    program.server.disturb("/api/upload", {.delay = std::chrono::milliseconds(200)});
    choose("Background");
    program.open("/home");
    EXPECT_TRUE(QTest::qWaitFor([&] { return user().bgImage.has_value(); })) << "it has been confirmed";
    // Both come from the same file, but each has to end up as a picture of its own.
    EXPECT_NE(user().bgImage, user().avatar);

    program.open("/profile/edit");
    program.server.disturb("/api/upload", {.code = 10202});
    choose("Change your picture");
    // The failed picture of meimei is still waiting here. Once another user signs in, the offer
    // must go, or the picture would end up in the wrong profile.
    ASSERT_TRUE(program.offers("Try again"));
    program.server.accounts.add("linlin", "secret2");
    EXPECT_TRUE(await(program.shared<AuthNotifier>().login("linlin", "secret2")));
    EXPECT_TRUE(program.hides("Try again")) << "it was not her picture";
}

TEST_F(ProfileEditPageTest, ChangesTheEmailAddressWithACode)
{
    // Gives the second refused address an owner.
    program.server.accounts.add("linlin", "secret2");
    press("E-mail address");
    const std::pair<QString, QString> refused[] = {
        {"meimei@tessellane.example", "This is already your e-mail address. Enter a new one."},
        {"linlin@tessellane.example", "This e-mail address belongs to another account. Use another one."},
    };
    // A refused address starts no waiting time, so "Send code" can be pressed again in the next
    // round.
    for (const auto &[email, text] : refused) {
        type("New e-mail address", email);
        press("Send code");
        EXPECT_TRUE(shows(text));
        EXPECT_EQ(fault("New e-mail address"), text);
    }
    type("New e-mail address", "mei@tessellane.example");
    press("Send code");
    EXPECT_TRUE(shows("Again in 59 s"));
    program.closeLayers();
    press("E-mail address");
    EXPECT_TRUE(program.controlsNamed("Send code").isEmpty()) << "it must still wait";
    type("Code", "000000");
    press("Save");
    EXPECT_TRUE(shows("The code is wrong or has expired. Check it, or ask for a new one."));
    // A wrong code costs the user only the code; the new address stays.
    EXPECT_EQ(typed("New e-mail address"), "mei@tessellane.example");
    type("Code", "123456");
    press("Save");
    EXPECT_TRUE(QTest::qWaitFor([&] { return user().email == "mei@tessellane.example"; }));
}

TEST_F(ProfileEditPageTest, SignsOutToTheHomePage)
{
    press("Sign out");
    // Answers the question that the button on the page has opened, with a button of the same name.
    program.answer("Sign out");
    EXPECT_TRUE(comesTo("/home"));
    EXPECT_TRUE(QTest::qWaitFor([&] { return !program.shared<AuthNotifier>().isRegisteredUser(); }));
}
