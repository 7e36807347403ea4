#pragma once

#include "core/record/Record.h"

/// Credits that somebody gave to a work.
struct Tip {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(int, amount)
    FIELD(QString, message)
    /// Then nobody shall see who it was.
    FIELD(bool, isAnonymous)
    FIELD(QString, nickname)
    FIELD(QString, avatar)

    bool operator==(const Tip &) const = default;
};

/// What whoever is signed in may give to a work, and what it got so far.
struct TipInfo {
    Q_GADGET
    /// Not all credits can be given away.
    FIELD(qint64, tippableBalance)
    /// Amounts to choose from.
    FIELD(QList<int>, presets)
    FIELD(int, minAmount, 1)
    FIELD(int, maxAmount, 100)
    FIELD(int, messageMaxLength, 50)
    FIELD(int, todayRemaining)
    FIELD(int, dailyLimit, 500)
    FIELD(bool, canTip)
    /// Why not, as a code.
    FIELD(QString, reason)
    FIELD_FROM("artworkTipperCount", int, tipperCount)
    FIELD(QList<Tip>, recentTips)

    bool operator==(const TipInfo &) const = default;
};

/// Somebody who gave much to a work.
struct TipLeader {
    Q_GADGET
    /// From 1.
    FIELD(int, rank)
    FIELD(QString, nickname)
    FIELD(QString, avatar)
    FIELD(qint64, amount)
    FIELD(int, tipCount)

    bool operator==(const TipLeader &) const = default;
};
