/*
 * Drives the redrawing of photos through the whole program, from choosing a photo to the request
 * that the test server receives and the credits it takes. The fixture signs in with 100 credits
 * and stops at the page of the smart redraw, and addPhoto sends one photo with the preset choices.
 * The tests then compare three views: the words on the screen, the requests in sent() and the
 * balance of the account on the server.
 */
#include "creation/CreationTest.h"

#include "api/credits/Credits.h"
#include "api/session/AuthNotifier.h"
#include "components/files/FileDialogs.h"
#include "components/navigation/Router.h"
#include "support/Await.h"

using namespace std::chrono_literals;

namespace {

/// A crafter who lets the AI redraw his photos.
class AiConversionTest : public testing::Test {
protected:
    AiConversionTest()
    {
        // The balance is the sum of the ledger. It is filled before the login, because a later
        // change on the server has to be fetched with renew().
        account.ledger = {{.amount = 100}};
        EXPECT_TRUE(await(program.shared<AuthNotifier>().login(account.username, account.password)));
        QImage photo(900, 600, QImage::Format_RGB32);
        photo.fill(Qt::red);
        // The first test looks for this text in the bytes that were sent, which must not carry it.
        photo.setText("Comment", "taken at home");
        const QString file = program.profile().filePath("photo.png");
        photo.save(file);
        // Answers the question for a file with the photo, so no dialog of the system opens.
        program.shared<FileDialogs>().answerer = [file](const FileQuestion &) { return QStringList(file); };
        program.press("Photo to pattern");
        program.press("Smart redraw");
    }

    void choosePhoto()
    {
        program.press("Redraw a photo");
        program.press("Choose a photo");
        ASSERT_TRUE(program.offers("Crop the photo"));
    }
    void addPhoto()
    {
        choosePhoto();
        program.press("Let the AI draw it");
        ASSERT_TRUE(program.hides("Beads on the long side")); // the button itself shows no words while it works
    }
    auto sent() const { return program.server.requestsTo("/api/voziruro/image-to-pixel"); }

    // program has to be declared before account, which is created in the server that program
    // holds.
    CreationProgram program;
    Account &account = program.server.accounts.add("mei", "secret");
};

} // namespace

TEST_F(AiConversionTest, SendsThePartThatHasTheShapeOfThePattern)
{
    choosePhoto();
    program.press("72 × 72");
    program.press("Let the AI draw it");
    ASSERT_TRUE(program.offers("Open"));
    program.press("Redraw a photo");
    program.press("Choose a photo");
    program.press("Like the photo");
    program.press("Finer drawing");
    program.press("Scenery");
    program.press("Let the AI draw it");
    ASSERT_TRUE(QTest::qWaitFor([&] { return sent().size() == 2; }));

    const QJsonObject square = sent()[0].json();
    const QByteArray png = QByteArray::fromBase64(square["imageBase64"].toString().toLatin1());
    // The photo of 900 × 600 is sent with a long side of 500, which leaves 600 × 500 / 900 = 333
    // for the short one. The largest square in that is 333 × 333.
    EXPECT_EQ(QImage::fromData(png, "PNG").size(), QSize(333, 333)) << "or it would be squeezed";
    EXPECT_FALSE(png.contains("taken at home"));
    EXPECT_EQ(square["outputHeight"], 72);
    EXPECT_EQ(square["isPro"], false);

    const QJsonObject whole = sent()[1].json();
    // The shape of the photo is kept: 52 / 1.5 is 34.67, which goes down to 34.
    EXPECT_EQ(QSize(whole["outputWidth"].toInt(), whole["outputHeight"].toInt()), QSize(52, 34));
    EXPECT_EQ(whole["sourceWidth"], 500);
    EXPECT_EQ(whole["proTheme"], "scenery");
    // The picture of 72 × 72 costs 4 credits and the finer drawing 15.
    EXPECT_TRUE(QTest::qWaitFor([&] { return account.credits() == 100 - 4 - 15; }));
}

TEST_F(AiConversionTest, LetsPhotosWaitForTheirTurn)
{
    // The first job stays unfinished for a minute, so the other two photos have to wait in the
    // program.
    program.server.aiJobs.waitingTime = 1min;
    addPhoto();
    addPhoto();
    addPhoto();
    ASSERT_TRUE(program.shows("Waiting, number 2"));
    EXPECT_EQ(sent().size(), 1);
    program.press("Don't draw it");
    EXPECT_TRUE(program.shows("Done"));
    EXPECT_TRUE(program.hides("Waiting, number 2"));
    // Ending the first job by hand gives the turn to the photo that still waits.
    program.server.aiJobs.advance(program.server.aiJobs.jobs[0].id, standin::AiJobs::success);
    EXPECT_TRUE(program.hides("Waiting, number 1"));
    EXPECT_EQ(sent().size(), 2);
    // One of the three photos was dropped while it waited, so two were paid at 3 credits each: 100
    // - 6 = 94.
    EXPECT_EQ(account.credits(), 94);
}

TEST_F(AiConversionTest, KeepsTheChoicesWhenTheServerRefuses)
{
    // The refusal is used up by the first attempt. The second press goes through without choosing
    // the photo again, and the refused attempt costs nothing: 100 - 3 = 97.
    program.server.disturb("/api/voziruro/image-to-pixel", {.code = 61002});
    choosePhoto();
    program.press("Let the AI draw it");
    EXPECT_TRUE(program.shows("This picture is too large. Choose a smaller one."));
    program.press("Let the AI draw it");
    EXPECT_TRUE(program.offers("Open"));
    EXPECT_EQ(account.credits(), 97);
}

TEST_F(AiConversionTest, SendsNothingThatTheUserCannotPay)
{
    // One credit less than the 15 that the finer drawing costs.
    account.ledger = {{.amount = 14}};
    program.shared<Credits>().renew();
    ASSERT_TRUE(program.shows("14"));
    choosePhoto();
    program.press("Finer drawing");
    program.press("Let the AI draw it");
    EXPECT_TRUE(program.shows("You don't have enough credits."));
    program.answer("Earn credits");
    ASSERT_TRUE(program.comesTo("/profile/credits"));
    EXPECT_TRUE(sent().isEmpty());

    // With 14 + 1 = 15 credits the drawing can be paid. Returning from the page of credits sends
    // it without another press, and still as the finer one.
    account.ledger += {.amount = 1};
    program.shared<Router>().back();
    ASSERT_TRUE(QTest::qWaitFor([&] { return sent().size() == 1; }));
    EXPECT_EQ(sent()[0].json()["isPro"], true);
}

TEST_F(AiConversionTest, OffersCreditsWhenOnlyTheServerKnowsThatTheyAreTooFew)
{
    choosePhoto();
    // The program is not told, so it still counts on 100 credits and sends the request. The offer
    // to earn more has to follow from the answer of the server.
    account.ledger = {{.amount = 1}}; // spent on another computer
    program.press("Let the AI draw it");
    EXPECT_TRUE(program.offers("Earn credits"));
    program.answer("Cancel");
    EXPECT_TRUE(program.offers("Let the AI draw it"));
}
