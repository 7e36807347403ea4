/*
 * Fills in the sign-up form and checks what it demands before and after the server has its say.
 * fill() gives the fields that are always needed valid values, and a test then spoils or adds
 * single ones with type(). Whether an e-mail address and a code are wanted depends on the public
 * settings of the server, and on its answer if those could not be loaded.
 */
#include "account/AccountTest.h"
#include "api/session/AuthNotifier.h"
#include "support/Await.h"

class SignUpPageTest : public AccountTest {
protected:
    void fill(const QString &username)
    {
        type("User name", username);
        type("Nickname", "Lin");
        type("Password", "secret2");
        type("Password again", "secret2");
    }
};

TEST_F(SignUpPageTest, MakesAnAccountWithAConfirmedAddress)
{
    // Set before the form opens, so that it asks for the address from the start.
    program.server.startUpData.publicConfig["registerEmailVerify"] = true;
    open("/register?redirect=%2Ftasks");
    EXPECT_TRUE(shows("E-mail address"));
    // A taken name on purpose. It is refused only when the form is sent.
    fill("meimei");
    press("Send code");
    EXPECT_EQ(fault("E-mail address"), "Enter your e-mail address.");
    type("E-mail address", "meimei@tessellane.example");
    press("Send code");
    EXPECT_TRUE(shows("This e-mail address already has an account. Sign in, or use another one."));
    type("E-mail address", "lin@tessellane.example");
    press("Send code");
    EXPECT_TRUE(shows("Again in 59 s"));
    EXPECT_TRUE(program.controlsNamed("Again in 59 s").isEmpty()) << "not twice";

    // Name and code are both wrong now. The server complains about the name first, so the code is
    // refused only after the name has been changed.
    type("Code", "000000");
    press("Sign up");
    EXPECT_TRUE(shows("This user name is taken. Choose another one."));
    EXPECT_EQ(fault("User name"), "This user name is taken. Choose another one.");
    type("User name", "linlin");
    press("Sign up");
    EXPECT_TRUE(shows("The code is wrong or has expired. Check it, or ask for a new one."));
    type("Code", "123456");
    press("Sign up");
    EXPECT_TRUE(comesTo("/tasks"));
    EXPECT_EQ(program.shared<AuthNotifier>().state().user->email, "lin@tessellane.example");
}

TEST_F(SignUpPageTest, ChecksTheFormFirst)
{
    open("/register");
    // The first name has 21 letters, one too many. The repeated password differs only by the space
    // at its end, which therefore has to count.
    const struct {
        QString label, text, fault;
    } cases[] = {
        {"User name", "abcdefghijklmnopqrstu", "A user name has at most 20 characters."},
        {"Nickname", "  ", "Choose a nickname."},
        {"Password", "12345", "A password has at least 6 characters."},
        {"Password again", "secret2 ", "The two passwords differ. Type them again."},
    };
    for (const auto &[label, text, expected] : cases) {
        // Makes the whole form valid again, so the fault of one round doesn't reach into the next.
        fill("linlin");
        type(label, text);
        press("Sign up");
        EXPECT_EQ(fault(label), expected);
    }
    // The page has found all these faults itself, without asking the server.
    EXPECT_TRUE(program.server.requestsTo("/api/user/register").isEmpty());
}

TEST_F(SignUpPageTest, RemembersTheInvitationOfALink)
{
    open("/register?inviteCode=BEAD7");
    EXPECT_EQ(typed("Invitation code (optional)"), "BEAD7");
    program.open("/home");
    // An empty code in a link must not wipe out the one remembered from an earlier link.
    open("/register?inviteCode=");
    EXPECT_EQ(typed("Invitation code (optional)"), "BEAD7");
}

TEST_F(SignUpPageTest, TakesAnInvitationAfterAnotherUserHasLeft)
{
    auto &auth = program.shared<AuthNotifier>();
    // Signs in and out, so the form opens in a program that has already had a user. It must still
    // offer the invitation.
    await(auth.login("meimei", "secret1"));
    await(auth.logout());
    open("/register");
    EXPECT_TRUE(QTest::qWaitFor([&] { return field("Invitation code (optional)"); }));
}

TEST_F(SignUpPageTest, AsksForAnAddressAsLongAsTheServerInsists)
{
    // Without the settings the form can't know that an address is needed. It starts without the
    // field and adds it when the server refuses the registration.
    program.server.disturb("/api/config/public", {.disconnects = true});
    program.server.disturb("/api/user/register", {.code = 10007});
    open("/register");
    EXPECT_FALSE(field("E-mail address"));
    fill("linlin");
    press("Sign up");
    EXPECT_TRUE(shows("Confirm your e-mail address with a code first."));
    type("E-mail address", "lin@tessellane.example");

    // Now the server says the opposite, and the field has to go again. The last press then
    // succeeds without an address.
    program.server.disturb("/api/user/verify-code/register", {.code = 10012});
    press("Send code");
    EXPECT_TRUE(shows("You don't need a code to sign up. Leave it out."));
    EXPECT_FALSE(field("E-mail address"));
    press("Sign up");
    // No redirect was given, so the new user ends on the profile.
    EXPECT_TRUE(comesTo("/profile"));
}
