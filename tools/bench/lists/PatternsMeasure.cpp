// Scrolls through a home page with 5,000 patterns, changes one, and opens a library and a palette beside them.

#include "MeasuredProgram.h"
#include "components/lists/CardColumns.h"

// Stores patterns with pictures, opens the home page and times how its list behaves: steady
// scrolling, wide jumps and the change of one pattern. Meanwhile it counts how many cards exist
// and how many rows the list reports as touched. The same open program then goes on to the
// measures of the library and of the colour sheet, which come last as they leave the home page's
// figures untouched.
constexpr int documentCount = 5000;

void measureLibrary(MeasuredProgram &program);
void measureColorSheet(Application &application, QQuickWindow &window);

static void storeDocuments(Connection &connection)
{
    for (int i = 0; i < documentCount; ++i) {
        PatternDocument document;
        document.id = document.name = QString::number(i);
        document.width = document.height = 8;
        // Each is a second older than the one before, so that the order by time is definite and
        // pattern 0 is the newest.
        document.createdAt = document.updatedAt = QDateTime::fromSecsSinceEpoch(1'700'000'000 - i);
        document.thumbnail = thumbnail(i);
        document.beadBrandKey = "mard";
        saveDocument(connection, document);
    }
}

// Searches depth first and returns the first match, or null if there is none below the item.
static CardColumns *findCards(QQuickItem *item)
{
    if (auto *cards = qobject_cast<CardColumns *>(item))
        return cards;
    for (QQuickItem *child : item->childItems()) {
        if (CardColumns *cards = findCards(child))
            return cards;
    }
    return nullptr;
}

void measurePatterns()
{
    MeasuredProgram program;
    program.store(storeDocuments);
    QQuickWindow &window = program.open();
    // A null pointer keeps `waitFor` waiting: the cards may be there before their list has been
    // read from the database.
    CardColumns *cards = waitFor("list of patterns", [&]() -> CardColumns * {
        CardColumns *found = findCards(window.contentItem());
        return found && !found->list()->isEmpty() ? found : nullptr;
    });
    letRun(1000);

    QQuickItem *view = cards->parentItem()->parentItem()->parentItem();
    qsizetype mostCards = 0;
    // Counted after each synchronizing, so that cards which exist for just a few frames are seen
    // too. With `cards` as context the connection ends if they are destroyed. It is cut before the
    // jumps, which do not count here.
    const auto counting = QObject::connect(&window, &QQuickWindow::afterSynchronizing, cards, // they may go at once
                                           [&] { mostCards = std::max(mostCards, cards->childItems().size()); });
    const QList<double> frames = program.scroll(*view, 100, 100);
    QObject::disconnect(counting);
    QList<double> jumps;
    for (int i = 0; i < 20; ++i) {
        // Down by 30,000 and back by 29,000, so each pair ends 1,000 pixels further on, and a jump
        // does not land where an earlier one has just left its cards.
        const double position = view->property("contentY").toDouble() + (i % 2 ? -29'000 : 30'000);
        jumps += frameMilliseconds(window, [&] { view->setProperty("contentY", position); });
        letRun(20);
    }

    int touchedRows = 0;
    // Both ends belong to the range, hence the 1: rows 500 to 500 are one row. The lambda takes
    // the first three arguments of the signals, which for moved rows are those of the source.
    const auto count = [&](auto, int first, int last) { touchedRows += last - first + 1; };
    PagedList *list = cards->list();
    QObject::connect(list, &PagedList::rowsInserted, count);
    QObject::connect(list, &PagedList::rowsRemoved, count);
    QObject::connect(list, &PagedList::rowsMoved, count);
    // A reset makes views build all rows anew, so it counts as all 5,000 and cannot pass for a
    // small change.
    QObject::connect(list, &PagedList::modelReset, [&] { touchedRows += documentCount; });
    QObject::connect(list, &PagedList::dataChanged, [&](const QModelIndex &first, const QModelIndex &last) {
        touchedRows += last.row() - first.row() + 1;
    });
    QCoro::waitFor(program.application.documents.changeWorkflow("500", {.publishState = PublishState::reviewing}));
    letRun(500);
    if (touchedRows == 0)
        qFatal("the list has not heard of the change");

    printTitle("list of 5,000 patterns with pictures");
    printScrolling(frames);
    print("frame after a jump, slowest", part(jumps, 1), "ms", 60);
    print("cards that exist meanwhile, most", double(mostCards), "", 40);
    print("rows touched when one changes", touchedRows, "", 1);

    measureLibrary(program);
    measureColorSheet(program.application, window);
}
