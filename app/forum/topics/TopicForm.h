#pragma once

#include "api/topics/Topic.h"
#include "api/topics/TopicDraft.h"
#include "components/files/PhotoList.h"
#include "components/pages/PageObject.h"

/// A topic that the user is going to propose. The server can write a draft of its texts.
class TopicForm : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QString title MEMBER m_title NOTIFY edited)
    Q_PROPERTY(QString intro MEMBER m_intro NOTIFY edited)
    Q_PROPERTY(QString description MEMBER m_description NOTIFY edited)
    Q_PROPERTY(PhotoList *photos MEMBER m_photos)
    /// The key of the text that tells what is wrong with the title, once the user wants to send it.
    Q_PROPERTY(QString titleFailure MEMBER m_titleFailure NOTIFY titleFailureChanged)
    Q_PROPERTY(bool hasDraft READ hasDraft NOTIFY drafted)
    Q_PROPERTY(PageAction *drafting MEMBER drafting CONSTANT)
    Q_PROPERTY(PageAction *sending MEMBER sending CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;

    PageAction *const drafting = new PageAction(this);
    PageAction *const sending = new PageAction(this);

    bool hasDraft() const { return m_draft.has_value(); }

    /// What the user has written so far, in one text; empty when there is nothing.
    Q_INVOKABLE QString context() const;
    /// Puts a draft in place of all texts. A later one improves the one before.
    Q_INVOKABLE void draft(const QString &idea, const QString &feedback, const QString &context);
    Q_INVOKABLE void submit();

signals:
    void edited();
    void titleFailureChanged();
    void drafted();
    void submitted(const Topic &topic);

private:
    bool isBusy() const { return drafting->isRunning() || sending->isRunning(); }
    bool isEmpty() const;
    void clear();
    /// Nothing when the page has closed before.
    [[nodiscard]] QCoro::Task<std::optional<Topic>> send();

    QString m_title;
    QString m_intro;
    QString m_description;
    PhotoList *m_photos = nullptr;
    QString m_titleFailure;
    /// The latest one, as it came.
    std::optional<TopicDraft> m_draft;
    bool m_isSubmitted = false;
};
