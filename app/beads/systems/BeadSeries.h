#pragma once

#include "core/record/Record.h"

/// The group in which a brand shows a colour. Empty for a colour without a code.
QString beadSeries(const QString &code);

/// Beads that are more than coloured, such as those that glow.
struct BeadFinish {
    Q_GADGET
    FIELD(QString, series)
    FIELD(QString, textKey)
};

/// Those of a brand, in their order. The same letters mean nothing with other brands.
QList<BeadFinish> beadFinishes(const QString &brandKey);
