/*
 * Drives the editor screen in windows of several sizes and checks what is shown, where it lies and
 * what presses and keys do. The tests of geometry use EditorPage, a bare QML page with a 48 by 48
 * pattern, and read rectangles from its items. The others use TestEditor and find controls by
 * their names. Both reach objects such as ToolBox and EditorPanels through shared, so a test can
 * change a setting directly and then look at the result. Layout and events take time, which is why
 * short waits precede many checks.
 */
#include "api/session/AuthNotifier.h"
#include "api/telemetry/BehaviorLog.h"
#include "canvas/tools/ToolBox.h"
#include "canvas/view/CanvasView.h"
#include "components/motion/Motion.h"
#include "components/navigation/Router.h"
#include "conversion/ConvertedDocument.h"
#include "conversion/engine/ImageConverter.h"
#include "core/settings/Preferences.h"
#include "editor/screen/EditorPanels.h"
#include "editor/support/TestEditor.h"
#include "store/database/Database.h"
#include "support/Await.h"
#include "support/TestView.h"

#include <QFile>
#include <QTest>
#include <gtest/gtest.h>

namespace {

// The Loader stays inactive until pattern is set, so the C++ side can prepare settings and
// database before EditorPage exists. LayerHost has the higher z, so what it shows lies above the
// page.
const QByteArray page = R"(
    import Tessellane.Editor

    Item {
        id: page
        property var pattern
        LayerHost { z: 1 }
        Loader {
            anchors.fill: parent
            active: page.pattern !== undefined
            sourceComponent: EditorPage { document: page.pattern }
        }
    })";

/// A picture of the program as a pattern.
PatternDocument catPattern()
{
    QFile picture(":/assets/images/cat_mascot.webp");
    picture.open(QIODevice::ReadOnly);
    return documentFromConvertResult(convertImageToPattern({picture.readAll(), {48, 48}}), {"Cat", "1", "Layer 1"});
}

/// Of a type that a QML file defines, or of one derived from it.
bool isA(const QObject &object, const QByteArray &type)
{
    // The engine appends a number to the class name, as in PanelCard_QMLTYPE_12, so just the
    // beginning is compared. An instance with properties of its own gets a derived class, hence
    // the walk through the superclasses.
    for (const QMetaObject *kind = object.metaObject(); kind; kind = kind->superClass()) {
        if (QByteArray(kind->className()).startsWith(type + "_QML"))
            return true;
    }
    return false;
}

class EditorPage : public TestView {
public:
    explicit EditorPage(QSize window, const char *toolbarLayout = "sidebar")
        : TestView(page, window)
    {
        // Converted once and shared by the pages, since the tests below build many of them.
        static const PatternDocument pattern = catPattern();
        await(shared<Database>().initialize());
        shared<Motion>().setReduced(true);
        shared<EditorPanels>().setToolbarLayout(toolbarLayout);
        // Activates the Loader, so it has to follow the settings above.
        root()->setProperty("pattern", QVariant::fromValue(pattern));
        wait(50);
    }

    void take(const char *tool)
    {
        shared<ToolBox>().change({{"tool", tool}});
        wait(20);
        picture(); // lays everything out, however busy the machine is
    }

    /// Everything that floats over the canvas now.
    QList<QRectF> panels() const
    {
        QList<QRectF> places;
        for (const QQuickItem *item : root()->findChildren<QQuickItem *>()) {
            // isVisible also takes the parents into account, so a card in a hidden panel is left
            // out. Scene coordinates make cards with different parents comparable.
            if (isA(*item, "PanelCard") && item->isVisible())
                places += item->mapRectToScene(item->boundingRect());
        }
        return places;
    }

    QRectF canvas() const
    {
        const auto *view = root()->findChild<CanvasView *>();
        // The 48 matches the size that catPattern converts to; change both together.
        return {view->origin(), QSizeF(48, 48) * view->cellSide()};
    }
};

} // namespace

TEST(EditorScreen, PanelsLeaveEachOtherAndTheCanvasInPeace)
{
    for (const char *layout : {"sidebar", "dock"}) {
        for (const QSize size :
             {QSize(1280, 800), QSize(900, 560), QSize(620, 490), QSize(400, 400), QSize(270, 360)}) {
            EditorPage editor(size, layout);
            for (const char *tool : {"pen", "gradient"}) {
                for (const bool hasLayers : {false, true}) {
                    editor.shared<EditorPanels>().change({{"layerPanelVisible", hasLayers}});
                    editor.take(tool);
                    // Two layouts, five sizes, two tools and layers on or off make 40 pictures.
                    // The widths differ, so names such as dock-620-gradient-layers don't collide.
                    const QString name =
                        QString("%1-%2-%3%4").arg(layout).arg(size.width()).arg(tool, hasLayers ? "-layers" : "");
                    editor.keepPicture(name);

                    // The canvas goes in last and is therefore taken out first. Each place is
                    // compared with those still in the list, so a pair meets once: three places
                    // give 2 + 1 + 0 comparisons.
                    QList<QRectF> places = editor.panels() += editor.canvas();
                    EXPECT_GE(places.size(), 3);
                    while (!places.isEmpty()) {
                        const QRectF place = places.takeLast();
                        EXPECT_TRUE(QRectF({}, size).contains(place)) << name.toStdString();
                        // Rectangles that merely touch don't intersect for QRectF.
                        for (const QRectF &other : places)
                            EXPECT_FALSE(place.intersects(other))
                                << name.toStdString() << " at " << place.x() << ", " << place.y() << " and "
                                << other.x() << ", " << other.y();
                    }
                }
            }
        }
    }
}

TEST(EditorScreen, TheCanvasStaysWhereItIsWhenTheToolChanges)
{
    for (const char *layout : {"sidebar", "dock"}) {
        for (const QSize size : {QSize(360, 640), QSize(900, 700)}) {
            EditorPage editor(size, layout);
            editor.take("pen");
            // The place with the pen is the measure for the other tools, which must match it in
            // position and in size.
            const QRectF place = editor.canvas();
            for (const char *tool : {"select", "text", "stampShape", "gradient", "eraser"}) {
                editor.take(tool);
                EXPECT_EQ(editor.canvas(), place) << layout << size.width() << tool;
            }
        }
    }
}

TEST(EditorScreen, LayersLieBesideTheCanvasOrInASheet)
{
    for (const bool isWide : {true, false}) {
        TestEditor editor(isWide ? QSize(1000, 600) : QSize(620, 500));
        editor.openNew();
        editor.click("Layers");
        EXPECT_TRUE(editor.control("New layer"));
        // In the wide window the layers stand beside the canvas and no sheet opens. In the narrow
        // one they come in a sheet, and the stored setting of the panel stays off.
        EXPECT_EQ(editor.controlsInLayers().isEmpty(), isWide);
        EXPECT_EQ(editor.shared<Preferences>().flag("editor_layer_panel_visible"), isWide);
    }
}

TEST(EditorScreen, ToolSheetClosesWithTheChoiceOfAnotherTool)
{
    TestEditor editor({620, 500});
    editor.shared<EditorPanels>().setToolbarLayout("dock");
    editor.openNew();
    editor.click("Tools");
    const auto take = [&](const char *tool) { editor.answer(tool); };
    take("Pen"); // which is in hand already
    // Choosing the tool already in hand changes nothing, so the sheet stays open; the eraser is a
    // change and closes it.
    EXPECT_FALSE(editor.controlsInLayers().isEmpty());
    take("Eraser");
    EXPECT_TRUE(editor.controlsInLayers().isEmpty());
    EXPECT_EQ(editor.shared<ToolBox>().settings().tool, DrawingTool::eraser);
}

TEST(EditorScreen, OffersWhatThereIsRoomFor)
{
    const struct {
        QSize window;
        bool canSave;
        bool hasColors;
    } cases[] = {
        {{900, 560}, true, true},
        {{620, 490}, true, false},
        {{400, 400}, true, false},
        {{270, 400}, false, false},
    };
    TestEditor editor({900, 560});
    // Without this the window could refuse the smaller sizes below.
    editor.window().setMinimumSize({});
    editor.openNew();
    // One editor goes through the sizes from large to small, so controls have to vanish while it
    // is open. The colours with their filter are gone at a width of 620, Save at 270.
    for (const auto &[size, canSave, hasColors] : cases) {
        editor.window().resize(size);
        QTest::qWait(50);
        EXPECT_EQ(!editor.controlsNamed("Save").isEmpty(), canSave) << size.width();
        EXPECT_EQ(!editor.controlsNamed("Filter").isEmpty(), hasColors) << size.width();
        for (const char *always : {"Show the whole canvas", "Menu"})
            EXPECT_FALSE(editor.controlsNamed(always).isEmpty()) << always << size.width();
    }
}

TEST(EditorScreen, UndoesWithButtonsAndKeysButNotWhileTheUserWrites)
{
    TestEditor editor({1000, 600});
    editor.openNew();
    const auto key = [&](Qt::Key key, Qt::KeyboardModifiers modifiers) {
        QTest::keyClick(&editor.window(), key, Qt::ControlModifier | modifiers);
    };
    // The button is there only while there is something to undo.
    EXPECT_TRUE(editor.controlsNamed("Undo").isEmpty());
    editor.dot(1, 1);
    editor.click("Undo");
    EXPECT_TRUE(editor.controlsNamed("Undo").isEmpty());
    editor.click("Redo");
    EXPECT_EQ(editor.cell(1, 1), 0xFFFF0000);

    key(Qt::Key_Z, {});
    EXPECT_EQ(editor.cell(1, 1), 0);
    key(Qt::Key_Z, Qt::ShiftModifier);
    EXPECT_EQ(editor.cell(1, 1), 0xFFFF0000);
    key(Qt::Key_Z, {});
    key(Qt::Key_Y, {});
    EXPECT_EQ(editor.cell(1, 1), 0xFFFF0000);

    editor.control("Filter")->forceActiveFocus();
    for (const Qt::Key pressed : {Qt::Key_Tab, Qt::Key_Tab, Qt::Key_R}) // two buttons further a colour is searched
        QTest::keyClick(&editor.window(), pressed);
    EXPECT_EQ(editor.window().activeFocusItem()->property("text"), "r");
    // The same keys now belong to the field with the focus: the letter goes and the cell stays.
    key(Qt::Key_Z, {});
    EXPECT_EQ(editor.window().activeFocusItem()->property("text"), "");
    EXPECT_EQ(editor.cell(1, 1), 0xFFFF0000);

    // Saving still works from inside the field.
    key(Qt::Key_S, {});
    EXPECT_TRUE(editor.shows("Saved"));
}

TEST(EditorScreen, CountsEveryQuickPress)
{
    TestEditor editor({1280, 800});
    editor.openNew();
    editor.shared<ToolBox>().setColor(Qt::red);
    const auto click = [&](QPoint place) {
        QTest::mouseClick(&editor.window(), Qt::LeftButton, {}, place);
        QTest::lastMouseTimestamp -= QTest::mouseDoubleClickInterval - 100; // the next one comes soon
    };
    for (int x = 0; x < 4; ++x)
        click(editor.placeOf({x, 0}));
    EXPECT_EQ(editor.drawing().layers().first().pixels.count(), 4);
    // The place is measured once, so the button must stay there between the presses. Three quick
    // presses take back three of the four cells, which leaves 1.
    const QPoint undo = TestView::centreOf(*editor.control("Undo"));
    for (int press = 0; press < 3; ++press)
        click(undo);
    EXPECT_EQ(editor.drawing().layers().first().pixels.count(), 1);
}

TEST(EditorScreen, PanelsPutAwayComeBackAndKeepTheKeyboardNear)
{
    TestEditor editor({1000, 600});
    editor.openNew();
    const struct {
        const char *setting;
        int place; // among the buttons of the same name, from the left
        const char *wayBack;
    } cases[] = {{"editor_tool_rail_expanded", 0, "Show all tools"}, {"editor_color_panel_visible", 1, "Palette"}};
    // The second round relies on the first having brought its panel back, because the button of
    // the colours is second from the left only while both are there.
    for (const auto &[setting, place, wayBack] : cases) {
        QQuickItem *button = editor.controlsNamed("Collapse").value(place);
        button->forceActiveFocus(Qt::TabFocusReason);
        QTest::keyClick(&editor.window(), Qt::Key_Space);
        QTest::qWait(20);
        EXPECT_FALSE(editor.shared<Preferences>().flag(setting, true)) << setting;
        // The focus has to move to the button that brings the panel back, as the next Space goes
        // to whatever has it.
        EXPECT_EQ(editor.window().activeFocusItem(), editor.control(wayBack));
        QTest::keyClick(&editor.window(), Qt::Key_Space);
        QTest::qWait(20);
        EXPECT_TRUE(editor.shared<Preferences>().flag(setting)) << setting;
        EXPECT_TRUE(editor.window().activeFocusItem()->isVisible()) << setting;
        EXPECT_EQ(editor.controlsNamed("Collapse").size(), 2) << setting;
    }
}

TEST(EditorScreen, NamesItsDocumentInTheTitleOfTheWindow)
{
    TestEditor editor({1000, 600});
    const QString before = editor.window().title();
    // The part after the last dash is the name of the program; a title without a dash is taken
    // whole.
    const QString program = before.section(" – ", -1);
    editor.openNew();
    EXPECT_EQ(editor.window().title(), "Rose (8x8) – " + program);
    editor.openNew({9, 9});
    EXPECT_TRUE(QTest::qWaitFor([&] { return editor.window().title() == "Rose (9x9) – " + program; }));
    editor.shared<Router>().back();
    EXPECT_TRUE(QTest::qWaitFor([&] { return editor.window().title() == "Rose (8x8) – " + program; }));
    editor.shared<Router>().back();
    EXPECT_TRUE(QTest::qWaitFor([&] { return editor.window().title() == before; }));
}

TEST(EditorScreen, TellsTheServerHowLongTheUserDrew)
{
    TestEditor editor({1000, 600});
    editor.server.accounts.add("mei", "secret");
    ASSERT_TRUE(await(editor.shared<AuthNotifier>().login("mei", "secret")));
    editor.openNew();
    editor.editor().leave();
    const auto reports = [&] { return editor.server.requestsTo("/api/user/behavior/batch"); };
    // The entry may not be there at the first flush, so flushing is repeated until a batch reaches
    // the test server.
    EXPECT_TRUE(QTest::qWaitFor([&] {
        await(editor.shared<BehaviorLog>().flush());
        return !reports().isEmpty();
    }));
    const QJsonValue entry = reports().first().json()["logs"][0];
    EXPECT_EQ(entry["action"], "画布创作");
    EXPECT_EQ(entry["target"], "Rose (8x8)");
}
