/*
 * Matches the colours of a palette with the active beads, by code and then by look. A change of
 * the inventory is passed on as changed, so that quantities is read again.
 */
#include "PaletteStock.h"

#include "beads/inventory/InventoryController.h"
#include "beads/stock/BeadCodes.h"
#include "patterns/colors/HexColor.h"
#include "patterns/colors/Lab.h"

/// Two makers may give different colours one code.
static bool lookAlike(const QString &color, const QString &other)
{
    // The distance in Lab: differences of 15, 20 and 0 make exactly 25 and still pass.
    constexpr double plainDifference = 25; // a maker who improves a colour changes it by less
    const auto one = parseHexColor(color), two = parseHexColor(other);
    // A colour that cannot be parsed is like no other, so its bead is left out.
    return one && two && cie76(labFromRgb(*one), labFromRgb(*two)) <= plainDifference;
}

void PaletteStock::classBegin()
{
    PageObject::classBegin();
    connect(&shared<InventoryController>(), &InventoryController::changed, this, &PaletteStock::changed);
}

QVariantMap PaletteStock::quantities() const
{
    const BeadCodes beads(shared<InventoryController>().activeBeads());
    QVariantMap quantities;
    for (const SharedPaletteColor &entry : m_palette.colors) {
        const auto bead = beads.find(entry.code);
        if (bead && bead->quantity > 0 && lookAlike(bead->hex, entry.color))
            quantities[entry.code] = bead->quantity;
    }
    return quantities;
}
