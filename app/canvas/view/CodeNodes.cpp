/*
 * Shows the codes in blocks of cells, each with one image put together from labels. show runs the
 * whole path: it prepares the labels, divides what is in sight into blocks, writes those that are
 * not current within a time limit and places their nodes. After a zoom, the old blocks are moved
 * and scaled along until all new ones are written. A result of false means that work is left for
 * another call.
 */
#include "CodeNodes.h"

/// In each frame.
constexpr auto timeToWrite = std::chrono::microseconds(400);

void CodeNodes::write(Block &block, const CodedCells &coded, const QDeadlineTimer &time)
{
    QImage image;
    const QSize label = m_labels.size();
    const QRect &cells = block.cells;
    // Each place is rounded from the exact product, so errors don't add up: with cells of 20.4
    // pixels, cell 3 starts at 61.
    const auto placeOf = [this](int cell) { return int(std::lround(cell * m_cell)); };
    const std::vector<CellColor> seen = coded.seen(cells);
    for (size_t i = 0; i < seen.size(); ++i) {
        if (seen[i] == CellColor())
            continue;
        // Labels written already are copied even after the time is over. Leaving here keeps the
        // block's former image and its need to be written, but the new labels stay cached, so the
        // next try gets further.
        if (!m_labels.has(seen[i]) && time.hasExpired())
            return;
        const QImage &written = m_labels.labelOf(seen[i]);
        if (written.isNull())
            continue;
        if (image.isNull()) {
            const QSize size(placeOf(cells.width() - 1) + label.width(), placeOf(cells.height() - 1) + label.height());
            image = QImage(size, QImage::Format_ARGB32_Premultiplied);
            image.fill(Qt::transparent);
        }
        const int left = placeOf(int(i) % cells.width());
        const int top = placeOf(int(i) / cells.width());
        for (int y = 0; y < label.height(); ++y)
            std::copy_n(reinterpret_cast<const QRgb *>(written.constScanLine(y)), label.width(),
                        reinterpret_cast<QRgb *>(image.scanLine(top + y)) + left);
    }
    // Labels lie in the middle of their cells.
    const QPointF margin = (QPointF(m_cell, m_cell) - QPointF(label.width(), label.height())) / 2 / m_cell;
    block.area = {cells.topLeft() + margin, QSizeF(image.size()) / m_cell};
    block.image = image;
    block.isCurrent = true;
}

void CodeNodes::remove(Blocks &blocks)
{
    for (Block &block : blocks)
        block.node.remove();
    blocks.clear();
}

void CodeNodes::clear()
{
    remove(m_blocks);
    remove(m_blocksOfLastZoom);
}

void CodeNodes::forget(const QList<TilePosition> &tiles)
{
    if (m_blocks.empty())
        return;
    const QSet<TilePosition> changed(tiles.begin(), tiles.end());
    for (Block &block : m_blocks) {
        // A block never reaches beyond one tile, so its first cell tells which. Its old image
        // stays on show until it is written again.
        if (changed.contains(TilePosition::ofCell(block.cells.left(), block.cells.top())))
            block.isCurrent = false;
    }
}

void CodeNodes::forgetAll()
{
    for (Block &block : m_blocks)
        block.isCurrent = false;
}

void CodeNodes::divide(const QRect &inSight, const QRect &canvas)
{
    // Blocks lie in tiles, and are smaller where cells are huge.
    int side = TilePosition::side;
    // Halving keeps images within 512 pixels a side, unless a single cell is larger: 64 cells of
    // 20 pixels would be cut to 16.
    while (side > 1 && side * m_cell > 512)
        side /= 2;
    Blocks blocks;
    for (int y = inSight.top() / side * side; y <= inSight.bottom(); y += side) {
        for (int x = inSight.left() / side * side; x <= inSight.right(); x += side) {
            const QRect cells = QRect(x, y, side, side) & canvas;
            // Blocks that cover exactly the same cells are taken over with their images. One
            // clipped by the edge of the canvas no longer matches when that edge moves, and is
            // written anew.
            const auto known = std::ranges::find(m_blocks, cells, &Block::cells);
            blocks.push_back(known == m_blocks.end() ? Block() : std::exchange(*known, {}));
            blocks.back().cells = cells;
        }
    }
    remove(m_blocks);
    m_blocks = std::move(blocks);
}

bool CodeNodes::show(QQuickWindow &window, const CodedCells &coded, const ViewPlace &place, QSizeF view)
{
    const double ratio = window.effectiveDevicePixelRatio();
    m_cell = place.cell() * ratio;
    if (m_labels.prepare(coded.palette, m_cell, ratio)) {
        // If older blocks are still there, the newer ones were never finished; those are dropped,
        // and the complete set stays on show.
        if (m_blocksOfLastZoom.empty())
            m_blocksOfLastZoom = std::exchange(m_blocks, {});
        remove(m_blocks);
    }
    const QRectF inSight(place.toCells({0, 0}), place.toCells({view.width(), view.height()}));
    const QRect cells = inSight.toAlignedRect() & coded.canvas;
    const QDeadlineTimer time(timeToWrite, Qt::PreciseTimer);
    if (!m_labels.canBeRead() || cells.isEmpty()) {
        clear();
        // Without readable codes, the time goes into letters that will be needed when cells grow.
        return m_labels.writeFirstLetters(time);
    }

    divide(cells, coded.canvas);
    for (Block &block : m_blocks) {
        if (!block.isCurrent && !time.hasExpired())
            write(block, coded, time);
    }
    const bool isDone = std::ranges::all_of(m_blocks, &Block::isCurrent);
    if (isDone)
        remove(m_blocksOfLastZoom);
    for (Block &block : m_blocksOfLastZoom) {
        if (!block.image.isNull())
            block.node.move(place.toView(block.area));
    }
    for (Block &block : m_blocks) {
        if (block.image.isNull()) {
            // An image is null if no cell of the block has a label to show. The others wait while
            // blocks of the last zoom remain, so codes of two sizes never overlap.
            std::exchange(block.node, {}).remove();
        } else if (m_blocksOfLastZoom.empty()) {
            // At ratio 2, a place of 10.3 is 20.6 pixels, rounds to 21 and becomes 10.5.
            const QPoint pixel = (place.toView(block.area.topLeft()) * ratio).toPoint(); // else letters would blur
            block.node.show(window, *this, {{QPointF(pixel) / ratio, QSizeF(block.image.size()) / ratio}, block.image});
        }
    }
    return isDone;
}
