#include "RestockCandidates.h"

#include "patterns/colors/ColorUsage.h"

static RestockCandidate candidate(const QList<RestockItem> &list, const MissingBeads &missing)
{
    RestockCandidate candidate;
    candidate.missingBeads = missing.count;
    RestockItem &item = candidate.item;
    item.brandKey = missing.brandKey;
    item.brandName = missing.brandName;
    item.code = normalizeColorKey(missing.code);
    item.hex = missing.hex;
    const auto ofBrand = std::ranges::find(list, item.brandKey, &RestockItem::brandKey);
    if (ofBrand != list.end())
        item.packSize = ofBrand->packSize;
    for (const RestockItem &line : list) {
        if (line.brandKey == item.brandKey && line.code == item.code)
            candidate.listedPacks = line.packs;
    }
    item.packs = candidate.listedPacks > 0 ? 0 : (missing.count + item.packSize - 1) / item.packSize;
    return candidate;
}

QList<RestockCandidate> restockCandidates(const QList<RestockItem> &list, const QList<MissingBeads> &missing)
{
    QList<RestockCandidate> candidates;
    for (const MissingBeads &beads : missing) {
        if (beads.count > 0)
            candidates += candidate(list, beads);
    }
    return candidates;
}
