#pragma once

#include "api/address/SiteAddresses.h"
#include "core/sharing/SharedObjects.h"

#include <QObject>

/// Where people find the program on the web, and whom they can write to.
class Contact : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(Contact)

    Q_PROPERTY(QString site MEMBER m_site CONSTANT)
    Q_PROPERTY(QString supportEmail MEMBER m_supportEmail CONSTANT)

public:
    explicit Contact(const Deployment &deployment)
        : m_site(siteBaseUrl(deployment))
        , m_supportEmail(deployment.supportEmail)
    {
    }

private:
    QString m_site;
    QString m_supportEmail;
};
