/*
 * Uses the sign-in page like a visitor and looks for the outcome in the faults beside the fields,
 * the location of the router and the session. Consent to the terms comes before the form, so tests
 * call open(), which agrees, unless they are about that question or need the page beneath. For the
 * latter they push "login" on top of "/about", where closing it has to lead back.
 */
#include "account/AccountTest.h"
#include "api/session/AuthNotifier.h"

#include <QDirIterator>

class SignInPageTest : public AccountTest {
protected:
    // Submits with the Return key from the password field, where type() has left the focus.
    void signIn(const QString &username, const QString &password)
    {
        type("User name", username);
        type("Password", password);
        QTest::keyClick(&program.window(), Qt::Key_Return);
    }
};

TEST_F(SignInPageTest, TellsWhatIsWrongBesideTheFieldThatItConcerns)
{
    open("/login");
    // Taken before any fault is shown, to compare with after each one.
    const QPointF place = field("User name")->mapToScene({});
    // "12345" is one character short. The six spaces are long enough and must reach the server as
    // they are, which then calls them wrong; trimmed, they would count as missing.
    const struct {
        QString username, password, concerned, text;
    } cases[] = {
        {"", "secret1", "User name", "Enter your user name"},
        {"mei_12", "secret1", "User name", "A user name has at least 6 characters."},
        {"meimei", "12345", "Password", "A password has at least 6 characters."},
        {"nobody1", "secret1", "User name", "There is no such user. Check the name."},
        {"meimei", "      ", "Password", "The password is wrong. Try again, or reset it."},
    };
    for (const auto &[username, password, concerned, text] : cases) {
        signIn(username, password);
        EXPECT_TRUE(shows(text)) << text.toStdString();
        EXPECT_EQ(fault(concerned), text);
        // The other field must be free of faults, including the one from the round before.
        EXPECT_EQ(fault(concerned == "Password" ? "User name" : "Password"), "");
        EXPECT_EQ(typed("Password"), password);
        EXPECT_EQ(field("User name")->mapToScene({}), place) << "the form jumps";
    }
    // One letter is too short as well, but that is not held against the user while typing.
    type("Password", "s");
    EXPECT_EQ(fault("Password"), "") << "it is being corrected";
}

TEST_F(SignInPageTest, KeepsWhatWasTypedUntilTheServerAnswers)
{
    program.server.disturb("/api/user/login", {.disconnects = true});
    // The target is encoded, with %3F for "?" and %3D for "=", so its query stays a part of it:
    // the user arrives at "/tasks?tab=1".
    open("/login?redirect=%2Ftasks%3Ftab%3D1");
    signIn("meimei", "secret1");
    EXPECT_TRUE(shows("The server can't be reached. Check your connection and try again."));
    EXPECT_EQ(typed("User name"), "meimei");
    EXPECT_EQ(typed("Password"), "secret1");
    press("Sign in");
    EXPECT_TRUE(comesTo("/tasks?tab=1"));

    // Searches the whole profile folder after the successful sign-in, as the password must not be
    // left there in plain text.
    for (QDirIterator files(program.profile().path(), QDir::Files, QDirIterator::Subdirectories); files.hasNext();) {
        QFile file(files.next());
        file.open(QIODevice::ReadOnly);
        EXPECT_FALSE(file.readAll().contains("secret1")) << file.fileName().toStdString();
    }
}

TEST_F(SignInPageTest, NeedsConsentToTheTerms)
{
    open("/login");
    // open() has agreed already, so this press takes the consent back.
    press("I agree to the Terms of Service and the Privacy Policy");
    const auto wordsOf = [](const QQuickItem *text) { return text->property("text").toString(); };
    const QList<QQuickItem *> texts = program.texts();
    program.click(**std::ranges::find(texts, "agree", wordsOf)); // who misses a link has not agreed
    signIn("meimei", "secret1");
    // Gives a request that should not exist the time to arrive. Without the pause, the check would
    // pass too early.
    QTest::qWait(50);
    EXPECT_TRUE(program.server.requestsTo("/api/user/login").isEmpty());

    program.open("/about");
    program.shared<Router>().push("login");
    press("Not now");
    EXPECT_TRUE(comesTo("/about"));

    open("/login");
    // The consent given for signing in doesn't count for signing up.
    press("Sign up");
    press("Not now");
    EXPECT_TRUE(program.hides("Create your account")) << "each page asks";

    // Not open(), which would answer the question that has to vanish here.
    program.open("/login");
    program.open("/about");
    EXPECT_TRUE(program.controlsNamed("Agree").isEmpty()) << "the question has outlived its page";
}

TEST_F(SignInPageTest, LetsGuestsGoOn)
{
    program.open("/about");
    program.shared<Router>().push("login");
    press("Agree");
    press("Continue as a guest");
    EXPECT_TRUE(comesTo("/about"));
    EXPECT_TRUE(program.shared<AuthNotifier>().isGuestSession());
}

TEST_F(SignInPageTest, StaysClosedWhenTheAnswerComesLate)
{
    program.server.disturb("/api/user/login", {.delay = std::chrono::milliseconds(200)});
    program.open("/about");
    program.shared<Router>().push("login");
    press("Agree");
    signIn("meimei", "secret1");
    // Comes before the delayed answer. The sign-in still takes effect, but it must not move the
    // user from the page reached meanwhile.
    press("Back");
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.shared<AuthNotifier>().isRegisteredUser(); }));
    QTest::qWait(50);
    EXPECT_EQ(program.shared<Router>().location(), "/about");
}
