#pragma once

#include "sync/exchange/Exchange.h"

/// Learns which documents the cloud has: only what has changed, if the list is known already. After it the sync states
/// are those of the user. "report" hears how many entries are read.
[[nodiscard]] QCoro::Task<> readCloudList(ExchangePtr exchange, std::function<void(int)> report);
