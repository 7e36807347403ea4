/*
 * Joins the drawing's colours and those of the colour panel into one list, which is built anew
 * when the drawing's colours or the inventory change. The drawing's own come first and keep their
 * places, so in take() a place below their number is already known to the drawing.
 */
#include "OfferedPalette.h"

#include "beads/inventory/InventoryController.h"
#include "beads/systems/ColorSystems.h"
#include "editor/colors/DrawingPalette.h"
#include "editor/colors/PaletteEdits.h"
#include "patterns/colors/HexColor.h"

void OfferedPalette::componentComplete()
{
    connect(m_drawing, &Drawing::colorsChanged, this, &OfferedPalette::refresh);
    connect(&shared<InventoryController>(), &InventoryController::changed, this, &OfferedPalette::refresh);
    refresh();
}

void OfferedPalette::refresh()
{
    if (!m_drawing) // the view is going away
        return;
    m_palette = m_drawing->colors();
    // The drawing's entry wins over an offered one with the same code, and a full list takes no
    // more.
    for (const PixelColor &offered : paletteOf(*m_drawing, shared<InventoryController>(), shared<ColorSystems>()))
        m_palette = withColor(m_palette, offered);
    m_colors.clear();
    for (const PixelColor &entry : std::as_const(m_palette))
        m_colors += paintForQml(entry.code, colorOf(entry));
    emit changed();
}

QList<int> OfferedPalette::take(QList<int> places) const
{
    QList<PixelColor> colors = m_drawing->colors();
    const qsizetype known = colors.size();
    // With 5 colours in the drawing, {2, 7, 6} becomes {2, 5, 6}: the new ones are appended in the
    // order asked for. Places beyond the list stay as they are.
    for (int &place : places) {
        if (place < known || place >= m_palette.size())
            continue;
        colors += m_palette[place];
        place = int(colors.size()) - 1;
    }
    m_drawing->setColors(colors);
    return places;
}
