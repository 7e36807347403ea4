#pragma once

#include <QCoro/QCoroTask>
#include <QNetworkAccessManager>

/// To be awaited before a request: the system may take seconds to say how it gets to its server, in which the request
/// itself would hold up its thread. Throws an ApiException when the network is gone by then.
[[nodiscard]] QCoro::Task<> findProxy(QNetworkAccessManager &network, QUrl address);
