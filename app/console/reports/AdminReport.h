#pragma once

#include "api/people/UserSummary.h"
#include "community/reports/Report.h"

ENUMERATION(ReportStatus, pending, processing, resolved, rejected)
ENUM_CODES(ReportStatus, {pending, 1}, {processing, 2}, {resolved, 3}, {rejected, 4})

/// What somebody has reported.
struct ReportedThing {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(QString, title)
    /// What it belongs to, such as the work below which a comment stands.
    FIELD_FROM("parentTargetType", std::optional<ReportTargetType>, parentType)
    FIELD_FROM("parentTargetId", std::optional<qint64>, parentId)

    bool operator==(const ReportedThing &) const = default;
};

/// A report as moderators get it.
struct AdminReport {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(ReportTargetType, targetType)
    FIELD(qint64, targetId)
    FIELD_FROM("userUuid", QString, reporterUuid)
    /// The value of a ReportReason.
    FIELD(int, reasonType)
    FIELD(QString, reasonDetail)
    FIELD(ReportStatus, status)
    FIELD(QString, disposeResult)
    FIELD(std::optional<QString>, createdAt)
    FIELD(std::optional<UserSummary>, reporter)
    FIELD(std::optional<ReportedThing>, target)

    bool operator==(const AdminReport &) const = default;
    /// What counts for a decision about it.
    auto judged() const { return std::tie(status, disposeResult); }
};
