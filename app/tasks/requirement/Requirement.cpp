/*
 * Adds up what tasks still need by brand and colour and sets it against the stock.
 * requirementInput boils one task down to its needs by normalized code, and computeRequirement
 * merges these into sums. Only then does finishedRow compare a colour with the stock, because the
 * tasks of a brand draw on the same beads. The status, the order by urgency and the totals all
 * rest on the finished rows.
 */
#include "Requirement.h"

#include "patterns/colors/ColorUsage.h"

QString requirementStatusTextKey(RequirementStatus status)
{
    static const QHash<RequirementStatus, QString> textKeys{
        {RequirementStatus::enough, "beadRequirementStatusEnough"},
        {RequirementStatus::insufficient, "beadRequirementStatusShort"},
        {RequirementStatus::notStocked, "beadRequirementStatusMissing"},
        {RequirementStatus::completed, "workflowStatusDone"},
        {RequirementStatus::notPaletteColor, "beadRequirementStatusNonPalette"},
        {RequirementStatus::unknownStock, "beadRequirementStatusUnknownStock"},
    };
    return textKeys.value(status);
}

// Gives the first text trimmed or, if it holds nothing but white space, the other one as it is.
static QString firstFilled(const QString &text, const QString &other)
{
    const QString trimmed = text.trimmed();
    return trimmed.isEmpty() ? other : trimmed;
}

RequirementInput requirementInput(const BeadTaskSummary &task, const QList<BeadTaskColor> &lines,
                                  const QList<PixelColor> &palette)
{
    RequirementInput input;
    input.source.taskId = task.id;
    input.source.title = firstFilled(task.title, task.sourceArtworkName);
    input.source.brandKey = task.brandKey.trimmed();
    // Falls back to the key trimmed just above, so the name is empty only if the key is.
    input.source.brandName = firstFilled(task.brandName, input.source.brandKey);
    for (const PixelColor &color : palette)
        input.palette += normalizeColorKey(color.code);
    for (const BeadTaskColor &line : lines) {
        const QString code = normalizeColorKey(line.colorCode);
        if (code.isEmpty())
            continue;
        // Lines whose codes normalize alike share one need: 30 and 20 required make 50. Negative
        // counts add nothing, and the first filled hex is kept.
        RequirementInput::Need &need = input.needs[code];
        need.required += std::max(line.requiredCount, 0);
        need.done += std::max(line.doneCount, 0);
        if (need.hex.isEmpty())
            need.hex = line.colorHex.trimmed();
    }
    return input;
}

namespace {

// A row while tasks are still being added to it. The flag turns true as soon as one of them has
// the code in its palette.
struct Sum {
    RequirementRow row;
    bool isOfPalette = false;
};

} // namespace

// Prefers the hex, then a code that is a colour itself, then a light grey. A missing "#" is put in
// front: "a1b2c3" becomes "#A1B2C3".
static QString shownColor(const QString &hex, const QString &code)
{
    const QString color = !hex.isEmpty() ? hex.toUpper() : isHexColorText(code) ? code : "CCCCCC";
    return color.startsWith('#') ? color : '#' + color;
}

// The first test that holds decides, so their order matters: a colour with nothing remaining is
// completed even if the brand's stock has no such code, but not if the stock is unknown. The row
// must have its stock and remaining count by now.
static RequirementStatus statusOf(const RequirementRow &row, bool isOfPalette, bool isStocked)
{
    using enum RequirementStatus;
    if (!isOfPalette)
        return notPaletteColor;
    if (!row.stock)
        return unknownStock;
    if (row.remaining == 0)
        return completed;
    if (!isStocked)
        return notStocked;
    return *row.stock < row.remaining ? insufficient : enough;
}

/// Compares a colour with the stock, once all tasks have been added up.
static RequirementRow finishedRow(const Sum &sum, const BrandStock &stock)
{
    RequirementRow row = sum.row;
    // A code that is not a colour itself belongs to the brand without any palette. One that is
    // needs a task whose palette has it.
    const bool isOfPalette = sum.isOfPalette || !isHexColorText(row.code);
    row.hex = shownColor(row.hex, row.code);
    // Never negative, as computeRequirement caps what is done at what each task requires.
    row.remaining = row.required - row.done;
    // A stock with entries is known for every colour, with 0 for a code it lacks. An empty one
    // leaves the row's stock absent.
    if (!stock.isEmpty())
        row.stock = stock.value(row.code);
    // With 80 remaining, a stock of 50 gives a shortage of 30 and one of 100 gives 0, which is not
    // the same as an absent shortage.
    if (row.stock && isOfPalette)
        row.shortage = std::max(row.remaining - *row.stock, qint64(0));
    row.status = statusOf(row, isOfPalette, stock.contains(row.code));
    return row;
}

static int urgency(RequirementStatus status)
{
    using enum RequirementStatus;
    // The place in this list is the rank. A status left out of it would get -1 and come before all
    // others.
    static const QList<RequirementStatus> order{notStocked,      insufficient, unknownStock,
                                                notPaletteColor, completed,    enough};
    return int(order.indexOf(status));
}

static bool isMoreUrgent(const RequirementRow &one, const RequirementRow &other)
{
    const auto key = [](const RequirementRow &row) {
        // Tuples compare from left to right. The minus signs put the larger shortage and then the
        // larger remainder first, and the code settles ties, which matters because the rows come
        // out of a hash in no fixed order.
        return std::tuple(urgency(row.status), -row.shortage.value_or(0), -row.remaining, row.code);
    };
    return key(one) < key(other);
}

static RequirementTotals totalsOf(const QList<RequirementBrand> &brands)
{
    RequirementTotals totals;
    qint64 ofBrands = 0;
    for (const RequirementBrand &brand : brands) {
        for (const RequirementRow &row : brand.rows) {
            // Free colours count among the colours and beads, but not among the needed colours or
            // in the coverage.
            const bool isOfBrand = row.status != RequirementStatus::notPaletteColor;
            const bool isNeeded = isOfBrand && row.remaining > 0;
            ++totals.colors;
            totals.required += row.required;
            totals.done += row.done;
            totals.remaining += row.remaining;
            totals.shortage += row.shortage.value_or(0);
            totals.stock += row.stock.value_or(0);
            totals.shortageColors += row.shortage.value_or(0) > 0;
            totals.missingColors += row.status == RequirementStatus::notStocked;
            totals.neededColors += isNeeded;
            // An absent shortage does not equal 0, so a colour of unknown stock is not counted as
            // covered.
            totals.coveredColors += isNeeded && row.shortage == 0;
            totals.hasUnknownStock |= !row.stock;
            totals.hasFreeColors |= !isOfBrand;
            ofBrands += isOfBrand ? row.remaining : 0;
        }
    }
    // If 200 beads are needed and 50 are short, the coverage is 0.75. With nothing needed it keeps
    // its default of 1.
    if (ofBrands > 0)
        totals.coverage = double(ofBrands - totals.shortage) / double(ofBrands);
    return totals;
}

Requirement computeRequirement(const QList<RequirementInput> &inputs, const QHash<QString, BrandStock> &stocks)
{
    QHash<QString, QString> names;
    QHash<QString, QHash<QString, Sum>> sums;
    for (const RequirementInput &input : inputs) {
        const QString &brandKey = input.source.brandKey;
        if (brandKey.isEmpty())
            continue;
        // Tasks may name the same brand differently; the first name is kept.
        if (!names.contains(brandKey))
            names.insert(brandKey, input.source.brandName);
        QHash<QString, Sum> &colors = sums[brandKey];
        for (const auto &[code, need] : input.needs.asKeyValueRange()) {
            if (need.required == 0)
                continue;
            auto &[row, isOfPalette] = colors[code];
            // Capped for each task before adding up, since spare beads of one do not finish
            // another. If one task has 15 of 10 and another 5 of 20, then 15 remain, not 10.
            const qint64 done = std::min(need.done, need.required);
            row.brandKey = brandKey;
            row.code = code;
            row.required += need.required;
            row.done += done;
            row.remainingByTask[input.source.taskId] += need.required - done;
            if (row.hex.isEmpty())
                row.hex = need.hex;
            isOfPalette |= input.palette.contains(code);
        }
    }

    Requirement requirement;
    for (const auto &[key, colors] : sums.asKeyValueRange()) {
        // The brand got its entry before its needs were looked at, so it may be here with no
        // colour that requires beads.
        if (colors.isEmpty())
            continue;
        const BrandStock stock = stocks.value(key);
        RequirementBrand brand;
        brand.key = key;
        brand.name = names.value(key);
        brand.hasStock = !stock.isEmpty();
        for (const Sum &sum : colors) {
            brand.rows += finishedRow(sum, stock);
            brand.remaining += brand.rows.last().remaining;
        }
        std::ranges::sort(brand.rows, isMoreUrgent);
        requirement.brands += brand;
    }
    // Returns before the sources are filled in, so that a requirement without brands is empty
    // throughout.
    if (requirement.brands.isEmpty())
        return requirement;
    std::ranges::sort(requirement.brands, {},
                      [](const RequirementBrand &brand) { return std::pair(brand.name, brand.key); });
    // Lists every input in the order given, even one that added no row.
    for (const RequirementInput &input : inputs)
        requirement.sources += input.source;
    requirement.totals = totalsOf(requirement.brands);
    return requirement;
}
