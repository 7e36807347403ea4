#pragma once

#include "core/record/Record.h"

/// A folder of the user's library.
struct LibraryFolder {
    Q_GADGET
    FIELD(QString, id)
    FIELD(QString, name)
    /// One of folderIconNames.
    FIELD(QString, icon, "label")
    /// Its place among the folders beside it.
    FIELD_IN("sort_order", int, order)
    /// Absent at the top.
    FIELD(std::optional<QString>, parentId)

    bool operator==(const LibraryFolder &) const = default;

    void finishReading(const QJsonObject &) { *this = tidied(); }

    /// With an icon that exists and a parent id without blanks.
    LibraryFolder tidied() const;
};

/// The pictures that a folder can have.
extern const QStringList folderIconNames;
