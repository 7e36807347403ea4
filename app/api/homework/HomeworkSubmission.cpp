#include "HomeworkSubmission.h"

QString FinishedPiece::spentTime() const
{
    if (spentSeconds <= 0)
        return {};
    const qint64 minutes = std::max<qint64>(1, (spentSeconds + 30) / 60);
    const QString rest = QString::number(minutes % 60) + 'm';
    return minutes < 60 ? rest : QString::number(minutes / 60) + "h " + rest;
}

QString HomeworkSubmission::cover() const
{
    const QString own = coverUrl.value_or(QString()).trimmed();
    return own.isEmpty() && !images.isEmpty() ? images.first().url : own;
}

QList<PhotoImage> HomeworkSubmission::photos() const
{
    if (!images.isEmpty() || cover().isEmpty())
        return images;
    PhotoImage photo;
    photo.url = cover();
    photo.fileRecordId = coverFileRecordId;
    return {photo};
}
