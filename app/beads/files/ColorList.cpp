#include "ColorList.h"

#include <QRegularExpression>

static bool isColor(const QString &text)
{
    static const QRegularExpression color("^#?[0-9a-fA-F]{6}$");
    return color.match(text).hasMatch();
}

/// The first cell that is no colour; nothing when there is none. But where "A01" follows "1", that only counts the
/// rows.
static QString codeIn(const QStringList &cells)
{
    static const QRegularExpression number("^[0-9]+$");
    static const QRegularExpression letteredCode("^[A-Za-z]+[0-9]+$");
    const QString first = cells.value(std::ranges::find_if_not(cells, isColor) - cells.begin());
    const auto lettered = std::ranges::find_if(
        cells, [](const QString &cell) { return !isColor(cell) && letteredCode.match(cell).hasMatch(); });
    return number.match(first).hasMatch() && lettered != cells.end() ? *lettered : first;
}

/// Some people part the cells by whatever comes to mind.
static QStringList smallerCells(const QStringList &cells)
{
    static const QRegularExpression separators(R"([,，\t;；\s]+)");
    return cells.join(' ').split(separators, Qt::SkipEmptyParts);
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
