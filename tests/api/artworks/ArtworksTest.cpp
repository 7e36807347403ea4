#include "api/artworks/Artworks.h"
#include "api/ServerTest.h"
#include "api/session/AuthNotifier.h"

#include <QTest>

namespace {

class ArtworksTest : public ServerTest {
protected:
    // Adds a work to the server and overwrites raw fields of its summary, so a test can send
    // values the server would not choose by itself. A field given as {} becomes null; it is not
    // removed.
    standin::Artworks::Work &publish(const QJsonObject &fields = {})
    {
        standin::Artworks::Work &work = server.artworks.add(account, "Cat", {"r"});
        for (auto field = fields.begin(); field != fields.end(); ++field)
            work.summary[field.key()] = field.value();
        return work;
    }
    // The newest work, or a default summary if there is none.
    ArtworkSummary latest() { return await(artworks.fetchMyWorks(1, 1)).items.value(0); }
    /// What is told of a work from now on.
    void follow(ArtworkSummary &artwork)
    {
        // Writes into the caller's object, which has to exist as long as signals can arrive. Other
        // works are told apart by id.
        QObject::connect(&artworks, &Artworks::changed, &artworks, [&](const QVariant &id, const QJsonObject &values) {
            if (id == artwork.id)
                updateRecord(artwork, values);
        });
    }

    // The order matters: members are built from top to bottom, and `artworks` takes the two above
    // it.
    AuthNotifier auth{session, client, accounts};
    Switches switches{client, session};
    Artworks artworks{client, switches, auth};
};

// Two beads of one colour on a grid of 9 by 8, which is where the 9 columns and 2 beads expected
// after publishing come from.
const QByteArray project = R"({"data":{"width":9,"height":8,"colorGroup":[{"code":"A1","color":"#FF0000"}],
    "frames":[{"layers":[{"offsetX":1,"pixels":{"0_0":"A1","1_0":"A1"}}]}]}})";

} // namespace

TEST_F(ArtworksTest, AreReadAsTheServerTellsThem)
{
    // Nulls, an empty date and an unknown status in one work. It is published first, so it is the
    // last item in the list.
    publish({{"title", {}}, {"status", 9}, {"published_at", ""}, {"current_version_no", {}}});
    publish({{"status", 2}});
    publish({{"status", 4}});
    signIn();
    const auto works = await(artworks.fetchMyWorks(1, 24));
    EXPECT_EQ(works.total, 3);
    ASSERT_EQ(works.items.size(), 3);
    EXPECT_EQ(works.items[0].status, ArtworkStatus::takenDown);
    EXPECT_EQ(works.items[1].status, ArtworkStatus::private_);
    // The unknown status 9 is read as `reviewing`, so the work is not taken for a public one.
    EXPECT_EQ(works.items[2].status, ArtworkStatus::reviewing);
    EXPECT_EQ(works.items[2].title, "");
    EXPECT_EQ(works.items[2].currentVersionNo, 1);
    EXPECT_FALSE(works.items[2].publishedAt);

    const ArtworkSearch hotCats{.visibility = ArtworkVisibility::public_, .keyword = "cat", .sort = "hot"};
    EXPECT_EQ(await(artworks.fetchMyWorks(2, 1, hotCats)).items.size(), 0);
    // The filters come before the paging, and those that are not set do not appear.
    EXPECT_EQ(server.requests.last().query.toString(), "visibility=public&keyword=cat&sort=hot&page=2&pageSize=1");
}

TEST_F(ArtworksTest, AreCountedForWhoeverIsSignedIn)
{
    publish();
    publish();
    publish({{"status", 2}});
    // Reading the value is what starts loading, so it is read once, waited for, and read again.
    const auto counts = [&] {
        artworks.myCounts()->value();
        EXPECT_TRUE(QTest::qWaitFor([&] { return !artworks.myCounts()->isLoading(); }));
        return artworks.myCounts()->value().value<ArtworkCounts>();
    };
    // Signed out, the counts are zero without asking the server.
    EXPECT_EQ(counts(), ArtworkCounts());
    EXPECT_TRUE(server.requests.isEmpty());
    ASSERT_TRUE(await(auth.login("mei", "secret")));
    EXPECT_EQ(counts(), (ArtworkCounts{3, 2, 1}));
    // The latest work is the private one, so total, public and private go from 3, 2, 1 to 3, 3, 0.
    await(artworks.setPrivate(latest().id, false));
    EXPECT_EQ(counts(), (ArtworkCounts{3, 3, 0}));
    await(auth.logout());
    EXPECT_EQ(counts(), ArtworkCounts());
}

TEST(ArtworkRecord, ToleratesWhatAServerMaySend)
{
    const auto read = [](const char *json) { return readRecord<Artwork>(QJsonDocument::fromJson(json).object()); };
    // Without a total the beads are summed up, 10 + 5, even for an entry without a code. A total
    // that is given stays, even if it is 0.
    EXPECT_EQ(read(R"({"color_group":[{"code":"A1","count":10},{"count":5}]})").totalBeads, 15);
    EXPECT_EQ(read(R"({"color_group":[{"count":10}],"total_beads":0})").totalBeads, 0);
    EXPECT_FALSE(read(R"({"author":[],"real_photos":[],"source_artwork":""})").author);
    EXPECT_TRUE(read(R"({"liked":true,"allow_download":1})").isLiked);
    // `is_liked` wins over `liked`, also when it says false.
    EXPECT_FALSE(read(R"({"liked":true,"is_liked":false})").isLiked);
    EXPECT_EQ(read(R"({"id":7,"colorGroup":[{"code":"A1","hex":"#ABCDEF"}]})").colorGroup.value(0).color, "#ABCDEF");
    // A nickname of blanks counts as none.
    EXPECT_EQ(read(R"({"author":{"username":"ana","nickname":"  "}})").author->displayName(), "ana");
}

TEST_F(ArtworksTest, ArePublishedAndChangedWithTheirProject)
{
    signIn();
    int added = 0;
    QObject::connect(&artworks, &Artworks::added, [&] { ++added; });
    const QJsonObject fields{{"title", "Red"}, {"description", "Two beads"}, {"source_url", "https://a.example"}};
    const qint64 id = await(artworks.publish(fields, project));
    EXPECT_EQ(added, 1);
    ArtworkSummary shown = latest();
    EXPECT_EQ(shown.id, id);
    EXPECT_EQ(shown.status, ArtworkStatus::reviewing);
    EXPECT_EQ(shown.gridCols, 9);
    EXPECT_EQ(shown.totalBeads, 2);
    EXPECT_EQ(await(artworks.fetchArtwork(id)).colorGroup.value(0).count, 2);

    follow(shown);
    // An empty text and a null both clear their field, and the project makes a second version.
    await(artworks.update(id, {{"title", "Redder"}, {"description", ""}, {"source_url", {}}}, project));
    EXPECT_EQ(shown.title, "Redder");
    EXPECT_EQ(shown.description, "") << "what was emptied is empty everywhere";
    EXPECT_EQ(shown.sourceUrl, "");
    EXPECT_EQ(shown.currentVersionNo, 2);
    // Kept to see that rolling back changes the address, without which a picture already loaded
    // would go on being shown.
    const auto address = shown.previewUrl;

    const QList<ArtworkVersion> versions = await(artworks.fetchVersions(id));
    ASSERT_EQ(versions.size(), 2);
    EXPECT_TRUE(versions[0].isCurrent);
    // Versions come newest first, so index 1 is the original; the result is the number of the
    // version now in use.
    EXPECT_EQ(await(artworks.rollBack(id, versions[1].versionNo)), 1);
    EXPECT_TRUE(QTest::qWaitFor([&] { return shown.previewUrl != address; })) << "all see the older picture again";
    EXPECT_EQ(shown.currentVersionNo, 1);
}

TEST_F(ArtworksTest, AreDeletedOnceEvenIfTheAnswerGetsLost)
{
    const qint64 id = publish().id();
    signIn();
    QVariantList removed;
    QObject::connect(&artworks, &Artworks::removed, [&](const QVariant &gone) { removed += gone; });
    // The server deletes the work all the same. The second call meets a work that is gone and has
    // to report it as removed, once.
    server.disturb(QString("/api/artwork/%1").arg(id), {.losesAnswer = true});
    EXPECT_THROW(await(artworks.remove(id)), ApiException);
    EXPECT_TRUE(removed.isEmpty()) << "nobody knows yet";
    await(artworks.remove(id));
    EXPECT_EQ(removed, QVariantList{id});
}

TEST_F(ArtworksTest, AreLikedOnceHoweverOftenOnePresses)
{
    // Somebody else's like makes the count start at 1, so one's own brings it to 2.
    publish().likes = {"ana"};
    signIn();
    ArtworkSummary shown = latest();
    follow(shown);
    const QString path = QString("/api/artwork/%1/like").arg(shown.id);
    artworks.like(shown);
    EXPECT_TRUE(shown.isLiked) << "at once";
    EXPECT_EQ(shown.likesCount, 2);
    artworks.like(shown); // on another page, while the first one is under way
    QTest::qWait(100);
    // The second press neither sends a request nor takes the like back, because the first is still
    // unanswered.
    EXPECT_EQ(server.requestsTo(path).size(), 1);
    EXPECT_TRUE(shown.isLiked);

    // `isLiked` is what must be shown in the end. Each case starts out liked and presses once
    // more: a failure brings the like back, and success leaves it off.
    const struct {
        const char *what;
        Disturbance disturbance;
        bool isLiked;
    } cases[] = {
        {"refused", {.code = 500}, true},
        {"cut off", {.disconnects = true}, true},
        {"taken back", {}, false},
    };
    for (const auto &[what, disturbance, isLiked] : cases) {
        SCOPED_TRACE(what);
        server.disturb(path, disturbance);
        artworks.like(shown);
        EXPECT_FALSE(shown.isLiked);
        EXPECT_TRUE(QTest::qWaitFor([&, isLiked = isLiked] { return shown.isLiked == isLiked; }));
        // In the last case the wait above ends at once, so this pause gives a late answer time to
        // do damage.
        QTest::qWait(50);
        EXPECT_EQ(shown.isLiked, isLiked);
        EXPECT_EQ(shown.likesCount, 1 + isLiked);
    }
}
