/*
 * Fills in the form for a new topic as ana would and checks what is shown, what is sent and what
 * the server keeps. Text passes from the fields into a request, and a draft from the server passes
 * back into them. The other tests interrupt that path with a lost answer, an expired session,
 * leaving the page or a change of user, and check that the writing is neither lost, sent twice nor
 * shown to somebody else.
 */
#include "forum/topics/TopicProgram.h"

namespace {

class TopicFormTest : public testing::Test {
protected:
    // Needs at least one request to that path, as there is no last one in an empty list.
    QJsonObject latest(const QString &path) { return server.requestsTo(path).last().json(); }

    StandInServer server;
    const Account &ana = server.accounts.add("ana", "secret");
    TopicProgram program{server, ana};
    const QString drafting = "/api/topic/ai/draft";
};

} // namespace

TEST_F(TopicFormTest, ProposesATopicAndShowsItToItsCreator)
{
    program.open("/topics");
    program.press("Start a topic");
    program.press("Submit topic");
    EXPECT_TRUE(program.shows("Please enter a title"));
    // Without its blanks the title has one character. Typing takes the first complaint away, and
    // the next press brings one that fits the new text.
    program.write("Title", " a ");
    EXPECT_TRUE(program.hides("Please enter a title"));
    program.press("Submit topic");
    EXPECT_TRUE(program.shows("The title needs at least 2 characters"));
    program.write("Title", " Cats & Dogs ");
    program.write("Introduction", "  ");
    program.write("Description", "Both of them");
    // Twelve photos are offered and nine are taken; the rest is left out without stopping the
    // form.
    program.addPhotos(12);
    ASSERT_TRUE(program.shows("9/9"));

    // The pictures go first. When one comes back without an address, no topic may be created and
    // the form has to stay filled, so that the next press can try again.
    server.disturb("/api/upload", {.change = [](QJsonObject &data) { data.remove("fileUrl"); }});
    program.press("Submit topic");
    EXPECT_NE(program.toast(), "Your topic is sent. Others see it once it has been reviewed.");
    EXPECT_TRUE(server.topics.topics.isEmpty());
    EXPECT_EQ(program.written("Description"), "Both of them");

    server.disturb("/api/topic/301", {.times = 9, .code = 500}); // so only the form tells the page
    program.press("Submit topic");
    EXPECT_EQ(program.toast(), "Your topic is sent. Others see it once it has been reviewed.");
    EXPECT_TRUE(program.comesTo("/topics/301"));
    EXPECT_TRUE(program.tells("Both of them"));
    const QJsonObject sent = latest("/api/topic");
    EXPECT_EQ(sent["title"], "Cats & Dogs");
    // The title becomes lower case, and " & " between the words shrinks to a single hyphen.
    EXPECT_EQ(sent["slug"], "cats-dogs");
    // An introduction of blanks is left out of the request altogether, not sent as an empty text.
    EXPECT_FALSE(sent.contains("intro"));
    EXPECT_EQ(sent["example_pic_urls"].toArray().size(), 9);
    // The page of the topic takes the place of the form in the history. Otherwise this would lead
    // back to the form, and the topic could be sent again.
    program.press("Back");
    EXPECT_TRUE(program.comesTo("/topics")) << "the form is gone";
}

TEST_F(TopicFormTest, ProposesATopicOnceWhenTheAnswerIsLost)
{
    program.open("/topics");
    program.press("Start a topic");
    program.write("Title", "一起拼小动物");
    // The server keeps the topic although the program sees a failure. The second press has to
    // notice that, report success and go to the list, leaving one topic on the server.
    server.disturb("/api/topic", {.losesAnswer = true});
    program.press("Submit topic");
    program.toast();
    program.press("Submit topic");
    EXPECT_EQ(program.toast(), "Your topic is sent. Others see it once it has been reviewed.");
    EXPECT_TRUE(program.comesTo("/topics"));
    EXPECT_EQ(server.topics.topics.size(), 1);
}

TEST_F(TopicFormTest, LetsADraftGetBetter)
{
    program.open("/topics/create");
    program.press("Write a draft with AI");
    ASSERT_TRUE(program.shows("There's nothing in the form yet"));
    program.closeLayers();
    program.write("Title", "Pets");
    program.write("Introduction", " Furry ");

    const auto ask = [&](const QString &hint, const QString &idea) {
        program.press("Write a draft with AI");
        program.write(hint, idea);
    };
    // An answer without any text counts as a failed draft, and the fields must keep what the user
    // wrote.
    server.disturb(drafting, {.change = [](QJsonObject &data) { data = {}; }});
    ask("For example: let's all make our own cats", "Cats");
    program.answer("Write a draft");
    EXPECT_EQ(program.toast(), "Nothing came of it. Try to say it in other words.");
    EXPECT_EQ(program.written("Title"), "Pets");
    EXPECT_FALSE(latest(drafting).contains("useCurrentInputAsContext"));

    ask("For example: let's all make our own cats", " Cats ");
    program.press("Build on what I've written");
    program.answer("Write a draft");
    EXPECT_EQ(program.toast(), "The draft is there. Change whatever you like.");
    EXPECT_EQ(program.written("Title"), "Cats");
    // The whole body is compared, so a member too many fails as well. The context holds the title
    // and the trimmed introduction; the empty description is not mentioned.
    EXPECT_EQ(latest(drafting),
              QJsonObject({{"input", "Cats"},
                           {"currentInputContext", "Title: Pets。Introduction: Furry"},
                           {"useCurrentInputAsContext", true}}));

    // Taken before the title is changed to "Dogs". The next request has to send back the draft as
    // it came from the server, not as the user has edited it since.
    const QJsonObject first{
        {"title", "Cats"}, {"intro", program.written("Introduction")}, {"description", program.written("Description")}};
    program.write("Title", "Dogs");
    ask("What should it be about this time?", "Kittens");
    program.write("What should be different? (optional)", "Shorter");
    program.answer("Write a draft");
    EXPECT_EQ(program.toast(), "The draft is there. Change whatever you like.");
    EXPECT_EQ(latest(drafting), QJsonObject({{"input", "Kittens"}, {"previousDraft", first}, {"feedback", "Shorter"}}));
}

TEST_F(TopicFormTest, WaitsForItsWriterToSignInAgain)
{
    program.open("/topics/create");
    program.write("Title", "Cats");
    // The program still believes that ana is signed in and learns the truth from the answer to its
    // next request. The form has to outlast the sign-in that follows.
    server.accounts.expireSessions();
    program.press("Submit topic");
    ASSERT_TRUE(program.shows("Please sign in again"));
    signInWhenAsked(program, ana);
    EXPECT_EQ(program.written("Title"), "Cats");
    program.press("Submit topic");
    EXPECT_TRUE(QTest::qWaitFor([&] { return server.topics.topics.size() == 1; }));
}

TEST_F(TopicFormTest, TellsWhatBecomesOfATopicOnItsWay)
{
    const Account &mei = server.accounts.add("mei", "secret");
    // Returns while the topic is on its way: the server has received the request, but waits a
    // second with the answer. Requests are counted from before the press, because the second round
    // finds those of the first.
    const auto send = [&](const char *title) {
        program.open("/topics/create");
        program.write("Title", title);
        server.disturb("/api/topic", {.delay = std::chrono::seconds(1)});
        const qsizetype before = server.requestsTo("/api/topic").size();
        program.press("Submit topic");
        ASSERT_TRUE(QTest::qWaitFor([&] { return server.requestsTo("/api/topic").size() > before; }));
    };
    send("Cats");
    program.press("Back");
    EXPECT_TRUE(program.shows("It's being sent right now, which goes on without you. If it fails, what you've written"
                              " here will be lost."));
    // Leaving gives up the form, not the request, so the topic still arrives.
    program.answer("Leave");
    EXPECT_TRUE(QTest::qWaitFor([&] { return server.topics.topics.size() == 1; }));

    send("Dogs");
    await(program.shared<AuthNotifier>().logout());
    EXPECT_TRUE(await(program.shared<AuthNotifier>().login(mei.username, mei.password)));
    // Longer than the delay of one second, so the answer to ana's request comes while mei is
    // signed in. It belongs to a session that is over and must not end hers.
    QTest::qWait(1100);
    EXPECT_FALSE(program.words().contains("You have been signed out. Please sign in again.")) << "she has just come";
}

TEST_F(TopicFormTest, LeavesNothingToTheNextUser)
{
    const Account &mei = server.accounts.add("mei", "secret");
    // Signs out through logoutForNow, after which the same user finds her text again while another
    // one finds an empty form.
    const auto signIn = [&](const Account &user) {
        AuthNotifier &auth = program.shared<AuthNotifier>();
        await(auth.logoutForNow());
        EXPECT_TRUE(await(auth.login(user.username, user.password)));
    };
    // The form for suggestions has to keep to the same rule as the one for topics.
    for (const char *page : {"/topics/create", "/suggestion/submit"}) {
        signIn(ana);
        program.open(page);
        program.write("Title", "Cats");
        signIn(ana);
        EXPECT_EQ(program.written("Title"), "Cats") << "it is still hers";
        signIn(mei);
        EXPECT_EQ(program.written("Title"), "");
    }
}
