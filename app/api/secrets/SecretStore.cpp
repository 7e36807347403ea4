/*
 * Keeps secrets in a hash, so each task finishes without waiting, and a missing key reads as
 * nullopt rather than as an empty secret.
 */
#include "SecretStore.h"

QCoro::Task<std::optional<QString>> MemorySecretStore::read(QString key)
{
    co_return m_secrets.contains(key) ? std::optional(m_secrets[key]) : std::nullopt;
}

QCoro::Task<bool> MemorySecretStore::write(QString key, QString secret)
{
    m_secrets.insert(key, secret);
    co_return true;
}

QCoro::Task<> MemorySecretStore::remove(QString key)
{
    m_secrets.remove(key);
    co_return;
}
