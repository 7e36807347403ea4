/*
 * Feeds Topics with answers in many shapes and checks what it reads from them, which pictures a
 * topic shows, and how topics are created and their slugs are made. The fixture replaces the
 * answer of a path at the test server and then fetches through a real Topics object. Tests that
 * create topics sign in first.
 */
#include "api/topics/Topics.h"
#include "api/ServerTest.h"
#include "api/session/AuthNotifier.h"

namespace {

class TopicsTest : public ServerTest {
protected:
    // Wraps the JSON object as the answer for topic 7 and reads it back through fetchTopic. The 7
    // only picks the path, so the object may do without an id.
    Topic read(const QByteArray &json)
    {
        server.disturb("/api/topic/7", {.body = R"({"code":0,"data":{"topic":)" + json + "}}"});
        return await(topics.fetchTopic(7));
    }

    Switches switches{client, session};
    AuthNotifier auth{session, client, accounts};
    Topics topics{client, switches, auth};
};

} // namespace

TEST_F(TopicsTest, FindTheListWhereverTheServerPutsIt)
{
    struct Case {
        QByteArray data;
        QList<qint64> ids;
        std::optional<int> total;
    };
    // An empty list doesn't end the search: beside "list": [] the items inside "data" are taken,
    // with their total of 4. A list under an unknown name counts only while it is the sole member,
    // so "more" beside "whatever" leaves the page empty.
    for (const Case &each :
         {Case{R"({"list": [{"id": 1}, {"id": 2}], "total": 5})", {1, 2}, 5}, Case{R"([{"id": 1}])", {1}, {}},
          Case{R"({"rows": [{"id": 1}], "total": 0})", {1}, {}}, // nobody has counted them
          Case{R"({"list": [], "data": {"items": [{"id": 3}], "total": 4}})", {3}, 4},
          Case{R"({"result": {"page_data": [{"id": 3}]}})", {3}, {}}, Case{R"({"whatever": [{"id": 4}]})", {4}, {}},
          Case{R"({"whatever": [{"id": 4}], "more": 1})", {}, {}}, Case{"{}", {}, {}}}) {
        server.disturb("/api/topic/list", {.body = R"({"code":0,"data":)" + each.data + "}"});
        const ListPage<Topic> page = await(topics.fetchRecommended({}, 1, 20));
        QList<qint64> ids;
        for (const Topic &topic : page.items)
            ids += topic.id;
        EXPECT_EQ(ids, each.ids) << each.data.toStdString();
        EXPECT_EQ(page.total, each.total) << each.data.toStdString();
    }
}

TEST_F(TopicsTest, ReadWhatServersWriteInManyWays)
{
    const Topic topic = read(R"({"id": 7, "summary": "Pets", "creator_uuid": "u1", "creator": {"username": "mei"},
        "isLiked": " TRUE ", "is_followed": "1", "status": 1, "examplePicUrls": "", "likeCount": 3,
        "artworks": [{"id": 1, "name": "Cat", "preview_url": "cat"}]})");
    EXPECT_EQ(topic.intro, "Pets");
    EXPECT_EQ(topic.creator->uuid, "u1");
    EXPECT_TRUE(topic.liked && topic.followed);
    EXPECT_EQ(topic.status, TopicStatus::normal);
    EXPECT_EQ(topic.likeCount, 3);
    EXPECT_EQ(topic.artworks.first().title, "Cat");
    // "yes" is not among the accepted spellings, so the answer is unknown rather than false.
    EXPECT_FALSE(read(R"({"id": 7, "liked": "yes"})").liked.isKnown());
    EXPECT_EQ(read(R"({"id": 7, "creator": {"uuid": "u1"}})").creatorUuid, "u1")
        << "else it is hidden from its creator";
    // An unknown number such as 9 must not pass for normal.
    EXPECT_EQ(read(R"({"id": 7, "status": 9})").status, TopicStatus::reviewing);
}

TEST_F(TopicsTest, ShowEachPictureOnce)
{
    const Topic topic = read(R"({"coverUrl": "a", "example_pic_urls": ["d", "", "b"],
        "artworks": [{"cover_url": "a"}, {"cover_url": "b", "pic_url": "x"}, {"pic_url": "c"}, {"id": 5}]})");
    // The topic's cover comes first, then the artworks, then the examples: a, (a), b, c, d, (b),
    // with the repeated ones dropped. A cover_url goes before a pic_url, so x is missing, and
    // empty addresses add nothing.
    EXPECT_EQ(topic.pictures(), QStringList({"a", "b", "c", "d"}));
}

TEST_F(TopicsTest, CanBeginLikeOthersInAnotherScript)
{
    signIn();
    const auto create = [&](const QString &title) {
        Topic topic;
        topic.title = title;
        return await(topics.create(topic)).id;
    };
    // Both titles have only 2024 in Latin script. If that alone became the slug, the second topic
    // would collide with the first.
    EXPECT_NE(create("2024 春节"), create("2024 中秋"));
    EXPECT_NE(create("Cats"), 0);
    // Punctuation is dropped from a slug, so this title leads to the slug that "Cats" has taken.
    EXPECT_THROW(create("Cats!"), Failure);
}

TEST_F(TopicsTest, AreProposedOnceThoughAnAnswerGetsLost)
{
    signIn();
    const Account &ana = server.accounts.add("ana", "secret");
    server.topics.add(ana, "Dogs").fields["slug"] = "dogs";
    const QObject form;
    // Gives the text key of the failure, or an empty string on success.
    const auto create = [&](const QString &title) {
        Topic topic;
        topic.title = title;
        try {
            await(topics.create(topic, &form));
        } catch (const Failure &failure) {
            return failure.textKey();
        }
        return QString();
    };
    const auto loseAnswer = [&] { server.disturb("/api/topic", {.losesAnswer = true}); };
    const auto count = [&] { return server.topics.topics.size(); };
    loseAnswer();
    EXPECT_NE(create("Cats"), "");
    EXPECT_EQ(create("Cats"), "");
    // Ana's "Dogs" and one "Cats": the second attempt has found the topic that the first one made.
    EXPECT_EQ(count(), 2);

    loseAnswer();
    EXPECT_NE(create("Brids"), "");
    // "Brids" did reach the server, so the corrected title is first met with a notice and creates
    // nothing. The same call once more does create it.
    EXPECT_TRUE(create("Birds").startsWith("topicCreateArrived")) << "nobody can change its title";
    EXPECT_EQ(count(), 3);
    EXPECT_EQ(create("Birds"), "");
    EXPECT_EQ(count(), 4) << "now it is wanted as well";

    loseAnswer();
    EXPECT_NE(create("Dogs"), "");
    // The slug was taken before the first attempt, so the topic found must not be mistaken for one
    // that arrived unnoticed.
    EXPECT_EQ(create("Dogs"), "apiTopicSlugExists") << "it is Ana's";
    EXPECT_EQ(create("Frogs"), "");
}

TEST_F(TopicsTest, NameTheirAddressAfterTheTitle)
{
    EXPECT_EQ(topicSlug(" Hello, World! "), "hello-world");
    EXPECT_EQ(topicSlug("Cats & Dogs -- 2024"), "cats-dogs-2024");
    // The leading hyphen is dropped, 31 letters and one hyphen fill the 32 places, and the b falls
    // off.
    EXPECT_EQ(topicSlug("-" + QString(31, 'a') + " b"), QString(31, 'a') + "-") << "32 letters at most";
    // A title without Latin letters or digits leaves nothing to build on, so the slug is "topic-"
    // and 13 digits.
    EXPECT_TRUE(QRegularExpression("^topic-\\d{13}$").match(topicSlug("一起拼小动物")).hasMatch());
}
