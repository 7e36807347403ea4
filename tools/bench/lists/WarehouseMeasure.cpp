// Opens the stock of a colour system with 999 colours and 100,000 changes, scrolls through it, searches it, and opens
// as many packs to be booked.

#include "MeasuredProgram.h"
#include "beads/restock/RestockItem.h"
#include "warehouse/grid/BeadGridCells.h"

// Creates a colour system of its own, fills it with stock and a long history, and times the page
// that shows it. The order matters: the database is initialized first, then the system is added,
// as its id yields the key under which beads and preferences are stored, and after that the window
// opens. At the end a page for booking packs is opened with one pack of each colour.
constexpr int colorCount = 999;

static void storeBeads(Connection &connection, QString brandKey)
{
    QList<BeadItem> beads;
    for (int i = 0; i < colorCount; ++i) {
        BeadItem bead;
        bead.groupKey = brandKey;
        // A letter and a number that together are unique: 0 gives A0, 27 gives B1 and 998 gives
        // K38. The packs and the colours of the system build their codes in the same way, and all
        // three have to agree for them to mean the same bead.
        bead.code = QString("%1%2").arg(QChar('A' + i % 26)).arg(i / 26);
        bead.hex = QColor::fromHsv(i % 360, 150, 230).name();
        bead.series = beadSeries(bead.code);
        // Spreads the stock between 0 and 1,999: colour 300 has 2,100 % 2,000 = 100.
        bead.quantity = i * 7 % 2000;
        bead.sort = i;
        beads += bead;
    }
    addBeadItems(connection, beads);
    // The database makes the rows itself, which spares 100,000 single statements. Odd numbers add
    // 500, even ones take 20 away: number 1 adds 500 to bead 2. The ids run from 1 to 999, so each
    // bead gets about a hundred changes.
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

void measureWarehouse()
{
    MeasuredProgram program;
    Application &application = program.application;
    // Awaited here because the colour system is stored before `open` is called.
    QCoro::waitFor(application.database.initialize());
    QList<PixelColor> colors;
    for (int i = 0; i < colorCount; ++i)
        colors += {QString("%1%2").arg(QChar('A' + i % 26)).arg(i / 26), QColor::fromHsv(i % 360, 150, 230).name()};
    const CustomColorSystem system = newCustomColorSystem(colors, "Many");
    QCoro::waitFor(application.customColorSystems.addCustomColorSystem(system));
    const QString brandKey = customBrand(system.id, system.name).key;
    program.store(storeBeads, brandKey);
    // Stored before the window opens, so that the page finds this system as the active one when it
    // is first shown.
    application.preferences.store("bead_active_brand", brandKey);
    application.preferences.store("bead_onboarded_v1", true);
    QQuickWindow &window = program.open();

    const double opening = program.opening("/beads", "BeadCell");
    letRun(1000);
    const QList<double> frames = program.scroll(*program.find("InventoryPage", "ScrollingColumn"));
    // Types two letters, takes them back, and does the same with a third, so that both narrowing
    // and widening the list are timed and the field ends empty.
    const QList<double> letters = program.search("a1\b\bb\b");
    const QVariantMap packs{{"prefill", packsOfAll()}};
    // The packs are built beforehand, so the figure holds the opening of the page and its frame
    // but not the making of the list.
    const double entry =
        frameMilliseconds(window, [&] { application.router.pushView("Tessellane.Warehouse/StockEntryPage", packs); });
    printTitle("stock of 999 colours with 100,000 changes");
    print("from the click to the first beads", opening, "ms", 100);
    printScrolling(frames);
    print("letter of a search, slowest", part(letters, 1), "ms", 30);
    print("opening 999 packs to be booked", entry, "ms", 100);
}
