/*
 * Follows topics through approval, rejection, recommendation and the sorting of their artworks, as
 * an administrator works on them. Each test fills the server first and opens the page afterwards,
 * because the fixture only offers ways to find a topic by its title. The lists put the newest
 * topic on top, and several presses rely on that order to meet the right row. Changes by a
 * colleague come between the opening of a dialog and its answer, or between two loads, to see
 * whether the program notices that its view is outdated.
 */
#include "console/ConsoleTest.h"

namespace {

using standin::Topics;

class TopicReviewTest : public ConsoleTest {
protected:
    // Compares whole titles and gives the server's own record, so later reads see its current
    // state. A topic with this title has to exist, since the result isn't checked before it is
    // dereferenced.
    Topics::Topic &topic(const QString &title)
    {
        return *std::ranges::find(server.topics.topics, title,
                                  [](const Topics::Topic &each) { return each.fields["title"].toString(); });
    }
    QString path(const QString &title, const QString &action)
    {
        return QString("/api/topic/%1/").arg(action).replace('*', QString::number(topic(title).id()));
    }
};

} // namespace

TEST_F(TopicReviewTest, SendsEachDecisionWithItsRemark)
{
    server.topics.add(ana, "Cats", "All of them", Topics::reviewing);
    server.topics.add(ana, "Dogs", "Some of them", Topics::reviewing);
    program.open("/administration/topics");
    // Two topics wait, and this meets "Dogs", which was added last and so stands on top.
    program.press("Approve");
    program.answer("Approve");
    EXPECT_EQ(program.toast(), "“Dogs” is public");
    EXPECT_EQ(topic("Dogs").fields["status"], Topics::normal);
    const QString passing = QString("/api/topic/review/%1/pass").arg(topic("Dogs").id());
    // Without a remark an approval has no body at all, whereas putting a topic back, further
    // below, sends the remark as an empty string.
    EXPECT_TRUE(server.requestsTo(passing).first().body.isEmpty());

    program.press("Reject");
    program.answer("Reject");
    // A rejection needs words, so the dialog stays open and the same button is pressed again once
    // they are written.
    ASSERT_TRUE(program.shows("Say why you decided so."));
    // The blanks around the words are meant to disappear, as the remark shown later has none.
    program.write("Why? Its author will read this", " No cats ");
    program.answer("Reject");
    EXPECT_EQ(program.toast(), "“Cats” is rejected");
    EXPECT_TRUE(program.shows("No topics to review"));

    program.press("Taken down");
    ASSERT_TRUE(program.shows("Remark: No cats"));
    program.press("Put back");
    program.answer("Put back");
    EXPECT_EQ(program.toast(), "“Cats” is public");
    const QString putting = QString("/api/topic/manage/%1/republish").arg(topic("Cats").id());
    EXPECT_EQ(server.requestsTo(putting).first().json()["remark"], "");
}

TEST_F(TopicReviewTest, NamesEachTopicInAFewWords)
{
    const qint64 nameless = server.topics.add(ana, " ", {}, Topics::reviewing).id();
    // U+202E turns the direction of the text that follows it and would upset the sentence around
    // the name. The expected name begins with the first letter after it and ends after 60 letters
    // with an ellipsis.
    server.topics.add(ana, QChar(0x202E) + QString(100'000, 'w'), {}, Topics::reviewing);
    program.open("/administration/topics");
    // The long title comes first because it was added last. The other one consists of a blank, so
    // its number has to stand in for a name.
    for (const QString &name : {QString(60, 'w') + "…", QString("Topic #%1").arg(nameless)}) {
        program.press("Approve");
        EXPECT_TRUE(program.shows(name)) << "in the dialog";
        program.answer("Approve");
        EXPECT_EQ(program.toast(), QString("“%1” is public").arg(name).toStdString());
    }
}

TEST_F(TopicReviewTest, AsksForMoreOnceAColleagueHasDecidedTheRest)
{
    const qint64 cats = server.topics.add(ana, "Cats", {}, Topics::reviewing).id();
    server.topics.add(ana, "Dogs", {}, Topics::reviewing);
    program.open("/administration/topics");
    ASSERT_TRUE(program.shows("Cats"));
    server.ask(colleague, "POST", QString("/api/topic/review/%1/reject").arg(cats), {{"remark", "No"}});
    // The last button belongs to "Cats", the older topic, which the colleague has just rejected.
    program.press(*program.controlsNamed("Approve").last());
    program.answer("Approve");
    EXPECT_EQ(program.toast(), "This has just changed, so nothing was sent. Here it is as it is now.");
    EXPECT_TRUE(program.shows("Remark: No"));

    // Arrives without the page knowing. "Dogs" is the last one still to be decided here, so its
    // approval must make the page load again, which brings "Birds" and drops the decided "Cats".
    server.topics.add(ana, "Birds", {}, Topics::reviewing);
    program.press("Approve");
    program.answer("Approve");
    EXPECT_EQ(program.toast(), "“Dogs” is public");
    EXPECT_TRUE(program.shows("Birds"));
    EXPECT_TRUE(program.hides("Cats"));
}

TEST_F(TopicReviewTest, RecommendsATopicOnce)
{
    const qint64 id = server.topics.add(ana, "Cats").id();
    program.open("/administration/topics");
    program.press("Published");
    // The server stores the recommendation although its answer gets lost. The program has to see
    // that for itself, or it would report a failure for something that is there.
    server.disturb("/api/topic/recommend", {.losesAnswer = true});
    program.press("Recommend");
    program.answer("Recommend");
    EXPECT_EQ(program.toast(), "The recommendation of “Cats” is saved") << "though the answer was lost";
    EXPECT_EQ(server.requestsTo("/api/topic/recommend").first().json(),
              (QJsonObject{{"topic_id", id}, {"sort", 100}, {"status", 1}}));
    EXPECT_TRUE(program.offers("Stop recommending"));

    program.press("Stop recommending");
    program.answer("Stop recommending");
    EXPECT_EQ(program.toast(), "“Cats” is no longer recommended");
    EXPECT_TRUE(server.recommendations.recommendations.isEmpty());

    program.press("Recommend"); // but a colleague is faster
    // The dialog has to be open before the colleague acts, so that it was opened for a topic
    // without a recommendation.
    ASSERT_TRUE(program.shows("Recommended from"));
    server.ask(colleague, "POST", "/api/topic/recommend", {{"topic_id", id}, {"status", 1}});
    program.answer("Recommend");
    EXPECT_EQ(program.toast(), "This has just changed, so nothing was sent. Here it is as it is now.");
    EXPECT_EQ(server.recommendations.recommendations.size(), 1);

    // Nothing tells a disabled one but the list of them.
    server.ask(colleague, "POST", QString("/api/topic/manage/%1/cancel-recommend").arg(id));
    program.press("Refresh");
    program.press("Recommend");
    program.answer("Disabled");
    server.disturb("/api/topic/recommend", {.losesAnswer = true});
    program.answer("Recommend");
    // Takes the message of the attempt with the lost answer without comparing it; what counts is
    // that the second attempt finds the stored recommendation and adds no other.
    program.toast();
    program.press("Recommend");
    program.answer("Recommend");
    EXPECT_EQ(program.toast(), "The recommendation of “Cats” is saved");
    EXPECT_EQ(server.recommendations.recommendations.size(), 1) << "as it was there already";
}

TEST_F(TopicReviewTest, ChangesOnlyWhatWasTouchedInARecommendation)
{
    const qint64 id = server.topics.add(ana, "Cats").id();
    server.ask(colleague, "POST", "/api/topic/recommend",
               {{"topic_id", id},
                {"sort", 5},
                {"status", 1},
                {"remark", "Soon"},
                {"start_at", "2025-03-05 07:03:00"},
                {"end_at", "2035-03-05 07:03:00"}});
    // A reference into the server's list, so the status read further below is the current one. It
    // mustn't be used after the deletion at the end of the test.
    const auto &recommendation = server.recommendations.recommendations.first();
    const QString path = QString("/api/topic/recommend/%1").arg(recommendation["id"].toInteger());
    program.open("/administration/topics");
    program.press("Recommended");
    ASSERT_TRUE(program.shows("From 2025-03-05 07:03"));

    program.press("Edit");
    program.answer("Clear the date"); // the start
    // Opening the date and confirming it must not count as a change. The request below therefore
    // names the cleared start as null and the status, but neither the end nor the order nor the
    // remark.
    program.answer("2035-03-05 07:03"); // which he leaves as it is
    program.answer("OK");
    program.answer("Save");
    EXPECT_EQ(program.toast(), "Changed");
    EXPECT_EQ(server.requestsTo(path).last().json(), (QJsonObject{{"start_at", QJsonValue::Null}, {"status", 1}}));
    EXPECT_TRUE(program.hides("From 2025-03-05 07:03"));
    EXPECT_TRUE(program.shows("Until 2035-03-05 07:03"));

    // Touches another field than the one about to change. Even so the program must refuse to send,
    // and the status stays 1.
    server.ask(colleague, "PUT", path, {{"sort", 7}});
    program.press("Disable");
    program.answer("Disable");
    EXPECT_EQ(program.toast(), "This has just changed, so nothing was sent. Here it is as it is now.");
    EXPECT_TRUE(program.shows("Order: 7"));
    EXPECT_EQ(recommendation["status"], 1);

    program.press("Delete");
    program.answer("Delete");
    EXPECT_EQ(program.toast(), "Deleted");
    EXPECT_TRUE(program.shows("No topic is recommended"));
}

TEST_F(TopicReviewTest, SortsTheWorksOfATopic)
{
    const standin::Artworks::Work pattern = server.artworks.add(ana, "Heart", {"r.r", "rrr", ".r."}, 4);
    QList<qint64> works;
    // The list starts at 0 and the names at 1, so "Work 77" is works[76], which the end of the
    // test looks up.
    for (int number = 1; number <= 120; ++number)
        works += server.artworks.addAgain(pattern, "Work " + QString::number(number)).id();
    // Added before the 120 topics called "Pets", so that it lies far behind them in a list with
    // the newest on top.
    const qint64 dogs = server.topics.add(ana, "Dogs").id();
    server.topics.fill(server.topics.add(ana, "Cats"), works);
    for (int number = 1; number <= 120; ++number)
        server.topics.add(ana, "Pets " + QString::number(number));
    program.open(QString("/administration/topics/%1/artworks").arg(topic("Cats").id()));
    EXPECT_TRUE(program.shows("120 artworks"));

    program.write("Title, author or number", "work 77");
    // The search ignores case and looks beyond the artworks loaded so far. Waiting for the single
    // match also makes sure that the next press moves this artwork and no other.
    ASSERT_TRUE(program.shows("120 artworks · 1 artwork found")) << "on whatever page it lies";
    program.press("Move to…");
    ASSERT_TRUE(program.shows("Pets 120"));
    program.write("Title or number of a topic", "birds");
    EXPECT_TRUE(program.shows("No topic matches"));
    // To say that nothing matches "birds", the program must have gone through the whole list of
    // topics. The number of requests noted here mustn't grow with the next search.
    const auto asked = server.requestsTo("/api/topic/manage/list").size();
    program.answer("Clear the search");
    program.write("Title or number of a topic", "dog");
    ASSERT_TRUE(program.shows("Dogs")) << "on whatever page it lies";
    EXPECT_EQ(server.requestsTo("/api/topic/manage/list").size(), asked) << "as they are there already";
    program.answer("Dogs");
    program.answer("Move");
    EXPECT_EQ(program.toast(), "Moved to “Dogs”");
    const auto moved = std::ranges::find(server.artworks.works, works[76], &standin::Artworks::Work::id);
    EXPECT_EQ(moved->summary["topic_id"], dogs);
    // The search for "work 77" still holds, and its one match has left the topic.
    EXPECT_TRUE(program.shows("No artwork matches"));
}
