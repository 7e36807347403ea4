/*
 * Answers questions about single folders straight from a flat list, searching it at each step.
 */
#include "FolderTree.h"

QString folderPath(const LibraryFolder &folder, const QList<LibraryFolder> &all)
{
    QStringList path{folder.name};
    auto parent = std::ranges::find(all, folder.parentId, &LibraryFolder::id);
    // The length limit ends a circle: with two folders, the path stops at three names.
    while (parent != all.end() && path.size() <= all.size()) {
        path.prepend(parent->name);
        parent = std::ranges::find(all, parent->parentId, &LibraryFolder::id);
    }
    return path.join(" / ");
}

QSet<QString> folderTree(const QString &id, const QList<LibraryFolder> &all)
{
    QSet<QString> found;
    QStringList next{id};
    while (!next.isEmpty()) {
        const QString folder = next.takeLast();
        // A folder met again through a circle is skipped, or the loop would not end.
        if (found.contains(folder))
            continue;
        found += folder;
        for (const LibraryFolder &child : all) {
            if (child.parentId == folder)
                next += child.id;
        }
    }
    return found;
}
