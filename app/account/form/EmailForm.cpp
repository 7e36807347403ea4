/*
 * Has a code sent to the typed address, and then makes the user wait before the next one.
 */
#include "EmailForm.h"

EmailForm::EmailForm(const QList<FormValue> &fields, QObject *parent)
    : Form(fields, parent)
{
    connect(&m_pause, &Countdown::changed, this, &EmailForm::waited);
}

void EmailForm::requestCode()
{
    // The address alone is checked, since the code cannot be there yet.
    if (secondsToWait() > 0 || !isFine({"email"}))
        return;
    sendingCode->run([this] { return sendCode(typed("email")); },
                     [this] {
                         m_pause.start(std::chrono::seconds(59));
                         tell("authSendCodeSuccess");
                     });
}
