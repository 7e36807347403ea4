#include "publishing/PublishingProgram.h"
#include "standin/artworks/Project.h"

TEST(VersionHistory, BringsAnEarlierVersionBack)
{
    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const qint64 id = server.artworks.add(mei, "Cat", {"r.", ".r"}).id();
    const QString path = "/api/artwork/" + QString::number(id);
    PublishingProgram program(server, mei);
    // Version 1 is two columns wide ("r.") and version 2 three ("rrr"), so the number of columns
    // tells further down which version was announced.
    const QByteArray project = QJsonDocument(standin::drawProject("Cat", {"rrr"}, 1)).toJson();
    await(program.artworks().update(id, {{"title", "Cat"}}, project));
    const auto &work = server.artworks.works.first();
    ASSERT_EQ(work.version(), 2);

    server.disturb(path + "/history", {.code = 500});
    program.open(QString("/artworks/%1/history").arg(id));
    const auto hasFailed = [&] { return !program.controlsNamed("Try again").isEmpty(); };
    ASSERT_TRUE(QTest::qWaitFor(hasFailed));
    // The newest version comes without a picture of its own. The page then has to load the preview
    // of the artwork, which the requests to that path prove.
    server.disturb(path + "/history", {.change = [](QJsonObject &history) {
                       QJsonArray versions = history["versions"].toArray();
                       QJsonObject latest = versions.first().toObject();
                       latest["animation_preview_url"] = "";
                       versions.replace(0, latest);
                       history["versions"] = versions;
                   }});
    program.press("Try again");
    ASSERT_TRUE(program.shows("Version 2"));
    const QString picture = QUrl(work.summary["preview_url"].toString()).path();
    EXPECT_TRUE(QTest::qWaitFor([&] { return !server.requestsTo(picture).isEmpty(); }));
    EXPECT_EQ(program.controlsNamed("Bring it back").size(), 1) << "the present one is there already";

    // The server carries out the rollback, but its answer doesn't arrive. The program can only
    // report a failure, while the artwork is at version 1 already.
    server.disturb(path + "/rollback/1", {.losesAnswer = true});
    program.press("Bring it back");
    program.answer("Cancel");
    EXPECT_EQ(work.version(), 2);
    qint64 columns = 0;
    // Listens to what the program tells its other pages. The window is the context of the
    // connection, which ends with it.
    QObject::connect(&program.artworks(), &Artworks::changed, &program.window(),
                     [&](const QVariant &, const QJsonObject &values) { columns = values["grid_cols"].toInteger(); });
    program.press("Bring it back");
    program.answer("Bring it back");
    EXPECT_EQ(program.toast(), "The server can't be reached. Check your connection and try again.");
    EXPECT_EQ(work.version(), 1);
    const auto isPresent = [&] {
        const QStringList words = program.words();
        // The newest version stands first, so "Current" comes after the words "Version 1" only
        // once the mark has moved to the older entry. As long as "Current" is missing, its index
        // of -1 fails the comparison.
        return words.indexOf("Current") > words.indexOf("Version 1");
    };
    EXPECT_TRUE(QTest::qWaitFor(isPresent)) << "it has happened all the same";

    // Now version 2 is the one that can be brought back, and its three columns must reach the
    // listener.
    program.press("Bring it back");
    program.answer("Bring it back");
    EXPECT_EQ(program.toast(), "Your artwork is back at version 2");
    EXPECT_TRUE(QTest::qWaitFor([&] { return columns == 3; })) << "every list shows what it is now";
}

TEST(VersionHistory, IsNotForTheNextUser)
{
    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    server.accounts.add("ana", "secret");
    CommunityProgram program(server, mei);
    program.open(QString("/artworks/%1/history").arg(server.artworks.add(mei, "Cat", {"r.", ".r"}).id()));
    ASSERT_TRUE(program.shows("Version 1"));
    await(program.shared<AuthNotifier>().logout());
    // The page stayed open across the change of user, so it must drop what it had loaded for the
    // first one.
    await(program.shared<AuthNotifier>().login("ana", "secret"));
    EXPECT_TRUE(program.hides("Version 1"));
}
