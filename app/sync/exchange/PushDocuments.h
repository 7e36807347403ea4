#pragma once

#include "sync/exchange/Exchange.h"

/// Sends the documents that were changed here, each once. What the server refuses is tried again next time.
[[nodiscard]] QCoro::Task<> pushDocuments(ExchangePtr exchange);

/// Sends one that the user wants there. Answers false when the cloud has another version by now, and throws a
/// Failure when the server does not take it.
[[nodiscard]] QCoro::Task<bool> pushDocument(ExchangePtr exchange, QString documentId);
