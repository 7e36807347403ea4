/*
 * Tries the canvas settings in an open editor, from the first click to what is stored. Choices
 * about the display show at once but are kept only after Apply; closing the panel takes them back.
 * The tests read the shared display for what shows now, and build a second one from the same
 * preferences for what a restart would find.
 */
#include "canvas/display/CanvasDisplay.h"
#include "canvas/tools/ToolBox.h"
#include "components/navigation/Router.h"
#include "core/settings/Preferences.h"
#include "editor/screen/EditorPanels.h"
#include "editor/support/TestEditor.h"

#include <QAccessible>
#include <QTest>
#include <gtest/gtest.h>

namespace {

class SettingsPanel : public TestEditor {
public:
    // The dot lies outside a canvas of 16×16, so the tests can see what becomes of it when the
    // size shrinks. It also leaves the drawing with an unsaved change.
    SettingsPanel()
        : TestEditor({1000, 700})
    {
        openNew({20, 20});
        dot(18, 18);
        open();
    }

    void open()
    {
        click("Canvas settings");
        QTest::qWait(50);
    }
    void choose(const QString &name)
    {
        answer(name);
        QTest::qWait(50);
    }

    CanvasDisplay &display = shared<CanvasDisplay>();
};

} // namespace

TEST(CanvasSettings, ShowAtOnceWhatIsChosenAndGoBackWithoutConsent)
{
    SettingsPanel panel;
    const CanvasDisplaySettings before = panel.display.settings();
    // Grid is switched off here, and the control for section lines goes with it.
    for (const char *choice : {"Checkerboard background", "Colour codes in cells", "Grid", "16×16", "At the bottom"})
        panel.choose(choice);
    EXPECT_FALSE(panel.display.settings().showGrid);
    EXPECT_TRUE(panel.display.settings().showColorCodes);
    EXPECT_TRUE(panel.controlsNamed("Section lines").isEmpty());
    panel.closeLayers();
    EXPECT_EQ(panel.display.settings(), before);
    // A new display reads the preferences afresh, which shows that the preview never got that far.
    EXPECT_EQ(CanvasDisplay(panel.shared<Preferences>()).settings(), before);
    EXPECT_EQ(panel.drawing().size(), QSize(20, 20));
    EXPECT_EQ(panel.shared<EditorPanels>().toolbarLayout(), "sidebar");
}

TEST(CanvasSettings, StayOnceConfirmed)
{
    SettingsPanel panel;
    // Apply has to come last, since it confirms the choices before it.
    for (const char *choice : {"Checkerboard background", "Section lines", "16×16", "At the bottom", "Apply"})
        panel.choose(choice);
    EXPECT_EQ(panel.drawing().size(), QSize(16, 16));
    EXPECT_EQ(panel.cell(18, 18), 0xFFFF0000); // and is there again on a larger canvas
    EXPECT_EQ(panel.shared<EditorPanels>().toolbarLayout(), "dock");
    const CanvasDisplaySettings restarted = CanvasDisplay(panel.shared<Preferences>()).settings();
    EXPECT_EQ(restarted, panel.display.settings());
    EXPECT_FALSE(restarted.checkerboardBackground);
    EXPECT_TRUE(restarted.showSectionGrid);
}

TEST(CanvasSettings, ANewSizeIsSavedLikeAnythingDrawn)
{
    SettingsPanel panel;
    panel.closeLayers();
    // Saves the dot first, so that the new size is the one change left for the second save.
    panel.editor().save();
    EXPECT_TRUE(panel.shows("Saved"));
    panel.open();
    panel.choose("32×32");
    panel.choose("Apply");
    panel.editor().save();
    EXPECT_TRUE(QTest::qWaitFor([&] { return panel.onlyStored().width == 32; }));
}

TEST(CanvasSettings, GoWithTheEditor)
{
    const std::function<void(Router &)> ways[] = {
        [](Router &router) {
            // The first step leads from the about page back to the editor, the second leaves the
            // editor.
            router.back();
            router.back();
        },
        [](Router &router) {
            // Another document takes the place of this one without a step back.
            router.push("editorDocument", {{"docId", "other"}});
        },
    };
    for (const auto &leave : ways) {
        SettingsPanel panel;
        auto &router = panel.shared<Router>();
        panel.drawing().undo(); // or it would ask
        router.push("about"); // they make room for it
        QTest::qWait(50);
        leave(router);
        QTest::qWait(50);
        EXPECT_FALSE(panel.words().contains("Canvas settings"));
    }
}

TEST(CanvasSettings, TellWhyASizeIsImpossible)
{
    SettingsPanel panel;
    QTest::keyClick(&panel.window(), Qt::Key_Tab);
    QQuickItem *width = panel.window().activeFocusItem();
    ASSERT_EQ(width->property("label"), "Width");
    QTest::qWait(20); // until what is there is selected
    // Replaces the selected 20, so that the width is 0. Added to the end it would make 200.
    QTest::keyClick(&panel.window(), Qt::Key_0);
    panel.choose("Apply");
    EXPECT_NE(width->property("errorText").toString(), "");
    EXPECT_EQ(panel.drawing().size(), QSize(20, 20));
    // The panel must stay open, so that the error can be seen and put right.
    EXPECT_FALSE(panel.controlsInLayers().isEmpty());

    // What somebody speaks comes past the filter.
    QAccessible::queryAccessibleInterface(width)->setText(QAccessible::Value, "twenty");
    // A text that isn't a number must be refused as well, and the size stays.
    panel.choose("Apply");
    EXPECT_EQ(panel.drawing().size(), QSize(20, 20));
}
