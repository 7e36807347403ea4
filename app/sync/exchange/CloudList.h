#pragma once

#include "sync/exchange/Exchange.h"

/// Learns which documents the cloud has: only what has changed, if the list is known already. After it the sync states
/// are those of the user. While others keep changing the list, it may lack something, and there is no "cursor".
/// "report" hears how many entries are read.
[[nodiscard]] QCoro::Task<> readCloudList(ExchangePtr exchange, std::function<void(int)> report);

/// For the end of an exchange: if the cloud loses what was just sent, the next one notices it.
[[nodiscard]] QCoro::Task<> noteCloudAfterwards(ExchangePtr exchange);
