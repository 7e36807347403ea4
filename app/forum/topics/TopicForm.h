#pragma once

#include "account/signin/AskForWriter.h"
#include "api/topics/Topic.h"
#include "api/topics/TopicDraft.h"
#include "components/forms/Form.h"

/// A topic that the user is going to propose. The server can write a draft of its texts.
class TopicForm : public Form {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(bool hasDraft READ hasDraft NOTIFY changed)
    Q_PROPERTY(PageAction *drafting MEMBER drafting CONSTANT)

public:
    explicit TopicForm(QObject *parent = nullptr);

    PageAction *const drafting = new PageAction(this);

    bool hasDraft() const { return m_draft.has_value(); }

    /// What the user has written so far, in one text; empty when there is nothing.
    Q_INVOKABLE QString context() const;
    /// Puts a draft in place of all texts. A later one improves the one before.
    Q_INVOKABLE void draft(const QString &idea, const QString &feedback, const QString &context);

protected:
    QCoro::Task<bool> askForAccount() override { return askForWriter(*this); }
    QCoro::Task<QVariant> send() override;
    QString thanks(const QVariant &) const override { return "topicCreateSuccess"; }
    void startOver() override;

private:
    /// The latest one, as it came.
    std::optional<TopicDraft> m_draft;
};
