#include "api/artworks/Artworks.h"
#include "api/ServerTest.h"
#include "api/session/AuthNotifier.h"

#include <QTest>

class ArtworksTest : public ServerTest {
protected:
    standin::Artworks::Work &publish(const QJsonObject &fields = {})
    {
        standin::Artworks::Work &work = server.artworks.add(account, "Cat", {"r"});
        for (auto field = fields.begin(); field != fields.end(); ++field)
            work.summary[field.key()] = field.value();
        return work;
    }

    AuthNotifier auth{session, client, accounts};
    Artworks artworks{client, auth};
};

TEST_F(ArtworksTest, AreReadAsTheServerTellsThem)
{
    publish({{"title", {}}, {"status", 9}, {"published_at", ""}, {"current_version_no", {}}});
    publish({{"status", 2}});
    publish({{"status", 4}});
    signIn();
    const auto works = await(artworks.fetchMyWorks(1, 24));
    EXPECT_EQ(works.total, 3);
    ASSERT_EQ(works.items.size(), 3);
    EXPECT_EQ(works.items[0].status, ArtworkStatus::takenDown);
    EXPECT_EQ(works.items[1].status, ArtworkStatus::private_);
    EXPECT_EQ(works.items[2].status, ArtworkStatus::reviewing);
    EXPECT_EQ(works.items[2].title, "");
    EXPECT_EQ(works.items[2].currentVersionNo, 1);
    EXPECT_FALSE(works.items[2].publishedAt);

    EXPECT_EQ(await(artworks.fetchMyWorks(2, 1, ArtworkVisibility::public_)).items.size(), 1);
    EXPECT_EQ(server.requests.last().query.toString(), "visibility=public&sort=latest&page=2&pageSize=1");
}

TEST_F(ArtworksTest, AreCountedForWhoeverIsSignedIn)
{
    publish();
    publish();
    publish({{"status", 2}});
    const auto counts = [&] {
        artworks.myCounts()->value();
        EXPECT_TRUE(QTest::qWaitFor([&] { return !artworks.myCounts()->isLoading(); }));
        return artworks.myCounts()->value().value<ArtworkCounts>();
    };
    EXPECT_EQ(counts(), ArtworkCounts());
    EXPECT_TRUE(server.requests.isEmpty());
    ASSERT_TRUE(await(auth.login("mei", "secret")));
    EXPECT_EQ(counts(), (ArtworkCounts{3, 2, 1}));
    await(auth.logout());
    EXPECT_EQ(counts(), ArtworkCounts());
}
