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
    /// Under which the site is registered in China, if at all, and where one can look that up.
    Q_PROPERTY(QString registrationNumber MEMBER m_registrationNumber CONSTANT)
    Q_PROPERTY(QString registrationLookupUrl MEMBER m_registrationLookupUrl CONSTANT)

public:
    explicit Contact(const Deployment &deployment)
        : m_site(siteBaseUrl(deployment))
        , m_supportEmail(deployment.supportEmail)
        , m_registrationNumber(deployment.registrationNumber)
        , m_registrationLookupUrl(deployment.registrationLookupUrl)
    {
    }

private:
    QString m_site;
    QString m_supportEmail;
    QString m_registrationNumber;
    QString m_registrationLookupUrl;
};
