#pragma once

#include <QColor>
#include <QImage>

/// A line of text in one colour, one pixel for each cell of the canvas. Without a family, and for letters that the
/// family lacks, it is in the font of the system. Null when nothing would be seen.
QImage textPicture(const QString &text, const QString &family, int size, const QColor &color);
