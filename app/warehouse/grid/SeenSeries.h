#pragma once

#include "beads/stock/BeadItem.h"

#include <QVariant>

/// The series that beads belong to, in order.
QStringList seriesOf(const QList<BeadItem> &beads);

/// What the letters of a brand's series mean, each a BeadFinish; nothing when none of these series has a meaning.
QVariantList finishesAmong(const QStringList &series, const QString &brandKey);
