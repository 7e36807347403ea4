#include "AboutProgram.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"

#include <QCoreApplication>
#include <QUrl>

QString AboutProgram::version() { return QCoreApplication::applicationVersion(); }

QCoro::Task<AboutInfo> AboutProgram::fetchInfo()
{
    co_return readRecord<AboutInfo>(co_await shared<HttpClient>().getApi(ApiPath::appInfo));
}

QString supportLetter(const QString &address, const QString &version)
{
    // Whoever answers reads it, so it is in one language.
    const QString text = "Hello Tessellane Guild team,\n\n"
                         "Please describe your issue or feedback below:\n\n\n"
                         "---\nApp: Tessellane Guild\nVersion: "
        + version + "\nPlatform: Windows";
    // The address may come from the server, and must not add a recipient or a text of its own.
    return "mailto:" + QUrl::toPercentEncoding(address, "@")
        + "?subject=Tessellane%20Guild%20Support&body=" + QUrl::toPercentEncoding(text);
}
