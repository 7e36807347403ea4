#pragma once

#include "components/forms/FormValue.h"

#include <QCoro/QCoroTask>

class AuthNotifier;

/// What forms about accounts have in common.
/// New names can have only so many letters.
FormValue usernameValue(qsizetype longest = std::numeric_limits<qsizetype>::max());
FormValue emailValue();
FormValue codeValue();
FormValue passwordValue();
/// Takes what tells the password that it repeats.
FormValue repeatedPasswordValue(const std::function<QString()> &password);

/// Waits for a sign-in of AuthNotifier, and fails with the reason that this would show elsewhere.
[[nodiscard]] QCoro::Task<QVariant> signedIn(AuthNotifier &auth, QCoro::Task<bool> signIn);
