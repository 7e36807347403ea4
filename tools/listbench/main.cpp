// Scrolls through a home page and a library with 5,000 patterns, changes one of 50,000, opens a palette with 999
// colours, a stock of as many, a list of 1,000 bead tasks, an album of as many works, the pages of some and 10,000
// comments, and prints how long the program takes for it, with the limits.

#include "../MeasureViews.h"
#include "components/lists/CardColumns.h"
#include "components/toolkit/Toolkit.h"
#include "shell/start/Application.h"
#include "shell/start/ProgramWindow.h"
#include "standin/StandInServer.h"

#include <QBuffer>
#include <QPainter>
#include <QTemporaryDir>

constexpr int documentCount = 5000;

void measureHomePage();
void measureLibrary(Application &application, QQuickWindow &window);
void measureColorSheet(Application &application, QQuickWindow &window);
void measureManyPatterns();
void measureWarehouse();
void measureTasks();
void measureAlbum();
void measureArtworkPage();
void measureComments();

/// A picture that no other document has.
QString thumbnail(int number)
{
    QImage picture(128, 128, QImage::Format_RGB32);
    picture.fill(QColor::fromHsv(number % 360, 120, 230));
    QPainter(&picture).fillRect(QRect(number % 64, number / 64 % 64, 40, 50), Qt::darkCyan);
    QBuffer file;
    picture.save(&file, "PNG");
    return QString::fromLatin1(file.data().toBase64());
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
    const QTemporaryDir profile;
    StandInServer server;
    Application application(server.leadHere(QDir(profile.path())));
    QCoro::waitFor(application.database.initialize());
    QCoro::waitFor(application.database.transaction(storeDocuments));
    const ProgramWindow program(application);
    QQuickWindow &window = program.window();
    window.resize(1280, 800);
    application.startUp.start();
    CardColumns *cards = nullptr;
    while (!cards || cards->list()->isEmpty()) {
        letRun(100);
        cards = findCards(window.contentItem());
    }
    letRun(1000);

    QQuickItem *view = cards->parentItem()->parentItem()->parentItem();
    const auto scroll = [&](double distance) {
        const double position = view->property("contentY").toDouble();
        return frameMilliseconds(window, [&] { view->setProperty("contentY", position + distance); });
    };
    QList<double> frames;
    qsizetype mostCards = 0;
    for (int i = 0; i < 300; ++i) {
        frames += scroll(i < 200 ? 100 : -100);
        mostCards = std::max(mostCards, cards->childItems().size());
        letRun(5); // for the pictures that have arrived
    }
    QList<double> jumps;
    for (int i = 0; i < 20; ++i) {
        jumps += scroll(i % 2 ? -29'000 : 30'000);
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
    QCoro::waitFor(application.documents.changeWorkflow("500", {.publishState = PublishState::reviewing}));
    letRun(500);
    if (touchedRows == 0)
        qFatal("the list has not heard of the change");

    printTitle("list of 5,000 patterns with pictures");
    print("frame while scrolling, median", part(frames, 0.5), "ms", 4);
    print("frame while scrolling, slowest", part(frames, 1), "ms", 16);
    print("frame after a jump, slowest", part(jumps, 1), "ms", 60);
    print("cards that exist, most", double(mostCards), "", 40);
    print("rows touched when one changes", touchedRows, "", 1);

    measureLibrary(application, window);
    measureColorSheet(application, window);
}

int main(int argc, char **argv)
{
    const Toolkit toolkit(argc, argv);
    measureHomePage();
    measureList();
    measureManyPatterns();
    measureWarehouse();
    measureTasks();
    measureAlbum();
    measureArtworkPage();
    measureComments();
    return exitCode;
}
