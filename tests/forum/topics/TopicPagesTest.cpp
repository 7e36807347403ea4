/*
 * Checks the list of topics and the page of a single one as ana, mei or a visitor sees them. The
 * fixture sets up the server alone; the tests change its data first and then start a program, so
 * the first loading already meets what they prepared. Later steps alter the server, the session or
 * the shared services behind an open page, which has to follow without being opened again. Likes
 * and follows are checked on the screen and on the server, as one may change before the other.
 */
#include "api/comments/Comments.h"
#include "api/topics/Topics.h"
#include "forum/topics/TopicProgram.h"

namespace {

/// Mei has begun a topic, and Ana looks at it.
class TopicPagesTest : public testing::Test {
protected:
    QString page() const { return QString("/topics/%1").arg(pets); }
    // The action brings its own slash, as in "/like". Without one this is the path of the topic
    // itself.
    QString path(const QString &action = {}) const { return QString("/api/topic/%1%2").arg(pets).arg(action); }
    // Gives the topic as the server holds it, so a change to it shows in the next answer. The
    // result of the search is used unchecked, which needs pets to be in the list.
    standin::Topics::Topic &topic()
    {
        return *std::ranges::find(server.topics.topics, pets, &standin::Topics::Topic::id);
    }
    static void signOut(TopicProgram &program) { await(program.shared<AuthNotifier>().logout()); }

    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const Account &ana = server.accounts.add("ana", "secret");
    const qint64 cat = server.artworks.add(mei, "Cat", {"r.", ".r"}).id();
    const qint64 plants = server.topics.add(mei, "Plants").id();
    const qint64 pets = server.topics.add(mei, "Pets", "Our furry friends").id();
};

/// How many pictures of a topic an item holds, as far as they lie on the card as a whole.
int picturesWithin(const QQuickItem &card, const QQuickItem &item)
{
    // QML adds a suffix to the class name of a component, so just the beginning is compared.
    const bool isPicture = QByteArray(item.metaObject()->className()).startsWith("TopicPicture_");
    // The rectangle is brought into the coordinates of the card first. A picture that sticks out
    // of the card, even in part, counts as 0.
    int count = isPicture && card.boundingRect().contains(item.mapRectToItem(&card, item.boundingRect()));
    for (const QQuickItem *part : item.childItems())
        count += picturesWithin(card, *part);
    return count;
}

} // namespace

TEST_F(TopicPagesTest, KeepTheWordsOfEachTab)
{
    // Gives the tab "Following" something to show; without it, an empty list there would prove
    // nothing.
    topic().followers.insert(ana.uuid());
    TopicProgram program(server, ana);
    program.open("/topics");
    ASSERT_TRUE(program.shows("Pets"));
    ASSERT_TRUE(program.shows("Plants"));
    const QString field = "Search topics";
    program.write(field, " pla ");
    EXPECT_TRUE(program.hides("Pets"));
    // The request carries the word without its blanks, while the field keeps them as typed, as
    // seen on the way back to this tab.
    EXPECT_EQ(server.requestsTo("/api/topic/list").last().query.queryItemValue("keyword"), "pla");

    program.press("Following");
    EXPECT_EQ(program.written(field), "");
    EXPECT_TRUE(program.shows("Pets"));
    program.write(field, "dinosaurs");
    EXPECT_TRUE(program.shows("No topics found"));
    program.press("Recommended");
    // The search of the first tab is back with its words and its results. "dinosaurs" belonged to
    // the other tab and must not have touched it.
    EXPECT_EQ(program.written(field), " pla ");
    EXPECT_TRUE(program.shows("Plants"));
    EXPECT_FALSE(program.words().contains("Pets"));
}

TEST_F(TopicPagesTest, ShowSixPicturesWhereverTheyAreSeen)
{
    QJsonArray examples;
    // More pictures than a card has room for, so that six is a limit and not simply all there are.
    for (int i = 0; i < 10; ++i)
        examples += QString("https://pictures.example/%1.png").arg(i);
    topic().fields["example_pic_urls"] = examples;
    TopicProgram program(server, ana);
    program.open("/topics");
    for (const int width : {360, 700, 1500}) {
        program.window().resize(width, 700);
        EXPECT_TRUE(QTest::qWaitFor([&] {
            // The card is looked up in each attempt, so one that is made anew for another width is
            // the one that gets counted.
            const QQuickItem &card = *program.control("Pets");
            return picturesWithin(card, card) == 6;
        })) << width;
    }
}

TEST_F(TopicPagesTest, LeadWhoeverIsSignedOutToAnAccount)
{
    topic().followers.insert(ana.uuid());
    TopicProgram program(server, ana);
    signOut(program);
    program.open("/topics");
    EXPECT_TRUE(program.shows("Pets"));
    program.press("Following");
    EXPECT_TRUE(program.shows("Sign in to see the topics you follow"));
    // A visitor follows nothing the server could list, so it must not even be asked.
    EXPECT_TRUE(server.requestsTo("/api/topic/follow/list").isEmpty());
    program.press("Start a topic");
    EXPECT_TRUE(program.shows("Sign in to start a topic."));
    program.answer("Cancel");
    await(program.shared<AuthNotifier>().login(ana.username, ana.password));
    // The tab is still open and has to fill itself once somebody is signed in.
    EXPECT_TRUE(program.shows("Pets"));
}

TEST_F(TopicPagesTest, LikeAndFollowForWhoSignsInOnlyNow)
{
    // In the second round ana has liked the topic before, which the page can't know while she is
    // signed out. Her press means "like", so after the sign-in it must not take the earlier like
    // back.
    for (const bool hasLikedBefore : {false, true}) {
        topic().likes = hasLikedBefore ? QSet{ana.uuid()} : QSet<QString>();
        topic().followers.clear();
        TopicProgram program(server, ana);
        signOut(program);
        program.open(page());
        program.press("Like");
        signInWhenAsked(program, ana);
        EXPECT_TRUE(program.offers("Liked"));
        // Leaves time for a request that would wrongly undo the like.
        QTest::qWait(200);
        EXPECT_EQ(topic().likes, QSet{ana.uuid()}) << hasLikedBefore;

        signOut(program);
        ASSERT_TRUE(program.offers("Like"));
        // The button is locked for a while after the user changes, and a press in that time would
        // be lost.
        ASSERT_TRUE(QTest::qWaitFor([&] { return program.control("Follow")->isEnabled(); }));
        program.press("Follow");
        signInWhenAsked(program, ana);
        EXPECT_TRUE(QTest::qWaitFor([&] { return topic().followers.contains(ana.uuid()); }));
    }
}

TEST_F(TopicPagesTest, CountOnlyWhatTheServerDid)
{
    TopicProgram program(server, ana);
    program.open("/topics");
    // Loads the empty list of followed topics early on. It has to take in the topic later, when it
    // has long been loaded.
    program.press("Following");
    ASSERT_TRUE(program.shows("You don't follow any topics yet"));
    program.press("Recommended");
    program.press("Pets");
    ASSERT_TRUE(program.offers("Like"));
    ASSERT_TRUE(QTest::qWaitFor([&] { return program.control("Like")->isEnabled(); }));

    server.disturb(path("/like"), {.code = 500});
    program.press("Like");
    EXPECT_EQ(program.toast(), "Liking didn't work. The server has a problem. Please try again later.");
    EXPECT_TRUE(program.offers("Like"));

    // The like counts, though the look at the topic afterwards fails.
    server.disturb(path(), {.code = 500});
    program.press("Like");
    EXPECT_TRUE(program.offers("Liked"));
    EXPECT_TRUE(QTest::qWaitFor([&] { return topic().likes.contains(ana.uuid()); }));
    QTest::qWait(200);
    EXPECT_TRUE(program.offers("Liked"));
    // One request that failed and one that worked. A third would mean that the failed look at the
    // topic made the program like it again.
    EXPECT_EQ(server.requestsTo(path("/like")).size(), 2);

    program.press("Follow");
    ASSERT_TRUE(program.offers("Following"));
    ASSERT_TRUE(QTest::qWaitFor([&] { return topic().followers.contains(ana.uuid()); }));
    program.press("Back");
    program.press("Following");
    EXPECT_TRUE(program.shows("Pets")) << "it is among those now";
    // Goes past the page and uses the shared Topics. The topic is fetched first because toggling
    // starts from its present state, which is followed, and so ends the following.
    await(program.shared<Topics>().toggleFollow(await(program.shared<Topics>().fetchTopic(pets))));
    EXPECT_TRUE(program.shows("You don't follow any topics yet"));
}

TEST_F(TopicPagesTest, CountNoWorkThatIsDeletedMeanwhile)
{
    const qint64 dog = server.artworks.add(mei, "Dog", {"r.", ".r"}).id();
    server.topics.fill(topic(), {cat, dog});
    // Mei made both artworks, so she is the one who can delete the dog.
    TopicProgram program(server, mei);
    program.open(page());
    ASSERT_TRUE(program.shows("2 artworks"));
    // The page is not told directly. It has to hear of the deletion from the shared artworks and
    // count one less.
    await(program.artworks().remove(dog));
    EXPECT_TRUE(program.shows("1 artwork"));
}

TEST_F(TopicPagesTest, KeepWhatTheyShowWhenItCannotBeUpdated)
{
    server.topics.fill(topic(), {cat});
    TopicProgram program(server, ana);
    // The failure holds for the first loading alone, so "Try again" succeeds. A page that was
    // loaded properly must not carry the note, which is checked before the next failure.
    server.disturb(path(), {.code = 500});
    program.open(page());
    program.press("Try again");
    ASSERT_TRUE(program.tells("Our furry friends"));
    EXPECT_TRUE(program.shows("1 artwork"));
    EXPECT_TRUE(program.shows("Cat"));
    const QString note = "This couldn't be updated and may have changed meanwhile.";
    EXPECT_FALSE(program.words().contains(note));

    server.disturb(path(), {.code = 500});
    // The server has new words now, but refreshing fails. The old ones have to stay under the note
    // until another attempt brings the new ones.
    topic().fields["intro"] = "All that purrs";
    program.press("Refresh");
    EXPECT_TRUE(program.shows(note));
    EXPECT_TRUE(program.tells("Our furry friends"));
    program.press("Try again");
    EXPECT_TRUE(program.tells("All that purrs"));
    EXPECT_TRUE(program.hides(note));
    program.press("Cat");
    EXPECT_TRUE(program.comesTo(QString("/artworks/%1").arg(cat)));
}

TEST_F(TopicPagesTest, ShowATopicUnderReviewOnlyToItsCreator)
{
    topic().fields["status"] = standin::Topics::reviewing;
    TopicProgram program(server, ana);
    program.open(page());
    EXPECT_TRUE(program.shows("You can't see this topic"));
    EXPECT_FALSE(program.words().contains("Pets"));
    EXPECT_TRUE(program.offers("Report this topic"));
    // The page stays open while the user changes from ana to mei, so the same address has to be
    // judged again for its creator.
    signOut(program);
    await(program.shared<AuthNotifier>().login(mei.username, mei.password));
    EXPECT_TRUE(program.tells("Our furry friends"));
    EXPECT_TRUE(program.shows("It's being reviewed. Until then, only you can see it."));
    EXPECT_TRUE(program.controlsNamed("Report this topic").isEmpty());
}

TEST_F(TopicPagesTest, CountTheCommentsThatCome)
{
    TopicProgram program(server, ana);
    program.open(page());
    program.press("Comments");
    ASSERT_TRUE(program.shows("Comments 0"));
    // Posted through the shared Comments instead of the field on the page. The open list has to
    // take the comment in and count it without being loaded by hand.
    await(program.shared<Comments>().post({.target = {.kind = CommentTargetKind::topic, .id = pets}, .content = "Meow"},
                                          0));
    EXPECT_TRUE(program.shows("Meow"));
    EXPECT_TRUE(program.shows("Comments 1"));
    program.closeLayers();
    EXPECT_TRUE(program.hides("Comments 1"));
    // With the list closed, the page itself has to show the new count too.
    EXPECT_TRUE(program.shows("1"));
}

TEST_F(TopicPagesTest, NameTheDayOfTheReader)
{
    // This is 11:00 on the 6th in UTC, so readers from UTC-11, where it is midnight, to UTC+12,
    // where it is 23:00, have the 6th. Cutting the date out of the text would give the 5th.
    topic().fields["published_at"] = "2026-03-05T23:00:00-12:00"; // nearly everywhere it is the 6th by then
    TopicProgram program(server, ana);
    program.open(page());
    EXPECT_TRUE(program.offers("mei · started 2026-03-06"));
}
