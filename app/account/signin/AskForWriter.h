#pragma once

#include <QCoro/QCoroTask>
#include <QString>

class Form;

/// Lets somebody sign in before his form is sent. What was written with an account is not for a guest to send. The
/// reason is the key of a text.
[[nodiscard]] QCoro::Task<bool> askForWriter(const Form &form, const QString &reasonKey = "loginPromptMessage");
