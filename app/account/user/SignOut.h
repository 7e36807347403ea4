#pragma once

#include "components/pages/PageObject.h"

#include <QCoro/QCoroTask>

/// Signs the user out after a question, unless the view that asks has closed meanwhile.
class SignOut : public PageObject {
    Q_OBJECT
    QML_ELEMENT

public:
    using PageObject::PageObject;

    Q_INVOKABLE void ask();

signals:
    void confirmed();

private:
    [[nodiscard]] QCoro::Task<> askAndSignOut();
};
