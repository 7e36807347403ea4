/*
 * Checks the actions on documents of the library: renaming, moving, deleting, copying, finishing
 * and opening. Each test stores documents, starts an action, answers its questions as a user
 * would, and then compares the message shown or what is stored. Actions go on after their call
 * returns, so results are waited for, and where nothing may happen a short pause comes before the
 * check. Some tests hold up or block the database to reach states that are hard to meet otherwise.
 */
#include "LibraryProgram.h"

namespace {

class DocumentActionsTest : public testing::Test {
protected:
    bool waitFor(const std::function<bool()> &condition) { return QTest::qWaitFor(condition); }

    LibraryProgram program;
};

} // namespace

TEST_F(DocumentActionsTest, RenameOnlyWithAName)
{
    program.store("rose");
    program.actions().rename("rose");
    // Spaces alone count as no name. The question stays open after the refusal, so the next
    // write() answers the same one, and there the spaces around the name are cut off.
    program.write("  ");
    EXPECT_TRUE(program.shows("Give your pattern a name."));
    program.write(" tulip ");
    EXPECT_TRUE(waitFor([&] { return program.stored("rose").name == "tulip"; }));
    // Still the time that store() has set: a new name doesn't make the document a changed one.
    EXPECT_EQ(program.stored("rose").updatedAt.toMSecsSinceEpoch(), 1'700'000'000'000);
}

TEST_F(DocumentActionsTest, MoveAllOrNone)
{
    const QString pets = program.addFolder("Pets");
    const QString cats = program.addFolder("Cats", pets);
    const QStringList ids{"tom", "felix"};
    program.store("tom", cats);
    program.store("felix");

    program.actions().move(ids);
    program.answer("Pets"); // from Cats, where the first one lies
    program.answer("New folder");
    program.write("Dogs");
    ASSERT_TRUE(program.shows("You are in: Pets / Dogs"));
    // The trigger makes the database refuse felix only. As tom comes first in the list and could
    // be moved, his old folder afterwards shows that the whole move was taken back.
    const auto refuse = [](Connection &connection) {
        connection.execute("CREATE TRIGGER full BEFORE UPDATE ON documents WHEN OLD.id = 'felix'"
                           " BEGIN SELECT raise(ABORT, 'full'); END");
    };
    // The plus turns the lambda, which captures nothing, into a plain function pointer.
    await(program.shared<Database>().run(+refuse));
    program.answer("Move here");
    EXPECT_EQ(program.toast(), "Your patterns can't be read or saved right now.");
    EXPECT_EQ(program.stored("tom").category, cats);

    const auto allow = [](Connection &connection) { connection.execute("DROP TRIGGER full"); };
    await(program.shared<Database>().run(+allow));
    // The same move again without the trigger, this time to the top level, where the category is
    // empty.
    program.actions().move(ids);
    program.answer("Library");
    program.answer("Move here");
    EXPECT_EQ(program.toast(), "Moved");
    for (const QString &id : ids)
        EXPECT_EQ(program.stored(id).category, "");

    // Both lie at the top level now, so moving them there is answered with a message of its own.
    program.actions().move(ids);
    program.answer("Move here");
    EXPECT_EQ(program.toast(), "Already in that place");
}

TEST_F(DocumentActionsTest, DeleteOnlyWithConsent)
{
    auto &library = program.shared<DocumentLibrary>();
    for (const QString id : {"rose", "tulip", "daisy"}) {
        program.store(id);
        library.rememberColor(id, 0xFFFF0000);
    }
    program.actions().remove({"rose"});
    ASSERT_TRUE(program.shows("“rose” will be gone for good."));
    program.answer("Cancel");
    // Gives a deletion that went on in spite of Cancel the time to show in the count.
    QTest::qWait(50);
    EXPECT_EQ(program.documentCount(), 3);

    program.actions().remove({"rose", "tulip"});
    ASSERT_TRUE(program.shows("2 patterns will be gone for good."));
    program.answer("Delete");
    EXPECT_TRUE(waitFor([&] { return program.documentCount() == 1; }));
    EXPECT_EQ(program.stored("daisy").name, "daisy");
    // Drops the remembered colours of documents that are gone. So rose is back at opaque black,
    // while daisy, which is still there, keeps its red.
    await(library.forgetOldColors());
    EXPECT_EQ(library.lastColor("rose"), 0xFF000000);
    EXPECT_EQ(library.lastColor("daisy"), 0xFFFF0000);
}

TEST_F(DocumentActionsTest, CopyAndFinish)
{
    program.store("rose");
    program.actions().copy("rose");
    EXPECT_EQ(program.toast(), "Copied as “rose copy”");
    EXPECT_EQ(program.documentCount(), 2);
    // Finishes the first document while its copy is there, too.
    program.actions().setDone({"rose"}, true);
    EXPECT_EQ(program.toast(), "The status has changed");
    EXPECT_EQ(program.stored("rose").designStage, DesignStage::done);
}

TEST_F(DocumentActionsTest, OpenOnceHoweverOftenOneAsks)
{
    program.store("rose");
    // Holds the database until both calls of open() are made, so the second one comes while the
    // first is still waiting for its document. The task uses the gate by pointer, so the gate has
    // to outlive it.
    QSemaphore gate;
    const auto wait = [](Connection &, QSemaphore *gate) { gate->acquire(); };
    const auto busy = program.shared<Database>().run(+wait, &gate);
    program.actions().open("rose");
    program.actions().open("rose");
    gate.release();
    EXPECT_TRUE(program.comesTo("/editor/doc/rose"));
    // Leaves time for a second page to appear; a depth of 1 then means the editor was opened once.
    QTest::qWait(50);
    EXPECT_EQ(program.shared<Router>().pages()->depth(), 1);
}

TEST_F(DocumentActionsTest, TellWhenAnotherProgramHasDeletedTheWork)
{
    const QSignalSpy finished(&program.actions(), &LibraryActions::finished);
    // Nothing was stored, so to each action these ids are those of deleted documents. All must say
    // so and none may report that it has finished.
    const std::function<void()> actions[] = {
        [&] { program.actions().rename("rose"); },        [&] { program.actions().copy("rose"); },
        [&] { program.actions().move({"rose", "oak"}); }, [&] { program.actions().setDone({"rose"}, true); },
        [&] { program.actions().remove({"rose"}); },
    };
    for (const auto &action : actions) {
        action();
        EXPECT_EQ(program.toast(), "This pattern is no longer there.");
    }
    EXPECT_TRUE(finished.isEmpty()) << "those who have chosen it could not try again";
}
