#pragma once

#include "canvas/colors/ColorMeanings.h"
#include "patterns/colors/PixelColor.h"

#include <QDeadlineTimer>
#include <QHash>
#include <QImage>

/// The codes of colours, written for cells of one size. All are pictures of the same size.
class CodeLabels {
public:
    /// For cells that are so many pixels wide, on a screen with so many pixels to a unit. Tells whether anything of
    /// that is new, and older labels don't hold any more.
    bool prepare(const QList<PixelColor> &palette, double cell, double pixelRatio);

    /// The letters that are needed first when cells grow. Returns whether they are done before the time is over.
    bool writeFirstLetters(const QDeadlineTimer &time);

    /// Whether codes of the usual length fit.
    bool canBeRead() const { return m_fontSize >= m_smallestFontSize; }
    QSize size() const { return m_size; }
    /// Whether its label is written already.
    bool has(CellColor cell) const { return m_labels.contains(cell); }
    /// Nothing for a cell without a code, or with one that does not fit.
    const QImage &labelOf(CellColor cell);

private:
    QImage write(const QString &code, QRgb ground);
    /// How opaque each pixel of a letter is. To write each letter once takes far less time than to write all codes.
    const QImage &letter(char32_t letter, int fontSize);

    QList<PixelColor> m_palette;
    ColorMeanings m_meanings{m_palette};
    double m_cell = 0;
    double m_pixelRatio = 0;
    int m_fontSize = 0;
    int m_smallestFontSize = 0;
    QSize m_size;
    QHash<CellColor, QImage> m_labels;
    QHash<std::pair<char32_t, int>, QImage> m_letters;
    /// How many codes have their first letters, counted in each size.
    qsizetype m_preparedCodes = 0;
};
