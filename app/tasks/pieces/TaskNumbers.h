#pragma once

#include "tasks/records/BeadTaskSummary.h"

/// Tells the tasks of one pattern apart: 1, 2, 3 by their ids, in the order in which they were made. Cancelled ones
/// have no number.
QHash<QString, int> taskNumbers(QList<BeadTaskSummary> tasks);
