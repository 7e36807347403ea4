#pragma once

#include "canvas/layers/CellColor.h"
#include "canvas/view/ViewPlace.h"
#include "tasks/viewer/board/BoardLook.h"
#include "tasks/viewer/board/BoardSight.h"

#include <QQuickItem>

/// Shows a pattern to somebody who builds it of real beads. The wheel and two fingers zoom, dragging moves the view.
class BoardView : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(BoardPattern pattern MEMBER m_pattern NOTIFY patternChanged)
    Q_PROPERTY(ViewerSettings settings MEMBER m_settings NOTIFY lookChanged)
    /// The key of the colour that stands out; empty for none.
    Q_PROPERTY(QString selectedKey MEMBER m_selectedKey NOTIFY lookChanged)
    /// The keys of the colours that are placed.
    Q_PROPERTY(QStringList doneKeys MEMBER m_doneKeys NOTIFY lookChanged)
    /// The cell below the crosshair, or undefined.
    Q_PROPERTY(QVariant crosshair MEMBER m_crosshair NOTIFY crosshairChanged)
    /// How much of the view rulers cover at the left and above.
    Q_PROPERTY(qreal inset MEMBER m_inset NOTIFY insetChanged)
    /// The same for what floats over it below.
    Q_PROPERTY(qreal footInset MEMBER m_footInset NOTIFY insetChanged)
    Q_PROPERTY(BoardSight sight MEMBER m_sight NOTIFY sightChanged)
    Q_PROPERTY(qreal cellSide READ cellSide NOTIFY placeChanged)
    /// Where the corner of the board lies.
    Q_PROPERTY(QPointF origin READ origin NOTIFY placeChanged)

public:
    explicit BoardView(QQuickItem *parent = nullptr);

    qreal cellSide() const { return m_place.cell(); }
    QPointF origin() const { return m_place.origin; }
    /// Around the middle of the view.
    Q_INVOKABLE void zoom(qreal factor);

signals:
    void patternChanged();
    void lookChanged();
    void crosshairChanged();
    void insetChanged();
    void sightChanged();
    void placeChanged();
    void cellPressed(QPoint cell);
    void cellHovered(QPoint cell);
    /// The pointer is beside the board now, or has left it.
    void pointerLeft();

protected:
    void geometryChange(const QRectF &geometry, const QRectF &before) override;
    void itemChange(ItemChange change, const ItemChangeData &value) override;
    void updatePolish() override;
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *) override;

    void mousePressEvent(QMouseEvent *event) override;
    void mouseMoveEvent(QMouseEvent *event) override;
    void mouseReleaseEvent(QMouseEvent *event) override;
    void mouseUngrabEvent() override { m_pointers.clear(); }
    void hoverMoveEvent(QHoverEvent *event) override;
    void hoverLeaveEvent(QHoverEvent *) override { emit pointerLeft(); }
    void wheelEvent(QWheelEvent *event) override;
    void touchEvent(QTouchEvent *event) override;
    void touchUngrabEvent() override { m_pointers.clear(); }

private:
    void takeLook();
    /// What nothing covers.
    QRectF freeArea() const;
    double smallestZoom() const;
    /// Follows the sight and the size of the view.
    void findPlace();
    void moveTo(const ViewPlace &place);

    void press(int pointer, QPointF position);
    void drag(const QHash<int, QPointF> &pointers);
    void release(int pointer);
    void hover(QPointF position);
    std::optional<QPoint> cellAt(QPointF position) const;

    QList<Bar> marks() const;
    std::vector<CellColor> codedCells(const QRect &area) const;

    BoardPattern m_pattern;
    ViewerSettings m_settings;
    QString m_selectedKey;
    QStringList m_doneKeys;
    QVariant m_crosshair;
    qreal m_inset = 0;
    qreal m_footInset = 0;
    BoardSight m_sight;
    ViewPlace m_place;

    /// Where each finger is, or the mouse, and where the first one was pressed.
    QHash<int, QPointF> m_pointers;
    QPointF m_pressedAt;
    bool m_isDragging = false;

    BoardLook m_look{m_pattern, m_settings};
    QList<PixelColor> m_codes;
    /// Those of the colours whose codes are written.
    std::vector<CellColor> m_codedColors;
    QImage m_picture;
    bool m_lookChanged = true;
    bool m_picturesChanged = true;
    bool m_linesChanged = true;
};
