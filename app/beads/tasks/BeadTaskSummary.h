#pragma once

#include "core/record/Record.h"

#include <optional>

class Connection;

/// How far the user has come with a bead picture.
struct BeadTaskSummary {
    Q_GADGET
    FIELD(QString, id)
    FIELD(QString, title)
    /// A picture in base64.
    FIELD(std::optional<QString>, thumbnailBase64)
    FIELD(int, totalColors)
    FIELD(int, completedColors)
    FIELD(int, totalBeads)
    FIELD(int, completedBeads)

    bool operator==(const BeadTaskSummary &) const = default;

    /// From 0 to 1: of the beads, or of the colours where nobody has counted beads.
    double progress() const;
};

/// How many bead pictures are planned or being worked on, and the one that changed last.
int activeBeadTaskCount(Connection &connection);
std::optional<BeadTaskSummary> latestBeadTask(Connection &connection);
