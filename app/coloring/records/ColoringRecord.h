#pragma once

#include "core/record/Record.h"

/// A work that the user colours or has coloured, without its cells.
struct ColoringRecord {
    Q_GADGET
    FIELD(qint64, artworkId)
    FIELD(QString, title)
    FIELD(std::optional<QString>, coloringPreviewUrl)
    FIELD(std::optional<QString>, previewUrl)
    /// In cells.
    FIELD(int, gridCols)
    FIELD(int, gridRows)
    FIELD(int, colorCount)
    /// From 1 for an easy one to 4; 0 when nobody has told.
    FIELD(int, difficulty)
    /// Those that want a colour; 0 until the first bead.
    FIELD(int, totalCells)
    FIELD(int, filledCells)
    FIELD(std::optional<QDateTime>, startedAt)
    /// The time played, over all visits.
    FIELD(qint64, durationSeconds)
    FIELD(std::optional<qint64>, challengeId)
    FIELD(std::optional<int>, attemptNo)
    FIELD(QDateTime, lastPlayedAt)
    /// Tells one game of a work from the next.
    FIELD(QDateTime, createdAt)
    FIELD(QDateTime, updatedAt)

    bool operator==(const ColoringRecord &) const = default;

    Q_INVOKABLE bool isCompleted() const { return totalCells > 0 && filledCells >= totalCells; }
    /// From 0 to 1.
    Q_INVOKABLE double progress() const
    {
        return totalCells > 0 ? std::clamp(double(filledCells) / totalCells, 0.0, 1.0) : 0;
    }
};

/// How long somebody took for a picture, as long as the server does not know it.
struct ColoringResult {
    Q_GADGET
    FIELD(qint64, challengeId)
    FIELD(qint64, artworkId)
    FIELD(QString, userUuid)
    FIELD(qint64, durationSeconds)
};

/// With its cells, as the table has them.
struct StoredColoring : ColoringRecord {
    Q_GADGET
    /// See ColoringPuzzle.
    FIELD(QString, progressData)

    bool operator==(const StoredColoring &) const = default;
};
