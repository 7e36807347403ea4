/*
 * Does thousands of random changes, undos and redos to a drawing and to a model that is too simple
 * to go wrong in the same way, and compares the two after each. The model holds the cells of each
 * layer in a map by their place on the canvas and undoes by fetching a full copy. Each change is
 * written twice, once as a call to the drawing and once by hand, and then kept as a step if it
 * made a difference. Both sides therefore have to agree on what is refused, what counts as a step
 * and how many are remembered.
 */
#include "canvas/drawing/Drawing.h"

#include <QRandomGenerator>
#include <gtest/gtest.h>

namespace {

// Width and height differ, so a turn that confuses them is noticed.
constexpr int width = 40;
constexpr int height = 20;

/// A layer as simple as can be: its cells by their places on the canvas.
struct PlainLayer {
    QString id;
    QString name;
    bool isVisible = true;
    bool isLocked = false;
    double opacity = 1;
    /// Tells two empty layers apart.
    QPoint offset;
    std::map<std::pair<int, int>, QRgb> cells;

    bool operator==(const PlainLayer &) const = default;

    // Painting, moving, turning and merging are refused on layers that cannot be seen.
    bool isSeen() const { return isVisible && opacity > 0; }

    void move(const std::function<QPoint(int, int)> &place)
    {
        // The map is emptied first, so a moved cell cannot overwrite one that has yet to move. Two
        // cells must not get the same target.
        for (const auto &[cell, color] : std::exchange(cells, {})) {
            const QPoint target = place(cell.first, cell.second);
            cells[{target.x(), target.y()}] = color;
        }
    }
};
using PlainLayers = std::vector<PlainLayer>;

PlainLayers plain(const Drawing &drawing)
{
    PlainLayers layers;
    for (const EditorLayer &layer : drawing.layers()) {
        PlainLayer next{
            layer.id, layer.name, layer.isVisible, layer.isLocked, layer.opacity, {layer.offsetX, layer.offsetY}, {}};
        layer.pixels.visit([&](int x, int y, CellColor color) {
            // From the layer's own cells to those of the canvas: x = 3 with an offset of -2
            // becomes 1.
            next.cells[{x + layer.offsetX, y + layer.offsetY}] = color.look();
        });
        layers.push_back(next);
    }
    return layers;
}

/// Does the same things to a drawing and to plain layers, of which it keeps a copy for each step.
class TwoPictures {
public:
    TwoPictures()
    {
        EditorLayer first;
        first.id = first.name = "first";
        drawing.open({width, height}, {first});
        // The first entry is the state before any step, so place counts the steps that can be
        // undone.
        steps = {layers = plain(drawing)};
    }

    void doSomething()
    {
        // Of ten chances one is a redo, two are undos and seven are changes, so the history grows
        // but is often cut off in the middle.
        if (const int chance = below(10); chance < 3)
            travel(chance == 0 ? 1 : -1);
        else
            change();
    }

    const PlainLayers &now() const { return layers; }

    Drawing drawing;

private:
    // From 0 to limit - 1.
    int below(int limit) { return int(random.bounded(limit)); }

    void travel(int way)
    {
        const int next = place + way;
        if (way < 0)
            drawing.undo();
        else
            drawing.redo();
        // At either end the model stays as it is, and the drawing has to ignore the call too.
        if (next >= 0 && next < int(steps.size()))
            layers = steps[size_t(place = next)];
    }

    void change()
    {
        const int index = below(int(layers.size()));
        // Both references point into the vector, so they must not be used after a layer is added
        // or removed. That is why the id is copied here and the layer itself before it is moved.
        PlainLayer &layer = layers[size_t(index)];
        PlainLayer &active = layers[size_t(drawing.activeLayerIndex())];
        const QString id = layer.id;
        switch (below(16)) {
        case 0:
            drawing.setActiveLayerIndex(index);
            // Choosing another layer is no step, so nothing is kept.
            return;
        case 1:
            // Holds the number of layers at nine or less.
            if (layers.size() > 8)
                return;
            drawing.addEmptyLayer("new");
            // The drawing makes up the id, so the model has to take it over from there.
            layers.push_back({.id = drawing.layers().last().id, .name = "new"});
            break;
        case 2: {
            if (layers.size() > 8)
                return;
            drawing.copyLayer(id, "copy");
            PlainLayer copy = layer;
            copy.id = drawing.layers().last().id;
            copy.name = "copy";
            layers.push_back(copy);
            break;
        }
        case 3:
            drawing.removeLayer(id);
            // The last layer cannot be removed.
            if (layers.size() > 1)
                layers.erase(layers.begin() + index);
            break;
        case 4:
            drawing.mergeLayer(id);
            // A layer merges into the one before it, and the first has none.
            if (index > 0)
                merge(layers[size_t(index - 1)], index);
            break;
        case 5: {
            const int to = below(int(layers.size()));
            drawing.moveLayer(index, to);
            const PlainLayer moved = layer;
            layers.erase(layers.begin() + index);
            // The target is counted after the layer is taken out: moving 0 to 2 in a, b, c gives
            // b, c, a.
            layers.insert(layers.begin() + to, moved);
            break;
        }
        case 6:
            // The assignment changes the model while the call is made. If the name is the same as
            // before, neither side may count a step.
            drawing.renameLayer(id, layer.name = QString::number(below(5)));
            break;
        case 7:
            drawing.showLayer(id, layer.isVisible = below(3) > 0);
            break;
        case 8:
            drawing.lockLayer(id, layer.isLocked = below(3) == 0);
            break;
        case 9:
            // The opacity can be 0, which makes the layer unseen for what follows.
            drawing.fadeLayer(active.opacity = below(4) / 4.0);
            break;
        case 10:
            drawing.flipCanvas(Qt::Vertical);
            for (PlainLayer &each : layers) {
                // Hidden layers are flipped too; only a lock keeps them out.
                if (each.isLocked)
                    continue;
                each.move([](int x, int y) { return QPoint(x, height - 1 - y); });
                each.offset.ry() *= -1;
            }
            break;
        case 11:
            drawing.rotateLayer();
            if (active.isSeen() && !active.isLocked) {
                // Cell (5, 2) goes to (17, 5). Cells that leave the canvas are kept, as later
                // steps can bring them back.
                active.move([](int x, int y) { return QPoint(height - 1 - y, x); });
                active.offset = {-active.offset.y(), active.offset.x()};
            }
            break;
        case 12:
            // A lock is not asked for, since it does not keep a layer from being moved. The way
            // may also be zero, which is no step.
            if (active.isSeen()) {
                const QPoint way(below(9) - 4, below(9) - 4);
                drawing.beginStep();
                drawing.changeActiveLayer([&](EditorLayer &moved) {
                    moved.offsetX += way.x();
                    moved.offsetY += way.y();
                });
                drawing.endStep();
                active.move([&](int x, int y) { return QPoint(x, y) + way; });
                active.offset += way;
            }
            break;
        default:
            paint(active);
        }
        keep();
    }

    void merge(PlainLayer &lower, int index)
    {
        PlainLayer &upper = layers[size_t(index)];
        if (!lower.isSeen() || !upper.isSeen() || lower.isLocked || upper.isLocked)
            return;
        // Where both have a bead, the upper one wins. The id, name and offset of the lower layer
        // remain.
        for (const auto &[cell, color] : upper.cells)
            lower.cells[cell] = color;
        lower.opacity = std::max(lower.opacity, upper.opacity);
        layers.erase(layers.begin() + index);
    }

    /// Sometimes the user thinks better of it.
    void paint(PlainLayer &active)
    {
        const bool isCancelled = below(4) == 0;
        if (!active.isSeen() || active.isLocked)
            return;
        drawing.beginStep();
        for (int dot = 0; dot < 6; ++dot) {
            const int x = below(width);
            const int y = below(height);
            // One dot in three erases. The others use only five colors, so some of them change
            // nothing.
            const QRgb color = below(3) ? 0xFF000000 + QRgb(below(5)) : 0;
            // The place is on the canvas, so the offset is taken off to reach the layer's own
            // cells.
            drawing.changeActiveLayer(
                [&](EditorLayer &layer) { layer.pixels.set(x - layer.offsetX, y - layer.offsetY, color); });
            if (isCancelled)
                continue;
            if (color)
                active.cells[{x, y}] = color;
            else
                active.cells.erase({x, y});
        }
        // The step is ended even after it was cancelled, and must then leave neither a change nor
        // an entry in the history.
        if (isCancelled)
            drawing.cancelStep();
        drawing.endStep();
    }

    void keep()
    {
        // A change that makes no difference is no step, and it must not drop the steps that could
        // be redone either.
        if (layers == steps[size_t(place)])
            return;
        // Drops what could be redone. At place 3 the entries 0 to 3 stay and the new one becomes
        // the fourth.
        steps.resize(size_t(++place));
        steps.push_back(layers);
        // There is one entry more than there are steps. Beyond the limit the oldest goes, and
        // place moves back with it.
        if (place > EditHistory::mostSteps) {
            steps.erase(steps.begin());
            --place;
        }
    }

    // The fixed seed repeats the same run, so a failure comes back at the same step.
    QRandomGenerator random{7};
    std::vector<PlainLayers> steps;
    int place = 0;
    PlainLayers layers;
};

} // namespace

TEST(EditHistory, LeadsThroughAnyMixOfSteps)
{
    TwoPictures both;
    for (int step = 0; step < 5000; ++step) {
        both.doSomething();
        // Compared as a bool, so a failure names the step and does not print two whole lists of
        // layers.
        ASSERT_EQ(plain(both.drawing) == both.now(), true) << "after step " << step;
        // The next change looks up the active layer without a check, so there must be one even
        // when all are hidden.
        ASSERT_TRUE(both.drawing.activeLayer());
    }
}
