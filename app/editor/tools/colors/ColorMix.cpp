/*
 * Holds an ordered choice of palette indices and has gradientColors turn it into colours. One
 * signal tells of edits, of another drawing and of changes to the drawing's own colours.
 */
#include "ColorMix.h"

#include "canvas/tools/filling/Gradient.h"

void ColorMix::setDrawing(Drawing *drawing)
{
    // Otherwise the former drawing would go on emitting changed here, and setting the same one
    // twice would connect it twice.
    if (m_drawing)
        disconnect(m_drawing, nullptr, this, nullptr);
    m_drawing = drawing;
    if (drawing)
        connect(drawing, &Drawing::colorsChanged, this, &ColorMix::changed);
    emit changed();
}

QVariantList ColorMix::colors() const
{
    QVariantList colors;
    if (m_drawing) {
        for (const CellColor color : gradientColors(m_chosen, m_drawing->colors()))
            colors += QColor::fromRgba(color.look());
    }
    return colors;
}

void ColorMix::toggle(int index)
{
    // Nothing removed means that the index was not chosen. With a count of 3 and three chosen, a
    // fourth is ignored.
    if (m_chosen.indices.removeAll(index) == 0 && m_chosen.indices.size() < m_chosen.count)
        m_chosen.indices += index;
    m_chosen.includeTransparent = m_chosen.indices.contains(MultiColorSet::transparent);
    emit changed();
}

void ColorMix::move(int from, int to)
{
    m_chosen.indices.move(from, to);
    emit changed();
}
