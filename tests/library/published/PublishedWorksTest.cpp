#include "library/actions/LibraryProgram.h"

namespace {

const QStringList dot{"r.", ".r"};

/// The library of somebody who has published works, with this part of it open.
class PublishedWorksTest : public testing::Test {
protected:
    PublishedWorksTest()
        : mei(program.server.accounts.add("mei", "secret"))
    {
        EXPECT_TRUE(await(program.shared<AuthNotifier>().login("mei", "secret")));
    }

    /// Returns the id.
    qint64 publish(const QString &title, const QJsonObject &fields = {})
    {
        QJsonObject &summary = program.server.artworks.add(mei, title, dot).summary;
        for (auto field = fields.begin(); field != fields.end(); ++field)
            summary[field.key()] = field.value();
        return summary["id"].toInteger();
    }
    standin::Artworks::Work &latest() { return program.server.artworks.works.first(); }

    void show()
    {
        program.open("/projects");
        const auto isThere = [&] { return !program.controlsNamed(tab()).isEmpty(); };
        ASSERT_TRUE(QTest::qWaitFor(isThere)) << "the tab tells how many there are";
        program.click(*program.control(tab()));
    }
    QString tab() const { return "Published " + QString::number(program.server.artworks.works.size()); }
    bool waitFor(const QString &text)
    {
        return QTest::qWaitFor([&] { return program.shows(text); });
    }
    void search(const QString &text)
    {
        QTest::keySequence(&program.window(), QKeySequence::Find);
        for (const QChar letter : text)
            QTest::keyClick(&program.window(), letter.toLatin1());
    }
    qsizetype imports() const
    {
        return std::ranges::count_if(program.server.requests,
                                     [](const Request &request) { return request.path.endsWith("/import"); });
    }
    /// Once the editor shows it.
    PatternDocument opened()
    {
        const auto &router = program.shared<Router>();
        if (!QTest::qWaitFor([&] { return router.location().startsWith("/editor/doc/"); }))
            return {};
        return program.stored(router.location().section('/', -1));
    }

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
    EXPECT_TRUE(waitFor("Cat"));
    EXPECT_TRUE(program.shows("Taken down"));

    program.click(*program.control("Private 1"));
    EXPECT_TRUE(waitFor("Diary"));
    EXPECT_FALSE(program.shows("Cat"));

    await(program.shared<AuthNotifier>().logout());
    EXPECT_TRUE(waitFor("You need an account for this."));
    EXPECT_FALSE(program.shows("Diary"));
    program.server.accounts.add("li", "secret");
    ASSERT_TRUE(await(program.shared<AuthNotifier>().login("li", "secret")));
    EXPECT_TRUE(waitFor("You have no private artworks"));
}

TEST_F(PublishedWorksTest, AreFoundOnWhateverPageTheyLie)
{
    publish("Red cat");
    publish("Wide", {{"grid_cols", 60}, {"grid_rows", 40}});
    for (int number = 0; number < 50; ++number)
        publish("Dog");
    show();
    ASSERT_TRUE(waitFor("Dog"));
    EXPECT_FALSE(program.shows("Red cat"));
    search("cat");
    EXPECT_TRUE(waitFor("Red cat"));
    EXPECT_FALSE(program.shows("Dog"));

    QTest::keyClick(&program.window(), Qt::Key_Escape);
    EXPECT_TRUE(waitFor("Dog"));
    search("wide");
    EXPECT_TRUE(waitFor("Wide"));
    program.click(*program.control("Filter"));
    program.answer("≤52");
    program.answer("Apply");
    EXPECT_TRUE(waitFor("No artworks found"));
}

TEST_F(PublishedWorksTest, AreAskedForAgainAfterAFailure)
{
    publish("Cat");
    show();
    ASSERT_TRUE(waitFor("Cat"));
    program.server.disturb("/api/artwork/mine", {.code = 500});
    program.click(*program.control("Public 1"));
    ASSERT_TRUE(waitFor("The server has a problem. Please try again later."));
    EXPECT_FALSE(program.shows("Cat"));
    program.click(*program.control("Try again"));
    EXPECT_TRUE(waitFor("Cat"));
}

TEST_F(PublishedWorksTest, TellTheirDocumentsWhatBecameOfThem)
{
    const auto link = [&](const QString &id, qint64 artworkId, const QString &docType = "local") {
        program.store(id, {}, docType);
        const DocumentWorkflow published{.publishState = PublishState::published, .artworkId = artworkId};
        await(program.shared<DocumentLibrary>().changeWorkflow(id, published));
    };
    link("on the next page", publish("First", {{"status", 4}}));
    for (int number = 0; number < 24; ++number)
        publish("Dog");
    const qint64 last = publish("Last", {{"status", 4}});
    link("taken down", last);
    link("not fetched yet", last, "cloud");
    link("unknown to the server", 77);

    show();
    const auto stateOf = [&](const QString &id) {
        return await(program.shared<DocumentLibrary>().read(summariesOf, QStringList(id))).first().publishState;
    };
    EXPECT_TRUE(QTest::qWaitFor([&] { return stateOf("taken down") == PublishState::takenDown; }));
    for (const char *id : {"on the next page", "not fetched yet", "unknown to the server"})
        EXPECT_EQ(stateOf(id), PublishState::published) << id;
}

TEST_F(PublishedWorksTest, OpenAsADocumentThatStaysTheirs)
{
    publish(" ", {{"current_version_no", 3}, {"status", 3}});
    show();
    const QString name = "#" + QString::number(latest().summary["id"].toInteger());
    ASSERT_TRUE(waitFor(name));
    program.press(*program.control(name));
    program.press(*program.control(name)); // who is in doubt presses twice
    const PatternDocument document = opened();
    EXPECT_EQ(document.name, name);
    EXPECT_EQ(document.width, 2);
    EXPECT_EQ(document.frames.value(0).layers.value(0).pixels.at(1, 1), "#E4455A");
    EXPECT_EQ(document.publishState, PublishState::reviewing);
    EXPECT_EQ(document.designStage, DesignStage::done);
    EXPECT_EQ(document.revision, 3);
    EXPECT_EQ(document.publishedRevision, 3);
    EXPECT_EQ(program.documentCount(), 1);

    show();
    program.click(*program.control(name));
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
        std::optional<QString> address;
        QString reason;
    } refused[] = {
        {"no address", {}, "", "This artwork has no project file, so it can't be opened."},
        {"a file of this computer", {}, "file:///etc/hostname", unreachable},
        {"no project", "<html>", {}, damaged},
        {"no frames", R"({"frames":[]})", {}, "The project file of this artwork is empty, so it can't be opened."},
        {"too large a canvas", R"({"width":1000000,"frames":[{}]})", {}, damaged},
    };
    publish(QString(10'000, 'x'));
    show();
    const QString name(60, 'x');
    ASSERT_TRUE(waitFor(name));
    for (const auto &[what, file, address, reason] : refused) {
        SCOPED_TRACE(what);
        latest().project = file;
        latest().projectAddress = address;
        program.press(*program.control(name));
        program.expectToast(reason);
        EXPECT_EQ(program.documentCount(), 0);
    }
    latest().project = R"({"frames":[{"layers":[{}]}]})";
    latest().projectAddress.reset();
    program.press(*program.control(name));
    const PatternDocument document = opened();
    EXPECT_EQ(document.name, name);
    EXPECT_EQ(document.width, 2) << "as the server tells, when the file does not";
}

TEST_F(PublishedWorksTest, DoNotOpenForSomebodyWhoHasLeft)
{
    publish("Cat");
    show();
    ASSERT_TRUE(waitFor("Cat"));
    const QString path = QString("/api/artwork/%1/import").arg(latest().summary["id"].toInteger());
    program.server.disturb(path, {.delay = std::chrono::milliseconds(200)});
    program.press(*program.control("Cat"));
    ASSERT_TRUE(QTest::qWaitFor([&] { return imports() == 1; }));
    program.open("/about");
    QTest::qWait(500);
    EXPECT_EQ(program.shared<Router>().location(), "/about");
    EXPECT_EQ(program.documentCount(), 0);
}
