/*
 * Feeds texts, saved spreadsheets and workbooks built in memory to TableFiles and checks what
 * colorsIn() and stockListIn() make of the table. Input becomes a Table first, through tableIn()
 * or tableOfText(), and colorsOf() and stockOf() then write the findings as one short line to
 * compare. The rule behind most cases is that an unclear number is left open, as 0 or as a choice
 * between columns, and never guessed. Damaged or oversized workbooks have to give an empty result.
 */
#include "beads/files/TableFiles.h"

#include "beads/files/ColorList.h"
#include "beads/files/StockList.h"
#include "beads/files/TableText.h"
#include "support/Await.h"
#include "system/ChineseText.h"

#include <QDir>
#include <gtest/gtest.h>
#include <random>
#include <zip.h>

namespace {

Table tableIn(const QByteArray &file)
{
    TableFiles files;
    // Hands in the function for Chinese text, so files read here can go through it as well.
    files.chineseText = chineseText;
    return await(files.read(file));
}

QString colorsOf(const Table &table)
{
    QStringList colors;
    // Code and colour are joined without a blank, as in "A01#FF0000", and the colours follow in
    // the order in which they were found.
    for (const PixelColor &color : colorsIn(table))
        colors += color.code + color.color;
    return colors.join(' ');
}

/// As "A01=500", with "A01=0" for a number that isn't clear, and "or" between the numbers to choose from.
QString stockOf(const Table &table, const QStringList &codes = {}, std::optional<int> place = {})
{
    QList<BeadItem> beads;
    // Only the codes matter here: they stand for the beads the user already has, which lets the
    // reader recognize names such as "Light Red" or "7" as codes.
    for (const QString &code : codes)
        beads.emplaceBack().code = code;
    // place answers the question which column holds the numbers. Without it an ambiguous table
    // comes back with its places to choose from.
    const StockList list = stockListIn(table, ListParts(beads), place);
    QStringList stock;
    for (const StockLine &line : list.lines)
        stock += QString("%1=%2").arg(line.code).arg(line.quantity);
    QStringList places;
    // A place reads as title and examples, such as "Left(12)". A column without a title leaves
    // just the brackets, "(2) or (500)".
    for (const NumberPlace &each : list.places)
        places += each.title + '(' + each.examples + ')';
    // The text of the places is appended even when empty, which would leave a blank at the end;
    // trimmed() removes it.
    return (stock + QStringList(places.join(" or "))).join(' ').trimmed();
}

QString stockOf(const QByteArray &file) { return stockOf(tableIn(file)); }

/// A workbook whose parts are these, by their names.
QByteArray workbook(const QMap<QString, QByteArray> &parts)
{
    // Starts as an empty buffer that libzip lets grow, so no file on disk is needed.
    zip_source_t *source = zip_source_buffer_create(nullptr, 0, 0, nullptr);
    // zip_close() gives up the archive's hold on the source. The extra reference keeps the written
    // bytes readable until zip_source_free() below.
    zip_source_keep(source);
    zip_t *zip = zip_open_from_source(source, ZIP_TRUNCATE, nullptr);
    // The buffers are not copied, as the last 0 leaves ownership here, so the parts have to live
    // until zip_close() has written them. A map hands them out sorted by name, so a.xml enters the
    // archive before sheet1.xml.
    for (const auto &[name, part] : parts.asKeyValueRange())
        zip_file_add(zip, name.toUtf8(), zip_source_buffer(zip, part.constData(), zip_uint64_t(part.size()), 0), 0);
    zip_close(zip);
    // Room for one MiB of packed data; a larger archive would be cut off. The huge parts used
    // below repeat one character or one short piece and so pack to far less.
    QByteArray file(1 << 20, '\0');
    zip_source_open(source);
    // Shrinks the buffer to the number of bytes that were really read.
    file.resize(zip_source_read(source, file.data(), zip_uint64_t(file.size())));
    zip_source_free(source);
    return file;
}

QByteArray sheet(const QByteArray &rows, const QByteArray &start = {})
{
    // start goes before the root element, which is where a document type has to stand.
    return start + "<worksheet><sheetData>" + rows + "</sheetData></worksheet>";
}

} // namespace

// One table as several programs have saved it: with a title row, names between code and number, a colour whose quantity
// is not filled in but whose warning level is, merged cells, a sum, and an old list on a second sheet.
TEST(TableFiles, ReadsWhatSpreadsheetProgramsWrote)
{
    // Looks beside this source file, so the sources must still lie where they were compiled.
    const QFileInfoList files = QDir(QFileInfo(__FILE__).path() + "/tables").entryInfoList(QDir::Files);
    // Pins the number, so that a sample that is lost or not found fails the test instead of being
    // skipped.
    ASSERT_EQ(files.size(), 7);
    for (const QFileInfo &info : files) {
        SCOPED_TRACE(info.fileName().toStdString());
        QFile file(info.filePath());
        ASSERT_TRUE(file.open(QFile::ReadOnly));
        const Table table = tableIn(file.readAll());
        // The second code comes out as B03 here and as b03 below: reading colours puts codes into
        // capitals, while a stock list keeps them as written.
        EXPECT_EQ(colorsOf(table), "A01#FAF4C8 B03#00A86B 7#123456");
        // Without titles the numbers could be in more than one column, so the test answers the
        // question in the user's place.
        const auto column = info.fileName().contains("windows") ? std::optional(3) : std::nullopt; // has no titles
        EXPECT_EQ(stockOf(table, {}, column), "A01=1200 b03=500 7=33");
        if (!info.fileName().contains("windows")) // which has no Chinese letters
            EXPECT_EQ(table[1].value(1), "浅黄");
        EXPECT_EQ(table[2].value(1), "Grün hell");
    }
}

// Each as somebody has it: read right, or left to him.
TEST(StockList, ReadsListsAsPeopleHaveThem)
{
    // Codes that are hard to tell from other text: "Light Red" contains a blank, "Red 2" ends in a
    // number, and "7" and "12" are numbers themselves. With them "7,500" means 500 of code 7 and
    // not 7500.
    const QStringList words{"Light Red", "Light Blue", "浅红", "深蓝", "Red 2", "7", "12"};
    const QStringList mard{"A03", "M07"};
    // Six digits or letters up to F could also be a colour, as in 100200 or DECADE. Knowing them
    // as codes decides it.
    const QStringList digits{"100200", "100201", "DECADE"};
    // Where a bag's size is known the counts are multiplied: 2 bags of 1000 give 2000. Where it is
    // not, as in "A01 2包", the code stays with 0. If a column might hold bags or single beads,
    // both readings are offered, as in "Qty(2000 · 1000) or Product(1000 · 1000)".
    const struct {
        const char *what;
        const char *list;
        // Equal codes are added up whatever their case and keep the first spelling: "a01 5 A01 10"
        // gives a01=15. A plainly written 0 drops the line, as for B1 there, while an unclear
        // number such as -3 or 12,34 keeps the code with 0.
        const char *stock;
        // Empty unless a case names codes, so most lists are read with no knowledge of the user's
        // beads.
        QStringList codes{};
    } cases[] = {
        {"chat", "A01 22, A02:33\nC4×1,000 and D5=7", "A01=22 A02=33 C4=1000 D5=7"},
        {"chat with thousands", "A01 1,200, B03 500", "A01=1200 B03=500"},
        {"Chinese chat", "要A01 500颗、B03 1000颗，C05两百颗", "A01=500 B03=1000 C05=200"},
        {"Chinese numbers", "A01一千\nB03 2千颗\nC05 1万\nD05 五百颗", "A01=1000 B03=2000 C05=10000 D05=500"},
        {"wide signs", "Ａ０１：５００\nＢ０３＊２００", "A01=500 B03=200"},
        {"one number for all", "A01、A02、A03各500颗", "A01=500 A02=500 A03=500"},
        {"copied from a chat", "[01.03.26, 12:30:11] Anna: A01 500\n[01.03.26, 12:31:02] Anna: B03 200\n",
         "A01=500 B03=200"},
        {"copied from another", "小明 2026/3/1 12:30\nA01 500\n小明 12:31\nB03*200", "A01=500 B03=200"},
        {"a shop's order", "2x A01\n3x B03\n12x C05", "A01=2 B03=3 C05=12"},
        {"a shop's order in one line", "2x A01 / 3x B03 / 12x C05", "A01=2 B03=3 C05=12"},
        {"a shop's order with blanks", "2 x A01, 3 × B03, 12 x C05", "A01=2 B03=3 C05=12"},
        {"numbers first", "500 A01\n200 B03", "A01=500 B03=200"},
        {"prices", "1 MARD 2.6mm A01 2 x 3,99 € 7,98 €\n2 MARD 2.6mm B03 1 x 3,99 € 3,99 €", "A01=2 B03=1"},
        {"copied from a shop's page", "MARD A01\n¥2.50\nx3\nMARD B03\n¥2.50\nx1\n", "A01=3 B03=1"},
        {"codes without a blank", "A01x500 B03×200 C05*7", "A01=500 B03=200 C05=7"},
        {"a code like a multiplier", "A01 x500\nx9 5", "A01=500 x9=5"},
        {"numbered", "1. A01 500\n2. B03 200\n3. C05 7", "A01=500 B03=200 C05=7"},
        {"with dots before", "• A01: 500\n• B03: 200", "A01=500 B03=200"},
        {"with dashes", "A01 - 500\nB03 – 200", "A01=500 B03=200"},
        {"in brackets", "A01(500) B03（200）", "A01=500 B03=200"},
        {"German thousands", "A01 1.000\nB03 12.500\nC05 500", "A01=1000 B03=12500 C05=500"},
        {"French thousands", "A01 1 000\nB03 2 500\nC05 500", "A01=1000 B03=2500 C05=500"},
        {"French spreadsheet",
         "Code;Quantité\nA01;1\xE2\x80\xAF"
         "000,00\nB03;500,00",
         "A01=1000 B03=500"},
        {"Swiss thousands", "A01 1'000\nB03 2’500", "A01=1000 B03=2500"},
        {"below each other", "A01\n22\nB03\n33", "A01=22 B03=33"},
        {"below a pattern", "A01 B03 C05\n120 45 33", "A01=120 B03=45 C05=33"},
        {"this program's shopping list", "MARD\nA01 2 包 / 2000 颗\nB03 1 pack / 500 beads\nC05 2袋 / 200個",
         "A01=2000 B03=500 C05=200"},
        {"semicolons",
         "\xEF\xBB\xBF"
         "A01;5\r\nA02;7\r\n",
         "A01=5 A02=7"},
        {"quotes", "\"A01\",\"1,200\"\n\"B03\",\"500\"", "A01=1200 B03=500"},
        {"two lists side by side", "A01\t5\tB01\t6\na01\t7\tB02\t8", "A01=12 B01=6 B02=8"},
        {"colours of digits only", "Code,Hex,Qty\nR06,238891,12\nB03,123456,7\nA01,FAF4C8,500", "R06=12 B03=7 A01=500"},
        {"no other colours", "Code,Hex,Qty\nR06,238891,12\nB03,123456,7", "R06=12 B03=7"},
        {"German titles", "Nr.;Farbe;Name;Anzahl;Preis\n1;A01;weiß;500;3,99\n2;B03;rot;200;3,99", "A01=500 B03=200"},
        {"Chinese titles", "色号\t名称\t数量\t库存\nA01\t浅黄\t500\t20\nB03\t绿\t200\t5", "A01=500 B03=200"},
        {"a delivery note", "Delivery note;4712\nPos.;Code;Packs;Quantity;Price\n1;A01;2;1000;4\n2;B03;1;500;2",
         "A01=1000 B03=500"},
        {"numbered rows", "1;A01;FAF4C8;yellow;2.6mm;12", "A01=12"},
        {"a table in a message", "| Code | Beads |\n|---|---|\n| A01 | 500 |\n| B03 | 200 |", "A01=500 B03=200"},
        {"own codes", "Light Red 5\nLight Blue 1,200", "Light Red=5 Light Blue=1200", words},
        {"own codes of an order", "5x Light Red, 7x light blue", "Light Red=5 light blue=7", words},
        {"own Chinese codes", "浅红5颗，深蓝 7颗 Red 2 ×3", "浅红=5 深蓝=7 Red 2=3", words},
        {"own codes and others", "2x Light Red, 深蓝 500颗, Green 7, Red 2 ×3包",
         "Light Red=2 深蓝=500 Green=7 Red 2=0", words},
        {"numbers on both sides", "2x A01, B03 500, C05", "A01=2 B03=500 C05=0"},
        {"own codes of digits", "7,500\n12,200", "7=500 12=200", words},
        {"codes that nobody knows", "Light Red,5\n浅红,7", "Light Red=5 浅红=7"},
        {"one that nobody knows", "A01,5\nLight Red,7\nTotal,12", "A01=5 Light Red=7"},
        {"sums by code", "a01 5 A01 10 B1 0", "a01=15"},

        {"own codes of six digits", "100200,#FF0000,500\n100201,00FF00,200\nDECADE,FFFFFF,7",
         "100200=500 100201=200 DECADE=7", digits},
        {"own codes of six digits in a chat", "100200 500\nDECADE x1,200", "100200=500 DECADE=1200", digits},
        {"thousands behind a comma", "A01, 1,200\nB03, x2,500\nC05, 500", "A01=1200 B03=2500 C05=500"},
        {"thousands behind a sign", "A01 x1.200\nB03 ×1,200\nC05 +1,200", "A01=1200 B03=1200 C05=1200"},
        {"article numbers", "SKU,Colour,Quantity\nMARD-M07,M07,500\nMARD-A03,A03,200", "M07=500 A03=200", mard},
        {"article numbers alone", "Artikelnr.;Menge\nMARD-M07;500\nMARD-A03-XL;200", "M07=500 A03=200", mard},
        {"order numbers", "Order,Name,Quantity,Colour\nW1001,yellow,500,M07\nW1001,green,200,X9", "M07=500 X9=200",
         mard},
        {"an order number above", "Order W1001\nM07 500\nX9 200", "M07=500 X9=200", mard},
        {"bags of a known size", "2 x MARD M07 bag of 1000\n1 x MARD A03 bag of 500", "M07=2000 A03=500"},
        {"a Chinese order", "拼豆 颜色分类：M07 1000粒/包 ×2 ¥5.60\n拼豆 颜色分类：A03 1000粒/包 ×1 ¥2.80",
         "M07=2000 A03=1000"},
        {"how many bags below them",
         "M07, Beutel mit 1000 Stück\nMenge: 2\n6,40 €\nA03, Beutel mit 500 Stück\nMenge: 1", "M07=2000 A03=500"},
        {"bags in the titles", "Colour,Packs of 500,Price 2026\nM07,2,4\nA03,1,4", "M07=1000 A03=500"},
        {"bags in titles that begin with numbers", "颜色,500颗装,2026年价格\nM07,2,3\nA03,1,3", "M07=1000 A03=500"},
        {"Russian bags", "Товар;Кол-во;Цена\nБусины M07 пакет по 1000;2;640\nБусины A03 пакет по 500;1;320",
         "M07=2000 A03=500"},
        {"Italian bags", "Prodotto;Quantità\nM07 confezione da 1000;2\nA03 confezione da 500;1", "M07=2000 A03=500"},
        {"Vietnamese bags", "2 x M07 gói 1000\n1 x A03 gói 500", "M07=2000 A03=500"},
        {"bags and their sizes", "色号\t数量（包）\t每包颗数\t单价\nM07\t2\t1000\t3\nA03\t1\t500\t3",
         "M07=2000 A03=500"},
        {"one bag of each", "Product,Qty\nMARD M07 (1000 pcs),1\nMARD A03 (500 pcs),1", "M07=1000 A03=500"},

        {"bags, or beads in all", "Product,Qty,Price\nMARD M07 (1000 pcs),2,6.40\nMARD A03 (1000 pcs),1,3.20",
         "Qty(2000 · 1000) or Product(1000 · 1000)"},
        {"Spanish bags, or beads in all", "Producto;Cantidad\nM07 (1000 piezas);2", "Cantidad(2000) or Producto(1000)"},
        {"a colour named twice", "Art.;Artikel;Menge\nM07;MARD M07, 1000 Stk;2", "Menge(2000) or Artikel(1000)"},
        {"beads left in a bag", "Bag,Left\nM07 (1000 pcs),730\nA03 (1000 pcs),40",
         "Bag(1000 · 1000) or Left(730 · 40)"},
        {"bags of who knows what", "Colour,Bags\nM07,2\nA03,3", "M07=0 A03=0"},
        {"dates of a workbook", "Date,Colour,Left,Needed\n46384,M07,12,500", "Left(12) or Needed(500)"},
        {"codes above numbers", "A01\nB03\n22\n33", ""},
        {"which of two columns", "A01,500,100\nA02,20,100", "(500 · 20) or (100 · 100)"},
        {"colours or numbers", "R06,238891,12", "(238891) or (12)"},
        {"a column with gaps", "A01;;5\nA02;7;6\nA03;;4", "(7) or (5 · 6 · 4)"},
        {"packs or beads", "A01 2 500\nB03 5", "A01=0 B03=5 (2) or (500)"},
        {"packs or beads of named colours", "A01 yellow 2 500\nB03 green 3 600", "(2 · 3) or (500 · 600)"},
        {"packs of who knows how many", "A01 2包\nB03 3 Beutel\nC05 500", "A01=0 B03=0 C05=500"},
        {"a code without a number", "A01 500, B03, C05 7", "A01=500 B03=0 C05=7"},
        {"no whole number", "A01 12,34\nB03 5", "A01=0 B03=5"},
        {"half a bead", "A01,100\nA02,abc\nB05,-20\nC03,1.5\nH07 1000", "A01=100 A02=0 B05=0 C03=0 H07=1000"},
        {"below nothing", "A01 -3\nB03 5", "A01=0 B03=5"},
        {"too many", "A01 9999999999\nB03 5", "A01=0 B03=5"},
        {"no numbers at all", "A01, B03 and C05, please", ""},
        {"no list", "See you on Monday at 12:30, Anna", ""},
    };
    // Compared as std::string against the UTF-8 literals, so a failure prints readable text,
    // Chinese included.
    for (const auto &[what, list, stock, codes] : cases)
        EXPECT_EQ(stockOf(tableIn(list), codes).toStdString(), stock) << what;
}

// However people mix their ways to write, a number that isn't clear is left out, and none goes to another colour.
TEST(StockList, GivesNoColourTheNumberOfAnother)
{
    // One way has no %2 at all. Such a colour has no number, and its neighbour's must not be taken
    // for it.
    const QStringList ways{"%1 %2", "%1: %2", "%2x %1", "%2 x %1", "%1 ×%2", "%1=%2",  "%1,%2",    "%1 - %2",
                           "%1x%2", "%2 %1",  "%1",     "%1 %2颗", "%1(%2)", "%1 x%2", "%1 %2 pcs"};
    // The line break is listed twice to make it twice as likely as the other gaps.
    const QStringList gaps{"\n", "\n", ", ", "; ", "、", " ", " / ", "\t", " and "};
    // A fixed seed, and a remainder instead of a library distribution, give the same texts with
    // every standard library.
    std::mt19937 random(44);
    const auto any = [&](const QStringList &list) { return list[random() % list.size()]; };
    for (int round = 0; round < 20'000; ++round) {
        // Each text mixes at most two ways to write, picked anew for each colour.
        const QStringList usual{any(ways), any(ways)};
        const QString gap = any(gaps);
        QString text;
        QMap<QString, int> numbers;
        for (const char *code : {"A11", "B22", "C33", "D44"}) {
            // From 100 to 899, so a real number is never 0 and cannot be confused with the 0 for
            // an unclear one.
            const int number = 100 + int(random() % 800);
            numbers[code] = number;
            text += (text.isEmpty()     ? ""
                         : random() % 9 ? gap
                                        : any(gaps))
                + any(usual).replace("%1", code).replace("%2", QString::number(number));
        }
        const StockList list = stockListIn(tableOfText(text), ListParts());
        // Leaving a number out is allowed, giving a wrong one is not. A code that was never
        // written is looked up as 0, so it may appear only with quantity 0.
        for (const StockLine &line : list.lines)
            ASSERT_TRUE(line.quantity == 0 || line.quantity == numbers[line.code])
                << text.toStdString() << "\nhas " << line.quantity << " of " << line.code.toStdString();
    }
}

TEST(StockList, TakesAMomentForAnything)
{
    // 100,000 times 1,200 makes 120,000,000, which still fits an int. No time is measured; work
    // that grew with the square of the length would show as a test that hardly ends.
    EXPECT_EQ(stockOf(QByteArray("A01 1,200 ").repeated(100'000)), "A01=120000000");
    // Five million characters without any list must not hide the one entry at the end.
    EXPECT_EQ(stockOf(("!" + QByteArray(1000, 'x') + '\n').repeated(5'000) + "A01 5"), "A01=5");
}

TEST(TableFiles, FindsColorsHoweverTheyAreWritten)
{
    // A colour without a code is named by its place, so the third one becomes C3, blank lines not
    // counted. Five digits or a G make no colour. In a row such as "2;100201;Grass;0000FF" the
    // leading row number is passed over for the code.
    const std::pair<QByteArray, QString> cases[] = {
        {"A01,#ff0000\nA02;00ff00\n\n  ，#0000ff", "A01#FF0000 A02#00FF00 C3#0000FF"},
        {"ff0000 red\n123456 A01\nA01 12345\n#GG0000 A01", "RED#FF0000 A01#123456"},
        {"No.;Code;Colour\n1;A01;#FF0000\n2;A02;#00FF00\n7;Grass;#00FF00", "A01#FF0000 A02#00FF00 7#00FF00"},
        {"Light Red,#FF0000\nLight Blue,#0000FF", "LIGHT RED#FF0000 LIGHT BLUE#0000FF"},
        {"100200,#FF0000\nDECADE;00FF00\n2;100201;Grass;0000FF", "100200#FF0000 DECADE#00FF00 100201#0000FF"},
        {"Light Red #FF0000\n浅蓝 0000FF\n1 A01 yellow #FAF4C8", "LIGHT RED#FF0000 浅蓝#0000FF A01#FAF4C8"},
    };
    for (const auto &[file, colors] : cases)
        EXPECT_EQ(colorsOf(tableIn(file)), colors) << file.toStdString();
}

TEST(TableFiles, ReadsTheFirstSheetAndNoDamagedOrDangerousOne)
{
    // The cells stand in the wrong order and one reference is in small letters, so the row reads
    // A01, 5 only if cells are placed by their references.
    const QByteArray one = R"(<row><c r="b1"><v>5</v></c><c r="A1" t="str"><v>A01</v></c></row>)";
    // Has no references at all; the cells count from the left, and the text stands in the cell
    // itself.
    const QByteArray other = R"(<row><c t="inlineStr"><is><t>B01</t></is></c><c><v>6</v></c></row>)";
    const QString folder = "xl/worksheets/";
    // 20 MiB of blanks that pack to very little. The good row behind them would give A01=5 if the
    // sheet were read after all.
    const QByteArray bomb = sheet("<row>" + QByteArray(20 << 20, ' ') + "</row>" + one);
    QByteArray attributes;
    // The names are numbered because XML forbids the same attribute twice in an element, and the
    // test is about their number alone.
    for (int i = 0; i < 20'000; ++i)
        attributes += " a" + QByteArray::number(i) + "=''";
    const QByteArray longText = "<sst><si><t>" + QByteArray(1 << 20, 'a') + "</t></si></sst>";
    // Twenty cells point to the same text of one MiB, so a small file would unfold to 20 MiB in
    // the table.
    const QByteArray longCells = QByteArray("<row><c t='s'><v>0</v></c></row>").repeated(20);
    // Most refused files contain the good row, so an empty result shows that the file was turned
    // down and not merely that it held nothing. Cutting 20 bytes off the sheet spoils only its
    // closing tags, and cutting 30 off the archive takes the record at its end that a zip reader
    // starts from.
    const struct {
        const char *name;
        // The last case states its length of 9 because it begins with a zero byte, at which a
        // plain C string would end.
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
