/*
 * Drives the stock entry page with key presses and clicks, then checks what it says and which
 * beads end up in the database. Every test builds its own TestWarehouse, which books the starting
 * beads, and then opens the page with values for its direction, mode or rows. File dialogs are
 * answered by a function that has to be set before the press that opens them, and a pasted list
 * has to be on the clipboard first. Totals and texts are waited for, while quantities are read
 * afresh from the stock.
 */
#include "warehouse/TestWarehouse.h"

#include "beads/restock/RestockItem.h"
#include "components/files/FileDialogs.h"
#include "core/files/SafeFile.h"
#include "core/settings/Preferences.h"
#include "support/TestView.h"
#include "warehouse/ledger/StockLedger.h"

#include <QClipboard>

TEST(StockEntryPage, BooksOnceHoweverOftenItIsPressed)
{
    TestWarehouse program({{"A04", 20}});
    program.openEntry({{"initialMode", 1}});
    program.write("Colour code", "a04");
    // Return leads from the code to the number of the same row, so the 7 lands there without a
    // click.
    QTest::keyClick(&program.window(), Qt::Key_Return);
    QTest::keyClick(&program.window(), '7');
    EXPECT_TRUE(program.counts("In total", "7"));
    program.press("Back");
    // Leaving with a filled row asks first, and Cancel keeps the row for the steps below.
    program.answer("Cancel");
    program.press("Add a note");
    QTest::keyClick(&program.window(), 'x');
    program.answer("Confirm");
    program.write("Number of beads", "7");
    // Return in the last number leads on to a new row, which takes the X9.
    QTest::keyClick(&program.window(), Qt::Key_Return);
    program.type("X9");
    EXPECT_TRUE(program.shows("Not in your colour system"));
    QTest::keyClick(&program.window(), Qt::Key_Return);
    program.type("3");
    // The 3 beads of X9 are left out, as no such colour can be booked: 7, not 10.
    EXPECT_TRUE(program.counts("In total", "7")) << "only what is booked";
    // Worked out once, so that both presses hit the same spot even if the button changes in
    // between.
    const QPoint place = TestView::centreOf(*program.control("Add to stock"));
    QTest::mouseClick(&program.window(), Qt::LeftButton, {}, place);
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.written("Colour code") == QStringList("X9"); }));
    // QTest moves its clock on by a whole double click interval after each release, to keep clicks
    // apart. Taking back all but 100 ms makes the next press the second half of a double click.
    QTest::lastMouseTimestamp -= QTest::mouseDoubleClickInterval - 100;
    QTest::mouseClick(&program.window(), Qt::LeftButton, {}, place);
    // 20 + 7 = 27; a second booking would make it 34.
    EXPECT_EQ(program.quantity("A04"), 27);
    EXPECT_EQ(await(program.shared<BeadStock>().read(beadLog, program.bead("A04"))).first().remark, "x");
    EXPECT_TRUE(program.agreesWithLedger());
    EXPECT_EQ(program.toast(), "Added to your stock\nNot in your colour system: X9");
    EXPECT_EQ(program.written("Colour code"), QStringList("X9")) << "it stays to be put right";
    EXPECT_EQ(program.written("Number of beads"), QStringList("3"));
    EXPECT_FALSE(program.words().contains("Your colour system has none of these colours"))
        << "a double click books once";
    // With X9 replaced by a known colour nothing is left to put right, so the page closes after
    // booking. That is what ends the clicking of hammer(), and the 3 typed before is booked once.
    program.write("Colour code", "A05");
    program.hammer("Add to stock");
    EXPECT_EQ(program.quantity("A05"), 3);
    EXPECT_EQ(program.quantity("A04"), 27);
}

TEST(StockEntryPage, TellsWhatIsMissingAndStays)
{
    TestWarehouse program({{"A01", 1}, {"A02", 2}, {"A03", 3}, {"A04", 4}, {"A05", 5}, {"A06", 99}});
    // Mode 3 offers a whole set when beads come in. For taking out, the page falls back to the
    // choice of a file.
    program.openEntry({{"isStockIn", false}, {"initialMode", 3}});
    EXPECT_TRUE(program.shows("Choose a file")) << "no set goes out";
    const QString file = program.profile().filePath("used.csv");
    // A01 to A05 have fewer than the 9 beads asked for, and A06 has plenty.
    ASSERT_TRUE(replaceFile(file, "A01,9\nA02,9\nA03,9\nA04,9\nA05,9\nA06,9\nAB-1234567,1\n"));
    program.shared<FileDialogs>().answerer = [&](const FileQuestion &) { return QStringList(file); };
    program.press("Choose a file");
    EXPECT_EQ(program.toast(), "Colours found: 7. Check them, then confirm.");
    program.press("Take out of stock");
    // Four short colours are named with what is there; the fifth, A05, is covered by the closing
    // words.
    EXPECT_EQ(program.toast(),
              "Not enough in stock: A01 (you have 1), A02 (you have 2), A03 (you have 3), A04 (you have 4)"
              " and others");
    EXPECT_TRUE(program.hasPage());
    // One short colour stops the whole booking, so even A06 keeps its 99 beads.
    EXPECT_EQ(program.quantity("A06"), 99);
    EXPECT_TRUE(program.agreesWithLedger());
}

TEST(StockEntryPage, TakesCodesAsTheyStandOnPacks)
{
    TestWarehouse program;
    program.openEntry({{"initialMode", 1}});
    // The hyphen, the blank and the # fall away and eight characters remain: a0123456.
    program.write("Colour code", "a-0 1#23456789");
    const QString file = program.profile().filePath("other.csv");
    ASSERT_TRUE(replaceFile(file, "AB-1234567,1\n"));
    program.shared<FileDialogs>().answerer = [&](const FileQuestion &) { return QStringList(file); };
    program.press("From a file");
    program.press("Choose a file");
    EXPECT_EQ(program.toast(), "Colours found: 1. Check them, then confirm.");
    // The row typed by hand outlives the change of mode, and the row from the file comes after it,
    // with its hyphen and all ten characters.
    EXPECT_EQ(program.written("Colour code"), QStringList({"a0123456", "AB-1234567"}));

    // Tab leads from the remove button of the second row to the code of that row. End then puts
    // the cursor behind the last digit, so the 8 is added and replaces nothing.
    program.controlsNamed("Remove this row")[1]->forceActiveFocus(Qt::TabFocusReason);
    QTest::keyClick(&program.window(), Qt::Key_Tab);
    QTest::keyClick(&program.window(), Qt::Key_End);
    program.type("8");
    EXPECT_EQ(program.written("Colour code")[1], "AB-12345678") << "cut short, it would be another colour";
}

TEST(StockEntryPage, AsksWhichNumberCountsTheBeadsOfOwnCodes)
{
    TestWarehouse program;
    const CustomColorSystem mine = newCustomColorSystem({{"Light Red", "#FF0000"}, {"深蓝", "#0000FF"}}, "Mine");
    await(program.shared<CustomColorSystems>().addCustomColorSystem(mine));
    // The own colours have to be chosen before the page opens, as its rows are checked against
    // them.
    await(program.shared<InventoryController>().chooseColorSystem({customBrand(mine.id, mine.name), {}}));
    program.openEntry({{"initialMode", 2}});
    const QString file = program.profile().filePath("order.csv");
    // Two columns hold numbers, so the page can't tell by itself which one counts beads. The dot
    // in 1.000 parts thousands.
    ASSERT_TRUE(replaceFile(file, "Light Red;2;1.000\n深蓝;3;500\n"));
    program.shared<FileDialogs>().answerer = [&](const FileQuestion &) { return QStringList(file); };
    program.press("Choose a file");
    // The choices are told by their values: this one is the third column, while the second would
    // give 2 and 3.
    program.answer("1000 · 500");
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.written("Colour code") == QStringList({"Light Red", "深蓝"}); }));
    EXPECT_EQ(program.written("Number of beads"), QStringList({"1000", "500"}));
    // The second row is rewritten. Unlike with the usual brand, the blank has to stay, as "Light
    // Red" could not be typed otherwise.
    program.write("Colour code", "light x", 1);
    EXPECT_EQ(program.written("Colour code")[1], "light x") << "own codes have blanks";
    EXPECT_TRUE(program.shows("Not in your colour system"));
}

TEST(StockEntryPage, LeadsByTabFromRowToRow)
{
    TestWarehouse program;
    QVariantList packs;
    QStringList codes;
    for (int number = 10; number < 40; ++number) {
        RestockItem item;
        // The new element is handed back by reference, so the row and the expected order get the
        // same code.
        item.code = codes.emplaceBack(QString("A%1").arg(number));
        item.packs = 1;
        packs << QVariant::fromValue(item);
    }
    program.openEntry({{"prefill", packs}});
    // Presses a key until the item with the given text has the focus, and returns the codes passed
    // on the way. The limit of 200 presses ends the walk if that item is never reached.
    const auto codesUntil = [&](Qt::Key key, const QString &end) {
        QStringList passed;
        for (int press = 0; press < 200; ++press) {
            QTest::keyClick(&program.window(), key);
            // The end is compared before the first letter, because "Add a row" and "Add a note"
            // start with A too and would be taken for codes.
            const QString text = program.window().activeFocusItem()->property("text").toString();
            if (text == end)
                break;
            if (text.startsWith('A'))
                passed << text;
        }
        return passed;
    };
    program.control("Add a note")->forceActiveFocus(Qt::TabFocusReason);
    EXPECT_EQ(codesUntil(Qt::Key_Tab, "Add a row"), codes);
    // The way back starts at "Add a row", where the first walk stopped, so the two walks can't
    // change places.
    std::ranges::reverse(codes);
    EXPECT_EQ(codesUntil(Qt::Key_Backtab, "Add a note"), codes);
}

TEST(StockEntryPage, AsksBeforeItBooksASetThatNobodySees)
{
    TestWarehouse program({{"A01", 120}});
    program.openEntry({{"initialMode", 3}});
    program.press("Add to stock");
    EXPECT_EQ(program.toast(), "Which set do you have?");
    program.press("221 colours");
    // An empty number is refused just like a missing set, and the page stays open.
    program.write("Beads of each colour", "");
    program.press("Add to stock");
    EXPECT_EQ(program.toast(), "Enter a number of beads");
    program.write("Beads of each colour", "50");

    // The set and its 50 beads stay chosen behind the other mode, which is why booking the single
    // row has to ask about them.
    program.press("By hand");
    program.write("Colour code", "A01");
    program.write("Number of beads", "5");
    program.press("Add to stock");
    EXPECT_TRUE(program.shows("Add the set of 221 as well?"));
    program.answer("Cancel");
    // Cancel books neither the set nor the row.
    EXPECT_EQ(program.quantity("A01"), 120);

    program.press("Add to stock");
    program.answer("Add both");
    EXPECT_EQ(program.toast(), "Added to your stock");
    // The set puts A01 at 50, whatever was there, and the row adds 5. Adding both to the old 120
    // would give 175.
    EXPECT_EQ(program.quantity("A01"), 55);
    EXPECT_EQ(program.quantity("A02"), 50);
    EXPECT_TRUE(program.agreesWithLedger());

    program.openEntry({{"initialMode", 3}});
    program.press("221 colours");
    program.write("Beads of each colour", "52");
    program.press("Add to stock");
    // A01 has 55 and would lose 3 beads, so it is named. A02 has 50 and only gains.
    EXPECT_TRUE(program.shows("Each colour of the set will be set to 52 beads. You have more of: A01"));
    program.answer("Cancel");
    EXPECT_EQ(program.quantity("A01"), 55);
}

TEST(StockEntryPage, ReadsItsOwnExample)
{
    TestWarehouse program;
    program.openEntry({{"initialMode", 2}});
    const QString file = program.profile().filePath("example.csv");
    // The same path answers both dialogs, first for saving and then for choosing.
    program.shared<FileDialogs>().answerer = [&](const FileQuestion &) { return QStringList(file); };
    program.press("Save an example");
    // Saving opens a layer above the page, which has to be closed before the next button can be
    // pressed.
    ASSERT_TRUE(QTest::qWaitFor([&] { return !program.controlsInLayers().isEmpty(); }));
    program.closeLayers();
    program.press("Choose a file");
    EXPECT_EQ(program.toast(), "Colours found: 3. Check them, then confirm.");
    EXPECT_TRUE(program.counts("In total", "1,500"));
}

TEST(StockEntryPage, BooksAPastedList)
{
    TestWarehouse program({{"A01", 1}});
    program.openEntry({});
    // Blank, × and = may each stand before a number, and rows end at a comma or a new line. The
    // comma in 1,200 must not end one: 22 + 1200 + 5 = 1227.
    QGuiApplication::clipboard()->setText(" A01 22, a02×1,200\nX9=5 ");
    program.press("Paste a list");
    program.answer("Paste");
    EXPECT_TRUE(program.shows("Colours found: 3 · beads: 1,227"));
    EXPECT_TRUE(program.shows("A02 ×1200"));
    EXPECT_TRUE(program.shows("Not in your colour system: X9"));
    program.answer("Add to stock");
    // X9 is left out with its 5 beads, so 1222 remain in two colours.
    EXPECT_EQ(program.toast(), "Added to your stock. Colours: 2 · beads: 1,222");
    EXPECT_EQ(program.quantity("A01"), 23);
    EXPECT_TRUE(program.agreesWithLedger());
    EXPECT_TRUE(program.hasPage());
}

TEST(StockEntryPage, AsksHowManyBeadsTheBagsOfAnOrderCameWith)
{
    TestWarehouse program;
    program.openEntry({});
    // A number of beads in brackets, a bare number of bags and a plain number of beads, below a
    // heading whose W1001 must not pass for a colour.
    QGuiApplication::clipboard()->setText("Order W1001\n2 × MARD A01 (1000 pcs)\n3 bags MARD A02\nA03 500");
    program.press("Paste a list");
    program.answer("Paste");
    EXPECT_TRUE(program.shows("A03 ×500"));
    EXPECT_TRUE(program.controlsNamed("Add to stock").isEmpty()) << "the bags would stay behind as bare codes";
    // Two bags of 1000 beads each.
    program.answer("2000");
    EXPECT_TRUE(program.shows("A01 ×2000"));
    // Nothing tells how many beads a bag of A02 holds, so it is left out: 2000 + 500 = 2500.
    EXPECT_TRUE(program.shows("Number of beads unclear: A02"));
    program.answer("Add to stock");
    EXPECT_EQ(program.toast(), "Added to your stock. Colours: 2 · beads: 2,500");
    EXPECT_EQ(program.quantity("A01"), 2000);
}

// The second press lands on the page below, where it would open whatever lies there.
TEST(StockEntryPage, PressesNothingElseWithADoubleClick)
{
    TestWarehouse program({{"A01", 1}});
    program.shared<Preferences>().store("bead_onboarded_v1", true);
    program.open("/beads");
    program.openEntry({{"initialMode", 1}});
    program.write("Colour code", "a1");
    program.write("Number of beads", "5");
    const QPoint place = TestView::centreOf(*program.control("Add to stock"));
    QTest::mouseClick(&program.window(), Qt::LeftButton, {}, place);
    // The second click is worth something only once the page is gone, as it then falls on what lay
    // below.
    ASSERT_TRUE(QTest::qWaitFor([&] { return !program.hasPage(); }));
    QTest::lastMouseTimestamp -= QTest::mouseDoubleClickInterval - 100;
    QTest::mouseClick(&program.window(), Qt::LeftButton, {}, place);
    // Something that should not happen can't be waited for, so a layer opened by mistake gets this
    // time to appear.
    QTest::qWait(50);
    EXPECT_TRUE(program.controlsInLayers().isEmpty());
    // The code a1 is taken for A01, and 1 + 5 = 6 shows that it was booked once.
    EXPECT_EQ(program.quantity("A01"), 6);
}

TEST(StockEntryPage, TakesBeadsOfOneColourOut)
{
    TestWarehouse program({{"A04", 20}});
    program.openEntry({{"isStockIn", false}});
    EXPECT_TRUE(program.counts("In total", "20"));
    // The note comes first, since confirming the number below books at once and takes the note
    // along.
    program.press("Add a note");
    QTest::keyClick(&program.window(), 'x');
    program.answer("Confirm");
    program.press("A04");
    QTest::keyClick(&program.window(), '8');
    program.answer("Confirm");
    // 20 - 8 = 12, without a further press on a button of the page.
    EXPECT_TRUE(program.counts("In total", "12"));
    EXPECT_EQ(await(program.shared<BeadStock>().read(beadLog, program.bead("A04"))).first().remark, "x");
    EXPECT_TRUE(program.agreesWithLedger());
}
