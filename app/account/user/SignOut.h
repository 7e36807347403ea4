#pragma once

#include "components/pages/PageObject.h"

#include <QCoro/QCoroTask>

/// Signs the user out after a question, and leads home, unless the view that asks has closed meanwhile. What he has
/// written goes, so a page with something unsaved asks first, and he may stay.
class SignOut : public PageObject {
    Q_OBJECT
    QML_ELEMENT

public:
    using PageObject::PageObject;

    Q_INVOKABLE void ask();

private:
    [[nodiscard]] QCoro::Task<> askAndSignOut();
};
