#pragma once

#include "core/settings/Deployment.h"

#include <QUrl>

/// The public pages that the program opens in the browser.
ENUMERATION(OfficialLinkType, website, terms, privacy, tutorials)

/// Requests go to this address with their path behind it.
QString apiBaseUrl(const Deployment &deployment);
QString siteBaseUrl(const Deployment &deployment);

/// The address of a page in a language, such as "zh".
QString sitePageUrl(const Deployment &deployment, OfficialLinkType type, const QString &languageCode);

bool isOnThisMachine(const QUrl &address);

/// Whether nobody on the way can read or change what an address brings. Nobody is on the way within this machine.
bool isProtected(const QUrl &address);

/// Whether both lead to the same server. What is meant for one may go to no other.
bool haveSameOrigin(const QUrl &one, const QUrl &other);
