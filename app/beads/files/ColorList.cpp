#include "ColorList.h"

#include <QRegularExpression>

static bool isColor(const QString &text)
{
    static const QRegularExpression color("^#?[0-9a-fA-F]{6}$");
    return color.match(text).hasMatch();
}

/// Whether a cell may only count the rows.
static bool isRowNumber(const QString &text)
{
    static const QRegularExpression number("^[0-9]{1,4}$");
    return number.match(text).hasMatch();
}

/// What has a "#". Otherwise a code of six digits may stand before the colour.
static QStringList::const_iterator findColor(const QStringList &cells)
{
    const auto isMarked = [](const QString &cell) { return cell.startsWith('#') && isColor(cell); };
    const auto marked = std::ranges::find_if(cells, isMarked);
    if (marked != cells.end())
        return marked;
    const auto code = std::ranges::find_if_not(cells, isRowNumber);
    const auto behindCode = std::find_if(code == cells.end() ? code : code + 1, cells.end(), isColor);
    return behindCode == cells.end() ? std::ranges::find_if(cells, isColor) : behindCode;
}

/// The first of the cells without the colour; nothing when there is none. But where "A01" follows "1", that only counts
/// the rows, and what follows "A01" describes it.
static QString codeIn(const QStringList &others)
{
    static const QRegularExpression plainCode("^(?:[0-9]+ +)?([A-Za-z]+[0-9]+|[0-9]{6})(?: |$)");
    for (const QString &cell : others.mid(0, isRowNumber(others.value(0)) ? others.size() : 1)) {
        if (const auto match = plainCode.match(cell); match.hasMatch())
            return match.captured(1);
    }
    return others.value(0);
}

/// Some people part the cells by whatever comes to mind, but a code may have blanks.
static QStringList smallerCells(const QStringList &cells)
{
    static const QRegularExpression separators(R"([,，\t;；])");
    static const QRegularExpression color(R"((?<![^\s,，;；])(#?[0-9a-fA-F]{6})(?![^\s,，;；]))");
    QStringList smaller = cells.join('\t').replace(color, "\t\\1\t").split(separators);
    for (QString &cell : smaller)
        cell = cell.simplified();
    smaller.removeAll("");
    return smaller;
}

QList<PixelColor> colorsIn(const Table &table)
{
    QList<PixelColor> colors;
    for (const TableRow &row : table) {
        QStringList cells = row.values();
        if (std::ranges::none_of(cells, isColor))
            cells = smallerCells(cells);
        const auto found = findColor(cells);
        if (found == cells.cend())
            continue;
        const QString color = cells.takeAt(found - cells.cbegin());
        const QString code = codeIn(cells);
        colors +=
            {code.isEmpty() ? QString("C%1").arg(colors.size() + 1) : code.toUpper(), '#' + color.right(6).toUpper()};
    }
    return colors;
}
