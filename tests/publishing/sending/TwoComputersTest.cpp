#include "community/artworks/ArtworkActions.h"
#include "library/published/ArtworkDocuments.h"
#include "publishing/PublishingProgram.h"
#include "store/documents/DocumentList.h"
#include "sync/CloudSync.h"
#include "sync/documents/CloudDocuments.h"

namespace {

/// Two computers of somebody who publishes a pattern of his.
class PublishingWithTwoComputers : public testing::Test {
protected:
    PublishingWithTwoComputers()
    {
        // Only the first computer keeps its own "cat". It syncs first as well, so whatever the
        // second one shows later has come to it from the server.
        await(there.shared<DocumentLibrary>().change(deleteDocument, QString("cat")));
        for (TestProgram *program : {&here, &there})
            sync(*program);
    }

    // Runs until nothing is left undecided: a run that reports undecided works includes them and
    // starts over. It returns nothing because ASSERT_TRUE needs a void function, and a failure
    // there leaves only this helper, not the test that called it.
    static void sync(const TestProgram &program)
    {
        auto &cloud = program.shared<CloudSync>();
        SyncRunResult result;
        const auto run = [&] {
            result = await(cloud.runFull());
            return result.error != "syncAlreadyRunning"; // the program may just look by itself
        };
        ASSERT_TRUE(QTest::qWaitFor(run, 30'000));
        if (result.undecided > 0) {
            await(cloud.includeWorks(true));
            sync(program);
        }
    }
    static PatternDocument load(const TestProgram &program, const QString &id)
    {
        // A missing document turns into an empty one, so comparisons with it fail in the ordinary
        // way. draw() indexes frame 0 and layer 0 directly and needs a document that is really
        // there.
        return await(program.shared<DocumentLibrary>().load(id)).value_or(PatternDocument());
    }
    // Sets one pixel of the top row. The tests pass a different column each time (1, 2, 3), so
    // that each drawing differs from those before it. The document is stored without the editor,
    // hence time and revision are moved on by hand.
    static void draw(PublishingProgram &program, const QString &id, int x)
    {
        PatternDocument document = load(program, id);
        document.frames[0].layers[0].pixels.set(x, 0, "A1");
        document.updatedAt = QDateTime::currentDateTime();
        ++document.revision;
        program.store(document);
    }
    // Merging the layers makes the published project differ from a pattern with several layers,
    // which is how a test can tell the pattern from a copy of the artwork.
    void publish()
    {
        here.openForm();
        here.form().set("mergesLayers", true);
        here.press("Publish");
        ASSERT_TRUE(here.shows("Submitted"));
        server.artworks.approve(artwork().id());
    }
    static void openForm(const PublishingProgram &program, const QString &id)
    {
        program.shared<Router>().goTo("/publish/" + id);
        program.form();
    }
    /// From the page of the artwork.
    void edit(const TestProgram &program)
    {
        // Leaves the editor first. Otherwise opened() could find the address of an earlier
        // document and return before the action has led anywhere.
        program.shared<Router>().goTo("/home");
        const ArtworkSummary shown = await(program.shared<Artworks>().fetchArtwork(artwork().id()));
        program.shared<ArtworkActions>().run("editAndUpdate", shown);
    }
    /// The id of the document that the editor shows.
    static QString opened(const TestProgram &program)
    {
        const auto &router = program.shared<Router>();
        const auto isOpen = [&] { return router.location().startsWith("/editor/doc/"); };
        // Takes the last part of the path without its query: "/editor/doc/cat?a=1" gives "cat?a=1"
        // and then "cat". If the editor doesn't open in time, "none" makes the comparison fail.
        return QTest::qWaitFor(isOpen) ? router.location().section('/', -1).section('?', 0, 0) : "none";
    }
    // Needs at least one artwork on the server, so publish() has to come first.
    const standin::Artworks::Work &artwork() const { return server.artworks.works.first(); }

    // The order of these members matters: both programs are built from the server and the account,
    // and they are destroyed before them.
    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    PublishingProgram here{server, mei};
    PublishingProgram there{server, mei};
};

} // namespace

TEST_F(PublishingWithTwoComputers, KeepsOnePatternAndReplacesNoVersionUnasked)
{
    draw(here, "cat", 1);
    PatternDocument layered = here.stored();
    // Two layers in the pattern, but merged ones in the artwork. The count of 2 on the other
    // computer below can therefore come only from the pattern.
    layered.frames[0].layers += PatternLayer{.id = "second", .zIndex = 1};
    layered.frames[0].layers[1].pixels.set(5, 5, "A1");
    here.store(layered);
    publish();
    edit(here);
    EXPECT_EQ(opened(here), "cat") << "merged layers are no draft";
    sync(here);
    sync(there);

    edit(there);
    const QString cat = opened(there);
    EXPECT_EQ(load(there, cat).artworkId, artwork().id());
    EXPECT_EQ(load(there, cat).frames.value(0).layers.size(), 2) << "the pattern itself, no copy of the artwork";
    EXPECT_EQ(await(there.shared<DocumentLibrary>().summaries()).size(), 1);

    // The second computer has the published state, so its change in column 2 goes out without a
    // question. From here on the first computer is behind, as it doesn't sync again.
    there.open("/home");
    draw(there, cat, 2);
    openForm(there, cat);
    there.press("Update");
    EXPECT_EQ(there.toast(), "Your artwork is updated") << "it was made from what is published";

    edit(here);
    EXPECT_TRUE(here.shows("You have a draft of this artwork")) << "the other computer has published";
    here.answer("Cancel");
    const QByteArray published = artwork().project;
    draw(here, "cat", 3);
    openForm(here, "cat");
    // The form can't fetch the published project, so it can't tell whether it would overwrite
    // somebody's work. It has to stop instead of updating.
    server.disturb(QString("/api/artwork/%1/import").arg(artwork().id()), {.code = 500});
    here.press("Update");
    EXPECT_NE(here.toast(), "Your artwork is updated") << "nobody knows yet what it would replace";
    // This press gets as far as the question. Cancel must leave the published bytes alone, and the
    // next press has to ask again, because a refusal settles nothing.
    here.press("Update");
    here.answer("Cancel");
    EXPECT_EQ(artwork().project, published);
    here.press("Update");
    ASSERT_TRUE(here.shows("Replace the published version?"));
    here.answer("Update");
    EXPECT_EQ(here.toast(), "Your artwork is updated");
    EXPECT_NE(artwork().project, published);
}

TEST_F(PublishingWithTwoComputers, FindsThePatternThatLiesOnlyInTheCloud)
{
    publish();
    sync(here);
    // The version number no longer fits what was noted at publishing, so the pattern has to be
    // recognised by something other than this number.
    server.artworks.works.first().summary["current_version_no"] = 9; // as after updates of its texts alone
    const ArtworkSummary shown = await(here.shared<Artworks>().fetchArtwork(artwork().id()));
    const std::function<void(const TestProgram &)> ways[] = {
        [&](const TestProgram &program) { program.shared<ArtworkActions>().run("beadTask", shown); },
        [&](const TestProgram &program) { program.shared<ArtworkDocuments>().open(shown); },
    };
    for (const auto &goOn : ways) {
        // Each way gets a program of its own, else the second would find the pattern that the
        // first has brought.
        CommunityProgram another(server, mei); // which has taken nothing from the cloud
        const QString before = another.shared<Router>().location();
        goOn(another);
        EXPECT_TRUE(QTest::qWaitFor([&] { return another.shared<Router>().location() != before; }));
        sync(another);
        // One document after the sync means that the action opened the pattern itself. A copy made
        // from the artwork would stand beside it as a second one.
        const QList<DocumentSummary> documents = await(another.shared<DocumentLibrary>().summaries());
        ASSERT_EQ(documents.size(), 1);
        EXPECT_EQ(documents.first().docType, "local");
    }
}

TEST_F(PublishingWithTwoComputers, UpdatesWhatTheOtherOneHasPublished)
{
    sync(here);
    sync(there);
    const QString cat = await(there.shared<DocumentLibrary>().summaries()).value(0).id;
    // Fetches the pattern before the other computer publishes. No sync of this computer follows,
    // so its copy dates from before the publication when the form opens.
    await(there.shared<CloudDocuments>().fetch(cat));
    draw(here, "cat", 1);
    publish();
    sync(here);

    draw(there, cat, 2);
    openForm(there, cat);
    EXPECT_TRUE(there.form().isUpdate()) << "else it would be published twice";
    there.press("Update");
    EXPECT_TRUE(there.shows("Replace the published version?"));
}

TEST_F(PublishingWithTwoComputers, LearnFromTheCloudWhichVersionIsPublishedWhereNobodyHasNotedIt)
{
    publish();
    // Wipes the note in every document of this computer before the sync, so the second computer
    // can't receive it either.
    await(here.shared<DocumentLibrary>().change(
        [](Connection &connection) { connection.execute("UPDATE documents SET published_picture = NULL"); }));
    sync(here);
    sync(there);
    const QString cat = await(there.shared<DocumentLibrary>().summaries()).value(0).id;
    // The copy is taken before the first computer updates below. That update may pass without a
    // question, but this older copy must lead to one.
    await(there.shared<CloudDocuments>().fetch(cat));

    draw(here, "cat", 1);
    openForm(here, "cat");
    here.press("Update");
    EXPECT_EQ(here.toast(), "Your artwork is updated") << "nobody else has published";
    sync(here);

    draw(there, cat, 2);
    openForm(there, cat);
    there.press("Update");
    EXPECT_TRUE(there.shows("Replace the published version?"));
}

TEST_F(PublishingWithTwoComputers, KnowsWhatTheOtherOneHasPublishedAnew)
{
    publish();
    sync(here);
    sync(there);
    const QString cat = await(there.shared<DocumentLibrary>().summaries()).value(0).id;
    await(there.shared<CloudDocuments>().fetch(cat));
    // The second publication is another artwork with another id, while the second computer still
    // holds the copy that it fetched during the first one.
    await(here.shared<Artworks>().remove(artwork().id()));
    publish();
    sync(here);

    openForm(there, cat);
    EXPECT_TRUE(there.form().isUpdate()) << "else it would be published twice";
}
