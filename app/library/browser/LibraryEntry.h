#pragma once

#include "store/documents/DocumentSummary.h"
#include "store/folders/LibraryFolder.h"

/// What the tile of a folder tells.
struct ShownFolder {
    Q_GADGET
    FIELD(QString, id)
    FIELD(QString, name)
    /// The names of the folders that lead to it, and its own.
    FIELD(QString, path)
    /// By a search, so that it may lie anywhere.
    FIELD(bool, isFound)
    /// In it and in all folders below it.
    FIELD(int, workCount)
    FIELD(int, folderCount)
    /// How many of the works the filters let through, while there are any.
    FIELD(std::optional<int>, matchCount)
    FIELD(QList<DocumentSummary>, previews)

    bool operator==(const ShownFolder &) const = default;
};

/// A place in the grid of the library: a folder or a work.
struct LibraryEntry {
    Q_GADGET
    FIELD(QString, id)
    FIELD(std::optional<ShownFolder>, folder)
    FIELD(std::optional<DocumentSummary>, work)
    /// The folder of the work, while searching.
    FIELD(QString, path)
    FIELD(bool, isSelected)

    bool operator==(const LibraryEntry &) const = default;
};
