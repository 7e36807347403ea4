#pragma once

#include "sync/comparison/SyncComparison.h"
#include "sync/exchange/Exchange.h"

// What the user does with a difference, see CloudSync. He decided about what he saw, and about nothing else.

Failure changedMeanwhile();

[[nodiscard]] QCoro::Task<> keepLocal(ExchangePtr exchange, SyncConflict shown);
[[nodiscard]] QCoro::Task<> keepCloud(ExchangePtr exchange, SyncConflict shown);
[[nodiscard]] QCoro::Task<> keepBoth(ExchangePtr exchange, SyncConflict shown, QString copyName);
[[nodiscard]] QCoro::Task<> revert(ExchangePtr exchange, SyncEntityState shown, QString cloudHash);
[[nodiscard]] QCoro::Task<> restoreDeletion(ExchangePtr exchange, QString syncId);
[[nodiscard]] QCoro::Task<> deleteCloudCopy(ExchangePtr exchange, CloudCatalogEntry shown);

/// Brings a document back from the recycle bin. Tells whether it was there.
[[nodiscard]] QCoro::Task<bool> restoreFromTrash(ExchangePtr exchange, QString syncId,
                                                 std::optional<QString> folderSyncId);
