#include "LayerThumbnails.h"

#include "core/tasks/InBackground.h"
#include "core/tasks/RunAlone.h"

#include <QCoro/QCoroTimer>

using namespace std::chrono_literals;

/// While the user draws, the pictures are painted no more often than this.
static constexpr auto restTime = 200ms;

void LayerThumbnails::follow(Drawing *drawing)
{
    if (m_drawing)
        m_drawing->disconnect(this);
    m_drawing = drawing;
    m_thumbnails.clear();
    m_revision = 0;
    if (!drawing)
        return;
    connect(drawing, &Drawing::layersChanged, this, &LayerThumbnails::keepUp);
    connect(drawing, &Drawing::tilesChanged, this, &LayerThumbnails::keepUp);
    keepUp();
}

void LayerThumbnails::keepUp()
{
    if (!m_isPainting)
        runAlone(paintUntilUpToDate());
}

QCoro::Task<> LayerThumbnails::paintUntilUpToDate()
{
    const QPointer self(this);
    m_isPainting = true;
    while (m_drawing && m_revision != m_drawing->revision()) {
        const QPointer drawing = m_drawing;
        m_revision = drawing->revision();
        const auto paintNew = [layers = drawing->layers(), canvas = drawing->size(), before = m_thumbnails] {
            return paintAll(layers, canvas, before);
        };
        const auto thumbnails = co_await inBackground(paintNew);
        if (!self)
            co_return;
        if (drawing == m_drawing) {
            m_thumbnails = thumbnails;
            emit changed();
            co_await QCoro::sleepFor(restTime);
            if (!self)
                co_return;
        }
    }
    m_isPainting = false;
}

QHash<QString, LayerThumbnails::Thumbnail> LayerThumbnails::paintAll(const QList<EditorLayer> &layers, QSize canvas,
                                                                     const QHash<QString, Thumbnail> &before)
{
    QHash<QString, Thumbnail> thumbnails;
    for (const EditorLayer &layer : layers) {
        const auto old = before.constFind(layer.id);
        const bool isSame = old != before.cend() && old->canvas == canvas
            && old->offset == QPoint(layer.offsetX, layer.offsetY)
            && LayerPixels::tilesThatDiffer(old->pixels, layer.pixels).isEmpty();
        thumbnails.insert(layer.id, isSame ? *old : paint(layer, canvas));
    }
    return thumbnails;
}

LayerThumbnails::Thumbnail LayerThumbnails::paint(const EditorLayer &layer, QSize canvas)
{
    const QPoint offset(layer.offsetX, layer.offsetY);
    QImage image(side, side, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    // A cell fills each pixel that it touches, so that thin lines show on large canvases too.
    const auto pixelsOf = [](int cell, int cells) {
        return std::pair(cell * side / cells, ((cell + 1) * side + cells - 1) / cells);
    };
    layer.pixels.visit(QRect({}, canvas).translated(-offset), [&](int x, int y, CellColor color) {
        const auto [left, right] = pixelsOf(x + offset.x(), canvas.width());
        const auto [top, bottom] = pixelsOf(y + offset.y(), canvas.height());
        for (int row = top; row < bottom; ++row)
            std::fill_n(reinterpret_cast<QRgb *>(image.scanLine(row)) + left, right - left, qPremultiply(color.look()));
    });
    return {canvas, offset, layer.pixels, image};
}
