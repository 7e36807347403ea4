// Opens the library, scrolls through it and searches it.

#include "../MeasureViews.h"
#include "components/lists/CardColumns.h"
#include "shell/start/Application.h"
#include "store/folders/LibraryFolders.h"

#include <QKeyEvent>

constexpr int folderCount = 300;

/// Every sixth pattern lies in one of them.
static void storeFolders(Connection &connection)
{
    for (int i = 0; i < folderCount; ++i) {
        const QString id = "folder" + QString::number(i);
        LibraryFolder folder{id, "Folder " + QString::number(i), {}, i, {}};
        // The first 20 folders lie at the top, the others in a folder with an eighth of their
        // number: 299 in 37, and 37 in 4. The parent's number is always the lower one, so it is
        // saved before its children.
        if (i >= 20)
            folder.parentId = "folder" + QString::number(i / 8);
        saveFolder(connection, folder);
        // The remainders 0 to 299 out of 1800 have a folder, which is one sixth. Folder 5 gets the
        // patterns 5, 1805, 3605 and so on.
        connection.execute("UPDATE documents SET category = ? WHERE CAST(id AS INTEGER) % 1800 = ?", {id, i});
    }
}

// Goes depth first and leaves out whatever lies in a hidden item, so that pages in the background
// are not found. Types derived from the given one count as well.
static QQuickItem *findVisible(QQuickItem *item, const char *type)
{
    if (!item->isVisible())
        return nullptr;
    if (item->inherits(type))
        return item;
    for (QQuickItem *child : item->childItems()) {
        if (QQuickItem *found = findVisible(child, type))
            return found;
    }
    return nullptr;
}

void measureLibrary(Application &application, QQuickWindow &window)
{
    QCoro::waitFor(application.database.transaction(storeFolders));
    // The folders were written straight into the database, so the signal announces the change to
    // whoever shows the documents.
    emit application.documents.changed();
    letRun(1000);

    // Taken after the folders are stored, so that the last figure covers only the opening and use
    // of the library.
    const double memory = megabytes("VmRSS");
    QQuickItem *cards = nullptr;
    const double opening = elapsedMilliseconds([&] {
        application.router.goTo("/projects");
        // The events have to be handled within the loop, as the page is built by them. Twelve
        // cards count as the first ones; without them this would not end.
        while (!cards || cards->childItems().size() < 12) {
            QCoreApplication::processEvents();
            cards = findVisible(window.contentItem(), "CardColumns");
        }
    });
    // The loop above ends when the cards exist, not when they are drawn. This frame, with no work
    // of its own, is added for that.
    const double firstFrame = frameMilliseconds(window, [] {});
    letRun(3000);

    QQuickItem *view = cards->parentItem()->parentItem()->parentItem();
    QList<double> frames;
    for (int i = 0; i < 300; ++i) {
        // 200 steps down and 100 up, all by 100, which ends 10,000 below the start if the library
        // is long enough.
        const double position = view->property("contentY").toDouble() + (i < 200 ? 100 : -100);
        frames += frameMilliseconds(window, [&] { view->setProperty("contentY", position); });
        letRun(5); // for the pictures that have arrived
    }

    // Keys sent to the window go to the item with the focus, so the search field needs it before
    // the first letter.
    findVisible(window.contentItem(), "QQuickTextField")->forceActiveFocus();
    const auto type = [&](int key, const QString &text) {
        return frameMilliseconds(window, [&] {
            QKeyEvent press(QEvent::KeyPress, key, {}, text);
            QCoreApplication::sendEvent(&window, &press);
        });
    };
    QList<double> searches;
    for (const QChar letter : QString("123")) {
        // For digits, the key codes of Qt equal the character codes, so the letter can serve as
        // both. The search goes through "1", "12" and "123", and the loop below goes back to an
        // empty field.
        searches += type(letter.unicode(), letter);
        // Time for the search to finish and show its results, so that they do not slow down the
        // next letter.
        letRun(200);
    }
    for (int i = 0; i < 3; ++i) {
        searches += type(Qt::Key_Backspace, {});
        letRun(200);
    }

    std::puts("");
    printTitle("library of 5,000 patterns in 300 folders");
    print("from the click to the first cards", opening + firstFrame, "ms", 150);
    print("frame while scrolling, median", part(frames, 0.5), "ms", 8);
    print("frame while scrolling, slowest", part(frames, 1), "ms", 16);
    print("a letter of a search, slowest", part(searches, 1), "ms", 50);
    print("memory for the open library", megabytes("VmRSS") - memory, "MB", 100);
}
