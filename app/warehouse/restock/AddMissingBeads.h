#pragma once

#include "warehouse/restock/RestockCandidates.h"

#include <QCoro/QCoroTask>

class Layers;
class RestockList;

/// Lets the user choose how many packs of missing beads to put on the shopping list.
[[nodiscard]] QCoro::Task<> addMissingBeads(QList<MissingBeads> missing, RestockList &list, Layers &layers);
