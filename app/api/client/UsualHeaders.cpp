/*
 * Builds the headers anew from the session at each call, and falls back to zh-CN when it offers no
 * language or an empty one.
 */
#include "UsualHeaders.h"

#include "api/session/Session.h"

#include <QCoreApplication>

QList<std::pair<QByteArray, QByteArray>> usualHeaders(const Session &session)
{
    const QString language = session.currentLanguageTag ? session.currentLanguageTag() : QString();
    return {
        {"Accept-Language", language.isEmpty() ? "zh-CN" : language.toUtf8()},
        {"X-Platform", "windows"},
        {"X-App-Version", QCoreApplication::applicationVersion().toUtf8()},
        {"X-Channel", "windows"},
    };
}
