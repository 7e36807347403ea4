/*
 * Turns the content of libraries and clouds into simple values that a test can compare. leaveMark
 * paints a number as one pixel and marksOf reads the numbers back, so they must agree on position
 * and colour. worksOf and the two foldersOf put names, marks and sync states into lists and maps
 * that do not depend on local folder ids.
 */
#include "sync/random/Works.h"

#include "patterns/document/PatternDocument.h"
#include "store/documents/DocumentList.h"
#include "store/documents/StoredDocuments.h"
#include "store/folders/LibraryFolders.h"
#include "store/sync/SyncEntityStates.h"

namespace random_sync {

static constexpr int side = 64;

// Mark 130 gives 0x100082 and so "#100082". The offset keeps the colour at six digits even for
// small marks.
static QString colorOf(int mark) { return '#' + QString::number(0x100000 + mark, 16).toUpper(); }

void leaveMark(PatternDocument &document, int mark)
{
    // The ids of the frame and the layer derive from that of the document. A document that already
    // has frames must have a layer in the first one.
    if (document.frames.isEmpty()) {
        document.width = document.height = side;
        document.frames = {{.id = document.id + 'f', .layers = {{.id = document.id + 'l'}}}};
    }
    // Mark 130 is painted at x 2, y 2, since 130 = 2 * 64 + 2. The canvas has room for the marks 0
    // to 4095.
    document.frames[0].layers[0].pixels.set(mark % side, mark / side, colorOf(mark));
}

Marks marksOf(const PatternDocument &document)
{
    Marks marks;
    for (const PatternFrame &frame : document.frames) {
        for (const PatternLayer &layer : frame.layers)
            layer.pixels.visit([&](int x, int y, const QString &color) {
                const int mark = y * side + x;
                // The position gives the number and the colour must confirm it. A pixel at (2, 2)
                // with another colour than "#100082" becomes -1, which no stroke uses.
                marks += color.compare(colorOf(mark), Qt::CaseInsensitive) == 0 ? mark : -1; // nobody painted that
            });
    }
    return marks;
}

QList<Work> worksOf(Connection &connection)
{
    QList<Work> works;
    for (const DocumentSummary &summary : documentSummaries(connection)) {
        const auto document = loadDocument(connection, summary.id);
        Work work;
        work.id = summary.id;
        work.name = summary.name;
        work.folderId = summary.category;
        work.marks = marksOf(*document);
        work.hasContent = document->docType != "cloud";
        work.publication = DocumentPublication::of(*document);
        work.state = syncState(connection, SyncEntity::document, work.id).value_or(SyncEntityState());
        // If the category names a folder that the library does not have, the work counts as lying
        // at the top.
        if (libraryFolder(connection, document->category))
            work.folder =
                syncState(connection, SyncEntity::folder, document->category).value_or(SyncEntityState()).syncId;
        works += work;
    }
    // pickFrom selects by position, so the order must come from the names and not from the store.
    std::ranges::sort(works, {}, &Work::name);
    return works;
}

QMap<QString, QString> foldersOf(Connection &connection)
{
    QMap<QString, QString> folders;
    for (const LibraryFolder &folder : libraryFolders(connection)) {
        const auto state = syncState(connection, SyncEntity::folder, folder.id);
        const auto parent = syncState(connection, SyncEntity::folder, folder.parentId.value_or(QString()));
        // Folders that have not reached the cloud are left out, as the cloud could not list them
        // either.
        if (state && state->cloudRev > 0)
            folders[state->syncId] = folder.name + " in " + (parent ? parent->syncId : QString());
    }
    return folders;
}

QMap<QString, QString> foldersOf(const standin::UserCloud &cloud)
{
    // A parent that is deleted or unknown counts as none, so its child is listed as lying at the
    // top.
    const auto isThere = [&](const QString &id) { return cloud.folders.contains(id) && !cloud.folders[id].isDeleted; };
    QMap<QString, QString> folders;
    for (const auto &[id, folder] : cloud.folders.asKeyValueRange()) {
        const QString parent = folder.values["parentSyncId"].toString();
        if (!folder.isDeleted)
            folders[id] = folder.values["name"].toString() + " in " + (isThere(parent) ? parent : QString());
    }
    return folders;
}

} // namespace random_sync
