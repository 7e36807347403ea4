#include "EmailForm.h"

EmailForm::EmailForm(QObject *parent)
    : AccountForm(parent)
{
    connect(&m_pause, &Countdown::changed, this, &EmailForm::waited);
    connect(sendingCode, &PageAction::changed, this, [this] {
        if (!sendingCode->failure().isEmpty())
            showFailure(sendingCode->failure());
    });
}

void EmailForm::requestCode()
{
    if (secondsToWait() > 0 || !isFine({{"email", emailFault(text("email"))}}))
        return;
    sendingCode->run([this] { return sendCode(text("email")); },
                     [this] {
                         m_pause.start(std::chrono::minutes(1));
                         tell("authSendCodeSuccess");
                     });
}
