#include "TestProgram.h"

#include "api/secrets/FileSecretStore.h"
#include "components/press/PressedThing.h"
#include "core/tasks/InBackground.h"
#include "shell/start/Application.h"
#include "support/ScreenReader.h"
#include "support/TestView.h"

#include <QAccessible>
#include <QTest>
#include <gtest/gtest.h>
#include <private/qquickwindow_p.h>
#include <qpa/qwindowsysteminterface.h>

// Goes depth first, a parent before its children. A hidden or fully transparent item ends the
// search there, so nothing inside it is found.
static void collect(QQuickItem *item, const std::function<bool(const QQuickItem &)> &wanted, QList<QQuickItem *> &found)
{
    if (!item->isVisible() || item->opacity() == 0)
        return;
    if (wanted(*item))
        found += item;
    for (QQuickItem *child : item->childItems())
        collect(child, wanted, found);
}

QList<QQuickItem *> textsIn(const QQuickWindow &window)
{
    QList<QQuickItem *> found;
    const auto isText = [](const QQuickItem &item) {
        return item.inherits("QQuickText") && !item.property("text").toString().isEmpty();
    };
    collect(window.contentItem(), isText, found);
    return found;
}

QStringList wordsIn(const QQuickWindow &window)
{
    QStringList words;
    for (const QQuickItem *text : textsIn(window))
        words += text->property("text").toString();
    return words;
}

/// A busy machine may need long for what takes a moment.
static bool happens(const std::function<bool()> &condition) { return QTest::qWaitFor(condition, 30'000); }

/// Without motion everything has happened once the pending events are through.
static void settle()
{
    // One round may post what the next has to handle. Objects given to deleteLater need the second
    // call, as processEvents alone may leave them alive.
    for (int round = 0; round < 3; ++round) {
        QCoreApplication::processEvents();
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    }
}

TestProgram::TestProgram(QSize size, const QString &language, int themeMode)
    : m_ownServer(std::make_unique<StandInServer>())
    , server(*m_ownServer)
{
    startNew(size, language, themeMode);
}

// Here m_ownServer stays empty and the caller's server is used, which has to outlive this program.
TestProgram::TestProgram(QSize size, StandInServer &server, const QString &language, int themeMode)
    : server(server)
{
    startNew(size, language, themeMode);
}

TestProgram::TestProgram(const QDir &profile)
    : m_place(profile)
    , m_ownServer(std::make_unique<StandInServer>())
    , server(*m_ownServer)
{
    auto secrets = std::make_unique<FileSecretStore>(profile.filePath("secrets.json"));
    m_application = std::make_unique<Application>(profile, profile, std::move(secrets));
    start({900, 800});
}

void TestProgram::startNew(QSize size, const QString &language, int themeMode)
{
    m_application = std::make_unique<Application>(server.leadHere(profile()));
    m_application->preferences.storeOrThrow("app_language", language); // at once, for a second program
    m_application->theme.setThemeMode(themeMode);
    start(size);
}

void TestProgram::start(QSize size)
{
    Application &application = *m_application;
    // settle relies on this: its three rounds could be over before a motion is.
    application.motion.setReduced(true);
    // An empty list, as when nothing is chosen; a real dialog would hold up the test.
    application.fileDialogs.answerer = [](const FileQuestion &) { return QStringList(); };
    application.webPages.opener = [](const QUrl &) { return true; };
    m_program = std::make_unique<ProgramWindow>(application);
    QObject::connect(&shared<Layers>(), &Layers::toastWanted, &window(),
                     [this](const QString &text) { m_toasts += text; });
    window().resize(size);
    application.startUp.start();
    if (!happens([&] { return application.auth.state().status != AuthStatus::unknown; }))
        ADD_FAILURE() << "the program does not start";
}

void TestProgram::close()
{
    // Lists put their rows away only later. Without their engine, these would wait for pictures in the next program.
    delete &window();
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    // The ProgramWindow was built on the Application and therefore goes first.
    m_program.reset();
    m_application.reset();
    backgroundThreads().waitForDone(); // what is still written lies in the profile
    // Whoever waited for that ends before the next program begins. On Windows, his files would keep their folder.
    settle();
}

void TestProgram::restart()
{
    // Asked before close deletes the window. The profile stays, so the new Application can find
    // what the old one has stored there.
    const QSize size = window().size();
    close();
    m_application = std::make_unique<Application>(profile());
    start(size);
}

void TestProgram::setInFront(bool isInFront)
{
    QWindowSystemInterface::handleWindowActivated(isInFront ? &window() : nullptr);
    settle();
}

TestProgram::~TestProgram() { close(); }

void TestProgram::signIn()
{
    shared<AuthNotifier>().change([](AuthState &state) {
        state.status = AuthStatus::authenticated;
        state.user = UserProfile();
    });
}

void TestProgram::open(const QString &location)
{
    shared<Router>().goTo(location);
    settle();
}

void TestProgram::openUnsaved()
{
    // The rose travels with the route as its extra value and is not stored here, which makes it
    // unsaved.
    PatternDocument rose{.id = "rose", .name = "Rose", .width = 8, .height = 8, .colors = {{"R1", "#FF0000"}}};
    rose.frames = {{.id = "f", .layers = {{.id = "l"}}}};
    rose.frames[0].layers[0].pixels.set(1, 1, "R1");
    shared<Router>().push("editorDocument", {{"docId", rose.id}}, QVariant::fromValue(rose));
    settle();
}

static QAccessibleActionInterface *actionsOf(const QQuickItem &item)
{
    auto *meaning = QAccessible::queryAccessibleInterface(const_cast<QQuickItem *>(&item));
    return meaning ? meaning->actionInterface() : nullptr;
}

static QString spokenName(QQuickItem *control)
{
    return QAccessible::queryAccessibleInterface(control)->text(QAccessible::Name);
}

static QList<QQuickItem *> controlsIn(QQuickItem &view)
{
    startScreenReader();
    QList<QQuickItem *> found;
    const auto isControl = [](const QQuickItem &item) {
        // Disabled items are left out, and so are those without a press action, such as plain
        // texts.
        const auto *actions = item.isEnabled() ? actionsOf(item) : nullptr;
        return actions && actions->actionNames().contains(QAccessibleActionInterface::pressAction());
    };
    collect(&view, isControl, found);
    return found;
}

QList<QQuickItem *> TestProgram::controls() const { return controlsIn(*window().contentItem()); }

/// The dialogs and menus, the uppermost one last.
static QList<QQuickItem *> layersOf(const QQuickWindow &window)
{
    for (const QQuickItem *item : window.contentItem()->childItems()) {
        if (item->inherits("QQuickOverlay"))
            return item->childItems();
    }
    return {};
}

QList<QQuickItem *> TestProgram::controlsInLayers() const
{
    QList<QQuickItem *> controls;
    for (QQuickItem *layer : layersOf(window()))
        controls += controlsIn(*layer);
    return controls;
}

static QList<QQuickItem *> named(const QString &name, QList<QQuickItem *> controls)
{
    controls.removeIf([&](QQuickItem *item) { return spokenName(item) != name; });
    return controls;
}

/// One of those with this name, as soon as it is there.
static QQuickItem *waitFor(const QString &name, const std::function<QList<QQuickItem *>()> &controls, int place = 0)
{
    // The condition sets this while it is polled, looking for the controls anew each time. value
    // gives null if there are too few, so place 1 waits until two controls bear the name. After 30
    // seconds without success it throws, so callers get no null.
    QQuickItem *found = nullptr;
    const auto isThere = [&] { return (found = named(name, controls()).value(place)); };
    if (!happens(isThere))
        throw std::runtime_error("nothing to press is called " + name.toStdString());
    return found;
}

QList<QQuickItem *> TestProgram::controlsNamed(const QString &name) const { return named(name, controls()); }

QQuickItem *TestProgram::control(const QString &name, int place) const
{
    return waitFor(
        name, [this] { return controls(); }, place);
}

void TestProgram::click(const QQuickItem &item)
{
    QTest::mouseClick(&window(), Qt::LeftButton, {}, TestView::centreOf(item));
    settle();
}

/// Whether one of these layers can be seen and has the given property, such as "modal".
static bool anyIs(const char *property, const QList<QQuickItem *> &layers)
{
    // The property is read from the parent because the layer is just the visible item of a popup.
    // A parent without such a property counts as false.
    return std::ranges::any_of(layers, [=](const QQuickItem *layer) {
        return layer->isVisible() && layer->parent() && layer->parent()->property(property).toBool();
    });
}

/// Whether a click in its middle is for this control.
static bool canBeClicked(const QQuickItem &control, const QQuickWindow &window)
{
    const QPoint place = TestView::centreOf(control);
    const QList<QQuickItem *> layers = layersOf(window);
    // The uppermost layer is last. With the control in the second of three layers, index 1, this
    // leaves the third. A control outside the layers has index -1, so they all count as above it.
    const QList<QQuickItem *> above = layers.sliced(layers.indexOf(layerAround(control)) + 1);
    if (!QRect({}, window.size()).contains(place) || anyIs("modal", above))
        return false;
    const PressedThing thing = PressedThing::at(*window.contentItem(), place);
    return thing.item == &control && !thing.isDeaf;
}

void TestProgram::press(QQuickItem &control)
{
    QQuickWindowPrivate::get(&window())->polishItems(); // lays out what has just come
    // A real click is preferred, as it also tests that the control can be reached. One that is
    // covered or lies outside the window is pressed by its accessible action instead, so it must
    // have one.
    if (canBeClicked(control, window())) {
        click(control);
        return QTest::mouseMove(&window(), {1, 1}); // or the next click there could be the second of a double-click
    }
    actionsOf(control)->doAction(QAccessibleActionInterface::pressAction());
    settle();
}

/// Until what follows lies in its place, and no dialog that has closed lies above it.
static void waitForView(const QQuickWindow &window)
{
    // Gives a dialog a moment to begin closing; asked at once, the condition could hold before
    // anything has started to leave.
    QTest::qWait(20);
    happens([&] { return !anyIs("isLeaving", layersOf(window)); });
}

void TestProgram::click(const QString &name)
{
    click(*control(name));
    waitForView(window());
}

void TestProgram::press(const QString &name)
{
    press(*control(name));
    waitForView(window());
}

void TestProgram::answer(const QString &name)
{
    // Layers come lowest first and each is put before the ones so far: from A, B it makes B's
    // controls, then A's. If both have a button of that name, the one in B is pressed.
    const auto fromTheTop = [this] {
        QList<QQuickItem *> controls;
        for (QQuickItem *layer : layersOf(window()))
            controls = controlsIn(*layer) + controls;
        return controls;
    };
    press(*waitFor(name, fromTheTop));
    waitForView(window());
}

bool TestProgram::shows(const QString &text) const
{
    // The whole text of an item has to match, not a part of it.
    return happens([&] { return words().contains(text); });
}

bool TestProgram::hides(const QString &text) const
{
    // Holds at once if the text is not there yet, so what is still to come has to be awaited
    // first.
    return happens([&] { return !words().contains(text); });
}

bool TestProgram::offers(const QString &control) const
{
    return happens([&] { return !controlsNamed(control).isEmpty(); });
}

bool TestProgram::comesTo(const QString &location) const
{
    return happens([&] { return shared<Router>().location() == location; });
}

std::string TestProgram::toast()
{
    // Hands out the oldest toast and forgets it, so several are read in the order they came.
    return happens([&] { return !m_toasts.isEmpty(); }) ? m_toasts.takeFirst().toStdString() : "no toast";
}

void TestProgram::closeLayers()
{
    // One Escape for each layer, which is enough for three lying on top of each other.
    for (int layer = 0; layer < 3; ++layer)
        QTest::keyClick(&window(), Qt::Key_Escape);
    settle();
}

QImage TestProgram::picture() const { return window().grabWindow(); }
