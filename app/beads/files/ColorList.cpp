#include "ColorList.h"

#include <QRegularExpression>

static bool isColor(const QString &text)
{
    static const QRegularExpression color("^#?[0-9a-fA-F]{6}$");
    return color.match(text).hasMatch();
}

/// The first cell that is no colour; nothing when there is none. But where "A01" follows "1", that only counts the
/// rows, and what follows "A01" describes it.
static QString codeIn(const QStringList &cells)
{
    static const QRegularExpression number("^[0-9]+$");
    static const QRegularExpression letteredCode("^(?:[0-9]+ +)?([A-Za-z]+[0-9]+)(?: |$)");
    QStringList others = cells;
    others.removeIf(isColor);
    for (const QString &cell : others.mid(0, number.match(others.value(0)).hasMatch() ? others.size() : 1)) {
        if (const auto match = letteredCode.match(cell); match.hasMatch())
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
        const auto color = std::ranges::find_if(cells, isColor);
        if (color == cells.end())
            continue;
        const QString code = codeIn(cells);
        colors +=
            {code.isEmpty() ? QString("C%1").arg(colors.size() + 1) : code.toUpper(), '#' + color->right(6).toUpper()};
    }
    return colors;
}
