#pragma once

#include "store/sync/SyncTombstone.h"
#include "sync/exchange/Exchange.h"

/// Deletes documents in the cloud that were deleted here. What the server refuses is tried again next time. Tells
/// whether there were any.
[[nodiscard]] QCoro::Task<bool> pushDeletions(ExchangePtr exchange);

/// Deletes one that the user wants gone. Throws a Failure when the server does not do it.
[[nodiscard]] QCoro::Task<> pushDeletion(ExchangePtr exchange, SyncTombstone deletion);
