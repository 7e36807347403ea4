/*
 * Checks the section that shows what people have made after a work, the sheet of a single homework
 * and the actions in it. Homeworks are put on the server first, a HomeworkProgram then runs as one
 * of the users, and the section is opened either alone with showSection() or within the page of
 * the work by its route. The tests compare what is shown with what the server holds, also after
 * failed requests, lost answers, signing in and visits to other pages.
 */
#include "artwork/homework/HomeworkProgram.h"

#include "artwork/homework/FinishedPieces.h"
#include "community/artworks/ArtworkActions.h"

namespace {

class HomeworkSectionTest : public testing::Test {
protected:
    standin::Homeworks::Homework &submit(const Account &account, const QString &content = {})
    {
        // The photo is the picture of the work itself, which the server can deliver. This takes
        // the work added last, so a test that adds another one would change the photo.
        const QString picture = server.artworks.works.last().summary["preview_url"].toString();
        return server.homeworks.submit(account, artworkId,
                                       {{"images", QJsonArray{QJsonObject{{"url", picture}}}}, {"content", content}});
    }
    /// "1" made the first of them.
    void submitByOthers(int count)
    {
        // The server keeps the newest first: after nine, number 9 is at index 0 and number 1 at
        // index 8.
        for (int number = 1; number <= count; ++number)
            submit(server.accounts.add(QString::number(number), "x"), "by " + QString::number(number));
    }

    /// As the sheet of a homework shows it.
    static bool isLiked(const HomeworkProgram &program)
    {
        // The sheet is recognised by its Like button, which carries the homework. Without an open
        // sheet the answer is false, so a test that expects false has to make sure that the sheet
        // is there.
        for (const QQuickItem *control : program.controlsInLayers()) {
            if (control->property("text") == "Like")
                return bool(control->property("homework").value<HomeworkSubmission>().isLiked);
        }
        return false;
    }

    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const Account &ana = server.accounts.add("ana", "secret");
    const qint64 artworkId = server.artworks.add(mei, "Tabby", {"r.", ".r"}).id();
    const QString listing = QString("/api/artwork/%1/homeworks").arg(artworkId);
};

} // namespace

TEST_F(HomeworkSectionTest, ShowsTheFirstOnesAndTheOneThatTheReaderHasComeFor)
{
    submitByOthers(9);
    // Number n of nine lies at index 9 - n, so index 6 is the one by 3.
    server.homeworks.homeworks[6].submission["is_featured"] = 1; // by 3
    const qint64 wanted = server.homeworks.homeworks[8].id(); // by 1
    HomeworkProgram program(server, ana);
    program.showSection(artworkId, "highlightHomeworkId: " + QByteArray::number(wanted));
    ASSERT_TRUE(program.shows("by 1"));
    EXPECT_TRUE(program.shows("9 makes"));
    // The author's pick comes first, then the five newest, 9 to 5, and last the one asked for,
    // which would not be among them otherwise. Those by 4 and 2 stay away until "See all" is
    // pressed.
    EXPECT_EQ(program.words().filter(QRegularExpression("^by ")),
              QStringList({"by 3", "by 9", "by 8", "by 7", "by 6", "by 5", "by 1"}));
    program.press("See all");
    EXPECT_TRUE(program.shows("by 2"));
}

TEST_F(HomeworkSectionTest, OpensTheOneThatAMessageIsAbout)
{
    const qint64 wanted = submit(ana).id();
    HomeworkProgram program(server, mei);
    // The route names the homework, and its sheet opens without a press in the section. Mei has
    // made the pattern, so she can pick it.
    program.open(QString("/artworks/%1?tab=homework&highlightHomeworkId=%2").arg(artworkId).arg(wanted));
    program.answer("More actions");
    program.answer("Make it one of your picks");
    // The answer in the program can't be awaited here, so the server is polled until the pick has
    // arrived.
    EXPECT_TRUE(QTest::qWaitFor([&] { return server.homeworks.homeworks[0].submission["is_featured"] == 1; }));
}

TEST_F(HomeworkSectionTest, OpensTheOwnOneHoweverManyHaveComeSince)
{
    const qint64 wanted = submit(ana, "by ana").id();
    // Twenty newer ones push Ana's to the end of the list, so it can't be relied on to be among
    // the first that are loaded.
    submitByOthers(20);
    HomeworkProgram program(server, ana);
    program.open(QString("/artworks/%1?tab=homework&highlightHomeworkId=%2").arg(artworkId).arg(wanted));
    program.answer("More actions");
    EXPECT_TRUE(program.offers("Change your make"));
}

TEST_F(HomeworkSectionTest, OffersWhatComesNextForTheUser)
{
    HomeworkProgram program(server, ana);
    QStringList made;
    // Takes the place of the real action, so that the press only records the title instead of
    // starting a task.
    program.shared<ArtworkActions>().provide("beadTask", [&](const ArtworkSummary &artwork) { made += artwork.title; });
    server.disturb(listing, {.code = 500});
    program.showSection(artworkId);
    program.press("Try again");
    ASSERT_TRUE(program.shows("Nobody has shown a make yet"));
    program.press("Make it yourself");
    EXPECT_EQ(made, QStringList("Tabby"));

    // The finished task is written while the section is on the screen. The section has to notice
    // the change and offer the next step without being shown again.
    await(program.shared<FinishedPieces>().change(
        +[](Connection &connection, qint64 artworkId) {
            connection.execute("INSERT INTO bead_tasks (id, status, source_artwork_cloud_id, source_snapshot_at, width,"
                               " height, created_at, updated_at) VALUES ('task', 'done', ?, 0, 1, 1, 0, 0)",
                               {artworkId});
        },
        artworkId));
    EXPECT_TRUE(program.offers("Show your make"));

    HomeworkSubmission homework;
    homework.artworkId = artworkId;
    homework.images = {PhotoImage()};
    // Sent through the program's own Homeworks and not put on the server directly, so that the
    // open section learns of it.
    await(program.homeworks().submit(homework));
    EXPECT_TRUE(program.shows("Your make is here for everyone to see."));
    EXPECT_TRUE(program.shows("1 make"));
    // The first attempt to delete fails and the second succeeds, so the two outcomes have to stay
    // in this order. After the failure the homework and its menu must still be there.
    server.disturb(QString("/api/homework/%1").arg(server.homeworks.homeworks[0].id()), {.code = 500});
    for (const char *outcome :
         {"The make wasn't deleted. The server has a problem. Please try again later.", "Deleted"}) {
        program.press("More actions");
        program.answer("Delete this make");
        program.answer("Delete");
        EXPECT_EQ(program.toast(), outcome);
    }
    // With the homework gone the section is empty again, but the finished task remains, so it
    // offers to show the make once more.
    EXPECT_TRUE(program.shows("Nobody has shown a make yet"));
    EXPECT_TRUE(program.offers("Show your make"));
}

TEST_F(HomeworkSectionTest, TellsWhatTheReviewersSay)
{
    struct Case {
        int status;
        int firstLook;
        QString reason;
        QString text;
    };
    // The first number decides before the second: with 1 the homework is public even though the
    // second is 2, and with 3 it is refused even though the second is 3. With 2 the second number
    // chooses the text. A reason of spaces counts as none, and a real one is trimmed.
    const Case cases[]{
        {1, 2, "", "Your make is here for everyone to see."},
        {2, 0, "", "Your make is being reviewed. Then everyone can see it."},
        {2, 2, " ", "Your make wasn't accepted. Try other photos."},
        {2, 2, " No beads ", "Your make wasn't accepted: No beads"},
        {2, 3, "", "Someone still has to look at these photos."},
        {3, 3, "", "Your make wasn't accepted. Try other photos."},
    };
    auto &homework = submit(ana);
    HomeworkProgram program(server, ana);
    for (const auto &[status, firstLook, reason, text] : cases) {
        // Each round changes the homework on the server and shows the section again, which has to
        // load it anew to see the change.
        homework.submission["status"] = status;
        homework.submission["ai_review_status"] = firstLook;
        homework.submission["ai_review_reason"] = reason;
        program.showSection(artworkId);
        EXPECT_TRUE(program.shows(text)) << status << firstLook;
    }
}

TEST_F(HomeworkSectionTest, OffersEverybodyWhatHeMayDo)
{
    submit(ana, "by ana");
    struct Case {
        const Account &user;
        QStringList actions;
    };
    const QString poster = "Make a poster", compare = "Compare with the pattern", pick = "Make it one of your picks",
                  edit = "Change your make", remove = "Delete this make";
    // Both the author of the pattern and the maker may delete, but only the first may pick and
    // only the second may change. Somebody else gets the two actions that alter nothing.
    const Case cases[]{
        {mei, {poster, compare, pick, remove}},
        {ana, {poster, compare, edit, remove}},
        {server.accounts.add("eve", "x"), {poster, compare}},
    };
    for (const auto &[user, actions] : cases) {
        HomeworkProgram program(server, user);
        QString posterOf;
        program.shared<ArtworkActions>().provide(
            "sharePoster", [&](const ArtworkSummary &artwork) { posterOf = artwork.previewUrl.value_or(""); });
        program.showSection(artworkId);
        program.press("ana");
        program.answer("More actions");
        // Waits until the menu is open. The words are read at once below, and an action would seem
        // to be missing if they were read too early.
        ASSERT_TRUE(program.offers(poster));
        for (const QString &action : {poster, compare, pick, edit, remove})
            EXPECT_EQ(program.words().contains(action), actions.contains(action))
                << user.username.toStdString() << action.toStdString();
        program.answer(poster);
        // Submitting again is a way to get at Ana's homework on the server, whose cover the poster
        // has to show.
        EXPECT_EQ(posterOf, submit(ana, "by ana").submission["cover_url"].toString());
    }
}

TEST_F(HomeworkSectionTest, StartsWithTheFirstOfSeveralPhotos)
{
    // Taken as a copy before the next submission, which then carries the same photo three times.
    const QJsonObject photo = submit(ana).submission["images"][0].toObject();
    server.homeworks.submit(ana, artworkId, {{"images", QJsonArray{photo, photo, photo}}});
    HomeworkProgram program(server, mei);
    program.showSection(artworkId);
    program.press("ana");
    EXPECT_TRUE(program.shows("1/3"));
}

TEST_F(HomeworkSectionTest, TellsTheTruthAboutLikesAndPicks)
{
    submitByOthers(1);
    const QString path = "/api/homework/" + QString::number(server.homeworks.homeworks.first().id());
    HomeworkProgram program(server, mei);
    program.showSection(artworkId);
    program.press("Like");
    EXPECT_TRUE(program.shows("1"));
    // The number in the program may change before the server has answered, so the server is asked
    // separately.
    EXPECT_TRUE(QTest::qWaitFor([&] { return server.homeworks.homeworks.first().likes.size() == 1; }));
    // Taking back the like is refused. The user is told, and the server still holds the one like.
    server.disturb(path + "/like", {.code = 500});
    program.press("1"); // its author
    program.answer("Like");
    EXPECT_EQ(program.toast(), "The server has a problem. Please try again later.");
    EXPECT_EQ(server.homeworks.homeworks.first().likes.size(), 1);
    // This time the server does remove the like and only its answer is lost, so putting the like
    // back in the program would be wrong.
    server.disturb(path + "/like", {.losesAnswer = true});
    program.answer("Like");
    EXPECT_TRUE(QTest::qWaitFor([&] { return server.homeworks.homeworks.first().likes.isEmpty(); }));
    // Leaves time for a late correction that would wrongly bring the like back. Only then is the
    // sheet read.
    QTest::qWait(200);
    EXPECT_FALSE(isLiked(program)) << "it arrived all the same";

    const auto pick = [&] {
        program.answer("More actions");
        program.answer("Make it one of your picks");
        return program.toast();
    };
    // Three attempts follow: the connection breaks, the server refuses with a code that has a text
    // of its own, and the last one is not disturbed.
    server.disturb(path + "/feature", {.disconnects = true});
    EXPECT_EQ(pick(), "The server can't be reached. Check your connection and try again.");
    server.disturb(path + "/feature", {.code = 60314});
    EXPECT_EQ(pick(), "You can't pick any more. Remove another pick first.");
    // Neither of the two failures may leave the badge behind.
    EXPECT_FALSE(program.words().contains("Author's pick"));
    EXPECT_EQ(pick(), "It's one of your picks now");
    EXPECT_TRUE(program.shows("Author's pick"));
}

TEST_F(HomeworkSectionTest, ComesBackToTheSheetAfterAChange)
{
    submit(ana, "Hot!");
    HomeworkProgram program(server, ana);
    program.showSection(artworkId);
    program.press("ana");
    program.answer("More actions");
    program.answer("Change your make");
    // The form gets the author and the title of the work by its route. No task is named, since Ana
    // has none on this device.
    EXPECT_TRUE(program.comesTo(QString("/artworks/%1/homework?author=mei&title=Tabby").arg(artworkId)));
    program.shared<Router>().back();
    // Going back has to open the sheet again by itself; without this wait its words could be
    // looked for too early.
    EXPECT_TRUE(QTest::qWaitFor([&] { return !program.controlsInLayers().isEmpty(); }));
    EXPECT_TRUE(program.shows("Hot!"));
}

TEST_F(HomeworkSectionTest, SavesAComparisonWithThePattern)
{
    submit(ana);
    // The photo of the homework has the same address as the pattern, so these bytes, which are no
    // picture, spoil both sides of the comparison at once.
    const QByteArray picture = std::exchange(server.artworks.works.last().picture, "nothing");
    HomeworkProgram program(server, mei);
    program.showSection(artworkId);
    program.press("ana");
    program.answer("More actions");
    program.answer("Compare with the pattern");
    const QTemporaryDir folder;
    const QString file = folder.filePath("comparison.png");
    program.shared<FileDialogs>().answerer = [&](const FileQuestion &) { return QStringList(file); };
    ASSERT_TRUE(program.shows("Try again"));
    EXPECT_TRUE(program.shows("The pattern")) << "the rest of the card stays";
    // Half a comparison must not leave the program, so saving and sharing appear only once both
    // pictures are there.
    EXPECT_TRUE(program.controlsNamed("Save").isEmpty());
    EXPECT_TRUE(program.controlsNamed("Share").isEmpty());
    // The real picture is put back, and each side then has to be tried again on its own.
    server.artworks.works.last().picture = picture;
    program.press("Try again");
    program.press("Try again"); // both sides show the same picture
    program.press("Share");
    EXPECT_TRUE(program.shows("Your poster is ready to print or to send."));
    EXPECT_EQ(QImage(file).size(), QSize(1080, 1440));
    program.press("OK");
    program.press("Save");
    EXPECT_TRUE(program.hides("Made of beads"));
    EXPECT_TRUE(program.shows("Your poster is ready to print or to send."));
}

TEST_F(HomeworkSectionTest, LikesForWhoSignsInOnlyNow)
{
    submit(ana, "Hot!");
    HomeworkProgram program(server, mei);
    await(program.shared<AuthNotifier>().logout());
    program.showSection(artworkId);
    // Pressed while signed out. The wish has to be kept during the signing in and carried out
    // afterwards, without a second press, for the account that signed in.
    program.press("Like");
    signInWhenAsked(program, mei);
    EXPECT_TRUE(QTest::qWaitFor([&] { return server.homeworks.homeworks.first().likes == QSet{mei.uuid()}; }));
}

TEST_F(HomeworkSectionTest, MakesRoomForOtherPagesAndComesBack)
{
    // Mei has liked it before, but the program is signed out and can't know that yet.
    submit(ana, "Hot!").likes.insert(mei.uuid());
    server.comments.add(ana, artworkId, "Lovely cat");
    HomeworkProgram program(server, mei);
    await(program.shared<AuthNotifier>().logout());
    program.showSection(artworkId);
    program.press("ana");
    ASSERT_TRUE(program.shows("Lovely cat"));
    // This press asks for an account first. Once Mei is signed in, it must not be taken as a wish
    // to remove the like she gave earlier.
    program.answer("Like");
    program.answer("Sign in");
    Router &router = program.shared<Router>();
    ASSERT_TRUE(QTest::qWaitFor([&] { return router.pages()->depth() > 0; }));
    EXPECT_TRUE(program.hides("Lovely cat")) << "else the sheet would cover the page to sign in";
    await(program.shared<AuthNotifier>().login(mei.username, mei.password));
    router.back(true);
    ASSERT_TRUE(program.shows("Lovely cat"));
    EXPECT_TRUE(QTest::qWaitFor([&] { return isLiked(program); })) << "by Mei, long ago";

    program.answer("View all");
    ASSERT_TRUE(program.shows("Comments 1"));
    // Now two layers are open, the sheet and the comments above it. Both have to make room for the
    // page and come back in the same order.
    program.answer("Open homepage"); // of Ana
    ASSERT_TRUE(QTest::qWaitFor([&] { return router.pages()->depth() > 0; }));
    EXPECT_TRUE(program.hides("Lovely cat"));
    router.back();
    EXPECT_TRUE(program.shows("Comments 1")) << "above the sheet, as before";
    program.answer("Close");
    // Closing the comments uncovers the sheet beneath, which shows that it was brought back too
    // and not replaced by them.
    EXPECT_TRUE(program.hides("Comments 1"));
    EXPECT_TRUE(program.shows("Lovely cat"));
}
