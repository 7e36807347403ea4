#include "PictureFile.h"

#include <QtEndian>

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

/// Only what says how it looks. Its reader would take gigabytes for the texts that a few kilobytes can hold.
static QByteArray plainPng(const QByteArray &file)
{
    static const QSet<QByteArray> wanted{"IHDR", "PLTE", "IDAT", "IEND", "tRNS", "gAMA", "cHRM", "sRGB", "iCCP"};
    constexpr int frame = 12; // the length and kind before the data of a part, and the check sum behind it
    QByteArray plain = file.first(std::min<qsizetype>(file.size(), 8));
    for (qint64 at = 8; at + frame <= file.size();) {
        const qint64 size = frame + qint64(qFromBigEndian<quint32>(file.constData() + at));
        const QByteArray kind = file.mid(at + 4, 4);
        if (at + size > file.size() && kind != "IDAT")
            break;
        if (wanted.contains(kind))
            plain += file.mid(at, size);
        at += size;
    }
    return plain;
}

/// A photo comes in a few scans, each of which passes over the whole picture. Thousands fit into a small file, and
/// would keep its reader busy for hours.
static bool hasEndlessScans(const QByteArray &photo)
{
    constexpr int mostScans = 100;
    int scans = 0;
    for (qsizetype at = photo.indexOf('\xFF', 2); at >= 0 && at + 4 <= photo.size(); at = photo.indexOf('\xFF', at)) {
        const uchar mark = uchar(photo[at + 1]);
        const bool isAlone = mark <= 1 || (mark >= 0xD0 && mark <= 0xD7); // without a length behind it
        if (mark == 0xD9) // what follows the picture, such as a film, is not read
            break;
        if (mark == 0xDA && ++scans > mostScans)
            return true;
        if (mark == 0xFF)
            ++at;
        else
            at += isAlone ? 2 : 2 + qFromBigEndian<quint16>(photo.constData() + at + 2);
    }
    return false;
}

PictureFile::PictureFile(const QByteArray &bytes)
{
    QByteArray format = pictureFormatOf(bytes);
    if (format == "jpeg" && hasEndlessScans(bytes))
        format.clear();
    buffer.setData(format == "png" ? plainPng(bytes) : bytes);
    buffer.open(QIODevice::ReadOnly);
    reader.setDevice(&buffer);
    reader.setAutoDetectImageFormat(false);
    reader.setFormat(format);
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
