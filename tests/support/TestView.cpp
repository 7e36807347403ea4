/*
 * Puts a piece of QML into a window on an application with a temporary profile, and lets a test
 * find its items and send them mouse and key events. The profile gets its deployment file before
 * the application is built, and the engine gets the shared objects before the QML is created. A
 * failed lookup throws, which ends the test at hand. Events go to places in the window, so they
 * reach whatever lies on top there.
 */
#include "TestView.h"

#include "shell/start/Application.h"

#include <QQmlComponent>
#include <QQuickItem>
#include <QTest>
#include <gtest/gtest.h>

/// Ends the test, and no other.
[[noreturn]] static void fail(const QString &message) { throw std::runtime_error(message.toStdString()); }

/// Only from the machine of its server does the program take pictures that may lie in the network of its user.
static QDir withServerHere(const QDir &profile)
{
    QFile file(profile.filePath("deployment.json"));
    if (!file.open(QIODevice::WriteOnly) || file.write(R"({"alternativeBaseUrl": "http://127.0.0.1:1"})") < 0)
        fail("the profile cannot be written");
    // The file is closed when it goes out of scope here, so its text is written before the
    // application is built.
    return profile;
}

TestView::TestView(const QByteArray &qml, QSize size)
    : m_application(std::make_unique<Application>(withServerHere(QDir(m_profile.path()))))
{
    m_application->language.initLanguage({"en", {}, {}});
    m_application->fileDialogs.answerer = [](const FileQuestion &) { return QStringList(); };
    m_application->shareWith(*m_window.engine());

    auto *component = new QQmlComponent(m_window.engine(), &m_window);
    component->setData("import QtQuick\nimport Tessellane.Components\n" + qml, QUrl("qrc:/test/Test.qml"));
    QObject *root = component->create();
    if (!root)
        fail(component->errorString());

    m_window.setResizeMode(QQuickView::SizeRootObjectToView);
    m_window.resize(size);
    m_window.setContent({}, component, root);
    m_window.show();
    if (!QTest::qWaitForWindowExposed(&m_window))
        fail("the window does not show");
}

// Stands here because the header only declares Application, and a unique_ptr needs the whole type
// to delete it.
TestView::~TestView() = default;

QQuickItem *TestView::find(const QString &name) const
{
    // findChild() looks only below the object it is called on, so the root is compared by itself.
    auto *item = root()->objectName() == name ? root() : root()->findChild<QQuickItem *>(name);
    if (!item)
        fail("no item is named " + name);
    return item;
}

static QQuickItem *buttonIn(QQuickItem *item, const QString &text)
{
    if (item->inherits("QQuickAbstractButton") && item->isVisible() && item->property("text") == text)
        return item;
    for (QQuickItem *child : item->childItems()) {
        if (QQuickItem *found = buttonIn(child, text))
            return found;
    }
    return nullptr;
}

QQuickItem *TestView::button(const QString &text)
{
    QQuickItem *button = nullptr;
    QPoint place;
    // The button may still be moving with a dialog that opens. Each look stores the centre and
    // compares it with the one before: with (50, 80), (50, 120), (50, 120) the third look
    // succeeds.
    const auto standsStill = [&] {
        picture(); // lays everything out
        button = buttonIn(m_window.contentItem(), text);
        return button && std::exchange(place, centreOf(*button)) == centreOf(*button);
    };
    if (!waitUntil(standsStill))
        fail("no button says " + text);
    return button;
}

void TestView::waitUntilGone(const QString &buttonText) const
{
    if (!waitUntil([&] { return !buttonIn(m_window.contentItem(), buttonText); }))
        fail("the button " + buttonText + " stays");
}

QPoint TestView::centreOf(const QQuickItem &item)
{
    return item.mapToScene({item.width() / 2, item.height() / 2}).toPoint();
}

void TestView::click(const QQuickItem &item) { QTest::mouseClick(&m_window, Qt::LeftButton, {}, centreOf(item)); }

void TestView::press(QPoint position) { QTest::mousePress(&m_window, Qt::LeftButton, {}, position); }

void TestView::move(QPoint position) { QTest::mouseMove(&m_window, position); }

void TestView::release(QPoint position) { QTest::mouseRelease(&m_window, Qt::LeftButton, {}, position); }

void TestView::pressKey(Qt::Key key, Qt::KeyboardModifiers modifiers) { QTest::keyClick(&m_window, key, modifiers); }

void TestView::wait(int milliseconds) { QTest::qWait(milliseconds); }

bool TestView::waitUntil(const std::function<bool()> &condition, int milliseconds)
{
    return QTest::qWaitFor(condition, milliseconds);
}

QImage TestView::picture() { return m_window.grabWindow(); }

void TestView::keepPicture(const QString &name)
{
    if (const QString folder = qEnvironmentVariable("PICTURES"); !folder.isEmpty())
        picture().save(QDir(folder).filePath(name + ".png"));
}
