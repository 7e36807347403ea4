/*
 * Keeps a preview of a colour change in step with the drawing and the settings, and hands it to
 * the drawing on request. refresh() marks the preview as outdated, and keepUp() computes in the
 * background until no mark is left. What is applied is the stored preview itself, so nothing is
 * computed a second time. An apply() during a computation is remembered and carried out at its
 * end.
 */
#include "ColorTool.h"

#include "canvas/view/TileComposer.h"
#include "core/tasks/InBackground.h"
#include "core/tasks/RunAlone.h"

QVariantMap namedColor(CellColor color) { return paintForQml(nameOf(color), color.look()); }

ColorTool::ColorTool(bool allLayers, QObject *parent)
    : PageObject(parent)
    , m_allLayers(allLayers)
{
}

void ColorTool::setDrawing(Drawing *drawing)
{
    // Otherwise changes of the former drawing would go on starting previews here.
    if (m_drawing)
        m_drawing->disconnect(this);
    m_drawing = drawing;
    if (!drawing)
        return;
    connect(drawing, &Drawing::layersChanged, this, &ColorTool::refresh);
    connect(drawing, &Drawing::tilesChanged, this, &ColorTool::refresh);
    connect(drawing, &Drawing::colorsChanged, this, &ColorTool::refresh);
    refresh();
}

void ColorTool::setAllLayers(bool allLayers)
{
    if (std::exchange(m_allLayers, allLayers) != allLayers)
        refresh();
}

QString ColorTool::refusal() const
{
    if (!m_drawing || !presentWork().layerIds.isEmpty())
        return {};
    const EditorLayer *active = m_drawing->activeLayer();
    // What remains for the second hint is an active layer that is not locked and yet cannot be
    // edited.
    return m_allLayers || !active || active->isLocked ? "editorLayerLockedHint" : unseenHint(*active);
}

QList<EditorLayer> ColorTool::Work::layersToChange() const
{
    QList<EditorLayer> open = layers;
    open.removeIf([this](const EditorLayer &layer) { return !layerIds.contains(layer.id); });
    return open;
}

ColorTool::Work ColorTool::presentWork() const
{
    // Needs a drawing, which the callers check. All layers go along even if few may change, since
    // the pictures show the whole; with no ids, changeLayers() changes nothing.
    Work work{m_drawing->layers(), {}, m_drawing->area(), m_drawing->colors()};
    if (m_allLayers) {
        for (const EditorLayer &layer : work.layers) {
            if (!layer.isLocked)
                work.layerIds += layer.id;
        }
    } else if (const EditorLayer *active = m_drawing->editableLayer()) {
        work.layerIds += active->id;
    }
    return work;
}

void ColorTool::refresh()
{
    m_isOutdated = true;
    emit changed();
    // A running keepUp() sees the mark when it comes round, so five changes during one computation
    // cost one more, not five.
    if (!m_isBusy)
        runAlone(keepUp());
}

QCoro::Task<> ColorTool::keepUp()
{
    const QPointer self(this);
    m_isBusy = true;
    while (m_drawing && std::exchange(m_isOutdated, false)) {
        // Settings and layers are gathered here in the UI thread; the function then owns its
        // copies.
        const auto make = [change = prepare(), work = presentWork()]() mutable {
            // This and the first picture have to come before change(), which alters the layers in
            // place: a tool that clears everything would otherwise make the drawing look unpainted
            // from the start.
            const bool isEmpty = std::ranges::all_of(work.layers, &LayerPixels::isEmpty, &EditorLayer::pixels);
            const QImage before = pictureOfLayers(work.layers, work.canvas);
            const Outcome outcome = change(work);
            const QImage after = pictureOfLayers(work.layers, work.canvas);
            return std::tuple(before, Preview{work.layers, work.palette, isEmpty, after, outcome.cellCount},
                              outcome.take);
        };
        const auto [before, preview, take] = co_await inBackground(make);
        // The tool may have been destroyed during the wait, so no member may be touched before
        // this check.
        if (!self)
            co_return;
        m_before = before;
        m_preview = preview;
        take();
        emit changed();
    }
    // Cleared before finish(), so that a refresh from there on starts a new run instead of relying
    // on this one.
    m_isBusy = false;
    if (std::exchange(m_isWanted, false))
        finish();
}

void ColorTool::apply()
{
    if (m_isBusy)
        m_isWanted = true;
    else
        finish();
}

void ColorTool::finish()
{
    if (m_drawing && cellCount() > 0) {
        m_drawing->disconnect(this); // the preview stays as it is while the view closes
        // With no cells to change the drawing is not touched at all, but applied() still comes,
        // with 0.
        m_drawing->setColors(m_preview.palette);
        m_drawing->setLayers(m_preview.layers);
    }
    emit applied(cellCount());
}
