// Stores, loads and lists documents.

#include "Measure.h"
#include "store/database/Database.h"
#include "store/documents/DocumentList.h"
#include "store/documents/StoredDocuments.h"
#include "store/folders/LibraryFolders.h"

#include <QRandomGenerator>
#include <QTemporaryDir>

static PatternDocument paintedDocument(const QString &id, int side, int layerCount)
{
    // The same seed each time, so documents of the same size and number of layers have the same
    // cells.
    QRandomGenerator random(1);
    PatternDocument document;
    document.id = id;
    document.name = id;
    document.width = side;
    document.height = side;
    document.createdAt = document.updatedAt = QDateTime::currentDateTime();
    // No picture, but 20,000 characters that have to be stored and loaded with each document.
    document.thumbnail = QString(20'000, 'A');
    for (int i = 0; i < 200; ++i)
        document.colors.append({QString("A%1").arg(i), "#123456"});

    PatternFrame frame{.id = id + " frame", .createdAt = document.createdAt};
    for (int i = 0; i < layerCount; ++i) {
        PatternLayer layer{.id = id + QString::number(i), .zIndex = i};
        for (int y = 0; y < side; ++y) {
            // Each cell draws one of 200 colours on its own, so neighbours rarely match and there
            // are hardly any runs that could be stored in short form.
            for (int x = 0; x < side; ++x)
                layer.pixels.set(x, y, document.colors[random.bounded(document.colors.size())].code);
        }
        frame.layers.append(layer);
    }
    document.frames.append(frame);
    return document;
}

void measureStore()
{
    const QTemporaryDir profile;
    Database database(profile.path());
    QCoro::waitFor(database.initialize());

    // The work runs six times, the first uncounted. It therefore has to be repeatable and leave
    // the store ready for the next run.
    const auto measure = [](const char *figure, int limit, const std::function<void()> &work) {
        print(figure, medianMilliseconds(work), "ms", limit);
    };
    printTitle("store");
    const PatternDocument large = paintedDocument("large", 512, 10);
    // The uncounted run stores the document for the first time; the five that count save one whose
    // id is already there. Loading below needs it, too.
    measure("save 10 layers of 512 × 512 cells", 300, [&] { QCoro::waitFor(database.run(saveDocument, large)); });
    measure("load them", 300, [&] { QCoro::waitFor(database.run(loadDocument, large.id)); });

    // One transaction for all of them, as 5,000 separate ones would make the preparation much
    // longer.
    QCoro::waitFor(database.transaction([](Connection &connection) {
        for (int i = 0; i < 5000; ++i)
            saveDocument(connection, paintedDocument("small" + QString::number(i), 8, 1));
    }));
    measure("list 5,000 documents", 50, [&] { QCoro::waitFor(database.run(documentSummaries)); });

    QCoro::waitFor(database.transaction([](Connection &connection) {
        for (int i = 0; i < 300; ++i)
            addFolder(connection, {}, QString::number(i));
    }));
    measure("find out how 300 folders lie", 20, [&] { QCoro::waitFor(database.run(folderIndex)); });
    const QStringList all = QCoro::waitFor(database.run(documentIds, true));
    int moves = 0;
    // Another target in each run. With the same one, the documents would already be there from the
    // second run on.
    measure("move 5,000 documents", 2000,
            [&] { QCoro::waitFor(database.run(moveDocuments, all, QString::number(++moves))); });
    // Goes on counting, so that the name is a new one each time.
    measure("rename one", 10, [&] { QCoro::waitFor(database.run(renameDocument, all[0], QString::number(++moves))); });
    // Measured once and last, without a median: a second run would find nothing left to delete.
    print("delete 5,000 documents", elapsedMilliseconds([&] { QCoro::waitFor(database.run(deleteDocuments, all)); }),
          "ms", 2000);
}
