/*
 * Checks addresses and hands them to opener, by default the desktop's own handler. Official pages
 * go through open as well, while openLink has a narrower check and passes on what opener answers.
 */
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
    // QUrl gives the scheme in lower case, so "HTTPS" matches too.
    if (url.isValid() && schemes.contains(url.scheme()))
        opener(url);
    else
        qInfo().noquote() << "Not opened:" << address;
}

bool WebPages::openLink(const QString &address) const
{
    const QUrl url(address.trimmed(), QUrl::StrictMode);
    // A host is required, so "https:page" is refused.
    const bool isWebPage =
        url.isValid() && !url.host().isEmpty() && (url.scheme() == "http" || url.scheme() == "https");
    return isWebPage && opener(url);
}

void WebPages::openOfficial(const QString &name) const
{
    // The index becomes the enum value, so the names must come in the order of the enum. An
    // unknown name gives -1 and opens nothing.
    const qsizetype type = namesOf(OfficialLinkType()).indexOf(name);
    if (type >= 0)
        open(sitePageUrl(m_deployment, OfficialLinkType(type), m_language.code()));
}

QString WebPages::linkInto(const QString &location) const { return siteBaseUrl(m_deployment) + "/app" + location; }
