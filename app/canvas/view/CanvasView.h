#pragma once

#include "canvas/display/CanvasDisplay.h"
#include "canvas/drawing/Drawing.h"
#include "canvas/input/CanvasInput.h"
#include "canvas/tools/ToolBox.h"
#include "canvas/view/CanvasPainter.h"

#include <QPointer>
#include <QQuickItem>

/// Shows a drawing and hands what the user does over it to the tool in hand. The wheel and two fingers zoom, the middle
/// button moves the view.
class CanvasView : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(Drawing *drawing MEMBER m_drawing NOTIFY sourcesChanged REQUIRED)
    Q_PROPERTY(ToolBox *tools MEMBER m_tools NOTIFY sourcesChanged REQUIRED)
    Q_PROPERTY(CanvasDisplay *display MEMBER m_display NOTIFY sourcesChanged REQUIRED)
    /// What lies over the edges of the view. The canvas is fitted into the rest whenever that changes. Once the user
    /// has zoomed or moved the view, what he sees in the middle stays there instead.
    Q_PROPERTY(qreal leftInset MEMBER m_leftInset NOTIFY insetsChanged)
    Q_PROPERTY(qreal topInset MEMBER m_topInset NOTIFY insetsChanged)
    Q_PROPERTY(qreal rightInset MEMBER m_rightInset NOTIFY insetsChanged)
    Q_PROPERTY(qreal bottomInset MEMBER m_bottomInset NOTIFY insetsChanged)
    /// How much of the free area the whole canvas takes.
    Q_PROPERTY(qreal share MEMBER m_share NOTIFY insetsChanged)
    Q_PROPERTY(qreal cellSide READ cellSide NOTIFY placeChanged)
    /// Where the corner of the canvas lies.
    Q_PROPERTY(QPointF origin READ origin NOTIFY placeChanged)
    /// Undefined when the pointer is elsewhere; it may lie outside the canvas.
    Q_PROPERTY(QVariant hoveredCell READ hoveredCell NOTIFY hoveredCellChanged)

public:
    explicit CanvasView(QQuickItem *parent = nullptr);
    ~CanvasView() override;

    /// Shows the whole canvas.
    Q_INVOKABLE void fitToView();

    /// The corner of cells that is nearest to the middle of what can be seen of the canvas.
    Q_INVOKABLE QPoint cornerInMiddle() const;

    qreal zoom() const { return m_place.zoom; }
    /// How large a cell is shown.
    qreal cellSide() const { return m_place.cell(); }
    QPointF origin() const { return m_place.origin; }
    QVariant hoveredCell() const { return m_hoveredCell ? QVariant(*m_hoveredCell) : QVariant(); }

signals:
    void sourcesChanged();
    void insetsChanged();
    void placeChanged();
    void hoveredCellChanged();
    /// The user wants to write there.
    void textWanted(QPoint cell);

protected:
    void componentComplete() override;
    void itemChange(ItemChange change, const ItemChangeData &value) override;
    void geometryChange(const QRectF &geometry, const QRectF &before) override;
    void updatePolish() override;
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *) override;

    void mousePressEvent(QMouseEvent *event) override;
    void mouseMoveEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void mouseUngrabEvent() override;
    void hoverMoveEvent(QHoverEvent *event) override;
    void hoverLeaveEvent(QHoverEvent *event) override;
    void wheelEvent(QWheelEvent *event) override;
    void touchEvent(QTouchEvent *event) override;
    void touchUngrabEvent() override;

private:
    void connectSources();
    void showAnew();
    bool dragMovesView() const;
    void setPlace(const ViewPlace &place);
    /// As the user wants it.
    void moveTo(const ViewPlace &place);
    /// What the insets leave free.
    QRectF freeArea() const;
    double smallestZoom() const;
    void setHoveredCell(std::optional<QPoint> cell);
    void moveByFingers(const QHash<int, QPointF> &before);
    void chooseCursor();
    /// Whatever is outlined.
    void updateSelection();

    QPointer<Drawing> m_drawing;
    QPointer<ToolBox> m_tools;
    QPointer<CanvasDisplay> m_display;
    std::unique_ptr<CanvasInput> m_input;
    qreal m_leftInset = 0;
    qreal m_topInset = 0;
    qreal m_rightInset = 0;
    qreal m_bottomInset = 0;
    qreal m_share = 0.9;

    ViewPlace m_place;
    std::optional<QPoint> m_hoveredCell;
    /// The mouse button that began what is under way.
    Qt::MouseButton m_button = Qt::NoButton;
    std::optional<QPointF> m_dragPosition;
    /// Where each finger was at the last event.
    QHash<int, QPointF> m_fingers;
    /// The middle of the free area that the place was chosen for.
    QPointF m_middle;
    bool m_mustFit = true;
    bool m_isMovedByUser = false;

    CanvasPainter m_painter;
    /// Moves the outlines of what is chosen.
    QTimer m_outlineClock;
    int m_outlinePhase = 0;
};
