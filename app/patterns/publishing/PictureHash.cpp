/*
 * Hashes the size and then the rendered pixels of each frame in list order, so names, ids and the
 * split into layers don't count.
 */
#include "PictureHash.h"

#include "patterns/rendering/FramePicture.h"

#include <QCryptographicHash>

QString pictureHash(const PatternDocument &document)
{
    QCryptographicHash hash(QCryptographicHash::Sha256);
    // Without the size, a 2x8 and a 4x4 canvas of one colour would give the same bytes.
    hash.addData(QString("%1x%2").arg(document.width).arg(document.height).toUtf8());
    for (const PatternFrame &frame : document.frames) {
        const QImage picture = renderFrameImage({document.width, document.height}, document.colors, frame.layers);
        hash.addData({reinterpret_cast<const char *>(picture.constBits()), picture.sizeInBytes()});
    }
    return hash.result().toHex();
}
