#pragma once

#include "core/json/JsonText.h"
#include "core/record/Record.h"

/// Somebody who has signed up with the user's code.
struct Invitee {
    Q_GADGET
    /// Tells them apart: those whose account is gone have no public id.
    FIELD(QString, key)
    FIELD_FROM("inviteeNickname", QString, nickname)
    FIELD_FROM("inviteeAvatar", QString, avatar)
    FIELD_FROM("inviteePublicId", qint64, publicId)
    FIELD(QString, createdAt)
    /// What the user got for it.
    FIELD_FROM("inviterReward", qint64, reward)

    void finishReading(const QJsonObject &json) { key = writeJson(json); }
    bool operator==(const Invitee &) const = default;
};

struct InviteStats {
    Q_GADGET
    FIELD(qint64, inviterReward, 30)
    FIELD(qint64, inviteeReward, 30)
    FIELD(qint64, totalInvites)
    FIELD(qint64, todayInvites)
    FIELD(qint64, totalCredits)

    bool operator==(const InviteStats &) const = default;
};
