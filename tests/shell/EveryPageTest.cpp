#include "support/TestProgram.h"

#include "api/session/AuthNotifier.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"
#include "components/theme/Theme.h"
#include "core/tasks/InBackground.h"
#include "editor/document/NewDocument.h"
#include "shell/routes/RouteTable.h"
#include "store/documents/DocumentLibrary.h"
#include "support/Await.h"

#include <QAccessible>
#include <QTest>
#include <gtest/gtest.h>

namespace {

constexpr QSize wide(1280, 720);
constexpr QSize narrow(360, 640);

/// Slices run side by side, each with its share of the pages; see CMakeLists.txt.
constexpr int slices = 8;

/// Locations of all routes that belong to a slice. What they show is the first of its kind on the server, or 1.
QStringList locationsOf(int slice)
{
    const QList<Route> routes = sectionRoutes() + pageRoutes();
    QStringList locations;
    for (qsizetype i = slice; i < routes.size(); i += slices)
        locations << QString(routes[i].path)
                         .replace(":publicId", "801000")
                         .replace("/artworks/:artworkId/history", "/artworks/5002/history") // the user's own
                         .replace(":artworkId", "5001")
                         .replace(":albumId", "301")
                         .replace(":collectionId", "701")
                         .replace(":topicId", "301")
                         .replace(QRegularExpression(":\\w+"), "1");
    if (slice == 0) // the other editor
        locations << "/editor/doc/1?mode=basic";
    return locations;
}

bool isCut(const QQuickItem &text)
{
    return text.property("truncated").toBool() || text.property("contentWidth").toReal() > text.width() + 1
        || text.property("contentHeight").toReal() > text.height() + 1;
}

/// A graphics card rounds the edges of letters by the order in which it has met them.
bool looksLike(const QImage &picture, const QImage &other)
{
    const auto isNear = [](int value, int wanted) { return std::abs(value - wanted) <= 4; };
    return picture.size() == other.size() && picture.format() == other.format()
        && std::equal(picture.bits(), picture.bits() + picture.sizeInBytes(), other.bits(), isNear);
}

/// Whatever a screen reader can tell of a view and of all that it holds.
QString toldOf(const QAccessibleInterface *view)
{
    QString told;
    for (const auto kind : {QAccessible::Name, QAccessible::Description, QAccessible::Value})
        told += view->text(kind) + '\n';
    for (int i = 0; i < view->childCount(); ++i)
        told += toldOf(view->child(i));
    return told;
}

/// Texts that can be seen, but not heard.
QStringList silentWords(const TestProgram &program)
{
    const QString told = toldOf(QAccessible::queryAccessibleInterface(&program.window()));
    const auto isLetter = [](QChar sign) { return sign.isLetterOrNumber(); };
    QStringList silent;
    for (const QQuickItem *text : program.texts()) {
        const QString words = text->property("text").toString();
        const bool isSymbol = text->property("font").value<QFont>().family().startsWith("Material Icons");
        if (!isSymbol && std::ranges::any_of(words, isLetter) && !told.contains(words, Qt::CaseInsensitive))
            silent << words;
    }
    return silent;
}

/// With what the locations need, and something in each list of its user.
class SignedInProgram : public TestProgram {
public:
    explicit SignedInProgram(QSize size, const QString &language = "en", int themeMode = 0)
        : TestProgram(size, language, themeMode)
    {
        fillLists();
        signIn();
        PatternDocument document =
            newDocument("Rose", {8, 8}, {{"A06", "#FEAC4C"}, {"H19", "#F6EFE2"}}, shared<LanguageController>());
        document.id = "1";
        document.designStage = DesignStage::done; // or nothing could be made of it
        document.frames.first().layers.first().pixels.set(0, 0, "A06");
        document.beadBrandKey = "mard"; // the user's, or he would be asked
        await(shared<DocumentLibrary>().save(document));
    }

    /// Waits until there is something to do.
    void open(const QString &location)
    {
        const bool isConsole = location.startsWith("/administration");
        const bool isEntrance = location == "/login" || location == "/register"; // nobody who is signed in comes here
        if (isEntrance || isConsole != std::exchange(m_isInConsole, isConsole))
            await(shared<AuthNotifier>().logoutLocally());
        if (isConsole)
            signInAsAdministrator();
        else if (!isEntrance)
            signIn();
        TestProgram::open(location);
        for (QList<QQuickItem *> leaving; !(leaving = controlsNamed("Leave")).isEmpty();)
            press(*leaving.last()); // nobody misses what a press has changed
        EXPECT_TRUE(QTest::qWaitFor([this] { return !controls().isEmpty(); })) << "no way on from here";
    }

private:
    void fillLists()
    {
        Account &leo = server.accounts.add("leo", "secret");
        leo.profile["user_uuid"] = "1"; // whose account administrators see
        server.artworks.add(m_mei, "Cat", {"r.", ".r"});
        server.topics.add(m_mei, "Pets", "Those you live with");
        const qint64 dog = server.artworks.add(m_user, "Dog", {"b.", ".b"}).id();
        server.albums.add(m_user, "Pets", {dog});
        server.collections.add(m_user, "Small ones", {dog});
        server.artworks.works.last().favorites += m_user.uuid();
        server.artworks.works.last().visits[m_user.uuid()] = QDateTime::currentDateTimeUtc();
        server.people.follows = {{m_user.uuid(), m_mei.uuid()}, {m_mei.uuid(), m_user.uuid()}};
        server.people.blocks.insert({m_user.uuid(), leo.uuid()});
        server.palettes.add(m_user, "Autumn", {"#B5482A", "#E0A030"});
        server.suggestions.add(m_user, {{"title", "Print sheets by colour"}, {"content", "It saves paper"}}, 1);
        server.comments.add(m_mei, dog, "So cute!");
        server.ask(m_user, "POST", "/api/voziruro/text-to-pixel",
                   {{"description", "a cat"}, {"width", 32}, {"height", 32}});
    }

    void signIn()
    {
        if (shared<AuthNotifier>().isRegisteredUser())
            return;
        m_user.profile["status"] = 1; // what is pressed may delete the account
        EXPECT_TRUE(await(shared<AuthNotifier>().login(m_user.username, m_user.password)));
    }

    /// Always another one with something to decide on: what is pressed may end the last one's rights.
    void signInAsAdministrator()
    {
        if (shared<AuthNotifier>().state().status == AuthStatus::authenticated)
            return;
        const Account &moderator =
            server.administrators.add("moderator" + QString::number(++m_administrators), "secret");
        server.fillQueues(moderator, 1);
        server.ask(moderator, "POST", "/api/announcement/manage", {{"title", "News"}, {"content", "Come and see"}});
        EXPECT_TRUE(await(shared<AuthNotifier>().login(moderator.username, moderator.password)));
    }

    const Account &m_mei = server.accounts.add("mei", "secret"); // whose homepage is 801000
    Account &m_user = server.accounts.add("ana", "secret");
    bool m_isInConsole = false;
    int m_administrators = 0;
};

/// Presses every control of one page, and every control of the dialogs and menus that these open.
class PageVisitor {
public:
    PageVisitor(SignedInProgram &program, const QString &location)
        : m_program(program)
        , m_location(location)
    {
        m_program.open(m_location);
        m_untouched = look();
        listen("the page");
    }

    void pressAll()
    {
        const qsizetype controls = m_program.controls().size();
        for (qsizetype index = 0; index < controls; ++index) {
            qsizetype inLayers = 0;
            for (qsizetype next = 0; next <= inLayers; ++next) {
                returnToPage();
                // A document takes its time; an earlier press may also have put controls away for good.
                if (!QTest::qWaitFor([&] { return index < m_program.controls().size(); }, 500))
                    return;
                const auto present = m_program.controls();
                m_program.press(*present[index]);
                const auto above = m_program.controlsInLayers();
                inLayers = above.size();
                if (next == 0 && inLayers > 0)
                    listen("what control " + QString::number(index) + " opens");
                if (next < inLayers)
                    m_program.press(*above[next]);
                closeLayers();
            }
        }
    }

private:
    /// Some ask first whether what was chosen in them may get lost.
    void closeLayers() const
    {
        m_program.closeLayers();
        for (int layer = 0; layer < 5 && !m_program.controlsInLayers().isEmpty(); ++layer) {
            if (const auto discard = m_program.controlsNamed("Discard"); !discard.isEmpty())
                m_program.press(*discard.last());
            else
                QTest::keyClick(&m_program.window(), Qt::Key_Escape);
        }
    }

    void listen(const QString &place) const
    {
        const QStringList silent = silentWords(m_program);
        EXPECT_TRUE(silent.isEmpty()) << place.toStdString() << " keeps from a screen reader:\n"
                                      << silent.join('\n').toStdString();
    }

    /// Where the program is, and what can be read and done there.
    QStringList look() const
    {
        QStringList seen = m_program.words();
        seen << m_program.shared<Router>().location();
        for (const QQuickItem *control : m_program.controls())
            seen << QString::number(quintptr(control), 16);
        return seen;
    }

    void returnToPage()
    {
        if (look() == m_untouched)
            return;
        m_program.open(m_location);
        m_untouched = look();
    }

    SignedInProgram &m_program;
    QString m_location;
    QStringList m_untouched;
};

QString nameOf(QQuickItem *control)
{
    const auto *spoken = QAccessible::queryAccessibleInterface(control);
    return spoken ? spoken->text(QAccessible::Name) : QString();
}

/// Whatever a page still loads could take the keyboard away in the middle.
void letLoad(SignedInProgram &program)
{
    for (qsizetype asked = -1; asked != program.server.requests.size(); QTest::qWait(50)) {
        asked = program.server.requests.size();
        for (int round = 0; round < 5; ++round) {
            await(program.shared<Database>().run(hasDocument, QString()));
            backgroundThreads().waitForDone();
            QCoreApplication::processEvents();
        }
    }
}

/// Goes through a page with the Tab key, until that leads back to where it began. Gives the names of the controls that
/// no key leads to.
QStringList walkByKeyboard(SignedInProgram &program)
{
    QQuickWindow &window = program.window();
    if (QQuickItem *first = window.activeFocusItem())
        first->setFocus(false);
    const QImage withoutFocus = program.picture();
    QList<QPointer<QQuickItem>> stops; // a list drops cards that are out of sight
    for (;;) {
        QTest::keyClick(&window, Qt::Key_Tab);
        QQuickItem *stop = window.activeFocusItem();
        if (!stop || stops.contains(stop))
            break;
        stops << stop;
        const std::string name = nameOf(stop).toStdString();
        EXPECT_NE(name, "") << stop->metaObject()->className() << ", stop " << stops.size() << ", has no name";
        EXPECT_TRUE(QRectF({}, window.size()).contains(stop->mapRectToScene(stop->boundingRect()).center()))
            << name << " has the keyboard out of sight";
        EXPECT_NE(program.picture(), withoutFocus) << name << " does not show that it has the keyboard";
    }
    // In a group, such as a palette, and on a PressableCard the arrow keys lead on, and a field has keys for what lies
    // in it.
    const auto isReached = [&](const QQuickItem *control) {
        return std::ranges::any_of(stops, [&](const QPointer<QQuickItem> &stop) {
            return stop
                && (stop == control || stop->parentItem() == control->parentItem()
                    || (stop->property("dims").isValid() && stop->isAncestorOf(control)
                        && control->property("focusPolicy").toInt() == Qt::ClickFocus)
                    || (stop->inherits("QQuickTextInput") && stop->isAncestorOf(control)));
        });
    };
    QStringList unreached;
    for (QQuickItem *control : program.controls()) {
        if (!isReached(control))
            unreached += nameOf(control);
    }
    return unreached;
}

class EveryPage : public testing::TestWithParam<int> { };

} // namespace

// Warnings fail every test, so this finds any script error of a view.
TEST_P(EveryPage, SurvivesEachOfItsControls)
{
    for (const QSize size : {wide, narrow}) {
        SignedInProgram program(size);
        for (const QString &location : locationsOf(GetParam())) {
            SCOPED_TRACE(location.toStdString());
            PageVisitor(program, location).pressAll();
        }
    }
}

TEST_P(EveryPage, ShowsItsTextsWhole)
{
    for (const QString language : {"zh", "en"}) {
        for (const QSize size : {wide, narrow}) {
            SignedInProgram program(size, language, language == "zh"); // either theme has its turn
            for (const QString &location : locationsOf(GetParam())) {
                program.open(location);
                letLoad(program);
                for (const QQuickItem *text : program.texts())
                    EXPECT_FALSE(isCut(*text))
                        << location.toStdString() << " cuts " << text->property("text").toString().toStdString();
            }
        }
    }
}

TEST_P(EveryPage, HasRoomForTheLongestLanguage)
{
    SignedInProgram program(narrow, "de");
    for (const QString &location : locationsOf(GetParam())) {
        program.open(location);
        letLoad(program);
        for (const QQuickItem *text : program.texts())
            EXPECT_FALSE(isCut(*text)) << location.toStdString() << " cuts "
                                       << text->property("text").toString().toStdString();
    }
}

TEST_P(EveryPage, CanBeUsedWithTheKeyboardAlone)
{
    for (const QSize size : {wide, narrow}) {
        SignedInProgram program(size);
        for (const QString &location : locationsOf(GetParam())) {
            SCOPED_TRACE(location.toStdString());
            program.open(location);
            letLoad(program);
            if (const auto question = program.controlsInLayers(); !question.isEmpty()) {
                program.press(*question.last()); // says yes to what has to be answered first
                letLoad(program);
            }
            EXPECT_TRUE(program.window().title().contains(" – ")) << "the window does not tell where one is";
            const QStringList unreached = walkByKeyboard(program);
            EXPECT_TRUE(unreached.isEmpty()) << "no key leads to " << unreached.join(", ").toStdString();
        }
    }
}

INSTANTIATE_TEST_SUITE_P(Slices, EveryPage, testing::Range(0, slices));

TEST(SwitchedPage, LooksAsIfItHadStartedThatWay)
{
    for (const QString location : {"/home", "/projects", "/settings", "/settings/shortcuts"}) {
        SCOPED_TRACE(location.toStdString());
        TestProgram fresh(narrow, "zh", 1);
        fresh.open(location);

        TestProgram switched(wide, "en", 0);
        switched.open(location);
        switched.shared<LanguageController>().switchLanguage("zh");
        switched.shared<Theme>().setThemeMode(1);
        switched.window().resize(narrow);

        EXPECT_TRUE(QTest::qWaitFor([&] { return looksLike(switched.picture(), fresh.picture()); }));
        EXPECT_EQ(switched.words(), fresh.words());
    }
}
