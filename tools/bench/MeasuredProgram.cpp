/*
 * Runs the program with a server of its own and measures what its window does. open() has to come
 * before anything that searches, scrolls or types, as it creates the window for them; lists are
 * filled before that. Items are found by walking the tree of visible ones. Scrolling and typing
 * are timed frame by frame on this thread, whereas working() takes the processor time of the whole
 * process and subtracts the drawing.
 */
#include "MeasuredProgram.h"

#include "core/pictures/PngFile.h"

#include <QKeyEvent>
#include <QPainter>

QQuickItem *findItem(QQuickItem *item, const QByteArray &type)
{
    // Nothing below an invisible item is searched. Null is allowed, so find() can pass on an outer
    // item that was not found.
    if (!item || !item->isVisible())
        return nullptr;
    // Qt adds a suffix to the class names of QML types, as in PageTabs_QMLTYPE_12, so the
    // beginning has to do. A short name also matches longer ones that begin with it.
    if (item->inherits(type) || QByteArray(item->metaObject()->className()).startsWith(type)) // a view in QML
        return item;
    for (QQuickItem *child : item->childItems()) {
        if (QQuickItem *found = findItem(child, type))
            return found;
    }
    return nullptr;
}

QString thumbnail(int number)
{
    QImage picture(128, 128, QImage::Format_RGB32);
    picture.fill(QColor::fromHsv(number % 360, 120, 230));
    // The place repeats after 64 * 64 = 4096 numbers, but the hue has then moved on by 4096 % 360
    // = 136. The painter is a temporary and has finished before the picture is encoded.
    QPainter(&picture).fillRect(QRect(number % 64, number / 64 % 64, 40, 50), Qt::darkCyan);
    return QString::fromLatin1(pngOf(picture).toBase64());
}

// The profile and the server are declared before the application and therefore exist already.
// "fill" runs while the arguments are made, so the server has its data before the application is
// constructed.
MeasuredProgram::MeasuredProgram(const std::function<const Account *(StandInServer &)> &fill)
    : application(server.leadHere(QDir(m_profile.path()), fill ? fill(server) : nullptr))
{
}

QQuickWindow &MeasuredProgram::open()
{
    m_window.emplace(application);
    window().resize(1280, 800);
    application.startUp.start();
    await("PageTabs");
    letRun(2000);
    return window();
}

QQuickItem *MeasuredProgram::find(const QByteArray &type, const QByteArray &typeInIt) const
{
    QQuickItem *found = findItem(window().contentItem(), type);
    return typeInIt.isEmpty() ? found : findItem(found, typeInIt);
}

QQuickItem &MeasuredProgram::await(const QByteArray &type) const
{
    return *waitFor(type, [&] { return find(type); });
}

double MeasuredProgram::working(const std::function<void()> &work) const
{
    std::clock_t synchronized = 0;
    std::clock_t drawing = 0;
    const QObject watched;
    // Direct connections take the time at the moment of the signal, even if another thread draws.
    // "watched" ends them when it goes out of scope, before the variables that they write to are
    // gone.
    QObject::connect(
        &window(), &QQuickWindow::afterSynchronizing, &watched, [&] { synchronized = std::clock(); },
        Qt::DirectConnection);
    QObject::connect(
        &window(), &QQuickWindow::frameSwapped, &watched, [&] { drawing += std::clock() - synchronized; },
        Qt::DirectConnection);
    const double all = processorMilliseconds(work);
    return all - double(drawing) * 1000 / CLOCKS_PER_SEC;
}

double MeasuredProgram::opening(const QString &location, const QByteArray &type)
{
    const double work = working([&] {
        application.router.goTo(location);
        // Sleeps until an event comes, so that waiting costs no processor time that would be
        // counted as work.
        while (!find(type))
            QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    });
    return work + frameMilliseconds(window(), [] {});
}

QList<double> MeasuredProgram::scroll(QQuickItem &view, double down, double up)
{
    QList<double> frames;
    for (int i = 0; i < 300; ++i) {
        const double position = view.property("contentY").toDouble() + (i < 200 ? down : -up);
        frames += frameMilliseconds(window(), [&] { view.setProperty("contentY", position); });
        letRun(5); // for the pictures that have arrived
    }
    return frames;
}

QList<double> MeasuredProgram::search(const QByteArray &keys)
{
    find("QQuickTextField")->forceActiveFocus();
    QList<double> letters;
    for (const char key : keys) {
        // The letter is in the text of the event; the key code is Key_A for whatever is not a
        // backspace.
        QKeyEvent press(QEvent::KeyPress, key == '\b' ? Qt::Key_Backspace : Qt::Key_A, {}, QString(QChar(key)));
        letters += frameMilliseconds(window(), [&] { QCoreApplication::sendEvent(&window(), &press); });
        letRun(200);
    }
    return letters;
}
