#pragma once

#include <QCoro/QCoroTask>
#include <QNetworkAccessManager>
#include <QNetworkProxy>

/// How the system gets to a server, best way first. It may take seconds to say so.
QFuture<QList<QNetworkProxy>> proxiesFor(const QUrl &address);

/// To be awaited before a request: the request itself would hold up its thread until the system has told how it gets to
/// its server. Throws an ApiException when the network is gone by then.
[[nodiscard]] QCoro::Task<> findProxy(QNetworkAccessManager &network, QUrl address);
