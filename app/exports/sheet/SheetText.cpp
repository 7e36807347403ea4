/*
 * Finds font sizes at which texts fit their places and draws them there with the given painter.
 * Drawing first fits a text, then places it by its measured width, so a text that fits keeps the
 * size its style asks for.
 */
#include "SheetText.h"

#include "patterns/colors/Lab.h"

#include <QFontMetricsF>
#include <QPainter>
#include <cmath>

SheetText::SheetText(QPainter &painter, const QString &family)
    : m_painter(painter)
    , m_family(family)
{
}

QFont SheetText::font(int size, int weight) const
{
    QFont font = m_painter.font();
    // The painter's families stay behind the chosen one as a fallback for characters that it
    // lacks.
    if (!m_family.isEmpty())
        font.setFamilies(QStringList{m_family} + font.families());
    font.setPixelSize(size);
    font.setWeight(QFont::Weight(weight));
    return font;
}

QSizeF SheetText::sizeOf(const QString &text, const QFont &font)
{
    const QFontMetricsF metrics(font);
    return {metrics.horizontalAdvance(text), metrics.height()};
}

QFont SheetText::fitted(const QString &text, QSizeF place, const Style &style) const
{
    const int wanted = std::max(4, int(std::lround(style.size)));
    QFont result = font(wanted, style.weight);
    const auto fits = [&](QSizeF size) { return size.width() <= place.width() && size.height() <= place.height(); };
    const QSizeF size = sizeOf(text, result);
    if (fits(size))
        return result;
    // A first guess from the proportions: a text 100 wide at size 20 starts at 10 for a place 50
    // wide. Since fonts don't scale evenly, the loop then goes down pixel by pixel; at size 1 it
    // gives up and takes that.
    const double scale =
        std::min(place.width() / std::max(1.0, size.width()), place.height() / std::max(1.0, size.height()));
    for (int smaller = std::max(1, int(wanted * scale)); smaller >= 1; --smaller) {
        result.setPixelSize(smaller);
        if (fits(sizeOf(text, result)))
            break;
    }
    return result;
}

double SheetText::commonSize(const QStringList &texts, QSizeF place, const Style &style) const
{
    double size = style.size;
    for (const QString &text : texts)
        size = std::min(size, double(fitted(text, place, style).pixelSize()));
    // One long text can't make the others tiny: a style of 20 never goes below 14 here. drawFitted
    // shrinks the long one further by itself.
    return std::max(size, 0.7 * style.size);
}

void SheetText::drawFitted(const QString &text, const QRectF &place, const Style &style) const
{
    if (place.width() <= 1 || place.height() <= 1 || text.isEmpty())
        return;
    const QFont font = fitted(text, place.size(), style);
    const double width = sizeOf(text, font).width();
    const double x = style.alignment == Qt::AlignLeft ? place.left()
        : style.alignment == Qt::AlignRight           ? place.right() - width
                                                      : place.center().x() - width / 2;
    // Digits and capitals stand in the middle, whatever the font leaves below its line.
    const QPointF start(std::round(x), std::round(place.center().y() + 0.35 * font.pixelSize()));
    m_painter.setFont(font);
    m_painter.setPen(style.color);
    m_painter.drawText(start, text);
}

SheetText::Style readableOn(QRgb color, int weight, double size)
{
    return {QColor::fromRgb(inkOn(color)), weight, size};
}
