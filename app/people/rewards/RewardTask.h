#pragma once

#include "core/record/Record.h"

/// A truth of which only the JSON value true says yes, unlike 1 in a bool.
struct StrictTruth {
    bool isTrue = false;

    operator bool() const { return isTrue; }
};
template <> struct FieldForm<StrictTruth> {
    static StrictTruth read(const QJsonValue &json) { return {json == true}; }
    static QJsonValue write(StrictTruth value) { return value.isTrue; }
    static QVariant show(StrictTruth value) { return value.isTrue; }
};

/// Something to do that brings credits.
struct RewardTask {
    Q_GADGET
    /// Names it.
    FIELD(QString, code)
    FIELD(QString, title)
    FIELD(QString, description)
    FIELD(QString, groupName)
    FIELD(QString, icon)
    FIELD(qint64, target, 1)
    FIELD(qint64, reward)
    FIELD(qint64, progress)
    FIELD(StrictTruth, claimed)
    FIELD(StrictTruth, claimable)
    /// Where it can be done, as a word of the server.
    FIELD(QString, actionRoute)

    bool operator==(const RewardTask &) const = default;
};

struct TaskCenterData {
    Q_GADGET
    FIELD(QList<RewardTask>, beginner)
    FIELD(QList<RewardTask>, daily)
    FIELD(QList<RewardTask>, weekly)
    FIELD(QList<RewardTask>, achievements)

    bool operator==(const TaskCenterData &) const = default;
};
