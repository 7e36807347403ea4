#pragma once

#include <QRgb>
#include <QString>

/// The key of the text that tells roughly what a colour looks like, such as "colorDarkGray".
QString colorNameKey(QRgb color);
