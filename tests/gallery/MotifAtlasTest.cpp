#include "api/client/ApiException.h"
#include "beads/inventory/InventoryController.h"
#include "community/CommunityProgram.h"
#include "components/layers/Layers.h"
#include "gallery/atlas/MotifAtlasService.h"
#include "store/documents/DocumentLibrary.h"

#include <QQmlProperty>

namespace {

class MotifAtlasTest : public testing::Test {
protected:
    void signIn() { signIn(mei); }
    void signIn(const Account &user)
    {
        ASSERT_TRUE(await(program.shared<AuthNotifier>().login(user.username, user.password)));
    }
    MotifAsset asset() { return await(atlas.fetchSubjectAssets(1)).constFirst(); }
    // Counts in the server's ledger, so a test sees what was really booked and not what the
    // program believes.
    static auto timesPaid(const Account &user)
    {
        return std::ranges::count(user.ledger, "motif_atlas_use", &standin::Booking::scene);
    }
    auto timesPaid() const { return timesPaid(mei); }

    // The order of these members matters: the account lives in the server, the program is built
    // with the server, and the service comes from the program. Tests that restart the program ask
    // it for the service again instead of using atlas.
    StandInServer server;
    Account &mei = server.accounts.add("mei", "secret");
    TestProgram program{{900, 700}, server};
    MotifAtlasService &atlas = program.shared<MotifAtlasService>();
    const QString use = "/api/pixel/assets/1/use";
};

} // namespace

TEST_F(MotifAtlasTest, PaysOnceWhenAnswersGetLost)
{
    signIn();
    const MotifAsset cat = asset();
    // The server books the use but its answer is lost. The call must succeed all the same and
    // leave one booking.
    server.disturb(use, {.losesAnswer = true});
    await(atlas.useMotifAsset(cat.id));
    EXPECT_EQ(timesPaid(), 1);

    // The request comes only after everybody has given up.
    server.disturb(use, {.comesLate = true});
    EXPECT_THROW(await(atlas.useMotifAsset(cat.id)), ApiException);
    server.deliverLate();
    // The late request is booked although the caller was told of a failure, so the ledger goes
    // from 1 to 2. The next use has to take up this payment, even after a restart, and the count
    // stays at 2.
    EXPECT_EQ(timesPaid(), 2);
    program.restart();
    signIn();
    await(program.shared<MotifAtlasService>().useMotifAsset(cat.id));
    EXPECT_EQ(timesPaid(), 2);

    // Then it is somebody's next pattern.
    await(program.shared<MotifAtlasService>().useMotifAsset(cat.id));
    EXPECT_EQ(timesPaid(), 3);
}

TEST_F(MotifAtlasTest, PaysOnceWhenThePatternCannotBeKept)
{
    signIn();
    const MotifAsset cat = asset();
    // The co_await makes this lambda a coroutine, so the exception is kept in the task and comes
    // out where the task is awaited, not where the lambda is called.
    const auto fail = []() -> QCoro::Task<> {
        co_await std::suspend_never();
        throw Failure("the disk is full");
    };
    EXPECT_THROW(await(atlas.useMotifAsset(cat.id, fail)), Failure);
    program.restart();
    signIn();
    await(program.shared<MotifAtlasService>().useMotifAsset(cat.id));
    // The use was paid before keeping failed, so the second try after the restart adds no booking.
    EXPECT_EQ(timesPaid(), 1);
}

TEST_F(MotifAtlasTest, RemembersWhoHasPaidWhenSomebodyElseSignsIn)
{
    const Account &ana = server.accounts.add("ana", "secret");
    signIn();
    const MotifAsset cat = asset();
    server.disturb(use, {.delay = std::chrono::milliseconds(300)});
    auto paying = atlas.useMotifAsset(cat.id);
    // Without this wait the other user might sign in before the request has left, and nothing
    // would be under way to interrupt.
    ASSERT_TRUE(QTest::qWaitFor([&] { return !server.requestsTo(use).isEmpty(); }));
    signIn(ana);
    // The call ends with an exception because the user has changed meanwhile. Ana then pays for
    // herself, and when Mei is back her first payment still counts, so each ledger holds one
    // booking.
    EXPECT_THROW(await(std::move(paying)), ApiException);
    await(atlas.useMotifAsset(cat.id));
    EXPECT_EQ(timesPaid(ana), 1);
    signIn();
    await(atlas.useMotifAsset(cat.id));
    EXPECT_EQ(timesPaid(), 1);
}

TEST_F(MotifAtlasTest, FetchesPicturesThatHaveComeAlongDamaged)
{
    const auto pictureOf = [](const char *sent, const char *address) {
        return readRecord<MotifAsset>({{"imageBase64", sent}, {"imageUrl", address}}).picture();
    };
    // Intact data is preferred to the address. Data with a tag in it gives way to the address, but
    // where the address is empty, even broken data is handed out.
    EXPECT_EQ(pictureOf("iVBORw==", "/cat.png"), "data:image/png;base64,iVBORw==");
    EXPECT_EQ(pictureOf("iVB<br>ORw==", "/cat.png"), "/cat.png");
    EXPECT_EQ(pictureOf("iVB\nORw==", ""), "data:image/png;base64,iVB\nORw==") << "it may still do";
}

TEST_F(MotifAtlasTest, NamesPatternsAsTheUserReads)
{
    // Any kind of Chinese takes the Chinese name and the other languages here take the English
    // one, trimmed: " cat " becomes "cat". A blank name gives way to the other.
    const struct {
        const char *language;
        const char *chinese;
        const char *english;
        const char *shown;
    } cases[] = {{"zh", "小猫", "cat", "小猫"},  {"zh-TW", "小猫", "cat", "小猫"}, {"en", "小猫", "cat", "cat"},
                 {"de", "小猫", " cat ", "cat"}, {"zh", " ", "cat", "cat"},        {"en", "小猫", "", "小猫"}};
    for (const auto &[language, chinese, english, shown] : cases) {
        const auto subject = readRecord<MotifSubject>({{"nameZh", chinese}, {"nameEn", english}});
        EXPECT_EQ(subject.name(language), shown) << language;
    }
}

TEST_F(MotifAtlasTest, TellsOnlyItsServerWhoAsks)
{
    signIn();
    // Both servers refuse with 401, so both calls throw alike and only the recorded headers tell
    // them apart. A relative address such as /files/moved goes to the program's own server.
    standin::PathServer elsewhere;
    ASSERT_TRUE(elsewhere.listen());
    elsewhere.answer("GET /cat.png", [](const Request &) -> Answer { throw Refusal{401, "who are you?", 401}; });
    server.answer("GET /files/moved", [&](const Request &) -> Answer { throw Refusal{401, "who are you?", 401}; });
    MotifAsset cat = asset();
    cat.imageUrl = elsewhere.address() + "/cat.png";
    EXPECT_THROW(await(atlas.fetchPicture(cat)), ApiException);
    cat.imageUrl = "/files/moved";
    EXPECT_THROW(await(atlas.fetchPicture(cat)), ApiException);

    // A single request also shows that the refusal elsewhere was not answered with another try.
    ASSERT_EQ(elsewhere.requests.size(), 1);
    EXPECT_FALSE(elsewhere.requests[0].headers.contains("authorization"));
    EXPECT_TRUE(server.requestsTo("/files/moved").last().headers.contains("authorization"));
}

TEST_F(MotifAtlasTest, OpensAPatternInTheEditorOncePaid)
{
    program.shared<InventoryController>().activeBrand();
    signIn();
    program.openUnsaved();
    program.shared<Router>().push("motifAtlas");
    program.press("red cat");
    // After "Cancel" the motif can be pressed again, so the second round starts from the same
    // place. Only "Don't save" lets the import go on, and only then is the use booked.
    for (const char *answer : {"Cancel", "Don't save"}) {
        program.press("spots");
        EXPECT_TRUE(program.shows("Using it costs 1 credit"));
        program.answer("Use");
        EXPECT_EQ(timesPaid(), 0); // first he looks at it in his beads
        program.press("Import pattern");
        EXPECT_TRUE(program.shows("Save “Rose”?"));
        EXPECT_EQ(timesPaid(), 0) << "he may rather go on with his own";
        program.answer(answer);
    }
    // The import runs on after the last answer, so the test waits for the editor before it counts.
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.shared<Router>().location().startsWith("/editor/doc/"); }));
    EXPECT_EQ(timesPaid(), 1);
    EXPECT_EQ(await(program.shared<DocumentLibrary>().summaries()).size(), 1) << "he could leave it unsaved";
}

TEST_F(MotifAtlasTest, KeepsWhatIsPaidForWhoeverHasLeft)
{
    signIn();
    server.disturb(use, {.delay = std::chrono::milliseconds(300)});
    program.open("/motifs");
    program.press("red cat");
    ASSERT_TRUE(program.offers("spots"));
    program.press(*program.controlsNamed("Use").constFirst());
    program.press("Keep as it is");
    // The page may be left only once the request is under way, or there would be nothing paid to
    // keep.
    ASSERT_TRUE(QTest::qWaitFor([&] { return !server.requestsTo(use).isEmpty(); }));
    program.open("/settings");
    EXPECT_EQ(program.toast(), "“red cat” is in your library now.");
    EXPECT_EQ(await(program.shared<DocumentLibrary>().summaries()).size(), 1);
    EXPECT_EQ(program.shared<Router>().location(), "/settings");
}

TEST_F(MotifAtlasTest, HandsAPatternInTheBeadsOfACanvasToWhoeverPicksOne)
{
    signIn();
    // The task is not awaited yet: it ends only when a pattern is picked, and the test has to
    // press the buttons meanwhile.
    auto picking = program.shared<Layers>().ask("Tessellane.Editor/MotifPicker", {{"canvasBrand", "hama"}});
    program.press("red cat");
    // This meets one request only. The first try is refused and books nothing, the second goes
    // through, which makes one booking in the end.
    server.disturb("/api/pixel/assets/5/use", {.code = 62001});
    ASSERT_TRUE(program.offers("large"));
    const auto place = [&] {
        for (QQuickItem *button : program.controlsNamed("Place")) {
            // Accessible.description is an attached property, which QObject::property() does not
            // reach. QQmlProperty needs the button's QML context to resolve the name.
            if (QQmlProperty(button, "Accessible.description", qmlContext(button)).read() == "large")
                return program.press(*button);
        }
        FAIL();
    };
    place();
    EXPECT_EQ(program.toast(), "You don't have enough credits.");
    place();
    const auto picked = await(std::move(picking)).value<PatternDocument>();
    EXPECT_EQ(QSize(picked.width, picked.height), QSize(32, 24));
    EXPECT_EQ(picked.beadBrandKey, "hama");
    EXPECT_EQ(picked.sourceType, DocumentSourceType::motifAtlas);
    EXPECT_EQ(timesPaid(), 1);
}

TEST_F(MotifAtlasTest, KeepsWhatIsPaidForACanvasThatNobodyWaitsAt)
{
    auto picking = program.shared<Layers>().ask("Tessellane.Editor/MotifPicker", {{"canvasBrand", "hama"}});
    program.press("red cat");
    ASSERT_TRUE(program.offers("spots"));
    program.press(*program.controlsNamed("Place").constFirst());
    // Nobody is signed in yet, so the request cannot have left when "Place" was pressed, and the
    // delay is still in time.
    server.disturb(use, {.delay = std::chrono::milliseconds(300)});
    signInWhenAsked(program, mei); // from where he comes back to the gallery
    ASSERT_TRUE(QTest::qWaitFor([&] { return !server.requestsTo(use).isEmpty(); }));
    program.closeLayers();
    // Closing the layer gives whoever asked an invalid value, while the paid pattern goes to the
    // library.
    EXPECT_FALSE(await(std::move(picking)).isValid());
    EXPECT_EQ(program.toast(), "“red cat” is in your library now.");
    EXPECT_EQ(await(program.shared<DocumentLibrary>().summaries()).size(), 1);
}

TEST_F(MotifAtlasTest, KeepsToTheLatestSearch)
{
    program.open("/motifs");
    ASSERT_TRUE(program.offers("red cat"));
    EXPECT_TRUE(program.shows("60 / 72 subjects"));
    QQuickItem &field =
        *fieldIn(*program.window().contentItem(), "What would you like to make? For example, “pink cat”");
    const auto search = [&](const QString &text) {
        field.setProperty("text", text);
        // Key events go to the item with the focus, so the field needs it before Return is sent.
        field.forceActiveFocus();
        QTest::keyClick(&program.window(), Qt::Key_Return);
    };
    // Only the first search is delayed, so the answer for "bear" comes after the one for "green
    // rabbit". The wait of 500 ms outlasts the 400 ms, and the late answer must change nothing.
    server.disturb("/api/pixel/ai-search", {.delay = std::chrono::milliseconds(400)});
    search("bear");
    search("green rabbit");
    EXPECT_TRUE(program.offers("green rabbit"));
    QTest::qWait(500);
    EXPECT_TRUE(program.controlsNamed("red bear").isEmpty() && program.controlsNamed("orange bear").isEmpty());

    // Some searches find patterns of several subjects.
    search("blue spots");
    EXPECT_TRUE(program.offers("spots"));
    EXPECT_TRUE(program.shows("9 patterns") && program.hides("Searching…"));
    EXPECT_TRUE(program.controlsNamed("green rabbit").isEmpty());
    // The first search for "dragon" fails, which says nothing about what exists. The second is
    // answered and really finds nothing.
    server.disturb("/api/pixel/ai-search", {.code = 500});
    search("dragon");
    EXPECT_TRUE(program.hides("Searching…"));
    EXPECT_FALSE(program.words().contains("Nothing found. Try other words.")) << "nobody knows";
    search("dragon");
    EXPECT_TRUE(program.shows("Nothing found. Try other words.") && program.hides("Searching…"));
    EXPECT_TRUE(program.offers("red cat")) << "he can go on from there";
    program.press("Back");
    EXPECT_TRUE(program.hides("Nothing found. Try other words."));
    EXPECT_TRUE(program.offers("red cat"));
    EXPECT_EQ(field.property("text"), "");

    // "Back" also clears words that were typed but never searched for.
    field.setProperty("text", "no search yet");
    program.press("Back");
    EXPECT_EQ(field.property("text"), "");
    EXPECT_TRUE(program.offers("red cat"));
}
