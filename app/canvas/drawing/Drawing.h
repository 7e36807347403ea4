#pragma once

#include "canvas/drawing/EditHistory.h"
#include "canvas/selection/CanvasSelection.h"
#include "patterns/document/PatternDocument.h"

#include <QObject>
#include <QQmlEngine>
#include <QRect>
#include <functional>

/// The picture in the editor: the layers of one frame, and the steps that led to them.
class Drawing : public QObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QSize size READ size NOTIFY sizeChanged)
    Q_PROPERTY(int activeLayerIndex READ activeLayerIndex WRITE setActiveLayerIndex NOTIFY activeLayerChanged)
    /// Each is {code, color}.
    Q_PROPERTY(QVariantList colors READ colorsForQml NOTIFY colorsChanged)
    Q_PROPERTY(CanvasSelection *selection READ selectionForQml CONSTANT)
    Q_PROPERTY(bool canUndo READ canUndo NOTIFY historyChanged)
    Q_PROPERTY(bool canRedo READ canRedo NOTIFY historyChanged)

public:
    enum Limit { LargestSide = PatternDocument::largestSide };
    Q_ENUM(Limit)

    using QObject::QObject;

    /// Shows another picture and forgets the steps and the bounds of the old one.
    void open(QSize size, const QList<EditorLayer> &layers);

    QSize size() const { return m_size; }
    /// The layers keep the cells that lie outside then.
    Q_INVOKABLE void resize(const QSize &size);
    /// The cells of the canvas.
    QRect area() const { return {{}, m_size}; }

    /// From the lowest to the highest.
    const QList<EditorLayer> &layers() const { return m_state.layers; }
    Q_INVOKABLE int layerCount() const { return int(layers().size()); }
    const EditorLayer *findLayer(const QString &id) const;

    // What can be done with the list of layers, each as one undo step. The active one stays active, unless a new one
    // covers it: the user shall see what he draws.
    /// Replaces, adds, removes or reorders layers. With an id, that layer becomes the active one.
    void setLayers(const QList<EditorLayer> &layers, const QString &activeId = {});
    /// Changes also what is chosen and what floats.
    void setLayers(const QList<EditorLayer> &layers, const SelectionState &selection);
    /// Lays one on top of the others.
    Q_INVOKABLE void addEmptyLayer(const QString &name);
    /// Lays a copy on top of the others.
    Q_INVOKABLE void copyLayer(const QString &id, const QString &name);
    /// The last one stays. In place of the active layer, the next one becomes active.
    Q_INVOKABLE void removeLayer(const QString &id);
    /// Lays the cells of a layer on those of the next lower one, which takes its place. Colours don't mix: a bead has
    /// one.
    Q_INVOKABLE void mergeLayer(const QString &id);
    Q_INVOKABLE void moveLayer(int from, int to);
    Q_INVOKABLE void renameLayer(const QString &id, const QString &name);
    Q_INVOKABLE void showLayer(const QString &id, bool isVisible);
    Q_INVOKABLE void lockLayer(const QString &id, bool isLocked);

    int activeLayerIndex() const { return m_state.activeIndex; }
    void setActiveLayerIndex(int index);
    /// Nothing when no layer is active.
    const EditorLayer *activeLayer() const { return m_state.active(); }
    Q_INVOKABLE QString activeLayerName() const;
    /// The active layer, if its cells may be changed: a lock protects them, and nobody would see it in one that does
    /// not show.
    const EditorLayer *editableLayer() const;
    /// Whether there is an editable layer. Else the user hears why, so ask only once for each attempt.
    bool letsUserEdit();
    /// Whether the layer may be moved, from which a lock does not protect. Else the user hears why.
    bool letsUserMove();

    /// Changes the active layer, which must exist. Views follow at once.
    void changeActiveLayer(const std::function<void(EditorLayer &)> &change);
    /// Changes another layer, if there is one with this id.
    void changeLayer(const QString &id, const std::function<void(EditorLayer &)> &change);

    /// Changes the active layer as one undo step, unless it must not be edited.
    void draw(const std::function<void(EditorLayer &)> &change);

    /// All changes between beginStep and endStep become one undo step; none when nothing differs. Another step or an
    /// undo ends the step under way.
    Q_INVOKABLE void beginStep();
    Q_INVOKABLE void endStep();
    /// Takes back what happened since beginStep.
    void cancelStep();
    bool isInStep() const { return m_stepStart.has_value(); }

    bool canUndo() const { return m_history.canUndo(); }
    bool canRedo() const { return m_history.canRedo(); }
    Q_INVOKABLE void undo();
    Q_INVOKABLE void redo();

    // What can be done with the whole active layer, as one undo step.
    /// Horizontally means from left to right.
    Q_INVOKABLE void flipLayer(Qt::Orientation direction);
    Q_INVOKABLE void rotateLayer();
    Q_INVOKABLE void resetLayerOffset();
    Q_INVOKABLE void clearLayer();
    /// Between beginStep and endStep it belongs to that step.
    Q_INVOKABLE void fadeLayer(double opacity);
    /// Flips all layers but locked ones.
    Q_INVOKABLE void flipCanvas(Qt::Orientation direction);

    /// The palette of the document.
    const QList<PixelColor> &colors() const { return m_colors; }
    QVariantList colorsForQml() const;
    void setColors(const QList<PixelColor> &colors);

    CanvasSelection &selection() { return m_selection; }
    const CanvasSelection &selection() const { return m_selection; }
    CanvasSelection *selectionForQml() { return &m_selection; }

    /// The cells to which drawing is confined, if the user chose a region.
    std::optional<QRect> bounds() const { return m_selection.state().region; }
    void setBounds(std::optional<QRect> bounds);
    /// Where tools may draw now.
    QRect drawableArea() const { return bounds() ? *bounds() & area() : area(); }

    /// Rises with every change of the picture.
    quint64 revision() const { return m_revision; }

signals:
    void sizeChanged();
    /// The list changed, or something of a layer besides its pixels.
    void layersChanged();
    void activeLayerChanged();
    /// These tiles of the canvas look different now.
    void tilesChanged(const QList<TilePosition> &tiles);
    void historyChanged();
    /// Comes before an undo. Whoever is making something that is no step yet can take that back instead.
    void aboutToUndo(bool *isDone);
    void colorsChanged();
    /// The user tried to change a layer that must not be changed now. The text tells why and what to do.
    void changeRefused(const QString &textKey);

private:
    /// These layers with an active one: in place of one that is gone, its neighbour.
    LayersState stateWith(const QList<EditorLayer> &layers, const QString &activeId) const;
    /// Takes one undo step there.
    void stepTo(const LayersState &state) { stepTo(state, m_selection.state()); }
    void stepTo(const LayersState &state, const SelectionState &selection);
    /// The layers with a change of one of them.
    QList<EditorLayer> layersWith(const QString &id, const std::function<void(EditorLayer &)> &change) const;
    DrawingMoment present() const { return {m_size, m_state, m_selection.state()}; }
    void travel(const DrawingMoment &from, const DrawingMoment &to);
    void remember(const DrawingMoment &before, const DrawingMoment &after);
    void showSize(QSize size);
    /// Every change of the layers comes through here, so the views hear of it.
    void show(const LayersState &state);
    void announceTiles(const QList<EditorLayer> &before);
    bool refuse(const QString &textKey);

    QSize m_size{64, 64};
    LayersState m_state;
    QList<PixelColor> m_colors;
    CanvasSelection m_selection{*this};
    std::optional<DrawingMoment> m_stepStart;
    EditHistory m_history;
    quint64 m_revision = 0;
};
