/*
 * Turns a flat list of folders into a tree that can be asked for parents, children, paths and
 * depths. The constructor settles a parent for each folder once, sending damaged ones to the top,
 * and the other methods rely on these settled links. That is why their walks up and down need no
 * guard against circles. The index is a snapshot and has to be built anew after folders change.
 */
#include "FolderIndex.h"

#include <QSet>

FolderIndex::FolderIndex(const QList<LibraryFolder> &folders, const QHash<QString, int> &documentCounts)
    : m_documentCounts(documentCounts)
{
    for (const LibraryFolder &folder : folders) {
        if (!folder.id.isEmpty()) // else it would lie in itself: that is the id of the top
            m_folders.insert(folder.id, folder);
    }
    // This needs a second pass, since a parent may come later in the list than its child.
    for (const LibraryFolder &folder : std::as_const(m_folders)) {
        const QString parent = presentParent(folder);
        m_parents.insert(folder.id, parent);
        m_children[parent] += folder;
    }
    for (QList<LibraryFolder> &children : m_children) {
        std::ranges::sort(children, {}, [](const LibraryFolder &folder) {
            // The id comes last, so folders with equal order and name still have a fixed sequence.
            return std::tuple(folder.order, folder.name.toLower(), folder.id);
        });
    }
}

QString FolderIndex::presentParent(const LibraryFolder &folder) const
{
    const QString parent = folder.parentId.value_or("");
    QSet<QString> passed{folder.id};
    // Walks up the stored parent ids until one is missing or repeats. If A lies in B and B in A,
    // both go to the top, and so does a folder beneath such a circle. A gap higher up moves only
    // the folder right below it.
    for (QString above = parent; m_folders.contains(above); above = m_folders[above].parentId.value_or("")) {
        if (passed.contains(above))
            return {};
        passed.insert(above);
    }
    return m_folders.contains(parent) ? parent : QString();
}

QList<LibraryFolder> FolderIndex::path(const QString &id) const
{
    QList<LibraryFolder> path;
    for (QString at = id; has(at); at = parentOf(at))
        path.prepend(folder(at));
    return path;
}

QString FolderIndex::pathText(const QString &id) const
{
    QStringList names;
    for (const LibraryFolder &folder : path(id))
        names += folder.name;
    return names.join(" / ");
}

QStringList FolderIndex::subtree(const QString &id) const
{
    QStringList found{id};
    // The list is its own queue: children are appended while the index moves on, so indexes are
    // used instead of iterators. The given id is included even when no such folder exists.
    for (qsizetype i = 0; i < found.size(); ++i) {
        for (const LibraryFolder &child : children(found[i]))
            found += child.id;
    }
    return found;
}

int FolderIndex::documentCount(const QString &id) const
{
    int count = 0;
    for (const QString &each : subtree(id))
        count += m_documentCounts.value(each);
    return count;
}

int FolderIndex::levels(const QString &id) const
{
    int below = 0;
    for (const LibraryFolder &child : children(id))
        below = std::max(below, levels(child.id));
    return below + 1;
}

bool FolderIndex::canMove(const QString &id, const QString &targetId) const
{
    // The subtree holds the folder itself, so it can go neither into itself nor below. A folder
    // with one level of children has 2 levels: it fits under a path of 6, but under 7 it would
    // reach 9.
    return !subtree(id).contains(targetId) && path(targetId).size() + levels(id) <= mostLevels;
}

QString FolderIndex::nameProblem(const QString &name, const QString &parentId, const QString &renamedId) const
{
    const QString wanted = name.trimmed();
    if (wanted.isEmpty())
        return "libraryFolderNameEmpty";
    if (wanted.size() > longestName)
        return "libraryFolderNameTooLong";
    const auto isTaken = [&](const LibraryFolder &folder) {
        // A new folder passes an empty renamedId, which matches no sibling because empty ids are
        // not indexed.
        return folder.id != renamedId && folder.name.trimmed().compare(wanted, Qt::CaseInsensitive) == 0;
    };
    return std::ranges::any_of(children(parentId), isTaken) ? "libraryFolderNameDuplicate" : "";
}
