#include "Thumbnail.h"

#include "core/tasks/InBackground.h"

QCoro::Task<QImage> decodeThumbnail(std::optional<QString> base64)
{
    return inBackground(
        [text = base64.value_or(QString()).toLatin1()] { return QImage::fromData(QByteArray::fromBase64(text)); });
}
