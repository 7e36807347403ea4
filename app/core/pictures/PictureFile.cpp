#include "PictureFile.h"

QByteArray pictureFormatOf(const QByteArray &bytes)
{
    static const QSet<QByteArray> phoneKinds{"heic", "heix", "heim", "heis", "mif1"};
    if (bytes.startsWith("\x89PNG"))
        return "png";
    if (bytes.startsWith("\xFF\xD8"))
        return "jpeg";
    if (bytes.startsWith("RIFF") && bytes.mid(8, 4) == "WEBP")
        return "webp";
    if (bytes.mid(4, 4) == "ftyp" && phoneKinds.contains(bytes.mid(8, 4)))
        return "heic";
    if (bytes.startsWith("GIF8"))
        return "gif";
    return bytes.startsWith("BM") ? "bmp" : "";
}

PictureFile::PictureFile(const QByteArray &bytes)
{
    buffer.setData(bytes);
    buffer.open(QIODevice::ReadOnly);
    reader.setDevice(&buffer);
    reader.setAutoDetectImageFormat(false);
    reader.setFormat(pictureFormatOf(bytes));
    reader.setAutoTransform(true);
}

QSize PictureFile::size() const
{
    const bool isTurned = reader.transformation() & QImageIOHandler::TransformationRotate90;
    return isTurned ? reader.size().transposed() : reader.size();
}

void PictureFile::reduceTo(QSize wanted)
{
    const QSize whole = size();
    const qreal scale = std::max(qreal(wanted.width()) / whole.width(), qreal(wanted.height()) / whole.height());
    if (scale > 0 && scale < 1)
        reader.setScaledSize((QSizeF(reader.size()) * scale).toSize().expandedTo({1, 1}));
}
