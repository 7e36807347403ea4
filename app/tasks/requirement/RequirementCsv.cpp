/*
 * Builds a CSV table of a requirement and a name for its file. The titles, one line for each
 * colour and a last line of sums all pass through lineOf(), and must agree in the number and order
 * of their cells: a column added to one of the three has to be added to the others. Tasks get
 * columns of their own only if there are several. Brand names, codes and the titles of tasks go
 * through textCell() before lineOf() quotes them.
 */
#include "RequirementCsv.h"

#include "components/texts/LanguageController.h"
#include "core/files/FileNames.h"
#include "tasks/requirement/Requirement.h"

#include <QRegularExpression>

/// Spreadsheet programs would compute what looks like a formula, and "007" or "00E123" would come back as a number.
/// Some of them part cells by semicolons, and take no notice of quotes within one.
static QString textCell(QString text)
{
    // Both alternatives match a position and no character, so replace() only inserts an
    // apostrophe: "=1+2" becomes "'=1+2", "007" becomes "'007" and "a;-b" becomes "a;'-b". A lone
    // "0" stays as it is.
    static const QRegularExpression misread(R"((?<![^;\r\n])(?="*[=+\-@\t\r])|^(?=0\d|\d+E\d+$))");
    return text.replace(misread, "'");
}

// An unknown number gives an empty cell, which differs from a known 0.
static QString numberCell(std::optional<qint64> number) { return number ? QString::number(*number) : QString(); }

static QString lineOf(const QStringList &cells)
{
    static const QRegularExpression special("[,\"\n\r]");
    QStringList written;
    // A copy, since replace() changes the cell in place. The cell a"b is written as "a""b".
    for (QString cell : cells)
        written += cell.contains(special) ? '"' + cell.replace('"', "\"\"") + '"' : cell;
    return written.join(',') + "\r\n";
}

static QStringList titles(const Requirement &requirement, const LanguageController &language)
{
    constexpr int longest = 20;
    QStringList cells;
    for (const QString key : {"beadRequirementCsvBrand", "beadRequirementCsvCode", "beadRequirementCsvHex",
                              "beadRequirementCsvRequired", "workflowStatusDone", "beadRequirementCsvRemaining"})
        cells += language.translate(key);
    // The same condition as for the sources in requirementCsv(). If the two differed, titles would
    // stand above the wrong columns.
    if (requirement.sources.size() > 1) {
        for (const RequirementSource &source : requirement.sources) {
            const QString name =
                source.title.isEmpty() ? language.translate("beadRequirementUnnamedTask") : source.title.left(longest);
            cells += textCell(language.translate("beadRequirementTaskColumn", {{"name", name}}));
        }
    }
    for (const QString key : {"beadRequirementCsvStock", "beadRequirementCsvShortage", "beadRequirementCsvStatus"})
        cells += language.translate(key);
    return cells;
}

QByteArray requirementCsv(const Requirement &requirement, const LanguageController &language)
{
    // Empty for a single task, so that the loops over it add no cells. Two tasks give 6 + 2 + 3 =
    // 11 cells a line, one task gives 9.
    const QList<RequirementSource> sources =
        requirement.sources.size() > 1 ? requirement.sources : QList<RequirementSource>();
    QHash<QString, qint64> remainingOfTasks;
    QString table = lineOf(titles(requirement, language));
    for (const RequirementBrand &brand : requirement.brands) {
        for (const RequirementRow &row : brand.rows) {
            QStringList cells{textCell(brand.name),     textCell(row.code),   row.hex,
                              numberCell(row.required), numberCell(row.done), numberCell(row.remaining)};
            for (const RequirementSource &source : sources) {
                const qint64 remaining = row.remainingByTask.value(source.taskId);
                remainingOfTasks[source.taskId] += remaining;
                // Blank where the task uses another brand; a 0 is written only within its own
                // brand.
                cells += source.brandKey == brand.key ? numberCell(remaining) : QString();
            }
            cells += {numberCell(row.stock), numberCell(row.shortage),
                      language.translate(requirementStatusTextKey(row.status))};
            table += lineOf(cells);
        }
    }
    const RequirementTotals &totals = requirement.totals;
    QStringList sums{{}, {}, {}, numberCell(totals.required), numberCell(totals.done), numberCell(totals.remaining)};
    for (const RequirementSource &source : sources)
        sums += numberCell(remainingOfTasks.value(source.taskId));
    // With the stock of some colour unknown, a sum would look complete without being so.
    sums += {totals.hasUnknownStock ? QString() : numberCell(totals.stock), numberCell(totals.shortage), QString()};
    // With the mark, without which spreadsheet programs of Windows misread Chinese titles.
    return "\xEF\xBB\xBF" + (table + lineOf(sums)).toUtf8();
}

static QString fileNamePart(QString title)
{
    static const QRegularExpression edges(R"(^[.\s]+|[.\s]+$)");
    static const QRegularExpression blanks(R"(\s+)");
    constexpr int longest = 40;
    // Cut last, so that the limit holds for the name after the replacements.
    title = safeFileName(title.remove(edges)).replace(blanks, "_").left(longest);
    return title.isEmpty() ? "bead_list" : title;
}

QString requirementFileName(const Requirement &requirement, const LanguageController &language)
{
    // Only a single task lends its title to the name; otherwise their number stands there.
    const qsizetype count = requirement.sources.size();
    const QString tasks = count == 1 ? requirement.sources[0].title
                                     : language.translate("beadRequirementSourceCount", {{"count", count}});
    return language.translate("beadRequirementTitle") + '_' + fileNamePart(tasks) + '_'
        + QDateTime::currentDateTime().toString("yyyyMMdd_HHmm") + ".csv";
}
