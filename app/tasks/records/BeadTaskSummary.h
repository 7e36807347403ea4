#pragma once

#include "core/record/Record.h"

#include <optional>

class Connection;

/// Where the user stands with a bead task.
ENUMERATION(BeadTaskStatus, todo, doing, done, cancelled)

/// A pattern that the user builds of real beads, without its cells, its colours and its picture.
struct BeadTaskSummary {
    Q_GADGET
    FIELD(QString, id)
    FIELD(QString, title)
    FIELD(QString, note)
    FIELD(BeadTaskStatus, status)
    FIELD(std::optional<QString>, groupId)
    /// The document that it was made from, which may have changed or gone since, and its artwork in the community.
    FIELD(std::optional<QString>, sourceArtworkDocId)
    FIELD(QString, sourceArtworkName)
    FIELD(std::optional<qint64>, sourceArtworkCloudId)
    FIELD(QString, brandKey)
    FIELD(QString, brandName)
    /// In beads.
    FIELD(int, width)
    FIELD(int, height)
    FIELD(int, totalColors)
    FIELD(int, completedColors)
    FIELD(int, totalBeads)
    FIELD(int, completedBeads)
    /// The beginning of a day.
    FIELD(std::optional<QDateTime>, plannedAt)
    FIELD(std::optional<QDateTime>, startedAt)
    FIELD(std::optional<QDateTime>, completedAt)
    FIELD(qint64, workSeconds)
    /// Since when the timer runs, if it does. What it counts from there on is no part of workSeconds yet.
    FIELD(std::optional<QDateTime>, timerStartedAt)
    FIELD(QDateTime, createdAt)
    FIELD(QDateTime, updatedAt)

    bool operator==(const BeadTaskSummary &) const = default;

    bool isOpen() const { return status == BeadTaskStatus::todo || status == BeadTaskStatus::doing; }
    /// From 0 to 1: of the beads, or of the colours where nobody has counted beads.
    Q_INVOKABLE double progress() const;
};

/// All of them, the last changed first.
QList<BeadTaskSummary> beadTaskSummaries(Connection &connection);
std::optional<BeadTaskSummary> beadTaskSummary(Connection &connection, const QString &id);
/// A picture in base64.
std::optional<QString> beadTaskThumbnail(Connection &connection, const QString &id);

/// How many are planned or being worked on, and the one that changed last.
int activeBeadTaskCount(Connection &connection);
std::optional<BeadTaskSummary> latestBeadTask(Connection &connection);
