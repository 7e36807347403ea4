/*
 * Runs what a user can do with the pattern of an artwork, such as making a document, a bead task
 * or a pattern sheet of it, and checks what that costs and what it leaves in the library. A test
 * puts a work on the test server, starts an action through Visitor, answers the dialogs by the
 * text of their buttons and then compares credits, toast and documents. The user begins with 120
 * credits and a work from publish costs 5 unless a test changes that, so 115 means paid once and
 * 120 not paid at all.
 */
#include "artwork/Visitor.h"

#include "beads/inventory/InventoryController.h"
#include "components/layers/Layers.h"
#include "store/documents/DocumentLibrary.h"

namespace {

class ArtworkMakingTest : public testing::Test {
protected:
    // Adds a work of 2 × 2 beads by the other user. The given fields are written after the price
    // of 5, so they can replace it as well. The result refers to the server's own entry: changing
    // it later changes what the server answers from then on.
    standin::Artworks::Work &publish(const QJsonObject &fields = {})
    {
        standin::Artworks::Work &work = server.artworks.add(author, "Cat", {"rr", "kk"});
        work.summary["download_price"] = 5;
        for (auto field = fields.begin(); field != fields.end(); ++field)
            work.summary[field.key()] = field.value();
        return work;
    }
    // Loads each document that the library lists, so that tests can count them as well as look
    // into them. The result of load is dereferenced unchecked, so a listed document has to be
    // loadable.
    QList<PatternDocument> library()
    {
        QList<PatternDocument> documents;
        for (const DocumentSummary &document : await(visitor.shared<DocumentLibrary>().summaries()))
            documents += *await(visitor.shared<DocumentLibrary>().load(document.id));
        return documents;
    }

    // The order matters: the accounts belong to the server, and the visitor needs both. Members
    // are destroyed in reverse, so the visitor goes before the server.
    StandInServer server;
    const Account &author = server.accounts.add("mei", "secret");
    const Account &user = server.accounts.add("ana", "secret");
    Visitor visitor{server, user};
};

} // namespace

TEST_F(ArtworkMakingTest, MakesANewPatternOfAWorkThatIsPaidOnce)
{
    const qint64 id = publish({{"allow_repost", 0}}).id();
    // The payment goes through, but the file fails after it: 5 of 120 credits are gone and no
    // document has been made.
    server.disturb(QString("/files/projects/%1").arg(id), {.status = 500});
    visitor.run("use", id);
    EXPECT_TRUE(visitor.shows("Open “Cat” as a new pattern of yours?\n\n"
                              "It costs 5 credits. You only pay once for each artwork."));
    visitor.answer("Get it for 5 credits");
    EXPECT_NE(visitor.toast(), "");
    EXPECT_EQ(user.credits(), 115);
    EXPECT_TRUE(library().isEmpty());

    // The payment of the failed round still counts, so this round must offer the work for nothing.
    visitor.run("use", id);
    visitor.run("use", id); // pressed twice
    EXPECT_TRUE(visitor.shows("Open “Cat” as a new pattern of yours?\n\n"
                              "You have paid for this artwork already. It costs nothing more."));
    visitor.answer("Use it");
    EXPECT_TRUE(QTest::qWaitFor([&] { return visitor.shared<Router>().location().startsWith("/editor/doc/"); }));
    EXPECT_EQ(user.credits(), 115);
    // One document, although the action was started twice.
    ASSERT_EQ(library().size(), 1);
    const PatternDocument document = library().first();
    EXPECT_EQ(document.name, "Cat");
    EXPECT_EQ(document.sourceType, DocumentSourceType::library);
    EXPECT_EQ(document.sourceArtworkId, id);
    EXPECT_EQ(document.artworkId, std::nullopt) << "it would change the work of somebody else";
    // Taken over from allow_repost, which is 0 in the work above.
    EXPECT_FALSE(document.allowRepost);
}

TEST_F(ArtworkMakingTest, CostsNothingWhileAnUnsavedPatternIsInTheWay)
{
    visitor.shared<InventoryController>().activeBrand();
    visitor.openUnsaved();
    visitor.shared<Router>().push("about");
    visitor.run("use", publish().id());
    visitor.answer("Get it for 5 credits");
    // This question comes after the user has agreed to the price but before anything is paid, so
    // cancelling here must leave all 120 credits.
    EXPECT_TRUE(visitor.shows("Save “Rose”?"));
    visitor.answer("Cancel");
    EXPECT_TRUE(visitor.hides("Save “Rose”?"));
    // Nothing on the screen would tell of a late payment, so it is given time to happen.
    QTest::qWait(200);
    EXPECT_EQ(user.credits(), 120);
}

TEST_F(ArtworkMakingTest, MakesBeadTasksOfOneCopyForEachVersion)
{
    const qint64 id = publish().id();
    server.disturb(QString("/api/artwork/%1/blueprint").arg(id), {.code = 500}); // there is another way
    // Runs the action as far as the page for a new task and leaves that page through the given
    // button. If a question about the price came up while costs is false, nobody would answer it
    // and the wait for the page would fail.
    const auto makeTask = [&](bool costs, const QString &end) {
        visitor.run("beadTask", id);
        if (costs)
            visitor.answer("Get it for 5 credits");
        EXPECT_TRUE(QTest::qWaitFor([&] { return visitor.shared<Router>().location().startsWith("/bead-tasks/new"); }));
        EXPECT_TRUE(visitor.offers("Create task"));
        visitor.press(end);
        EXPECT_TRUE(QTest::qWaitFor([&] { return visitor.shared<Router>().pages()->depth() == 0; }));
        visitor.closeLayers(); // the question whether to begin
    };
    makeTask(true, "Back");
    EXPECT_TRUE(library().isEmpty()) << "no task, no pattern";
    makeTask(false, "Create task"); // nobody is asked to pay twice
    makeTask(false, "Create task");
    // Two tasks of the same unchanged version share one copy.
    ASSERT_EQ(library().size(), 1);
    PatternDocument copy = library().first();
    // The higher revision tells that the copy no longer equals the work, so the next task needs a
    // fresh copy beside it.
    ++copy.revision; // she has drawn on in it
    await(visitor.shared<DocumentLibrary>().save(copy));
    makeTask(false, "Create task");
    EXPECT_EQ(library().size(), 2) << "the task is made of the work";
    // A new version of the work makes the existing copies outdated, which adds a third document.
    server.artworks.find(QString::number(id), &author).summary["current_version_no"] = 2;
    makeTask(false, "Create task");
    EXPECT_EQ(library().size(), 3);
    // Five runs, one payment: 120 - 5 = 115.
    EXPECT_EQ(user.credits(), 115);
}

TEST_F(ArtworkMakingTest, MakesATaskOfOnesOwnWorkInEitherWay)
{
    const qint64 id = server.artworks.add(user, "Fox", {"rr", "kk"}).id();
    // Counts all requests for the file since the test began, so the numbers add up over both
    // rounds.
    const auto askedFor = [&](const char *file) {
        return server.requestsTo(QString("/api/artwork/%1/%2").arg(id).arg(file)).size();
    };
    // In the first round the blueprint arrives and the import isn't needed: 1 and 0. In the second
    // the blueprint is refused, so the import is asked for in its place: 2 and 1.
    for (const bool isRefused : {false, true}) {
        if (isRefused)
            server.disturb(QString("/api/artwork/%1/blueprint").arg(id), {.code = 500});
        visitor.run("beadTask", id);
        EXPECT_TRUE(visitor.offers("Create task"));
        EXPECT_EQ(askedFor("blueprint"), isRefused ? 2 : 1);
        EXPECT_EQ(askedFor("import"), isRefused ? 1 : 0);
        visitor.leavePage();
    }
}

TEST_F(ArtworkMakingTest, CostsThePriceThatTheUserHasAgreedTo)
{
    for (const char *action : {"use", "beadTask", "patternSheet"}) {
        SCOPED_TRACE(action);
        const qint64 id = publish({{"download_price", 0}}).id();
        const auto setPrice = [&](int price) {
            server.artworks.find(QString::number(id), &author).summary["download_price"] = price;
        };
        // This summary still says that the work is free. The dialog has to show the 20 credits
        // that the server asks by then, not the price in the summary.
        const ArtworkSummary seen = visitor.artwork(id);
        setPrice(20);
        visitor.shared<ArtworkActions>().run(action, seen);
        EXPECT_TRUE(visitor.offers("Get it for 20 credits"));
        EXPECT_TRUE(visitor.words().filter("It costs 20 credits").size() == 1);
        // The price changes once more while the dialog is open. The user has agreed to 20 and not
        // to 30, so nothing may be paid.
        setPrice(30);
        visitor.answer("Get it for 20 credits");
        EXPECT_EQ(visitor.toast(), "The author has just changed the price. Nothing was paid, please look again.");
        EXPECT_EQ(user.credits(), 120);
    }
}

TEST_F(ArtworkMakingTest, CostsNothingOnceNobodyWaits)
{
    const Account &next = server.accounts.add("lea", "secret");
    // Two moments at which the user may be gone while an answer is still due: when the artwork is
    // read again and when its blueprint is fetched. The blueprint is refused besides, which would
    // otherwise lead on to the import.
    const std::pair<QString, std::optional<int>> waits[]{{"/api/artwork/%1", {}}, {"/api/artwork/%1/blueprint", 500}};
    for (const auto &[path, refusal] : waits) {
        for (const bool anotherSignsIn : {false, true}) {
            const qint64 id = publish().id();
            const QString slow = path.arg(id);
            SCOPED_TRACE(slow.toStdString() + (anotherSignsIn ? " for another user" : ""));
            visitor.run("beadTask", id);
            ASSERT_TRUE(visitor.offers("Get it for 5 credits"));
            // Requests made before the question don't count: the user has to leave while the one
            // that follows the answer is under way.
            const auto before = server.requestsTo(slow).size();
            server.disturb(slow, {.delay = std::chrono::milliseconds(300), .code = refusal});
            visitor.answer("Get it for 5 credits");
            ASSERT_TRUE(QTest::qWaitFor([&] { return server.requestsTo(slow).size() > before; }));
            if (anotherSignsIn) {
                EXPECT_TRUE(await(visitor.shared<AuthNotifier>().login("lea", "secret")));
            } else {
                for (QObject *layer : visitor.shared<Layers>().host()->children())
                    layer->setProperty("patience", 0);
                visitor.answer("Cancel");
            }
            // Longer than the delay of 300 ms, so the late answer arrives and would set off a
            // payment if the action were still alive.
            QTest::qWait(500);
            EXPECT_EQ(user.credits(), 120);
            // Whoever signs in meanwhile must not pay for what somebody else has agreed to.
            EXPECT_EQ(next.credits(), 120);
            // Brings the first user back for the next round, whichever way this one went.
            EXPECT_TRUE(await(visitor.shared<AuthNotifier>().login("ana", "secret")));
        }
    }
}

TEST_F(ArtworkMakingTest, OpensThePatternSheet)
{
    const qint64 id = publish().id();
    visitor.run("patternSheet", id);
    visitor.answer("Get it for 5 credits");
    EXPECT_TRUE(visitor.comesTo("/export/blueprint"));
    EXPECT_EQ(user.credits(), 115);
    EXPECT_TRUE(library().isEmpty());
    visitor.leavePage();

    // Both cells are empty. The work doesn't come from publish, so its price isn't set to 5.
    const qint64 empty = server.artworks.add(author, "Nothing", {".."}).id();
    visitor.run("patternSheet", empty);
    visitor.answer("Get it for 2 credits");
    EXPECT_EQ(visitor.toast(), "This artwork is empty, so it has no pattern sheet.");
}

TEST_F(ArtworkMakingTest, ShowsTheBeadsBesideThePegboard)
{
    visitor.run("viewBeads", publish().id());
    visitor.answer("Get it for 5 credits");
    // The rows "rr" and "kk" are two beads wide and two high.
    EXPECT_TRUE(visitor.shows("2 × 2"));
    EXPECT_EQ(user.credits(), 115);
    EXPECT_TRUE(library().isEmpty());
}

TEST_F(ArtworkMakingTest, IsOpenToGuests)
{
    const_cast<Account &>(user).profile["is_guest"] = true;
    // The fixture's visitor was made before the profile changed, so a second one is needed that is
    // a guest from its start.
    Visitor guest(server, user);
    // The work is the guest's own, so no question about a price comes before the sheet.
    guest.run("patternSheet", server.artworks.add(user, "Mine", {"r"}).id());
    EXPECT_TRUE(guest.comesTo("/export/blueprint"));
}

TEST_F(ArtworkMakingTest, TellsWhatCannotBeMade)
{
    // Where two reasons apply, the text tells which one goes first: a work that is animated and
    // has no file is refused as an animation.
    const struct {
        QJsonObject change;
        QStringList actions;
        std::string text;
    } cases[] = {
        {{{"has_animation", 1}, {"file_size", 0}}, {"beadTask"}, "Only still pictures can become a bead task."},
        {{{"file_size", 0}},
         {"beadTask", "use", "patternSheet", "viewBeads"},
         "This artwork comes without its pattern."},
        {{{"allow_blueprint", 0}, {"allow_download", 0}}, {"beadTask"}, "The author doesn't share this pattern."},
        {{{"allow_download", 0}}, {"use"}, "The author keeps the pattern to themselves."},
        {{{"allow_blueprint", 0}}, {"patternSheet", "viewBeads"}, "The author doesn't share the pattern sheet."},
    };
    for (const auto &[change, actions, text] : cases) {
        for (const QString &action : actions) {
            SCOPED_TRACE(action.toStdString());
            standin::Artworks::Work &work = publish();
            // Read before the change, so the summary still allows everything. The refusal has to
            // come from what the server says now.
            const ArtworkSummary seen = visitor.artwork(work.id());
            for (auto field = change.begin(); field != change.end(); ++field)
                work.summary[field.key()] = field.value();
            visitor.shared<ArtworkActions>().run(action, seen);
            EXPECT_EQ(visitor.toast(), text);
        }
    }
    // Each refusal has to come before a payment.
    EXPECT_EQ(user.credits(), 120);
}

TEST_F(ArtworkMakingTest, OffersWhatTheAuthorAllows)
{
    visitor.run("download", publish({{"allow_download", 0}}).id());
    EXPECT_TRUE(visitor.shows("5 credits"));
    visitor.answer("Use the pattern");
    // The refused choice must leave the dialog usable, because the sheet can still be bought.
    EXPECT_EQ(visitor.toast(), "The author keeps the pattern to themselves.");
    visitor.answer("Get the pattern sheet");
    EXPECT_TRUE(
        visitor.shows("It costs 5 credits. You only pay once, for the pattern sheet and the pattern together."));
    visitor.answer("Cancel");
    EXPECT_EQ(user.credits(), 120);
}

TEST_F(ArtworkMakingTest, ShowsWhichBeadsAreMissing)
{
    // Each of the 11 letters is a colour of its own, and the factor 10 turns each cell into 10 ×
    // 10 beads: 11 × 100 = 1,100.
    const qint64 id = server.artworks.add(author, "Rainbow", {"krpoygbvnlw"}, 10).id();
    visitor.showSection("BeadUsageLegend", id);
    EXPECT_TRUE(visitor.shows("11 colours · 1,100 beads"));
    visitor.press("H06");
    EXPECT_EQ(visitor.toast(), "H06 (#2F2B2F) copied");
    // Nothing is in stock, so what is missing equals what the work needs.
    visitor.press("Missing colours: 11 · beads: 1,100");
    EXPECT_TRUE(visitor.shows("MARD · Rainbow"));
    visitor.answer("Add to shopping list");
    // The 100 missing beads of a colour fit into one pack, which makes 11 packs for 11 colours.
    visitor.answer("Add 11 packs");
    EXPECT_EQ(visitor.toast(), "Added to your shopping list");
}

TEST_F(ArtworkMakingTest, NamesACopyOfAnUntitledWorkAsItsAuthorDid)
{
    // A title of blanks counts as none, so the name has to come from elsewhere in the work, where
    // "Cat" remains. The price of 0 makes the button read "Use it".
    const qint64 id = publish({{"title", " "}, {"download_price", 0}}).id();
    visitor.run("use", id);
    visitor.answer("Use it");
    ASSERT_TRUE(QTest::qWaitFor([&] { return visitor.shared<Router>().location().startsWith("/editor/doc/"); }));
    EXPECT_EQ(library().first().name, "Cat");
}
