/*
 * Works the panel of layers as a user does, by mouse and keyboard, and compares the result with
 * the layers of the Drawing behind it. The fixture loads the panel into a small page and opens
 * three layers. Its order() writes the state of the layers as one line of text, so a single
 * comparison covers sequence, active layer, lock, visibility and opacity. The rows stand in the
 * order of the layers, the first at the top. Helpers find the controls by their texts, within one
 * row where each row has its own.
 */
#include "canvas/drawing/Drawing.h"
#include "components/motion/Motion.h"
#include "support/TestView.h"

#include <gtest/gtest.h>

namespace {

// The panel sits in a Loader so that tests can unload, rebuild or hide it while the drawing stays.
// With the button below the list, the Loader is only as high as its content, up to the height of
// the page.
const QByteArray page = R"(
    import Tessellane.Canvas
    import Tessellane.Editor

    Rectangle {
        id: page

        property bool buttonBelowList: false

        color: AppColors.cardBackground
        LayerHost { z: 1 }
        Drawing { id: canvas; objectName: "drawing" }
        Loader {
            objectName: "place"
            width: parent.width
            height: page.buttonBelowList ? Math.min(implicitHeight, parent.height) : parent.height
            sourceComponent: LayersPanel { drawing: canvas; buttonBelowList: page.buttonBelowList }
        }
    })";

constexpr QRgb red = 0xFFFF0000;

/// Three layers, of which only the second is painted.
class LayersPanel : public testing::Test {
protected:
    LayersPanel()
    {
        // Rows that are still gliding would be clicked or measured in the wrong place.
        view.shared<Motion>().setReduced(true);
        open({"Sky", "Tree", "Bird"});
    }

    // Needs at least two names, as the second layer gets a red cell. The name is also the id, by
    // which the tests address a layer.
    void open(const QStringList &names)
    {
        QList<EditorLayer> layers;
        for (const QString &name : names) {
            EditorLayer layer;
            layer.id = layer.name = name;
            layers += layer;
        }
        layers[1].pixels.set(0, 0, red);
        drawing.open({4, 4}, layers);
    }

    /// L1 to L30.
    void openThirty()
    {
        QStringList names;
        for (int number = 1; number <= 30; ++number)
            names += QString("L%1").arg(number);
        open(names);
    }

    /// From the lowest to the highest, the active one with a star.
    QString order() const
    {
        QStringList names;
        // The active layer is told by its address, so the loop must go over references and not
        // copies.
        for (const EditorLayer &layer : drawing.layers())
            names += layer.name + (&layer == drawing.activeLayer() ? "*" : "") + (layer.isLocked ? "(locked)" : "")
                + (layer.isVisible ? "" : "(hidden)")
                + (layer.opacity < 1 ? QString("(%1%)").arg(std::lround(layer.opacity * 100)) : "");
        return names.join(' ');
    }
    /// What comes from a menu or a dialog takes a moment.
    void expectSoon(const QString &expected)
    {
        // The answer of the wait is not needed: the comparison that follows fails with both texts
        // if the time ran out.
        view.waitUntil([&] { return order() == expected; }, 1000);
        EXPECT_EQ(order(), expected);
    }

    /// A button in the row of a layer.
    QQuickItem *button(const QString &layer, const QString &text)
    {
        // Looks only below the row's own button, since the same texts stand in the other rows. The
        // text follows the state: Hide the layer becomes Show the layer after a click.
        for (auto *item : view.button(layer)->findChildren<QQuickItem *>()) {
            if (item->property("text") == text)
                return item;
        }
        return nullptr;
    }
    QQuickItem *opacity() const
    {
        // The list needs a name of its own, because the iterator found in it must not outlive it.
        // A slider has to be on the page.
        const auto items = view.root()->findChildren<QQuickItem *>();
        return *std::ranges::find_if(items, [](const QQuickItem *item) { return item->inherits("QQuickSlider"); });
    }
    QQuickItem *handle(const QString &layer) { return button(layer, "Drag to change the order"); }

    void choose(const QString &layer, const QString &action)
    {
        view.click(*button(layer, "Menu"));
        // The entry is looked for in the whole view, not in the row, once the row's button has
        // opened the menu.
        view.click(*view.button(action));
    }

    // Leaves the mouse button down, so a test can look at the state in between and has to call
    // release itself. The stop halfway makes the drag begin before the target is reached.
    void drag(const QString &layer, QPoint to)
    {
        const QPoint from = view.centreOf(*handle(layer));
        view.press(from);
        view.move((from + to) / 2);
        view.move(to);
    }

    // Declared before drawing, which refers to an object inside this view.
    TestView view{page, {240, 300}};
    Drawing &drawing = *view.root()->findChild<Drawing *>("drawing");
};

} // namespace

TEST_F(LayersPanel, ARowActsOnItsLayer)
{
    view.click(*view.button("Tree"));
    expectSoon("Sky Tree* Bird");

    // Bird is not the active layer; its buttons must act on it without making it so.
    view.click(*button("Bird", "Hide the layer"));
    EXPECT_FALSE(drawing.layers()[2].isVisible);
    EXPECT_TRUE(drawing.layers()[0].isVisible);
    view.click(*button("Bird", "Show the layer"));
    EXPECT_TRUE(drawing.layers()[2].isVisible);

    choose("Sky", "Copy");
    expectSoon("Sky Tree* Bird Sky copy");
    view.click(*view.button("New layer"));
    // Copies and new layers go to the end. With four layers there, the new one is called Layer 5.
    expectSoon("Sky Tree* Bird Sky copy Layer 5");
}

TEST_F(LayersPanel, TellsALayerThatIsFadedAwayFromOneThatIsSeen)
{
    drawing.fadeLayer(0);
    EXPECT_TRUE(view.waitUntil([&] { return button("Sky", "0%")->isVisible(); }));
    // The text exists in every row and is merely hidden, so visibility is asked and not whether
    // the item is found.
    EXPECT_FALSE(button("Tree", "0%")->isVisible());
}

TEST_F(LayersPanel, MayGetHigherWhileItLosesLayers)
{
    view.root()->setProperty("buttonBelowList", true);
    openThirty();
    drawing.setActiveLayerIndex(29);
    // Loading the panel anew makes it open at the active layer, L30, far down the list.
    view.find("place")->setProperty("active", false);
    view.find("place")->setProperty("active", true);
    EXPECT_TRUE(view.root()->contains(view.centreOf(*view.button("L30"))));
    // Takes away L30 down to L4, so three layers remain in a list that was scrolled for thirty.
    for (int number = 30; number > 3; --number)
        drawing.removeLayer(QString("L%1").arg(number));
    view.root()->setHeight(350);
    view.picture();
    const QQuickItem *place = view.find("place");
    // The page is now higher than three rows need, so the panel must have exactly the height of
    // its content.
    EXPECT_EQ(place->height(), place->implicitHeight());
}

TEST_F(LayersPanel, EachChangeIsOneStepBack)
{
    const std::pair<std::function<void()>, QString> cases[] = {
        {[&] { choose("Tree", "Delete"); }, "Sky* Bird"},
        {[&] { choose("Tree", "Copy"); }, "Sky* Tree Bird Tree copy"},
        {[&] { choose("Bird", "Merge into “Tree”"); }, "Sky* Tree"},
        {[&] { choose("Tree", "Lock"); }, "Sky* Tree(locked) Bird"},
        {[&] { view.click(*button("Tree", "Hide the layer")); }, "Sky* Tree(hidden) Bird"},
        {[&] { view.click(*view.button("New layer")); }, "Sky* Tree Bird Layer 4"},
        {[&] {
             handle("Sky")->forceActiveFocus();
             // Down leads towards the end of the layers, so Sky goes from the first place to the
             // second.
             view.pressKey(Qt::Key_Down);
         },
         "Tree Sky* Bird"},
        {[&] { view.click(*opacity()); }, "Sky*(50%) Tree Bird"},
        {[&] {
             opacity()->forceActiveFocus();
             view.pressKey(Qt::Key_Left);
         },
         "Sky*(95%) Tree Bird"},
    };
    for (const auto &[change, expected] : cases) {
        change();
        expectSoon(expected);
        drawing.undo();
        expectSoon("Sky* Tree Bird");
        // Nothing may be left to undo after one step; a change recorded in two parts would fail
        // here.
        EXPECT_FALSE(drawing.canUndo()) << expected.toStdString();
        drawing.redo();
        expectSoon(expected);
        // Each case starts from the same three layers, so the redone change has to go again.
        drawing.undo();
    }
}

TEST_F(LayersPanel, MergesALayerWithWhatWasCutOutOfIt)
{
    constexpr QRgb blue = 0xFF0000FF;
    drawing.changeLayer("Bird", [](EditorLayer &layer) { layer.pixels.set(0, 0, blue); });
    drawing.setActiveLayerIndex(1);
    drawing.selection().chooseAll();
    // The red cell of Tree is now held by the selection, while Bird has a blue one at the same
    // place.
    drawing.selection().cutOut();
    choose("Bird", "Merge into “Tree”");
    expectSoon("Sky Tree*");
    drawing.selection().putBack();
    // Bird lay above Tree, so its blue has to stay on top when the red cell is put back.
    EXPECT_EQ(drawing.activeLayer()->pixels.at(0, 0).look(), blue);
}

TEST_F(LayersPanel, ALockedLayerIsUnlockedInItsRow)
{
    drawing.lockLayer("Tree", true);
    view.click(*button("Tree", "Unlock"));
    expectSoon("Sky* Tree Bird");
}

TEST_F(LayersPanel, ANameIsWrittenInItsPlace)
{
    // The keys may be sent only once the field has the focus. Typing x replaces the whole name, as
    // the result x and not Treex shows.
    const auto write = [&](Qt::Key end) {
        EXPECT_TRUE(
            view.waitUntil([&] { return view.root()->window()->activeFocusItem()->inherits("QQuickTextInput"); }));
        view.pressKey(Qt::Key_X);
        view.pressKey(end);
    };
    choose("Tree", "Rename");
    write(Qt::Key_Escape);
    EXPECT_EQ(order(), "Sky* Tree Bird");
    choose("Tree", "Rename");
    write(Qt::Key_Return);
    EXPECT_EQ(order(), "Sky* x Bird");
    choose("x", "Rename");
    // Deletes the x just typed, so the field is empty when the click on Bird ends the writing. The
    // old name stays.
    write(Qt::Key_Backspace);
    view.click(*view.button("Bird"));
    EXPECT_EQ(order(), "Sky x Bird*") << "a layer always has a name";
}

// As in a window that gets small.
TEST_F(LayersPanel, MayGoWhileALayerIsRenamed)
{
    choose("Tree", "Rename");
    EXPECT_TRUE(view.waitUntil([&] { return view.root()->window()->activeFocusItem()->inherits("QQuickTextInput"); }));
    view.pressKey(Qt::Key_X);
    // Hiding the panel ends the renaming and keeps what was typed. The Y comes too late and must
    // not be added.
    view.find("place")->setVisible(false);
    view.wait(20);
    view.pressKey(Qt::Key_Y);
    expectSoon("Sky* x Bird");
}

TEST_F(LayersPanel, DraggingTheThumbnailMovesALayer)
{
    drag("Sky", view.centreOf(*handle("Bird")));
    EXPECT_EQ(order(), "Sky* Tree Bird") << "it has not been dropped yet";
    // The handle has moved along with the drag, so this drops the layer where it is shown now.
    view.release(view.centreOf(*handle("Sky")));
    EXPECT_EQ(order(), "Tree Bird Sky*");

    // Goes far above the top of the list, which counts as the first place.
    drag("Bird", view.centreOf(*handle("Tree")) - QPoint(0, 200));
    view.release({20, 0});
    EXPECT_EQ(order(), "Bird Tree Sky*") << "moving a layer does not make it the active one";

    // Without a drag, a press on the handle is a click and makes the layer the active one.
    view.click(*handle("Bird"));
    EXPECT_EQ(order(), "Bird* Tree Sky");
}

TEST_F(LayersPanel, ALayerCanBeDraggedToTheEndOfALongList)
{
    openThirty();
    // Thirty rows do not fit into a height of 300. Holding the layer near the lower edge has to
    // scroll the list on its own.
    drag("L1", {30, 290});
    const QQuickItem *list = view.button("L1")->property("view").value<QQuickItem *>();
    EXPECT_TRUE(view.waitUntil([&] { return list->property("atYEnd").toBool(); }));
    view.release({30, 290});
    EXPECT_EQ(drawing.layers().last().name, "L1");
    // L1 was active before, and it still is at its new place.
    EXPECT_EQ(drawing.activeLayerIndex(), 29);
}

TEST_F(LayersPanel, TheKeyboardLeadsThroughTheRowsAndMovesLayers)
{
    view.button("Sky")->forceActiveFocus();
    view.pressKey(Qt::Key_Down);
    view.pressKey(Qt::Key_Return);
    EXPECT_EQ(order(), "Sky Tree* Bird");

    handle("Tree")->forceActiveFocus();
    // Up brings Tree to the first place, and two times Down brings it to the last. If the handle
    // lost the focus after a move, the later keys would do nothing.
    for (const Qt::Key key : {Qt::Key_Up, Qt::Key_Down, Qt::Key_Down}) {
        view.pressKey(key);
        view.picture(); // the list lays out its rows
    }
    EXPECT_EQ(order(), "Sky Bird Tree*") << "the moved layer keeps the keyboard";
}

TEST_F(LayersPanel, ShowsANewLayer)
{
    openThirty();
    view.click(*view.button("New layer"));
    // The new row is the last of 31, so the list must have scrolled for its centre to lie on the
    // page.
    EXPECT_TRUE(view.root()->contains(view.centreOf(*view.button("Layer 31"))));
}

TEST_F(LayersPanel, OpensAtTheActiveLayer)
{
    openThirty();
    // The index counts from 0 and the names from 1, so this is L21.
    drawing.setActiveLayerIndex(20);
    // Switching active builds the panel anew, while visible only hides and shows the same one;
    // both must end at the active layer.
    for (const char *property : {"active", "visible"}) {
        view.find("place")->setProperty(property, false);
        view.wait(50);
        view.find("place")->setProperty(property, true);
        EXPECT_TRUE(view.root()->contains(view.centreOf(*view.button("L21")))) << property;
    }
}
