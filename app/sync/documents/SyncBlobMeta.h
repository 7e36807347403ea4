#pragma once

#include "core/record/Record.h"

/// Where the server keeps the content of a document.
struct SyncBlobMeta {
    Q_GADGET
    FIELD(QString, url)
    /// SHA-256 in lower-case hexadecimal digits, or empty.
    FIELD(QString, contentHash)
    FIELD(qint64, rev)
};
