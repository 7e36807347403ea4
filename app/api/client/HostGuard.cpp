#include "HostGuard.h"

#include "api/address/SiteAddresses.h"
#include "api/client/FindProxy.h"

#include <QHostInfo>
#include <QPromise>

HostGuard::HostGuard(const Deployment &deployment)
    : m_serverHost(QUrl(siteBaseUrl(deployment)).host())
{
}

bool HostGuard::isOfServer(const QString &host) const
{
    return host == *m_serverHost || host.endsWith('.' + *m_serverHost);
}

static bool isInOwnNetwork(const QHostAddress &address)
{
    bool isIpv4 = false;
    const quint32 ipv4 = address.toIPv4Address(&isIpv4); // an IPv6 address can hold one, too
    const QHostAddress plain = isIpv4 ? QHostAddress(ipv4) : address;
    static const std::array privateNetworks{
        QHostAddress::parseSubnet("10.0.0.0/8"), QHostAddress::parseSubnet("100.64.0.0/10"),
        QHostAddress::parseSubnet("172.16.0.0/12"), QHostAddress::parseSubnet("192.168.0.0/16")};
    return !plain.isGlobal() || plain.isUniqueLocalUnicast()
        || std::ranges::any_of(privateNetworks, [&](const auto &network) { return plain.isInSubnet(network); });
}

QFuture<bool> HostGuard::mayFollow(const QUrl &from, const QUrl &to) const
{
    // A server may send nobody to local files, nor from a protected address to an open one.
    const bool isSafe = to.isValid() && (to.scheme() == "https" || (to.scheme() == "http" && from.scheme() == "http"));
    if (!isSafe || !m_serverHost || isOfServer(to.host()))
        return QtFuture::makeReadyFuture(isSafe);

    if (const QHostAddress address(to.host()); !address.isNull()) // else the toolkit looks for its name
        return QtFuture::makeReadyFuture(!isInOwnNetwork(address));
    const auto answer = std::make_shared<QPromise<bool>>();
    answer->start();
    const auto tell = [answer](bool mayFollow) {
        answer->addResult(mayFollow);
        answer->finish();
    };
    // The request then goes by the same answer, which the toolkit keeps for a minute. It does not keep that a name is
    // unknown: only a proxy may know it, or else it could lead anywhere a moment later.
    QHostInfo::lookupHost(to.host(), [tell, to](const QHostInfo &host) {
        if (!host.addresses().isEmpty())
            return tell(std::ranges::none_of(host.addresses(), isInOwnNetwork));
        proxiesFor(to).then(
            [tell](const QList<QNetworkProxy> &ways) { tell(ways.first().type() != QNetworkProxy::NoProxy); });
    });
    return answer->future();
}
