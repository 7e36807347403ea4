// Draws like somebody in a hurry, and looks whether undoing, saving or opening loses or renames a single bead.

#include "editor/colors/PaletteEdits.h"
#include "editor/document/DrawnState.h"
#include "editor/document/StoredLayers.h"
#include "editor/statistics/SeenColors.h"
#include "editor/support/DrawingInHand.h"
#include "exports/sheet/SheetLegend.h"
#include "patterns/colors/HexColor.h"
#include "patterns/projectfile/ProjectFile.h"

namespace {

// Random steps over one drawing, with the canvas, tools and selection taken from the base class.
// The numbers from any(n) serve as indexes, so they run from 0 to n - 1.
class DrawingWalk : public DrawingInHand {
protected:
    DrawingWalk()
    {
        drawing.setColors(palette);
        drawing.open({20, 14}, {EditorLayer()});
    }

    // Reaches from -4 to 23.9 across and to 17.9 down, so on the first canvas of 20 by 14 some
    // strokes begin or end outside on each side.
    CellPointer anyPlace() { return {0, false, {any(280) / 10.0 - 4, any(220) / 10.0 - 4}}; }
    // Mostly an entry of the palette, otherwise a bare colour without a code: one that two entries
    // share, or one that the palette lacks.
    CellColor anyPaint() { return any(3) ? CellColor(palette[any(4)]) : CellColor(any(2) ? 0xFF00FF00 : 0xFF123456); }

    void draw()
    {
        input.press(anyPlace());
        for (int moves = any(4); moves > 0; --moves)
            input.move(anyPlace());
        // About one stroke in twenty is broken off instead of finished.
        any(20) ? input.release(anyPlace()) : input.cancelMouse();
    }

    void takeTool()
    {
        tools.setPaint(anyPaint());
        tools.changeColorSet({{"indices", QJsonArray{any(3), any(5) - 1}}});
        // The numbers are cast to enum values, so each limit has to fit its enum. A value added at
        // the end is never tried until the limit grows.
        tools.change({{"tool", nameOf(DrawingTool(any(12)))},
                      {"penSize", any(4)},
                      {"shapeFilled", any(2) == 0},
                      {"selectSubtract", any(3) == 0},
                      {"selectMode", nameOf(SelectMode(any(3)))},
                      {"symmetryMode", nameOf(SymmetryMode(any(4)))},
                      {"panMode", nameOf(PanMode(any(2)))},
                      {"bucketMode", nameOf(BucketMode(any(3)))},
                      {"gradientApplyMode", nameOf(GradientApplyMode(any(2)))}});
    }

    void changeLayers()
    {
        const QString layer = drawing.layers()[any(int(drawing.layers().size()))].id;
        const auto direction = any(2) ? Qt::Horizontal : Qt::Vertical;
        // Below five layers the two changes that use this add one, otherwise they remove or merge
        // one. This keeps the walk from piling up layers.
        const bool hasRoom = drawing.layers().size() < 5;
        const std::function<void()> changes[] = {
            [&] { drawing.setActiveLayerIndex(any(int(drawing.layers().size()))); },
            [&] { hasRoom ? drawing.addEmptyLayer("New") : drawing.removeLayer(layer); },
            [&] { hasRoom ? drawing.copyLayer(layer, "Copy") : drawing.mergeLayer(layer); },
            [&] { drawing.moveLayer(any(5), any(5)); },
            [&] { drawing.showLayer(layer, any(4)); },
            [&] { drawing.lockLayer(layer, !any(4)); },
            [&] { any(2) ? drawing.flipLayer(direction) : drawing.flipCanvas(direction); },
            [&] { drawing.rotateLayer(); },
            [&] { drawing.resetLayerOffset(); },
            [&] { drawing.fadeLayer(any(11) / 10.0); },
        };
        // Just the chosen change runs, and the random numbers inside the others are not drawn.
        changes[any(std::size(changes))]();
    }

    void changeSelection()
    {
        // Cutting out is listed twice to double its chance, as it is what makes cells float.
        const std::function<void()> changes[] = {
            [&] { selection.chooseAll(); }, [&] { selection.invert(); }, [&] { selection.clear(); },
            [&] { selection.cutOut(); },    [&] { selection.cutOut(); }, [&] { selection.fill(anyPaint()); },
            [&] { selection.magnify(); },   [&] { selection.turn(); },   [&] { selection.apply(); },
            [&] { selection.putBack(); },   [&] { selection.mirror(); }, [&] { selection.applyToNewLayer("Down"); },
        };
        changes[any(std::size(changes))]();
    }

    void undoAndRedo()
    {
        // Ends a step still under way before the state is noted, since undo and redo move between
        // finished steps.
        drawing.endStep();
        const DrawnState before = DrawnState::of(drawing);
        int steps = 0;
        // Goes back up to three steps, or in a third of the cases as far as 300 allow. The counter
        // holds the steps really undone, so redo runs exactly as often.
        for (const int wanted = any(3) ? any(4) : 300; steps < wanted && drawing.canUndo(); ++steps)
            drawing.undo();
        // Sometimes stays in the past, so that the next change is made with steps still waiting to
        // be redone.
        if (any(4) == 0)
            return;
        while (steps-- > 0)
            drawing.redo();
        EXPECT_TRUE(DrawnState::of(drawing) == before);
    }

    /// The beads that one sees, in the words of the editor and of the sheet that one prints.
    std::string beadsOf(const QList<EditorLayer> &layers, const QList<PixelColor> &colors) const
    {
        QStringList beads;
        // Colours without a code are named by their hex value. Sorting makes two lists equal
        // whatever order the layers were counted in.
        for (const SeenColor &bead : seenColors(layers, drawing.size(), colors))
            beads += QString("%1 %2").arg(bead.code.isEmpty() ? hexOf(bead.color) : bead.code).arg(bead.count);
        beads.sort();
        return beads.join(", ").toStdString();
    }
    static std::string beadsOf(const PatternDocument &document)
    {
        QStringList beads;
        const auto source = exportSourceOf(document);
        // A document without a source for the sheet yields no beads, which equals the empty text
        // for an empty canvas.
        for (const SheetLegendEntry &bead : source ? buildSheetLegend(*source).entries : QList<SheetLegendEntry>())
            beads += QString("%1 %2").arg(bead.code).arg(bead.count);
        beads.sort();
        return beads.join(", ").toStdString();
    }

    void saveAndOpen()
    {
        const DrawnState drawn = DrawnState::of(drawing);
        // Floating cells belong to no layer, yet a save has to keep them. They are counted here as
        // one more layer on top.
        QList<EditorLayer> seen = drawn.layers;
        if (selection.isFloating()) {
            seen += EditorLayer{.pixels = drawn.floating.placedIn(drawing.area())};
            seen.last().zIndex = 9;
        }
        PatternDocument document{.id = "1", .frames = {{.id = "2"}}};
        // Takes the way through the format of a project file and back, so a code lost in either
        // direction shows in the comparison.
        document = decodeProjectFile(encodeProjectFile(drawn.storedIn(document)));
        const QList<EditorLayer> opened = editorLayersOf(document.frames.first(), document.colors);
        const std::string beads = beadsOf(seen, drawn.colors);
        EXPECT_EQ(beadsOf(opened, document.colors), beads);
        EXPECT_EQ(beadsOf(document), beads);
        // Now and then the walk goes on with the opened document, so errors that add up over
        // several saves can show.
        if (any(12) == 0) {
            QList<PixelColor> colors = document.colors; // a file has only those that are in use
            // The whole palette is put back, because later steps go on painting with its entries.
            for (const PixelColor &entry : palette)
                colors = withColor(colors, entry);
            drawing.setColors(colors);
            drawing.open({document.width, document.height}, opened);
        }
    }

    // A2 and A3 look the same on purpose: a mix-up between them changes no colour and is seen only
    // by comparing codes.
    const QList<PixelColor> palette{{"A1", "#FF0000"}, {"A2", "#00FF00"}, {"A3", "#00FF00"}, {"B1", "#0000FF"}};
};

} // namespace

TEST_F(DrawingWalk, LosesAndRenamesNoBead)
{
    // Stops at the first failure, whose trace then names the step and the kind of change.
    for (int step = 0; step < 5000 && !HasFailure(); ++step) {
        // The ranges are weights out of 40: 14 for drawing, 5 for tools, 7 for layers, 6 for the
        // selection, 4 for undo, 1 for a new size and 3 for saving.
        const int what = any(40);
        SCOPED_TRACE(QString("step %1: %2").arg(step).arg(what).toStdString());
        if (what < 14)
            draw();
        else if (what < 19)
            takeTool();
        else if (what < 26)
            changeLayers();
        else if (what < 32)
            changeSelection();
        else if (what < 36)
            undoAndRedo();
        else if (what == 36)
            drawing.resize({1 + any(24), 1 + any(18)});
        else
            saveAndOpen();
        EXPECT_FALSE(drawing.drawableArea().isEmpty());
    }
}
