#include "community/artworks/ArtworkActions.h"
#include "components/files/FileDialogs.h"
#include "publishing/PublishingProgram.h"
#include "publishing/actions/QuickEdit.h"

namespace {

const QStringList dot{"r.", ".r"};

class AuthorActionsTest : public testing::Test {
protected:
    AuthorActionsTest()
    {
        // Without this tie the stored pattern would have no artwork whose state it could follow.
        const DocumentWorkflow published{.publishState = PublishState::published, .artworkId = id};
        await(program.shared<DocumentLibrary>().changeWorkflow("cat", published));
    }

    void run(const QString &action)
    {
        program.shared<ArtworkActions>().run(action, await(program.artworks().fetchArtwork(id)));
    }
    // Needs an artwork on the server, since first() must not be called on an empty list; after a
    // deletion this can't be asked.
    const QJsonObject &summary() const { return server.artworks.works.first().summary; }

    // The order of these members matters: the id comes from adding an artwork for mei, the path
    // from the id, and the program takes server and account. Being last, the program is also
    // destroyed first, while the server still exists.
    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const qint64 id = server.artworks.add(mei, "Cat", dot).id();
    const QString path = "/api/artwork/" + QString::number(id);
    PublishingProgram program{server, mei};
};

} // namespace

TEST_F(AuthorActionsTest, ChangeTheTextsOfAnArtworkAndKeepThemUntilTheyHaveArrived)
{
    server.artworks.works.first().summary["description"] = "Purrs";
    server.artworks.works.first().summary["download_price"] = 50;
    run("quickEdit");
    auto &entries = program.form<QuickEdit>();
    ASSERT_TRUE(program.shows("Quick edit"));
    // 50 is more than a download may cost, so the entry starts at the limit of 20.
    EXPECT_EQ(entries.values()["downloadPrice"], "20");
    entries.set("title", " T ");
    program.answer("Save");
    EXPECT_TRUE(program.shows("Use at least two characters"));

    entries.set("title", " Tabby ");
    entries.set("downloadPrice", "5");
    entries.set("allowColoring", false);
    server.disturb(path, {.code = 500});
    program.answer("Save");
    EXPECT_EQ(program.toast(), "The server has a problem. Please try again later.");
    QTest::keyClick(&program.window(), Qt::Key_Escape);
    EXPECT_EQ(program.form<QuickEdit>().values()["title"], " Tabby ") << "nobody has it yet";
    program.answer("Save");
    EXPECT_EQ(program.toast(), "Your artwork is updated");
    EXPECT_TRUE(program.hides("Quick edit"));
    // Untouched entries are sent too. The title has lost its outer spaces, the price is a number
    // and the switches are 1 or 0.
    const QJsonObject wanted{{"title", "Tabby"},    {"description", "Purrs"}, {"allow_download", 1},
                             {"download_price", 5}, {"allow_blueprint", 1},   {"allow_coloring", 0},
                             {"allow_repost", 1}};
    EXPECT_EQ(server.requestsTo(path).last().json(), wanted);
}

TEST_F(AuthorActionsTest, KeepTheTextsWhileTheirAuthorSignsInAgain)
{
    run("quickEdit");
    program.form<QuickEdit>().set("title", "Tabby");
    // The texts have to outlive the sign-in, which doesn't send them by itself: Save is pressed a
    // second time.
    server.accounts.expireSessions();
    program.answer("Save");
    ASSERT_TRUE(program.shows("Please sign in again"));
    signInWhenAsked(program, mei);
    program.toast(); // tells why it was not saved
    program.answer("Save");
    EXPECT_EQ(program.toast(), "Your artwork is updated");
    EXPECT_EQ(summary()["title"], "Tabby");
}

TEST_F(AuthorActionsTest, AskNothingAboutTextsThatArriveMeanwhile)
{
    run("quickEdit");
    program.form<QuickEdit>().set("title", "Tabby");
    // Leaves 300 ms in which Escape meets a save under way. The question then goes away
    // unanswered, together with the form, once the texts have arrived.
    server.disturb(path, {.delay = std::chrono::milliseconds(300)});
    program.answer("Save");
    QTest::keyClick(&program.window(), Qt::Key_Escape);
    ASSERT_TRUE(program.shows("Discard what you've written?"));
    EXPECT_TRUE(program.hides("Discard what you've written?"));
    EXPECT_TRUE(program.hides("Quick edit"));
    EXPECT_EQ(summary()["title"], "Tabby");
}

TEST_F(AuthorActionsTest, KeepTheTextsWhenTheWindowIsClosed)
{
    run("quickEdit");
    program.form<QuickEdit>().set("title", "Tabby");
    program.window().close();
    program.answer("Cancel");
    EXPECT_TRUE(program.window().isVisible());
    EXPECT_EQ(program.form<QuickEdit>().values()["title"], "Tabby");
    program.window().close();
    program.answer("Leave");
    EXPECT_TRUE(QTest::qWaitFor([&] { return !program.window().isVisible(); }));
}

TEST_F(AuthorActionsTest, LeaveTheDownloadsOfACopyFree)
{
    server.artworks.works.first().summary["source_artwork"] = QJsonObject{{"id", 7}};
    run("quickEdit");
    ASSERT_TRUE(program.shows("Downloads are free, because you made this from somebody else's artwork."));
    EXPECT_FALSE(program.words().contains("Price of a download"));
    // Set directly, as the form shows no price to fill in; the server must still end up with 0.
    program.form<QuickEdit>().set("downloadPrice", "5");
    program.answer("Save");
    EXPECT_EQ(program.toast(), "Your artwork is updated");
    EXPECT_EQ(summary()["download_price"], 0);
}

TEST_F(AuthorActionsTest, HideAnArtworkAndShowIt)
{
    run("setPrivate");
    EXPECT_EQ(program.toast(), "Only you can see this artwork now");
    EXPECT_EQ(server.requestsTo(path).last().json(), (QJsonObject{{"status", 2}}));
    server.disturb(path, {.times = 2, .code = 60301});
    // A bare id, because run() would fetch the artwork over the disturbed path first. The refusal
    // must leave status 2, private, in place.
    program.shared<ArtworkActions>().run("setPublic", {.id = id});
    EXPECT_EQ(program.toast(), "Only its author can change this artwork.");
    EXPECT_EQ(summary()["status"], 2);
    server.disturb(path, {.times = 0});
    run("setPublic");
    EXPECT_EQ(program.toast(), "Everyone can see this artwork now");
    EXPECT_EQ(summary()["status"], 1);
}

TEST_F(AuthorActionsTest, DeleteAnArtworkOnlyAfterAQuestion)
{
    run("remove");
    program.answer("Cancel");
    EXPECT_EQ(server.artworks.works.size(), 1);

    run("remove");
    // The artwork gets deleted but the answer is lost, so the user sees an error about something
    // that has happened. The second attempt must count as a success and make the pattern local
    // again.
    server.disturb(path, {.losesAnswer = true});
    program.answer("Delete the artwork");
    EXPECT_EQ(program.toast(), "The server can't be reached. Check your connection and try again.");
    program.shared<ArtworkActions>().run("remove", {.id = id});
    program.answer("Delete the artwork"); // which has happened already
    EXPECT_EQ(program.toast(), "Artwork deleted");
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.stored().publishState == PublishState::local; }));
}

TEST_F(AuthorActionsTest, LetAPatternKnowWhatBecameOfItsArtwork)
{
    const auto isNow = [&](PublishState state) {
        // The stored pattern may follow a fetched status a little later, so it is loaded again
        // until it agrees or the wait runs out.
        return QTest::qWaitFor([&] { return program.stored().publishState == state; });
    };
    server.artworks.works.first().summary["status"] = 3;
    await(program.artworks().fetchArtwork(id));
    EXPECT_TRUE(isNow(PublishState::reviewing));
    server.artworks.approve(id);
    await(program.artworks().fetchArtwork(id));
    EXPECT_TRUE(isNow(PublishState::published)) << "else nobody could update it";
    server.artworks.works.clear();
    // The action itself has to discover that the artwork is gone; a fetch through run() would come
    // before it.
    program.shared<ArtworkActions>().run("quickEdit", {.id = id});
    EXPECT_EQ(program.toast(), "This artwork isn't there any more.");
    EXPECT_TRUE(isNow(PublishState::local));
}

TEST_F(AuthorActionsTest, SaveThePictureOfAnArtwork)
{
    const QTemporaryDir folder;
    QString wanted;
    QStringList place;
    // Captured by reference, so changing place later changes the answer. While it is empty, the
    // dialog is answered without a file, which leads to "Not saved".
    program.shared<FileDialogs>().answerer = [&](const FileQuestion &question) {
        wanted = question.fileName;
        return place;
    };
    // The server is disturbed by path, so the picture's address is cut down to that.
    const QString picture = QUrl(summary()["preview_url"].toString()).path();
    server.disturb(picture, {.status = 404});
    run("savePreview");
    EXPECT_EQ(program.toast(), "The file couldn't be downloaded. Check your connection and try again.");
    EXPECT_EQ(wanted, "") << "an error page is no picture";
    run("savePreview");
    EXPECT_EQ(program.toast(), "Not saved");
    place = {folder.filePath("saved.png")};
    run("savePreview");
    ASSERT_TRUE(program.shows("The picture of the artwork is saved."));
    EXPECT_EQ(wanted, "Cat.png");
    QFile saved(folder.filePath("saved.png"));
    ASSERT_TRUE(saved.open(QIODevice::ReadOnly));
    EXPECT_EQ(saved.readAll(), server.artworks.works.first().picture);
}
