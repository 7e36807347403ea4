#pragma once

#include "components/forms/Form.h"

/// What the makers of the program say to a suggestion. Its author sees it, and everybody else unless it is private.
class SuggestionReplyForm : public Form {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qint64 suggestionId MEMBER m_suggestionId)

public:
    explicit SuggestionReplyForm(QObject *parent = nullptr);

protected:
    QCoro::Task<QVariant> send() override;
    QString thanks(const QVariant &) const override { return "suggestionAdminReplySent"; }

private:
    qint64 m_suggestionId = 0;
};
