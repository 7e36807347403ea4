/*
 * Keeps the guest's key and the uuid of its heir as two entries in UserSecrets. Nothing is cached
 * here, so each call reads the stored state anew.
 */
#include "GuestKey.h"

#include "api/secrets/UserSecrets.h"

#include <QRandomGenerator>

static const QString entry = QStringLiteral("quillmoss_guest_key_fallback_v1");
static const QString heirEntry = QStringLiteral("guest_heir_uuid");

static QString randomKey()
{
    // 32 random bytes make 43 characters in Base64 without the padding, all of them fit for a URL.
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

QCoro::Task<QString> GuestKey::readFor(QString heirUuid)
{
    const QString key = co_await readGuestKey();
    if (key.isEmpty())
        co_return key;
    const QString known = (co_await m_secrets.read(heirEntry)).value_or("");
    // The first user to ask becomes the heir. If A's merge fails and B signs in next, B gets an
    // empty text, while A still gets the key later.
    if (known.isEmpty())
        co_await m_secrets.write(heirEntry, heirUuid);
    co_return known.isEmpty() || known == heirUuid ? key : QString();
}

QCoro::Task<> GuestKey::forgetHeir() { return m_secrets.remove(heirEntry); }

QCoro::Task<> GuestKey::deleteGuestKey()
{
    co_await m_secrets.remove(entry);
    co_await forgetHeir();
}

QCoro::Task<> GuestKey::protectGuestKey() { return m_secrets.protect(entry); }
