#pragma once

#include "sync/catalog/ManifestPage.h"
#include "sync/exchange/Exchange.h"

/// Those that the cloud has.
[[nodiscard]] QCoro::Task<QList<CloudFolderEntry>> listFolders(ExchangePtr exchange);

/// Brings the folders here and those in the cloud together. Only what was changed here goes there, or a computer that
/// has not seen a change would undo it.
[[nodiscard]] QCoro::Task<> exchangeFolders(ExchangePtr exchange);

/// Lets works that were not changed here lie where they lie in the cloud: some come before their folder.
void followCloudFolders(Connection &connection);
