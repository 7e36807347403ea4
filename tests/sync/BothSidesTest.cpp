#include "sync/Computer.h"

#include <gtest/gtest.h>

namespace {

/// Two computers have the same work, and change it before they exchange it again.
class BothSidesTest : public testing::Test {
protected:
    BothSidesTest()
    {
        for (Computer *computer : {&home, &office}) {
            computer->signIn(mei);
            computer->run();
        }
    }

    void share(const QString &name)
    {
        home.draw(name, 0);
        home.run();
        office.run();
        office.open(name);
    }
    static void publish(Computer &computer, const QString &name, qint64 artworkId)
    {
        const PatternDocument document = *await(computer.library.load(computer.idOf(name)));
        const auto workflow = workflowAfterPublishing(document, PublishState::reviewing, artworkId);
        await(computer.library.changeWorkflow(document.id, workflow));
    }
    static DocumentPublication publicationOf(Computer &computer, const QString &name)
    {
        return DocumentPublication::of(*await(computer.library.load(computer.idOf(name))));
    }
    /// Everything goes everywhere.
    void exchange()
    {
        // One round is not enough: home's first run comes before the office has sent its work, so
        // home gets that only in the second.
        for (Computer *computer : {&home, &office, &home, &office})
            EXPECT_EQ(computer->run().error, std::nullopt);
        EXPECT_EQ(home.differences() + office.differences(), 0);
    }

    // Members are built in this order and destroyed in the reverse, so the server and the folder
    // outlive the computers that use them.
    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    QTemporaryDir folder;
    Computer home{server, folder.filePath("home")};
    Computer office{server, folder.filePath("office")};
};

} // namespace

TEST_F(BothSidesTest, KeepWhatEachHasChanged)
{
    for (Computer *renaming : {&home, &office}) {
        Computer &drawing = renaming == &home ? office : home;
        const QString name = renaming == &home ? "cat" : "dog";
        share(name);
        drawing.draw(name, 1);
        const QString pets = await(renaming->database.run(addFolder, QString(), "Pets like a " + name));
        await(renaming->database.transaction(moveDocuments, QStringList(renaming->idOf(name)), pets));
        await(renaming->database.transaction(renameDocument, renaming->idOf(name), "the " + name));
        // Only home runs, so the office learns of home's change while its own is still unsent. New
        // cells on one side and a new name and folder on the other must not count as a conflict.
        home.run();

        const QStringList before = office.names();
        await(office.sync.pullMetadata());
        EXPECT_TRUE(office.compare().conflicts.isEmpty());
        EXPECT_EQ(office.names(), before) << "nothing comes unasked";

        exchange();
        for (Computer *computer : {&home, &office}) {
            EXPECT_EQ(computer->cells("the " + name), "01");
            EXPECT_EQ(await(computer->library.load(computer->idOf("the " + name)))->category,
                      computer->folder("Pets like a " + name));
        }
    }
}

TEST_F(BothSidesTest, KnowTheArtworkWhicheverVersionIsKept)
{
    qint64 artworkId = 5000;
    for (Computer *publishing : {&home, &office}) {
        for (const QString answer : {"local", "cloud", "both"}) {
            SCOPED_TRACE(answer.toStdString() + (publishing == &home ? " at home" : " in the office"));
            // The number keeps the six patterns apart, from local5001 to both5006, as those of
            // earlier rounds stay on both computers.
            const QString name = answer + QString::number(++artworkId);
            share(name);
            publish(*publishing, name, artworkId);
            home.draw(name, 1);
            office.draw(name, 2);
            // Home runs first, so its cells 01 are in the cloud when the office comes with 02. For
            // the office, local means 02 and cloud means 01.
            home.run();
            EXPECT_EQ(office.run().conflicts, 1);
            const SyncConflict shown = office.compare().conflicts.at(0);
            await(answer == "local"       ? office.sync.keepLocal(shown)
                      : answer == "cloud" ? office.sync.keepCloud(shown)
                                          : office.sync.keepBoth(shown, name + " copy"));
            exchange();
            for (Computer *computer : {&home, &office}) {
                EXPECT_EQ(computer->cells(name), answer == "local" ? "02" : "01");
                EXPECT_EQ(publicationOf(*computer, name).artworkId, artworkId) << "it would be published twice";
                EXPECT_EQ(publicationOf(*computer, name).state, PublishState::reviewing);
            }
            // The copy is a document of its own, and the artwork must stay with just one of the
            // two.
            if (answer == "both")
                EXPECT_FALSE(publicationOf(office, name + " copy").isAny());
        }
    }
}

TEST_F(BothSidesTest, KnowAnArtworkOfWhichTheFirstNewsGotLost)
{
    share("cat");
    publish(home, "cat", 7);
    server.disturb("/api/sync/push", {.disconnects = true});
    home.run();
    const QString pets = await(office.database.run(addFolder, QString(), QString("Pets")));
    await(office.database.transaction(moveDocuments, QStringList(office.idOf("cat")), pets));
    // The office sends its move while the cloud may still lack the artwork, so home has to bring
    // the 7 into a newer version than the one it knew.
    office.run();
    exchange();
    EXPECT_EQ(publicationOf(office, "cat").artworkId, 7) << "it would be published twice";
}

TEST_F(BothSidesTest, TakeNoNewsOfAnArtworkForAChange)
{
    share("cat");
    publish(home, "cat", 5000);
    exchange();
    for (const PublishState state : {PublishState::published, PublishState::takenDown}) {
        // News of the artwork changes the local record but must not count as work to send, or it
        // would clash with what the office draws next.
        await(home.database.transaction(followArtwork, qint64(5000), state));
        EXPECT_EQ(home.differences(), 0);
        office.draw("cat", int(state));
        office.run();
        EXPECT_EQ(home.run().conflicts, 0);
        EXPECT_EQ(publicationOf(home, "cat").state, state) << "the office has not heard of it yet";
        EXPECT_EQ(home.cells("cat"), office.cells("cat"));
    }
    exchange();
}

TEST_F(BothSidesTest, LoseNoVersionThatNobodyHasSeen)
{
    const std::pair<const char *, std::function<QCoro::Task<>(const SyncComparison &)>> choices[] = {
        {"revert",
         [&](const SyncComparison &shown) {
             return office.sync.revert(shown.localModified.at(0), *shown.localModified.at(0).baseHash);
         }},
        {"delete", [&](const SyncComparison &shown) { return office.sync.deleteCloudCopy(shown.cloudUpdated.at(0)); }}};
    for (const auto &[name, choose] : choices) {
        SCOPED_TRACE(name);
        share(name);
        (name == QString("revert") ? office : home).draw(name, 1);
        home.run();
        await(office.sync.pullMetadata());
        const SyncComparison shown = office.compare();
        home.draw(name, 2);
        home.run();
        try {
            await(choose(shown));
            ADD_FAILURE() << "he has not seen the last cell";
        } catch (const Failure &failure) {
            EXPECT_EQ(failure.textKey(), "syncChangedMeanwhile");
        }
        // No pull comes in between, yet the newer version must be known by now: the revert faces a
        // conflict, the deletion an updated cloud copy.
        const SyncComparison now = office.compare();
        EXPECT_EQ(now.conflicts.size() + now.cloudUpdated.size(), 1) << "what he can choose from now";
        for (const SyncConflict &conflict : now.conflicts)
            await(office.sync.keepCloud(conflict));
        exchange();
        // Home has 02 after the revert round and 012 after the deletion round, hence only the last
        // digit is compared.
        EXPECT_TRUE(home.cells(name).endsWith('2'));
    }
}
