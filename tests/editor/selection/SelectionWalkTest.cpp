// Walks through everything that can be done with a selection, and keeps a simple picture of what should come of it.

#include "editor/document/DrawnState.h"
#include "editor/document/StoredLayers.h"
#include "editor/support/DrawingInHand.h"

#include <map>
#include <set>

namespace {

using Place = std::pair<int, int>;
using Cells = std::map<Place, CellColor>;

// Cells on it run from x 0 to 19 and y 0 to 17. The fixture fills its layers within the same
// bounds, and whatever floats may lie beyond them.
const QRect canvas(0, 0, 20, 18);

// The model that the real drawing is measured against. A copy of it is kept for every undo step,
// so it has to hold everything that undo brings back. While cells float, nothing is chosen.
struct Expected {
    // Cells by their place on the canvas, with the offset of the layer already added.
    std::vector<Cells> layers;
    std::set<Place> chosen;
    std::optional<QRect> region;
    /// From (0, 0) on.
    Cells floating;
    // Before magnifying: the area covered on the canvas is size times scale.
    QSize size{0, 0};
    QPoint place;
    int scale = 1;
    // Index of the layer that the floating cells were cut from, or -1 if they came from no layer.
    int source = -1;
    // The cut cells at their old places and in their old colors, so that moving, turning or
    // filling what floats does not change what is put back.
    Cells lifted;

    bool operator==(const Expected &) const = default;

    // Expects that nothing floats yet, as it neither empties the old cells nor resets the scale.
    // Cells at (4, 7) and (6, 8) give a box of 3 by 2 at (4, 7) and are kept as (0, 0) and (2, 1).
    void floatCells(const Cells &cells, int from)
    {
        // A null rectangle united with another gives that other one, so the box starts at the
        // first cell and not at (0, 0).
        QRect box;
        for (const auto &[at, cell] : cells)
            box |= QRect(at.first, at.second, 1, 1);
        for (const auto &[at, cell] : cells)
            floating[{at.first - box.x(), at.second - box.y()}] = cell;
        size = box.size();
        place = box.topLeft();
        source = from;
        lifted = from < 0 ? Cells() : cells;
        chosen.clear();
    }
    // Resets every field about floating to its default, because the comparison of steps looks at
    // all of them: a scale left at 2 would make two equal states differ.
    void endFloating()
    {
        floating.clear();
        lifted.clear();
        size = {0, 0};
        place = {};
        scale = 1;
        source = -1;
    }
    /// Where the cells that float lie on the canvas and around it.
    Cells spread() const
    {
        Cells all;
        for (const auto &[at, cell] : floating) {
            // Each cell becomes a block of scale by scale. With scale 2 and place (5, 5), the cell
            // (1, 0) covers (7, 5), (8, 5), (7, 6) and (8, 6).
            for (int i = 0; i < scale * scale; ++i)
                all[{place.x() + at.first * scale + i % scale, place.y() + at.second * scale + i / scale}] = cell;
        }
        return all;
    }
    Cells landing() const
    {
        Cells inside = spread();
        std::erase_if(inside, [](const auto &cell) { return !canvas.contains(cell.first.first, cell.first.second); });
        return inside;
    }
    // Overwrites whatever was drawn at the old places meanwhile. Has to run before endFloating(),
    // which forgets both the cells and their layer.
    void layBack()
    {
        for (const auto &[at, cell] : lifted)
            layers[size_t(source)][at] = cell;
    }
    // Builds a new map, since moving cells within the old one could overwrite some that have not
    // had their turn. The change must send no two cells to the same place, and the caller adapts
    // the size.
    template <class Change> void rearrange(Change change)
    {
        Cells next;
        for (const auto &[at, cell] : floating)
            next[change(at)] = cell;
        floating = next;
    }
};

// Adds the offset, so that layers can be compared by what lies where: the pixel (2, 5) of a layer
// with the offset (3, -2) becomes (5, 3).
Cells cellsOf(const EditorLayer &layer)
{
    Cells cells;
    layer.pixels.visit([&](int x, int y, CellColor cell) { cells[{x + layer.offsetX, y + layer.offsetY}] = cell; });
    return cells;
}

// Each method for a step takes it twice, with the real tools or selection and then by plain rules
// on the expected state. compare() afterwards holds the two against each other.
class SelectionWalk : public DrawingInHand {
protected:
    SelectionWalk()
    {
        drawing.setColors({{"R", "#FF0000"}, {"B", "#0000FF"}});
        // The two whites differ only in their code. An exact comparison of layers tells them
        // apart, while choosing by color goes by the look.
        CellColor white(StoredValue{"W1", 0xFFFFFFFF});
        CellColor otherWhite(StoredValue{"W2", 0xFFFFFFFF});
        CellColor unknown(StoredValue{"lost", std::nullopt});
        QList<EditorLayer> layers(2);
        for (int i = 0; i < 2; ++i) {
            layers[i].id = QString::number(i);
            layers[i].zIndex = i;
            layers[i].offsetX = 3 * i;
            layers[i].offsetY = -2 * i;
            for (int cell = 0; cell < 200; ++cell) {
                const CellColor colors[] = {white, white, otherWhite, unknown, 0xFF00FF00};
                // Taking the offset away again keeps every cell on the canvas. The 200 throws hit
                // at most 200 of its 360 places, so each layer keeps gaps.
                layers[i].pixels.set(any(20) - 3 * i, any(18) + 2 * i, colors[any(5)]);
            }
            expected.layers.push_back(cellsOf(layers[i]));
        }
        drawing.open(canvas.size(), layers);
        steps = {expected};
    }

    QPoint anyCell() { return {any(canvas.width()), any(canvas.height())}; }
    // The index comes from the drawing itself; the model does not keep one. The reference is good
    // only until a layer is added to the expected ones.
    Cells &active() { return expected.layers[size_t(drawing.activeLayerIndex())]; }

    // Points at the middle of cells and passes through one halfway cell, so press, two moves and
    // release reach the tool even when both ends are the same.
    void drag(const char *tool, QPoint from, QPoint to)
    {
        tools.change({{"tool", tool}});
        const auto pointer = [](QPoint cell) { return CellPointer{0, false, QPointF(cell) + QPointF(0.5, 0.5)}; };
        input.press(pointer(from));
        input.move(pointer((from + to) / 2));
        input.move(pointer(to));
        input.release(pointer(to));
    }

    void chooseCells()
    {
        const QPoint from = anyCell();
        // At least one time in three both ends are the same cell, which makes it a click.
        const QPoint to = any(3) ? anyCell() : from;
        const bool takesAway = any(3) == 0;
        tools.change({{"selectMode", "element"}, {"selectSubtract", takesAway}});
        const QPoint middle = (from + to) / 2;
        drag("select", from, to);
        if (!expected.floating.empty()) {
            // It drags them when it takes hold of them.
            if (QRect(expected.place, expected.size * expected.scale).contains(from))
                expected.place += to - from;
            return;
        }
        const bool isClick = from == to && middle == to;
        for (int x = std::min(from.x(), to.x()); x <= std::max(from.x(), to.x()); ++x) {
            for (int y = std::min(from.y(), to.y()); y <= std::max(from.y(), to.y()); ++y) {
                // A click toggles, whatever the setting for taking away says: a chosen cell is let
                // go, another one is added. A drag adds or takes away throughout. Only places
                // where the active layer has a cell can be added.
                if (isClick ? expected.chosen.contains({x, y}) : takesAway)
                    expected.chosen.erase({x, y});
                else if (active().contains({x, y}))
                    expected.chosen.insert({x, y});
            }
        }
    }

    // Floods from the start over the four neighbours of each cell, as long as the look stays the
    // same, and adds the result to what was chosen before.
    void chooseColor()
    {
        const QPoint start = anyCell();
        tools.change({{"selectMode", "color"}, {"selectSubtract", false}, {"selectColorTolerance", 0}});
        if (!expected.floating.empty())
            return;
        drag("select", start, start);
        std::vector<Place> open{{start.x(), start.y()}};
        std::set<Place> seen;
        while (!open.empty()) {
            const Place at = open.back();
            open.pop_back();
            const auto cell = active().find(at);
            // The order matters: the end of the map is ruled out before the cell is read. If the
            // start itself is empty, the search ends here in its first round, so the brackets
            // never add a cell there. Inserting last marks only cells that match and keeps the
            // search from going in circles.
            if (!canvas.contains(at.first, at.second) || cell == active().end()
                || cell->second.look() != active()[{start.x(), start.y()}].look() || !seen.insert(at).second)
                continue;
            for (const Place &way : {Place{1, 0}, {-1, 0}, {0, 1}, {0, -1}})
                open.push_back({at.first + way.first, at.second + way.second});
        }
        expected.chosen.merge(seen);
    }

    void chooseOthers(bool all)
    {
        all ? selection.chooseAll() : selection.invert();
        if (!expected.floating.empty())
            return;
        std::set<Place> chosen;
        for (const auto &[at, cell] : active()) {
            if (canvas.contains(at.first, at.second) && (all || !expected.chosen.contains(at)))
                chosen.insert(at);
        }
        // Choosing all where the active layer shows nothing keeps the old choice, whereas
        // inverting may well leave nothing chosen.
        if (!all || !chosen.empty())
            expected.chosen = chosen;
    }

    void chooseRegion()
    {
        tools.change({{"selectMode", "region"}});
        const QPoint from = anyCell();
        const QPoint to = anyCell();
        drag("select", from, to);
        // Both corner cells belong to it, hence the 1: a drag from (5, 2) to (3, 9) gives 3 by 8
        // cells at (3, 2).
        expected.region = QRect(std::min(from.x(), to.x()), std::min(from.y(), to.y()), std::abs(from.x() - to.x()) + 1,
                                std::abs(from.y() - to.y()) + 1);
    }

    void draw()
    {
        const QPoint cell = anyCell();
        tools.setColor(any(2) ? Qt::red : Qt::green);
        drag("pen", cell, cell);
        // The region limits the pen; chosen or floating cells do not.
        if (!expected.region || expected.region->contains(cell))
            active()[{cell.x(), cell.y()}] = tools.paint();
    }

    // The drag covers 3 by 2 cells, yet a square of 3 by 3 is expected, cut off at the edge of the
    // canvas. The region plays no part.
    void stamp()
    {
        const QPoint from = anyCell();
        tools.setColor(Qt::blue);
        drag("stampShape", from, from + QPoint(2, 1));
        Cells cells;
        for (int i = 0; i < 9; ++i) {
            const QPoint cell = from + QPoint(i % 3, i / 3);
            if (canvas.contains(cell))
                cells[{cell.x(), cell.y()}] = tools.paint();
        }
        if (cells.empty())
            return;
        // What floated before has to go somewhere first: cut cells return to their layer, others
        // become a layer of their own, including the part beyond the canvas.
        if (expected.source >= 0)
            expected.layBack();
        else if (!expected.floating.empty())
            expected.layers.push_back(expected.spread());
        expected.endFloating();
        expected.floatCells(cells, -1);
    }

    // 0 fills, 1 clears and 2 cuts out. Filling reaches the chosen or the floating cells, as there
    // are never both.
    void changeChosen(int what)
    {
        const bool isFloating = !expected.floating.empty();
        if (what == 0) {
            const CellColor red = 0xFFFF0000;
            selection.fill(red);
            for (const Place &at : expected.chosen)
                active()[at] = red;
            for (auto &[at, cell] : expected.floating)
                cell = red;
            return;
        }
        what == 1 ? selection.clear() : selection.cutOut();
        // Floating cells that are cleared are gone for good: their old layer does not get them
        // back. Cutting out changes nothing while cells float.
        if (isFloating && what == 1)
            expected.endFloating();
        if (isFloating || expected.chosen.empty())
            return;
        Cells taken;
        // Empties the choice at once while the loop runs over the old one. A chosen place may have
        // no cell in the active layer, since the choice outlives a change of layer; extract() then
        // returns nothing.
        for (const Place &at : std::exchange(expected.chosen, {})) {
            if (const auto cell = active().extract(at))
                taken[at] = cell.mapped();
        }
        if (what == 2 && !taken.empty())
            expected.floatCells(taken, drawing.activeLayerIndex());
    }

    void transform(int what)
    {
        // Taken before the turn, which swaps width and height. Turning 3 by 2 cells sends (0, 0)
        // to (1, 0) and (2, 1) to (0, 2), within 2 by 3.
        const QSize size = expected.size;
        if (what == 0) {
            selection.mirror();
            expected.rearrange([&](Place at) { return Place(size.width() - 1 - at.first, at.second); });
        } else if (what == 1) {
            selection.flip();
            expected.rearrange([&](Place at) { return Place(at.first, size.height() - 1 - at.second); });
        } else if (what == 2) {
            selection.turn();
            expected.rearrange([&](Place at) { return Place(size.height() - 1 - at.second, at.first); });
            expected.size.transpose();
        } else if (what == 3) {
            selection.magnify();
            // Goes 1, 2, 4, 8 and no further. Without floating cells it has to stay 1, or the
            // state would count as changed.
            expected.scale = expected.floating.empty() ? 1 : std::min(8, expected.scale * 2);
        } else if (what == 4) {
            selection.shrink();
            expected.scale = std::max(1, expected.scale / 2);
        } else if (!expected.floating.empty()) {
            // Unlike the select tool, this one moves the cells wherever the drag begins. It is
            // taken up only while something floats, which compare() relies on.
            const QPoint from = anyCell();
            const QPoint to = anyCell();
            drag("adjust", from, to);
            expected.place += to - from;
        }
    }

    void putDown(int where)
    {
        if (where == 0)
            selection.putBack();
        else
            where == 1 ? selection.apply() : selection.applyToNewLayer("New");
        const Cells cells = expected.landing();
        // Applying cells that lie wholly beside the canvas does nothing and they go on floating.
        // Putting back works from anywhere, and cells without a source simply vanish.
        if (expected.floating.empty() || (where > 0 && cells.empty()))
            return;
        if (where == 0 && expected.source >= 0)
            expected.layBack();
        else if (where == 1)
            for (const auto &[at, cell] : cells)
                active()[at] = cell;
        else if (where == 2)
            expected.layers.push_back(cells);
        expected.endFloating();
    }

    void travel(bool back)
    {
        // Asked before the move. The call is made even at either end of the history, where it must
        // change nothing.
        EXPECT_EQ(drawing.canUndo(), now > oldest);
        EXPECT_EQ(drawing.canRedo(), now + 1 < steps.size());
        back ? drawing.undo() : drawing.redo();
        if (back ? now > oldest : now + 1 < steps.size())
            expected = steps[back ? --now : ++now];
    }

    // Cells still floating are stored as one more layer on top, with those beyond the canvas. Only
    // looks are compared after reading the document back.
    void expectStored()
    {
        PatternDocument document;
        document.frames = {{}};
        document = DrawnState::of(drawing).storedIn(document);
        std::vector<Cells> wanted = expected.layers;
        if (!expected.floating.empty())
            wanted.push_back(expected.spread());
        expectLayers(editorLayersOf(document.frames.first(), document.colors), wanted, true);
    }

    // Takes the wanted layers by value because it changes both lists before comparing them.
    // Comparing to a bool keeps a failure from printing every cell.
    static void expectLayers(const QList<EditorLayer> &layers, std::vector<Cells> wanted, bool byLook)
    {
        std::vector<Cells> found;
        for (const EditorLayer &layer : layers)
            found.push_back(cellsOf(layer));
        for (std::vector<Cells> *list : {&found, &wanted}) {
            std::erase(*list, Cells()); // undo may leave a layer
            for (Cells &cells : *list) {
                for (auto &[at, cell] : cells)
                    cell = byLook ? CellColor(cell.look()) : cell;
            }
        }
        EXPECT_EQ(found == wanted, true);
    }

    void compare()
    {
        expectLayers(drawing.layers(), expected.layers, false);
        const SelectionState &state = selection.state();
        std::set<Place> chosen;
        state.mask.visit([&](int x, int y, bool) { chosen.insert({x, y}); });
        EXPECT_EQ(chosen, expected.chosen);
        EXPECT_EQ(state.region, expected.region);
        // With nothing floating this is an empty rectangle at (0, 0), so the real state must have
        // dropped its place as well.
        EXPECT_EQ(state.floating.area(), QRect(expected.place, expected.size * expected.scale));
        const EditorLayer floating{.pixels = state.floating.placedIn(canvas)};
        EXPECT_EQ(cellsOf(floating) == expected.landing(), true);
        EXPECT_EQ(tools.settings().tool == DrawingTool::adjust && expected.floating.empty(), false);
    }

    Expected expected;
    // Every state that undo and redo can lead to: now is the index of the current one, oldest the
    // first that undo still reaches.
    std::vector<Expected> steps;
    size_t now = 0;
    size_t oldest = 0;
};

} // namespace

TEST_F(SelectionWalk, EveryWayThroughTheStepsLeadsBackToTheSameCells)
{
    // Stops at the first failure, as the two states have parted by then and every later step would
    // fail too.
    for (int step = 0; step < 5000 && !HasFailure(); ++step) {
        const int what = any(32);
        SCOPED_TRACE(QString("step %1: %2").arg(step).arg(what).toStdString());
        // Out of 32 numbers, five undo and three redo, so the walk gets forward on the whole and
        // still often branches off an older step.
        if (what < 8) {
            travel(what < 5);
        } else if (what == 8) {
            drawing.setActiveLayerIndex(any(2));
        } else if (what == 9) {
            expectStored();
        } else {
            if (what < 14)
                chooseCells();
            else if (what < 16)
                chooseColor();
            else if (what == 16)
                chooseOthers(any(2));
            else if (what == 17)
                any(3) ? chooseRegion() : (selection.leaveRegion(), expected.region.reset());
            else if (what < 20)
                draw();
            else if (what == 20)
                stamp();
            else if (what < 24)
                changeChosen(what - 21);
            else if (what < 30)
                transform(what - 24);
            else
                putDown(any(3));
            // Only a real change makes a step; an action without effect must add nothing to undo.
            // With six steps and now at 2, the first three stay, the new one gets index 3 and
            // those to redo are dropped.
            if (expected != steps[now]) {
                steps.resize(++now);
                steps.push_back(expected);
                // Undo reaches back 200 steps: at step 203 the oldest is 3. The maximum keeps it
                // there when the walk goes back and branches off at a lower index, because
                // forgotten steps do not return.
                oldest = std::max(oldest, now < 200 ? 0 : now - 200);
            }
        }
        compare();
    }
}
