#pragma once

#include "api/credits/CreditTransaction.h"
#include "components/pages/PageObject.h"

/// How the history of credits is told.
class CreditTexts : public PageObject {
    Q_OBJECT
    QML_ELEMENT

public:
    using PageObject::PageObject;

    /// These are keys of texts.
    Q_INVOKABLE static QString sceneKey(const QString &scene);
    Q_INVOKABLE static QString titleKey(const CreditTransaction &transaction);
    Q_INVOKABLE static QString kindKey(const CreditTransaction &transaction);

    /// When it was, or nothing.
    Q_INVOKABLE QString age(const CreditTransaction &transaction) const;
};
