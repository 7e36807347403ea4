/*
 * Tests that a pattern is published once and tied to the right artwork, even if the connection,
 * the answer or the program's own note fails. The form sends the pattern; when the outcome is
 * unclear, the program looks for the artwork on the server before it sends again. What it has
 * learned ends up in the stored document as artwork id and publish state, which the tests compare
 * with the server's works, newest first. The last two tests change the server's side and check
 * that the document follows.
 */
#include "core/settings/Preferences.h"
#include "forum/messages/Notifications.h"
#include "publishing/PublishingProgram.h"

TEST(Publisher, TakesNoOtherWorkForTheOneThatNeverArrived)
{
    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    PublishingProgram program(server, mei);
    program.openForm();
    program.form();
    // The connection breaks, so no work of this program is on the server, only a try whose outcome
    // it can't know.
    server.disturb("/api/artwork/publish", {.disconnects = true});
    program.press("Publish");
    // The try has to be over before the other work appears, else the two could mix.
    ASSERT_TRUE(QTest::qWaitFor([&] { return !program.form().sending->isRunning(); }));
    // From another computer, with the same title and of the same size.
    const QByteArray other = server.artworks.add(mei, "Cat", {"rrrrrrrr", "", "", "", "", "", "", ""}).project;

    program.press("Publish");
    EXPECT_TRUE(program.shows("Submitted"));
    ASSERT_EQ(server.artworks.works.size(), 2);
    // The other work looks the same by title and size but has another content. Taking it for the
    // lost one would tie this pattern to it and overwrite it later.
    EXPECT_EQ(server.artworks.works.last().project, other) << "it would be lost";
    EXPECT_EQ(program.stored().artworkId, server.artworks.works.first().id());
}

TEST(Publisher, SendsNothingAgainBeforeItKnowsWhatHasArrived)
{
    // Three answers by which the server fails to hand out the project of a work. None of them
    // proves that the work isn't there.
    const Disturbance withoutProject[]{
        {.code = 404},
        {.code = 60301},
        {.change = [](QJsonObject &data) { data["file_url"] = ""; }},
    };
    for (const Disturbance &disturbance : withoutProject) {
        StandInServer server;
        PublishingProgram program(server, server.accounts.add("mei", "secret"));
        program.openForm();
        program.form();
        // The work does arrive, but the program isn't told.
        server.disturb("/api/artwork/publish", {.losesAnswer = true});
        int looks = 2;
        server.chance = [&](const Request &request) {
            // Only requests for a project count down, since the path is checked first. The first
            // two get the disturbance, the third is answered properly.
            return request.path.endsWith("/import") && looks-- > 0 ? disturbance : Disturbance();
        };
        program.press("Publish");
        program.toast();
        // Takes the size of the grid out of the server's entry, so that the entry alone can't
        // settle whether it is this pattern.
        for (const char *readFromProject : {"grid_cols", "grid_rows"})
            server.artworks.works.first().summary.remove(QLatin1String(readFromProject));
        program.press("Publish");
        EXPECT_EQ(program.toast(),
                  "We don't know yet whether this pattern has been published, so it wasn't sent again. "
                  "Try again in a few minutes.");
        program.press("Publish");
        EXPECT_TRUE(program.shows("Submitted"));
        // The third press recognised the work from the first one and sent no second.
        ASSERT_EQ(server.artworks.works.size(), 1);
        EXPECT_EQ(program.stored().artworkId, server.artworks.works.first().id());
    }
}

TEST(Publisher, LooksForAnArtworkUntilItKnowsItsId)
{
    StandInServer server;
    PublishingProgram program(server, server.accounts.add("mei", "secret"));
    program.openForm();
    program.form();
    // The server accepts the work, but its answer is emptied and so gives no id.
    server.disturb("/api/artwork/publish", {.change = [](QJsonObject &data) { data = {}; }});
    // Every look at a project fails as well, so the id stays unknown although the work is
    // published.
    server.chance = [](const Request &request) { return Disturbance{.disconnects = request.path.endsWith("/import")}; };
    program.press("Publish");
    ASSERT_TRUE(program.shows("Submitted"));
    EXPECT_EQ(program.stored().artworkId, std::nullopt);
    server.chance = {};
    // Opening the form looks again, now that the server answers, and fills in the missing id.
    program.openForm();
    EXPECT_EQ(program.toast(), "This artwork is published and in review. You can update it afterwards.");
    EXPECT_EQ(program.stored().artworkId, server.artworks.works.first().id());
}

TEST(Publisher, SendsNothingTwiceBecauseItsNoteIsDamaged)
{
    StandInServer server;
    PublishingProgram program(server, server.accounts.add("mei", "secret"));
    program.openForm();
    program.form();
    server.disturb("/api/artwork/publish", {.losesAnswer = true});
    // Keeps the program from finding its work right after the lost answer, so that its note is
    // still there to be damaged.
    server.chance = [](const Request &request) { return Disturbance{.disconnects = request.path.endsWith("/import")}; };
    program.press("Publish");
    program.toast();
    server.chance = {};
    Preferences &preferences = program.shared<Preferences>();
    for (const QString &key : preferences.file()->read().keys()) {
        // Leaves text that breaks off in the middle and can't be read as JSON. The program then
        // has to find out from the server alone whether the pattern has arrived.
        if (key.startsWith("unanswered_publication_"))
            preferences.storeOrThrow(key, "{\"picture");
    }
    program.press("Publish");
    EXPECT_TRUE(program.shows("Submitted"));
    ASSERT_EQ(server.artworks.works.size(), 1);
    EXPECT_EQ(program.stored().artworkId, server.artworks.works.first().id());
}

TEST(Publisher, HearsOfTheEndOfAReviewThatAnotherComputerWasTold)
{
    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    PublishingProgram program(server, mei);
    PatternDocument document = program.stored();
    document.artworkId = server.artworks.add(mei, "Cat", {"r."}).id();
    // The document still waits for the review, and no message is put on the server, so opening the
    // form has to ask for the state of the work itself.
    document.publishState = PublishState::reviewing;
    program.store(document);
    program.openForm();
    EXPECT_TRUE(program.form().isUpdate());
}

TEST(Publisher, TellsEverybodyWhatAMessageSaysOfAWork)
{
    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    PublishingProgram program(server, mei);
    standin::Artworks::Work &work = server.artworks.add(mei, "Cat", {"r."});
    PatternDocument document = program.stored();
    document.artworkId = work.id();
    document.publishState = PublishState::published;
    program.store(document);
    // Catches what the program tells its lists, apart from what it stores in the document.
    QJsonValue told;
    QObject::connect(&program.artworks(), &Artworks::changed,
                     [&](const QVariant &, const QJsonObject &values) { told = values["status"]; });
    work.summary["status"] = codeOf(ArtworkStatus::takenDown);
    // The message is sent after the status has changed, so that whoever looks the work up because
    // of it finds the new state.
    server.notifications.tell(mei.uuid(), standin::Notifications::artworkTakenDown);
    await(program.shared<Notifications>().countUnread());
    // Waited for, because the document may be stored only after the count has come back.
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.stored().publishState == PublishState::takenDown; }));
    EXPECT_EQ(told, codeOf(ArtworkStatus::takenDown)) << "lists show it, too";
}
