#pragma once

#include <QImage>
#include <QList>

namespace standin {

struct MotifName {
    QString chinese;
    QString english;
};

// A sprite is a creature in a colour and a coat. Each is a place in one of these lists.

const QList<MotifName> &motifCreatures();
const QList<MotifName> &motifColors();
const QList<MotifName> &motifCoats();

/// One pixel for each cell.
QImage drawMotif(int creature, int color, int coat);

} // namespace standin
