/*
 * Checks which document opens when a user goes on with an artwork he has published. The fixture
 * publishes "Cat" with the very cells of the local document "cat", so the two agree at first.
 * Tests then set them apart with link(), which sets what the document knows of its publication,
 * and draw(), which changes a cell. After that edit() starts the action of the menu, and opened()
 * tells which document the editor shows. Depending on link, cells and revision, the document opens
 * at once, the user is asked, or a new document is made.
 */
#include "library/published/ArtworkDocuments.h"

#include "api/artworks/Artworks.h"
#include "community/artworks/ArtworkActions.h"
#include "library/actions/LibraryProgram.h"
#include "patterns/projectfile/ProjectFile.h"

namespace {

/// The library of somebody who has published a pattern of his, and goes on with it from its menu.
class ArtworkDocumentsTest : public testing::Test {
protected:
    // The project file is encoded from the stored document, so "cat" has to be stored first.
    ArtworkDocumentsTest()
        : mei(program.server.accounts.add("mei", "secret"))
    {
        EXPECT_TRUE(await(program.shared<AuthNotifier>().login("mei", "secret")));
        program.waitForCloud();
        id = program.server.artworks.add(mei, "Cat", {"r.", ".r"}).id();
        program.store("cat");
        program.server.artworks.works.first().project = encodeProjectFile(program.stored("cat"));
    }

    // Fills in what the caller leaves out: published, and as the artwork of this fixture. A test
    // names only what differs.
    void link(DocumentWorkflow workflow)
    {
        workflow.publishState = workflow.publishState.value_or(PublishState::published);
        workflow.artworkId = workflow.artworkId.value_or(id);
        await(program.shared<DocumentLibrary>().changeWorkflow("cat", workflow));
    }
    // Raises the revision along with the cell, so the document counts as changed since its
    // publication.
    void draw(const QString &color)
    {
        PatternDocument document = program.stored("cat");
        document.colors = {{color, color}};
        document.frames[0].layers[0].pixels.set(1, 1, color);
        ++document.revision;
        await(program.shared<DocumentLibrary>().save(document));
    }
    void edit()
    {
        program.open("/projects");
        ArtworkSummary artwork = await(program.shared<::Artworks>().fetchArtwork(id));
        program.shared<ArtworkActions>().run("editAndUpdate", artwork);
    }
    /// The id of the document that the editor shows.
    std::string opened()
    {
        const auto &router = program.shared<Router>();
        const auto isOpen = [&] { return router.location().startsWith("/editor/doc/"); };
        return QTest::qWaitFor(isOpen) ? router.location().section('/', -1).section('?', 0, 0).toStdString() : "none";
    }

    LibraryProgram program{{1280, 800}};
    Account &mei;
    qint64 id = 0;
};

const QString question = QStringLiteral("You have a draft of this artwork");

} // namespace

TEST_F(ArtworkDocumentsTest, AreOpenedAtOnceWhenTheyShowWhatIsPublished)
{
    // Its link may have been lost, as with a publication whose answer never came.
    edit();
    EXPECT_EQ(opened(), "cat");
    // The fixture sets no link, so this one was made because the cells are the same as the
    // published ones. No copy was needed.
    EXPECT_EQ(program.stored("cat").artworkId, id);
    EXPECT_EQ(program.stored("cat").publishState, PublishState::published);
    EXPECT_EQ(program.documentCount(), 1);
}

TEST_F(ArtworkDocumentsTest, StayAsTheyAreWhenTheUserWantsTheDraft)
{
    link({.publishedRevision = 1});
    PatternDocument document = program.stored("cat");
    // Revision 2 against the published 1 is enough for the user to be asked, even though no cell
    // differs.
    document.revision = 2; // back at the same cells
    await(program.shared<DocumentLibrary>().save(document));
    edit();
    program.answer("Cancel");
    EXPECT_EQ(program.shared<Router>().location(), "/projects");
    draw("#FF0000");
    edit();
    program.answer("Keep my draft");
    EXPECT_EQ(opened(), "cat");
    EXPECT_EQ(program.stored("cat").frames[0].layers[0].pixels.at(1, 1), "#FF0000");
    // Keeping the draft must not mark it as published, or its changes would seem to be out
    // already.
    EXPECT_EQ(program.stored("cat").publishedRevision, 1);
}

TEST_F(ArtworkDocumentsTest, TakeOverWhatIsPublishedWhenTheUserWantsThat)
{
    // Red is what gets published; blue is then drawn over it here. The colour at 1, 1 later tells
    // which of the two has won.
    draw("#FF0000");
    program.server.artworks.works.first().project = encodeProjectFile(program.stored("cat"));
    draw("#0000FF");
    PatternDocument before = program.stored("cat");
    // Folder, name and thumbnail are set to values that the published file doesn't have, to see
    // what is taken over: the first two stay the user's, while the old thumbnail has to go.
    before.category = program.addFolder("Pets");
    before.name = "Mine";
    before.thumbnail = "old";
    await(program.shared<DocumentLibrary>().save(before));
    link({});
    edit();
    program.answer("Use the published artwork");
    EXPECT_EQ(opened(), "cat");
    const PatternDocument after = program.stored("cat");
    EXPECT_EQ(after.frames[0].layers[0].pixels.at(1, 1), "#FF0000");
    EXPECT_EQ(after.name, "Mine");
    EXPECT_EQ(after.category, before.category);
    EXPECT_NE(after.thumbnail, before.thumbnail);
    EXPECT_GT(after.revision, before.revision) << "an open editor could save over it";
    // Nothing is left to publish, as the document now holds just what the artwork shows.
    EXPECT_EQ(after.publishedRevision, after.revision);
}

TEST_F(ArtworkDocumentsTest, AreMadeWhereThereIsNone)
{
    // The cells are the same, but a document linked to another artwork must not be taken for this
    // one. So a new document is made and linked, and "cat" keeps its 77.
    link({.artworkId = 77}); // the same pattern, published once more
    edit();
    const QString made = QString::fromStdString(opened());
    EXPECT_NE(made, "cat");
    EXPECT_EQ(program.stored(made).artworkId, id);
    EXPECT_EQ(program.stored("cat").artworkId, 77);
}

TEST_F(ArtworkDocumentsTest, AreLeftAloneWhenNothingCanBeFetched)
{
    link({});
    draw("#FF0000");
    // The draft differs from the artwork, so the published file is needed; with a 404 the draft
    // must stay untouched.
    program.server.disturb("/files/projects/" + QString::number(id), {.status = 404});
    edit();
    EXPECT_EQ(program.toast(), "The file couldn't be downloaded. Check your connection and try again.");
    // A size of 0 stands for an artwork without a pattern file, which gets a message of its own.
    program.server.artworks.works.first().summary["file_size"] = 0;
    edit();
    EXPECT_EQ(program.toast(), "This artwork has no pattern file, so it can't be opened.");
    EXPECT_EQ(program.stored("cat").frames[0].layers[0].pixels.at(1, 1), "#FF0000");
    // The user must not be asked to choose between a draft and something that can't be had.
    EXPECT_FALSE(program.words().contains(question));
}
