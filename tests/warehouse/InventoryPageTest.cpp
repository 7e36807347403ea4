/*
 * Runs the stock page in a window and works it as a user does, by keys, presses and answers to
 * questions, then checks the words in sight and the item that has the focus. Stock is booked
 * beside the page, which has to follow. The tests cover the figures, search and filters, the
 * change of brand, the restock threshold, the first question and the ways of the focus.
 */
#include "warehouse/TestWarehouse.h"

#include "components/layers/Layers.h"
#include "components/navigation/Router.h"

TEST(InventoryPage, FollowsTheStock)
{
    TestWarehouse warehouse;
    const auto figures = [&] {
        return QStringList{warehouse.figure("Colours you have"), warehouse.figure("To restock"),
                           warehouse.figure("Used")};
    };
    EXPECT_EQ(figures(), (QStringList{"0", "0", "0"})) << "nobody has run out of what he never had";
    // Each step builds on the ones before: A01 has 1300, 100, 0, then 1400 beads. Only craft_out,
    // out and craft_undo move "Used"; undoing 1400 of 1300 shows 0, not -100. In the last step the
    // 20 beads of A02 are few enough to be restocked.
    const std::tuple<QString, int, QString, QStringList> steps[] = {
        {"A01", 1300, "in", {"1", "0", "0"}},      {"A01", -1200, "craft_out", {"1", "1", "1,200"}},
        {"A01", -100, "out", {"0", "1", "1,300"}}, {"A01", 1400, "craft_undo", {"1", "0", "0"}},
        {"A02", 20, "adjust", {"2", "1", "0"}},
    };
    for (const auto &[code, beads, type, expected] : steps) {
        warehouse.book(code, beads, type);
        // The page takes up a booking some time later, so the figures are awaited rather than read
        // once.
        EXPECT_TRUE(QTest::qWaitFor([&, &wanted = expected] { return figures() == wanted; }))
            << beads << ' ' << figures().join(' ').toStdString();
    }
    EXPECT_TRUE(warehouse.shows("1400"));
}

TEST(InventoryPage, ShowsWhatIsLookedFor)
{
    TestWarehouse warehouse;
    warehouse.book("B07", 5, "in");
    // The shortcut has to put the focus into the search field, for the text is typed without a
    // click.
    QTest::keySequence(&warehouse.window(), QKeySequence::Find);
    warehouse.type("b1");
    EXPECT_TRUE(warehouse.shows("B01")) << "as people say it";
    EXPECT_TRUE(warehouse.hides("A01") && warehouse.hides("B02"));
    warehouse.type("x");
    EXPECT_TRUE(warehouse.shows("No colours match."));
    warehouse.press("Clear the search");
    EXPECT_TRUE(warehouse.shows("A01"));

    warehouse.press("C");
    EXPECT_TRUE(warehouse.shows("C01"));
    EXPECT_TRUE(warehouse.hides("A01"));
    // Choosing all nine series lifts the choice of C. Otherwise B07, the only colour in stock,
    // would stay hidden by its series.
    warehouse.press("All (9)");
    warehouse.answer("Only colours I have");
    EXPECT_TRUE(warehouse.shows("B07")) << "of all series again";
    EXPECT_TRUE(warehouse.hides("B01") && warehouse.hides("C01"));
    EXPECT_TRUE(warehouse.shared<Preferences>().flag("bead_only_owned"));
}

TEST(InventoryPage, AsksBeforeItShowsAnotherBrand)
{
    TestWarehouse warehouse;
    warehouse.book("A01", 77, "in");
    // The button bears the name of the set now shown, so `present` also checks that the last
    // choice, or its cancelling, took effect.
    const auto choose = [&](const QString &present, const QString &set) {
        warehouse.press(present);
        warehouse.answer(set);
    };
    choose("MARD · 221", "291 colours");
    EXPECT_TRUE(warehouse.shows("P Pearl")) << "another set needs no question";
    // Narrows the page to a series the other brand lacks. If that choice outlived the switch, no
    // colour would be left to show.
    warehouse.press("P");
    EXPECT_TRUE(warehouse.hides("A01"));

    choose("MARD · 291", "92 colours");
    warehouse.answer("Cancel");
    EXPECT_EQ(warehouse.shared<InventoryController>().brandKey(), "mard");
    choose("MARD · 291", "92 colours");
    warehouse.answer("Switch");
    EXPECT_TRUE(warehouse.shows("H01")) << "the series was one of the other brand";
    EXPECT_TRUE(warehouse.hides("P Pearl"));

    choose("Hama Midi · 92", "221 colours");
    warehouse.answer("Switch");
    // The 77 beads booked at the start are still there after the way to the other brand and back.
    EXPECT_TRUE(warehouse.shows("77"));
}

TEST(InventoryPage, RemembersWhenToRestock)
{
    TestWarehouse warehouse;
    warehouse.book("A01", 500, "in");
    warehouse.press("To restock");
    // Empties the field, so that the first "Save" is refused with a message and the sheet stays
    // open for the second.
    QTest::keyClick(&warehouse.window(), Qt::Key_Backspace);
    QTest::qWait(50);
    QTest::keyClick(&warehouse.window(), Qt::Key_Backspace);
    warehouse.answer("Save");
    EXPECT_TRUE(warehouse.shows("Enter a number"));
    warehouse.type("500");
    EXPECT_TRUE(warehouse.hides("Enter a number"));
    warehouse.answer("Save");
    // 500 beads at a threshold of 500 already count as to restock.
    EXPECT_TRUE(warehouse.counts("To restock", "1"));
    EXPECT_EQ(warehouse.shared<Preferences>().number("bead_restock_threshold_v1"), 500);
}

TEST(InventoryPage, AsksOnlyOnceWhichBeadsThereAre)
{
    TestProgram program({1280, 800});
    const QString question = "Which beads do you have?";
    EXPECT_FALSE(program.words().contains(question)) << "somewhere else";
    program.open("/beads");
    EXPECT_TRUE(program.shows(question));
    // Declining counts as an answer too: the question must not come back on the next visit.
    program.answer("Not now");
    program.open("/home");
    program.open("/beads");
    EXPECT_FALSE(program.words().contains(question));
}

TEST(InventoryPage, LeadsByKeyFromBeadToBead)
{
    TestWarehouse warehouse;
    const auto focused = [&] { return warehouse.window().activeFocusItem()->property("text").toString(); };
    warehouse.control("A01")->forceActiveFocus(Qt::TabFocusReason);
    // Ten beads stand in a line, so down leads from A02 to A12 and A22, and then into the next
    // series at the same column. Left from B01 crosses back to the last bead of A.
    for (const auto &[key, code] : {std::pair(Qt::Key_Right, "A02"),
                                    {Qt::Key_Down, "A12"},
                                    {Qt::Key_Down, "A22"},
                                    {Qt::Key_Down, "B02"},
                                    {Qt::Key_Left, "B01"},
                                    {Qt::Key_Left, "A26"}}) {
        QTest::keyClick(&warehouse.window(), key);
        EXPECT_EQ(focused(), code);
    }
    // More steps than there are lines: the page has to scroll along with the focus, which stays in
    // the last series once no line follows.
    for (int line = 0; line < 30; ++line) {
        QTest::keyClick(&warehouse.window(), Qt::Key_Down);
        const QQuickItem *cell = warehouse.window().activeFocusItem();
        const QRectF place = cell->mapRectToScene(cell->boundingRect());
        EXPECT_TRUE(place.top() > 180 && place.bottom() <= 800) << "below the series that stay in sight";
    }
    EXPECT_EQ(focused().left(1), "M");
    QTest::keyClick(&warehouse.window(), Qt::Key_Return);
    EXPECT_TRUE(warehouse.shows("Latest changes"));
}

TEST(InventoryPage, LeadsByTabOverTheSeriesToTheBeads)
{
    TestWarehouse warehouse;
    const auto after = [&](Qt::Key key) {
        QTest::keyClick(&warehouse.window(), key);
        return warehouse.window().activeFocusItem()->property("text").toString();
    };
    warehouse.control("Used")->forceActiveFocus(Qt::TabFocusReason);
    // Each series is a stop of its own, and the first bead comes after the last of them.
    for (const QString &stop : {"All (9)", "A", "B", "C", "D", "E", "F", "G", "H", "M", "A01"})
        EXPECT_EQ(after(Qt::Key_Tab), stop);

    for (int line = 0; line < 20; ++line)
        QTest::keyClick(&warehouse.window(), Qt::Key_Down);
    const QQuickItem *bead = warehouse.window().activeFocusItem();
    const QPointF place = bead->mapToScene({});
    // One step back from a bead far down leads straight to the series, not to the bead before it.
    // The bead's place is compared afterwards, as moving the focus must not scroll the grid.
    EXPECT_EQ(after(Qt::Key_Backtab), "M");
    EXPECT_EQ(after(Qt::Key_Backtab), "H");
    EXPECT_EQ(bead->mapToScene({}), place) << "the series are in sight already";
}
