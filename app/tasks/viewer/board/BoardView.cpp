/*
 * Shows the pattern as layers of scene graph nodes. A change of pattern, settings, selection or
 * done colours only raises a flag and asks for a polish; updatePolish then lets takeLook work out
 * places and codes, and updatePaintNode draws from them. A moved crosshair skips this and only
 * repaints. The image of the board is made anew only after a new look, the lines also when the
 * view has moved.
 */
#include "BoardView.h"

#include "patterns/colors/HexColor.h"
#include "tasks/viewer/board/BoardNodes.h"

BoardView::BoardView(QQuickItem *parent)
    : CellBoard(parent)
{
    m_share = 0.92;
    m_smallestZoom = 0.24;
    // Places are indexes into the colours of one pattern, so another pattern needs the selected
    // and done keys looked up again.
    connect(this, &BoardView::patternChanged, this, &BoardView::lookChanged);
    connect(this, &BoardView::lookChanged, this, [this] {
        m_lookChanged = true;
        polish(); // once for all that changes now
    });
    connect(this, &BoardView::crosshairChanged, this, &QQuickItem::update);
}

void BoardView::updatePolish()
{
    if (std::exchange(m_lookChanged, false))
        takeLook();
    CellBoard::updatePolish();
}

void BoardView::takeLook()
{
    // The pattern and the settings need no copying, as m_look refers to the members themselves.
    m_look.selected = m_selectedKey.isEmpty() ? -1 : m_pattern.placeOf(m_selectedKey);
    m_look.done.clear();
    for (const QString &key : m_doneKeys)
        m_look.done += m_pattern.placeOf(key);
    // Keys that this pattern lacks gave -1, which would make the empty cells fade.
    m_look.done.remove(-1);

    m_codes.clear();
    // The first entry is for cells without beads, so the colour at a place is found at place + 1.
    m_codedColors = {CellColor()};
    for (int place = 0; place < m_pattern.colors.size(); ++place) {
        const BoardColor &color = m_pattern.colors[place];
        const std::optional<QRgb> digits = parseHexColor(color.code); // a code may look like another colour
        // Only a code that spells its own colour is cut, as #A1B2C3 to #A1B; one that merely reads
        // like a colour stays whole.
        const bool isNameless = digits && hexOf(*digits) == color.hex;
        m_codes += {isNameless ? color.code.left(4) : color.code, color.hex};
        const bool isCoded = m_look.selected < 0 || place == m_look.selected;
        m_codedColors.push_back(isCoded ? CellColor(m_codes.last()) : CellColor());
    }
    m_picturesChanged = true;
    update();
}

std::vector<CellColor> BoardView::codedCells(const QRect &area) const
{
    std::vector<CellColor> cells;
    cells.reserve(size_t(area.width()) * size_t(area.height()));
    // QRect counts its bottom and right as inside, hence <=. The area has to lie on the board,
    // since placeAt checks no bounds.
    for (int y = area.top(); y <= area.bottom(); ++y) {
        for (int x = area.left(); x <= area.right(); ++x)
            cells.push_back(m_codedColors[size_t(m_pattern.placeAt(x, y) + 1)]);
    }
    return cells;
}

QList<Bar> BoardView::marks() const
{
    QList<Bar> bars;
    // The position is in cells, but the width is in units of the view. Only the coordinate across
    // the line matters, so the guides pass 0 for the other.
    const auto lineAt = [&](QPointF cells, Qt::Orientation orientation, const QRectF &reach, double width, QRgb color) {
        const QPointF at = place().toView(cells);
        bars += {orientation == Qt::Vertical ? QRectF(at.x() - width / 2, reach.top(), width, reach.height())
                                             : QRectF(reach.left(), at.y() - width / 2, reach.width(), width),
                 color};
    };
    for (const ViewerGuide &guide : m_settings.verticalGuides)
        lineAt({guide.value, 0}, Qt::Vertical, boundingRect(), 2, guide.color);
    for (const ViewerGuide &guide : m_settings.horizontalGuides)
        lineAt({0, guide.value}, Qt::Horizontal, boundingRect(), 2, guide.color);
    if (m_settings.showCrosshair && m_crosshair.isValid()) {
        const QPointF cell = m_crosshair.toPoint();
        const QPointF middle = cell + QPointF(0.5, 0.5);
        // The crosshair ends at the edge of the board, while guides run across the whole view.
        const QRectF reach = place().toView(QRectF(board())) & boundingRect();
        // Grows with the zoom but does not get thinner than 1.4: a scale of 2 gives 2.8, one of
        // 0.5 still 1.4.
        const double width = 1.4 * std::max(place().lineScale(), 1.0);
        const QRgb color = m_settings.crosshairColor;
        lineAt(middle, Qt::Vertical, reach, width, color);
        lineAt(middle, Qt::Horizontal, reach, width, color);
        // The cell is tinted in the crosshair's colour with its alpha replaced by 0x1F, about an
        // eighth, so the bead shows through.
        bars += {place().toView(QRectF(cell, QSizeF(1, 1))), (color & 0xFFFFFF) | 0x1F000000};
    }
    return bars;
}

// Qt calls this while the GUI thread waits, so the members can be read here without a lock.
QSGNode *BoardView::updatePaintNode(QSGNode *node, UpdatePaintNodeData *)
{
    if (m_pattern.size.isEmpty()) {
        // Qt leaves it to the item to delete the old node when none is returned.
        delete node;
        return nullptr;
    }
    auto *nodes = static_cast<BoardNodes *>(node);
    if (!nodes) {
        nodes = new BoardNodes;
        // Fresh nodes are empty, even if the look was drawn before into others.
        m_picturesChanged = true;
    }
    QQuickWindow &window = *this->window();
    // Has to be read before the next step clears the flag, or the lines and outlines would miss a
    // new look.
    const bool linesChanged = hasMoved() || m_picturesChanged;
    if (std::exchange(m_picturesChanged, false)) {
        m_picture = boardPicture(m_look);
        nodes->codes.forgetAll();
    }
    nodes->ground.show(window, {{QRectF({}, size()), m_settings.canvasBackgroundColor}});
    nodes->beads.show(window, {{place().toView(QRectF(board())), m_picture}});
    if (linesChanged) {
        const double ratio = window.effectiveDevicePixelRatio();
        nodes->outlined.show(window, standingOut(m_look, place(), size(), ratio));
        nodes->lines.show(window, boardLines(m_look, place(), size(), ratio));
    }
    nodes->marks.show(window, marks());
    const auto seen = [this](const QRect &area) { return codedCells(area); };
    if (!nodes->codes.show(window, {board(), m_codes, seen}, place(), size()))
        update(); // the rest follows in the next frame
    return nodes;
}
