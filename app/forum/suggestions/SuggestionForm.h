#pragma once

#include "components/files/PhotoList.h"
#include "components/pages/PageObject.h"

/// A suggestion that the user is writing.
class SuggestionForm : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// The server's number for what it is about.
    Q_PROPERTY(int category MEMBER m_category NOTIFY changed)
    Q_PROPERTY(QString title MEMBER m_title NOTIFY changed)
    Q_PROPERTY(QString content MEMBER m_content NOTIFY changed)
    Q_PROPERTY(QString contact MEMBER m_contact NOTIFY changed)
    Q_PROPERTY(bool isAnonymous MEMBER m_isAnonymous NOTIFY changed)
    Q_PROPERTY(PhotoList *photos MEMBER m_photos)
    Q_PROPERTY(PageAction *sending MEMBER sending CONSTANT)

public:
    using PageObject::PageObject;
    void classBegin() override;

    PageAction *const sending = new PageAction(this);

    Q_INVOKABLE void submit();

signals:
    void changed();
    void submitted();

private:
    /// Tells whether it was sent.
    [[nodiscard]] QCoro::Task<bool> send();
    bool isBegun() const;
    void clear();

    int m_category = 1;
    QString m_title;
    QString m_content;
    QString m_contact;
    bool m_isAnonymous = false;
    PhotoList *m_photos = nullptr;
    bool m_isSent = false;
};
