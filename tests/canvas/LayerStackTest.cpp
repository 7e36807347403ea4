/*
 * Checks how a drawing keeps its layers in order while they are moved, removed, copied, merged and
 * faded, and which one is active afterwards. The fixture opens a drawing of 2 by 1 cells with
 * three layers, and order() turns its state into a text such as "ab*c". The tests change the
 * drawing through its own methods and compare that text, the cells or the undo steps.
 */
#include "canvas/drawing/Drawing.h"
#include "canvas/support/PictureText.h"

#include <gtest/gtest.h>

namespace {

/// Three layers with the ids a, b and c.
class LayerStack : public testing::Test {
protected:
    LayerStack() { open(); }

    // The table test calls this again before each case, so that no case starts from the layers the
    // one before it left behind.
    void open()
    {
        QList<EditorLayer> layers{layerOf("r.", "a"), layerOf("g.", "b"), layerOf("b.", "c")};
        for (int place = 0; place < 3; ++place)
            layers[place].zIndex = place;
        drawing.open({2, 1}, layers);
    }

    /// The ids from the lowest layer to the highest, with a star behind the active one.
    std::string order() const
    {
        std::string ids;
        for (const EditorLayer &layer : drawing.layers()) {
            // The pointer difference is the layer's place in the list, so each call also checks
            // that zIndex runs from 0 without gaps.
            EXPECT_EQ(layer.zIndex, &layer - drawing.layers().data());
            ids += layer.id.toStdString() + (&layer == drawing.activeLayer() ? "*" : "");
        }
        return ids;
    }

    Drawing drawing;
};

} // namespace

// With b active, moveLayer(0, 2) takes a from the bottom to the top; b slides from place 1 to 0
// and keeps its star, hence "b*ca". Places outside 0 to 2 change nothing. If the active layer
// itself goes, the star passes to the one that takes its place, or to the new highest.
TEST_F(LayerStack, TheActiveLayerStaysActive)
{
    const struct {
        int active;
        std::function<void(Drawing &)> change;
        std::string expected;
    } cases[] = {
        {1, [](Drawing &drawing) { drawing.moveLayer(0, 2); }, "b*ca"},
        {1, [](Drawing &drawing) { drawing.moveLayer(2, 0); }, "cab*"},
        {1, [](Drawing &drawing) { drawing.moveLayer(1, 0); }, "b*ac"},
        {1, [](Drawing &drawing) { drawing.moveLayer(0, 3); }, "ab*c"},
        {1, [](Drawing &drawing) { drawing.moveLayer(-1, 0); }, "ab*c"},
        {2, [](Drawing &drawing) { drawing.removeLayer("a"); }, "bc*"},
        {2, [](Drawing &drawing) { drawing.removeLayer("c"); }, "ab*"},
        {0, [](Drawing &drawing) { drawing.removeLayer("a"); }, "b*c"},
        {0, [](Drawing &drawing) { drawing.removeLayer("gone"); }, "a*bc"},
    };
    int number = 0;
    for (const auto &[active, change, expected] : cases) {
        open();
        drawing.setActiveLayerIndex(active);
        change(drawing);
        EXPECT_EQ(order(), expected) << "case " << number++;
    }
}

TEST_F(LayerStack, TheLastLayerStays)
{
    for (const char *id : {"a", "b", "c"})
        drawing.removeLayer(id);
    EXPECT_EQ(order(), "c*");
}

TEST_F(LayerStack, ACopyLiesOnTopOfTheOthers)
{
    drawing.changeActiveLayer([](EditorLayer &layer) { layer.offsetX = 1; });
    drawing.copyLayer("a", "Copy");
    const EditorLayer copy = drawing.layers().last();
    EXPECT_EQ(copy.name, "Copy");
    EXPECT_EQ(textOf(copy, {2, 1}), ".r");
    EXPECT_EQ(drawing.activeLayerIndex(), 0);

    drawing.copyLayer("a", "Another");
    EXPECT_NE(drawing.layers().last().id, copy.id) << "undo finds layers by their id";

    // Layer a is still active and is emptied; the copy must not lose its cells with it.
    drawing.clearLayer();
    EXPECT_EQ(textOf(drawing.layers().last(), {2, 1}), ".r");
}

TEST_F(LayerStack, MergingLaysBeadsOnBeads)
{
    EditorLayer upper = layerOf("b.g", "upper");
    upper.offsetX = 1;
    upper.opacity = 0.5;
    EditorLayer lower = layerOf("rrr", "lower");
    lower.offsetX = -1;
    lower.opacity = 0.4;
    drawing.open({4, 1}, {lower, upper});
    drawing.setActiveLayerIndex(1);
    drawing.mergeLayer("lower"); // there is nothing below it
    // The lower beads lie at -1 to 1, the upper ones at 1 and 3. At 1 the upper bead wins, and the
    // gap at 2 stays empty. The bead at -1 is off the canvas but kept, which the +1 tells.
    drawing.mergeLayer("upper");
    EXPECT_EQ(order(), "lower*");
    EXPECT_EQ(textOf(*drawing.activeLayer(), {4, 1}), "rb.g +1");
    EXPECT_EQ(drawing.activeLayer()->opacity, 0.5);
    drawing.undo();
    EXPECT_EQ(drawing.activeLayer()->id, "upper") << "merging had chosen the other one";
    EXPECT_EQ(drawing.layers(), (QList<EditorLayer>{lower, upper}));

    QString reason;
    QObject::connect(&drawing, &Drawing::changeRefused, [&](const QString &textKey) { reason = textKey; });
    drawing.lockLayer("lower", true);
    drawing.mergeLayer("upper");
    EXPECT_EQ(drawing.layers().size(), 2);
    EXPECT_EQ(reason, "editorMergeLayersHint");

    lower.opacity = 0;
    drawing.open({4, 1}, {lower, upper});
    drawing.mergeLayer("upper");
    EXPECT_EQ(drawing.layers().size(), 2) << "its beads would cover those that are seen";
    EXPECT_EQ(reason, "editorMergeFadedHint");
}

TEST_F(LayerStack, FadingBelongsToTheStepUnderWay)
{
    // The two fades inside the step are taken back together, from 0.3 straight to 1; the one after
    // endStep() is a step of its own.
    drawing.beginStep();
    drawing.fadeLayer(0.7);
    drawing.fadeLayer(0.3);
    drawing.endStep();
    drawing.fadeLayer(0.2);
    drawing.undo();
    EXPECT_EQ(drawing.findLayer("a")->opacity, 0.3);
    drawing.undo();
    EXPECT_EQ(drawing.findLayer("a")->opacity, 1);
    EXPECT_FALSE(drawing.canUndo());
}

TEST_F(LayerStack, UndoLeavesTheChoiceOfTheLayerToTheUser)
{
    drawing.clearLayer();
    drawing.removeLayer("a");
    EXPECT_EQ(order(), "b*c");
    // Place 1 is c here, and place 2 once a is back, so undo must follow the layer and not its
    // number.
    drawing.setActiveLayerIndex(1);
    drawing.undo();
    EXPECT_EQ(order(), "abc*");
    drawing.undo();
    EXPECT_EQ(order(), "abc*");
    EXPECT_EQ(textOf(drawing.layers()[0], {2, 1}), "r.");
}
