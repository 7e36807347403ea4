#pragma once

#include "store/folders/LibraryFolder.h"

/// How the folders of the library lie in each other. An empty id stands for the library itself, the top of the tree.
/// Folders whose parent is gone, and damaged ones that lie in each other, count as lying at the top.
class FolderIndex {
public:
    static constexpr int mostLevels = 8;
    static constexpr int longestName = 30;

    FolderIndex() = default;
    /// Takes how many documents lie in each folder, by its id.
    explicit FolderIndex(const QList<LibraryFolder> &folders, const QHash<QString, int> &documentCounts = {});

    bool has(const QString &id) const { return m_folders.contains(id); }
    /// A folder without an id when there is none with this one.
    LibraryFolder folder(const QString &id) const { return m_folders.value(id); }
    QString parentOf(const QString &id) const { return m_parents.value(id); }
    /// The folders in one, in their order.
    QList<LibraryFolder> children(const QString &id) const { return m_children.value(id); }
    QList<LibraryFolder> all() const { return m_folders.values(); }

    /// From the top down to the folder itself.
    QList<LibraryFolder> path(const QString &id) const;
    /// "Pets / Cats"; empty for the library itself.
    QString pathText(const QString &id) const;
    /// The folder and all below it.
    QStringList subtree(const QString &id) const;
    /// The documents in the folder and in all below it.
    int documentCount(const QString &id) const;

    bool canAddTo(const QString &parentId) const { return path(parentId).size() < mostLevels; }
    bool canMove(const QString &id, const QString &targetId) const;
    /// The key of the text that tells why a folder cannot have this name; empty when it can. A folder that is renamed
    /// is no reason against itself.
    QString nameProblem(const QString &name, const QString &parentId, const QString &renamedId = {}) const;

private:
    QString presentParent(const LibraryFolder &folder) const;
    int levels(const QString &id) const;

    QHash<QString, LibraryFolder> m_folders;
    QHash<QString, QString> m_parents;
    QHash<QString, QList<LibraryFolder>> m_children;
    QHash<QString, int> m_documentCounts;
};
