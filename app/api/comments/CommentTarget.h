#pragma once

#include "core/record/Record.h"

ENUMERATION(CommentTargetKind, artwork, topic)
ENUM_CODES(CommentTargetKind, {artwork, 1}, {topic, 2})

/// What people comment on: `target: ({kind: "artwork", id: 42})` in QML.
struct CommentTarget {
    Q_GADGET
    FIELD(CommentTargetKind, kind)
    FIELD(qint64, id)

    bool operator==(const CommentTarget &) const = default;
    auto operator<=>(const CommentTarget &) const = default;
};
