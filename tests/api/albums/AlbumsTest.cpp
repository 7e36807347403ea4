#include "api/albums/Albums.h"
#include "api/ServerTest.h"

#include <QTest>

namespace {

class AlbumsTest : public ServerTest {
protected:
    AlbumsTest() { signIn(); }

    // Adds the work to the server directly, without the client.
    qint64 publish(const QString &title) { return server.artworks.add(account, title, {"r"}).id(); }
    // The last argument asks for hidden works too. Only the first page of 20 is read.
    QList<qint64> worksOf(qint64 album)
    {
        QList<qint64> ids;
        for (const ArtworkSummary &work : await(albums.fetchWorks(album, 1, 20, true)).items)
            ids += work.id;
        return ids;
    }

    Albums albums{client};
};

} // namespace

TEST_F(AlbumsTest, TellEverybodyWhatBecomesOfThem)
{
    int added = 0;
    QObject::connect(&albums, &Albums::added, [&] { ++added; });
    AlbumSummary shown = await(albums.create("Animals", {}, true));
    EXPECT_EQ(added, 1);
    EXPECT_TRUE(shown.isPublic);
    // A description that was not given is left out of the request, not sent empty.
    EXPECT_FALSE(server.requests.last().json().contains("description"));
    // From here on `shown` changes only by what the signal tells, so the checks below test the
    // signal and not the return values.
    QObject::connect(&albums, &Albums::changed,
                     [&](const QVariant &, const QJsonObject &values) { updateRecord(shown, values); });

    await(albums.update(shown.id, "Pets", "", false));
    EXPECT_EQ(server.requests.last().json()["is_public"], 0) << "a number, as the server wants it";
    EXPECT_EQ(shown.title, "Pets");
    EXPECT_FALSE(shown.isPublic);

    const qint64 cat = publish("Cat");
    // The result is the number of works that were really added, so the second time gives 0.
    EXPECT_EQ(await(albums.addWorks(shown.id, {cat})), 1);
    EXPECT_EQ(await(albums.addWorks(shown.id, {cat})), 0);
    EXPECT_TRUE(QTest::qWaitFor([&] { return shown.previewArtworks.size() == 1; })) << "its cover follows";
    EXPECT_EQ(await(albums.fetchOfArtwork(cat)).value(0).id, shown.id);
    EXPECT_EQ(await(albums.removeWorks(shown.id, {cat})), 1);
    EXPECT_TRUE(QTest::qWaitFor([&] { return shown.artworkCount == 0; }));
}

TEST_F(AlbumsTest, AreWhatTheLatestAnswerSays)
{
    const qint64 cat = publish("Cat"), dog = publish("Dog");
    AlbumSummary shown;
    shown.id = server.albums.add(account, "Pets", {cat, dog}).id;
    int told = 0;
    QObject::connect(&albums, &Albums::changed, [&](const QVariant &, const QJsonObject &values) {
        updateRecord(shown, values);
        ++told;
    });
    // With both answers 200 ms late, the second removal is sent before the result of the first is
    // known.
    server.disturb("/api/album/" + QString::number(shown.id), {.times = 2, .delay = std::chrono::milliseconds(200)});
    await(albums.removeWorks(shown.id, {cat}));
    await(albums.removeWorks(shown.id, {dog})); // before anybody knows what the album is like without the cat
    // Both signals have to arrive before the count is checked, since the last one told must be the
    // one without either work.
    ASSERT_TRUE(QTest::qWaitFor([&] { return told == 2; }));
    EXPECT_EQ(shown.artworkCount, 0);
}

TEST_F(AlbumsTest, TellOfBothWhenAWorkMoves)
{
    const qint64 cat = publish("Cat");
    const qint64 pets = server.albums.add(account, "Pets", {cat}).id;
    const qint64 animals = server.albums.add(account, "Animals").id;
    QSet<qint64> told;
    // A set, because the order of the two signals does not matter.
    QObject::connect(&albums, &Albums::worksChanged, [&](qint64 id) { told += id; });
    await(albums.moveWork(cat, pets, animals));
    EXPECT_EQ(told, QSet({pets, animals})) << "the server may have taken it out of the other one";
}

TEST_F(AlbumsTest, KeepTheOrderThatTheirOwnerGivesThem)
{
    const qint64 cat = publish("Cat"), dog = publish("Dog"), bird = publish("Bird");
    const qint64 id = server.albums.add(account, "Animals", {cat, dog, bird}).id;
    await(albums.sortWorks(id, {dog, bird, cat}));
    EXPECT_EQ(worksOf(id), QList({dog, bird, cat}));
    // The store has its newest work first, and the bird was published last.
    server.artworks.works.first().summary["status"] = 2; // the bird
    EXPECT_EQ(worksOf(id).size(), 3) << "the owner sorts hidden ones, too";
    EXPECT_EQ(await(albums.fetchWorks(id, 1, 20)).total, 2);
}

TEST_F(AlbumsTest, AreMadeOnceThoughAnswersGetLost)
{
    const qint64 older = server.albums.add(account, "Pats").id;
    // Stands for the page on which the user tries again. Passing the same object is what lets a
    // later call go on with an album whose answer was lost.
    const QObject form;
    const auto create = [&](const QString &title) { return await(albums.create(title, {}, true, &form)).id; };
    // The server makes the album, but the client sees a failure.
    server.disturb("/api/album", {.losesAnswer = true});
    EXPECT_THROW(create("Pats"), Failure);
    const qint64 made = server.albums.albums.first().id;
    ASSERT_NE(made, older);
    // The retry under a corrected title finds the album already made and renames it. That answer
    // is lost too, so the third call must come back to the same album.
    server.disturb("/api/album/" + QString::number(made), {.losesAnswer = true});
    EXPECT_THROW(create("Pets"), Failure);
    EXPECT_EQ(create("Pets"), made);
    ASSERT_EQ(server.albums.albums.size(), 2);
    EXPECT_EQ(server.albums.albums.first().fields["title"], "Pets");
    EXPECT_EQ(server.albums.albums.last().fields["title"], "Pats") << "which was there before";
    // The earlier attempt ended with success, so the same form and title now mean a new album.
    EXPECT_NE(create("Pets"), made) << "whoever wants two gets them";

    server.disturb("/api/album", {.losesAnswer = true});
    EXPECT_THROW(create("Brids"), Failure);
    server.disturb("/api/album/" + QString::number(server.albums.albums.first().id), {.losesAnswer = true});
    EXPECT_THROW(create("Birds"), Failure);
    // The album to go on with no longer exists, so the next call has to make a new one and not
    // fail.
    server.albums.albums.removeFirst(); // on another computer
    EXPECT_GT(create("Birds"), 0);

    server.disturb("/api/album", {.losesAnswer = true});
    EXPECT_THROW(create("Fish"), Failure);
    const Account &ana = server.accounts.add("ana", "secret");
    const qint64 anas = server.albums.add(ana, "Fish").id;
    const QJsonObject tokens = server.accounts.signIn(ana);
    // The session changes hands while an attempt is still open. An album of the same title in the
    // new account must not be taken for the lost one.
    await(session.saveTokens(tokens["accessToken"].toString(), {}, ana.uuid()));
    EXPECT_NE(create("Fish"), anas) << "nothing of hers was on its way";
}

TEST_F(AlbumsTest, CountAsDeletedOnceTheyAreGone)
{
    const qint64 id = server.albums.add(account, "Pets").id;
    const QString path = "/api/album/" + QString::number(id);
    int removed = 0;
    QObject::connect(&albums, &Albums::removed, [&] { ++removed; });
    // The album is deleted here although the call fails, so the last call below finds nothing
    // left, and that counts as success.
    server.disturb(path, {.losesAnswer = true});
    EXPECT_THROW(await(albums.remove(id)), Failure);
    // A refusal does not prove that the album is gone, so it must remain a failure.
    server.disturb(path, {.code = 403});
    EXPECT_THROW(await(albums.remove(id)), Failure);
    EXPECT_EQ(removed, 0);
    await(albums.remove(id));
    EXPECT_EQ(removed, 1);
}
