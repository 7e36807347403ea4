#pragma once

#include "sync/exchange/Exchange.h"

/// Lets go of documents that were deleted in the cloud. One that was changed here since is sent as a new one.
void removeDeletedDocuments(Connection &connection);

/// Brings what is new or newer in the cloud into the library, as long as nothing was changed here. A new document only
/// stands for its content, which comes when the user opens it.
[[nodiscard]] QCoro::Task<> placeDocuments(ExchangePtr exchange);

/// Only lets something stand for those that the library lacks.
[[nodiscard]] QCoro::Task<> placeNewDocuments(ExchangePtr exchange);

/// Stores what stands for a document in the cloud, or brings it up to date. Does nothing where there is content, and
/// tells so.
bool placePlaceholder(Connection &connection, const QString &syncId);
