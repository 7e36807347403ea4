/*
 * Collects the distinct series of some beads, and gives all finishes of a brand if at least one of
 * them belongs to such a series.
 */
#include "SeenSeries.h"

#include "beads/systems/BeadSeries.h"

QStringList seriesOf(const QList<BeadItem> &beads)
{
    QSet<QString> series;
    for (const BeadItem &bead : beads)
        series += bead.series;
    // Beads without a series have put an empty string into the set.
    series.remove({});
    QStringList sorted = series.values();
    sorted.sort();
    return sorted;
}

QVariantList finishesAmong(const QStringList &series, const QString &brandKey)
{
    const QList<BeadFinish> all = beadFinishes(brandKey);
    const bool hasAny =
        std::ranges::any_of(all, [&](const BeadFinish &finish) { return series.contains(finish.series); });
    return hasAny ? FieldForm<QList<BeadFinish>>::show(all).toList() : QVariantList();
}
