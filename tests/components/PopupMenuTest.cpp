/*
 * Opens menus from small QML pages and checks where they lie, how keys and clicks move through
 * them and which value comes back. In all but the last test, show() or a click hands entries and a
 * callback to Layers.open; the callback changes a property of the page, which the test polls.
 * Those tests reduce motion before they open a menu, and short waits let the layout settle before
 * positions are read.
 */
#include "components/metrics/Metrics.h"
#include "components/motion/Motion.h"
#include "support/TestView.h"

#include <QQuickItem>
#include <QTest>
#include <gtest/gtest.h>

// The button sits in the lower right corner, so a menu has to be shifted to stay within the
// window. String() turns an answer without a value into "undefined", which tells a closed menu
// from one that has not answered and leaves "nothing yet".
static const char *page = R"(
    Item {
        id: page
        property string chosen: "nothing yet"
        LayerHost {}
        Item { id: button; x: parent.width - 40; y: parent.height - 40; width: 40; height: 40 }
        function show() {
            const entries = [
                {value: "grid", icon: "grid_view", label: "Grid", checked: true},
                {value: "language", icon: "translate", label: "Language", valueText: "Bahasa Indonesia"},
                {divider: true},
                {value: "delete", icon: "delete", label: "Delete it with everything in it", destructive: true}
            ]
            Layers.open("Tessellane.Components/PopupMenu", {parent: button, entries}, value => chosen = String(value))
        }
        function leave() { button.visible = false }
    })";

TEST(PopupMenu, LiesWithinTheWindowAndAnswersToTheKeyboard)
{
    TestView view(page);
    view.shared<Motion>().setReduced(true);
    const auto chosen = [&](const QString &value) {
        return view.waitUntil([&] { return view.root()->property("chosen") == value; }, 1000);
    };

    QMetaObject::invokeMethod(view.root(), "show");
    view.wait(50);
    view.keepPicture("menu");
    const QQuickItem *last = view.button("Delete it with everything in it");
    const QRectF row = last->mapRectToScene({0, 0, last->width(), last->height()});
    // The row must keep 8 pixels from the edges of the window: 8 + 384 + 8 = 400 and 8 + 284 + 8 =
    // 300.
    EXPECT_TRUE(QRectF(8, 8, 384, 284).contains(row));

    // A menu opened by a call starts without a current entry: the first Down goes to Grid, the
    // second to Language.
    view.pressKey(Qt::Key_Down);
    view.pressKey(Qt::Key_Down);
    view.pressKey(Qt::Key_Return);
    EXPECT_TRUE(chosen("language"));

    QMetaObject::invokeMethod(view.root(), "show");
    // With no current entry, Up begins at the end of the list, with the delete entry.
    view.pressKey(Qt::Key_Up);
    view.pressKey(Qt::Key_Space);
    EXPECT_TRUE(chosen("delete"));

    QMetaObject::invokeMethod(view.root(), "show");
    view.wait(50);
    // Hiding the parent closes the menu without a choice, so the callback gets undefined.
    QMetaObject::invokeMethod(view.root(), "leave");
    EXPECT_TRUE(chosen("undefined")) << "a menu does not outlive its button";
}

TEST(PopupMenu, OpensTheEntriesOfAGroupBelowIt)
{
    TestView view(R"(
        Item {
            id: page
            property string chosen
            LayerHost {}
            function show() {
                const entries = [{label: "Save", value: "save"},
                                 {label: "Export", entries: [{label: "Picture", value: "png"}]}]
                Layers.open("Tessellane.Components/PopupMenu", {parent: page, entries}, value => chosen = value)
            }
        })");
    view.shared<Motion>().setReduced(true);
    QMetaObject::invokeMethod(view.root(), "show");
    QQuickItem *group = view.button("Export");
    // Taken while the group is closed. Opening must make the item around the entries higher, and
    // closing must bring back exactly this height.
    const double height = group->parentItem()->height();
    view.click(*group);
    EXPECT_TRUE(view.waitUntil([&] { return group->parentItem()->height() > height; }));
    view.keepPicture("group");
    view.click(*group);
    EXPECT_TRUE(view.waitUntil([&] { return group->parentItem()->height() == height; }));
    // The second click has closed the group, so it is opened once more to reach Picture.
    view.click(*group);
    view.click(*view.button("Picture"));
    EXPECT_TRUE(view.waitUntil([&] { return view.root()->property("chosen") == "png"; }));
}

TEST(PopupMenu, BeginsWithItsFirstEntryForTheKeyboard)
{
    TestView view(R"(
        Item {
            id: page
            property string chosen
            LayerHost {}
            BareButton {
                id: button
                objectName: "button"
                text: "More"
                width: 40; height: 40
                Keys.onMenuPressed: clicked()
                onClicked: {
                    const entries = ["one", "two", "three"].map(value => ({value, label: value}))
                    Layers.open("Tessellane.Components/PopupMenu", {parent: button, entries}, value => page.chosen = value)
                }
            }
        })");
    view.shared<Motion>().setReduced(true);
    // Keys go to the item with the focus, so the button needs it now and must have it back after
    // each menu for the next case to open one.
    view.find("button")->forceActiveFocus(Qt::TabFocusReason);
    // A case with a modifier opens the menu by Shift+F10, the others by Return. The first entry is
    // current from the start: Return alone gives "one", and Up twice goes round from "one" to
    // "three" and on to "two".
    const struct {
        Qt::KeyboardModifiers modifiers;
        QList<Qt::Key> keys;
        const char *chosen;
    } cases[] = {
        {{}, {Qt::Key_Return}, "one"},
        {{}, {Qt::Key_End, Qt::Key_Return}, "three"},
        {{}, {Qt::Key_Up, Qt::Key_Up, Qt::Key_Return}, "two"},
        {{}, {Qt::Key_End, Qt::Key_Home, Qt::Key_Return}, "one"},
        {Qt::ShiftModifier, {Qt::Key_Down, Qt::Key_Return}, "two"},
    };
    for (const auto &[modifiers, keys, chosen] : cases) {
        // Without this, an equal answer from an earlier case could pass for the new one.
        view.root()->setProperty("chosen", "");
        QTest::keyClick(view.root()->window(), modifiers ? Qt::Key_F10 : Qt::Key_Return, modifiers);
        view.wait(20);
        for (const Qt::Key key : keys)
            view.pressKey(key);
        EXPECT_TRUE(view.waitUntil([&, value = chosen] { return view.root()->property("chosen") == value; }, 1000))
            << chosen;
        // Lets the menu finish closing before the next case sends its key to the button.
        view.wait(20);
    }
}

TEST(ActionMenu, LiesAtItsButtonAndAtTheLowerEdgeOfANarrowWindow)
{
    for (const int width : {360, 800}) {
        TestView view(R"(
            Item {
                id: page
                property string chosen
                LayerHost {}
                Item { id: button; x: 100; y: 50; width: 40; height: 40 }
                function show() {
                    const entries = [{label: "Rename", value: "rename"}, {label: "Delete", value: "delete"}]
                    Layers.open("Tessellane.Components/ActionMenu", {parent: button, y: 40, title: "Cat", entries},
                                value => chosen = value)
                }
            })",
                      {width, 600});
        // Metrics is given the window's size by hand, before the menu opens and lays itself out.
        view.shared<Metrics>().setSize(QSizeF(width, 600));
        view.shared<Motion>().setReduced(true);
        QMetaObject::invokeMethod(view.root(), "show");
        QQuickItem *entry = view.button("Rename");
        view.wait(50);
        view.keepPicture(QString("actions%1").arg(width));
        const QRectF row = entry->mapRectToScene({0, 0, entry->width(), entry->height()});
        // In the narrow window the row takes more than 320 of the 360 pixels and begins below y
        // 400, with the top of Cancel above 600 - 46 = 554. In the wide one it is narrower than
        // 290 and begins above y 200, near the button, which ends at y 90.
        if (width == 360) {
            EXPECT_GT(row.width(), 320);
            EXPECT_GT(row.top(), 400);
            EXPECT_LT(view.button("Cancel")->mapToScene({}).y(), 600 - 46);
        } else {
            EXPECT_LT(row.width(), 290);
            EXPECT_LT(row.top(), 200);
        }
        view.click(*entry);
        EXPECT_TRUE(view.waitUntil([&] { return view.root()->property("chosen") == "rename"; }));
    }
}

TEST(ActionMenu, KeepsCancelInSightBelowManyEntries)
{
    TestView view(R"(
        Item {
            property bool isOpen: false
            LayerHost {}
            Item { id: button }
            function show() {
                const entries = Array.from({length: 20}, (_, number) => ({label: "Way " + number, value: number}))
                isOpen = true
                Layers.open("Tessellane.Components/ActionMenu", {parent: button, entries}, () => isOpen = false)
            }
        })",
                  {360, 600});
    view.shared<Metrics>().setSize({360, 600});
    view.shared<Motion>().setReduced(true);
    QMetaObject::invokeMethod(view.root(), "show");
    view.button("Way 0")->forceActiveFocus(Qt::TabFocusReason);
    const QQuickItem *cancel = view.button("Cancel");
    view.wait(50);
    EXPECT_LE(cancel->mapToScene({0, cancel->height()}).y(), 600);

    view.pressKey(Qt::Key_Up); // from the first entry to the last thing
    EXPECT_TRUE(cancel->hasActiveFocus());
    // The entries run from 0 to 19, so Up from Cancel leads back to "Way 19".
    view.pressKey(Qt::Key_Up);
    EXPECT_TRUE(view.button("Way 19")->hasActiveFocus());
    view.click(*cancel);
    EXPECT_TRUE(view.waitUntil([&] { return !view.root()->property("isOpen").toBool(); }));
}

// Somebody signs out elsewhere, for one, and the toolkit can crash when entries go while a menu finds its size.
TEST(PopupMenu, KeepsItsEntriesWhileTheUserReadsThem)
{
    // Here the menu is declared in the page with its entries bound to isMine, so they can change
    // while it is open; with Layers.open above they are handed over once.
    TestView view(R"(
        Item {
            id: root
            property bool isMine: false
            LayerHost {}
            PopupMenu {
                id: menu
                parent: root
                entries: root.isMine ? [{label: "Edit"}, {label: "Delete"}] : [{label: "Report"}]
            }
            function ask() { menu.open() }
        })");
    QMetaObject::invokeMethod(view.root(), "ask");
    view.button("Report");
    // The binding now yields Edit and Delete, but the open menu has to keep Report, which the
    // click below still needs.
    view.root()->setProperty("isMine", true);
    view.wait(50);
    view.click(*view.button("Report"));
    view.waitUntilGone("Report");
}
