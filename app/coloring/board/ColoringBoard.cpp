/*
 * Shows a colouring game as a board and turns presses, drags and keys into fills. Input goes to
 * ColoringGame::fill(); the game's signals come back either as lookChanged(), after which the look
 * is built anew, or to showFills(), which patches single pixels. Both just take notes in members
 * and ask for an update; updatePaintNode() then takes the look, finds the pieces in sight and
 * refreshes the nodes.
 */
#include "ColoringBoard.h"

#include "canvas/tools/brush/BrushPath.h"
#include "canvas/view/CanvasNodes.h"
#include "canvas/view/CellLines.h"
#include "canvas/view/LineStrip.h"

using namespace std::chrono_literals;

namespace {

/// All that the board draws, from the bottom to the top.
class Nodes : public QSGNode {
public:
    Nodes()
    {
        // The children are members, so their parent must not delete them as it would nodes on the
        // heap. The order of the list is the order of drawing.
        for (QSGNode *node : std::initializer_list<QSGNode *>{&outlined, &cells, &lines, &codes, &wrong}) {
            node->setFlag(OwnedByParent, false);
            appendChildNode(node);
        }
    }

    PictureNodes outlined;
    PictureNodes cells;
    PictureNodes lines;
    CodeNodes codes;
    BarNodes wrong;
};

} // namespace

ColoringBoard::ColoringBoard(QQuickItem *parent)
    : CellBoard(parent)
{
    // takeLook() uses this share too, so it also moves the zoom at which fading begins.
    m_share = 0.85;
    m_smallestZoom = 0.5;
    m_keptShare = 0.5;
    connect(this, &ColoringBoard::lookChanged, this, [this] {
        m_lookChanged = true;
        update();
    });
    m_flash.setSingleShot(true);
    m_flash.setInterval(300ms);
    m_flash.callOnTimeout([this] {
        m_wrongCell.reset();
        update();
    });
}

void ColoringBoard::setGame(ColoringGame *game)
{
    // Otherwise the former game would go on changing this board.
    if (m_game)
        disconnect(m_game, nullptr, this, nullptr);
    m_game = game;
    if (game) {
        connect(game, &ColoringGame::changed, this, &ColoringBoard::lookChanged);
        connect(game, &ColoringGame::changed, this, &QQuickItem::polish); // it may have another size
        connect(game, &ColoringGame::selectedChanged, this, &ColoringBoard::lookChanged);
        connect(game, &ColoringGame::filled, this, &ColoringBoard::showFills);
        connect(game, &QObject::destroyed, this, [this] { m_game = nullptr; });
    }
    polish();
    emit gameChanged();
    emit lookChanged();
}

// Playing ------------------------------------------------------------------------------------------------------------

void ColoringBoard::press(QPoint cell)
{
    m_lastCell = cell;
    m_game->fill({cell});
}

// A fast pointer skips cells, so the whole line from the last cell is filled.
void ColoringBoard::drag(QPoint cell) { m_game->fill(lineCells(std::exchange(m_lastCell, cell), cell)); }

void ColoringBoard::keyPressEvent(QKeyEvent *event)
{
    CellBoard::keyPressEvent(event);
    // Asked only after CellBoard has handled the key, so that a move it made is already included.
    const QVariant marked = hoveredCell();
    if (!event->isAccepted() || !marked.isValid())
        return;
    const QPoint cell = marked.toPoint();
    if (event->key() == Qt::Key_Space)
        m_holdsSpace = true;
    else if (m_holdsSpace)
        drag(cell);
    m_lastCell = cell;
}

void ColoringBoard::keyReleaseEvent(QKeyEvent *event)
{
    CellBoard::keyReleaseEvent(event);
    // A held key that repeats sends releases in between, which must not end the stroke.
    if (event->key() == Qt::Key_Space && !event->isAutoRepeat())
        m_holdsSpace = false;
}

void ColoringBoard::focusOutEvent(QFocusEvent *event)
{
    CellBoard::focusOutEvent(event);
    // The release of the key would now go to another item.
    m_holdsSpace = false;
}

void ColoringBoard::pressCell(QPoint cell)
{
    m_wrongCell = cell;
    // Restarts a running timer, so a second cell is marked for the full 300 ms as well.
    m_flash.start();
    update();
}

void ColoringBoard::showFills(const QList<QPoint> &cells)
{
    for (const QPoint cell : cells) {
        const auto piece = std::ranges::find_if(m_pieces, [&](const Piece &each) { return each.cells.contains(cell); });
        // Changing the image gives it a new cache key, so its node uploads it again. A cell in no
        // kept piece gets its colour when that piece is made.
        if (piece != m_pieces.end())
            piece->image.setPixel(cell - piece->cells.topLeft(), m_look.of(puzzle(), puzzle().numberOf(cell)));
        if (const auto tile = TilePosition::ofCell(cell.x(), cell.y()); !m_filledTiles.contains(tile))
            m_filledTiles += tile;
    }
    update();
}

// Drawing ------------------------------------------------------------------------------------------------------------

void ColoringBoard::takeLook()
{
    constexpr double steps = 16; // nobody sees more
    constexpr double smallestWithNumber = 17; // without one, only its grey tells a cell from the others
    const double unfaded = std::max(ViewPlace::fitting(boardSize(), freeArea(), m_share).cell(), smallestWithNumber);
    // With an unfaded cell of 20 pixels, one of 44 gives 0.6, which is rounded to 10 / 16 = 0.625.
    // The steps keep a smooth zoom from building all pieces anew in each frame.
    const double fading = std::round(std::clamp((place().cell() / unfaded - 1) / 2, 0.0, 0.85) * steps) / steps;
    // The exchange stands first so that m_fading is stored even when m_lookChanged is set. That
    // flag stays set, as updatePaintNode() still needs it.
    if (std::exchange(m_fading, fading) == fading && !m_lookChanged)
        return;
    m_look = ColoringLook(puzzle(), m_game->selectedPlace(), fading, m_isDark);
    m_pieces.clear();
}

/// So that nothing shines through between two pieces or along the edges.
static QRectF wholePixels(const QRectF &area, double ratio)
{
    // At ratio 2, an area from 10.3 to 20.6 spans pixels 20.6 to 41.2, grows to 20 to 42 and comes
    // back as 10 to 21.
    const QRectF pixels = QRectF(area.topLeft() * ratio, area.size() * ratio).toAlignedRect();
    return {pixels.topLeft() / ratio, pixels.size() / ratio};
}

QList<ViewPicture> ColoringBoard::pieces(double pixelRatio)
{
    constexpr int side = 256;
    const QRect seen = QRectF(place().toCells({0, 0}), place().toCells({width(), height()})).toAlignedRect() & board();
    QList<Piece> pieces;
    QList<ViewPicture> pictures;
    // Pieces start at multiples of 256 whatever is in sight: 300 becomes 256. So a piece is found
    // again by its cells after the view has moved.
    for (int y = seen.top() / side * side; y <= seen.bottom(); y += side) {
        for (int x = seen.left() / side * side; x <= seen.right(); x += side) {
            const QRect cells = QRect(x, y, side, side) & board();
            const auto known = std::ranges::find(m_pieces, cells, &Piece::cells);
            pieces += known == m_pieces.end() ? Piece{cells, m_look.picture(puzzle(), cells)} : *known;
            pictures += {wholePixels(place().toView(QRectF(cells)), pixelRatio), pieces.last().image};
        }
    }
    m_pieces = pieces;
    return pictures;
}

QList<Bar> ColoringBoard::wrongMark() const
{
    if (!m_wrongCell)
        return {};
    const QRectF cell = place().toView(QRectF(*m_wrongCell, QSizeF(1, 1)));
    const QColor inHand = m_game->colors().value(m_game->selectedPlace(), QColor(Qt::white)).value<QColor>();
    const double width = std::max(place().cell() / 10, 2.0);
    // The colour in hand at about a third of full opacity, within a red outline.
    return QList<Bar>{{cell, (inHand.rgb() & 0xFFFFFF) | 0x59000000}} + outlinedArea(cell, 0xFFF44336, width);
}

QSGNode *ColoringBoard::updatePaintNode(QSGNode *node, UpdatePaintNodeData *)
{
    if (boardSize().isEmpty()) {
        delete node;
        return nullptr;
    }
    auto *nodes = static_cast<Nodes *>(node);
    if (!nodes) {
        nodes = new Nodes;
        // New nodes are empty, so lines and codes have to be made even if nothing else changed.
        m_lookChanged = true;
    }
    QQuickWindow &window = *this->window();
    const double ratio = window.effectiveDevicePixelRatio();
    takeLook();
    // Has to be worked out before the flag is reset below.
    const bool linesChanged = hasMoved() || m_lookChanged;
    if (std::exchange(m_lookChanged, false))
        nodes->codes.forgetAll();
    nodes->codes.forget(std::exchange(m_filledTiles, {}));
    nodes->cells.show(window, pieces(ratio));
    if (linesChanged) {
        const QRgb highlight = m_look.highlight();
        nodes->outlined.show(
            window,
            outlinedCells(boardSize(), m_look.highlightFill(), {{0.075, 0.15, highlight}}, place(), size(), ratio));
        // Lines less than 4 device pixels apart are not snapped to whole pixels: at 2.5, the gaps
        // would alternate between 2 and 3.
        const auto draw = [&](LineStrip &strip, double origin, int first, int last) {
            for (int i = first; i <= last; ++i)
                strip.draw(origin + i * place().cell(), 0.5 * place().lineScale(), m_isDark ? 0x14FFFFFF : 0x14000000,
                           place().cell() * ratio >= 4);
        };
        nodes->lines.show(window, drawAcross(boardSize(), place(), size(), ratio, draw));
    }
    nodes->wrong.show(window, wrongMark());
    const auto seen = [this](const QRect &area) {
        std::vector<CellColor> cells;
        cells.reserve(size_t(area.width()) * size_t(area.height()));
        for (int y = area.top(); y <= area.bottom(); ++y) {
            for (int x = area.left(); x <= area.right(); ++x)
                cells.push_back(m_look.numberIn(puzzle(), puzzle().numberOf({x, y})));
        }
        return cells;
    };
    if (!nodes->codes.show(window, {board(), m_look.numbers(), seen}, place(), size()))
        update(); // the rest follows in the next frame
    return nodes;
}
