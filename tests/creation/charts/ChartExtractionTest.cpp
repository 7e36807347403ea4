/*
 * Follows a photo of a chart from the file question to the editor, with a reader and a file dialog
 * that are replaced by functions of the fixture. The reading comes first and the payment after it:
 * a chart that couldn't be paid for waits and is paid on the next try without being read again.
 * The tests compare the sizes given to the reader with the bookings in the server's ledger; the
 * last one checks the merging of colours by itself.
 */
#include "api/session/AuthNotifier.h"
#include "beads/inventory/InventoryController.h"
#include "components/files/FileDialogs.h"
#include "creation/CreationTest.h"
#include "creation/charts/ChartReader.h"
#include "support/Await.h"

#include <QCoro/QCoroFuture>
#include <QPromise>

namespace {

/// Somebody with a photo of a chart, and a reader that finds a 9 × 7 pattern in it.
class ChartExtractionTest : public testing::Test {
protected:
    ChartExtractionTest()
    {
        QImage photo(40, 30, QImage::Format_RGB32);
        photo.fill(Qt::white);
        const QString file = program.profile().filePath("photo.png");
        photo.save(file);
        program.shared<FileDialogs>().answerer = [file](const FileQuestion &) { return QStringList(file); };
        program.shared<ChartReader>().extractChart =
            [this](ImageToPixelInput, QSize size,
                   std::function<void(const ChartExtractProgress &)>) -> QCoro::Task<ChartExtractResult> {
            // Notes a reading before it can fail, so sizes tells how often the reader was asked as
            // well as with what; an empty size means that it has to find the grid by itself.
            sizes += size;
            if (takesLong)
                co_await end.future();
            if (needsSize && size.isEmpty())
                throw ChartReader::noGrid();
            co_return chart();
        };
        await(program.shared<AuthNotifier>().login("mei", "secret"));
        program.open("/home");
        program.open("/create-canvas"); // which offers it from now on
    }

    /// Two certain cells in one colour, and an uncertain one in another.
    ChartExtractResult chart() const
    {
        ChartExtractResult chart;
        chart.columns = 9;
        chart.rows = 7;
        chart.palette = {palette[1], palette[2]};
        // Counts the cells with a code; the first of the four has none.
        chart.codes = 3;
        chart.cells = {{0, 0, qRgb(250, 250, 250), "", false},
                       {1, 0, 0, palette[2].code, true},
                       {2, 0, 0, palette[1].code, false},
                       {3, 0, 0, palette[1].code, false}};
        return chart;
    }
    void readChart()
    {
        program.press("Read a pattern sheet");
        program.press("Apply");
    }
    qsizetype timesPaid() const { return std::ranges::count(mei.ledger, "chart_extract", &standin::Booking::scene); }

    CreationProgram program;
    Account &mei = program.server.accounts.add("mei", "secret");
    // Must hold at least six colours, as the tests reach up to palette[5].
    const QList<PixelColor> palette = program.shared<InventoryController>().activeColors();
    QList<QSize> sizes;
    bool needsSize = false;
    bool takesLong = false;
    QPromise<void> end;
};

} // namespace

TEST_F(ChartExtractionTest, TurnsASheetIntoAPattern)
{
    program.typeName(" Rose ");
    readChart();
    EXPECT_TRUE(program.shows("1 cell to check"));
    EXPECT_EQ(timesPaid(), 1);

    program.press("Replace " + palette[2].code + " with");
    program.press(palette[5].code);
    EXPECT_TRUE(program.hides("1 cell to check")) << "the user has looked at it";
    EXPECT_TRUE(program.control("Replace " + palette[5].code + " with")->hasActiveFocus());

    program.press("Use this pattern");
    ASSERT_TRUE(QTest::qWaitFor([&] { return program.isInEditor(); }));
    const PatternDocument pattern = program.opened();
    EXPECT_EQ(pattern.name, "Rose");
    EXPECT_EQ(QSize(pattern.width, pattern.height), QSize(9, 7));
    EXPECT_EQ(pattern.colors, (QList{palette[1], palette[5]}));
    EXPECT_EQ(pattern.beadBrandKey, "mard");
    const LayerCells &cells = pattern.frames.first().layers.first().pixels;
    EXPECT_EQ(cells.at(0, 0), "") << "nothing was read there";
    EXPECT_EQ(cells.at(1, 0), palette[5].code);
    EXPECT_EQ(cells.at(3, 0), palette[1].code);
}

TEST_F(ChartExtractionTest, FindsWithTheSizeWhatItCouldNotFindAlone)
{
    needsSize = true;
    readChart();
    ASSERT_TRUE(program.offers("Try again"));
    EXPECT_EQ(timesPaid(), 0);
    program.press("Try again");
    EXPECT_TRUE(program.offers("Use this pattern"));
    // The first try goes without a size and fails unpaid; the second sends 32 × 32, though the
    // user has not chosen a size.
    EXPECT_EQ(sizes, (QList{QSize(), QSize(32, 32)}));
}

TEST_F(ChartExtractionTest, PaysOnceWhenTheAnswerGetsLost)
{
    // The payment is booked but the program doesn't hear of it, so the next try must not book
    // another.
    program.server.disturb("/api/credit/consume", {.losesAnswer = true});
    readChart();
    EXPECT_TRUE(program.shows("Your pattern has been read and waits here."));
    program.press("Try again");
    EXPECT_TRUE(program.offers("Use this pattern"));
    EXPECT_EQ(timesPaid(), 1);
    EXPECT_EQ(sizes.size(), 1) << "nothing is read twice";
}

TEST_F(ChartExtractionTest, StartsUnlessTheBalanceIsSurelyEmpty)
{
    mei.ledger.clear();
    readChart();
    EXPECT_TRUE(program.shows("You don't have enough credits."));
    EXPECT_TRUE(sizes.isEmpty());

    // With the balance unknown the reading starts after all, and the empty ledger shows only when
    // the payment is refused.
    program.server.disturb("/api/credit/balance", {.times = 9, .disconnects = true});
    program.press("Try again");
    EXPECT_TRUE(program.shows("Your pattern has been read and waits here.")) << "the server refuses the payment";
    mei.ledger += {.amount = 5, .scene = "register_bonus"};
    program.press("Try again");
    EXPECT_TRUE(program.offers("Use this pattern"));
}

TEST_F(ChartExtractionTest, CostsNothingOnceTheUserHasLeft)
{
    takesLong = true;
    end.start();
    readChart();
    ASSERT_TRUE(program.shows("Finding the cells"));
    program.shared<Router>().back();
    // Lets the reader deliver its chart although the page is gone; the short wait after it gives a
    // payment time to show.
    end.finish();
    QTest::qWait(100);
    EXPECT_EQ(timesPaid(), 0);
}

TEST(ChartExtractResult, MergesColors)
{
    const PixelColor red{"R1", "#FF0000"};
    const PixelColor green{"G1", "#00FF00"};
    const PixelColor blue{"B1", "#0000FF"};
    ChartExtractResult result;
    result.palette = {green, red, blue};
    result.cells = {
        {0, 0, 0, "G1"}, {1, 0, 0, "G1"}, {2, 0, 0, "R1", true}, {3, 0, 0, "B1", true}, {4, 0, 0, "B1", true}};
    // R1 has one cell and B1 two, so B1 ends with three and moves ahead of G1 with its two. Of the
    // three marked cells two remain marked, since choosing a colour settles the former R1 cell.
    replaceChartColor(result, "R1", blue);
    EXPECT_EQ(result.palette, (QList{blue, green}));
    EXPECT_EQ(countChartColors(result)["B1"].cells, 3);
    EXPECT_EQ(countChartColors(result)["B1"].lowConfidence, 2);
}
