#pragma once

#include "components/pages/PageObject.h"

/// Tells whether the console is open to whoever is signed in. The server has the last word: when it refuses something,
/// the role is asked for again.
class ConsoleAccess : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// The administrator whose console it is. He keeps it while he signs in again; an empty text stands for nobody.
    Q_PROPERTY(QString owner MEMBER m_owner NOTIFY ownerChanged)
    /// He is here now.
    Q_PROPERTY(bool open READ isOpen NOTIFY changed)

public:
    using PageObject::PageObject;

    void classBegin() override;

    bool isOpen() const;

signals:
    void changed();
    void ownerChanged();

private:
    void follow();

    QString m_owner;
    PageAction *const m_asking = new PageAction(this, PageAction::ByPage);
};
