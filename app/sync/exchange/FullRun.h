#pragma once

#include "sync/exchange/Exchange.h"

/// Sends what changed here, then brings here what changed in the cloud.
[[nodiscard]] QCoro::Task<> runExchange(ExchangePtr exchange, std::function<void(int)> report);

/// Only learns what the cloud has.
[[nodiscard]] QCoro::Task<> lookIntoCloud(ExchangePtr exchange, std::function<void(int)> report);
