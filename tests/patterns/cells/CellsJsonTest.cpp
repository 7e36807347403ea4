/*
 * Checks the text form of a layer's cells, a JSON object with keys such as "12_7" for column and
 * row and colour codes as values. Cells painted through cellsOf are written and compared as text
 * or read back, and hand-written JSON is read into the cells expected of it. Malformed, too
 * scattered or too deeply nested input has to end in a RecordError.
 */
#include "patterns/cells/CellsJson.h"

#include "core/record/RecordFields.h"

#include <gtest/gtest.h>

static LayerCells cellsOf(std::initializer_list<std::tuple<int, int, QString>> painted)
{
    LayerCells cells;
    for (const auto &[x, y, code] : painted)
        cells.set(x, y, code);
    return cells;
}

TEST(CellsJson, ComesBackAsItWasWritten)
{
    const LayerCells cells =
        cellsOf({{12, 7, "A01"}, {-17, -1, "#FF00AA"}, {511, 511, "\"樱\\\n"}, {farthestCell, -farthestCell, "A01"}});
    EXPECT_EQ(readCells(writeCells(cells)), cells);
    EXPECT_EQ(writeCells({}), "{}");
}

TEST(CellsJson, DependsOnTheCellsAlone)
{
    // The second "A" replaces "gone" and the empty code removes 9,9, so neither leaves a trace.
    // The keys come out in order although 40,2 was painted first.
    LayerCells repainted = cellsOf({{40, 2, "B"}, {3, 5, "gone"}, {3, 5, "A"}, {9, 9, "B"}, {9, 9, ""}});
    EXPECT_EQ(writeCells(repainted), R"({"3_5":"A","40_2":"B"})");
}

TEST(CellsJson, ReadsWhatOthersWrite)
{
    // Text without an object gives no cells instead of an error. Numbers, true and nested values
    // are kept as their JSON text, while null removes what an earlier duplicate key has set.
    const struct {
        const char *json;
        LayerCells cells;
    } cases[] = {
        {"", {}},
        {" { } ", {}},
        {"[]", {}},
        {"[{\"1_1\":\"A\"}]", {}},
        {"7", {}},
        {"null", {}},
        {"{\n  \"1_2\" : \"A\" ,\r\n\t\"2_2\":\"B\"\n}\n", cellsOf({{1, 2, "A"}, {2, 2, "B"}})},
        {R"({"1_1":5,"2_1":null,"3_1":true,"4_1":"\u0041\"","5_1":""})",
         cellsOf({{1, 1, "5"}, {3, 1, "true"}, {4, 1, "A\""}})},
        {R"({"1_1":{"a":["}",{}]} ,"2_1":"A"})", cellsOf({{1, 1, R"({"a":["}",{}]})"}, {2, 1, "A"}})},
        {R"({"1_1":"A","1_1":"B","2_2":"A","2_2":null})", cellsOf({{1, 1, "B"}})},
        // Places that are none.
        {R"({"":"A","1":"A","1_":"A","_1":"A","1,1":"A","1_2147483647":"A","1_99999999999":"A","a_b":"A","6_1":"A"})",
         cellsOf({{6, 1, "A"}})},
        {R"({"3_4_9":"A"})", cellsOf({{3, 4, "A"}})},
    };
    for (const auto &[json, cells] : cases)
        EXPECT_EQ(readCells(json), cells) << json;
}

TEST(CellsJson, RefusesWhatIsNoJson)
{
    for (const char *json : {"{", "nothing", "{\"1_1\"", "{\"1_1\":", "{\"1_1\":\"A", "{\"1_1\":\"A\\",
                             "{\"1_1\":\"A\"", "{\"1_1\":\"A\",}", "{\"1_1\":}", "{\"1_1\":[}", "{\"1_1\":nothing}",
                             "{\"1_1\" \"A\"}", "{1_1:\"A\"}", "{} {}", "[", "]"})
        EXPECT_THROW(readCells(json), RecordError) << json;
}

TEST(CellsJson, BoundsTheMemoryOfScatteredCells)
{
    QByteArray json = "{";
    for (int i = 0; i <= mostTilesOfLayer; ++i)
        json += '"' + QByteArray::number(i * 100) + "_0\":\"A\",";
    // The last comma turns into the closing brace, so the JSON is valid and the refusal can't come
    // from its syntax.
    json.back() = '}';
    EXPECT_THROW(readCells(json), RecordError);
    EXPECT_THROW(readCells("{\"1_1\":" + QByteArray(1 << 20, '[')), RecordError);
}
