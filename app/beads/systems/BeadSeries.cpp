/*
 * Derives the series of a colour from its code and lists the series that have a special finish.
 */
#include "BeadSeries.h"

// " a12" gives "A"; an empty code stays empty.
QString beadSeries(const QString &code) { return code.trimmed().left(1).toUpper(); }

QList<BeadFinish> beadFinishes(const QString &brandKey)
{
    if (brandKey != "mard")
        return {};
    return {{"P", "beadFinishPearl"},       {"Q", "beadFinishTemp"}, {"R", "beadFinishJelly"},
            {"T", "beadFinishTransparent"}, {"Y", "beadFinishGlow"}, {"Z", "beadFinishPhotochromic"}};
}
