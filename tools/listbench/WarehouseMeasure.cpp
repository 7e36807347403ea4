// Opens the stock of a colour system with 999 colours and 100,000 changes, scrolls through it, searches it, and opens
// as many packs to be booked.

#include "../MeasureViews.h"
#include "beads/restock/RestockItem.h"
#include "shell/start/Application.h"
#include "shell/start/ProgramWindow.h"
#include "standin/StandInServer.h"
#include "warehouse/grid/BeadGridCells.h"

#include <QKeyEvent>
#include <QTemporaryDir>

// Prepares a colour system of its own, stores beads and their changes under its key, and then
// measures the stock page and the booking page in the real window. The colours, the beads and the
// packs meet only through their codes, which three loops build by the same formula; these must
// change together. The key of the brand exists only after the colour system has been made, so the
// beads are stored after it. findItem and workMilliseconds are also used by TasksMeasure.cpp and
// therefore are not static.
constexpr int colorCount = 999;

static void storeBeads(Connection &connection, QString brandKey)
{
    QList<BeadItem> beads;
    for (int i = 0; i < colorCount; ++i) {
        BeadItem bead;
        bead.groupKey = brandKey;
        // The letter turns fastest: 0 gives A0, 27 gives B1 and 998 gives K38. Letter and number
        // together lead back to i, so no code comes twice.
        bead.code = QString("%1%2").arg(QChar('A' + i % 26)).arg(i / 26);
        bead.hex = QColor::fromHsv(i % 360, 150, 230).name();
        bead.series = beadSeries(bead.code);
        // Spreads the quantities from 0 to 1999 without chance, so each run sees the same stock:
        // 285 gives 1995, and 286 starts again at 2.
        bead.quantity = i * 7 % 2000;
        bead.sort = i;
        beads += bead;
    }
    addBeadItems(connection, beads);
    // One statement makes all rows inside SQLite instead of 100,000 calls. 1 + n % 999 runs from 1
    // to 999, about a hundred changes for each bead, which relies on the beads having these ids in
    // the new database. Odd numbers bring 500 in, even ones take 20 out, each a second after the
    // last.
    connection.execute("WITH RECURSIVE numbers(n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM numbers WHERE n < 100000)"
                       " INSERT INTO bead_stock_logs (bead_id, bead_code, change, type, create_time)"
                       " SELECT 1 + n % 999, 'A1', IIF(n % 2, 500, -20), IIF(n % 2, 'in', 'craft_out'), 1700000000 + n"
                       " FROM numbers");
}

static QVariantList packsOfAll()
{
    QVariantList packs;
    for (int i = 0; i < colorCount; ++i) {
        RestockItem item;
        item.code = QString("%1%2").arg(QChar('A' + i % 26)).arg(i / 26);
        item.packs = 1;
        item.packSize = 1000;
        packs += QVariant::fromValue(item);
    }
    return packs;
}

QQuickItem *findItem(QQuickItem *item, const QByteArray &type)
{
    // A hidden item ends the search for its whole branch, so a page that exists but is not shown
    // is not found.
    if (!item->isVisible())
        return nullptr;
    // Types written in QML get a suffix such as _QMLTYPE_12 at run time, so only the beginning is
    // compared. A longer name with the same beginning matches, too.
    if (QByteArray(item->metaObject()->className()).startsWith(type))
        return item;
    for (QQuickItem *child : item->childItems()) {
        if (QQuickItem *found = findItem(child, type))
            return found;
    }
    return nullptr;
}

/// What the processor works until something is there, without the drawing of the frames meanwhile.
double workMilliseconds(QQuickWindow &window, const std::function<void()> &work)
{
    // Both are written by the connected functions below, which may run in the render thread.
    // std::clock counts for the whole process, so what other threads work during the drawing is
    // taken off as well.
    std::clock_t synchronized = 0;
    std::clock_t drawing = 0;
    // Ends both connections when it goes. It is declared after the two counters and so is
    // destroyed before them; otherwise a later frame would write to variables that are gone.
    const QObject watched;
    QObject::connect(
        &window, &QQuickWindow::afterSynchronizing, &watched, [&] { synchronized = std::clock(); },
        Qt::DirectConnection);
    // Direct connections run at the moment of the signal, in the thread that sends it. Queued ones
    // would read the clock only when the receiving thread gets to them, and the difference would
    // mean nothing.
    QObject::connect(
        &window, &QQuickWindow::frameSwapped, &watched, [&] { drawing += std::clock() - synchronized; },
        Qt::DirectConnection);
    return processorMilliseconds(work) - double(drawing) * 1000 / CLOCKS_PER_SEC;
}

void measureWarehouse()
{
    // Declared first and so destroyed last: the folder has to outlive the application that keeps
    // its database there.
    const QTemporaryDir profile;
    StandInServer server;
    Application application(server.leadHere(QDir(profile.path())));
    QCoro::waitFor(application.database.initialize());
    QList<PixelColor> colors;
    for (int i = 0; i < colorCount; ++i)
        colors += {QString("%1%2").arg(QChar('A' + i % 26)).arg(i / 26), QColor::fromHsv(i % 360, 150, 230).name()};
    const CustomColorSystem system = newCustomColorSystem(colors, "Many");
    QCoro::waitFor(application.customColorSystems.addCustomColorSystem(system));
    const QString brandKey = customBrand(system.id, system.name).key;
    QCoro::waitFor(application.database.transaction(storeBeads, brandKey));
    // Stored before the window is made and started, so the program finds the prepared brand from
    // the beginning.
    application.preferences.store("bead_active_brand", brandKey);
    application.preferences.store("bead_onboarded_v1", true);
    const ProgramWindow program(application);
    QQuickWindow &window = program.window();
    window.resize(1280, 800);
    application.startUp.start();
    letRun(2000);

    const double opening = workMilliseconds(window, [&] {
        application.router.goTo("/beads");
        while (!findItem(window.contentItem(), "BeadCell"))
            QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    });
    // Nothing is changed here: this is the cost of a frame alone, added to the opening, from which
    // the drawing was taken off.
    const double firstFrame = frameMilliseconds(window, [] {});
    letRun(1000);

    QQuickItem *view = findItem(findItem(window.contentItem(), "InventoryPage"), "ScrollingColumn");
    QList<double> frames;
    for (int i = 0; i < 300; ++i) {
        const double position = view->property("contentY").toDouble() + (i < 200 ? 60 : -100);
        frames += frameMilliseconds(window, [&] { view->setProperty("contentY", position); });
        letRun(2);
    }

    findItem(window.contentItem(), "SearchInputField")->forceActiveFocus();
    QList<double> letters;
    for (const QString key : {"a", "1", "\b", "\b", "b", "\b"}) {
        QKeyEvent press(QEvent::KeyPress, key == "\b" ? Qt::Key_Backspace : Qt::Key_A, {}, key);
        letters += frameMilliseconds(window, [&] { QCoreApplication::sendEvent(&window, &press); });
        letRun(100);
    }
    // Built outside the measured function, so making the 999 packs does not count as opening the
    // page.
    const QVariantMap packs{{"prefill", packsOfAll()}};
    const double entry =
        frameMilliseconds(window, [&] { application.router.pushView("Tessellane.Warehouse/StockEntryPage", packs); });
    std::puts("");
    printTitle("stock of 999 colours with 100,000 changes");
    print("from the click to the first beads", opening + firstFrame, "ms", 100);
    print("frame while scrolling, median", part(frames, 0.5), "ms", 4);
    print("frame while scrolling, slowest", part(frames, 1), "ms", 16);
    print("letter of a search, slowest", part(letters, 1), "ms", 30);
    print("opening 999 packs to be booked", entry, "ms", 100);
}
