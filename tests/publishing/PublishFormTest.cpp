#include "publishing/PublishingProgram.h"

#include "components/files/FileDialogs.h"
#include "forum/messages/Notifications.h"
#include "publishing/sending/Publisher.h"

namespace {

const QString publishing = "/api/artwork/publish";

class PublishFormTest : public testing::Test {
protected:
    const standin::Artworks::Work &onlyWork() const
    {
        // This is an EXPECT because ASSERT can't be used in a function that returns a value.
        // Calling the function is itself the check that nothing was published twice.
        EXPECT_EQ(server.artworks.works.size(), 1);
        return server.artworks.works.first();
    }

    /// The artwork is there then, but nobody can ask for it before this ends.
    void publishWithoutAnswer()
    {
        program.openForm();
        program.form();
        server.disturb(publishing, {.losesAnswer = true});
        // The way to look up the artwork is cut only when the request to publish arrives. The
        // form's own requests before that are still answered.
        server.arrived = [&](const Request &request) {
            if (request.path == publishing)
                server.disturb("/api/artwork/mine", {.times = 9, .disconnects = true});
        };
        program.press("Publish");
        // The publisher has to give up first. Lifting the disturbance earlier would let it find
        // the artwork and defeat the purpose of this helper.
        ASSERT_TRUE(QTest::qWaitFor([&] { return !program.form().sending->isRunning(); }));
        server.arrived = {};
        // Takes back what is left of the nine broken connections, so that later steps of a test
        // can find the artwork.
        server.disturb("/api/artwork/mine", {.times = 0});
    }

    /// The program asks whether the pattern shall go out as it is.
    void publishWithFindings()
    {
        PatternDocument document = program.stored();
        // A layer without any cells is enough for a finding. It must be stored before the form
        // opens, since the form works on the stored document.
        document.frames[0].layers += PatternLayer{.id = "empty"};
        program.store(document);
        program.openForm();
        program.form();
        program.press("Publish");
        ASSERT_TRUE(program.shows("1 layer is empty."));
    }

    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    // The program is built from the server and the account, so it has to be declared after both.
    PublishingProgram program{server, mei};
};

} // namespace

TEST_F(PublishFormTest, PublishesWhatTheUserHasWrittenAndKnowsTheArtworkThen)
{
    server.albums.add(mei, "Animals");
    program.openForm();
    PublishForm &form = program.form();
    // A title of blanks counts as none, and the form must refuse it before any request is sent.
    form.set("title", " ");
    program.press("Publish");
    EXPECT_TRUE(program.shows("Give your artwork a title"));
    EXPECT_TRUE(server.requestsTo(publishing).isEmpty());

    form.set("title", " Tabby ");
    form.set("userTags", QStringList{"cat", "dog", "复古8-bit"});
    program.press("#dog"); // takes it away
    // The price is entered as text and must reach the server as the number 5.
    form.set("downloadPrice", "5");
    form.set("allowRepost", false);
    QTemporaryDir folder;
    QImage photo(20, 20, QImage::Format_RGB32);
    photo.fill(Qt::red);
    ASSERT_TRUE(photo.save(folder.filePath("photo.png")));
    // Stands in for the dialog that asks for a file, and answers with the photo saved above.
    program.shared<FileDialogs>().answerer = [&](const FileQuestion &) {
        return QStringList(folder.filePath("photo.png"));
    };
    program.press("Add a photo");
    EXPECT_TRUE(program.shows("The new photos will be reviewed."));
    program.press("No album");
    program.answer("Animals");
    program.press("Publish");
    ASSERT_TRUE(program.shows("“Tabby” is with the reviewers now."));

    const auto &work = onlyWork();
    // The blanks around the title are gone, as is the tag that was pressed. Fields that were left
    // empty arrive as null and not as empty strings, and the switches nobody touched have their
    // defaults.
    const QJsonObject wanted{
        {"title", "Tabby"},    {"description", QJsonValue()}, {"user_tags", QJsonArray{"cat", "复古8-bit"}},
        {"download_price", 5}, {"allow_repost", false},       {"allow_download", true},
        {"is_original", true}, {"topic_id", QJsonValue()},    {"grid_cols", 8}};
    for (auto field = wanted.begin(); field != wanted.end(); ++field)
        EXPECT_EQ(work.summary[field.key()], field.value()) << field.key().toStdString();
    EXPECT_EQ(work.summary["real_photos"]["images"][0]["file_record_id"], 1);
    // The album is checked separately because it belongs to the list of albums and not to the
    // fields of the artwork.
    EXPECT_EQ(server.albums.albums.first().works, QList{work.id()});
    EXPECT_TRUE(program.words().contains("#" + QString::number(work.id())));
    EXPECT_EQ(program.stored().artworkId, work.id());
    EXPECT_EQ(program.stored().publishState, PublishState::reviewing);
    EXPECT_EQ(program.stored().publishedRevision, program.stored().revision) << "else nobody sees what changes later";
    program.press("Done");
    EXPECT_TRUE(program.comesTo("/home"));
}

TEST_F(PublishFormTest, NeverPublishesTwice)
{
    struct Case {
        const char *what;
        Disturbance disturbance;
        /// Whether the first press succeeds.
        bool isEnough;
    };
    // In the first three cases the server has created the artwork, and the form has to find that
    // out by itself. In the last two nothing was created, so the user presses again, and that
    // second attempt must succeed.
    const Case cases[]{
        {"the answer is lost", {.losesAnswer = true}, true},
        {"the server says that it has failed", {.status = 502, .body = "<html>"}, true},
        {"there is no id in the answer", {.change = [](QJsonObject &data) { data = {}; }}, true},
        {"nothing arrived", {.disconnects = true}, false},
        {"the server refuses", {.code = 400}, false},
    };
    for (const auto &[what, disturbance, isEnough] : cases) {
        // The works of the round before would spoil the count of one. The new program below starts
        // without a publication as well.
        server.artworks.works.clear();
        PublishingProgram user(server, mei);
        server.disturb(publishing, disturbance);
        user.openForm();
        user.form().set("description", "Purrs");
        user.form().submit();
        // Two submits in a row stand for a double click. The second has to be ignored while the
        // first is running.
        user.form().submit(); // before anything has answered
        if (!isEnough) {
            EXPECT_TRUE(QTest::qWaitFor([&] { return !user.form().sending->isRunning(); }));
            EXPECT_TRUE(server.artworks.works.isEmpty()) << what;
            // A failed attempt must leave the form as the user has filled it, so that he needn't
            // write it again.
            EXPECT_EQ(user.form().values()["description"], "Purrs") << what;
            user.press("Publish");
        }
        EXPECT_TRUE(user.shows("Submitted")) << what;
        EXPECT_EQ(server.artworks.works.size(), 1) << what;
        EXPECT_EQ(user.stored().artworkId, server.artworks.works.first().id()) << what;
    }
}

TEST_F(PublishFormTest, FindsAnArtworkWhoseAnswerWasLostBeforeTheProgramEnded)
{
    publishWithoutAnswer();
    EXPECT_EQ(program.toast(), "The server can't be reached. Check your connection and try again.");
    // The document must not claim to be published as long as nobody knows whether it is.
    EXPECT_EQ(program.stored().publishState, PublishState::local);

    // Whatever the program remembers about the open publication has to survive the restart,
    // because the form finds the artwork afterwards without another press.
    program.restart();
    ASSERT_TRUE(await(program.shared<AuthNotifier>().login(mei.username, mei.password)));
    program.openForm();
    EXPECT_EQ(program.toast(), "This artwork is published and in review. You can update it afterwards.");
    EXPECT_EQ(program.stored().artworkId, onlyWork().id());
}

TEST_F(PublishFormTest, KnowsTheArtworkAlsoWhenThePageHasClosed)
{
    program.openForm();
    server.disturb(publishing, {.delay = std::chrono::milliseconds(300)});
    program.form();
    program.press("Publish");
    // Waits until the server has the request. Leaving sooner could cancel the publication before
    // it begins, which is another case.
    ASSERT_TRUE(QTest::qWaitFor([&] { return !server.requestsTo(publishing).isEmpty(); }));
    program.shared<Router>().back();
    ASSERT_TRUE(program.shows("Leave this page?"));
    program.answer("Leave");
    program.openForm(); // which waits for what is on its way
    EXPECT_EQ(program.toast(), "This artwork is published and in review. You can update it afterwards.");
    EXPECT_EQ(program.stored().artworkId, onlyWork().id());
}

TEST_F(PublishFormTest, KnowsTheArtworkAlsoWhenTheUserHasSignedOutMeanwhile)
{
    program.openForm();
    server.disturb(publishing, {.delay = std::chrono::milliseconds(300)});
    program.form();
    program.press("Publish");
    ASSERT_TRUE(QTest::qWaitFor([&] { return !server.requestsTo(publishing).isEmpty(); }));
    // The session ends while the request is on its way, so its answer comes when nobody is signed
    // in. The document must still be linked to the artwork once mei is back.
    await(program.shared<AuthNotifier>().logoutForNow());
    EXPECT_EQ(program.toast(), "You have been signed out. Please sign in again.");
    ASSERT_TRUE(await(program.shared<AuthNotifier>().login(mei.username, mei.password)));
    program.shared<Router>().back();
    program.answer("Leave");
    program.openForm();
    EXPECT_EQ(program.toast(), "This artwork is published and in review. You can update it afterwards.");
    EXPECT_EQ(program.stored().artworkId, onlyWork().id());
}

TEST_F(PublishFormTest, LeavesNothingToTheNextUser)
{
    program.openForm();
    // Written by mei and not sent. The form stays open while the user changes and must be emptied
    // for ana, both on the screen and in what is sent.
    program.form().set("description", "Purrs");
    const Account &ana = server.accounts.add("ana", "secret");
    await(program.shared<AuthNotifier>().logoutForNow());
    ASSERT_TRUE(await(program.shared<AuthNotifier>().login(ana.username, ana.password)));
    EXPECT_EQ(program.form().values()["description"], "");
    program.press("Publish");
    ASSERT_TRUE(program.shows("Submitted"));
    // A null shows that the description was never filled in under ana's name, so nothing of mei's
    // text went out.
    EXPECT_TRUE(onlyWork().summary["description"].isNull());
}

TEST_F(PublishFormTest, PublishesNothingUnderTheNameOfTheNextUser)
{
    publishWithFindings();
    const Account &ana = server.accounts.add("ana", "secret");
    // The question about the findings is still open while the user changes. An answer given now
    // belongs to a publication that mei began, so it must publish nothing under ana's name.
    await(program.shared<AuthNotifier>().logoutForNow());
    ASSERT_TRUE(await(program.shared<AuthNotifier>().login(ana.username, ana.password)));
    program.answer("Publish anyway");
    EXPECT_TRUE(QTest::qWaitFor([&] { return !program.form().sending->isRunning(); }));
    EXPECT_TRUE(server.artworks.works.isEmpty());
}

TEST_F(PublishFormTest, FindsAnArtworkThatAnotherUserOfTheComputerCouldNotSee)
{
    const qint64 id = server.artworks.add(mei, "Tabby", {"r.", ".r"}).id();
    server.artworks.works.first().summary["status"] = 2; // private
    PatternDocument document = program.stored();
    // The document is linked by hand, as if mei had published it on this computer earlier.
    document.artworkId = id;
    document.publishState = PublishState::published;
    program.store(document);

    const Account &ana = server.accounts.add("ana", "secret");
    await(program.shared<AuthNotifier>().logout());
    ASSERT_TRUE(await(program.shared<AuthNotifier>().login(ana.username, ana.password)));
    program.open("/artworks/" + QString::number(id));
    // To ana a private artwork looks like a deleted one. That must not make the program cut the
    // link in the document, which mei still needs.
    ASSERT_TRUE(program.shows("This artwork isn't there any more."));
    await(program.shared<AuthNotifier>().logout());
    ASSERT_TRUE(await(program.shared<AuthNotifier>().login(mei.username, mei.password)));
    program.openForm();
    EXPECT_TRUE(program.form().isUpdate()) << "else it would be published twice";
}

TEST_F(PublishFormTest, TellsAtOnceThatAnArtworkIsAnotherUsers)
{
    PatternDocument document = program.stored();
    // The document points to a work of ana while mei is signed in. The form has to say so on
    // opening and offer no button that could only fail.
    document.artworkId = server.artworks.add(server.accounts.add("ana", "secret"), "Tabby", {"r.", ".r"}).id();
    document.publishState = PublishState::published;
    program.store(document);
    program.openForm();
    EXPECT_TRUE(program.shows("Only its author can change this artwork."));
    EXPECT_TRUE(program.controlsNamed("Update").isEmpty());
}

TEST_F(PublishFormTest, ChangesAnArtworkOnlyOnceItIsKnown)
{
    auto &work = server.artworks.add(mei, "Tabby", {"r.", ".r"});
    // These fields have values that differ from those of an untouched form. If the form were sent
    // before the artwork is loaded, they would be overwritten.
    const QJsonObject before{{"user_tags", QJsonArray{"cat"}},
                             {"source_url", "https://a.com"},
                             {"download_price", 7},
                             {"allow_coloring", 0},
                             {"description", "Purrs"}};
    for (auto field = before.begin(); field != before.end(); ++field)
        work.summary[field.key()] = field.value();
    PatternDocument document = program.stored();
    document.artworkId = work.id();
    document.publishState = PublishState::published;
    program.store(document);

    const QString path = "/api/artwork/" + QString::number(work.id());
    // The first load fails. The form must offer a retry and not appear with empty fields.
    server.disturb(path, {.code = 500});
    program.openForm();
    program.press("Try again");
    PublishForm &form = program.form();
    EXPECT_EQ(form.values()["title"], "Tabby");
    // Clearing the description is a change, so an empty string has to be sent. On a first
    // publication an empty field is sent as null.
    form.set("description", "");
    // The answer to the update carries no data and so no state. The document keeps the one it had.
    server.disturb(path, {.change = [](QJsonObject &data) { data = {}; }});
    program.press("Update");
    EXPECT_EQ(program.toast(), "Your artwork is updated");
    EXPECT_EQ(program.stored().publishState, PublishState::published) << "nobody has told of a review";
    EXPECT_FALSE(server.requestsTo(path).last().json().contains("real_photos")) << "nobody has touched them";
    EXPECT_TRUE(program.comesTo("/home"));
    // The work starts with version 1, so 2 means that it was changed once.
    EXPECT_EQ(onlyWork().version(), 2);
    for (const char *kept : {"user_tags", "source_url", "download_price"})
        EXPECT_EQ(onlyWork().summary[kept], before[kept]) << kept;
    // Checked apart from the kept fields because its form changes: the number 0 comes back as
    // false, which a comparison of JSON values would call different.
    EXPECT_EQ(onlyWork().summary["allow_coloring"], false);
    EXPECT_EQ(onlyWork().summary["description"], "");
    EXPECT_EQ(program.stored().publishedRevision, program.stored().revision);
}

TEST_F(PublishFormTest, ForgetsAlbumsThatAreDeletedMeanwhile)
{
    const qint64 id = server.artworks.add(mei, "Tabby", {"r.", ".r"}).id();
    const qint64 pets = server.albums.add(mei, "Pets", {id}).id;
    const qint64 animals = server.albums.add(mei, "Animals").id;
    PatternDocument document = program.stored();
    document.artworkId = id;
    document.publishState = PublishState::published;
    program.store(document);
    program.openForm();
    // Moves the artwork from Pets to Animals in the form, without saving. Both the album it is in
    // and the one chosen are then removed.
    program.press("Pets");
    program.answer("Animals");
    EXPECT_TRUE(program.offers("Animals"));
    for (const qint64 album : {pets, animals})
        await(program.shared<Albums>().remove(album));
    EXPECT_TRUE(program.offers("No album"));
    // With both albums gone, "No album" is also the state on the server, so the form has no change
    // left that could be lost.
    EXPECT_EQ(program.form().loss(), "") << "there is nothing to save";
    program.press("Update");
    EXPECT_EQ(program.toast(), "Your artwork is updated") << "and the server does not look for them";
}

TEST_F(PublishFormTest, PublishesAnewWhatWasDeletedMeanwhile)
{
    const qint64 id = server.artworks.add(mei, "Tabby", {"r.", ".r"}).id();
    PatternDocument document = program.stored();
    document.artworkId = id;
    document.publishState = PublishState::published;
    program.store(document);
    program.openForm();
    program.form().set("description", "Purrs");
    // The artwork disappears after the form has loaded it, so the form still believes in an
    // update. The failed update has to turn it into one that publishes, with the text kept.
    server.artworks.works.clear();
    program.press("Update");
    program.press("Publish");
    ASSERT_TRUE(program.shows("Submitted"));
    EXPECT_EQ(onlyWork().summary["description"], "Purrs");
    // The document must follow to the new artwork and drop the id of the deleted one.
    EXPECT_EQ(program.stored().artworkId, onlyWork().id());
}

TEST_F(PublishFormTest, OpensFromTheMenusOfTheLibraryAndTheEditor)
{
    // Both menus have to lead to the form of the same pattern, once from the list of projects and
    // once from its open editor.
    program.open("/projects");
    program.press("More actions");
    program.answer("Publish the pattern");
    program.form();
    program.open("/editor/doc/cat");
    program.press("Menu");
    program.answer("Publish the pattern");
    program.form();
}

TEST_F(PublishFormTest, ChecksThePatternBeforeOthersSeeIt)
{
    publishWithFindings();
    program.answer("Go back");
    // Going back ends the attempt without a request. The next press has to ask again, since the
    // empty layer is still there.
    EXPECT_TRUE(QTest::qWaitFor([&] { return !program.form().sending->isRunning(); }));
    EXPECT_TRUE(server.artworks.works.isEmpty());
    program.press("Publish");
    program.answer("Publish anyway");
    EXPECT_TRUE(program.shows("Submitted"));
}

TEST_F(PublishFormTest, TwoProgramsOnOneProfilePublishOnce)
{
    // The second program uses the same profile and thus the same stored documents, as if the user
    // had started it twice.
    TestProgram other(program.profile());
    ASSERT_TRUE(await(other.shared<AuthNotifier>().login(mei.username, mei.password)));
    program.openForm();
    program.form();
    // The other form opens while the pattern is still unpublished. It goes on believing so, and
    // that is what the last press below relies on.
    other.open("/publish/cat");
    ASSERT_TRUE(other.offers("Publish"));
    server.disturb(publishing, {.delay = std::chrono::milliseconds(300)});
    program.press("Publish");
    ASSERT_TRUE(QTest::qWaitFor([&] { return !server.requestsTo(publishing).isEmpty(); }));
    // The first program's request is on its way, so the second one must be held back although it
    // has sent nothing itself.
    other.press("Publish");
    EXPECT_EQ(other.toast(), "It's being published already. Wait a moment.");
    ASSERT_TRUE(program.shows("Submitted"));
    // The publication is over, but this form was opened before it. It has to notice the artwork in
    // the stored document and not publish a second one.
    other.press("Publish");
    EXPECT_EQ(other.toast(), "This pattern has been published meanwhile. Open this page again to update it.");
    onlyWork();
}

TEST_F(PublishFormTest, LeavesTheUnansweredPublicationOfAnotherUserAlone)
{
    publishWithoutAnswer();
    const qint64 id = onlyWork().id();

    const Account &ana = server.accounts.add("ana", "secret");
    // Ana has an artwork of her own that could be taken for the one being looked for. Linking it
    // to the document would hide mei's.
    server.artworks.add(ana, "Cat", {"rrrrrrrr", "", "", "", "", "", "", ""});
    await(program.shared<AuthNotifier>().logout());
    ASSERT_TRUE(await(program.shared<AuthNotifier>().login(ana.username, ana.password)));
    await(program.shared<Publisher>().settle("cat"));
    // Settling under ana's name must neither link anything nor discard the open question, because
    // mei's sign-in has to answer it below.
    EXPECT_EQ(program.stored().artworkId, std::nullopt);
    await(program.shared<AuthNotifier>().logout());
    ASSERT_TRUE(await(program.shared<AuthNotifier>().login(mei.username, mei.password)));
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.stored().artworkId == id; })) << "without opening any page";
}

TEST_F(PublishFormTest, HearsOfTheEndOfTheReview)
{
    program.openForm();
    program.form();
    program.press("Publish");
    ASSERT_TRUE(program.shows("Submitted"));
    // The server alone knows of the approval at first. Counting the unread notifications is what
    // makes the program hear of it and change the stored state.
    server.artworks.approve(onlyWork().id());
    await(program.shared<Notifications>().countUnread()); // as when the user comes back to the program
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.stored().publishState == PublishState::published; }));
}

TEST_F(PublishFormTest, TakesWhatWasWrittenSinceALostAnswer)
{
    publishWithoutAnswer();
    program.form().set("description", "Purrs");
    // The artwork exists already, with an empty description. This press has to find it and bring
    // it up to date, and onlyWork() fails if a second one was created.
    program.press("Publish");
    EXPECT_TRUE(program.shows("Submitted"));
    EXPECT_EQ(onlyWork().summary["description"], "Purrs");
}
