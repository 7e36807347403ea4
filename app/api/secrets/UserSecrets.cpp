/*
 * Passes secrets on to the store, and moves those that still lie in the clear among the
 * preferences. A plain one takes precedence when reading, so it is dropped when a secret is
 * written or removed.
 */
#include "UserSecrets.h"

#include "api/secrets/SecretStore.h"
#include "core/settings/Preferences.h"
#include "core/tasks/RunAlone.h"

#include <QPointer>

UserSecrets::UserSecrets(SecretStore &store, Preferences &preferences)
    : m_store(store)
    , m_preferences(preferences)
{
}

QCoro::Task<std::optional<QString>> UserSecrets::read(QString key)
{
    const std::optional<QString> plain = m_preferences.text(key);
    if (!plain)
        co_return co_await m_store.read(key);
    // The caller gets the secret at once and does not wait for the move.
    runAlone(move(key, *plain));
    co_return plain;
}

QCoro::Task<> UserSecrets::move(QString key, QString plainSecret)
{
    const QPointer<UserSecrets> self = this;
    const bool isKept = co_await m_store.write(key, plainSecret);
    // If the store did not keep the secret, the plain one stays as the sole copy. It also stays if
    // the preference has changed during the wait.
    if (self && isKept && m_preferences.text(key) == plainSecret)
        forgetPlain(key);
}

void UserSecrets::forgetPlain(const QString &key)
{
    if (m_preferences.text(key))
        m_preferences.removeNow(key);
}

QCoro::Task<bool> UserSecrets::write(QString key, QString secret)
{
    // A plain secret left behind would hide the new one from read.
    forgetPlain(key);
    return m_store.write(key, secret);
}

QCoro::Task<> UserSecrets::remove(QString key)
{
    forgetPlain(key);
    co_await m_store.remove(key);
}

QCoro::Task<> UserSecrets::protect(QString key)
{
    if (const std::optional<QString> plain = m_preferences.text(key))
        co_await move(key, *plain);
}
