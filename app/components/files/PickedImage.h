#pragma once

#include <QObject>

/// A picture that the user chose: the file as it is, or a smaller one in its place.
struct PickedImage {
    Q_GADGET
    Q_PROPERTY(QByteArray bytes MEMBER bytes)
    Q_PROPERTY(QString name MEMBER name)

public:
    QByteArray bytes;
    QString name;
};

/// Throws a Failure that tells the user why the program cannot read a picture.
void refuseUnreadableImage(const QByteArray &bytes);

/// Makes a very large picture smaller and turns a phone photo into what every view reads. Leaves all others as they
/// are.
QByteArray normalizePickedBytes(const QByteArray &bytes);

// These tell nothing but the pixels: a photo may bring along where, when and with what it was taken.

/// As a PNG file, with the longer side as long as any use needs it.
QByteArray encodePickedImage(const QImage &image);

/// A photo as others get it: upright, no longer than they can see, and in a file that is soon sent. The cells of a
/// pattern stay sharp.
PickedImage photoToSend(const QByteArray &bytes, const QString &name);
/// As photoToSend makes it, but an animation goes on moving.
PickedImage pictureToSend(const QByteArray &bytes, const QString &name);
