/*
 * Builds a tree out of stored folders whose parent links may be broken. The constructor first
 * settles a parent for each folder, then sorts the children and moves documents of unknown folders
 * to the top. The walks up and down have no check for loops and end only because the constructor
 * leaves none.
 */
#include "LibraryTree.h"

LibraryTree::LibraryTree(const QList<LibraryFolder> &folders, QList<DocumentSummary> documents)
    : m_documents(std::move(documents))
{
    for (const LibraryFolder &folder : folders)
        m_folders.insert(folder.id, folder);
    const auto storedParent = [this](const QString &id) {
        const QString parent = m_folders.value(id).parentId.value_or(QString());
        return m_folders.contains(parent) ? parent : QString();
    };
    for (const LibraryFolder &folder : std::as_const(m_folders)) {
        QSet<QString> passed{folder.id};
        QString above = storedParent(folder.id);
        // Follows the stored links, not the settled ones, so the order of the hash does not
        // matter. If A and B lie in each other, the walk from A stops at A again with a parent
        // left over, and A goes to the top, as does B.
        while (!above.isEmpty() && !passed.contains(above)) {
            passed.insert(above);
            above = storedParent(above);
        }
        m_parents.insert(folder.id, above.isEmpty() ? storedParent(folder.id) : QString());
        m_children[m_parents[folder.id]] += folder;
    }
    for (QList<LibraryFolder> &children : m_children) {
        std::ranges::sort(children, {}, [](const LibraryFolder &folder) {
            return std::tuple(folder.order, folder.name.toLower(), folder.id);
        });
    }
    for (DocumentSummary &document : m_documents) {
        if (!document.category.isEmpty() && !m_folders.contains(document.category))
            document.category.clear();
    }
}

QList<LibraryFolder> LibraryTree::pathTo(const QString &folder) const
{
    QList<LibraryFolder> path;
    for (QString id = folder; m_folders.contains(id); id = parentOf(id))
        path.prepend(m_folders[id]);
    return path;
}

QString LibraryTree::pathLabel(const QString &folder) const
{
    QStringList names;
    for (const LibraryFolder &step : pathTo(folder))
        names += step.name;
    return names.join(" / ");
}

QStringList LibraryTree::branch(const QString &folder) const
{
    QStringList ids{folder};
    // The list grows while it is walked, hence the index: appending may invalidate iterators.
    for (qsizetype i = 0; i < ids.size(); ++i) {
        for (const LibraryFolder &child : foldersIn(ids[i]))
            ids += child.id;
    }
    return ids;
}
