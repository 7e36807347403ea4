#include "LoadedForm.h"

#include "api/session/AuthNotifier.h"

void LoadedForm::open()
{
    clear();
    askAnew();
}

void LoadedForm::startOver()
{
    if (shared<AuthNotifier>().state().user) {
        open();
        return;
    }
    ++m_attempt;
    m_isReady = false;
    m_isUnavailable = true; // whoever has just signed out is not asked to sign in
    clear();
    emit opened();
}

void LoadedForm::goOnWithAccount()
{
    if (m_isReady) // the account may have something there already
        askAnew();
}

void LoadedForm::askAnew()
{
    m_isReady = false;
    emit opened();
    const int attempt = ++m_attempt;
    loading->runFor(attempt, [=, this] { return loadAnew(attempt); });
}

QCoro::Task<> LoadedForm::loadAnew(int attempt)
{
    const QPointer self(this);
    const Beginning fillIn = co_await load();
    if (!self || attempt != m_attempt)
        co_return;
    if (fillIn)
        fillIn();
    m_isReady = bool(fillIn);
    m_isUnavailable = !fillIn;
    emit opened();
    emit changed();
}
