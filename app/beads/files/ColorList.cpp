#include "ColorList.h"

#include <QRegularExpression>

static bool isColor(const QString &text)
{
    static const QRegularExpression color("^#?[0-9a-fA-F]{6}$");
    return color.match(text).hasMatch();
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
        const auto code = std::ranges::find_if_not(cells, isColor);
        colors += {code == cells.end() ? QString("C%1").arg(colors.size() + 1) : code->toUpper(),
                   '#' + color->right(6).toUpper()};
    }
    return colors;
}
