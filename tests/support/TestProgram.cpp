#include "TestProgram.h"

#include "shell/start/Application.h"
#include "support/ScreenReader.h"
#include "support/TestView.h"

#include <QAccessible>
#include <QTest>
#include <gtest/gtest.h>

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

/// Without motion everything has happened once the pending events are through.
static void settle()
{
    for (int round = 0; round < 3; ++round) {
        QCoreApplication::processEvents();
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    }
}

TestProgram::TestProgram(QSize size, const QString &language, int themeMode)
    : m_application(std::make_unique<Application>(server.leadHere(QDir(m_profile.path()))))
{
    Application &application = *m_application;
    application.preferences.store("app_language", language);
    application.theme.setThemeMode(themeMode);
    application.motion.setReduced(true);
    application.fileDialogs.answerer = [](const FileQuestion &) { return QStringList(); };
    application.webPages.opener = [](const QUrl &) {};
    m_program = std::make_unique<ProgramWindow>(application);
    window().resize(size);
    application.startUp.start();
    if (!QTest::qWaitFor([&] { return application.auth.state().status != AuthStatus::unknown; }))
        ADD_FAILURE() << "the program does not start";
}

TestProgram::~TestProgram() = default;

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

static QAccessibleActionInterface *actionsOf(const QQuickItem &item)
{
    auto *meaning = QAccessible::queryAccessibleInterface(const_cast<QQuickItem *>(&item));
    return meaning ? meaning->actionInterface() : nullptr;
}

static QList<QQuickItem *> controlsIn(QQuickItem &view)
{
    startScreenReader();
    QList<QQuickItem *> found;
    const auto isControl = [](const QQuickItem &item) {
        const auto *actions = item.isEnabled() ? actionsOf(item) : nullptr;
        return actions && actions->actionNames().contains(QAccessibleActionInterface::pressAction());
    };
    collect(&view, isControl, found);
    return found;
}

QList<QQuickItem *> TestProgram::controls() const { return controlsIn(*window().contentItem()); }

QList<QQuickItem *> TestProgram::controlsInLayers() const
{
    for (QQuickItem *item : window().contentItem()->childItems()) {
        if (item->inherits("QQuickOverlay"))
            return controlsIn(*item);
    }
    return {};
}

void TestProgram::press(QQuickItem &control)
{
    actionsOf(control)->doAction(QAccessibleActionInterface::pressAction());
    settle();
}

QList<QQuickItem *> TestProgram::controlsNamed(const QString &name) const
{
    QList<QQuickItem *> named = controls();
    named.removeIf(
        [&](QQuickItem *item) { return QAccessible::queryAccessibleInterface(item)->text(QAccessible::Name) != name; });
    return named;
}

QQuickItem *TestProgram::control(const QString &name) const
{
    const QList<QQuickItem *> named = controlsNamed(name);
    if (named.isEmpty())
        qFatal("no control is called %s", qPrintable(name));
    return named.first();
}

void TestProgram::click(const QQuickItem &item)
{
    QTest::mouseClick(&window(), Qt::LeftButton, {}, TestView::centreOf(item));
    settle();
}

void TestProgram::answer(const QString &name)
{
    for (QQuickItem *control : controlsInLayers()) {
        if (QAccessible::queryAccessibleInterface(control)->text(QAccessible::Name) == name) {
            press(*control);
            return;
        }
    }
    ADD_FAILURE() << "no dialog offers " << name.toStdString();
}

void TestProgram::closeLayers()
{
    for (int layer = 0; layer < 3; ++layer)
        QTest::keyClick(&window(), Qt::Key_Escape);
    settle();
}

QImage TestProgram::picture() const { return window().grabWindow(); }
