#pragma once

#include "core/record/Record.h"

ENUMERATION(ReportTargetType, artwork, topic, comment, inspiration, tip, aiContent)
ENUM_CODES(ReportTargetType, {artwork, 1}, {topic, 2}, {comment, 3}, {inspiration, 4}, {tip, 6}, {aiContent, 10})

/// Why something should be looked at by the moderators.
struct ReportReason {
    Q_GADGET
    FIELD(int, value)
    FIELD(QString, label)

    bool operator==(const ReportReason &) const = default;
};

struct Report {
    ReportTargetType targetType{};
    qint64 targetId = 0;
    /// The value of a ReportReason.
    int reason = 0;
    QString detail;
    /// Addresses of pictures that show what is meant.
    QStringList evidence;
};
