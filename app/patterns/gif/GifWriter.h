#pragma once

#include <QImage>

/// Writes a GIF, still or animated, from pictures of cells.
class GifWriter {
public:
    /// Each cell becomes a square of pixelSize × pixelSize. Throws Failure when the format has no such size.
    GifWriter(QSize cells, int pixelSize = 1, bool loops = true);

    /// Throws Failure for a picture of another size. Up to 256 colours stay as they are, more are reduced; where the
    /// alpha is below half, the picture is transparent.
    void add(const QImage &picture, int hundredths = 0);

    /// Call it once, after the last picture.
    QByteArray finish();

private:
    QByteArray m_bytes;
    const QSize m_cells;
    const int m_pixelSize;
};
