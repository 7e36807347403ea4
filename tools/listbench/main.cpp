// Scrolls through a home page and a library with 5,000 patterns, changes one of 50,000, opens a palette with 999
// colours, a stock of as many, a list of 1,000 bead tasks, an album of as many works, a collection of 5,000, the
// pages of some works, 10,000 comments, as many people, a feed of as many works and the lists of administrators, and
// prints how long the program takes for it, with the limits. `listbench album tasks` measures these two alone.

#include "ListProgram.h"
#include "components/lists/CardColumns.h"
#include "components/toolkit/Toolkit.h"
#include "core/pictures/PngFile.h"

#include <QPainter>
#include <QProcess>
#include <csignal>

constexpr int documentCount = 5000;

void measureHomePage();
void measureLibrary(ListProgram &program);
void measureColorSheet(Application &application, QQuickWindow &window);
void measureManyPatterns();
void measureWarehouse();
void measureTasks();
void measureAlbum();
void measureArtworkPage();
void measureComments();
void measureCollection();
void measurePeople();
void measureFeed();
void measureConsole();

/// A picture that no other document has.
QString thumbnail(int number)
{
    QImage picture(128, 128, QImage::Format_RGB32);
    picture.fill(QColor::fromHsv(number % 360, 120, 230));
    QPainter(&picture).fillRect(QRect(number % 64, number / 64 % 64, 40, 50), Qt::darkCyan);
    return QString::fromLatin1(pngOf(picture).toBase64());
}

static void storeDocuments(Connection &connection)
{
    for (int i = 0; i < documentCount; ++i) {
        PatternDocument document;
        document.id = document.name = QString::number(i);
        document.width = document.height = 8;
        document.createdAt = document.updatedAt = QDateTime::fromSecsSinceEpoch(1'700'000'000 - i);
        document.thumbnail = thumbnail(i);
        document.beadBrandKey = "mard";
        saveDocument(connection, document);
    }
}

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

static void measureList()
{
    ListProgram program;
    program.store(storeDocuments);
    QQuickWindow &window = program.open();
    CardColumns *cards = waitFor("list of patterns", [&]() -> CardColumns * {
        CardColumns *found = findCards(window.contentItem());
        return found && !found->list()->isEmpty() ? found : nullptr;
    });
    letRun(1000);

    QQuickItem *view = cards->parentItem()->parentItem()->parentItem();
    qsizetype mostCards = 0;
    QObject::connect(&window, &QQuickWindow::afterSynchronizing, cards, // they may go at once
                     [&] { mostCards = std::max(mostCards, cards->childItems().size()); });
    const QList<double> frames = program.scroll(*view, 100, 100);
    QList<double> jumps;
    for (int i = 0; i < 20; ++i) {
        const double position = view->property("contentY").toDouble() + (i % 2 ? -29'000 : 30'000);
        jumps += frameMilliseconds(window, [&] { view->setProperty("contentY", position); });
        letRun(20);
    }

    int touchedRows = 0;
    const auto count = [&](auto, int first, int last) { touchedRows += last - first + 1; };
    PagedList *list = cards->list();
    QObject::connect(list, &PagedList::rowsInserted, count);
    QObject::connect(list, &PagedList::rowsRemoved, count);
    QObject::connect(list, &PagedList::rowsMoved, count);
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
    print("cards that exist, most", double(mostCards), "", 40);
    print("rows touched when one changes", touchedRows, "", 1);

    measureLibrary(program);
    measureColorSheet(program.application, window);
}

static int measuredLists = 0;

/// Tells which list has failed.
static void endAtFailure(int) { std::_Exit(2 + measuredLists); }

/// One after the other in the same process, and in another one what comes after a failure.
static int measureAll(QStringList left)
{
    int result = 0;
    while (!left.isEmpty()) {
        const int code = QProcess::execute(QCoreApplication::applicationFilePath(), left);
        result |= int(code != 0);
        left = code >= 2 ? left.sliced(code - 1) : QStringList();
    }
    return result;
}

int main(int argc, char **argv)
{
    const Toolkit toolkit(argc, argv);
    const QStringList chosen = QCoreApplication::arguments().sliced(1);
    const std::pair<const char *, void (*)()> measures[]{
        {"home", measureHomePage},         {"patterns", measureList},       {"many", measureManyPatterns},
        {"warehouse", measureWarehouse},   {"tasks", measureTasks},         {"album", measureAlbum},
        {"collection", measureCollection}, {"artwork", measureArtworkPage}, {"comments", measureComments},
        {"people", measurePeople},         {"feed", measureFeed},           {"console", measureConsole}};
    if (chosen.isEmpty()) {
        QStringList left;
        for (const auto &[name, measure] : measures)
            left += name;
        return measureAll(left);
    }
    std::setvbuf(stdout, nullptr, _IOLBF, 0); // else a failure would take what was printed before
    std::signal(SIGABRT, endAtFailure);
    std::signal(SIGSEGV, endAtFailure);
    for (const auto &[name, measure] : measures) {
        if (chosen.contains(name)) {
            measure();
            ++measuredLists;
        }
    }
    return exitCode;
}
