#pragma once

#include "sync/exchange/Exchange.h"

/// Documents that changed here and in the cloud, each side in something else, get the changes of both. They wait to be
/// sent then.
[[nodiscard]] QCoro::Task<> joinDocuments(ExchangePtr exchange);
