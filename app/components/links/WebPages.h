#pragma once

#include "core/sharing/SharedObjects.h"

#include <QObject>
#include <QUrl>
#include <functional>

struct Deployment;
class LanguageController;

/// Opens what lies on the web, in the programs that the system has for it.
class WebPages : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(WebPages)

public:
    WebPages(const Deployment &deployment, const LanguageController &language);

    /// Takes addresses of web pages and of people's e-mail. Any other would start whatever a server names.
    Q_INVOKABLE void open(const QString &address) const;
    /// Takes web pages alone, for addresses that other people have written. Tells whether it worked.
    Q_INVOKABLE bool openLink(const QString &address) const;
    /// One of the program's own pages, by its name in OfficialLinkType, such as "terms".
    Q_INVOKABLE void openOfficial(const QString &name) const;

    /// The address that leads to a page of the program, such as "/artworks/42", for people to share.
    Q_INVOKABLE QString linkInto(const QString &location) const;

    /// Tells whether the system knows what to do. Tests take its place.
    std::function<bool(const QUrl &)> opener;

private:
    const Deployment &m_deployment;
    const LanguageController &m_language;
};
