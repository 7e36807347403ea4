#include "api/artworks/Artworks.h"
#include "core/settings/Preferences.h"
#include "library/actions/LibraryProgram.h"
#include "library/published/ArtworkDocuments.h"
#include "store/database/Database.h"
#include "support/TestView.h"
#include "support/Warnings.h"

namespace {

// Two rows of two, with the letters at (0, 0) and (1, 1). This is why the tests expect a width of
// 2 and a bead at (1, 1).
const QStringList dot{"r.", ".r"};

/// The library of somebody who has published works, with this part of it open.
class PublishedWorksTest : public testing::Test {
protected:
    PublishedWorksTest()
        : mei(program.server.accounts.add("mei", "secret"))
    {
        // With this brand active the beads of the works differ from the user's, which brings up
        // the question that keepBeads() waits for.
        program.shared<Preferences>().store("bead_active_brand", "perler");
        // EXPECT rather than ASSERT, because a fatal assertion returns from the function and can't
        // be used in a constructor.
        EXPECT_TRUE(await(program.shared<AuthNotifier>().login("mei", "secret")));
    }

    /// Returns the id.
    qint64 publish(const QString &title, const QJsonObject &fields = {})
    {
        // This is a reference into the server's own data: the given fields replace or extend what
        // add() has filled in, and the next answer of the server contains them.
        QJsonObject &summary = program.server.artworks.add(mei, title, dot).summary;
        for (auto field = fields.begin(); field != fields.end(); ++field)
            summary[field.key()] = field.value();
        return summary["id"].toInteger();
    }
    // Needs at least one published work. The tests that call it have published exactly one.
    standin::Artworks::Work &latest() { return program.server.artworks.works.first(); }

    // A failed assertion ends only this function and not the test that called it, so the steps
    // after it still run.
    void show()
    {
        program.open("/projects");
        const auto isThere = [&] { return !program.controlsNamed(tab()).isEmpty(); };
        ASSERT_TRUE(QTest::qWaitFor(isThere)) << "the tab tells how many there are";
        program.click(tab());
    }
    // Counts what the server has now. After another publish() the name is already the new one,
    // while the program may still show the old number.
    QString tab() const { return "Published " + QString::number(program.server.artworks.works.size()); }
    void search(const QString &text)
    {
        // The shortcut has to come first, as the letters go to whatever has the focus of the
        // window. They are sent one by one as Latin-1, so the text can't hold other characters.
        QTest::keySequence(&program.window(), QKeySequence::Find);
        for (const QChar letter : text)
            QTest::keyClick(&program.window(), letter.toLatin1());
    }
    // Counts over all works and since the start of the test, so 1 after two openings means that
    // the second one did without the server.
    qsizetype imports() const
    {
        return std::ranges::count_if(program.server.requests,
                                     [](const Request &request) { return request.path.endsWith("/import"); });
    }
    /// The beads of these works are others than those of the user.
    bool isAskedForBeads() const { return !program.controlsNamed("Keep as it is").isEmpty(); }
    void keepBeads()
    {
        ASSERT_TRUE(QTest::qWaitFor([&] { return isAskedForBeads(); }));
        program.press("Keep as it is");
    }
    /// Once the editor shows it.
    PatternDocument opened()
    {
        // Only the location is looked at, so a test that opens a second document has to leave the
        // editor before. If the editor never comes, the empty document makes the caller's
        // comparisons fail.
        const auto &router = program.shared<Router>();
        if (!QTest::qWaitFor([&] { return router.location().startsWith("/editor/doc/"); }))
            return {};
        // Takes the last part of the path without its query: "/editor/doc/abc?x=1" gives "abc?x=1"
        // and then "abc".
        return program.stored(router.location().section('/', -1).section('?', 0, 0));
    }

    // Has to stay above the account: members are initialised in the order of their declaration,
    // and the account is a reference into this program's server.
    LibraryProgram program{{1280, 800}};
    Account &mei;
};

} // namespace

TEST_F(PublishedWorksTest, ShowWhoCanSeeThem)
{
    publish("Cat");
    publish("Diary", {{"status", 2}});
    publish("Old", {{"status", 4}});
    show();
    EXPECT_TRUE(program.shows("Cat"));
    EXPECT_TRUE(program.shows("Taken down"));

    program.click("Private 1");
    EXPECT_TRUE(program.shows("Diary"));
    EXPECT_TRUE(program.hides("Cat"));
    // The search is left standing while the user changes. If it outlived the logout, the next user
    // would get the text for a search without results instead of the one for an empty library.
    search("dia");

    await(program.shared<AuthNotifier>().logout());
    EXPECT_TRUE(program.shows("You need an account for this."));
    EXPECT_TRUE(program.hides("Diary"));
    program.server.accounts.add("li", "secret");
    ASSERT_TRUE(await(program.shared<AuthNotifier>().login("li", "secret")));
    EXPECT_TRUE(program.shows("Your published artworks will appear here.")) << "the next one looks for something else";
}

TEST_F(PublishedWorksTest, AreCountedAnewWhenThereAreOthers)
{
    publish("Cat");
    program.open("/projects");
    ASSERT_TRUE(program.shows("Published 1"));
    publish("Dog"); // with another device
    // The program has not been told of the second work and still offers the old number. Opening
    // the tab is what makes it ask, and the count has to follow the answer.
    program.click("Published 1");
    EXPECT_TRUE(program.shows("Published 2"));
}

TEST_F(PublishedWorksTest, AreFoundOnWhateverPageTheyLie)
{
    publish("Red cat");
    publish("Wide", {{"grid_cols", 60}, {"grid_rows", 40}});
    // Fifty newer works push the first two off the part of the list that is loaded at the start,
    // so the search has to fetch further pages to find them.
    for (int number = 0; number < 50; ++number)
        publish("Dog");
    show();
    ASSERT_TRUE(program.shows("Dog"));
    EXPECT_TRUE(program.hides("Red cat"));
    search("cat");
    EXPECT_TRUE(program.shows("Red cat"));
    EXPECT_TRUE(program.hides("Dog"));

    QTest::keyClick(&program.window(), Qt::Key_Escape);
    EXPECT_TRUE(program.shows("Dog"));
    search("wide");
    EXPECT_TRUE(program.shows("Wide"));
    program.click("Filter");
    // Wide has 60 columns, more than 52, so the filter leaves it out although the search still
    // matches its title. Both conditions have to hold together.
    program.answer("≤52");
    program.answer("Apply");
    EXPECT_TRUE(program.shows("No artworks found"));
}

TEST_F(PublishedWorksTest, AreFoundWhenNobodyHasCountedThem)
{
    publish("Red cat");
    for (int number = 0; number < 50; ++number)
        publish("Dog");
    // A total of 0 must not be taken for the end of the list. It is repeated often enough to spoil
    // the later pages of the search too, and show() can't be used here, as it would wait for
    // "Published 51".
    program.server.disturb("/api/artwork/mine", {.times = 100, .change = [](QJsonObject &data) { data["total"] = 0; }});
    program.open("/projects");
    program.click("Published");
    ASSERT_TRUE(program.shows("Dog"));
    search("cat");
    EXPECT_TRUE(program.shows("Red cat"));
}

TEST_F(PublishedWorksTest, AreNotSearchedForWithoutEnd)
{
    qint64 id = 0;
    // Each request gets 24 works with new ids, so neither a short page, a repeated work nor the
    // total ever tells the search to stop. It needs a limit of its own.
    program.server.answer("GET /api/artwork/mine", [&](const Request &) {
        QJsonArray list;
        for (int number = 0; number < 24; ++number)
            list += QJsonObject{{"id", ++id}, {"title", "Dog"}};
        return QJsonObject{{"list", list}, {"total", 1'000'000'000}};
    });
    program.open("/projects");
    program.click("Published");
    ASSERT_TRUE(program.shows("Dog"));
    search("cat");
    // Many pages may be fetched before the search gives up, so it gets a minute instead of the
    // five seconds that qWaitFor() grants by default.
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.shows("No artworks found"); }, 60'000));
}

TEST_F(PublishedWorksTest, AreAskedForAgainAfterAFailure)
{
    publish("Cat");
    show();
    ASSERT_TRUE(program.shows("Cat"));
    // Set only after the first list has arrived, so that it strikes the request for the public
    // works. It is used up by that one, and trying again succeeds.
    program.server.disturb("/api/artwork/mine", {.code = 500});
    program.click("Public 1");
    ASSERT_TRUE(program.shows("The server has a problem. Please try again later."));
    // The works of the earlier list must not stay beside the message, as if they were the answer
    // to the new choice.
    EXPECT_TRUE(program.hides("Cat"));
    program.click("Try again");
    EXPECT_TRUE(program.shows("Cat"));
}

TEST_F(PublishedWorksTest, TellTheirDocumentsWhatBecameOfThem)
{
    program.waitForCloud();
    // Ties a stored document to a work and marks it as published. Each document starts from this
    // state, so a different one later can only come from what the server tells.
    const auto link = [&](const QString &id, qint64 artworkId, const QString &docType = "local") {
        program.store(id, {}, docType);
        const DocumentWorkflow published{.publishState = PublishState::published, .artworkId = artworkId};
        await(program.shared<DocumentLibrary>().changeWorkflow(id, published));
    };
    // Twenty-five newer works follow, which puts this one beyond the page that is loaded first.
    // Its document has to keep its state although the server would call it taken down.
    link("on the next page", publish("First", {{"status", 4}}));
    for (int number = 0; number < 24; ++number)
        publish("Dog");
    const qint64 last = publish("Last", {{"status", 4}});
    link("taken down", last);
    // The same work as that of the document before, but the content of this one is still in the
    // cloud, so its state must stay as it is.
    link("not fetched yet", last, "cloud");
    link("unknown to the server", 77);

    show();
    const auto stateOf = [&](const QString &id) {
        return await(program.shared<DocumentLibrary>().read(summariesOf, QStringList(id))).first().publishState;
    };
    // This change is awaited first because it proves that the list has arrived and been applied.
    // Checked earlier, the three others would pass without having been put to the test.
    EXPECT_TRUE(QTest::qWaitFor([&] { return stateOf("taken down") == PublishState::takenDown; }));
    for (const char *id : {"on the next page", "not fetched yet", "unknown to the server"})
        EXPECT_EQ(stateOf(id), PublishState::published) << id;
}

TEST_F(PublishedWorksTest, OpenAsADocumentThatStaysTheirs)
{
    // A blank title has to be replaced by "#" and the id. The version 3 and the status 3 come back
    // below as the revision and as being under review.
    publish(" ", {{"current_version_no", 3}, {"status", 3}});
    show();
    const QString name = "#" + QString::number(latest().summary["id"].toInteger());
    ASSERT_TRUE(program.shows(name));
    const QString importing = QString("/api/artwork/%1/import").arg(latest().summary["id"].toInteger());
    program.server.disturb(importing, {.delay = std::chrono::seconds(1)}); // both presses come before the next page
    // Sends two presses in a row. The second one finds the import still running and must neither
    // start another nor create a second document.
    QTest::mouseDClick(&program.window(), Qt::LeftButton, {}, TestView::centreOf(*program.control(name)));
    keepBeads();
    const PatternDocument document = opened();
    EXPECT_EQ(document.name, name);
    EXPECT_EQ(document.width, 2);
    // value() gives an empty frame or layer where none is stored, so a missing one fails the
    // comparison instead of ending the whole run.
    EXPECT_EQ(document.frames.value(0).layers.value(0).pixels.at(1, 1), "F25");
    EXPECT_EQ(document.publishState, PublishState::reviewing);
    EXPECT_EQ(document.designStage, DesignStage::done);
    EXPECT_EQ(document.revision, 3);
    // Equal to the revision, so the document counts as unchanged since it was published.
    EXPECT_EQ(document.publishedRevision, 3);
    EXPECT_EQ(program.documentCount(), 1);

    // Leaves the editor, without which opened() would return at once with the old location. The
    // second opening has to find the stored document by its work and asks neither the server nor
    // the user.
    show();
    program.click(name);
    EXPECT_EQ(opened().id, document.id);
    EXPECT_EQ(imports(), 1);
}

TEST_F(PublishedWorksTest, OpenWithWhateverCanBeReadOfThem)
{
    const QString damaged = "What came from the cloud is damaged. Please try again.";
    const QString unreachable = "The file couldn't be downloaded. Check your connection and try again.";
    const struct {
        const char *what;
        QByteArray file;
        // Without a value the server tells the address at which it offers the file. A value is
        // told in its place, whatever it is.
        std::optional<QString> address;
        QString reason;
    } refused[] = {
        {"no address", {}, "", "This artwork has no pattern file, so it can't be opened."},
        {"a file of this computer", {}, "file:///etc/hostname", unreachable},
        {"no project", "<html>", {}, damaged},
        {"no frames", R"({"frames":[]})", {}, "The pattern file of this artwork is empty, so it can't be opened."},
        {"too large a canvas", R"({"width":1000000,"frames":[{}]})", {}, damaged},
    };
    // The name is cut to 60 characters, both in the list and in the document that is made at the
    // end.
    publish(QString(10'000, 'x'));
    show();
    const QString name(60, 'x');
    ASSERT_TRUE(program.shows(name));
    // The same work is pressed in each round, so a refusal must also leave it ready for the next
    // press. The count of 0 shows that nothing half read was stored.
    for (const auto &[what, file, address, reason] : refused) {
        SCOPED_TRACE(what);
        latest().project = file;
        latest().projectAddress = address;
        program.press(name);
        EXPECT_EQ(program.toast(), reason.toStdString());
        EXPECT_EQ(program.documentCount(), 0);
    }
    // A width of 0 is no reason to refuse the file: the 2 columns that the server tells are used
    // instead. The layer is empty, so no question about beads comes before the editor.
    latest().project = R"({"width":0,"frames":[{"layers":[{}]}]})";
    latest().projectAddress.reset();
    program.press(name);
    const PatternDocument document = opened();
    EXPECT_EQ(document.name, name);
    EXPECT_EQ(document.width, 2) << "as the server tells, when the file does not";
}

TEST_F(PublishedWorksTest, LeaveNothingBehindOnAFullDisk)
{
    program.server.artworks.add(mei, "Wall", dot, 50);
    show();
    ASSERT_TRUE(program.shows("Wall"));
    // Comes after the list is shown, so that the lack of space strikes when the document is saved.
    // SQLite doesn't go below the present size with this limit: what is stored stays readable, but
    // the file can't grow.
    await(program.shared<Database>().run([](Connection &connection) {
        connection.execute("PRAGMA max_page_count = 1"); // it keeps what it has
    }));
    program.press("Wall");
    keepBeads();
    EXPECT_EQ(program.toast(), "The disk is full. Free some space and try again.");
    EXPECT_EQ(program.documentCount(), 0);
    EXPECT_EQ(program.shared<Router>().location(), "/projects");
}

TEST_F(PublishedWorksTest, DoNotOpenForSomebodyWhoHasLeft)
{
    publish("Cat");
    show();
    ASSERT_TRUE(program.shows("Cat"));
    const QString path = QString("/api/artwork/%1/import").arg(latest().summary["id"].toInteger());
    program.server.disturb(path, {.delay = std::chrono::milliseconds(200)});
    program.press("Cat");
    ASSERT_TRUE(QTest::qWaitFor([&] { return imports() == 1; }));
    program.open("/about");
    // Longer than the delay of 200 ms, so the answer has come by the time of the checks. It must
    // neither pull the user back into the editor nor leave a document.
    QTest::qWait(500);
    EXPECT_EQ(program.shared<Router>().location(), "/about");
    EXPECT_EQ(program.documentCount(), 0);
}

TEST_F(PublishedWorksTest, KeepNobodyFromGoingOnWhileTheyAreFetched)
{
    const qint64 id = publish("Cat");
    publish("Diary", {{"status", 2}});
    show();
    ASSERT_TRUE(program.shows("Cat"));
    program.server.disturb(QString("/api/artwork/%1/import").arg(id), {.delay = std::chrono::milliseconds(800)});
    program.click("Cat");
    ASSERT_TRUE(QTest::qWaitFor([&] { return imports() == 1; }));
    // Moves to another list and back while the import is under way. The second press on the work
    // has to join the running import, which is why only one is counted at the end.
    program.click("Private 1");
    EXPECT_TRUE(program.hides("Cat"));
    program.click("All 2");
    ASSERT_TRUE(program.shows("Cat"));
    program.click("Cat");
    keepBeads();
    EXPECT_EQ(opened().name, "Cat");
    EXPECT_EQ(imports(), 1);
}

TEST_F(PublishedWorksTest, CanBeGivenUpWhileTheServerStalls)
{
    const qint64 id = publish("Cat");
    show();
    ASSERT_TRUE(program.shows("Cat"));
    const ArtworkSummary cat = await(program.shared<::Artworks>().fetchArtwork(id));
    // Opening takes two requests, first the import and then the file. Each round stalls one of
    // them, to show that both can be given up.
    for (const QString path : {"/api/artwork/%1/import", "/files/projects/%1"}) {
        const QString stalling = path.arg(id);
        SCOPED_TRACE(stalling.toStdString());
        program.server.disturb(stalling, {.delay = std::chrono::milliseconds(300)});
        const auto before = program.server.requestsTo(stalling).size();
        program.shared<ArtworkDocuments>().edit(cat);
        // Cancelling makes sense only once the stalled request is on its way. The number from
        // before is compared because the log keeps earlier requests.
        ASSERT_TRUE(QTest::qWaitFor([&] { return program.server.requestsTo(stalling).size() > before; }));
        // Goes over all layers without looking for the right one: on an object that has no such
        // property, setProperty() merely adds a dynamic one.
        for (QObject *layer : program.shared<Layers>().host()->children())
            layer->setProperty("patience", 0);
        program.answer("Cancel");
        QTest::qWait(500);
        EXPECT_EQ(program.documentCount(), 0);
    }
    // An opening that was given up must not stand in the way of the next one.
    program.press("Cat");
    keepBeads();
    EXPECT_EQ(opened().name, "Cat");
}

TEST_F(PublishedWorksTest, AreKeptOnceTheUserHasChosenTheirBeads)
{
    publish("Cat");
    show();
    ASSERT_TRUE(program.shows("Cat"));
    program.press("Cat");
    ASSERT_TRUE(QTest::qWaitFor([&] { return isAskedForBeads(); }));
    program.shared<Router>().back();
    ASSERT_TRUE(QTest::qWaitFor([&] { return !isAskedForBeads(); }));
    // Gives a document that is wrongly saved after going back the time to appear before they are
    // counted.
    QTest::qWait(100);
    EXPECT_EQ(program.documentCount(), 0);
    EXPECT_EQ(program.shared<Router>().location(), "/projects");

    program.press("Cat");
    keepBeads();
    EXPECT_EQ(opened().name, "Cat");
    // The location changes before the pattern is necessarily open. The title bears its name only
    // then, so this would time out if the editor asked about the beads once more.
    const auto isOpen = [&] { return program.window().title().startsWith("Cat"); };
    EXPECT_TRUE(QTest::qWaitFor(isOpen)) << "without a second question";
}

TEST_F(PublishedWorksTest, BecomeOneDocumentWhenTwoProgramsOpenThem)
{
    publish("Cat");
    show();
    ASSERT_TRUE(program.shows("Cat"));
    program.press("Cat");
    ASSERT_TRUE(QTest::qWaitFor([&] { return isAskedForBeads(); }));
    program.store("other");
    const qint64 id = program.server.artworks.works.first().id();
    // Links another document to the same work while the question is still open, as a second
    // program could. The check for an existing document thus has to be made after the answer too,
    // or there would be two.
    await(program.shared<DocumentLibrary>().changeWorkflow("other", {.artworkId = id}));
    keepBeads();
    EXPECT_EQ(opened().id, "other");
    EXPECT_EQ(program.documentCount(), 1);
}

TEST_F(PublishedWorksTest, DoNotOpenForWhoeverSignsInNext)
{
    const qint64 id = publish("Diary", {{"status", 2}});
    program.server.accounts.add("li", "secret");
    show();
    ASSERT_TRUE(program.shows("Diary"));
    for (const QString path : {"/api/artwork/%1/import", "/files/projects/%1"}) {
        const QString slow = path.arg(id);
        SCOPED_TRACE(slow.toStdString());
        program.server.disturb(slow, {.delay = std::chrono::milliseconds(300)});
        const auto before = program.server.requestsTo(slow).size();
        program.shared<ArtworkDocuments>().open({.id = id, .title = "Diary"});
        ASSERT_TRUE(QTest::qWaitFor([&] { return program.server.requestsTo(slow).size() > before; }));
        // The user changes while the request is on its way. What arrives belongs to the one
        // before, so it must not be stored or shown, in whichever of the two steps it comes.
        ASSERT_TRUE(await(program.shared<AuthNotifier>().login("li", "secret")));
        QTest::qWait(500);
        EXPECT_EQ(program.shared<Router>().location(), "/projects");
        EXPECT_EQ(program.documentCount(), 0);
        // The next round starts as the owner of the work again.
        ASSERT_TRUE(await(program.shared<AuthNotifier>().login("mei", "secret")));
    }
}

TEST_F(PublishedWorksTest, AreShownWhateverTheServerTellsAboutThem)
{
    const QJsonObject cat{{"id", 1}, {"title", "Cat"}, {"status", 1}};
    const QJsonObject wild{{"id", 2},
                           {"title", "Wild"},
                           {"grid_cols", 1e9},
                           {"grid_rows", 0},
                           {"status", "?"},
                           {"preview_url", "file:///etc/hostname"},
                           {"published_at", 9e18}};
    const struct {
        const char *what;
        QJsonArray list;
        QJsonValue total;
        QStringList names;
    } cases[] = {
        {"the same one twice", {cat, cat}, 2, {"Cat"}},
        {"fewer than there are", {cat, wild}, -1, {"Cat", "Wild"}},
        {"no number", {wild}, "many", {"Wild"}},
        {"one that is none", {"x", cat}, 2, {"Cat"}},
    };
    program.open("/projects");
    program.click("Published");
    ASSERT_TRUE(program.shows("Your published artworks will appear here."));
    program.click("All 0"); // the keys go on to work
    const ExpectedWarning warning("A part of the answer is left out");
    for (const auto &[what, list, total, names] : cases) {
        SCOPED_TRACE(what);
        const QJsonObject answer{{"list", list}, {"total", total}};
        // The answer is captured by value, since the server keeps this function beyond the round
        // in which the variable lives.
        program.server.answer("GET /api/artwork/mine", [answer](const Request &) { return answer; });
        QTest::keySequence(&program.window(), QKeySequence::Refresh);
        const auto shown = [&] {
            QStringList shown = program.words();
            // Order and repetitions are kept, so a work that is shown twice gives "Cat Cat" and
            // fails the first case.
            shown.removeIf([](const QString &word) { return word != "Cat" && word != "Wild"; });
            return shown;
        };
        // The list of the round before may still be there, hence the waiting. Neighbouring cases
        // expect different names, so an old list can't pass for the new one.
        EXPECT_TRUE(QTest::qWaitFor([&, expected = names] { return shown() == expected; }))
            << shown().join(' ').toStdString();
    }
}
