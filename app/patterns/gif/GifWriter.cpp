/*
 * Builds a GIF in memory. The constructor writes the header, each add() appends one picture with
 * its own colour table and compressed cells, and finish() closes the file and hands the bytes
 * over. Pictures stay at one pixel per cell until the encoder is fed, where each is enlarged.
 */
#include "GifWriter.h"

#include "core/failure/Failure.h"
#include "patterns/gif/ColorReduction.h"
#include "patterns/gif/LzwEncoder.h"

#include <bit>

// GIF stores numbers of two bytes with the low one first: 300 becomes 0x2C, 0x01.
static void addNumber(QByteArray &bytes, int number)
{
    bytes += char(number & 0xFF);
    bytes += char(number >> 8 & 0xFF);
}

GifWriter::GifWriter(QSize cells, int pixelSize, bool loops)
    : m_cells(cells)
    , m_pixelSize(pixelSize)
{
    constexpr int longestSide = 0xFFFF;
    // Dividing the limit avoids an overflow that multiplying the side could cause. A pixelSize of
    // 10 allows sides up to 6553 cells.
    if (cells.isEmpty() || pixelSize < 1 || std::max(cells.width(), cells.height()) > longestSide / pixelSize)
        throw Failure("no size of a GIF", "exportImageGenerateFailed");

    m_bytes = "GIF89a";
    addNumber(m_bytes, cells.width() * pixelSize);
    addNumber(m_bytes, cells.height() * pixelSize);
    m_bytes += QByteArray(3, 0); // no colours in common, no background
    if (loops)
        m_bytes += QByteArray::fromRawData("\x21\xFF\x0BNETSCAPE2.0\x03\x01\0\0\0", 19);
}

void GifWriter::add(const QImage &picture, int hundredths)
{
    if (picture.size() != m_cells)
        throw Failure("a picture of another size than its GIF");
    const QImage cells = picture.convertToFormat(QImage::Format_ARGB32);
    const ReducedColors colors = reduceColors(cells);
    // The table's size must be a power of two: 5 colours need 3 bits and so 8 entries. A single
    // colour would give 0 bits, hence the minimum of 1.
    const int colorBits = std::max(1, int(std::bit_width(uint(colors.palette.size() - 1))));

    // Each picture is cleared after its time, so that it never shows through the holes of the next one.
    const bool hasFreePlace = colors.transparent || colors.palette.size() < 256;
    m_bytes += QByteArray("\x21\xF9\x04") + char(2 << 2 | int(hasFreePlace));
    addNumber(m_bytes, std::clamp(hundredths, 0, 0xFFFF));
    // Without holes this names place 255, which no cell uses while the palette is shorter than
    // 256. With a full palette the flag above is off, so that colour stays visible.
    m_bytes += char(colors.transparent.value_or(255));
    m_bytes += QByteArray(1, 0);

    m_bytes += ',';
    addNumber(m_bytes, 0);
    addNumber(m_bytes, 0);
    addNumber(m_bytes, m_cells.width() * m_pixelSize);
    addNumber(m_bytes, m_cells.height() * m_pixelSize);
    m_bytes += char(0x80 | (colorBits - 1));
    // Past the end of the palette value() gives 0, which fills the table up with black.
    for (int i = 0; i < 1 << colorBits; ++i) {
        const QRgb color = colors.palette.value(i);
        for (const int channel : {qRed(color), qGreen(color), qBlue(color)})
            m_bytes += char(channel);
    }

    // GIF asks for at least 2 bits here, even for a table of two colours.
    LzwEncoder encoder(m_bytes, std::max(2, colorBits));
    for (int y = 0; y < m_cells.height(); ++y) {
        for (int copy = 0; copy < m_pixelSize; ++copy) {
            for (int x = 0; x < m_cells.width(); ++x) {
                for (int pixel = 0; pixel < m_pixelSize; ++pixel)
                    encoder.add(colors.cells[qsizetype(y) * m_cells.width() + x]);
            }
        }
    }
    encoder.finish();
}

QByteArray GifWriter::finish()
{
    m_bytes += ';';
    return std::move(m_bytes);
}
