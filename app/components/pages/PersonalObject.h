#pragma once

#include "components/pages/PageObject.h"

/// A PageObject in which a user writes, chooses or makes something. Its page can outlast his stay, so it forgets that
/// when he leaves.
class PersonalObject : public PageObject {
    Q_OBJECT
    QML_ANONYMOUS

public:
    using PageObject::PageObject;

    void classBegin() override;

protected:
    /// Lets everything be as on a new page.
    virtual void forgetUser() = 0;
};
