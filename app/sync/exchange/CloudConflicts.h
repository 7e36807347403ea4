#pragma once

#include "sync/catalog/CloudCatalogEntry.h"
#include "sync/exchange/Exchange.h"

// What looks like somebody else's change may be our own, of which no answer came. So before the user is asked, or a
// deletion is given up, the cloud's version is looked at, once for each revision.

/// The cloud's versions of documents that have changed here, too. Of conflicts, only those that nobody has looked at.
QList<CloudCatalogEntry> othersVersions(Connection &connection);

/// Only real conflicts stay. The others are synced, can be sent over what the cloud has, or wait to be joined with it.
[[nodiscard]] QCoro::Task<> lookAtConflicts(ExchangePtr exchange);

/// Decides about deletions of documents that the cloud still has. If somebody has drawn on, the document comes back.
[[nodiscard]] QCoro::Task<> lookAtDeletions(ExchangePtr exchange);
