#pragma once

#include "core/record/Record.h"

/// What the server tells of one of the user's documents. The last two fields are known only here.
struct CloudCatalogEntry {
    Q_GADGET
    FIELD(QString, syncId)
    FIELD(QString, title)
    FIELD(int, width)
    FIELD(int, height)
    FIELD(int, colorCount)
    FIELD_FROM("sizeBytes size", qint64, sizeBytes)
    FIELD(QString, contentHash)
    FIELD_FROM("cloudRev rev", qint64, cloudRev)
    FIELD(std::optional<QString>, folderSyncId)
    FIELD(std::optional<QString>, previewUrl)
    FIELD(std::optional<QDateTime>, updatedAt)
    FIELD(bool, downloaded)
    FIELD(std::optional<QString>, localDocId)

    bool operator==(const CloudCatalogEntry &) const = default;
};
