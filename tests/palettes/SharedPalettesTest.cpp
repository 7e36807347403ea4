#include "api/palettes/SharedPalettes.h"
#include "api/people/People.h"
#include "beads/inventory/InventoryController.h"
#include "beads/systems/CustomColorSystems.h"
#include "community/CommunityProgram.h"
#include "components/layers/Layers.h"
#include "support/BeadItem.h"

namespace {

/// Ana has shared a palette, which Mei finds.
class SharedPalettesTest : public testing::Test {
protected:
    standin::Palettes::Palette &ocean() { return server.palettes.find(oceanId); }
    QString oceanPage() const { return "/palettes/" + QString::number(oceanId); }

    // The letters go to whatever has the focus, so the field has to be active already. A second
    // call goes on after the text of the first.
    static void write(const CommunityProgram &program, const QByteArray &text)
    {
        for (const char letter : text)
            QTest::keyClick(&program.window(), letter);
    }
    // The hint is a text of its own within the field, and clicking it gives the field the focus.
    // It has to be visible, so this works only on a field that is still empty.
    static void writeInto(CommunityProgram &program, const QString &hint, const QByteArray &text)
    {
        ASSERT_TRUE(program.shows(hint));
        for (const QQuickItem *label : program.texts()) {
            if (label->property("text") == hint)
                program.click(*label);
        }
        write(program, text);
    }
    /// What a screen reader tells of the button for likes.
    static QString likes(const TestProgram &program)
    {
        return program.control("Like this palette")->property("text").toString();
    }

    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const Account &ana = server.accounts.add("ana", "secret");
    // Comes last because it needs both the server and the account of its owner, and members are
    // initialised in this order.
    const qint64 oceanId = server.palettes.add(ana, "Ocean", {"#000080", "#FFFFFF", "#1E90FF"}, "Waves").id;
};

} // namespace

TEST_F(SharedPalettesTest, AreFoundFromOnesOwnColourSystemsAndLiked)
{
    CommunityProgram program(server, mei);
    program.shared<Layers>().open("Tessellane.Beads/ColorSystemPickerSheet");
    program.press("My own");
    program.press("Palettes from others");
    program.press("Ocean");
    ASSERT_TRUE(program.comesTo(oceanPage()));
    ASSERT_TRUE(program.shows("Waves"));

    program.press("Follow");
    program.press("Like this palette");
    EXPECT_TRUE(QTest::qWaitFor([&] { return likes(program) == "1"; }));
    EXPECT_TRUE(program.offers("Following"));
    // The page may show the like before the server has it, so both sides are checked.
    EXPECT_TRUE(QTest::qWaitFor([&] { return ocean().likes.contains(mei.uuid()); }));
    EXPECT_TRUE(server.people.follows.contains({mei.uuid(), ana.uuid()}));

    // The server is not asked again, but what has changed since is there.
    program.press("Back");
    program.press("Ocean");
    ASSERT_TRUE(program.offers("Following"));
    EXPECT_EQ(likes(program), "1");
    program.press("Like this palette");
    EXPECT_TRUE(QTest::qWaitFor([&] { return ocean().likes.isEmpty() && likes(program) == "0"; }));
    // Still 1 after the page was opened twice, so the second time used the palette that was
    // already loaded.
    EXPECT_EQ(ocean().views, 1);
    program.press("Back");
    // The first step back leads to the list of palettes, the second to the sheet from which it was
    // opened.
    program.press("Back");
    EXPECT_TRUE(program.offers("Palettes from others")) << "the list is there again, with whatever was saved";

    // Another user sees what is his own.
    await(program.shared<AuthNotifier>().login("ana", "secret"));
    program.open(oceanPage());
    EXPECT_TRUE(program.shows("Waves"));
    // Nobody can follow himself, so the owner gets neither of the two buttons.
    EXPECT_TRUE(program.controlsNamed("Follow").isEmpty() && program.controlsNamed("Following").isEmpty());
}

TEST_F(SharedPalettesTest, ShowWhatChangedWhileTheyWereOnTheirWay)
{
    CommunityProgram program(server, mei);
    server.disturb(QString("/api/color-group/%1").arg(oceanId), {.delay = std::chrono::milliseconds(300)});
    program.open(oceanPage());
    // The view is counted when the request arrives, while the answer is held back for 300 ms. The
    // follow below thus falls between the two.
    ASSERT_TRUE(QTest::qWaitFor([&] { return ocean().views == 1; }));
    EXPECT_TRUE(await(program.shared<People>().toggleFollow({.uuid = ana.uuid()})));
    // Makes sure that the palette has not arrived yet. Its answer may still say that nobody
    // follows, and must not undo what the user did in the meantime.
    EXPECT_FALSE(program.words().contains("Waves"));
    EXPECT_TRUE(program.offers("Following"));
}

TEST_F(SharedPalettesTest, KeepTheirLikesWhenTheServerFails)
{
    ocean().likes = {"somebody"};
    CommunityProgram program(server, mei);
    program.open(oceanPage());
    ASSERT_TRUE(program.shows("Waves"));
    server.disturb(QString("/api/color-group/%1/like").arg(oceanId), {.code = 500});
    // The number may rise to 2 at once, but has to return to 1 when the server refuses. Which
    // toast appears doesn't matter here, only that one does.
    program.press("Like this palette");
    EXPECT_NE(program.toast(), "no toast");
    EXPECT_TRUE(QTest::qWaitFor([&] { return likes(program) == "1"; }));
}

TEST_F(SharedPalettesTest, KeepAnEarlierLikeOfWhichNobodyTells)
{
    const QString liking = QString("/api/color-group/%1/like").arg(oceanId);
    ocean().likes = {"somebody", mei.uuid()};
    // Nobody is signed in yet, so the page can't know that one of the two likes is hers.
    TestProgram program({800, 700}, server);
    program.open(oceanPage());
    program.press("Like this palette");
    signInWhenAsked(program, mei);
    // The request switches a like on or off. The first one removes the like she already had, and
    // the program has to notice and send a second to restore it.
    ASSERT_TRUE(QTest::qWaitFor([&] { return server.requestsTo(liking).size() == 2; })) << "one took it back";
    // Leaves time for a third request, which would remove the like again.
    QTest::qWait(200);
    EXPECT_TRUE(ocean().likes.contains(mei.uuid()));
    EXPECT_EQ(likes(program), "2");

    // She takes it back, and does not hear that it has worked.
    server.disturb(liking, {.losesAnswer = true});
    program.press("Like this palette");
    ASSERT_NE(program.toast(), "no toast");
    ASSERT_FALSE(ocean().likes.contains(mei.uuid()));
    program.press("Like this palette");
    // The fourth request switches the like on by mistake and the fifth takes it back. What counts
    // is the user's wish, which leaves the one like of somebody else.
    ASSERT_TRUE(QTest::qWaitFor([&] { return server.requestsTo(liking).size() == 5; }));
    EXPECT_TRUE(QTest::qWaitFor([&] { return !ocean().likes.contains(mei.uuid()) && likes(program) == "1"; }));
}

TEST_F(SharedPalettesTest, ShowTheColoursThatAreSearchedFor)
{
    CommunityProgram program(server, mei);
    program.open(oceanPage());
    ASSERT_TRUE(program.shows("#1E90FF"));
    // The blank in front and the case are ignored. "ff" occurs in #1E90FF and #FFFFFF but not in
    // #000080.
    writeInto(program, "Search by code or colour value", " ff");
    EXPECT_TRUE(program.hides("#000080"));
    EXPECT_TRUE(program.shows("#1E90FF") && program.shows("#FFFFFF"));
    // Continues the same search, which is now "ffx" and matches nothing.
    write(program, "x");
    EXPECT_TRUE(program.shows("No colours like this"));
}

TEST_F(SharedPalettesTest, TellOfWhichColoursThereAreBeads)
{
    CommunityProgram program(server, mei);
    program.shared<InventoryController>().activeBrand();
    const auto bead = [&](const QString &code) {
        return await(program.shared<BeadStock>().read(beadItem, QString("mard"), code));
    };
    // The stock may take a while to be there, so it is awaited before any bead of it is used.
    ASSERT_TRUE(QTest::qWaitFor([&] { return bead("A02").has_value(); }));
    for (const char *code : {"A01", "A02"})
        await(program.shared<BeadStock>().change(changeBeadStock, *bead(code)->id, StockChange{.change = 120}));
    // Another maker's A02 is black.
    ocean().colors = {{"a1", bead("A01")->hex}, {"A02", "#000000"}, {"A03", bead("A03")->hex}};
    program.open(oceanPage());
    EXPECT_TRUE(program.shows("You have beads of 1 of these 3 colours."));
}

TEST_F(SharedPalettesTest, AreLoadedAgainAfterAFailure)
{
    CommunityProgram program(server, mei);
    // Strikes the first request only, so trying again brings the palette.
    server.disturb(QString("/api/color-group/%1").arg(oceanId), {.code = 500});
    program.open(oceanPage());
    ASSERT_TRUE(program.shows("We couldn't open this palette"));
    program.press("Try again");
    EXPECT_TRUE(program.shows("Waves"));
}

TEST_F(SharedPalettesTest, AreSearchedThroughAllPages)
{
    // With 85 newer palettes Ocean comes last, so a search finds it only after going through all
    // pages.
    for (int number = 1; number <= 85; ++number)
        server.palettes.add(ana, "Sweets " + QString::number(number), {"#FF0000"});
    CommunityProgram program(server, mei);
    program.open("/palettes");
    ASSERT_TRUE(program.shows("Sweets 85"));
    EXPECT_LT(server.requestsTo("/api/color-group/shared").size(), 3) << "before anybody searches";
    writeInto(program, "Search palettes", " OCE");
    EXPECT_TRUE(program.shows("Ocean"));
    EXPECT_FALSE(program.words().contains("Sweets 85"));

    // Finding Ocean has already brought in the whole list. A further letter has to be answered
    // from it, without another request.
    const qsizetype requests = server.requestsTo("/api/color-group/shared").size();
    write(program, "x");
    EXPECT_TRUE(program.shows("No palettes found"));
    EXPECT_EQ(server.requestsTo("/api/color-group/shared").size(), requests) << "all of them are known by now";
}

TEST_F(SharedPalettesTest, AreNotSearchedWithoutEnd)
{
    // Each page repeats the same palette while the total promises a million. Nothing new arrives,
    // and the search has to end on that.
    server.answer("GET /api/color-group/shared", [](const auto &) { // whatever page is wanted
        return QJsonObject{{"list", QJsonArray{QJsonObject{{"id", 7}, {"name", "Sea"}}}}, {"total", 1'000'000}};
    });
    CommunityProgram program(server, mei);
    program.open("/palettes");
    ASSERT_TRUE(program.shows("Sea"));
    writeInto(program, "Search palettes", "x");
    EXPECT_TRUE(program.shows("No palettes found"));
}

TEST_F(SharedPalettesTest, AreTakenDownAndPutBack)
{
    CommunityProgram program(server, ana);
    program.open("/palettes?managerMode=1");
    program.press("More");
    program.press("Palettes I have shared");
    program.press("Take down");
    EXPECT_EQ(program.toast(), "“Ocean” is taken down");
    EXPECT_TRUE(program.shows("Taken down"));
    EXPECT_FALSE(ocean().isShared);
    program.press("Back");
    EXPECT_TRUE(program.hides("Ocean"));

    program.press("More");
    program.press("Palettes I have shared");
    // From here on, sharing again leads to a review first, so the toast has to differ and the
    // palette can still be shared again afterwards.
    server.palettes.reviews = true;
    ASSERT_TRUE(program.offers("Share again"));
    // The toast below still has the old name, as the program learns of the new one only when it
    // renews the list after the request.
    ocean().name = "Sea"; // elsewhere
    program.press("Share again");
    EXPECT_EQ(program.toast(), "“Ocean” will be back once we have looked at it");
    EXPECT_TRUE(program.shows("Sea")) << "the list is renewed";
    server.palettes.reviews = false;
    program.press("Share again");
    EXPECT_EQ(program.toast(), "“Sea” is shared again");
    program.press("Back");
    EXPECT_TRUE(program.shows("Sea"));

    // Taken down without the program's knowledge, so its own page has to offer sharing again from
    // what the server tells.
    ocean().isShared = false;
    program.open(oceanPage());
    ASSERT_TRUE(program.shows("Waves"));
    program.press("More");
    program.answer("Share again");
    EXPECT_EQ(program.toast(), "“Sea” is shared again");
}

TEST_F(SharedPalettesTest, GoToWhoeverWantsOne)
{
    CommunityProgram program(server, ana);
    QQmlEngine &engine = *qmlEngine(&program.window());
    const auto askForOne = [&] {
        // The function is handed to the page and stores the palette in a global variable, where
        // picked() reads it. Until then picked() gives an empty palette.
        program.shared<Router>().push("palettePlaza", {}, {}, engine.evaluate("palette => { picked = palette }"));
    };
    const auto picked = [&] { return engine.globalObject().property("picked").toVariant().value<SharedPalette>(); };
    engine.evaluate("var picked");

    askForOne();
    program.press("Autumn wood");
    // Waits for the three colours and not just for a name, as whoever picks a palette needs it
    // complete.
    EXPECT_TRUE(QTest::qWaitFor([&] { return picked().colors.size() == 3; }));
    EXPECT_EQ(picked().name, "Autumn wood");

    askForOne();
    program.press("More");
    program.press("Palettes I have shared");
    // Ocean may be on the list of all palettes too. Only when the other palette is gone is it
    // clear that the press goes to the user's own list.
    ASSERT_TRUE(program.hides("Autumn wood"));
    program.press("Ocean");
    EXPECT_TRUE(QTest::qWaitFor([&] { return picked().name == "Ocean"; }));
    EXPECT_TRUE(program.comesTo("/home")) << "both pages are closed";
}

TEST_F(SharedPalettesTest, AreImportedByTheirNumbers)
{
    CommunityProgram program(server, mei);
    program.open("/palettes");
    const auto import = [&](const QByteArray &number) {
        program.press("More");
        program.press("Get a palette by its number");
        ASSERT_TRUE(program.shows("Palette number"));
        write(program, number);
    };
    import("-3");
    // A negative number isn't even offered for import.
    EXPECT_TRUE(program.controlsNamed("Get it").isEmpty());
    program.closeLayers();

    import(QByteArray::number(oceanId + (1LL << 32))); // the same in 32 bits
    // If the number were cut to 32 bits, this would import Ocean. It has to fail and leave no
    // colour system behind.
    program.answer("Get it");
    EXPECT_NE(program.toast(), "no toast");
    EXPECT_TRUE(program.shared<CustomColorSystems>().systems().isEmpty());

    import(" " + QByteArray::number(oceanId));
    program.answer("Get it");
    EXPECT_EQ(program.toast(), "“Ocean” is now among your colour systems");
    // value() gives an empty system or colour where there is none, so a failed import shows up as
    // a difference.
    EXPECT_EQ(program.shared<CustomColorSystems>().systems().value(0).colors.value(0), PixelColor({"A1", "#000080"}));
    EXPECT_EQ(ocean().imports, 1);

    // A second program on the same server, with a guest: he too gets as far as the field for the
    // number.
    TestProgram guests({800, 700}, server);
    EXPECT_TRUE(await(guests.shared<AuthNotifier>().loginAsGuest()));
    guests.open("/palettes");
    guests.press("More");
    guests.press("Get a palette by its number");
    EXPECT_TRUE(guests.shows("Palette number"));
}
