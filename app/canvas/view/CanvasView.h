#pragma once

#include "canvas/display/CanvasDisplay.h"
#include "canvas/drawing/Drawing.h"
#include "canvas/input/CanvasInput.h"
#include "canvas/tools/ToolBox.h"
#include "canvas/view/CanvasPainter.h"
#include "canvas/view/CellBoard.h"

#include <QPointer>

/// Shows a drawing and hands what the user does over it to the tool in hand.
class CanvasView : public CellBoard {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(Drawing *drawing MEMBER m_drawing NOTIFY sourcesChanged REQUIRED)
    Q_PROPERTY(ToolBox *tools MEMBER m_tools NOTIFY sourcesChanged REQUIRED)
    Q_PROPERTY(CanvasDisplay *display MEMBER m_display NOTIFY sourcesChanged REQUIRED)
    /// What is seen in the marked cell: a code, or the colour itself when it has none. Empty for an empty cell.
    Q_PROPERTY(QString markedColor READ markedColor NOTIFY markedColorChanged)

public:
    explicit CanvasView(QQuickItem *parent = nullptr);
    ~CanvasView() override;

    /// The corner of cells that is nearest to the middle of what can be seen of the canvas.
    Q_INVOKABLE QPoint cornerInMiddle() const;
    /// Takes back the stroke under way, and answers whether there was one.
    Q_INVOKABLE bool abandonStroke() { return m_input && m_input->abandon(); }

    QString markedColor() const;

signals:
    void sourcesChanged();
    void markedColorChanged();
    /// The user wants to write there.
    void textWanted(QPoint cell);

protected:
    QSize boardSize() const override { return m_drawing ? m_drawing->size() : QSize(); }
    CellInput *input() const override { return m_input.get(); }
    bool canMark() const override { return CellBoard::canMark() && !m_drawing->selection().isFloating(); }
    Qt::CursorShape restingCursor() const override;
    void componentComplete() override;
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *) override;

private:
    void connectSources();
    void showAnew();
    /// Whatever is outlined.
    void updateSelection();

    QPointer<Drawing> m_drawing;
    QPointer<ToolBox> m_tools;
    QPointer<CanvasDisplay> m_display;
    std::unique_ptr<CanvasInput> m_input;

    CanvasPainter m_painter;
    /// Moves the outlines of what is chosen.
    QTimer m_outlineClock;
    int m_outlinePhase = 0;
};
