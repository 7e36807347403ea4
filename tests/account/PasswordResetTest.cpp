/*
 * Follows one user through a password reset, each step relying on what the dialog has kept from
 * the one before. Closing it keeps the typed texts and the waiting time but drops old faults, and
 * a finished reset clears the new password.
 */
#include "account/AccountTest.h"

class PasswordResetTest : public AccountTest { };

TEST_F(PasswordResetTest, SetsANewPasswordWithTheCode)
{
    open("/login");
    type("User name", "meimei");
    press("Forgot your password?");
    type("E-mail address", "nobody@tessellane.example");
    press("Send code");
    EXPECT_TRUE(shows("No account uses this e-mail address. Check it, or sign up."));
    press("Cancel");
    press("Forgot your password?");
    EXPECT_EQ(fault("E-mail address"), "") << "that was the time before";
    type("E-mail address", " meimei@tessellane.example ");
    press("Send code");
    EXPECT_TRUE(shows("The code is on its way. Check your inbox."));
    EXPECT_TRUE(field("Code")->hasActiveFocus()) << "that comes next";

    type("Code", "000000");
    press("Cancel");
    press("Forgot your password?");
    EXPECT_EQ(typed("Code"), "000000") << "closed by mistake";
    EXPECT_TRUE(program.controlsNamed("Send code").isEmpty()) << "it must still wait";
    type("New password", "secret3");
    type("Password again", "secret3");
    press("Set password");
    EXPECT_TRUE(shows("The code is wrong or has expired. Check it, or ask for a new one."));
    // Only the code is typed again, so both passwords must have survived the refusal.
    type("Code", "123456");
    press("Set password");
    EXPECT_TRUE(shows("Your new password is set. Sign in with it."));
    // The dialog has to be gone before the focus can be back in the form below.
    EXPECT_FALSE(field("New password"));
    EXPECT_TRUE(field("Password")->hasActiveFocus()) << "that comes next";

    press("Forgot your password?");
    EXPECT_EQ(typed("E-mail address"), " meimei@tessellane.example ");
    EXPECT_EQ(typed("New password"), "");
    press("Cancel");
    // The user name still stands there from the start. Signing in proves that the server has taken
    // the new password.
    type("Password", "secret3");
    press("Sign in");
    EXPECT_TRUE(comesTo("/profile"));
}
