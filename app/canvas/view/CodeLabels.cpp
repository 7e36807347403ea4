/*
 * Writes codes in two cached steps: letters are drawn by QPainter once for each font size, and
 * labels are put together from their pixels in an ink that suits the ground. prepare must come
 * first, as it sets the sizes and drops labels that no longer fit. Letters outlive every such
 * change, since they depend on nothing but character and size.
 */
#include "CodeLabels.h"

#include "patterns/colors/Lab.h"
#include "patterns/colors/PixelColor.h"

#include <QFontMetrics>
#include <QPainter>

// In units of the view. Smaller codes cannot be read, larger ones would only hide the colour.
constexpr double smallestFont = 7.5;
constexpr double largestFont = 40;
/// While the canvas grows, most codes are in sight with these, and to open a font for each takes long.
constexpr int firstSizes = 4;

// Of a cell.
constexpr double fontShare = 0.4;
constexpr double largestFontShare = 0.45; // where else nobody could read it
constexpr double widthShare = 0.95;

static int heightOf(int fontSize) { return fontSize + fontSize / 4; }

bool CodeLabels::prepare(const QList<PixelColor> &palette, double cell, double pixelRatio)
{
    if (palette == m_palette && cell == m_cell && pixelRatio == m_pixelRatio)
        return false;
    // The exchange stores the new palette and compares the old one with it. Labels depend on the
    // codes, so they go, and the count of prepared codes starts again.
    if (std::exchange(m_palette, palette) != palette) {
        m_meanings = ColorMeanings(palette);
        m_labels.clear();
        m_preparedCodes = 0;
    }
    if (std::exchange(m_pixelRatio, pixelRatio) != pixelRatio)
        m_preparedCodes = 0;
    m_cell = cell;
    m_smallestFontSize = int(std::lround(smallestFont * pixelRatio));
    // At ratio 1 a cell of 40 gets a font of 16. One of 17 would get 6.8, is raised to 7.5 and
    // rounds to 8, the smallest readable size; one of 16 stops at 7.2, rounds to 7 and stays
    // unreadable.
    const double fontSize = std::max(cell * fontShare, std::min(cell * largestFontShare, smallestFont * pixelRatio));
    m_fontSize = int(std::lround(std::min(fontSize, largestFont * pixelRatio)));
    const QSize size(std::min(int(cell * widthShare), 6 * m_fontSize), heightOf(m_fontSize));
    // The height grows with each font size, so an equal size also means an equal font and the
    // labels can stay.
    if (std::exchange(m_size, size) != size)
        m_labels.clear();
    return true;
}

bool CodeLabels::writeFirstLetters(const QDeadlineTimer &time)
{
    const qsizetype codes = m_palette.size();
    // One counter runs through all codes in the smallest size, then in the next: with 30 codes, 65
    // means code 5 at two sizes above the smallest. It survives a return, so the next call goes on
    // there.
    for (; m_preparedCodes < firstSizes * codes; ++m_preparedCodes) {
        if (time.hasExpired())
            return false;
        for (const char32_t each : m_palette[m_preparedCodes % codes].code.toStdU32String())
            letter(each, m_smallestFontSize + int(m_preparedCodes / codes));
    }
    return true;
}

const QImage &CodeLabels::labelOf(CellColor cell)
{
    auto label = m_labels.constFind(cell);
    // Null images are stored too, so a code that does not fit is tried only once. The reference
    // holds until the next insertion.
    if (label == m_labels.cend())
        label = m_labels.insert(cell, write(m_meanings.codeOf(cell), cell.look()));
    return *label;
}

const QImage &CodeLabels::letter(char32_t letter, int fontSize)
{
    QImage &image = m_letters[{letter, fontSize}];
    if (!image.isNull())
        return image;
    QFont font;
    font.setPixelSize(fontSize);
    const QString text = QString::fromUcs4(&letter, 1);
    const QFontMetrics metrics(font);
    // At least one pixel wide, because a null image means that the letter has not been drawn yet.
    image =
        QImage(std::max(metrics.horizontalAdvance(text), 1), heightOf(fontSize), QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setFont(font);
    // Capitals and digits in the middle.
    painter.drawText(QPoint(0, (image.height() + metrics.capHeight() + 1) / 2), text);
    return image;
}

QImage CodeLabels::write(const QString &code, QRgb ground)
{
    const std::u32string letters = code.toStdU32String();
    int fontSize = m_fontSize;
    const auto width = [&] {
        int sum = 0;
        for (const char32_t each : letters)
            sum += letter(each, fontSize).width();
        return sum;
    };
    // The width is measured anew for each size, which also draws the letters in it. Long codes
    // shrink this way until they fit or become unreadable.
    while (fontSize >= m_smallestFontSize && width() > m_size.width())
        --fontSize;
    if (letters.empty() || fontSize < m_smallestFontSize)
        return {};

    const uint ink = qRed(inkOn(ground));
    QImage label(m_size, QImage::Format_ARGB32_Premultiplied);
    label.fill(Qt::transparent);
    int left = (m_size.width() - width()) / 2;
    const int top = (m_size.height() - heightOf(fontSize)) / 2;
    for (const char32_t each : letters) {
        const QImage &shape = letter(each, fontSize);
        for (int y = 0; y < shape.height(); ++y) {
            const auto *from = reinterpret_cast<const QRgb *>(shape.constScanLine(y));
            auto *to = reinterpret_cast<QRgb *>(label.scanLine(top + y)) + left;
            // Only the letter's alpha counts. The ink is a grey, premultiplied and repeated in
            // three channels: alpha 128 with ink 255 gives 0x80808080.
            for (int x = 0; x < shape.width(); ++x)
                to[x] = uint(qAlpha(from[x])) << 24 | uint(qAlpha(from[x])) * ink / 255 * 0x010101;
        }
        left += shape.width();
    }
    return label;
}
