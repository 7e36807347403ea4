/*
 * Takes the form for handing in photos of a finished work through sending, changing and
 * interruptions. The tests open it by its route, add photos, press its buttons and then compare
 * the submission and the requests that reached the server. What runs through them is that chosen
 * photos survive errors, an expired session and signing in, that nothing is uploaded twice, and
 * that a homework already on the server isn't lost or overwritten unseen.
 */
#include "artwork/homework/HomeworkProgram.h"

#include "artwork/homework/FinishedPieces.h"
#include "artwork/homework/HomeworkForm.h"

namespace {

class HomeworkFormTest : public testing::Test {
protected:
    void openForm(const QString &query = {}) { program.open(QString("/artworks/%1/homework").arg(artworkId) + query); }
    /// The user has finished a task of the work.
    void finishTask()
    {
        // The plus turns the lambda into a plain function pointer. That works only without
        // captures, which is why the id of the work is passed along as an argument.
        await(program.shared<FinishedPieces>().change(
            +[](Connection &connection, qint64 artworkId) {
                connection.execute(
                    "INSERT INTO bead_tasks (id, status, source_artwork_cloud_id, brand_key, brand_name,"
                    " total_beads, work_seconds, source_snapshot_at, width, height, created_at,"
                    " updated_at) VALUES ('task', 'done', ?, 'mard', ' MARD ', 480, 3690, 0, 1, 1, 0, 0)",
                    {artworkId});
            },
            artworkId));
    }
    const QJsonObject &submission() const
    {
        // Call this only once a homework has reached the server: the expectation doesn't stop a
        // test, and first() needs a list that isn't empty.
        EXPECT_EQ(server.homeworks.homeworks.size(), 1);
        return server.homeworks.homeworks.first().submission;
    }

    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const Account &ana = server.accounts.add("ana", "secret");
    const qint64 artworkId = server.artworks.add(mei, "Tabby", {"r.", ".r"}).id();
    // This address and the next are built from artworkId, so they have to be declared after it.
    const QString submitting = QString("/api/artwork/%1/homeworks").arg(artworkId);
    const QString own = QString("/api/artwork/%1/homework/me").arg(artworkId);
    HomeworkProgram program{server, ana};
};

} // namespace

TEST_F(HomeworkFormTest, HandsInPhotosWithWhatTheTaskKnows)
{
    finishTask();
    openForm("?title=Tabby&author=mei&taskId=task");
    // 3690 seconds are 61.5 minutes, which are shown as 62, that is 1h 2m.
    EXPECT_TRUE(program.shows("1h 2m of work"));
    program.press("Show it");
    EXPECT_TRUE(program.shows("Add a photo of what you've made first"));
    // Twelve are offered, but a homework takes nine; the rest is dropped.
    program.addPhotos(12);
    ASSERT_TRUE(program.shows("9/9"));

    // Only the submission fails, after the photos were uploaded. The second press has to reuse
    // these uploads, so there are 9 upload requests in the end and not 18.
    server.disturb(submitting, {.code = 500});
    program.press("Show it");
    EXPECT_EQ(program.toast(), "The server has a problem. Please try again later.");
    EXPECT_TRUE(program.shows("9/9"));
    program.press("Show it");
    EXPECT_EQ(program.toast(), "Your make is here for everyone to see");
    EXPECT_TRUE(program.comesTo("/home"));
    EXPECT_EQ(server.requestsTo("/api/upload").size(), 9) << "none is sent twice";
    // The values come from the row written by finishTask(). The name " MARD " has lost its spaces,
    // and the content is sent even though it is empty.
    const QJsonObject wanted{{"task_id", "task"},   {"spent_seconds", 3690}, {"total_beads", 480},
                             {"brand_key", "mard"}, {"brand_name", "MARD"},  {"content", ""}};
    for (auto field = wanted.begin(); field != wanted.end(); ++field)
        EXPECT_EQ(submission()[field.key()], field.value()) << field.key().toStdString();
    // The ninth photo carries the ninth upload record, so the order of the photos is kept.
    EXPECT_EQ(submission()["images"][8]["file_record_id"], 9);
}

TEST_F(HomeworkFormTest, IsNotSentWithoutAPhotoThatCanBeRead)
{
    openForm();
    ASSERT_TRUE(program.offers("Show it"));
    QTemporaryDir folder;
    QFile file(folder.filePath("photo.png"));
    // The file consists of zeros, so it is no picture, but its size keeps the reading busy while
    // submit() is called.
    ASSERT_TRUE(file.open(QIODevice::WriteOnly) && file.resize(40'000'000)); // takes a while to read
    program.shared<FileDialogs>().answerer = [&](const FileQuestion &) { return QStringList(file.fileName()); };
    HomeworkForm *form = nullptr;
    // Climbs from the button through its parents until one of them has the form among its
    // children, since the form is no visible item that could be found by its words.
    for (auto *item = program.control("Add a photo"); item && !form; item = item->parentItem())
        form = item->findChild<HomeworkForm *>();
    ASSERT_TRUE(form);
    form->property("photos").value<PhotoList *>()->add();
    // Called directly, without waiting for the photo to be read. Sending has to wait for it: first
    // comes the toast about the unreadable picture, then the one about the missing photo, and no
    // request leaves.
    form->submit();
    EXPECT_EQ(program.toast(), "This picture can't be opened. Choose another one.");
    EXPECT_EQ(program.toast(), "Add a photo of what you've made first");
    EXPECT_TRUE(server.requestsTo(submitting).isEmpty());
}

TEST_F(HomeworkFormTest, GoesOnWithWhatIsThereAlready)
{
    const QJsonObject photo{{"url", server.address() + "/a.png"}, {"width", 30}, {"height", 20}, {"file_record_id", 4}};
    server.homeworks.submit(ana, artworkId, {{"images", QJsonArray{photo}}, {"content", "Hot!"}, {"total_beads", 9}});
    // The question whether the user has a homework already fails once. Until it is answered, the
    // form must not offer to send a new one.
    server.disturb(own, {.code = 500});
    openForm();
    EXPECT_TRUE(program.offers("Try again"));
    EXPECT_FALSE(program.words().contains("Show it")) << "the photos that are there would be lost";
    program.press("Try again");
    ASSERT_TRUE(program.shows("Change your make"));
    EXPECT_TRUE(program.shows("9 beads"));
    program.addPhotos(1);
    ASSERT_TRUE(program.shows("2/9"));
    program.press("Save");
    EXPECT_EQ(program.toast(), "Your make is updated");
    // The old photo goes back with all its fields, including its record, so the new one is the
    // only upload. Text and number of beads are kept as well.
    EXPECT_EQ(submission()["images"][0], photo);
    EXPECT_EQ(submission()["images"].toArray().size(), 2);
    EXPECT_EQ(submission()["content"], "Hot!");
    EXPECT_EQ(submission()["total_beads"], 9);
    EXPECT_EQ(server.requestsTo("/api/upload").size(), 1);
}

TEST_F(HomeworkFormTest, LosesNothingWhenTheUserPressesBack)
{
    openForm();
    program.addPhotos(2);
    ASSERT_TRUE(program.shows("2/9"));
    program.press("Back");
    ASSERT_TRUE(program.shows("Leave this page?"));
    program.answer("Cancel");
    EXPECT_TRUE(program.shows("2/9"));
    // From now on the server holds new homeworks back for review, which changes the toast but not
    // the way home.
    server.homeworks.areReviewed = true;
    program.press("Show it");
    EXPECT_EQ(program.toast(), "Your make is being reviewed. Then everyone can see it.");
    EXPECT_TRUE(program.comesTo("/home"));
}

TEST_F(HomeworkFormTest, AsksForAnAccountBeforeAnythingIsChosen)
{
    // The form needs an account, so a signed-out user is asked right away, before any photo could
    // be chosen in vain.
    await(program.shared<AuthNotifier>().logout());
    openForm();
    ASSERT_TRUE(program.shows("Sign in to show what you've made."));
    EXPECT_FALSE(program.words().contains("Show it"));
    program.answer("Cancel");
    EXPECT_TRUE(program.comesTo("/home"));
}

TEST_F(HomeworkFormTest, KeepsWhatIsChosenWhenTheSessionEnds)
{
    openForm();
    program.addPhotos(2);
    ASSERT_TRUE(program.shows("2/9"));
    server.accounts.expireSessions();
    program.press("Show it");
    // Sending fails because the server has ended the session. The test goes on once the program
    // has noticed it, then clears what lies over the form and signs in as the same user.
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.shared<AuthNotifier>().state().sessionExpired; }));
    program.closeLayers();
    ASSERT_TRUE(await(program.shared<AuthNotifier>().login(ana.username, ana.password)));
    EXPECT_TRUE(program.shows("2/9"));
    program.press("Show it");
    EXPECT_TRUE(program.comesTo("/home"));
    EXPECT_EQ(submission()["images"].toArray().size(), 2);
    EXPECT_TRUE(server.requestsTo("/files/uploads/1").isEmpty()) << "what is here already is shown";
}

TEST_F(HomeworkFormTest, DoesNotPutThePhotosOfOneUserInThePlaceOfAnothers)
{
    const QJsonObject photo{{"url", server.address() + "/mei.png"}};
    // Mei's homework is there before Ana chooses a photo for the same work.
    server.homeworks.submit(mei, artworkId, {{"images", QJsonArray{photo}}, {"content", "Mei's"}});
    openForm();
    program.addPhotos(1);
    ASSERT_TRUE(program.shows("1/9"));
    // Another account takes over while the form is open. It has to turn to Mei's own homework and
    // drop Ana's photo, and nothing may be sent by the change itself.
    ASSERT_TRUE(await(program.shared<AuthNotifier>().login(mei.username, mei.password)));
    EXPECT_TRUE(program.shows("Change your make"));
    EXPECT_EQ(submission()["content"], "Mei's");
    EXPECT_EQ(submission()["images"][0]["url"], photo["url"]);
}

TEST_F(HomeworkFormTest, KeepsThePhotosOfAGuestWhoSignsIn)
{
    // Mei's homework has no photos, so the single one at the end can only be the one chosen as a
    // guest.
    server.homeworks.submit(mei, artworkId, {{"images", QJsonArray{}}, {"content", "Mei's"}});
    AuthNotifier &auth = program.shared<AuthNotifier>();
    await(auth.logout());
    ASSERT_TRUE(await(auth.loginAsGuest()));
    openForm();
    program.addPhotos(1);
    ASSERT_TRUE(program.shows("1/9"));
    // Unlike the change from one account to another, signing in from a guest account keeps the
    // chosen photos. They join the homework that the account has already, whose text stays.
    ASSERT_TRUE(await(auth.login(mei.username, mei.password)));
    EXPECT_TRUE(program.shows("Change your make")) << "the account has one already";
    EXPECT_TRUE(program.shows("1/9"));
    program.press("Save");
    EXPECT_TRUE(program.comesTo("/home"));
    EXPECT_EQ(submission()["content"], "Mei's");
    EXPECT_EQ(submission()["images"].toArray().size(), 1);
}
