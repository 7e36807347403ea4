/*
 * Asks the system on a separate thread how to reach a server, and hands the answer to the network
 * manager as a proxy factory, which the next request then consults without waiting.
 */
#include "FindProxy.h"

#include "api/address/SiteAddresses.h"
#include "api/client/ApiException.h"

#include <QCoro/QCoroFuture>
#include <QPointer>
#include <QtConcurrent>

namespace {

/// What the system has said for one server. A redirect may lead to another one.
class FoundProxies : public QNetworkProxyFactory {
public:
    FoundProxies(const QUrl &address, const QList<QNetworkProxy> &proxies)
        : m_address(address)
        , m_proxies(proxies)
    {
    }

    QList<QNetworkProxy> queryProxy(const QNetworkProxyQuery &query) override
    {
        // For any other origin, the system is asked on the spot, on the calling thread.
        return haveSameOrigin(query.url(), m_address) ? m_proxies : proxyForQuery(query);
    }

private:
    const QUrl m_address;
    const QList<QNetworkProxy> m_proxies;
};

} // namespace

QFuture<QList<QNetworkProxy>> proxiesFor(const QUrl &address)
{
    static QThreadPool threads; // the others may be busy for long
    return QtConcurrent::run(&threads,
                             [address] { return QNetworkProxyFactory::proxyForQuery(QNetworkProxyQuery(address)); });
}

QCoro::Task<> findProxy(QNetworkAccessManager &network, QUrl address)
{
    if (isOnThisMachine(address))
        co_return;
    const QPointer there(&network);
    const QList<QNetworkProxy> proxies = co_await proxiesFor(address);
    if (!there)
        throw ApiException(-1, "apiNetworkError");
    // The manager owns the factory and deletes the one before it, so only the address looked up
    // last is answered from memory.
    there->setProxyFactory(new FoundProxies(address, proxies));
}
