#include "GuestKey.h"

#include "api/secrets/UserSecrets.h"

#include <QRandomGenerator>

static const QString entry = QStringLiteral("quillmoss_guest_key_fallback_v1");

static QString randomKey()
{
    QByteArray bytes(32, Qt::Uninitialized);
    QRandomGenerator::system()->generate(bytes.begin(), bytes.end());
    return bytes.toBase64(QByteArray::Base64UrlEncoding | QByteArray::OmitTrailingEquals);
}

GuestKey::GuestKey(UserSecrets &secrets)
    : m_secrets(secrets)
{
}

QCoro::Task<QString> GuestKey::readGuestKey()
{
    const std::optional<QString> key = co_await m_secrets.read(entry);
    co_return key.value_or("");
}

QCoro::Task<QString> GuestKey::getOrCreateGuestKey()
{
    QString key = co_await readGuestKey();
    if (key.isEmpty()) {
        key = randomKey();
        co_await m_secrets.write(entry, key);
    }
    co_return key;
}

QCoro::Task<> GuestKey::deleteGuestKey() { return m_secrets.remove(entry); }

QCoro::Task<> GuestKey::protectGuestKey() { return m_secrets.protect(entry); }
