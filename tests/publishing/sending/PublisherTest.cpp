#include "publishing/PublishingProgram.h"

TEST(Publisher, TakesNoOtherWorkForTheOneThatNeverArrived)
{
    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    PublishingProgram program(server, mei);
    program.openForm();
    program.form();
    server.disturb("/api/artwork/publish", {.disconnects = true});
    program.press("Publish");
    ASSERT_TRUE(QTest::qWaitFor([&] { return !program.form().sending->isRunning(); }));
    // From another computer, with the same title and of the same size.
    const QByteArray other = server.artworks.add(mei, "Cat", {"rrrrrrrr", "", "", "", "", "", "", ""}).project;

    program.press("Publish");
    EXPECT_TRUE(program.shows("Submitted"));
    ASSERT_EQ(server.artworks.works.size(), 2);
    EXPECT_EQ(server.artworks.works.last().project, other) << "it would be lost";
    EXPECT_EQ(program.stored().artworkId, server.artworks.works.first().id());
}

TEST(Publisher, HearsOfTheEndOfAReviewThatAnotherComputerWasTold)
{
    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    PublishingProgram program(server, mei);
    PatternDocument document = program.stored();
    document.artworkId = server.artworks.add(mei, "Cat", {"r."}).id();
    document.publishState = PublishState::reviewing;
    program.store(document);
    program.openForm();
    EXPECT_TRUE(program.form().isUpdate());
}
