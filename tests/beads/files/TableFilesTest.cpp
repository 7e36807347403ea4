#include "beads/files/TableFiles.h"

#include "beads/files/ColorList.h"
#include "beads/files/StockList.h"
#include "support/Await.h"
#include "system/ChineseText.h"

#include <QDir>
#include <gtest/gtest.h>
#include <zip.h>

namespace {

Table tableIn(const QByteArray &file)
{
    TableFiles files;
    files.chineseText = chineseText;
    return await(files.read(file));
}

QString colorsOf(const Table &table)
{
    QStringList colors;
    for (const PixelColor &color : colorsIn(table))
        colors += color.code + color.color;
    return colors.join(' ');
}

QString stockOf(const QList<StockLine> &lines)
{
    QStringList stock;
    for (const StockLine &line : lines)
        stock += QString("%1=%2").arg(line.code).arg(line.quantity);
    return stock.join(' ');
}

QString stockOf(const QByteArray &file) { return stockOf(stockLinesIn(tableIn(file))); }

/// A workbook whose parts are these, by their names.
QByteArray workbook(const QMap<QString, QByteArray> &parts)
{
    zip_source_t *source = zip_source_buffer_create(nullptr, 0, 0, nullptr);
    zip_source_keep(source);
    zip_t *zip = zip_open_from_source(source, ZIP_TRUNCATE, nullptr);
    for (const auto &[name, part] : parts.asKeyValueRange())
        zip_file_add(zip, name.toUtf8(), zip_source_buffer(zip, part.constData(), zip_uint64_t(part.size()), 0), 0);
    zip_close(zip);
    QByteArray file(1 << 20, '\0');
    zip_source_open(source);
    file.resize(zip_source_read(source, file.data(), zip_uint64_t(file.size())));
    zip_source_free(source);
    return file;
}

QByteArray sheet(const QByteArray &rows, const QByteArray &start = {})
{
    return start + "<worksheet><sheetData>" + rows + "</sheetData></worksheet>";
}

} // namespace

// One table as several programs have saved it: with a title row, names between code and number, a colour whose quantity
// is not filled in but whose warning level is, merged cells, a sum, and an old list on a second sheet.
TEST(TableFiles, ReadsWhatSpreadsheetProgramsWrote)
{
    const QFileInfoList files = QDir(QFileInfo(__FILE__).path() + "/tables").entryInfoList(QDir::Files);
    ASSERT_EQ(files.size(), 7);
    for (const QFileInfo &info : files) {
        SCOPED_TRACE(info.fileName().toStdString());
        QFile file(info.filePath());
        ASSERT_TRUE(file.open(QFile::ReadOnly));
        const Table table = tableIn(file.readAll());
        EXPECT_EQ(colorsOf(table), "A01#FAF4C8 B03#00A86B 7#123456");
        EXPECT_EQ(stockOf(stockLinesIn(table)), "A01=1200 B03=500 7=33");
        if (!info.fileName().contains("windows")) // which has no Chinese letters
            EXPECT_EQ(table[1].value(1), "浅黄");
        EXPECT_EQ(table[2].value(1), "Grün hell");
    }
}

TEST(TableFiles, FindsQuantitiesInTextFiles)
{
    const std::pair<QByteArray, QString> cases[] = {
        {"\xEF\xBB\xBF"
         "A01;5\r\nA02;7\r\n",
         "A01=5 A02=7"},
        {"A01,500,100\nA02,20,100", "A01=500 A02=20"},
        {"1,500\n2,\n3,7", "1=500 3=7"},
        {"A01 1,200\nB03×30", "A01=1200 B03=30"},
        {"A01 22, A02 33", "A01=22 A02=33"},
        {"A01;\"5\nlarge\";9\nA02;\"1,200\"", "A01=9 A02=1200"},
        {"A01;1.200\nA02;3,00\nA03;40颗", "A01=1200 A02=3 A03=40"},
        {"1;A01;FAF4C8;yellow;2.6mm;12", "A01=12"},
        {"A01;;5\nA02;7;6\nA03;;4", "A01=5 A02=7 A03=4"},
        {"A01\t5\tB01\t6\na01\t7\tB02\t8", "A01=12 B01=6 B02=8"},
        {"A01;9999999999\nA02;0\nABCDEFGHIJKLMNOPQ;1", ""},
        // In a moment, not in minutes.
        {QByteArray("A01 1,200 ").repeated(100'000), "A01=120000000"},
        {("!" + QByteArray(1000, 'x') + '\n').repeated(5'000) + "A01 5", "A01=5"},
    };
    for (const auto &[file, stock] : cases)
        EXPECT_EQ(stockOf(file), stock) << file.left(100).toStdString();
}

TEST(TableFiles, FindsQuantitiesInPastedText)
{
    const std::pair<QString, QString> cases[] = {
        {"A01 22, A02:33\nC4×1,000 and D5=7", "A01=22 A02=33 C4=1000 D5=7"},
        {"A01 1,200 A02 12,34 A03，5", "A01=1200 A02=12 A03=5"},
        {"A01,500,100", "A01=500"},
        {"A01,\"1,200\"", "A01=1200"},
        {"A01\n22", "A01=22"},
        {"MARD\nA01 2 包 / 2000 颗\nB03 1 pack / 500 beads", "A01=2000 B03=500"},
        {"a01 5 A01 10 B1 0 C1 -3 D1-3 E1—4", "A01=15"},
    };
    for (const auto &[text, stock] : cases)
        EXPECT_EQ(stockOf(stockLinesIn(text)), stock) << text.toStdString();
}

TEST(TableFiles, FindsColorsHoweverTheyAreWritten)
{
    const std::pair<QByteArray, QString> cases[] = {
        {"A01,#ff0000\nA02;00ff00\n\n  ，#0000ff", "A01#FF0000 A02#00FF00 C3#0000FF"},
        {"ff0000 red\n123456 A01\nA01 12345\n#GG0000 A01", "RED#FF0000 A01#123456"},
        {"No.;Code;Colour\n1;A01;#FF0000\n2;A02;#00FF00\n7;Grass;#00FF00", "A01#FF0000 A02#00FF00 7#00FF00"},
        {"Light Red,#FF0000\nLight Blue,#0000FF", "LIGHT RED#FF0000 LIGHT BLUE#0000FF"},
    };
    for (const auto &[file, colors] : cases)
        EXPECT_EQ(colorsOf(tableIn(file)), colors) << file.toStdString();
}

TEST(TableFiles, ReadsTheFirstSheetAndNoDamagedOrDangerousOne)
{
    const QByteArray one = R"(<row><c r="B1"><v>5</v></c><c r="A1" t="str"><v>A01</v></c></row>)";
    const QByteArray other = R"(<row><c t="inlineStr"><is><t>B01</t></is></c><c><v>6</v></c></row>)";
    const QString folder = "xl/worksheets/";
    const QByteArray bomb = sheet("<row>" + QByteArray(20 << 20, ' ') + "</row>" + one);
    QByteArray attributes;
    for (int i = 0; i < 20'000; ++i)
        attributes += " a" + QByteArray::number(i) + "=''";
    const QByteArray longText = "<sst><si><t>" + QByteArray(1 << 20, 'a') + "</t></si></sst>";
    const QByteArray longCells = QByteArray("<row><c t='s'><v>0</v></c></row>").repeated(20);
    const struct {
        const char *name;
        QByteArray file;
        QString stock;
    } cases[] = {
        {"the first by name", workbook({{folder + "sheet1.xml", sheet(one)}, {folder + "a.xml", sheet(other)}}),
         "A01=5"},
        {"the only one", workbook({{folder + "data.xml", sheet(other)}}), "B01=6"},
        {"no sheet", workbook({{"mimetype", "A01 5"}}), ""},
        {"a column that no program has",
         workbook({{folder + "sheet1.xml", sheet(R"(<row><c r="ZZZZZZZZZZ1"><v>1</v></c></row>)" + one)}}), "A01=5"},
        {"broken off", workbook({{folder + "sheet1.xml", sheet(one).chopped(20)}}), ""},
        {"texts of its own", workbook({{folder + "sheet1.xml", sheet(one, "<!DOCTYPE x [<!ENTITY a 'aaaaaaaaaa'>]>")}}),
         ""},
        {"names with a prefix",
         workbook({{folder + "sheet1.xml",
                    "<x:worksheet xmlns:x='u'><x:row><x:c><x:v>A01</x:v></x:c>"
                    "<x:c><x:v>5</x:v></x:c></x:row></x:worksheet>"}}),
         "A01=5"},
        {"thousands of attributes", workbook({{folder + "sheet1.xml", sheet("<row" + attributes + "/>" + one)}}), ""},
        {"thousands of elements in each other",
         workbook(
             {{folder + "sheet1.xml", QByteArray("<a>").repeated(2000) + one + QByteArray("</a>").repeated(2000)}}),
         ""},
        {"one long text in many cells",
         workbook({{folder + "sheet1.xml", sheet(longCells + one)}, {"xl/sharedStrings.xml", longText}}), ""},
        {"far too large", workbook({{folder + "sheet1.xml", bomb}}), ""},
        {"half an archive", workbook({{folder + "sheet1.xml", sheet(one)}}).chopped(30), ""},
        {"neither workbook nor text", QByteArray("\0\xD0\nA01 5\n", 9), ""},
    };
    for (const auto &[name, file, stock] : cases)
        EXPECT_EQ(stockOf(file), stock) << name;
}
