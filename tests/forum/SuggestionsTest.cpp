#include "api/suggestions/Suggestions.h"
#include "community/CommunityProgram.h"
#include "components/files/FileDialogs.h"
#include "components/texts/LanguageController.h"

namespace {

class SuggestionsTest : public testing::Test {
protected:
    // Returns the id the server gave, by which pages and requests name the suggestion. The status
    // decides how far it has come.
    qint64 add(const Account &author, const QString &title, int status)
    {
        return server.suggestions.add(author, {{"title", title}, {"content", "Because beads"}, {"category", 1}}, status)
            .id();
    }

    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const Account &ana = server.accounts.add("ana", "secret");
    // The id has to exist before the voting path is built from it, and both before the program
    // starts.
    const qint64 suggestionId = add(ana, "Print sheets by colour", 1);
    const QString voting = QString("/api/suggestion/%1/vote").arg(suggestionId);
    CommunityProgram program{server, mei};
};

} // namespace

TEST_F(SuggestionsTest, ShowAVoteEverywhere)
{
    program.open("/suggestion");
    program.press("Print sheets by colour");
    ASSERT_TRUE(program.comesTo(QString("/suggestion/%1").arg(suggestionId)));
    program.press("Vote");
    ASSERT_TRUE(program.offers("Voted"));
    // The board was loaded before the vote. It has to show the vote on return although it sends no
    // second request for the list.
    program.shared<Router>().back();
    ASSERT_TRUE(program.comesTo("/suggestion"));
    EXPECT_TRUE(program.offers("Voted"));
    EXPECT_EQ(server.requestsTo("/api/suggestion/list").size(), 1) << "the board is not loaded anew for that";
}

TEST_F(SuggestionsTest, TellTheirAgeInEachLanguage)
{
    // The time is written as local time without a zone. 3 * 60 * 60 are 10,800 seconds, which the
    // page has to show as 3 hours.
    server.suggestions.suggestions.first().fields["createdAt"] =
        QDateTime::currentDateTime().addSecs(-3 * 60 * 60).toString("yyyy-MM-dd HH:mm:ss");
    program.open("/suggestion");
    EXPECT_TRUE(program.shows("ana  3 h ago"));
    // The page stays open while the language changes, so the age that is already on it must be put
    // into words again.
    program.shared<LanguageController>().switchLanguage("de");
    EXPECT_TRUE(program.shows("ana  vor 3 Std."));
}

TEST_F(SuggestionsTest, ShowTheNextUserNeitherVotesNorRepliesOfTheOneBefore)
{
    standin::Suggestions::Suggestion &own =
        server.suggestions.add(mei, {{"title", "More cats"}, {"content", "Meow"}}, 1);
    server.suggestions.reply(own, "Only for you", 2);
    const QString page = QString("/suggestion/%1").arg(own.id());
    program.open(page);
    program.press("Vote");
    ASSERT_TRUE(program.shows("Only for you"));
    // The page of the next user takes two seconds to arrive, but is looked at after 100 ms. The
    // reply and the vote must therefore be cleared at once, not just overwritten when the new
    // answer comes.
    server.disturb("/api" + page, {.delay = std::chrono::seconds(2)});
    EXPECT_TRUE(await(program.shared<AuthNotifier>().login(ana.username, ana.password)));
    QTest::qWait(100);
    EXPECT_FALSE(program.words().contains("Only for you"));
    EXPECT_TRUE(program.controlsNamed("Voted").isEmpty());
}

TEST_F(SuggestionsTest, SendAVoteOnceAndTakeItBackWhenItFails)
{
    program.open("/suggestion");
    // For 300 ms the vote is neither taken nor refused. The button says "Voted" right away, so the
    // second press falls into that time and must not send anything.
    server.disturb(voting, {.delay = std::chrono::milliseconds(300), .code = 500});
    program.press("Vote");
    program.press("Voted");
    EXPECT_EQ(program.toast(), "The server has a problem. Please try again later.");
    EXPECT_TRUE(program.offers("Vote"));
    EXPECT_EQ(server.requestsTo(voting).size(), 1);
    // The number of votes goes back together with the button.
    EXPECT_TRUE(program.shows("0"));
}

TEST_F(SuggestionsTest, HaveTheirCategoriesOnceTheServerIsBack)
{
    // Categories and list come from two requests, and both fail once. A single "Try again" has to
    // repeat the two of them, or the list would return without its categories.
    for (const char *path : {"/api/suggestion/meta", "/api/suggestion/list"})
        server.disturb(path, {.code = 500});
    program.open("/suggestion");
    program.press("Try again");
    EXPECT_TRUE(program.offers("Problems"));
}

TEST_F(SuggestionsTest, AreSentWithEveryField)
{
    // Without the rewards from the server, the form falls back on numbers of its own, which are
    // those in the text below.
    server.disturb("/api/suggestion/meta", {.change = [](QJsonObject &data) { data.remove("rewards"); }});
    program.open("/suggestion");
    program.press("Suggest something");
    EXPECT_TRUE(
        program.shows("A suggestion earns 10 credits. If we adopt it, you get 300 to 1,000 more, and another 200"
                      " once it is there."));
    program.press("Problems");
    // A failed ASSERT leaves just this lambda, not the test. The field is found by its hint, so
    // the words must match those on the page exactly.
    const auto write = [&](const QString &hint, const QString &text) {
        QQuickItem *field = fieldIn(*program.window().contentItem(), hint);
        ASSERT_TRUE(field) << hint.toStdString();
        field->setProperty("text", text);
    };
    // Blanks at the ends don't count: " Four " has 4 characters and is too short, " Fiver " has 5
    // and will do. In the same way "123456789 " has 9, one too few for the description.
    write("Your idea in a few words", " Four ");
    program.press("Send");
    EXPECT_TRUE(program.shows("The title needs 5 to 30 characters."));
    write("Your idea in a few words", " Fiver ");
    write("What do you wish for? Where did you miss it?", "123456789 ");
    program.press("Send");
    EXPECT_TRUE(program.shows("Describe it in 10 to 1,000 characters."));
    write("What do you wish for? Where did you miss it?", "1234567890");
    // A contact of blanks counts as none and is sent as null, as checked at the end.
    write("Your e-mail address or WeChat, which only we can see", "  ");

    // The folder deletes its files when it goes out of scope, so it has to last until the photo
    // has been uploaded.
    const QTemporaryDir folder;
    const QString photo = folder.filePath("photo.png");
    QImage(40, 30, QImage::Format_Grayscale8).save(photo);
    program.shared<FileDialogs>().answerer = [photo](const FileQuestion &) { return QStringList{photo}; };
    program.press("Add a photo");
    ASSERT_TRUE(program.shows("1/3"));
    // An upload that is answered without an address counts as failed, even though the server
    // reported no error.
    server.disturb("/api/upload", {.change = [](QJsonObject &data) { data.remove("fileUrl"); }});
    program.press("Send");
    EXPECT_EQ(program.toast(), "The picture couldn't be sent. Try again.");
    EXPECT_TRUE(server.requestsTo("/api/suggestion").isEmpty()) << "the picture would be missing";

    server.disturb("/api/suggestion", {.code = 500});
    program.press("Send");
    EXPECT_EQ(program.toast(), "The server has a problem. Please try again later.");
    // Counted after the refused attempt, so that just the two presses below can add to it.
    const auto before = server.suggestions.suggestions.size();
    // The server stores the suggestion, but the program hears nothing and has to treat it as
    // failed. Sending it again must lead to the stored one instead of a second.
    server.disturb("/api/suggestion", {.losesAnswer = true});
    program.press("Send");
    program.toast();
    program.press("Send");
    EXPECT_EQ(program.toast(), "Thank you! Others can see it after a review.");
    EXPECT_TRUE(program.comesTo("/suggestion"));
    EXPECT_EQ(server.suggestions.suggestions.size(), before + 1) << "though an answer was lost";

    const QJsonObject sent = server.requestsTo("/api/suggestion").last().json();
    EXPECT_EQ(sent["title"], "Fiver");
    EXPECT_EQ(sent["category"], 4);
    EXPECT_TRUE(sent["contact"].isNull());
    EXPECT_EQ(sent["images"].toArray().size(), 1);
    EXPECT_EQ(sent["platform"], "windows");
    // The version has to end in a dot and digits.
    EXPECT_TRUE(sent["appVersion"].toString().contains(QRegularExpression("\\.\\d+$")))
        << "with the number of the build";
}

TEST_F(SuggestionsTest, AreCorrectedWhenAnAnswerIsLost)
{
    // It has the same author and title as the one sent below. The program must not take it for the
    // suggestion whose answer was lost.
    const qint64 older = add(mei, "More cats", 0);
    // Both attempts name the same form, which ties the second to the first. The object has to live
    // through both.
    const QObject form;
    const auto submit = [&](const QString &content) {
        const QJsonObject fields{{"title", "More cats"}, {"content", content}, {"category", 1}};
        await(program.shared<Suggestions>().submit(fields, &form));
    };
    server.disturb("/api/suggestion", {.losesAnswer = true});
    EXPECT_THROW(submit("Meaw"), Failure);
    // The text has changed since the lost attempt, so finding the stored suggestion is not enough:
    // it has to receive the new words.
    submit("Meow");
    const auto &all = server.suggestions.suggestions;
    // One from the fixture, the older one and the new one. A fourth would mean that "Meaw" and
    // "Meow" were both kept.
    ASSERT_EQ(all.size(), 3);
    EXPECT_EQ(all.first().fields["content"], "Meow");
    EXPECT_EQ(all[1].id(), older);
}

TEST_F(SuggestionsTest, LeaveTheBoardWhenTheirAuthorDeletesThem)
{
    add(mei, "My own idea", 0);
    program.open("/suggestion");
    program.press("Mine");
    program.press("My own idea");
    program.press("Delete suggestion");
    // The button must not look busy before the user has agreed, since nothing has been sent yet.
    EXPECT_FALSE(program.control("Delete suggestion")->property("loading").toBool()) << "as long as it is asked";
    program.answer("Delete");
    EXPECT_TRUE(program.comesTo("/suggestion"));
    EXPECT_TRUE(program.shows("No suggestions here yet"));
    // The board drops the suggestion by itself; loading the list again would make this 2.
    EXPECT_EQ(server.requestsTo("/api/suggestion/mine").size(), 1);
}

TEST_F(SuggestionsTest, CanBeReadWithoutAnAccount)
{
    server.suggestions.answer(suggestionId, 5, "We tried");
    // This program starts without an account, next to the one of the fixture, in which mei is
    // signed in. Both talk to the same server.
    TestProgram visitor({800, 700}, server);
    visitor.open("/suggestion");
    visitor.press("Mine");
    EXPECT_TRUE(visitor.shows("Your suggestions are kept here"));
    visitor.press("Popular");
    visitor.press("Print sheets by colour");
    EXPECT_TRUE(visitor.shows("Official")) << "the reply";
    visitor.press("Vote");
    EXPECT_TRUE(visitor.shows("You need an account for this."));
    EXPECT_TRUE(server.requestsTo(voting).isEmpty());
    signInWhenAsked(visitor, mei);
    // The vote that led to the sign-in is sent afterwards without another press, and just once.
    EXPECT_TRUE(QTest::qWaitFor([&] { return server.requestsTo(voting).size() == 1; }));
    EXPECT_TRUE(visitor.offers("Voted"));
}
