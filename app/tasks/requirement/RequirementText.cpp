/*
 * Writes a requirement as plain text, in one of three forms. requirementText() makes a Writer for
 * one call of lines(), which puts together the head, notes, an empty line and then a line for each
 * colour. The RequirementCopy is handed down to each step: it decides on the summary, on which
 * colours are left and in what order, and on what is told about each.
 */
#include "RequirementText.h"

#include "components/texts/LanguageController.h"

namespace {

// Holds references only, so the requirement and the language must outlive it.
class Writer {
public:
    Writer(const Requirement &requirement, const LanguageController &language)
        : m_requirement(requirement)
        , m_language(language)
    {
    }

    QStringList lines(RequirementCopy copy) const;

private:
    struct Line {
        // Ends with a space, or is empty if there is only one brand, so that it can be put before
        // the code as it is.
        QString brand;
        RequirementRow row;
    };

    QString text(const QString &key, const QVariantMap &values = {}) const { return m_language.translate(key, values); }
    QString counted(const QString &key, qint64 count) const { return text(key, {{"count", count}}); }
    QString joined(const QStringList &parts) const { return parts.join(text("beadRequirementSeparator")); }

    QString titleOf(const RequirementSource &source) const
    {
        return source.title.isEmpty() ? text("beadRequirementUnnamedTask") : source.title;
    }
    QStringList head(RequirementCopy copy) const;
    QString summary(RequirementCopy copy) const;
    QList<Line> rows(RequirementCopy copy) const;
    QString line(const Line &line, RequirementCopy copy) const;
    QString shares(const RequirementRow &row) const;

    const Requirement &m_requirement;
    const LanguageController &m_language;
};

} // namespace

QStringList Writer::head(RequirementCopy copy) const
{
    // The full copy has no entry, and so its title has just the two common parts.
    static const QHash<RequirementCopy, QString> titleKeys{
        {RequirementCopy::shortage, "beadRequirementCopyShortageTitle"},
        {RequirementCopy::required, "beadRequirementCopyRequiredTitle"},
    };
    QStringList title{text("appTitle"), text("beadRequirementTitle")};
    if (const auto key = titleKeys.constFind(copy); key != titleKeys.cend())
        title += text(*key);
    const QList<RequirementSource> &sources = m_requirement.sources;
    QStringList brands;
    for (const RequirementBrand &brand : m_requirement.brands)
        brands += brand.name;
    // Several entries of the requirement may bear the same name, which is told once.
    brands.removeDuplicates();
    return {title.join(" · "),
            sources.size() == 1 ? titleOf(sources[0]) : counted("beadRequirementSourceCount", sources.size()),
            brands.join(" / "), summary(copy)};
}

QString Writer::summary(RequirementCopy copy) const
{
    const RequirementTotals &totals = m_requirement.totals;
    // Each form adds to what it tells: the shortage alone, or all colours and beads, and for the
    // full copy also what remains and what is missing.
    if (copy == RequirementCopy::shortage)
        return text("beadRequirementCopyShortageSummary",
                    {{"colors", totals.shortageColors}, {"beads", totals.shortage}});
    const QString all = text("beadRequirementCopySummary", {{"colors", totals.colors}, {"beads", totals.required}});
    if (copy == RequirementCopy::required)
        return all;
    return joined(
        {all, counted("beadRequirementRemaining", totals.remaining),
         totals.shortage > 0 ? counted("beadRequirementShortage", totals.shortage) : text("beadRequirementNoGap")});
}

QList<Writer::Line> Writer::rows(RequirementCopy copy) const
{
    QList<Line> lines;
    for (const RequirementBrand &brand : m_requirement.brands) {
        for (const RequirementRow &row : brand.rows)
            lines += {m_requirement.brands.size() > 1 ? brand.name + ' ' : QString(), row};
    }
    // The full copy keeps the order of the requirement, and also the colours with a count of 0.
    if (copy == RequirementCopy::full)
        return lines;
    const auto countOf = [copy](const RequirementRow &row) {
        // An unknown shortage counts as 0, so the colour is left out below; lines() adds a note
        // about unknown stock for that.
        return copy == RequirementCopy::shortage ? row.shortage.value_or(0) : row.required;
    };
    lines.removeIf([&](const Line &line) { return countOf(line.row) == 0; });
    // The negated count puts the largest first, and equal counts go by code: A7 with 5, B2 with 5
    // and A1 with 9 come out as A1, A7, B2. Codes compare as text, so A10 stands before A2.
    // Colours of two brands that agree in both keep the order of the brands.
    std::ranges::stable_sort(lines, {}, [&](const Line &line) { return std::pair(-countOf(line.row), line.row.code); });
    return lines;
}

// Each share begins with a line break, so the result can be appended to the line of its colour.
// Tasks with nothing left to do for the colour are skipped, as are those that do not have it, for
// which value() gives 0.
QString Writer::shares(const RequirementRow &row) const
{
    QString lines;
    for (const RequirementSource &source : m_requirement.sources) {
        if (const qint64 remaining = row.remainingByTask.value(source.taskId); remaining > 0)
            lines += "\n  · " + titleOf(source) + ' ' + counted("beadRequirementRemaining", remaining);
    }
    return lines;
}

QString Writer::line(const Line &line, RequirementCopy copy) const
{
    const RequirementRow &row = line.row;
    const QString color = line.brand + row.code + ' ' + row.hex;
    if (copy == RequirementCopy::required)
        return color + ' ' + counted("beadRequirementCopyRequiredBeads", row.required);
    const QString remaining = counted("beadRequirementRemaining", row.remaining);
    // Unknown stock is told in words and not as 0, which would claim that there is none.
    const QString stock =
        row.stock ? counted("beadRequirementStock", *row.stock) : text("beadRequirementStatusUnknownStock");
    const QString gap = row.shortage ? counted("beadRequirementGap", *row.shortage) : text("beadRequirementGapUnknown");
    if (copy == RequirementCopy::shortage) {
        // For a colour that is not stocked the status takes the place of the number.
        const bool isMissing = row.status == RequirementStatus::notStocked;
        return color + ' ' + joined({remaining, isMissing ? text("beadRequirementStatusMissing") : stock, gap});
    }
    const QString status = text("beadRequirementCopyStatus", {{"status", text(requirementStatusTextKey(row.status))}});
    return joined({color, counted("beadRequirementRequired", row.required), counted("beadRequirementDone", row.done),
                   remaining, stock, gap, status})
        + (m_requirement.sources.size() > 1 ? shares(row) : QString());
}

QStringList Writer::lines(RequirementCopy copy) const
{
    constexpr qsizetype most = 200; // more is a burden for whoever gets the message
    QStringList lines = head(copy);
    if (copy == RequirementCopy::full && m_requirement.totals.remaining == 0)
        lines += text("beadRequirementAllCompletedBanner");
    if (copy == RequirementCopy::shortage && m_requirement.totals.hasUnknownStock)
        lines += text("beadRequirementCopyUnknownStockNote");
    lines += QString();
    const QList<Line> rows = this->rows(copy);
    if (rows.isEmpty())
        lines += text("beadRequirementCopyNoShortage");
    // Of 250 colours the first 200 are written, followed by an empty line and the note. In the two
    // sorted forms those left out are the ones with the smallest counts.
    for (const Line &row : rows.first(std::min(rows.size(), most)))
        lines += line(row, copy);
    if (rows.size() > most)
        lines += {QString(), text("beadRequirementTruncated")};
    return lines;
}

QString requirementText(const Requirement &requirement, RequirementCopy copy, const LanguageController &language)
{
    return Writer(requirement, language).lines(copy).join('\n');
}
