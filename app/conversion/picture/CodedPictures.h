#pragma once

#include <QByteArray>

/// The pixels of the largest picture that a phone photo holds. The photo itself may say that it is smaller.
qint64 largestCodedPicture(const QByteArray &photo);
