#include "PatternPlacer.h"

#include "api/palettes/SharedPalette.h"
#include "beads/inventory/InventoryController.h"
#include "beads/systems/ColorSystems.h"
#include "canvas/drawing/Drawing.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/navigation/Router.h"
#include "editor/colors/DrawingPalette.h"
#include "editor/colors/PaletteEdits.h"
#include "editor/document/StoredLayers.h"
#include "patterns/cells/RecodeCells.h"
#include "patterns/document/UsedColors.h"

QList<PixelColor> PatternPlacer::paletteFor(const Drawing &drawing) const
{
    m_inventory.activeBrand();
    return paletteOf(drawing, m_inventory, m_systems);
}

QCoro::Task<bool> PatternPlacer::ensurePalette(QPointer<Drawing> drawing)
{
    if (!paletteFor(*drawing).isEmpty())
        co_return true;
    m_layers.tell("voziruroNeedPalette");
    const QVariant picked = co_await m_router.ask("palettePlaza");
    QList<PixelColor> colors;
    for (const SharedPaletteColor &color : picked.value<SharedPalette>().colors) {
        if (!color.code.isEmpty()) // else its cells would be empty ones
            colors = withColor(colors, {color.code, color.color});
    }
    if (!drawing || colors.isEmpty())
        co_return false;
    drawing->setColors(colors);
    co_return true;
}

LayerPixels cellsFor(Drawing &drawing, const PatternDocument &pattern)
{
    QList<PixelColor> colors = drawing.colors();
    QList<PixelColor> joined;
    QHash<QString, QString> codes;
    for (const PixelColor &used : usedColorGroup(pattern)) {
        joined += withFreeCode(used, colors);
        codes[used.code] = joined.last().code;
        colors = withColor(colors, joined.last());
    }
    drawing.setColors(colors);
    PatternFrame frame = pattern.frames.constFirst();
    for (PatternLayer &layer : frame.layers)
        layer.pixels = recodeCells(layer.pixels, [&](const QString &code) { return codes.value(code, code); });
    return editorLayersOf(frame, joined).constFirst().pixels;
}

bool PatternPlacer::letFloat(Drawing &drawing, const PatternDocument &pattern, std::optional<QPoint> corner)
{
    const QSize room = drawing.size() - QSize(pattern.width, pattern.height);
    const QPoint middle(int(std::lround(room.width() / 2.0)), int(std::lround(room.height() / 2.0)));
    if (!drawing.selection().letFloat(cellsFor(drawing, pattern), corner.value_or(middle)))
        return false;
    emit placed(&drawing);
    return true;
}

void PatternPlacer::placeMotif(Drawing *drawing, const QString &brandKey)
{
    runTelling(m_layers, chooseMotif(drawing, brandKey));
}

QCoro::Task<> PatternPlacer::chooseMotif(QPointer<Drawing> drawing, QString brandKey)
{
    const QPointer self(this);
    const QString brand = m_inventory.colorsOf(brandKey).isEmpty() ? m_inventory.activeBrand().key : brandKey;
    const QVariantMap gallery{{"canvasBrand", brand}};
    const QVariant motif = co_await m_layers.ask("Tessellane.Editor/MotifPicker", gallery);
    if (self && drawing && motif.isValid() && letFloat(*drawing, motif.value<PatternDocument>()))
        m_layers.tell("motifAtlasReady");
}
