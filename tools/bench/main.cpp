// Measures the program, and prints each figure with its limit. Whoever gives names, as in `./bench canvas store`, gets
// only these.

#include "Measure.h"
#include "components/toolkit/Toolkit.h"

#include <QProcess>
#include <QQuickWindow>

void measureStart();
void measureCanvas();
void measureCanvasPictures();
void measureColorTools();
void measureBoards();
void measureBoardsWithoutCard();
void measureHomePage();
void measurePatterns();
void measureManyPatterns();
void measureWarehouse();
void measureTasks();
void measureAlbum();
void measureCollection();
void measureArtworkPage();
void measureComments();
void measurePeople();
void measureFeed();
void measureConsole();
void measureConversion();
void measureStore();
void measureRequirement();
void measureBackup();
void measureExports();
void measureSync();

static const std::pair<QString, void (*)()> measures[]{
    {"start", measureStart},           {"canvas", measureCanvas},       {"pictures", measureCanvasPictures},
    {"colortools", measureColorTools}, {"boards", measureBoards},       {"software", measureBoardsWithoutCard},
    {"home", measureHomePage},         {"patterns", measurePatterns},   {"many", measureManyPatterns},
    {"warehouse", measureWarehouse},   {"tasks", measureTasks},         {"album", measureAlbum},
    {"collection", measureCollection}, {"artwork", measureArtworkPage}, {"comments", measureComments},
    {"people", measurePeople},         {"feed", measureFeed},           {"console", measureConsole},
    {"conversion", measureConversion}, {"store", measureStore},         {"requirement", measureRequirement},
    {"backup", measureBackup},         {"exports", measureExports},     {"sync", measureSync},
};

/// Each in a process of its own: so none finds what another has warmed up, and all others go on when one crashes.
static int measureAll(const QStringList &names)
{
    int result = 0;
    for (const QString &name : names) {
        const int code = QProcess::execute(QCoreApplication::applicationFilePath(), {name});
        if (code < 0)
            printRow(name, "crashed", "MISSED");
        result |= int(code != 0);
    }
    return result;
}

int main(int argc, char **argv)
{
    const Toolkit toolkit(argc, argv);
    // What a graphics card does is not the program's work. Done without one, it would take most of the time.
    QQuickWindow::setGraphicsApi(QSGRendererInterface::Null);
    std::setvbuf(stdout, nullptr, _IOLBF, 0); // else a crash would take what was printed before
    QStringList names = QCoreApplication::arguments().sliced(1);
    if (names.isEmpty()) {
        for (const auto &[name, measure] : measures)
            names += name;
    }
    if (names.size() > 1)
        return measureAll(names);
    for (const auto &[name, measure] : measures) {
        if (name == names.first()) {
            measure();
            return exitCode;
        }
    }
    std::fprintf(stderr, "Nothing to measure is called %s. There are:\n", qPrintable(names.first()));
    for (const auto &[name, measure] : measures)
        std::fprintf(stderr, "  %s\n", qPrintable(name));
    return 2;
}
