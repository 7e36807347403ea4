/*
 * Shows a finished picture with the first so many of its cells in colour, and writes the whole of
 * it as PNG. The count m_shown leaves out the cells that want nothing, while m_end is a plain cell
 * number and passes over them too. Steps forward print just the new cells into m_image; a step
 * back, another shape or another picture paints all anew.
 */
#include "ColoringReplay.h"

#include "core/tasks/InBackground.h"
#include "patterns/colors/HexColor.h"

#include <QBuffer>

void ColoringReplay::setPicture(const ColoringPuzzle &picture)
{
    m_picture = picture;
    m_total = picture.total();
    m_shown = 0;
    m_end = 0;
    paintAnew();
    emit pictureChanged();
}

static QList<QRgb> colorsOf(const ColoringPuzzle &picture)
{
    QList<QRgb> colors;
    for (const PixelColor &color : picture.palette)
        colors += colorOf(color);
    return colors;
}

/// The cells from the end on wait for their colours.
static QImage paint(const ColoringPuzzle &picture, const CellStamp &stamp, qsizetype end)
{
    constexpr QRgb waiting = 0xFFE8E8E8;
    const QList<QRgb> colors = colorsOf(picture);
    QImage image = stamp.paper(picture.size);
    for (qsizetype cell = 0; cell < picture.wanted.size(); ++cell) {
        if (const int place = picture.wanted[cell]; place != ColoringPuzzle::nothing)
            stamp.print(image, picture.cellOf(cell), cell < end ? colors[place] : waiting);
    }
    return image;
}

/// So large that the picture has about so many pixels on its longer side.
static int cellSide(QSize cells, int pixels)
{
    // For 50 by 30 cells and 720 pixels the side is 14, and the picture 700 pixels wide. The inner
    // 1 keeps an empty board from a division by zero, the outer one gives a board of more cells
    // than pixels a pixel for each.
    return std::max(1, pixels / std::max({cells.width(), cells.height(), 1}));
}

void ColoringReplay::paintAnew()
{
    constexpr int seenAtMost = 720;
    m_stamp.emplace(m_shape, cellSide(m_picture.size, seenAtMost), colorsOf(m_picture));
    m_image = paint(m_picture, *m_stamp, m_end);
    emit changed();
}

void ColoringReplay::setShown(int count)
{
    count = std::clamp(count, 0, m_total);
    if (count == m_shown)
        return;
    const bool isEarlier = count < m_shown;
    // The way back is counted again from the first cell. Nothing is printed on it, since paintAnew
    // paints up to the m_end that the loop finds.
    if (isEarlier)
        m_shown = m_end = 0;
    // If the first three cells want a colour, nothing and a colour, a count of 1 ends at 1 and a
    // count of 2 at 3.
    for (; m_shown < count; ++m_end) {
        const int place = m_picture.wanted[m_end];
        if (place == ColoringPuzzle::nothing)
            continue;
        ++m_shown;
        if (!isEarlier)
            m_stamp->print(m_image, m_picture.cellOf(m_end), colorOf(m_picture.palette[place]));
    }
    if (isEarlier)
        paintAnew();
    else
        emit changed();
}

void ColoringReplay::setShape(const QString &name)
{
    const CellShape shape = valueNamed<CellShape>(name).value_or(CellShape::square);
    if (std::exchange(m_shape, shape) != shape)
        paintAnew();
}

QCoro::Task<QByteArray> ColoringReplay::png() const
{
    // Works on copies, as the replay may get another picture or be gone before the task ends. All
    // cells are in colour, however many are shown.
    return inBackground([picture = m_picture, shape = m_shape] {
        constexpr int largestPicture = 8192;
        // 100 cells get a side of 10 and so 1000 pixels; 2000 cells get 4 and so 8000.
        const CellStamp stamp(shape, std::min(10, cellSide(picture.size, largestPicture)), colorsOf(picture));
        QBuffer file;
        paint(picture, stamp, picture.wanted.size()).save(&file, "PNG");
        return file.data();
    });
}
