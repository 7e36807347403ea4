// Opens the library, scrolls through it and searches it.

#include "MeasuredProgram.h"
#include "store/folders/LibraryFolders.h"

// Works on a program that is already open and filled with patterns by its caller. It adds folders,
// sorts some patterns into them, and then times the opening of the library, scrolling and a
// search. Memory is read before the library opens and again at the end.
constexpr int folderCount = 300;

/// Every sixth pattern lies in one of them.
static void storeFolders(Connection &connection)
{
    for (int i = 0; i < folderCount; ++i) {
        const QString id = "folder" + QString::number(i);
        LibraryFolder folder{id, "Folder " + QString::number(i), {}, i, {}};
        // The first twenty lie at the top. A parent always has a lower number, so it is stored
        // already and no circle can arise: folder 167 lies in folder 20, and that in folder 2.
        if (i >= 20)
            folder.parentId = "folder" + QString::number(i / 8);
        saveFolder(connection, folder);
        // With ids from 0 to 4999 each folder gets three patterns: folder 5 gets 5, 1805 and 3605.
        connection.execute("UPDATE documents SET category = ? WHERE CAST(id AS INTEGER) % 1800 = ?", {id, i});
    }
}

void measureLibrary(MeasuredProgram &program)
{
    program.store(storeFolders);
    // The rows were written straight to the database, so the signal is sent by hand to let the
    // open lists know.
    emit program.application.documents.changed();
    letRun(1000);

    const double memory = megabytes("VmRSS");
    const double opening = program.opening("/projects", "ProjectCard");
    letRun(3000);
    const QList<double> frames = program.scroll(*program.find("LibraryPage", "ScrollingColumn"), 100, 100);
    const QList<double> searches = program.search("123\b\b\b");

    printTitle("library of 5,000 patterns in 300 folders");
    print("from the click to the first cards", opening, "ms", 150);
    printScrolling(frames);
    print("a letter of a search, slowest", part(searches, 1), "ms", 50);
    print("memory for the open library", megabytes("VmRSS") - memory, "MB", 100);
}
