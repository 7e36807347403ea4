/*
 * Drives the administration page for suggestions by its buttons and keys, then compares what the
 * program says with what the test server has stored. The fixture puts one suggestion with one vote
 * on the server before it opens the page; the id it keeps leads to the request paths and to the
 * stored record. A colleague's request, a lost answer or a direct change of the server's data is
 * placed between two presses, so the order of the lines in a test is what makes its case.
 */
#include "console/ConsoleTest.h"

namespace {

using standin::Suggestions;

class SuggestionReviewTest : public ConsoleTest {
protected:
    SuggestionReviewTest()
    {
        id = server.suggestions.add(ana, {{"title", "Dark mode"}, {"content", "For the night"}, {"category", 1}}).id();
        server.suggestions.find(id).votes += administrator.uuid();
        program.open("/administration/suggestions");
    }

    // With the id 7 and "adopt" this gives /api/suggestion/manage/7/adopt. An empty action leaves
    // the slash at the end, which the test of deletion cuts off.
    QString path(const QString &action) const { return QString("/api/suggestion/manage/%1/%2").arg(id).arg(action); }
    // Looks for a control with exactly this text in the open layers. Without an open layer the
    // result is false as well, so a test that expects false should first see that its dialog is
    // there.
    bool canAnswer(const QString &button) const
    {
        return std::ranges::any_of(program.controlsInLayers(),
                                   [&](const QQuickItem *control) { return control->property("text") == button; });
    }
    // Read afresh from the server's record at each call; 0 if the field isn't there or isn't a
    // number.
    qint64 reward() { return server.suggestions.find(id).fields["rewardCredits"].toInteger(); }

    qint64 id = 0;
};

} // namespace

TEST_F(SuggestionReviewTest, PaysForEachStepOnce)
{
    program.press("Approve");
    EXPECT_EQ(program.toast(), "“Dark mode” is open for votes");

    program.press("Adopt");
    program.answer("Very much");
    // Has to be set before the press that sends the request. The server still carries the adoption
    // out, and the program must learn of it without sending it again, as the count below shows.
    server.disturb(path("adopt"), {.losesAnswer = true});
    program.answer("Adopt");
    EXPECT_EQ(program.toast(), "“Dark mode” is adopted") << "though the answer was lost";
    EXPECT_EQ(server.requestsTo(path("adopt")).first().json(),
              (QJsonObject{{"tier", 3}, {"rewardCredits", QJsonValue::Null}, {"reply", QJsonValue::Null}}));
    EXPECT_EQ(server.requestsTo(path("adopt")).size(), 1);

    program.press("Mark as available");
    // Comes while the dialog is open. The suggestion is then already where the administrator wants
    // it, so his own answer ends in success too, and the sum below would be too high if the last
    // reward were paid twice.
    server.ask(colleague, "POST", path("ship"), {{"rewardVoters", true}}); // meanwhile
    program.answer("Mark as available");
    EXPECT_EQ(program.toast(), "“Dark mode” is available");
    EXPECT_EQ(reward(), Suggestions::submitReward + Suggestions::adoptRewards[3] + Suggestions::shipReward);
}

TEST_F(SuggestionReviewTest, TakesNoOtherDecisionByTheSameKey)
{
    program.control("Approve")->forceActiveFocus(Qt::TabFocusReason);
    QTest::keyClick(&program.window(), Qt::Key_Return);
    EXPECT_EQ(program.toast(), "“Dark mode” is open for votes");
    // Waits for the new buttons, or the second key press could still meet the old one.
    ASSERT_TRUE(program.offers("Consider")) << "where the other button was";
    QTest::keyClick(&program.window(), Qt::Key_Return);
    // What mustn't happen gives no signal, so a wrong request or dialog gets 50 ms to show up.
    QTest::qWait(50);
    EXPECT_EQ(server.suggestions.find(id).status, Suggestions::open);
    EXPECT_TRUE(program.controlsInLayers().isEmpty());
}

TEST_F(SuggestionReviewTest, AdoptsNothingThatAColleagueHasAdoptedForLess)
{
    server.ask(colleague, "POST", path("approve"));
    program.press("Refresh");
    program.press("Adopt");
    // The dialog is open by now and rests on a state that this request ends. Unlike a colleague's
    // same step in the first test, an adoption with a tier of its own doesn't count as the
    // administrator's success.
    server.ask(colleague, "POST", path("adopt"), {{"tier", 1}});
    program.answer("Adopt");
    EXPECT_EQ(program.toast(), "This has just changed, so nothing was sent. Here it is as it is now.");
    EXPECT_TRUE(program.offers("Mark as available"));
}

TEST_F(SuggestionReviewTest, RejectsNothingWithoutAReason)
{
    program.press("Reject");
    ASSERT_TRUE(program.shows("Reject this suggestion"));
    EXPECT_FALSE(canAnswer("Reject"));
    write("Why? Its author will read this", "There is one");
    program.answer("Reject");
    EXPECT_EQ(program.toast(), "“Dark mode” is rejected");
}

TEST_F(SuggestionReviewTest, CountsWhatHasComeSinceTheLastLook)
{
    program.open("/administration");
    // Makes sure that the page has changed, so that the new suggestion comes after the last look.
    // Together with the one of the fixture it makes the 2 below.
    ASSERT_TRUE(program.offers("Suggestions"));
    server.suggestions.add(ana, {{"title", "Louder"}, {"content", "For the day"}, {"category", 1}});
    program.open("/administration/suggestions");
    EXPECT_TRUE(program.shows("2"));
}

TEST_F(SuggestionReviewTest, HidesAndDeletes)
{
    program.press("Awaiting review");
    program.press("Hide");
    EXPECT_EQ(program.toast(), "Only its author sees “Dark mode” now");
    EXPECT_TRUE(program.shows("Hidden"));
    program.press("Duplicate");
    EXPECT_TRUE(program.shows("Which suggestion does it repeat?"));
    program.write("Number of the other suggestion", QByteArray::number(id));
    EXPECT_FALSE(canAnswer("Duplicate")) << "it can't repeat itself";
    program.closeLayers();

    program.press("Delete");
    program.answer("Cancel");
    // Gives a request sent by mistake the time to arrive; without the wait the size would be right
    // in either case.
    QTest::qWait(200);
    EXPECT_EQ(server.suggestions.suggestions.size(), 1);
    program.press("Delete");
    server.disturb(path("").chopped(1), {.losesAnswer = true});
    program.answer("Delete");
    EXPECT_EQ(program.toast(), "“Dark mode” is deleted");
    EXPECT_TRUE(program.shows("No suggestions"));
    EXPECT_TRUE(server.suggestions.suggestions.isEmpty());
}

TEST_F(SuggestionReviewTest, AreCountedAnewWhenAnAuthorHasDeletedHis)
{
    ASSERT_TRUE(program.offers("Approve"));
    const auto counts = [&] { return server.requestsTo("/api/suggestion/manage/summary").size(); };
    // Opening the page may have asked for the summary already, so the test looks for growth and
    // not for a fixed number.
    const qsizetype before = counts();
    server.suggestions.suggestions.clear();
    program.press("Approve");
    program.toast();
    EXPECT_TRUE(QTest::qWaitFor([&] { return counts() > before; }));
}

TEST_F(SuggestionReviewTest, AnswersOnce)
{
    program.press("Replies");
    ASSERT_TRUE(program.shows("No replies yet"));
    write("Your reply", "Soon");
    program.answer("Only for its author");
    server.disturb(path("reply"), {.losesAnswer = true});
    program.answer("Send");
    program.toast();
    program.answer("Send");
    EXPECT_EQ(program.toast(), "Your reply is there");
    // Both presses of "Send" must end in one reply. The check stops the test here if there is
    // none, as first() needs a list that isn't empty.
    ASSERT_EQ(server.suggestions.find(id).replies.size(), 1);
    EXPECT_EQ(server.suggestions.find(id).replies.first()["visibility"], 2);
    EXPECT_TRUE(program.hides("No replies yet"));

    write("Your reply", "As for");
    program.answer("Approve");
    EXPECT_EQ(program.toast(), "“Dark mode” is open for votes");
    program.answer("Consider"); // the sheet stays, or the words would be lost
    EXPECT_EQ(program.toast(), "“Dark mode” is being considered");
    // With the field empty there is nothing left to lose, so the next decision may close the
    // sheet.
    write("Your reply", {});
    program.answer("Hide");
    EXPECT_TRUE(program.hides("Official replies")) << "the sheet has closed";
}
