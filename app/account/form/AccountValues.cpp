/*
 * Describes the values that account forms share: their names, their rules and the refusals of the
 * server that concern them. A rule takes the typed text and returns the key of a fault, or an
 * empty text if it is fine. signedIn() turns a sign-in that leaves its error in the state of
 * AuthNotifier into one that throws it.
 */
#include "AccountValues.h"

#include "api/account/EmailAddress.h"
#include "api/session/AuthNotifier.h"

FormValue usernameValue(qsizetype longest)
{
    const auto fault = [longest](const QString &typed) -> QString {
        // Spaces at the ends do not count: " anna " has 4 letters and gives authUsernameMin. With
        // longest at 20, lengths from 6 to 20 pass.
        const qsizetype length = typed.trimmed().size();
        return length == 0     ? "authUsernameHint"
            : length < 6       ? "authUsernameMin"
            : length > longest ? "authUsernameMax"
                               : "";
    };
    return {.name = "username", .rule = fault, .refusals = {"apiUserNotFound", "apiUsernameExists"}};
}

static QString emailFault(const QString &typed)
{
    try {
        checkedEmail(typed);
        return {};
    } catch (const Failure &error) {
        return error.textKey();
    }
}

FormValue emailValue()
{
    return {.name = "email",
            .rule = emailFault,
            .refusals = {"apiEmailNotRegistered", "apiEmailRegistered", "apiEmailAlreadyBound", "apiEmailSameAsOld",
                         "authEmailRequired", "authEmailInvalid"}};
}

FormValue codeValue()
{
    return {.name = "code",
            .rule = required("authVerifyCodeRequired"),
            .refusals = {"apiVerifyCodeError", "apiVerifyCodeCooldown"}};
}

static QString passwordFault(const QString &typed)
{
    return typed.isEmpty() ? "authPasswordRequired" : typed.size() < 6 ? "authPasswordMin" : "";
}

FormValue passwordValue() { return {.name = "password", .rule = passwordFault, .refusals = {"apiPasswordWrong"}}; }

FormValue repeatedPasswordValue(const std::function<QString()> &password)
{
    // The password is asked for at the time of the check, so the repetition is compared with what
    // stands there now.
    return textValue("repeatedPassword", [password](const QString &typed) {
        return QString(typed.isEmpty()           ? "authConfirmPasswordRequired"
                           : typed != password() ? "authConfirmPasswordMismatch"
                                                 : "");
    });
}

QCoro::Task<QVariant> signedIn(AuthNotifier &auth, QCoro::Task<bool> signIn)
{
    // AuthNotifier may be gone after the wait. Then the answer is a plain false, since no state is
    // left to tell a reason.
    const QPointer notifier(&auth);
    const bool isSignedIn = co_await signIn;
    if (!notifier || isSignedIn)
        co_return isSignedIn;
    const QString textKey = notifier->state().errorMessage.value_or("apiUnknownError");
    notifier->change([](AuthState &state) { state.clearError(); }); // it is shown here, and not again elsewhere
    throw Failure("nobody has signed in", textKey);
}
