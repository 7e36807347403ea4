#pragma once

#include "canvas/input/CanvasPreview.h"
#include "canvas/tools/selecting/AdjustInHand.h"

#include <QObject>
#include <QPointF>
#include <QSet>
#include <QTimer>
#include <cmath>
#include <map>
#include <memory>
#include <optional>

class CanvasTool;
class Drawing;

/// The cell in which a position lies, given in cells with fractions.
inline QPoint cellAt(QPointF position) { return {int(std::floor(position.x())), int(std::floor(position.y()))}; }

/// A mouse, a pen or a finger over the canvas. Its position is in cells, with fractions.
struct CanvasPointer {
    int id = 0;
    bool isTouch = false;
    QPointF position;
};

/// Turns what happens over the canvas into the work of the tool in hand. The view feeds it and shows the preview.
class CanvasInput : public QObject {
    Q_OBJECT

public:
    CanvasInput(Drawing &drawing, ToolBox &tools, QObject *parent = nullptr);
    ~CanvasInput() override;

    void press(const CanvasPointer &pointer);
    void move(const CanvasPointer &pointer);
    void release(const CanvasPointer &pointer);
    /// The system took the mouse or all fingers away, and won't tell when they are lifted.
    void cancelMouse();
    void cancelFingers();
    /// The mouse moves with no button down, or leaves.
    void hover(QPointF position);
    void leave();

    const CanvasPreview &preview() const { return m_preview; }

signals:
    void previewChanged();
    /// The user wants to write there.
    void textWanted(QPoint cell);

private:
    /// A pointer that works with a tool. Only this pointer moves and ends it.
    struct Gesture {
        CanvasTool *tool;
        CanvasPointer pointer;
        QPoint cell;
    };
    /// A finger that does not draw yet, because a second one may follow to zoom.
    struct WaitingTouch {
        CanvasTool *tool;
        CanvasPointer start;
        QPointF position;
    };

    template <class Tool> void addTool(DrawingTool kind);
    /// Nothing for a tool that does not work on the canvas.
    CanvasTool *toolInHand() const;

    void begin(CanvasTool &tool, const CanvasPointer &pointer);
    void drag(QPointF position);
    void finish(QPoint cell);
    void takeBack();

    void forgetWaitingTouch();
    /// It stayed alone long enough, or was lifted.
    void beginWaitingTouch();

    void clearPreview();
    /// Shows the preview as the tool in hand wants it.
    void refreshPreview();

    Drawing &m_drawing;
    ToolBox &m_tools;
    AdjustInHand m_adjustInHand;
    CanvasPreview m_preview;
    std::map<DrawingTool, std::unique_ptr<CanvasTool>> m_canvasTools;
    std::optional<Gesture> m_gesture;
    std::optional<WaitingTouch> m_waitingTouch;
    QTimer m_touchDelay;
    QSet<int> m_fingers;
};
