/*
 * Plays through the question whether a pattern should be repainted in the user's beads, with the
 * whole program running and its buttons pressed by name. adapt() starts the question without
 * waiting for it, isAsked() waits until either a page or an answer is there, and the test then
 * presses buttons or goes back. The coroutine wait() stores the outcome in answer and hasAnswer,
 * which the checks read. An answer without a pattern means that the user turned away.
 */
#include "beads/adaptation/BrandAdaptation.h"

#include "beads/inventory/InventoryController.h"
#include "components/navigation/Router.h"
#include "support/Await.h"
#include "support/TestProgram.h"

#include <QTest>
#include <gtest/gtest.h>

namespace {

const QList<PixelColor> ownColors{{"Red", "#F01010"}, {"Green", "#10F010"}, {"Blue", "#1010F0"}, {"Rose", "#F05050"}};

/// The program with a user who has a colour system of his own.
class BrandAdaptationTest : public testing::Test {
protected:
    BrandAdaptationTest()
    {
        CustomColorSystem system = newCustomColorSystem(ownColors, "My box");
        // Replaces the id so that the brand's key is known beforehand: the tests expect
        // "custom:box".
        system.id = "box";
        await(program.shared<CustomColorSystems>().addCustomColorSystem(system));
        await(program.shared<InventoryController>().switchBrand(customBrand("box", "My box"), ownColors, {}));
    }

    /// Three red cells, two green ones and a blue one.
    static PatternDocument painted(const std::optional<QString> &brandKey, const QList<PixelColor> &colors)
    {
        PatternDocument document{.id = "rose", .name = "Rose", .width = 3, .height = 2, .colors = colors};
        document.beadBrandKey = brandKey;
        document.frames = {{.id = "f", .layers = {{.id = "l"}}}};
        // Cells 0 to 2 fill the upper row with the first colour, cells 3 and 4 begin the lower row
        // with the second, and cell 5 at (2, 1) has the third. The tests rely on these places and
        // on the counts 3, 2 and 1.
        for (int cell = 0; cell < 6; ++cell)
            document.frames[0].layers[0].pixels.set(cell % 3, cell / 3, colors[cell < 3 ? 0 : cell < 5 ? 1 : 2].code);
        return document;
    }
    static PatternDocument foreign()
    {
        return painted("other", {{"R1", "#FF0000"}, {"G1", "#00FF00"}, {"B1", "#0000FF"}});
    }

    /// Starts the question; `answer` follows.
    void adapt(const PatternDocument &document, BrandAdaptation::Occasion occasion = BrandAdaptation::Opening)
    {
        // Has to be cleared before the start, as an answer may come without any question, and a
        // leftover true from the previous round would end the waiting too early.
        hasAnswer = false;
        runAlone(wait(document, occasion));
    }
    // Takes the document by value: the coroutine goes on after adapt() has returned, when a
    // reference to the caller's document might no longer be valid.
    QCoro::Task<> wait(PatternDocument document, BrandAdaptation::Occasion occasion)
    {
        // Becomes null when the program is torn down while the question is still open. The fixture
        // is gone then as well, so its members must not be touched after the co_await.
        const QPointer there(&program.shared<BrandAdaptation>());
        const auto given = occasion == BrandAdaptation::Wish ? co_await there->adapt(document)
                                                             : co_await there->adaptWhenNeeded(document, occasion);
        if (!there) // a later test is running already
            co_return;
        answer = given;
        hasAnswer = true;
    }
    bool isAsked()
    {
        // Waits for whichever comes first, the answer or the opened page. If neither comes, the
        // expectation fails here and not in some later check.
        EXPECT_TRUE(QTest::qWaitFor([&] { return hasAnswer || router.pages()->depth() == 1; }));
        return !hasAnswer;
    }
    std::string codeAt(int x, int y) const
    {
        // Gives a text instead of reading an empty optional, so a missing pattern shows up as a
        // failed comparison.
        return answer ? answer->frames[0].layers[0].pixels.at(x, y).toStdString() : "no pattern";
    }

    TestProgram program{{900, 1600}};
    Router &router = program.shared<Router>();
    std::optional<PatternDocument> answer;
    bool hasAnswer = false;
};

} // namespace

TEST_F(BrandAdaptationTest, AsksOnlyWhenTheBeadsMayBeOthers)
{
    const PatternDocument own = painted("custom:box", ownColors);
    const PatternDocument unnamed = painted({}, ownColors);
    PatternDocument loose = unnamed;
    // One cell with a colour that is not among the user's codes is enough to make the question
    // necessary.
    loose.frames[0].layers[0].pixels.set(0, 0, "#123456");
    const struct {
        const char *what;
        PatternDocument document;
        BrandAdaptation::Occasion occasion;
        bool isAsked;
    } cases[] = {
        {"the user's beads", own, BrandAdaptation::Opening, false},
        {"other beads", foreign(), BrandAdaptation::Opening, true},
        {"nobody knows, but they are the user's", unnamed, BrandAdaptation::Import, false},
        {"nobody knows, and one is no bead", loose, BrandAdaptation::Import, true},
    };
    for (const auto &[what, document, occasion, asks] : cases) {
        SCOPED_TRACE(what);
        adapt(document, occasion);
        EXPECT_EQ(isAsked(), asks);
        if (asks) {
            // Leaving the page must still end the coroutine, with an empty answer.
            router.back();
            EXPECT_TRUE(QTest::qWaitFor([&] { return hasAnswer; }));
            EXPECT_FALSE(answer);
        } else {
            // Holds for the unnamed pattern too: when all its codes are the user's, it gets his
            // brand's key without a question.
            EXPECT_EQ(answer->beadBrandKey, "custom:box");
            EXPECT_EQ(codeAt(0, 0), "Red");
        }
    }
}

TEST_F(BrandAdaptationTest, KeepsNobodyFromHisPatternsWithoutColors)
{
    // Without colours there is nothing to adapt to, so the pattern has to come back at once with
    // its own codes.
    await(program.shared<InventoryController>().switchBrand(officialBrand("gone", "Gone"), {}, {}));
    adapt(foreign());
    EXPECT_FALSE(isAsked());
    EXPECT_EQ(codeAt(0, 0), "R1");
}

TEST_F(BrandAdaptationTest, TellsAPatternThatStaysTheSameFromAChangedOne)
{
    PatternDocument own = painted("custom:box", ownColors);
    // Any recognizable value will do. It must survive, because no cell of this pattern changes and
    // so nothing was adapted.
    own.paletteAdaptedAt = 5;
    // A wish asks even for the user's own beads, which on opening would pass without a question.
    adapt(own, BrandAdaptation::Wish);
    program.press("Use these colours");
    ASSERT_TRUE(QTest::qWaitFor([&] { return hasAnswer; }));
    EXPECT_EQ(answer->paletteAdaptedAt, 5);

    adapt(foreign());
    // All six cells count as changed, since the codes differ even where the colours are close.
    EXPECT_TRUE(program.shows("Beads that change: 6 of 6. Their colours differ a little."));
    program.press("Use these colours");
    ASSERT_TRUE(QTest::qWaitFor([&] { return hasAnswer; }));
    EXPECT_EQ(codeAt(0, 0), "Red");
    EXPECT_EQ(answer->beadBrandKey, "custom:box");
    EXPECT_TRUE(answer->paletteAdaptedAt);
}

TEST_F(BrandAdaptationTest, HandsOverWhatTheLastSettingsSay)
{
    adapt(foreign());
    // Opens the choice for this row; the next press picks Rose although Red is nearer.
    program.press("R1 → Red");
    program.press("Rose");
    ASSERT_TRUE(program.offers("R1 → Rose"));
    EXPECT_TRUE(program.shows("My choice"));
    EXPECT_TRUE(program.shows("3 colours"));

    program.press("Merge rare colours"); // the blue and the green cells, as three of a colour count as rare
    program.press("Fewer cells");
    program.press("Fewer cells");
    EXPECT_TRUE(program.controlsNamed("Fewer cells").isEmpty()) << "it can be pressed no longer";
    // Pressed without waiting for the page to catch up with the last changes. The answer still has
    // to follow the lowered limit and not an earlier result.
    program.press("Use these colours"); // at once
    ASSERT_TRUE(QTest::qWaitFor([&] { return hasAnswer; }));
    EXPECT_EQ(codeAt(0, 0), "Rose");
    EXPECT_EQ(codeAt(0, 1), "Green") << "two cells are not rare any more";
    // The single blue cell is still rare at a limit of one. Which colour it joins is left open.
    EXPECT_NE(codeAt(2, 1), "Blue");
}

TEST_F(BrandAdaptationTest, ListsOnlyTheMostUsedColors)
{
    PatternDocument document{.id = "many", .width = 75, .height = 2, .beadBrandKey = "other"};
    document.frames = {{.id = "f", .layers = {{.id = "l"}}}};
    // Gives 75 colours one cell each. The page names 60 of them and sums up the others, hence the
    // +15.
    for (int column = 0; column < 75; ++column) {
        const QString code = QString::number(column);
        document.colors += {code, QString("#%1").arg(column * 1000, 6, 16, QChar('0'))};
        document.frames[0].layers[0].pixels.set(column, 0, code);
    }
    adapt(document);
    EXPECT_TRUE(program.shows("+15 …"));
}
