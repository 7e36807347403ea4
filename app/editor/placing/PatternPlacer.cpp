#include "PatternPlacer.h"

#include "beads/inventory/InventoryController.h"
#include "beads/systems/ColorSystems.h"
#include "canvas/drawing/Drawing.h"
#include "canvas/layers/StoredLayers.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/navigation/Router.h"
#include "core/tasks/InBackground.h"
#include "editor/colors/DrawingPalette.h"
#include "editor/colors/PaletteEdits.h"
#include "patterns/document/UsedColors.h"
#include "patterns/remapping/RemapDocument.h"

QList<PixelColor> PatternPlacer::paletteFor(const Drawing &drawing) const
{
    m_inventory.activeBrand();
    return paletteOf(drawing, m_inventory, m_systems);
}

LayerPixels cellsFor(Drawing &drawing, const PatternDocument &pattern)
{
    QList<PixelColor> colors = drawing.colors();
    for (const PixelColor &used : usedColorGroup(pattern))
        colors = withColor(colors, used);
    drawing.setColors(colors);
    return editorLayersOf(pattern.frames.constFirst(), pattern.colors).constFirst().pixels;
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

void PatternPlacer::placeMotif(Drawing *drawing) { runTelling(m_layers, chooseMotif(drawing)); }

QCoro::Task<> PatternPlacer::chooseMotif(QPointer<Drawing> drawing)
{
    const QPointer self(this);
    const QVariant answer = co_await m_router.askView("Tessellane.Gallery/MotifAtlasPage", {{"picking", true}});
    if (!self || !drawing || !answer.isValid())
        co_return;
    const auto remap = [motif = answer.value<PatternDocument>(), palette = paletteFor(*drawing)] {
        return remapDocumentPalette(PaletteMatchAlgorithm::ciede2000, palette, motif);
    };
    const PatternDocument motif = co_await inBackground(remap);
    if (self && drawing && letFloat(*drawing, motif))
        m_layers.tell("motifAtlasReady");
}
