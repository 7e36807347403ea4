#include "TableText.h"

#include <QRegularExpression>

/// "A01 1,200" is a code and a number, not two cells. But where a line has other commas, all of them part cells, as in
/// "A01,500,100".
static QString withoutThousands(const QString &line)
{
    static const QRegularExpression number(R"((?<=[^\s,])\s+\K\d{1,3}(?:,\d{3})+(?!\d))");
    QString joined;
    qsizetype end = 0;
    for (auto numbers = number.globalMatch(line); numbers.hasNext();) {
        const QRegularExpressionMatch match = numbers.next();
        joined += line.mid(end, match.capturedStart() - end) + match.captured().remove(',');
        end = match.capturedEnd();
    }
    joined += line.mid(end);
    return joined.contains(',') ? line : joined;
}

/// The one that most lines have.
static QChar separatorOf(const QStringList &lines)
{
    const auto linesWith = [&](QChar separator) {
        return std::ranges::count_if(lines, [&](const QString &line) { return line.contains(separator); });
    };
    return std::max({u'\t', u';', u','}, [&](QChar one, QChar other) { return linesWith(one) < linesWith(other); });
}

Table tableOfText(const QString &text)
{
    static const QRegularExpression lineBreak("\r\n?|\n");
    QStringList lines = text.split(lineBreak);
    for (QString &line : lines)
        line = withoutThousands(line);

    // A cell in quotes may hold separators, line breaks, and quotes that are written twice.
    const QRegularExpression cell(
        QString(R"re( *(?:"((?:[^"]++|"")*+)" *(?=[%1\n])|([^%1\n]*))([%1\n]))re").arg(separatorOf(lines)));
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
