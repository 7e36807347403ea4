#pragma once

#include "canvas/input/CellInput.h"
#include "canvas/view/BoardSight.h"
#include "canvas/view/ViewPlace.h"

#include <QQuickItem>

class CellMark;

/// Cells that the user looks at closely. The wheel and two fingers zoom. A pointer moves the board unless a tool works
/// with it there, and the middle button always does. Where there are tools, the arrow keys move a mark over the cells,
/// and Space and Enter press the marked one: at both ends of what spans cells. What the cells hold is drawn by the
/// classes above this one.
class CellBoard : public QQuickItem {
    Q_OBJECT
    QML_ANONYMOUS

    /// What lies over the edges of the view. The board is fitted into the rest whenever that changes. Once the user
    /// has zoomed or moved it, what he sees in the middle stays there instead.
    Q_PROPERTY(qreal leftInset MEMBER m_leftInset NOTIFY insetsChanged)
    Q_PROPERTY(qreal topInset MEMBER m_topInset NOTIFY insetsChanged)
    Q_PROPERTY(qreal rightInset MEMBER m_rightInset NOTIFY insetsChanged)
    Q_PROPERTY(qreal bottomInset MEMBER m_bottomInset NOTIFY insetsChanged)
    /// How much of the free area the whole board takes.
    Q_PROPERTY(qreal share MEMBER m_share NOTIFY insetsChanged)
    Q_PROPERTY(BoardSight sight READ sight WRITE setSight NOTIFY sightChanged)
    Q_PROPERTY(qreal cellSide READ cellSide NOTIFY placeChanged)
    /// Where the corner of the board lies.
    Q_PROPERTY(QPointF origin READ origin NOTIFY placeChanged)
    /// Below the pointer, or marked by the keys. Undefined for none; it may lie outside the board.
    Q_PROPERTY(QVariant hoveredCell READ hoveredCell NOTIFY hoveredCellChanged)
    /// Undefined unless the keys mark one.
    Q_PROPERTY(QVariant markedCell READ markedCell NOTIFY markedCellChanged)
    /// Whether the Tab key has led here, as controls tell it.
    Q_PROPERTY(bool visualFocus READ visualFocus NOTIFY visualFocusChanged)
    /// How the keyboard comes back here from a dialog: with the mark, if there is one.
    Q_PROPERTY(Qt::FocusReason focusReason READ focusReason NOTIFY markedCellChanged)

public:
    explicit CellBoard(QQuickItem *parent = nullptr);

    /// Shows the whole board.
    Q_INVOKABLE void fitToView();
    /// Around the middle of what can be seen.
    Q_INVOKABLE void zoomBy(qreal factor);
    /// The next key that needs the mark brings it back.
    Q_INVOKABLE void unmark();

    const BoardSight &sight() const { return m_sight; }
    void setSight(const BoardSight &sight);
    /// How large a cell is shown.
    qreal cellSide() const { return m_place.cell(); }
    QPointF origin() const { return m_place.origin; }
    QVariant hoveredCell() const { return m_hoveredCell ? QVariant(*m_hoveredCell) : QVariant(); }
    QVariant markedCell() const { return m_isMarking ? QVariant(m_markedCell) : QVariant(); }
    bool visualFocus() const { return m_visualFocus; }
    Qt::FocusReason focusReason() const { return m_isMarking ? Qt::TabFocusReason : Qt::OtherFocusReason; }

signals:
    void insetsChanged();
    void sightChanged();
    void placeChanged();
    void hoveredCellChanged();
    void markedCellChanged();
    void visualFocusChanged();

protected:
    /// In cells.
    virtual QSize boardSize() const = 0;
    /// The tools that work on the cells; nothing for none.
    virtual CellInput *input() const { return nullptr; }
    /// Whether keys can do anything with a cell.
    virtual bool canMark() const { return input() && !boardSize().isEmpty(); }
    /// Whether it means something to press a cell that no tool works on. Its pointer moves the board only when it goes
    /// further than an unsteady hand.
    virtual bool canPress(QPoint) const { return false; }
    virtual void pressCell(QPoint) { }
    virtual Qt::CursorShape restingCursor() const { return Qt::ArrowCursor; }

    const ViewPlace &place() const { return m_place; }
    QRect board() const { return {{}, boardSize()}; }
    /// What the insets leave free.
    QRectF freeArea() const;
    void chooseCursor();
    /// Whether the place of the cells on the screen has changed since the last call.
    bool hasMoved() { return std::exchange(m_hasMoved, false); }

    void itemChange(ItemChange change, const ItemChangeData &value) override;
    void geometryChange(const QRectF &geometry, const QRectF &before) override;
    void updatePolish() override;

    void mousePressEvent(QMouseEvent *event) override;
    void mouseMoveEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void mouseUngrabEvent() override;
    void hoverMoveEvent(QHoverEvent *event) override;
    void hoverLeaveEvent(QHoverEvent *event) override;
    void wheelEvent(QWheelEvent *event) override;
    void touchEvent(QTouchEvent *event) override;
    void touchUngrabEvent() override;
    void keyPressEvent(QKeyEvent *event) override;
    void focusInEvent(QFocusEvent *event) override;
    void focusOutEvent(QFocusEvent *event) override;

    /// Smaller cells help nobody to find his place, unless the whole board is smaller.
    double m_smallestZoom = ViewPlace::usualSmallest;
    /// How much of the free area the user can't move the board out of, in each direction.
    double m_keptShare = 0;
    qreal m_share = 0.9;

private:
    ViewPlace wholeBoard() const;
    double smallestZoom() const { return std::min(m_smallestZoom, wholeBoard().zoom); }
    /// Follows the sight and what is free of the view.
    void findPlace();
    /// Nobody finds a board again that he has moved wholly out of the view.
    ViewPlace inSight(ViewPlace place) const;
    void setPlace(const ViewPlace &wanted);
    /// As the user wants it.
    void moveTo(const ViewPlace &place);
    void drawAnew();
    void setHoveredCell(std::optional<QPoint> cell);

    /// The middle button has no tool.
    void press(int pointer, QPointF position, bool mayWork = true);
    void move(const QHash<int, QPointF> &pointers);
    void release(int pointer, QPointF position);

    /// The nearest cell of the board, which stays in sight.
    void mark(QPoint cell);
    void markWhereUserIs();
    void showMark();
    CellPointer markPointer() const;
    /// As a click would do it.
    void pressMark();

    qreal m_leftInset = 0;
    qreal m_topInset = 0;
    qreal m_rightInset = 0;
    qreal m_bottomInset = 0;
    BoardSight m_sight;
    ViewPlace m_place;
    bool m_hasMoved = true;

    std::optional<QPoint> m_hoveredCell;
    QPointF m_restingPointer;
    /// Since the pointer moved: one that only rests there does not tell where the user is.
    bool m_wasMarked = false;
    /// The mouse button that began what is under way.
    Qt::MouseButton m_button = Qt::NoButton;
    /// Where each finger is, or the mouse with its button down, and where the last one was pressed.
    QHash<int, QPointF> m_pointers;
    QPointF m_pressedAt;
    /// No tool works with them.
    bool m_moveBoard = false;
    bool m_isDragging = false;

    /// What the keys work on, also after a while with the pointer.
    QPoint m_markedCell{-1, -1};
    bool m_isMarking = false;
    CellMark *m_mark;
    bool m_visualFocus = false;
};
