#include "TableText.h"

#include <QRegularExpression>

/// Whether the commas stand in sentences or prices, as in "2x A01, B03 500" and "3,99 €", and part no cells.
static bool isProse(const QString &text)
{
    static const QRegularExpression pair(R"((?<![A-Za-z0-9#])[A-Za-z]{1,3}-?\d{1,4}(?:\s*[:=xX×*]\s*| +)\d)"
                                         R"(|\d *[xX×*]? +[A-Za-z]{1,3}-?\d{1,4}(?![A-Za-z0-9]))"
                                         R"(|\d,\d\d ?€)");
    return text.contains(pair);
}

/// The one that most lines have.
static QChar separatorOf(const QString &text, const QStringList &lines)
{
    const auto linesWith = [&](QChar separator) {
        return std::ranges::count_if(lines, [&](const QString &line) { return line.contains(separator); });
    };
    const QChar most =
        std::max({u'\t', u';', u','}, [&](QChar one, QChar other) { return linesWith(one) < linesWith(other); });
    return most == ',' && isProse(text) ? QChar('\n') : most;
}

Table tableOfText(const QString &text)
{
    static const QRegularExpression lineBreak("\r\n?|\n");
    const QStringList lines = text.split(lineBreak);

    // A cell in quotes may hold separators, line breaks, and quotes that are written twice. The thousands of a number
    // stay together behind a blank or a sign, as in "A01, 1,200" and "A01 x1,200".
    const QRegularExpression cell(
        QString(R"re( *(?:"((?:[^"]++|"")*+)" *(?=[%1\n])|((?:[^%1\n\d]++|%2|\d)*+))([%1\n]))re")
            .arg(separatorOf(text, lines), R"re((?<=[ :=×*(+]|[ \d,]x| [-–])\d{1,3}(?:,\d{3})++(?!\d))re"));
    Table table;
    TableRow row;
    int column = 0;
    const QString tidy = lines.join('\n') + '\n';
    for (auto cells = cell.globalMatch(tidy); cells.hasNext();) {
        const QRegularExpressionMatch match = cells.next();
        const QString content = match.captured(1).replace("\"\"", "\"") + match.captured(2);
        if (const QString tidied = content.trimmed(); !tidied.isEmpty() && column < mostColumns)
            row.insert(column, tidied);
        ++column;
        if (match.captured(3) == "\n") {
            table += std::exchange(row, {});
            column = 0;
        }
    }
    return table;
}
