/*
 * Drives the page that adds up the beads of chosen tasks through the window of a running program,
 * as a user would. RequirementPagesTest fills the library with two tasks and a stock before a test
 * begins; NarrowRequirementTest does the same in a small window. A test opens the page, presses
 * what it offers and compares figures, toasts, the saved file or the clipboard. Some change the
 * data behind the open page through the shared stores, to see whether it follows.
 */
#include "tasks/requirement/TaskProgram.h"

#include "beads/restock/RestockList.h"
#include "components/files/FileDialogs.h"
#include "components/navigation/Router.h"
#include "core/files/SafeFile.h"
#include "core/settings/Preferences.h"
#include "tasks/groups/TaskGroups.h"

#include <QClipboard>
#include <QQmlComponent>
#include <QRegularExpression>

namespace {

const PixelColor a01{"A01", "#FAF4C8"};
const PixelColor b03{"B03", "#9ADE6D"};

class RequirementPagesTest : public testing::Test {
protected:
    explicit RequirementPagesTest(QSize size = {920, 1300})
        : program(size)
    {
        program.addTask("cat", "=Cat, \"the\";=1;\"-1", "mard", {{a01, 300}, {b03, 120}});
        program.addTask("owl", "Owl", "hama", {{{"H05", "#C02435"}, 40}});
        // Cat needs 300 of A01 and has 100, so 200 are missing; B03 is covered with 500 for 120.
        // Nothing of hama is stocked, which leaves H05 unknown rather than missing.
        program.stock("mard", "A01", 100);
        program.stock("mard", "B03", 500);
    }

    // With a task ID the page starts with that task chosen. A failed ASSERT leaves only this
    // helper, so the test that called it still runs on.
    void openCalculator(const QString &taskId = {})
    {
        program.shared<Router>().pushView("Tessellane.Tasks/RequirementCalculatorPage", {{"taskId", taskId}});
        ASSERT_TRUE(program.offers("Select all"));
    }

    TaskProgram program;
};

class NarrowRequirementTest : public RequirementPagesTest {
protected:
    NarrowRequirementTest()
        : RequirementPagesTest({420, 800})
    {
    }
};

} // namespace

TEST_F(RequirementPagesTest, FollowTheChoiceAndTheStock)
{
    openCalculator("cat");
    EXPECT_TRUE(program.shows("420 beads to go"));
    EXPECT_TRUE(program.shows("200 beads missing"));
    // A cut text would keep its property, so the width is compared as well. B03 is the one colour
    // of two that is enough.
    const auto isWhole = [](const QQuickItem *text) {
        return text->property("text") == "Enough: 1 of 2" && text->width() >= text->implicitWidth();
    };
    EXPECT_TRUE(QTest::qWaitFor([&] { return std::ranges::any_of(program.texts(), isWhole); }))
        << "beside a long figure";
    program.press("Owl");
    EXPECT_TRUE(program.shows("460 beads to go"));
    program.stock("mard", "A01", 300);
    EXPECT_TRUE(program.hides("200 beads missing"));
    const auto finish = [](Connection &connection) {
        connection.execute("UPDATE bead_tasks SET status = 'done' WHERE id = 'cat'");
    };
    // The plus turns the lambda, which captures nothing, into a plain function pointer. Of 460
    // beads cat's 420 fall away and owl's 40 stay.
    await(program.shared<BeadTasks>().change(+finish));
    EXPECT_TRUE(program.shows("40 beads to go")) << "what is done needs nothing";

    // Without its table the next sum fails. This comes last, because the colours of tasks can't be
    // read afterwards.
    const auto damage = [](Connection &connection) {
        connection.execute("ALTER TABLE bead_task_colors RENAME TO gone");
    };
    await(program.shared<BeadTasks>().change(+damage));
    program.press("Add up again");
    EXPECT_TRUE(program.shows("The beads couldn't be added up. Try again."));
}

TEST_F(RequirementPagesTest, WaitWithManyTasksAndTakeAHundred)
{
    for (int i = 0; i < 105; ++i)
        program.addTask(QString::number(i), "Task " + QString::number(i), "mard", {{a01, 10}});
    openCalculator("cat");
    program.press("Select all");
    EXPECT_TRUE(program.shows("100 tasks chosen"));
    EXPECT_TRUE(program.offers("Add up"));
    for (QQuickItem *text : program.texts()) {
        if (text->property("text") == "Search tasks")
            program.click(*text);
    }
    // The case of the letters differs from the title, and Owl must still be found. It has to lie
    // outside the hundred chosen, or the press would not run into the limit.
    for (const char letter : {'o', 'W', 'l'})
        QTest::keyClick(&program.window(), letter);
    program.press("Owl");
    EXPECT_EQ(program.toast(), "You can choose up to 100 tasks at once");
    EXPECT_TRUE(program.shows("100 tasks chosen"));
    program.press("Add up");
    EXPECT_TRUE(program.shows("Beads you need"));
    program.press("Clear");
    EXPECT_TRUE(program.shows("Choose tasks to see what they need"));
}

TEST_F(RequirementPagesTest, FindTasksByGroup)
{
    // Only owl moves, so cat is the one task left without a group, hence "To do 1".
    const QString group = await(program.shared<BeadTasks>().change(addTaskGroup, QString("Gifts"), QString())).id;
    await(program.shared<BeadTasks>().change(moveTaskToGroup, QString("owl"), std::optional(group)));
    openCalculator();
    program.press("Show one group");
    program.answer("No group");
    EXPECT_TRUE(program.hides("Owl"));
    EXPECT_TRUE(program.offers("To do 1"));
    program.press("Show one group");
    program.answer("Gifts");
    EXPECT_TRUE(program.shows("Owl"));
}

TEST_F(RequirementPagesTest, PutMissingBeadsOnTheShoppingList)
{
    openCalculator("cat");
    program.press("Add to shopping list");
    program.answer("Add 1 pack");
    EXPECT_EQ(program.toast(), "Added to your shopping list");
    const QList<RestockItem> list = await(program.shared<RestockList>().read(restockItems));
    ASSERT_EQ(list.size(), 1);
    EXPECT_EQ(list[0].code, "A01");
    EXPECT_EQ(list[0].brandName, "MARD");
}

TEST_F(RequirementPagesTest, LeadToTheStockAndBack)
{
    program.shared<Preferences>().store("bead_onboarded_v1", true);
    QQmlComponent component(qmlEngine(&program.window()));
    // The object is made in the window's own engine, so Requirements is the one the program uses.
    // show() runs inside create(), when the object is completed.
    component.setData(
        "import QtQml\nimport Tessellane.Tasks\nQtObject { Component.onCompleted: Requirements.show(['owl']) }", {});
    const std::unique_ptr<QObject> asker(component.create());
    program.answer("Open stock");
    EXPECT_TRUE(program.shows("What's in your boxes, at a glance"));
    program.stock("hama", "H05", 40);
    program.press("Back");
    EXPECT_TRUE(program.shows("You have enough of every colour. Off you go!"));
}

TEST_F(RequirementPagesTest, SaveATableForSpreadsheets)
{
    program.addTask("free", "Free", "mard", {{{"#00E123", "#00E123"}, 7}});
    openCalculator();
    program.press("Select all");
    QString name;
    QString path;
    // Name and path are captured by reference, so one function serves both presses: while path is
    // empty it returns no file, as after a cancel.
    program.shared<FileDialogs>().answerer = [&](const FileQuestion &question) {
        name = question.fileName;
        return path.isEmpty() ? QStringList() : QStringList(path);
    };
    program.press("Save as table");
    EXPECT_EQ(program.toast(), "The table wasn't saved") << "the user cancelled";
    EXPECT_TRUE(QRegularExpression("^Beads you need_3_tasks_\\d{8}_\\d{4}\\.csv$").match(name).hasMatch())
        << name.toStdString();
    path = program.profile().filePath("beads.csv");
    program.press("Save as table");
    EXPECT_EQ(program.toast(), "Table saved");
    // Within a brand rows go by status, not by code: too few, in no colour system, enough. A task
    // of another brand leaves its cell empty, one of the same brand has 0. The apostrophe keeps
    // 00E123 from being read as a number with an exponent. The sum is 40 + 300 + 7 + 120 = 467.
    // The byte order mark has a literal of its own, because the B of Brand would otherwise count
    // as a digit of the last hex escape.
    EXPECT_EQ(readFile(path).value_or("").toStdString(),
              "\xEF\xBB\xBF"
              "Brand,Colour code,Colour,Needed in all,Done,Still needed,Free: still needed,Owl: still needed,"
              "\"'=Cat, \"\"the\"\";'=1;'\"\"-1: still needed\",In stock,Missing,Status\r\n"
              "HAMA,H05,#C02435,40,0,40,,40,,,,Stock unknown\r\n"
              "MARD,A01,#FAF4C8,300,0,300,0,,300,100,200,Too few\r\n"
              "MARD,'00E123,#00E123,7,0,7,7,,0,0,,In no colour system\r\n"
              "MARD,B03,#9ADE6D,120,0,120,0,,120,500,0,Enough\r\n"
              ",,,467,0,467,7,40,420,,200,\r\n");
}

TEST_F(NarrowRequirementTest, CopyWhatIsMissing)
{
    openCalculator("cat");
    // Owl adds a task and a brand to the heading, but its stock is unknown, so only A01 is listed.
    program.press("Owl");
    program.press("Show beads");
    program.press("Copy");
    program.answer("Only what's missing");
    EXPECT_EQ(program.toast(), "Missing beads copied");
    EXPECT_EQ(QGuiApplication::clipboard()->text().toStdString(),
              "Tessellane Guild · Beads you need · Missing beads\n2 tasks\nHAMA / MARD\nColours short: 1 · beads: 200\n"
              "Beads whose stock is unknown are not on this list.\n\n"
              "MARD A01 #FAF4C8 300 beads to go, 100 in stock, 200 missing");
}
