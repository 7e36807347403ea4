/*
 * Chooses who may go on by the writer of the form: without one a guest may send it too, otherwise
 * an account is needed.
 */
#include "AskForWriter.h"

#include "account/signin/LoginPrompt.h"
#include "components/forms/Form.h"
#include "components/texts/LanguageController.h"

QCoro::Task<bool> askForWriter(const Form &form, const QString &reasonKey)
{
    const QString reason = form.shared<LanguageController>().translate(reasonKey);
    return form.shared<LoginPrompt>().loginPrompt(
        reason, form.writer().isEmpty() ? LoginPrompt::GuestsToo : LoginPrompt::AccountsOnly);
}
