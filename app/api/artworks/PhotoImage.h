#pragma once

#include "core/record/Record.h"

/// A picture that somebody has sent.
struct PhotoImage {
    Q_GADGET
    FIELD(QString, url)
    FIELD(int, width)
    FIELD(int, height)
    FIELD_FROM("file_record_id fileRecordId", std::optional<qint64>, fileRecordId)

    bool operator==(const PhotoImage &) const = default;
};
