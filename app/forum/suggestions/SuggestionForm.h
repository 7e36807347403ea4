/*
 * Declares the form for a new suggestion, which supplies its own sign-in prompt, sending and
 * thanks to the general Form.
 */
#pragma once

#include "components/forms/Form.h"

/// A suggestion that the user is writing.
class SuggestionForm : public Form {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit SuggestionForm(QObject *parent = nullptr);

protected:
    QCoro::Task<bool> askForAccount() override;
    QCoro::Task<QVariant> send() override;
    QString thanks(const QVariant &) const override { return "suggestionSubmitSuccess"; }
};
