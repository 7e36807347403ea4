#include "OpenDocument.h"

#include "beads/adaptation/BrandAdaptation.h"
#include "canvas/tools/ToolBox.h"
#include "components/layers/Layers.h"
#include "components/layers/LoadingOverlay.h"
#include "core/tasks/InBackground.h"
#include "editor/document/StoredLayers.h"

// How the open document gets the colours of other beads.

void OpenDocument::adaptColors()
{
    if (m_state == Ready)
        runAlone(adaptDrawing());
}

QCoro::Task<> OpenDocument::adaptDrawing()
{
    const QPointer self(this);
    Layers &layers = shared<Layers>();
    auto overlay = std::make_unique<LoadingOverlay>(layers); // what is drawn meanwhile would get lost
    const auto compose = [document = m_document, drawn = DrawnState::of(m_drawing)] {
        return drawn.storedIn(document);
    };
    const PatternDocument document = co_await inBackground(compose);
    overlay.reset();
    if (!self)
        co_return;
    const std::optional<PatternDocument> adapted = co_await shared<BrandAdaptation>().adapt(document);
    if (!self || !adapted)
        co_return;
    overlay = std::make_unique<LoadingOverlay>(layers);
    const auto convert = [document = *adapted] { return editorLayersOf(document.frames.first(), document.colors); };
    const QList<EditorLayer> converted = co_await inBackground(convert);
    overlay.reset();
    if (!self)
        co_return;
    takeAdapted(*adapted, converted);
    if ((!m_keeper->isStored() || co_await m_keeper->save()) && self)
        tell("paletteAdaptedCurrent");
}

void OpenDocument::takeAdapted(const PatternDocument &adapted, const QList<EditorLayer> &layers)
{
    const int activeLayer = m_drawing.activeLayerIndex();
    const CellColor inHand = shared<ToolBox>().paint();
    PatternDocument document = m_document; // it may have been saved meanwhile, under another name too
    document.width = adapted.width;
    document.height = adapted.height;
    document.frames = adapted.frames;
    document.colors = adapted.colors;
    document.beadBrandKey = adapted.beadBrandKey;
    document.paletteAdaptedAt = adapted.paletteAdaptedAt;
    show(document, layers);
    m_keeper->noteNewColors();
    becomeReady();
    m_drawing.setActiveLayerIndex(activeLayer);
    // The user goes on with the colour that he has in hand, whether the new palette has it or not.
    shared<ToolBox>().setPaint(inPalette(inHand).value_or(inHand.look()));
}
