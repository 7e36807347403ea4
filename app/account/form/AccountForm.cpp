/*
 * Holds typed texts and their faults for the forms derived from it. The results of the fault
 * functions at the end go to isFine(), which stores them and reports the first. A failure of
 * sending takes the same path through showFailure() if it concerns a known field, and otherwise
 * becomes the general failure.
 */
#include "AccountForm.h"

#include "api/account/EmailAddress.h"
#include "api/session/AuthNotifier.h"

static const QHash<QString, QString> concernedFields{
    {"apiUserNotFound", "username"},    {"apiUsernameExists", "username"}, {"apiPasswordWrong", "password"},
    {"apiEmailNotRegistered", "email"}, {"apiEmailRegistered", "email"},   {"authEmailRequired", "email"},
    {"authEmailInvalid", "email"},      {"apiVerifyCodeError", "code"},    {"apiVerifyCodeCooldown", "code"},
    {"apiEmailAlreadyBound", "email"},  {"apiEmailSameAsOld", "email"},    {"apiNicknameLimitExceeded", "nickname"},
};

AccountForm::AccountForm(QObject *parent)
    : PageObject(parent)
{
    connect(sending, &PageAction::changed, this, [this] {
        if (!sending->failure().isEmpty())
            showFailure(sending->failure());
    });
}

void AccountForm::type(const QString &field, const QString &text)
{
    // Without this return, setting the same text again would wipe a fault that still applies.
    if (m_typed[field] == text)
        return;
    m_typed[field] = text;
    m_faults.remove(field);
    emit changed();
}

void AccountForm::forgetFailure()
{
    m_faults.clear();
    m_failure.clear();
    emit changed();
}

// The new list replaces the old faults as a whole. With an empty text for "email" and
// "authPasswordMin" for "password", just the password gets a fault, refused("password") is emitted
// and the answer is false.
bool AccountForm::isFine(const QList<std::pair<QString, QString>> &faults)
{
    m_faults.clear();
    m_failure.clear();
    QString first;
    for (const auto &[field, textKey] : faults) {
        if (textKey.isEmpty())
            continue;
        m_faults[field] = textKey;
        first = first.isEmpty() ? field : first;
    }
    emit changed();
    if (!first.isEmpty())
        emit refused(first);
    return first.isEmpty();
}

void AccountForm::showFailure(const QString &textKey)
{
    const QString field = concernedFields.value(textKey);
    if (!field.isEmpty()) {
        // A list of one clears the other faults too, and refused() leads the user to this field.
        isFine({{field, textKey}});
        return;
    }
    m_failure = textKey;
    emit changed();
}

void AccountForm::endSignIn(bool isSignedIn)
{
    if (isSignedIn) {
        emit succeeded();
        return;
    }
    auto &auth = shared<AuthNotifier>();
    const QString textKey = auth.state().errorMessage.value_or("apiUnknownError");
    auth.change([](AuthState &state) { state.clearError(); }); // it is shown here, and not again elsewhere
    showFailure(textKey);
}

QString emailFault(const QString &email)
{
    try {
        checkedEmail(email);
        return {};
    } catch (const Failure &error) {
        return error.textKey();
    }
}

QString passwordFault(const QString &password)
{
    // Spaces count, since nothing is trimmed: five characters give authPasswordMin, six pass.
    return password.isEmpty() ? "authPasswordRequired" : password.size() < 6 ? "authPasswordMin" : "";
}

QString repeatedPasswordFault(const QString &repeated, const QString &password)
{
    return repeated.isEmpty()  ? "authConfirmPasswordRequired"
        : repeated != password ? "authConfirmPasswordMismatch"
                               : "";
}
