/*
 * Settles what the server leaves open about a job. finishReading decides on the status, size fills
 * in the sides, and the times go through timeIn, where a missing text gives an invalid QDateTime
 * that seconds turns into nothing.
 */
#include "VoziruroJob.h"

void VoziruroJob::finishReading(const QJsonObject &json)
{
    // The numbers are not the same on every server, the words are.
    const QString word = valueIn<QString>(json, "statusText");
    // A known word wins. Without one, a number above 5, the last code that we know, counts as an
    // end, and the image address tells success from failure.
    if (const auto named = valueNamed<VoziruroJobStatus>(word.toLower()))
        status = *named;
    else if (valueIn<int>(json, "status") > codeOf(VoziruroJobStatus::canceled))
        status = imageUrl.value_or("").isEmpty() ? VoziruroJobStatus::failed : VoziruroJobStatus::success;
    if (word.isEmpty())
        statusText = nameOf(status);
}

QSize VoziruroJob::size() const
{
    constexpr int usualSide = 52;
    return {width > 0 ? width : usualSide, height > 0 ? height : usualSide};
}

static QDateTime timeIn(const std::optional<QString> &text)
{
    QString time = text.value_or("");
    if (!time.contains('T'))
        time.replace(QRegularExpression("^(\\S+) "), "\\1T");
    return QDateTime::fromString(time, Qt::ISODateWithMs);
}

QDateTime VoziruroJob::submittedAt() const { return timeIn(createdAt).toLocalTime(); }

std::optional<int> VoziruroJob::seconds(const QDateTime &now) const
{
    // Fractions are cut, but never down to 0: 12.9 gives 12 and 0.4 gives 1.
    if (durationSeconds.value_or(0) > 0)
        return std::max(1, int(*durationSeconds));
    const QDateTime start = timeIn(startedAt).isValid() ? timeIn(startedAt) : timeIn(createdAt);
    const QDateTime end = isActive() ? now : timeIn(finishedAt);
    return start.isValid() && end.isValid() ? std::optional(int(std::max<qint64>(1, start.secsTo(end)))) : std::nullopt;
}
