/*
 * Presents a computed Requirement row by row, narrowed by a filter and a search, and hands it on
 * as a CSV file, as copied text or to the restock list. A new requirement, filter or search text
 * loads m_rows again. The counts, the file, the copy and the purchase work on m_requirement
 * itself, so neither the filter nor the search changes them.
 */
#include "RequirementColors.h"

#include "beads/restock/RestockList.h"
#include "beads/stock/BeadCodes.h"
#include "components/files/PlatformFileIo.h"
#include "components/layers/Layers.h"
#include "components/texts/Clipboard.h"
#include "components/texts/LanguageController.h"
#include "tasks/requirement/RequirementCsv.h"
#include "tasks/requirement/RequirementText.h"
#include "warehouse/restock/AddMissingBeads.h"

RequirementColors::RequirementColors(QObject *parent)
    : PageObject(parent)
{
    const auto show = [this] { runAlone(m_rows.load()); };
    connect(this, &RequirementColors::requirementChanged, this, show);
    connect(this, &RequirementColors::filterChanged, this, show);
    connect(this, &RequirementColors::searchChanged, this, show);
}

void RequirementColors::setRequirement(const Requirement &requirement)
{
    m_requirement = requirement;
    emit requirementChanged();
}

void RequirementColors::setFilter(const QString &filter)
{
    // A name that is no RequirementFilter selects all rows.
    m_filter = valueNamed<RequirementFilter>(filter).value_or(RequirementFilter::all);
    emit filterChanged();
}

static bool passes(const RequirementRow &row, RequirementFilter filter)
{
    switch (filter) {
    case RequirementFilter::all:
        return true;
    case RequirementFilter::shortage:
        // An absent shortage counts as 0, so free colours and those of unknown stock do not pass.
        return row.shortage.value_or(0) > 0;
    case RequirementFilter::enough:
        return row.status == RequirementStatus::enough;
    case RequirementFilter::completed:
        // Goes by the beads and not by the status, so a finished colour passes even if its status
        // is unknownStock or notPaletteColor.
        return row.remaining == 0;
    }
    return false;
}

QVariantMap RequirementColors::counts() const
{
    QVariantMap counts;
    // Uses the position of each name as the value of its filter, which requires the values to run
    // from 0 without gaps. A row may pass several filters, so the counts do not add up to the
    // number under all.
    for (int filter = 0; filter < namesOf(m_filter).size(); ++filter) {
        int count = 0;
        for (const RequirementBrand &brand : m_requirement.brands) {
            count += int(std::ranges::count_if(
                brand.rows, [&](const RequirementRow &row) { return passes(row, RequirementFilter(filter)); }));
        }
        counts.insert(nameOf(RequirementFilter(filter)), count);
    }
    return counts;
}

QList<ShownRequirementRow> RequirementColors::shownRows() const
{
    // Upper case, as shownColor gives the stored hex. An empty search is contained in every hex
    // and so hides nothing.
    const QString search = m_search.trimmed().toUpper();
    QList<ShownRequirementRow> shown;
    for (const RequirementBrand &brand : m_requirement.brands) {
        // A single brand needs no heading, so the flag starts as true only where there are
        // several.
        bool isFirst = m_requirement.brands.size() > 1;
        for (const RequirementRow &row : brand.rows) {
            if (!passes(row, m_filter) || !(findsCode(search, row.code) || row.hex.contains(search)))
                continue;
            ShownRequirementRow line;
            // Two brands may use the same code, so the brand is part of the id.
            line.id = row.brandKey + '|' + row.code;
            line.row = row;
            line.statusTextKey = requirementStatusTextKey(row.status);
            line.hasShares = row.remainingByTask.size() > 1;
            // The heading goes to the first row that passes, which need not be the brand's first.
            // Its numbers still cover the whole brand: with 3 of 12 rows shown it says 12 colours.
            if (std::exchange(isFirst, false)) {
                line.brand = brand.name;
                line.colorsOfBrand = int(brand.rows.size());
                line.beadsOfBrand = brand.remaining;
            }
            shown += line;
        }
    }
    return shown;
}

void RequirementColors::toggle(const QString &rowId)
{
    // removeOne tells whether the id was there, so a second call for the same row undoes the
    // first.
    if (!m_expanded.removeOne(rowId))
        m_expanded += rowId;
    emit expandedChanged();
}

QVariantList RequirementColors::sharesOf(const RequirementRow &row) const
{
    QVariantList shares;
    // Follows the order of the sources, since the hash of the row has none. A task without the
    // colour yields 0 and is left out, like one that has finished it.
    for (const RequirementSource &source : m_requirement.sources) {
        if (const qint64 remaining = row.remainingByTask.value(source.taskId); remaining > 0)
            shares += QVariantMap{{"title", source.title}, {"remaining", remaining}};
    }
    return shares;
}

void RequirementColors::save()
{
    saving->run(
        [this] {
            const auto &language = shared<LanguageController>();
            return shared<PlatformFileIo>().saveBytes(requirementCsv(m_requirement, language), "csv",
                                                      requirementFileName(m_requirement, language));
        },
        [this](const SaveResult &result) {
            tell(result.saved ? "beadRequirementExported" : "beadRequirementExportFailed");
        });
}

void RequirementColors::copy(const QString &what) const
{
    // A name that is no RequirementCopy copies the full text.
    const RequirementCopy copy = valueNamed<RequirementCopy>(what).value_or(RequirementCopy::full);
    Clipboard().copy(requirementText(m_requirement, copy, shared<LanguageController>()));
    if (copy == RequirementCopy::required)
        tell("beadRequirementCopyDoneRequired");
    else if (copy == RequirementCopy::full)
        tell("beadRequirementCopyDoneFull");
    else if (m_requirement.totals.shortageColors > 0)
        tell("beadRequirementCopyDoneShortage");
    else
        tell("beadRequirementCopyModeShortageEmptyDesc");
}

void RequirementColors::buyMissing()
{
    QList<MissingBeads> missing;
    for (const RequirementBrand &brand : m_requirement.brands) {
        // Every row is handed over, also where nothing is short; an absent shortage goes in as 0.
        for (const RequirementRow &row : brand.rows)
            missing += {brand.key, brand.name, row.code, row.hex, row.shortage.value_or(0)};
    }
    buying->run([&] { return addMissingBeads(missing, shared<RestockList>(), shared<Layers>()); });
}
