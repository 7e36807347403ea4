/*
 * Opens the sheet for choosing a colour system in a real window, clicks its buttons by their texts
 * and checks the answer. The sheet is a coroutine that runs beside the test and sets a flag when
 * it has answered, so a test can click while it is open. The brands come from a test folder, the
 * user's own systems from the database of the view.
 */
#include "beads/picker/PickColorSystem.h"

#include "beads/TestBrands.h"
#include "beads/inventory/InventoryController.h"
#include "beads/systems/CustomColorSystems.h"
#include "components/layers/Layers.h"
#include "components/motion/Motion.h"
#include "components/theme/Theme.h"
#include "core/tasks/RunAlone.h"
#include "store/database/Database.h"
#include "support/Await.h"
#include "support/TestProgram.h"
#include "support/TestView.h"

#include <QQuickItem>
#include <QtQml>
#include <gtest/gtest.h>

class ColorSystemPickerTest : public testing::Test {
protected:
    ColorSystemPickerTest()
    {
        view.shared<Motion>().setReduced(true);
        // Gives the view the systems made from the test brands. This has to happen before a sheet
        // is opened that asks for them.
        SharedObjects::share(*qmlEngine(view.root()), systems);
        await(view.shared<Database>().initialize());
    }

    void open()
    {
        // Has to be reset before each sheet, or waiting would end at once with the former answer.
        answered = false;
        // Starts the sheet and returns while it is still open.
        runAlone(pick());
    }

    QCoro::Task<> pick()
    {
        choice = co_await pickColorSystem(view.shared<Layers>());
        answered = true;
    }

    /// What the sheet answers once these buttons were clicked.
    std::optional<BeadSystemChoice> choose(const QStringList &path)
    {
        open();
        for (const QString &text : path)
            view.click(*view.button(text));
        EXPECT_TRUE(view.waitUntil([&] { return answered; }));
        return choice;
    }

    // The order of these members matters: the own systems come from the view, and the colour
    // systems refer to both them and the test brands.
    TestView view{"Rectangle { color: AppColors.pageBackground; LayerHost {} }", {720, 640}};
    CustomColorSystems &own = view.shared<CustomColorSystems>();
    TestBrands brands;
    ColorSystems systems{own, brands.folder()};
    bool answered = false;
    std::optional<BeadSystemChoice> choice;
};

TEST_F(ColorSystemPickerTest, AnswersWithTheChosenSystemAndSet)
{
    const CustomColorSystem mine = newCustomColorSystem({{"A", "#FF0000"}}, "My mixed beads");
    await(own.addCustomColorSystem(mine));

    BeadSystemChoice expected;
    expected.brand = officialBrand("many", "Many");
    expected.setSize = 24;
    // One click on a set is enough, as it answers with both the brand and the size.
    EXPECT_EQ(choose({"24 colours"}), expected);

    expected.brand = officialBrand("mard", "MARD");
    // "All" stands for the whole brand, so there is no size.
    expected.setSize.reset();
    EXPECT_EQ(choose({"All"}), expected);

    expected.brand = customBrand(mine.id, "My mixed beads");
    // Own systems are behind a button of their own, so this takes two clicks.
    EXPECT_EQ(choose({"My own", "My mixed beads"}), expected);

    // The choice before was a system, so this also shows that closing doesn't answer with the last
    // one.
    EXPECT_EQ(choose({"Close"}), std::nullopt);
}

TEST_F(ColorSystemPickerTest, MarksTheActiveSet)
{
    const auto isMarked = [&](const QString &text) { return view.button(text)->property("selected").toBool(); };
    await(view.shared<InventoryController>().switchBrand(officialBrand("many", "Many"), {}, 24));
    open();
    EXPECT_TRUE(isMarked("24 colours"));
    EXPECT_FALSE(isMarked("221 colours"));
    // The sheet stays open while the brand changes, and the mark has to move without opening it
    // again.
    await(view.shared<InventoryController>().switchBrand(officialBrand("mard", "MARD"), {}, {}));
    EXPECT_FALSE(isMarked("24 colours"));
    EXPECT_TRUE(isMarked("All"));
}

TEST_F(ColorSystemPickerTest, HasRoomForLongNamesInANarrowWindow)
{
    // Has 620 characters, far more than any of the widths can show in one line.
    const QString endless = QString("Beads from a box under the bed ").repeated(20);
    await(view.shared<InventoryController>().switchBrand(officialBrand("mard", "MARD"), {}, 48));
    for (const auto &[look, theme, width] : {std::tuple("light", 0, 720), {"dark", 1, 720}, {"narrow", 0, 320}}) {
        view.shared<Theme>().setThemeMode(theme);
        view.root()->window()->resize(width, 560);
        view.wait(300);
        // Removes the two systems of the round before, or the picture of the empty page would show
        // them.
        while (!own.systems().isEmpty())
            await(own.removeCustomColorSystem(own.systems()[0].id));
        open();
        view.button("24 colours");
        view.keepPicture(QString("picker-official-") + look);
        view.click(*view.button("My own"));
        view.wait(50);
        view.keepPicture(QString("picker-empty-") + look);
        await(own.addCustomColorSystem(newCustomColorSystem({}, "Short")));
        await(own.addCustomColorSystem(newCustomColorSystem({}, endless)));
        view.button("Short");
        view.keepPicture(QString("picker-own-") + look);
        for (const QQuickItem *text : textsIn(*view.root()->window())) {
            // The place is measured in the window, so a text counts as too wide wherever it is
            // nested.
            const QRectF place = text->mapRectToScene(text->boundingRect());
            EXPECT_TRUE(place.left() >= 0 && place.right() <= width) << text->property("text").toString().toStdString();
        }
        view.click(*view.button("Close"));
        // The sheet has to be gone before the next round opens another one.
        view.waitUntil([&] { return answered; });
    }
}
