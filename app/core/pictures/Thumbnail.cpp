#include "Thumbnail.h"

#include "core/pictures/PictureFile.h"
#include "core/tasks/InBackground.h"

/// What came from elsewhere may bring a picture along that would fill the memory.
static QImage decode(const QString &base64)
{
    constexpr qint64 mostPixels = 32'000'000;
    constexpr int largestSide = 1024;
    PictureFile file(QByteArray::fromBase64(base64.toLatin1()));
    QImageReader &reader = file.reader;
    const QSize size = reader.size();
    if (qint64(size.width()) * size.height() > mostPixels)
        return {};
    if (std::max(size.width(), size.height()) > largestSide)
        reader.setScaledSize(size.scaled(largestSide, largestSide, Qt::KeepAspectRatio).expandedTo({1, 1}));
    return reader.read();
}

QCoro::Task<QImage> decodeThumbnail(std::optional<QString> base64)
{
    return inBackground([text = base64.value_or(QString())] { return decode(text); });
}
