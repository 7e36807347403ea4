#pragma once

#include "core/record/Record.h"

/// A named series of works, in the order that its owner gives them.
struct Collection {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(QString, title)
    FIELD(std::optional<QString>, description)
    FIELD(int, artworkCount)

    bool operator==(const Collection &) const = default;
};
