/*
 * Works the sheet of the shopping list in a window, from counting packs and copying the list to
 * booking what was bought. show() stores the lines and opens the sheet, the test presses its way
 * through, and list() and quantity() tell what was stored. The last tests turn to the sheet that
 * offers packs for missing beads, and to a narrow window.
 */
#include "warehouse/TestWarehouse.h"

#include "beads/restock/RestockList.h"
#include "components/layers/Layers.h"
#include "warehouse/restock/RestockCandidates.h"

#include <QClipboard>

namespace {

// The pack size keeps its default, which the tests below see as 1000 beads a pack.
RestockItem packs(const QString &brand, const QString &code, int packs)
{
    RestockItem item;
    item.brandKey = brand;
    item.brandName = brand.toUpper();
    item.code = code;
    item.packs = packs;
    return item;
}

class RestockSheetTest : public testing::Test {
protected:
    void show(const QList<RestockItem> &items)
    {
        // The lines have to be stored before the sheet opens. The ASSERT at the end leaves only
        // this method; the test itself would go on.
        await(program.shared<RestockList>().change(addRestockItems, items));
        program.shared<Layers>().open("Tessellane.Warehouse/RestockSheet");
        ASSERT_TRUE(program.shows(items.first().code));
    }
    /// What is on the list, such as "mard:A01 2".
    QStringList list()
    {
        // Read from the store rather than the sheet, so it tells what was saved and not merely
        // what is drawn.
        QStringList lines;
        for (const RestockItem &line : await(program.shared<RestockList>().read(restockItems)))
            lines += QString("%1:%2 %3").arg(line.brandKey, line.code).arg(line.packs);
        return lines;
    }

    TestWarehouse program;
};

} // namespace

TEST_F(RestockSheetTest, CountsEveryPress)
{
    show({packs("mard", "A01", 1)});
    // The place is looked up once, and the clicks follow without a pause. No press may get lost
    // while an earlier one is being stored, nor may the button move away: 1 + 5 = 6.
    const QPoint more = program.control("One pack more")->mapToScene({20, 20}).toPoint();
    for (int i = 0; i < 5; ++i)
        QTest::mouseClick(&program.window(), Qt::LeftButton, {}, more);
    EXPECT_TRUE(program.shows("6 packs"));
    EXPECT_EQ(list(), QStringList("mard:A01 6"));

    program.answer("6 packs");
    // The digit replaces the 6 instead of following it: 2 packs are 2,000 beads, where 62 would be
    // 62,000.
    QTest::keyClick(&program.window(), '2');
    QTest::keyClick(&program.window(), Qt::Key_Return);
    EXPECT_TRUE(program.shows("2,000 beads"));
}

TEST_F(RestockSheetTest, ShowsLongCodesWholeInANarrowWindow)
{
    const QString code = "TRANSLUCENT NEON ORANGE";
    program.window().resize(360, 640);
    show({packs("mard", code, 12)});
    program.picture(); // everything finds its place for it
    const auto texts = program.texts();
    // Looked up by its full text, which stays the same when it is drawn shortened; only
    // `truncated` tells whether all of it is seen.
    const auto shown = std::ranges::find(texts, code, [](const QQuickItem *text) { return text->property("text"); });
    EXPECT_FALSE((*shown)->property("truncated").toBool());
}

TEST_F(RestockSheetTest, CopiesTheListBrandByBrand)
{
    show({packs("mard", "A01", 2), packs("hama", "H05", 1), packs("mard", "B03", 1)});
    program.answer("Copy the list");
    // Brands come in the order of their names, not of the list, and their lines are gathered: B03
    // joins A01 although another brand stood between them.
    EXPECT_EQ(
        QGuiApplication::clipboard()->text().toStdString(),
        "Shopping list\nHAMA\nH05 1 pack / 1000 beads\n\nMARD\nA01 2 packs / 2000 beads\nB03 1 pack / 1000 beads");
}

TEST_F(RestockSheetTest, TakesOnlyWhatWasBookedOffTheList)
{
    show({packs("mard", "A01", 2), packs("hama", "A01", 1), packs("mard", "OLD", 1), packs("mard", "B03", 1)});
    program.answer("I've bought them");
    // 2 + 1 packs make 3,000 beads. The line of the other brand and the code "OLD" aren't taken
    // into the entry, and so both must still be listed after the booking.
    ASSERT_TRUE(program.counts("In total", "3,000")) << "without the colour that is gone";
    program.press("Add to stock");
    program.answer("OK");
    EXPECT_TRUE(QTest::qWaitFor([&] { return !program.hasPage(); }));
    EXPECT_EQ(list(), QStringList({"hama:A01 1", "mard:OLD 1"}));
    EXPECT_EQ(program.quantity("A01"), 2000);
}

TEST_F(RestockSheetTest, TakesWhatWasBookedOffTheListThoughOtherLinesAreLeft)
{
    show({packs("mard", "A01", 5), packs("mard", "A02", 1), packs("mard", "B03", 1)});
    program.answer("I've bought them");
    // Of 5 packs only 2 were bought, so 3 stay on the list. A02 is left blank and keeps its pack,
    // while B03 is booked as it stands and goes.
    program.write("Number of beads", "2000", 0);
    program.write("Number of beads", "", 1); // the shop had none
    program.press("Add a row");
    program.type("X9");
    // The added row comes after the three from the list, hence place 3.
    program.write("Number of beads", "5", 3);
    program.press("Add to stock");
    program.answer("OK");
    EXPECT_EQ(list(), QStringList({"mard:A01 3", "mard:A02 1"}));
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.written("Colour code") == QStringList("X9"); }))
        << "only this can be put right";
}

TEST_F(RestockSheetTest, KeepsOnTheListWhatIsWantedOnceMore)
{
    show({packs("mard", "A01", 2)});
    // Read before the booking, as another window would still hold the line once this one has
    // booked it.
    const QList<RestockItem> seenElsewhere = await(program.shared<RestockList>().read(restockItems));
    program.answer("I've bought them");
    program.press("Add to stock");
    EXPECT_EQ(program.toast(), "Added to your stock");
    // The beads are in stock by now; cancelling what follows only leaves the line on the list,
    // with its 2 packs.
    program.answer("Cancel");
    EXPECT_TRUE(QTest::qWaitFor([&] { return !program.hasPage(); }));
    EXPECT_EQ(list(), QStringList("mard:A01 2"));

    // Opens the entry with the line as it was before. Booking it again has to fail as a whole, or
    // A01 would have 4000 beads.
    program.openEntry({{"prefill", FieldForm<QList<RestockItem>>::show(seenElsewhere)}});
    program.press("Add to stock");
    EXPECT_EQ(program.toast(),
              "A01 has changed on your shopping list, so nothing was added. Check whether it's already in your stock.");
    EXPECT_EQ(program.quantity("A01"), 2000) << "another window has booked it";
}

TEST_F(RestockSheetTest, OffersPacksOfMissingBeads)
{
    const QList<MissingBeads> missing{
        {"mard", "MARD", "A01", "#FAF4C8", 1001}, {"mard", "MARD", "A02", "", 5}, {"mard", "MARD", "B03", "", 1}};
    // 1001 missing beads of A01 make 2 packs, A02 gets 1, and B03 needs none with 4 packs listed.
    const QList<RestockCandidate> candidates = restockCandidates({packs("mard", "B03", 4)}, missing);
    QVariantList chosen;
    // A named lambda, for the coroutine goes on using its captures after it has paused at
    // co_await; a temporary one would be gone by then.
    const auto ask = [&]() -> QCoro::Task<> {
        const QVariantMap values{{"candidates", FieldForm<QList<RestockCandidate>>::show(candidates)}};
        const QVariant answer = co_await program.shared<Layers>().ask("Tessellane.Warehouse/RestockAddSheet", values);
        chosen = answer.toList();
    };
    // Starts the question without waiting for its answer, which the presses below have yet to
    // give.
    runAlone(ask());
    program.press("1 pack"); // of A02
    QTest::keyClick(&program.window(), '0');
    QTest::keyClick(&program.window(), Qt::Key_Return);
    program.press("One pack more"); // of A01
    program.answer("Add 3 packs");
    ASSERT_TRUE(QTest::qWaitFor([&] { return !chosen.isEmpty(); }));
    // A02 was set to 0 packs and B03 began with none, so neither is handed back.
    ASSERT_EQ(chosen.size(), 1);
    EXPECT_EQ(chosen[0].value<RestockItem>().code, "A01");
    EXPECT_EQ(chosen[0].value<RestockItem>().packs, 3);
}

TEST(NarrowRestockSheet, KeepsItsButtonsInSight)
{
    TestProgram program({360, 640}, "ru"); // has long words
    await(program.shared<RestockList>().change(addRestockItems, QList{packs("mard", "A01", 1)}));
    program.shared<Layers>().open("Tessellane.Warehouse/RestockSheet");
    ASSERT_TRUE(program.shows("A01"));
    // Checks the right edge of each control in the sheet against the width of the window, as long
    // labels could push it out of sight.
    for (const QQuickItem *control : program.controlsInLayers())
        EXPECT_LE(control->mapToScene({control->width(), 0}).x(), 360)
            << control->property("text").toString().toStdString();
}
