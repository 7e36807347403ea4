#pragma once

#include "canvas/selection/SelectionState.h"

#include <QColor>
#include <QObject>
#include <QQmlEngine>
#include <functional>

class Drawing;

/// What the user has chosen on the canvas, and what he can do with it. Each change is one undo step of the drawing: so
/// undo also brings back what was chosen and what floated.
///
/// Whoever brings cells to the canvas, such as stamps, texts and pasted motifs, lets them float:
///
///     drawing.selection().letFloat(cells);
///
/// The adjust tool is in hand as long as cells float, and then the tool from before. They belong to the document all
/// the time, see DrawnState.
class CanvasSelection : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("belongs to a Drawing")

    Q_PROPERTY(bool hasRegion READ hasRegion NOTIFY changed)
    Q_PROPERTY(bool hasCells READ hasCells NOTIFY changed)
    Q_PROPERTY(bool isFloating READ isFloating NOTIFY changed)
    /// Cells float that no layer would take back.
    Q_PROPERTY(bool isPlaced READ isPlaced NOTIFY changed)
    Q_PROPERTY(QPoint place READ place NOTIFY changed)
    Q_PROPERTY(bool canMagnify READ canMagnify NOTIFY changed)
    Q_PROPERTY(bool canShrink READ canShrink NOTIFY changed)

public:
    explicit CanvasSelection(Drawing &drawing);

    const SelectionState &state() const { return m_state; }
    /// This is no undo step.
    void show(const SelectionState &state);

    bool hasRegion() const { return m_state.region.has_value(); }
    bool hasCells() const { return !m_chosenArea.isEmpty(); }
    /// What they lie in.
    QRect chosenArea() const { return m_chosenArea; }
    bool isFloating() const { return !m_state.floating.isEmpty(); }
    bool isPlaced() const { return isFloating() && !m_state.floating.areLifted(); }
    /// Of the cells that float.
    QPoint place() const { return m_state.floating.place; }
    bool canMagnify() const { return m_state.floating.scale < FloatingCells::largestScale; }
    bool canShrink() const { return m_state.floating.scale > 1; }

    // Choosing. Nothing can be chosen while cells float.
    void choose(const CellMask &cells, bool isChosen = true);
    void chooseRegion(const QRect &region);
    /// All cells of the active layer that can be seen, in place of what was chosen.
    Q_INVOKABLE void chooseAll();
    Q_INVOKABLE void chooseNone();
    /// The others of the active layer.
    Q_INVOKABLE void invert();
    Q_INVOKABLE void leaveRegion();
    /// For another mode of the tool: nothing is chosen any more, and unless that mode is the one of the region, one can
    /// draw everywhere again.
    Q_INVOKABLE void startAnew(bool keepsRegion);

    // What can be done with the chosen cells, in the active layer.
    /// Erases them, or those that float.
    Q_INVOKABLE void clear();
    /// Lets them float.
    Q_INVOKABLE void cutOut();
    /// Paints them, or those that float.
    void fill(CellColor paint);
    Q_INVOKABLE void fill(const QVariantMap &paint) { fill(CellColor::fromQml(paint)); }

    /// Lets cells float, moved by a way from where they lie in their picture. False when there are none to be seen.
    ///
    /// What floats already is settled in the same step and never lost: cells that were cut out go back to their layer,
    /// others get a layer of their own. To let the user decide about those, call FloatingGuard.settle (QML) before he
    /// begins to choose what to place.
    bool letFloat(const LayerPixels &cells, QPoint way = {});

    // What can be done with cells that float.
    /// Only within a step, as a drag has many places.
    void moveTo(QPoint place);
    /// Moves them by a key that may be held down. What it does until Drawing::endStep is one step.
    Q_INVOKABLE void moveBy(int columns, int rows);
    Q_INVOKABLE void magnify();
    Q_INVOKABLE void shrink();
    Q_INVOKABLE void mirror();
    Q_INVOKABLE void flip();
    Q_INVOKABLE void turn();
    /// Puts them down where they are, as far as they lie on the canvas.
    Q_INVOKABLE void apply();
    Q_INVOKABLE void applyToNewLayer(const QString &name);
    /// Brings them back to the layer that they were cut out of. Others vanish.
    Q_INVOKABLE void putBack();

signals:
    void changed();

private:
    void change(const std::function<void(SelectionState &)> &change);
    void changeInStep(const std::function<void(SelectionState &)> &change);
    void transform(const std::function<void(FloatingCells &)> &change);
    /// The cells that would land on the canvas. When there are none, the user hears it.
    LayerPixels landing();
    QList<EditorLayer> layersWith(EditorLayer added) const;
    /// The layers once what floats has come to one, without losing any of it.
    QList<EditorLayer> settledLayers() const;

    Drawing &m_drawing;
    SelectionState m_state;
    QRect m_chosenArea;
};
