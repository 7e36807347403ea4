#pragma once

#include "sync/exchange/Exchange.h"

// What looks like somebody else's change may be our own, of which no answer came. So before the user is asked, or a
// deletion is given up, the cloud's version is looked at, once for each revision.

/// Only real conflicts stay. The others are synced, or can be sent over what the cloud has.
[[nodiscard]] QCoro::Task<> lookAtConflicts(ExchangePtr exchange);

/// Decides about deletions of documents that the cloud still has. If somebody has drawn on, the document comes back.
[[nodiscard]] QCoro::Task<> lookAtDeletions(ExchangePtr exchange);
