/*
 * Compares the two sides of each conflict part by part and collects what differs under the
 * document's id. Equal parts and the artwork are skipped, and a drawing is listed without words.
 */
#include "VersionDifference.h"

#include "store/folders/LibraryFolders.h"

QHash<QString, QList<VersionDifference>> conflictDifferences(Connection &connection,
                                                             const QList<SyncConflict> &conflicts)
{
    const FolderIndex folders = folderIndex(connection);
    QHash<QString, QList<VersionDifference>> differences;
    for (const auto &[state, cloud] : conflicts) {
        // Without a cloud version, or if twoSides() yields nothing, the document gets no key at
        // all.
        const auto sides = cloud ? twoSides(connection, state, cloud->contentHash) : std::nullopt;
        if (!sides)
            continue;
        for (const auto &[part, here] : sides->here.asKeyValueRange()) {
            const QString there = sides->cloud[part];
            if (here == there || part == DocumentPart::artwork)
                continue;
            VersionDifference difference;
            difference.part = part;
            if (part == DocumentPart::folder) {
                // The sides are compared by their raw values; only the result is turned into
                // paths.
                difference.here = folders.pathText(here);
                difference.cloud = folders.pathText(there);
            } else if (part != DocumentPart::drawing) {
                difference.here = here;
                difference.cloud = there;
            }
            differences[state.entityId] += difference;
        }
    }
    return differences;
}
