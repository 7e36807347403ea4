#pragma once

#include "components/pages/PageObject.h"

/// What the user writes about something that holds works: a title and a few words.
class NamedForm : public PageObject {
    Q_OBJECT
    QML_ANONYMOUS

    Q_PROPERTY(QString title MEMBER m_title)
    Q_PROPERTY(QString description MEMBER m_description)
    Q_PROPERTY(PageAction *saving MEMBER saving CONSTANT)

public:
    using PageObject::PageObject;

    PageAction *const saving = new PageAction(this);

    void classBegin() override;
    /// Lets it close, as all is saved or gone.
    Q_INVOKABLE void forget() { m_isOver = true; }

protected:
    QString title() const { return m_title.trimmed(); }
    QString description() const { return m_description.trimmed(); }
    virtual bool isChanged() const = 0;

private:
    QString m_title;
    QString m_description;
    bool m_isOver = false;
};
