/*
 * Drives the editor for the user's own colour systems through the real window, with presses,
 * clicks and keys, and then compares the toasts, the stored systems and the bead stock. Each test
 * opens the editor from the sheet of colour systems, changes something and leaves by saving,
 * deleting or going back. Window, router, stock and systems all belong to one TestProgram, so what
 * the editor saves can be read at once from the shared objects.
 */
#include "beads/picker/CustomColorSystemEditor.h"

#include "beads/inventory/InventoryController.h"
#include "components/files/FileDialogs.h"
#include "components/layers/Layers.h"
#include "components/navigation/Router.h"
#include "core/files/SafeFile.h"
#include "support/Await.h"
#include "support/BeadItem.h"
#include "support/TestProgram.h"

#include <QTest>
#include <gtest/gtest.h>

namespace {

class CustomColorSystemEditorTest : public testing::Test {
protected:
    /// By the way that users take.
    void open(const QString &button)
    {
        // The editor is reached from the part of the sheet with the user's own systems, so that
        // answer has to come before the button.
        program.shared<Layers>().open("Tessellane.Beads/ColorSystemPickerSheet");
        program.answer("My own");
        program.press(button);
        ASSERT_TRUE(program.offers("Save"));
        program.picture(); // everything finds its place for it
    }
    // The editor is a page on the router's stack, so an empty stack means that it has closed.
    bool isOpen() const { return program.shared<Router>().pages()->depth() > 0; }

    /// Into the field that shows this text.
    void write(const QString &shown, const QString &text)
    {
        // ASSERT_TRUE leaves by a plain return, which is why these helpers return void.
        ASSERT_TRUE(program.shows(shown));
        const auto fields = program.texts();
        // Finds the first item whose text equals the shown one and clicks it for the focus. The
        // first star gives the pointer in the list, the second the item itself. With two equal
        // texts the upper one in the list wins.
        program.click(**std::ranges::find(fields, shown, [](auto *item) { return item->property("text").toString(); }));
        type(text);
    }
    void type(const QString &text)
    {
        // The keys go to the window, so they reach whatever has the focus; toLatin1() limits the
        // text to Latin-1 letters.
        for (const QChar letter : text)
            QTest::keyClick(&program.window(), letter.toLatin1());
    }
    void importText(const QByteArray &text)
    {
        const QString file = program.profile().filePath("colours.csv");
        ASSERT_TRUE(replaceFile(file, text));
        // Answers the file dialog without showing it, so it must be set before the press. The path
        // is captured by value because the answerer outlives this function.
        program.shared<FileDialogs>().answerer = [=](const FileQuestion &) { return QStringList(file); };
        program.press("From a file");
    }

    TestProgram program{{720, 800}};
    CustomColorSystems &systems = program.shared<CustomColorSystems>();
};

} // namespace

TEST_F(CustomColorSystemEditorTest, MakesASystemByHand)
{
    open("New colour system");
    program.press("Add colours");
    // The rows added so far have no code, and a system without a single code is refused.
    program.press("Save");
    EXPECT_EQ(program.toast(), "Give at least one colour a code first");
    write("My colour system", "Box");
    write("Colour code", "a01");
    write("Colour code", "a02"); // the next one without
    EXPECT_TRUE(program.shows("Colours with a code: 2"));
    program.press("Save");
    EXPECT_EQ(program.toast(), "Saved");
    EXPECT_FALSE(isOpen());
    ASSERT_EQ(systems.systems().size(), 1);
    EXPECT_EQ(systems.systems()[0].name, "Box");
    // Codes typed in lower case are stored in upper case, and the added rows that never got a code
    // are left out.
    EXPECT_EQ(systems.systems()[0].colors, (QList<PixelColor>{{"A01", "#FF6B6B"}, {"A02", "#2DBE7F"}}));
}

TEST_F(CustomColorSystemEditorTest, RenewsTheStockOfTheActiveSystemButNotItsBeads)
{
    const CustomColorSystem mine = newCustomColorSystem({{"Red", "#FF0000"}, {"B", "#0000FF"}}, "Mine", "a gift");
    const BeadBrand brand = customBrand(mine.id, mine.name);
    await(systems.addCustomColorSystem(mine));
    await(program.shared<InventoryController>().chooseColorSystem({brand, {}}));
    auto &stock = program.shared<BeadStock>();
    StockChange gift;
    gift.change = 40;
    // Choosing the system above has put its colours into the stock, so the item for Red exists and
    // has an id to book the 40 beads on.
    await(stock.change(changeBeadStock, *await(stock.read(beadItem, brand.key, QString("Red")))->id, gift));

    open("Edit colour system");
    // Index 1 is the row of B. It is removed by keyboard, since the focus must then move on to the
    // row that is left and not vanish with the button.
    program.controlsNamed("Remove this colour")[1]->forceActiveFocus(Qt::TabFocusReason);
    QTest::keyClick(&program.window(), Qt::Key_Space);
    EXPECT_EQ(program.window().activeFocusItem(), program.control("Remove this colour"))
        << "the keyboard goes on there";
    program.press("Change colour");
    ASSERT_TRUE(program.shows("HEX"));
    // With no text to type this only clicks, so that the next keys select the old hex value and
    // replace it.
    write("HEX", "");
    QTest::keySequence(&program.window(), QKeySequence::SelectAll);
    type("ee0000");
    program.answer("OK");
    // The heading holds no colour and is not counted, n1 becomes N1, and the row without a code is
    // given C2.
    importText("code;name\nn1;00ff00\n;ffff00\n");
    EXPECT_EQ(program.toast(), "Colours added: 2");
    program.press("Save");
    EXPECT_EQ(program.toast(), "Saved");

    const CustomColorSystem saved = systems.systems().value(0);
    EXPECT_EQ(saved.id, mine.id);
    EXPECT_EQ(saved.description, mine.description);
    EXPECT_EQ(saved.colors, (QList<PixelColor>{{"Red", "#EE0000"}, {"N1", "#00FF00"}, {"C2", "#FFFF00"}}));
    QStringList beads;
    for (const BeadItem &bead : await(stock.read(beadItems, brand.key)))
        beads += QString("%1 %2 %3").arg(bead.code, bead.hex).arg(bead.quantity);
    // Beads follow their code and not their hex value: Red keeps its 40 beads under the new
    // colour, while N1 and C2 start with 0.
    EXPECT_EQ(beads, QStringList({"Red #EE0000 40", "N1 #00FF00 0", "C2 #FFFF00 0"})) << "there never was a B";
    EXPECT_TRUE(program.shared<InventoryController>().activeBeads().size() == 3);

    open("Edit colour system");
    program.press("Delete this colour system");
    program.answer("Delete");
    EXPECT_TRUE(QTest::qWaitFor([&] { return !isOpen(); }));
    EXPECT_TRUE(systems.systems().isEmpty());
    // The deleted system was the active one, so the inventory has to move to another brand, which
    // happens some time after the page has closed.
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.shared<InventoryController>().brandKey() == "mard"; }));
    EXPECT_EQ(await(stock.read(beadItems, brand.key)).size(), 1) << "the history still tells of the red ones";
}

TEST_F(CustomColorSystemEditorTest, StartsAColourFromAnotherOne)
{
    await(systems.addCustomColorSystem(newCustomColorSystem({{"A", "#FF0000"}, {"B", "#00FF00"}}, "Mine")));
    open("Edit colour system");
    program.press("Change colour");
    ASSERT_TRUE(program.offers("B"));
    EXPECT_TRUE(program.controlsNamed("A").isEmpty()) << "it is this colour that changes";
    program.press("B");
    // Tabs on until the field with the code A has the focus; the limit of 20 keeps a missing field
    // from looping forever.
    for (int press = 0; press < 20 && program.window().activeFocusItem()->property("text") != "A"; ++press)
        QTest::keyClick(&program.window(), Qt::Key_Tab);
    QTest::keySequence(&program.window(), QKeySequence::SelectAll);
    type("b2");
    program.answer("OK");
    program.press("Save");
    EXPECT_EQ(program.toast(), "Saved");
    // Only the hex value was taken over from B, which stays as it was. Two codes may share one hex
    // value.
    EXPECT_EQ(systems.systems()[0].colors, (QList<PixelColor>{{"B2", "#00FF00"}, {"B", "#00FF00"}}));
}

TEST_F(CustomColorSystemEditorTest, AsksBeforeUnsavedWorkIsLost)
{
    open("New colour system");
    program.press("Back");
    EXPECT_FALSE(isOpen()) << "nothing would be lost";

    open("New colour system");
    program.press("From a text");
    // G is no hex digit, so the text holds no colour and nothing is added.
    type("#GG0000 A01");
    program.answer("Add these colours");
    EXPECT_EQ(program.toast(), "No colours found. A colour looks like #FF0000.");
    program.press("Add colours");
    // Added rows count as work even without a code, so going back now asks first. Cancel must keep
    // the page, and Leave must store nothing.
    program.press("Back");
    program.answer("Cancel");
    EXPECT_TRUE(isOpen());
    program.press("Back");
    program.answer("Leave");
    EXPECT_FALSE(isOpen());
    EXPECT_TRUE(systems.systems().isEmpty());
}

TEST_F(CustomColorSystemEditorTest, StoresASystemAgainThatWasDeletedMeanwhile)
{
    const CustomColorSystem mine = newCustomColorSystem({{"A", "#FF0000"}}, "Mine");
    await(systems.addCustomColorSystem(mine));
    open("Edit colour system");
    // The system goes while the editor still holds its copy. Saving then has to add it again, as
    // there is nothing left to replace.
    await(systems.removeCustomColorSystem(mine.id));
    program.press("Save");
    EXPECT_EQ(program.toast(), "Saved");
    EXPECT_EQ(systems.systems(), QList{mine});
}

TEST_F(CustomColorSystemEditorTest, HoldsNoMoreColoursThanAPattern)
{
    open("New colour system");
    importText(QByteArray("ff0000\n").repeated(990));
    EXPECT_EQ(program.toast(), "Colours added: 990");
    program.press("Add colours");
    EXPECT_EQ(program.toast(), "A colour system can have 999 colours. The others were left out.");
    // Only 9 more rows fit below 999, and being without a code they are neither counted here nor
    // saved.
    EXPECT_TRUE(program.shows("Colours with a code: 990"));
    program.press("Save");
    EXPECT_EQ(program.toast(), "Saved");
    EXPECT_EQ(systems.systems()[0].colors.size(), 990);
}
