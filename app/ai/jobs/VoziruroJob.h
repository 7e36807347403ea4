#pragma once

#include "core/record/Record.h"

ENUMERATION(VoziruroJobStatus, pending, running, success, failed, timeout, canceled)
ENUM_CODES(VoziruroJobStatus, {pending, 0}, {running, 1}, {success, 2}, {failed, 3}, {timeout, 4}, {canceled, 5})

/// A picture that the server makes.
struct VoziruroJob {
    Q_GADGET
    FIELD(QString, jobId)
    /// 1 from words, 2 from a photo. Others are changes of a picture.
    FIELD(int, kind, 1)
    FIELD(VoziruroJobStatus, status)
    /// The server's word for it.
    FIELD(QString, statusText, "pending")
    /// In pixels, each of which is a cell.
    FIELD(int, width)
    FIELD(int, height)
    FIELD(std::optional<QString>, imageUrl)
    FIELD(std::optional<QString>, sourceImageUrl)
    FIELD(int, creditsUsed)
    FIELD(std::optional<int>, errorCode)
    /// The server's words for why it failed.
    FIELD(std::optional<QString>, errorMsg)
    /// As the server writes them.
    FIELD(std::optional<QString>, createdAt)
    FIELD(std::optional<QString>, startedAt)
    FIELD(std::optional<QString>, finishedAt)
    FIELD(std::optional<double>, durationSeconds)
    FIELD(bool, isPro)
    /// Whether it still goes on, and whether there is a picture in the end.
    Q_PROPERTY(bool isActive READ isActive)
    Q_PROPERTY(bool hasPicture READ hasPicture)
    /// When it was asked for, in the time of this computer. Invalid while nobody knows.
    Q_PROPERTY(QDateTime submittedAt READ submittedAt)

public:
    bool isActive() const { return status == VoziruroJobStatus::pending || status == VoziruroJobStatus::running; }
    bool hasPicture() const { return status == VoziruroJobStatus::success && !imageUrl.value_or("").isEmpty(); }

    /// Of the pattern. A side that the server does not tell is a usual one.
    QSize size() const;
    QDateTime submittedAt() const;
    /// How long it took, or has gone on until now. Nothing while nobody knows.
    std::optional<int> seconds(const QDateTime &now) const;

    void finishReading(const QJsonObject &json);
    bool operator==(const VoziruroJob &) const = default;
};

/// What the account may spend on them.
struct VoziruroQuota {
    Q_GADGET
    /// Missing when nobody knows, which is not nothing.
    FIELD_FROM("balance remaining", std::optional<qint64>, balance)

    bool operator==(const VoziruroQuota &) const = default;
};
