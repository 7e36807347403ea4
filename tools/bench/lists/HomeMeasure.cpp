// Counts what the start has to load and make, as a busy machine changes no such figure.

#include "MeasureViews.h"
#include "components/navigation/ViewAddress.h"
#include "shell/start/Application.h"
#include "standin/StandInServer.h"

#include <QQmlAbstractUrlInterceptor>
#include <QQmlApplicationEngine>
#include <QTemporaryDir>

namespace {

/// Hears of every file that the engine loads.
struct LoadedViews : QQmlAbstractUrlInterceptor {
    // Returns the address unchanged, so loading goes on as without it. Other types, such as
    // scripts and qmldir files, are passed over, and as the addresses form a set, a file that is
    // asked for twice counts once.
    QUrl intercept(const QUrl &address, DataType type) override
    {
        if (type == QmlFile)
            files += address;
        return address;
    }
    QSet<QUrl> files;
};

} // namespace

// Follows both trees, as an item may have a visual parent that is not its QObject parent and would
// be missed by one alone. The set keeps an object reached on both ways from being counted twice,
// and ends the recursion there.
static void collect(QObject *object, QSet<QObject *> &found)
{
    if (found.contains(object))
        return;
    found += object;
    for (QObject *child : object->children())
        collect(child, found);
    if (const auto *item = qobject_cast<QQuickItem *>(object)) {
        for (QQuickItem *child : item->childItems())
            collect(child, found);
    }
}

/// Once there come no more.
static qsizetype countObjects(QQuickWindow &window)
{
    // Counts once a second until two counts in a row agree. With 900, 1150 and 1150 it returns
    // after the third. The first is compared with 0, so it takes at least two.
    qsizetype before = 0;
    for (;;) {
        letRun(1000);
        QSet<QObject *> found;
        collect(&window, found);
        collect(window.contentItem(), found);
        if (std::exchange(before, found.size()) == found.size())
            return before;
    }
}

void measureHomePage()
{
    const QTemporaryDir profile;
    StandInServer server;
    Application application(server.leadHere(QDir(profile.path())));
    LoadedViews views;
    QQmlApplicationEngine engine;
    // It has to be added before `load`, or the first files would be missed. The engine keeps a
    // mere pointer, so `views` is declared before it and outlives it.
    engine.addUrlInterceptor(&views);
    application.shareWith(engine);
    engine.load(viewAddress("Tessellane.Shell/MainWindow"));
    auto &window = *qobject_cast<QQuickWindow *>(engine.rootObjects().first());
    window.show();
    application.startUp.start();
    const qsizetype objects = countObjects(window);
    printTitle("home page of a new user");
    print("objects", double(objects), "", 1200);
    print("QML files", double(views.files.size()), "", 130);
}
