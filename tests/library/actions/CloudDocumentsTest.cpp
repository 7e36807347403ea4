#include "library/actions/LibraryProgram.h"

#include "beads/inventory/InventoryController.h"
#include "core/pictures/PngFile.h"
#include "patterns/sync/SyncPayload.h"
#include "store/sync/SyncEntityStates.h"

#include <QJsonDocument>

namespace {

/// Signed in, with a document of which only the server has the content.
class CloudDocumentsTest : public testing::Test {
protected:
    // The order matters. The account must exist before the login, and the cloud must be known
    // before "rose" is stored, or it would count as somebody else's. The folder is needed before
    // the payload, which names it by its sync id.
    CloudDocumentsTest()
    {
        program.server.accounts.add("mei", "secret");
        EXPECT_TRUE(await(program.shared<AuthNotifier>().login("mei", "secret")));
        program.waitForCloud();
        program.store("rose", "", "cloud");
        const QString pets = program.addFolder("Pets");
        // Ties the local "rose" to the "sync-id" of the server. Without this link there would be
        // nothing to fetch for it.
        await(program.shared<Database>().run(ensureSyncState, SyncEntity::document, QString("rose"),
                                             std::optional<QString>("sync-id")));
        folderSyncId = stateOf(SyncEntity::folder, pets).syncId;
        content().file = QJsonDocument(buildSyncPayload(painted(), folderSyncId, "sync-id")).toJson();
    }

    // What the server holds. Its id differs from the local "rose", so a test can see that the
    // content goes into the document already there. The red cell at 3, 3 is the sign that it has
    // arrived.
    static PatternDocument painted()
    {
        PatternDocument document{.id = "on another device", .name = "Rose", .width = 9, .height = 9};
        document.createdAt = document.updatedAt = QDateTime::currentDateTime();
        document.frames = {{.id = "f", .layers = {{.id = "l"}}}};
        document.frames[0].layers[0].pixels.set(3, 3, "#FF0000");
        return document;
    }
    standin::UserCloud::Document &content()
    {
        return program.server.cloud.of(*program.server.accounts.named("mei")).documents["sync-id"];
    }
    // A missing state becomes a default one, so a test fails at the field it compares and not by
    // reading an empty optional.
    SyncEntityState stateOf(SyncEntity entity, const QString &id)
    {
        return await(program.shared<Database>().run(syncState, entity, id)).value_or(SyncEntityState());
    }
    bool isOpen() const { return program.shared<Router>().location().startsWith("/editor/doc/rose"); }

    LibraryProgram program;
    QString folderSyncId;
};

} // namespace

TEST_F(CloudDocumentsTest, ShowTheirPictureOnTheTileOfTheirFolder)
{
    QImage green(8, 8, QImage::Format_RGB32);
    green.fill(Qt::green);
    content().preview = pngOf(green);
    // A second document without content, this time inside a folder. The page opens at the top
    // level, where only the tile of Flowers can show its picture.
    PatternDocument lily = program.stored("rose");
    lily.id = lily.name = "lily";
    lily.category = program.addFolder("Flowers");
    lily.cloudSyncId = "sync-id";
    lily.cloudContentHash = content().contentHash();
    await(program.shared<DocumentLibrary>().save(lily));
    program.open("/projects");
    // Takes the whole window as pixels of four bytes. RGB32 keeps the alpha byte at 0xFF, so pure
    // green compares equal to 0xFF00FF00. More than 50 such pixels are asked for, so a few stray
    // ones don't pass as the picture.
    const auto showsGreen = [&] {
        const QImage seen = program.picture().convertToFormat(QImage::Format_RGB32);
        const auto *pixels = reinterpret_cast<const QRgb *>(seen.constBits());
        return std::count(pixels, pixels + seen.sizeInBytes() / 4, 0xFF00FF00) > 50;
    };
    EXPECT_TRUE(QTest::qWaitFor(showsGreen));
}

TEST_F(CloudDocumentsTest, OpenWithTheContentThatTheServerHas)
{
    // A number that the sync state can only have from the server; it is looked for below as
    // cloudRev.
    content().rev = 7;
    program.actions().open("rose");
    ASSERT_TRUE(QTest::qWaitFor([&] { return isOpen(); }));
    EXPECT_TRUE(program.shows("Match my beads")) << "the user sees it first";
    const PatternDocument fetched = program.stored("rose");
    EXPECT_EQ(fetched.name, "Rose");
    EXPECT_EQ(fetched.frames[0].layers[0].pixels.at(3, 3), "#FF0000");
    // The fixture stored "rose" without a folder. The payload brings the sync id of Pets, which
    // has to be turned back into the local folder.
    EXPECT_EQ(program.folders().pathText(fetched.category), "Pets");
    const SyncEntityState state = stateOf(SyncEntity::document, "rose");
    EXPECT_EQ(state.state, SyncState::synced);
    EXPECT_EQ(state.cloudRev, 7);
    // Fetching must not look like an edit, or the document would be sent straight back.
    EXPECT_FALSE(state.hasLocalChanges());
    // The foreign id in the payload has not led to a second document.
    EXPECT_EQ(program.documentCount(), 1);

    program.actions().remove({"rose"});
    EXPECT_TRUE(program.shows("“Rose” leaves your library. The recycle bin keeps the cloud's version for 30 days."));
    program.answer("Cancel");
    program.actions().removeFolder(fetched.category);
    EXPECT_TRUE(program.shows("Delete the folder “Pets”?\n\nWhat lies in it goes too: 1 pattern\n\n"
                              "The recycle bin keeps the cloud's versions of the patterns for 30 days."));
}

TEST_F(CloudDocumentsTest, TellWhatTheCloudLacksBeforeTheyAreDeleted)
{
    // Fetches the content without opening the editor. The new name that follows is then a change
    // the cloud doesn't have.
    ASSERT_TRUE(await(program.actions().haveContent({"rose"})));
    await(program.shared<DocumentLibrary>().change(renameDocument, QString("rose"), QString("Lily")));
    const QString bin = "The recycle bin keeps the cloud's version";
    const QString lost = "Your latest changes aren't in the cloud yet and will be gone for good: ";
    program.actions().remove({"rose"});
    EXPECT_TRUE(program.shows("“Lily” leaves your library. " + bin + " for 30 days.\n\n" + lost + "Lily"));
    program.answer("Cancel");
    // This one is local only, so it joins Lily in the list of what would be lost. With two
    // patterns the sentence about the bin turns to the plural, hence the "s" added to it.
    program.store("tom", program.stored("rose").category);
    program.actions().removeFolder(program.stored("rose").category);
    EXPECT_TRUE(program.shows("Delete the folder “Pets”?\n\nWhat lies in it goes too: 2 patterns\n\n" + bin
                              + "s of the patterns for 30 days.\n\n" + lost + "Lily, tom"));
}

TEST_F(CloudDocumentsTest, CanBeMadeOfBeads)
{
    program.open("/tools/beads");
    program.answer("rose");
    // The one red cell of the payload, which shows that the content was fetched for this tool.
    EXPECT_TRUE(program.offers("FF0000 ×1"));
    // The first half has already fetched the content. Storing the empty document again makes the
    // second way fetch it for itself.
    program.store("rose", "", "cloud");
    program.open("/bead-tasks");
    program.press("New task from a pattern");
    program.answer("rose");
    EXPECT_TRUE(program.comesTo("/bead-tasks/new/rose"));
    EXPECT_TRUE(program.offers("Use these colours"));
}

TEST_F(CloudDocumentsTest, CanTakeThePlaceOfAnotherInTheEditor)
{
    // The editor starts with a local document, so the one from the cloud has to be fetched while
    // another is open.
    program.store("tom");
    program.actions().open("tom");
    program.press("Menu");
    program.answer("Open another pattern");
    program.answer("rose");
    EXPECT_TRUE(QTest::qWaitFor([&] { return isOpen(); }));
    EXPECT_EQ(program.stored("rose").frames[0].layers[0].pixels.at(3, 3), "#FF0000");
}

TEST_F(CloudDocumentsTest, LeadToAnAccountWhoeverHasSignedOut)
{
    await(program.shared<AuthNotifier>().logout());
    program.open("/projects");
    program.actions().open("rose");
    program.answer("Sign in");
    EXPECT_TRUE(program.offers("Agree"));
    ASSERT_TRUE(await(program.shared<AuthNotifier>().login("mei", "secret")));
    // After the way back from signing in, the opening goes on by itself; open() is not called a
    // second time.
    program.shared<Router>().back(true);
    EXPECT_TRUE(QTest::qWaitFor([&] { return isOpen(); }));
}

TEST_F(CloudDocumentsTest, AreSentAgainOnlyIfTheirColorsChange)
{
    program.shared<InventoryController>().activeBrand();
    // Two rounds with the same cell: first in the user's own brand, where opening must change
    // nothing, then in another, where the user takes the colours offered and so makes a change to
    // send.
    for (const bool isOwn : {true, false}) {
        PatternDocument document = painted();
        document.colors = program.shared<InventoryController>().activeColors();
        document.frames[0].layers[0].pixels.set(3, 3, document.colors[7].code);
        document.beadBrandKey = isOwn ? "mard" : "other";
        content().file = QJsonDocument(buildSyncPayload(document, folderSyncId, "sync-id")).toJson();
        // Empties the local document again, so that each round fetches what was just put on the
        // server.
        program.store("rose", "", "cloud");
        program.actions().open("rose");
        if (!isOwn)
            program.press("Use these colours");
        // In the first round this has to run the full 500 ms and give false, which shows that no
        // change turned up. In the second it ends as soon as the change is there.
        EXPECT_EQ(QTest::qWaitFor([&] { return stateOf(SyncEntity::document, "rose").hasLocalChanges(); }, 500),
                  !isOwn);
        EXPECT_EQ(program.stored("rose").beadBrandKey, "mard");
        program.open("/home");
    }
}

TEST_F(CloudDocumentsTest, StayAsTheyAreWhenTheirContentDoesNotCome)
{
    // A copy, not a reference. Each round puts it back before spoiling one thing, so the faults
    // don't add up.
    const auto good = content();
    const QString unreachable = "Your pattern couldn't be fetched from the cloud. ";
    // Content that doesn't match its hash and JSON that holds no document are both reported as
    // damaged. An address on this computer fails with the same words as a file that is gone.
    const struct {
        const char *what;
        std::function<void()> spoil;
        QString reason;
    } cases[] = {
        {"damaged on its way", [&] { content().hash = QString(64, 'a'); },
         "What came from the cloud is damaged. Please try again."},
        {"no document at all", [&] { content().file = "[]"; },
         "What came from the cloud is damaged. Please try again."},
        {"a file of this computer", [&] { content().address = "file:///etc/hostname"; },
         "The file couldn't be downloaded. Check your connection and try again."},
        {"no file", [&] { content().address = program.server.address() + "/files/gone"; },
         "The file couldn't be downloaded. Check your connection and try again."},
    };
    for (const auto &[what, spoil, reason] : cases) {
        SCOPED_TRACE(what);
        content() = good;
        spoil();
        program.actions().open("rose");
        EXPECT_EQ(program.toast(), (unreachable + reason).toStdString());
        EXPECT_FALSE(isOpen());
        // Still marked as in the cloud, so a later try can fetch it.
        EXPECT_EQ(program.stored("rose").docType, "cloud");
    }
    // With the good content back, setDone() fetches it first and then changes the stage, so the
    // cells are here and a local change waits to be sent.
    content() = good;
    program.actions().setDone({"rose"}, true); // needs the content, too
    EXPECT_EQ(program.toast(), "The status has changed");
    EXPECT_EQ(program.stored("rose").frames[0].layers[0].pixels.at(3, 3), "#FF0000");
    EXPECT_TRUE(stateOf(SyncEntity::document, "rose").hasLocalChanges());
}

TEST_F(CloudDocumentsTest, CanBeGivenUpWhileTheServerStalls)
{
    // Fetching takes two requests, one for the document and one for its file. Each is held up in
    // turn, so giving up is tried at both points.
    for (const char *path : {"/api/sync/documents/sync-id", "/files/sync-id"}) {
        SCOPED_TRACE(path);
        program.server.disturb(path, {.delay = std::chrono::milliseconds(300)});
        program.actions().open("rose");
        // Cancel must come while the request is under way, so this waits until the server has
        // received it.
        ASSERT_TRUE(QTest::qWaitFor([&] { return !program.server.requestsTo(path).isEmpty(); }));
        for (QObject *layer : program.shared<Layers>().host()->children())
            layer->setProperty("patience", 0);
        program.answer("Cancel");
        EXPECT_TRUE(program.controlsInLayers().isEmpty());
        // Longer than the delay of 300 ms, so the late answer has come by now and would have
        // opened the editor if it still counted.
        QTest::qWait(500);
        EXPECT_FALSE(isOpen());
        EXPECT_EQ(program.stored("rose").docType, "cloud");
    }
    program.actions().setDone({"rose"}, true);
    EXPECT_EQ(program.toast(), "The status has changed"); // and no failure before it
}

TEST_F(CloudDocumentsTest, GiveTheTokenOfTheUserToNoOtherServer)
{
    StandInServer stranger; // refuses everybody
    content().address = stranger.address() + "/files/rose";
    program.actions().open("rose");
    EXPECT_EQ(program.toast(),
              "Your pattern couldn't be fetched from the cloud. The file couldn't be downloaded. Check your "
              "connection and try again.");
    // Without a request the missing header would prove nothing, and first() would have no element
    // to read.
    ASSERT_EQ(stranger.requests.size(), 1);
    EXPECT_FALSE(stranger.requests.first().headers.contains("authorization"));
}
