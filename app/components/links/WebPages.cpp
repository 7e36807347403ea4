#include "WebPages.h"

#include "api/address/SiteAddresses.h"
#include "components/texts/LanguageController.h"

#include <QDesktopServices>

WebPages::WebPages(const Deployment &deployment, const LanguageController &language)
    : opener(QDesktopServices::openUrl)
    , m_deployment(deployment)
    , m_language(language)
{
}

void WebPages::open(const QString &address) const
{
    static const QStringList schemes{"http", "https", "mailto"};
    const QUrl url(address, QUrl::StrictMode);
    if (url.isValid() && schemes.contains(url.scheme()))
        opener(url);
    else
        qInfo().noquote() << "Not opened:" << address;
}

void WebPages::openOfficial(const QString &name) const
{
    const qsizetype type = namesOf(OfficialLinkType()).indexOf(name);
    if (type >= 0)
        open(sitePageUrl(m_deployment, OfficialLinkType(type), m_language.code()));
}

QString WebPages::linkInto(const QString &location) const { return siteBaseUrl(m_deployment) + "/app" + location; }
