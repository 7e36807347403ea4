/*
 * Checks how the need of beads is added up and judged against a stock. Two tests call
 * computeRequirement with hand-made tasks, colour lines and stocks, without a database; the third
 * writes tasks to a temporary one and goes through loadRequirement. describe turns a row into one
 * string, so a single comparison covers code, counts, stock, shortage and status.
 */
#include "tasks/requirement/Requirement.h"
#include "beads/stock/BeadStock.h"
#include "store/schema/Schema.h"

#include <QTemporaryDir>
#include <gtest/gtest.h>

static BeadTaskSummary task(const QString &id, const QString &brand)
{
    BeadTaskSummary task;
    task.id = id;
    task.title = id;
    task.brandKey = brand;
    return task;
}

static BeadTaskColor line(const QString &code, int required, int done = 0, const QString &hex = {})
{
    BeadTaskColor line;
    line.colorCode = code;
    line.colorHex = hex;
    line.requiredCount = required;
    line.doneCount = done;
    return line;
}

/// Such as "A01 50-5 stock 7 short 38 insufficient".
static std::string describe(const RequirementRow &row)
{
    // Stock and shortage are optional and left out when they are absent, so a missing word tells
    // unknown from 0.
    QString text = QString("%1 %2-%3").arg(row.code).arg(row.required).arg(row.done);
    if (row.stock)
        text += QString(" stock %1").arg(*row.stock);
    if (row.shortage)
        text += QString(" short %1").arg(*row.shortage);
    return (text + ' ' + nameOf(row.status)).toStdString();
}

TEST(RequirementTest, JudgesEachColour)
{
    // Codes end up in upper case and without the #. Done beads count up to the need only: 15 of 10
    // become 10. An empty BrandStock means an unknown stock, which even outranks completed; one
    // with only other colours means 0. A colour of no palette gets no shortage, though 9 are
    // needed and 1 is there.
    const struct {
        const char *about;
        BeadTaskColor line;
        BrandStock stock;
        const char *expected;
    } cases[] = {
        {"one too few", line("a01", 8), {{"A01", 7}}, "A01 8-0 stock 7 short 1 insufficient"},
        {"just enough", line("A01", 8), {{"A01", 8}}, "A01 8-0 stock 8 short 0 enough"},
        {"not among the beads", line("A01", 8), {{"B1", 1}}, "A01 8-0 stock 0 short 8 notStocked"},
        {"more done than needed", line("A01", 10, 15), {{"B1", 1}}, "A01 10-10 stock 0 short 0 completed"},
        {"a brand never used", line("A01", 10, 10), {}, "A01 10-10 unknownStock"},
        {"a colour of no palette", line("#3fa2c4", 9), {{"3FA2C4", 1}}, "3FA2C4 9-0 stock 1 notPaletteColor"},
    };
    for (const auto &each : cases) {
        SCOPED_TRACE(each.about);
        const Requirement result =
            computeRequirement({requirementInput(task("cat", "mard"), {each.line})}, {{"mard", each.stock}});
        ASSERT_EQ(result.brands.size(), 1);
        EXPECT_EQ(describe(result.brands[0].rows[0]), each.expected);
    }
}

TEST(RequirementTest, AddsUpTasksByBrand)
{
    const QList<PixelColor> palette{{"#3FA2C4", "#3FA2C4"}};
    // A01 of mard: cat needs 30 - 5 = 25 and dog 20, together 45; the stock of 40 leaves 5 short.
    // The spaces around mard and the small letter of a01 must not split the row.
    const Requirement result = computeRequirement(
        {requirementInput(task("cat", " mard "), {line("A01", 30, 5), line("C1", 2)}),
         requirementInput(task("dog", "mard"), {line("a01", 20, 0, "#fa0000"), line("3fa2c4", 4)}, palette),
         requirementInput(task("owl", "hama"), {line("A01", 1)}), requirementInput(task("lost", ""), {line("A01", 1)})},
        {{"mard", {{"A01", 40}, {"C1", 1000}}}});
    EXPECT_EQ(result.sources.size(), 4) << "a task without a brand was asked about, too";
    ASSERT_EQ(result.brands.size(), 2);
    EXPECT_EQ(result.brands[0].key, "hama");
    const QList<RequirementRow> &rows = result.brands[1].rows;
    ASSERT_EQ(rows.size(), 3);
    EXPECT_EQ(describe(rows[0]), "3FA2C4 4-0 stock 0 short 4 notStocked") << "the palette of a task has it";
    EXPECT_EQ(describe(rows[1]), "A01 50-5 stock 40 short 5 insufficient");
    EXPECT_EQ(rows[1].hex, "#FA0000");
    EXPECT_EQ(rows[1].remainingByTask, (QHash<QString, qint64>{{"cat", 25}, {"dog", 20}}));
    EXPECT_EQ(rows[2].hex, "#CCCCCC");

    // 45 of A01, 2 of C1, 4 of 3FA2C4 and 1 of hama's A01 make 52; the task without a brand adds
    // nothing. Short are 5 + 4 = 9, and C1 alone is covered.
    EXPECT_EQ(result.totals.remaining, 52);
    EXPECT_EQ(result.totals.shortage, 9);
    EXPECT_EQ(result.totals.neededColors, 4);
    EXPECT_EQ(result.totals.coveredColors, 1);
    EXPECT_TRUE(result.totals.hasUnknownStock);
    EXPECT_TRUE(computeRequirement({requirementInput(task("lost", ""), {line("A01", 1)})}, {}).sources.isEmpty());
}

TEST(RequirementTest, ReadsTasksOfEveryAge)
{
    // Declared before the connection, so the database is closed before its folder is removed.
    const QTemporaryDir profile;
    Connection connection(profile.filePath("tasks.db"));
    prepareSchema(connection);
    addBeadItems(connection, {{{}, "mard", "MARD", "A1"}});
    BeadTaskPattern pattern{{{"A1", "#FF0000"}, {"#00FF00", "#00FF00"}}, {}, {}};
    pattern.cells.set(0, 0, "A1");
    pattern.cells.set(1, 0, "#00FF00");
    pattern.cells.set(2, 0, "#0000FF");
    addBeadTasks(connection, {task("new", "mard"), task("old", "mard"), task("other", "mard")}, pattern);
    // A task without colour lines has to be counted from its pattern, and both ways must give the
    // same rows. The unknown ID "gone" is passed over.
    connection.execute("DELETE FROM bead_task_colors WHERE task_id = 'old'");

    for (const QString id : {"new", "old"}) {
        const Requirement result = loadRequirement(connection, {"gone", id});
        ASSERT_EQ(result.sources.size(), 1);
        ASSERT_EQ(result.brands.size(), 1);
        std::vector<std::string> rows;
        for (const RequirementRow &row : result.brands[0].rows)
            rows.push_back(describe(row));
        EXPECT_EQ(
            rows,
            std::vector<std::string>({"00FF00 1-0 stock 0 short 1 notStocked", "A1 1-0 stock 0 short 1 insufficient",
                                      "0000FF 1-0 stock 0 notPaletteColor"}));
    }
    // Items and tasks get the same key, one that belongs to no system, so the beads that were
    // short before no longer count.
    connection.execute("UPDATE bead_items SET group_key = 'custom:gone'");
    connection.execute("UPDATE bead_tasks SET brand_key = 'custom:gone'");
    EXPECT_EQ(loadRequirement(connection, {"new"}).totals.shortage, 0) << "nobody can buy beads of a deleted system";
}
