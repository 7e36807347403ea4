#pragma once

#include "store/documents/DocumentSummary.h"
#include "store/folders/LibraryFolder.h"

#include <QSet>

/// The folders of the library and all documents. What lies in no folder lies at the top, whose id is the empty one, and
/// so does a folder that has lost its parent or would lie in itself.
class LibraryTree {
public:
    LibraryTree() = default;
    LibraryTree(const QList<LibraryFolder> &folders, QList<DocumentSummary> documents);

    const QList<DocumentSummary> &documents() const { return m_documents; }

    bool has(const QString &folder) const { return m_folders.contains(folder); }
    QString parentOf(const QString &folder) const { return m_parents.value(folder); }
    /// In the order in which they are shown.
    QList<LibraryFolder> foldersIn(const QString &folder) const { return m_children.value(folder); }
    QList<LibraryFolder> allFolders() const { return m_folders.values(); }

    /// From the top down to the folder itself.
    QList<LibraryFolder> pathTo(const QString &folder) const;
    /// The names of that path; empty for the top.
    QString pathLabel(const QString &folder) const;

    /// The folder and all below it, the nearest ones first.
    QStringList branch(const QString &folder) const;

private:
    QHash<QString, LibraryFolder> m_folders;
    QHash<QString, QString> m_parents;
    QHash<QString, QList<LibraryFolder>> m_children;
    QList<DocumentSummary> m_documents;
};
