#pragma once

#include "store/documents/DocumentSummary.h"
#include "sync/comparison/SyncComparison.h"
#include "sync/review/ReviewRow.h"

/// How many lines a section has at most beside the others.
constexpr int fewRows = 30;

/// The lines of a section, or of all of them. The documents are those of the comparison that lie here, by their ids.
QList<ReviewRow> reviewRows(const SyncComparison &comparison, const QHash<QString, DocumentSummary> &documents,
                            ReviewSection section);

/// The one to show when the user has chosen this one: an empty one gives way to all.
ReviewSection shownSection(const SyncComparison &comparison, ReviewSection chosen);
