#include "api/palettes/SharedPalettes.h"
#include "beads/systems/CustomColorSystems.h"
#include "support/TestProgram.h"

#include <QQmlComponent>
#include <QTest>
#include <gtest/gtest.h>

namespace {

class SavePaletteTest : public testing::Test {
protected:
    void show(int paletteId)
    {
        // Uses the engine of the running program, so the page works with the same shared objects
        // that the tests read. Until the palette is there, the card gets an empty one.
        QQmlComponent component(qmlEngine(&program.window()));
        component.setData(R"(
            import QtQuick
            import Tessellane.Api
            import Tessellane.Palettes

            Column {
                id: column
                property var paletteId
                readonly property var palette: SharedPalettes.palette(paletteId).value
                y: 60; width: parent.width; spacing: 12
                PaletteShareHeaderCard { width: parent.width; palette: column.palette ?? {name: "", colorCount: 0} }
                SavePaletteLocalEntry { width: parent.width; paletteId: column.paletteId }
            })",
                          {});
        QQuickItem *page = program.window().contentItem();
        view.reset(
            component.createWithInitialProperties({{"parent", QVariant::fromValue(page)}, {"paletteId", paletteId}}));
        ASSERT_TRUE(view) << component.errorString().toStdString();
    }

    TestProgram program{{480, 640}};
    // Declared after the program so that it is destroyed first, while the engine it was made with
    // still exists.
    std::unique_ptr<QObject> view;
};

} // namespace

TEST_F(SavePaletteTest, MakesItAColourSystemOfTheUser)
{
    show(1);
    EXPECT_TRUE(program.shows("Autumn wood"));
    const auto save = [&](const QByteArray &name) {
        program.press("Save to my colour systems");
        ASSERT_TRUE(program.shows("Save palette"));
        for (const char letter : name)
            QTest::keyClick(&program.window(), letter);
        program.answer("Save");
        EXPECT_EQ(program.toast(), "Saved to your colour systems");
    };
    // Saved without typing anything, it takes the palette's own name. The blanks around the second
    // name are dropped, and the newer system comes first in the list.
    save("");
    save(" Forest ");

    const QList<CustomColorSystem> systems = program.shared<CustomColorSystems>().systems();
    ASSERT_EQ(systems.size(), 2);
    EXPECT_EQ(systems[0].name, "Forest");
    EXPECT_EQ(systems[1].name, "Autumn wood");
    EXPECT_NE(systems[0].id, systems[1].id);
    EXPECT_EQ(systems[0].description, "For leaves and mushrooms");
    EXPECT_EQ(systems[0].colors, (QList<PixelColor>{{"F1", "#B5482A"}, {"F2", "#E0A030"}, {"F3", "#5B3A1E"}}));
    // The card, the entry and both savings share one loaded palette.
    EXPECT_EQ(program.server.requestsTo("/api/color-group/1").size(), 1);
}

TEST_F(SavePaletteTest, NeedsThePalette)
{
    show(2);
    LoadedValue &palette = *program.shared<SharedPalettes>().palette(2);
    // The failure has to be awaited: while the palette is still loading the button may be missing
    // as well, and the check below would prove nothing.
    ASSERT_TRUE(QTest::qWaitFor([&] { return !palette.failure().isEmpty(); }));
    EXPECT_TRUE(program.controlsNamed("Save to my colour systems").isEmpty());
}
