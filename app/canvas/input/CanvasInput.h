#pragma once

#include "canvas/layers/EditorLayer.h"

#include <QObject>
#include <QPointF>
#include <optional>

class Drawing;
class ToolBox;

/// A mouse, a pen or a finger over the canvas. Its position is in cells, with fractions.
struct CanvasPointer {
    int id = 0;
    bool isTouch = false;
    QPointF position;
};

/// What the tools show over the picture without having drawn it yet.
struct CanvasPreview {
    /// In canvas cells. Alpha 0 with any colour but 0 means that the cell will be emptied.
    LayerPixels cells;
    /// Shapes show as they will be, strokes half transparent.
    bool isOpaque = false;
    /// The cell under the pointer, with the footprint of the tool around it.
    std::optional<QPoint> hoveredCell;
    int brushSize = 1;
    QRgb brushColor = 0;
    /// The magnifier of the eyedropper.
    bool showsLoupe = false;
};

/// Turns what happens over the canvas into the work of the tool in hand. The view feeds it and shows the preview.
class CanvasInput : public QObject {
    Q_OBJECT

public:
    CanvasInput(Drawing &drawing, ToolBox &tools, QObject *parent = nullptr);

    void press(const CanvasPointer &pointer);
    void move(const CanvasPointer &pointer);
    void release(const CanvasPointer &pointer);
    /// The system took the pointer away.
    void cancel(const CanvasPointer &pointer);
    /// The mouse moves with no button down, or leaves.
    void hover(QPointF position);
    void leave();

    /// While locked, everything is ignored; what was under way is taken back.
    void setLocked(bool locked);

    const CanvasPreview &preview() const;

signals:
    void previewChanged();
};
