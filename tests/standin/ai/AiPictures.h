#pragma once

#include <QImage>

namespace standin {

// Simple pictures in the place of those that a model would make. Like these, they have soft shades and slight noise.

/// The first thing that the words name, or what their letters lead to.
QImage drawWords(const QString &words, QSize size, bool hasBackground = true);
/// The same picture in other light.
QImage redraw(const QImage &source, QSize size);
/// The same picture in the colour that the words name.
QImage tint(const QImage &source, const QString &words);
/// Draws the words where the mask is white.
QImage repaint(const QImage &source, const QImage &mask, const QString &words);

// These have no noise of their own.

QImage removeBackground(const QImage &source);
QImage reduceColors(const QImage &source, int count);
/// Without lone pixels.
QImage correct(const QImage &source);

} // namespace standin
