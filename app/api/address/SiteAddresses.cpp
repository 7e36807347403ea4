/*
 * Builds the addresses of the API and the public pages, and judges addresses by protection and
 * origin. An alternative base URL in the deployment replaces both the API's and the site's.
 */
#include "SiteAddresses.h"

#include <QHostAddress>

static QString officialLinkPath(OfficialLinkType type)
{
    switch (type) {
    case OfficialLinkType::website:
        return {};
    case OfficialLinkType::terms:
        return "terms.html";
    case OfficialLinkType::privacy:
        return "privacy.html";
    case OfficialLinkType::tutorials:
        return "tutorial/index.html";
    }
    Q_UNREACHABLE();
}

QString apiBaseUrl(const Deployment &deployment)
{
    return deployment.alternativeBaseUrl.value_or("https://api." + deployment.serverHost);
}

QString siteBaseUrl(const Deployment &deployment)
{
    return deployment.alternativeBaseUrl.value_or("https://" + deployment.serverHost);
}

QString sitePageUrl(const Deployment &deployment, OfficialLinkType type, const QString &languageCode)
{
    QString address = siteBaseUrl(deployment);
    // Empty segments add no slash: "zh" with terms gives "/zh/terms.html" behind the base, "zh"
    // with website just "/zh".
    for (const QString &segment : {languageCode.trimmed().toLower(), officialLinkPath(type)}) {
        if (!segment.isEmpty())
            address += "/" + segment;
    }
    return address;
}

bool isOnThisMachine(const QUrl &address)
{
    return address.host() == "localhost" || QHostAddress(address.host()).isLoopback();
}

bool isProtected(const QUrl &address)
{
    return address.scheme() == "https" || (address.scheme() == "http" && isOnThisMachine(address));
}

bool haveSameOrigin(const QUrl &one, const QUrl &other)
{
    // Fills in the usual port, so that https addresses with and without ":443" count as the same
    // origin.
    const auto port = [](const QUrl &url) { return url.port(url.scheme() == "https" ? 443 : 80); };
    return one.scheme() == other.scheme() && one.host() == other.host() && port(one) == port(other);
}
