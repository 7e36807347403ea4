/*
 * Chooses the cover, its own or else the first image, and makes a photo of it where there are no
 * images.
 */
#include "HomeworkSubmission.h"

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
