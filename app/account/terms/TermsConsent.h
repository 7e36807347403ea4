#pragma once

#include "components/layers/Layers.h"
#include "components/pages/PageObject.h"

/// Whether somebody agrees to the terms of the service.
class TermsConsent : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(bool given MEMBER m_isGiven NOTIFY changed)

public:
    using PageObject::PageObject;

    /// Asks above a page, for as long as that is to be seen.
    Q_INVOKABLE void ask(QQuickItem *page)
    {
        const QVariantMap place{{"parent", QVariant::fromValue(page)}};
        m_asking->run([=, this] { return shared<Layers>().ask("Tessellane.Account/TermsConsentDialog", place); },
                      [this](const QVariant &answer) {
                          if (!answer.isValid()) // the page has gone
                              return;
                          m_isGiven = answer.toBool();
                          emit changed();
                          if (!m_isGiven)
                              emit refused();
                      });
    }

signals:
    void changed();
    void refused();

private:
    PageAction *const m_asking = new PageAction(this);
    bool m_isGiven = false;
};
