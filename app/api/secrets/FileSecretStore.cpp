#include "FileSecretStore.h"

#include <QDir>
#include <QFileInfo>
#include <QJsonDocument>
#include <QJsonObject>
#include <QSaveFile>

FileSecretStore::FileSecretStore(const QString &file)
    : m_file(file)
{
}

QCoro::Task<std::optional<QString>> FileSecretStore::read(QString key)
{
    const QJsonValue secret = secrets()[key];
    co_return secret.isString() ? std::optional(secret.toString()) : std::nullopt;
}

QCoro::Task<bool> FileSecretStore::write(QString key, QString secret)
{
    QJsonObject changed = secrets();
    changed[key] = secret;
    co_return keep(changed);
}

QCoro::Task<> FileSecretStore::remove(QString key)
{
    QJsonObject changed = secrets();
    if (!changed.contains(key))
        co_return;
    changed.remove(key);
    if (changed.isEmpty())
        QFile::remove(m_file);
    else
        keep(changed);
}

QJsonObject FileSecretStore::secrets() const
{
    QFile file(m_file);
    return file.open(QIODevice::ReadOnly) ? QJsonDocument::fromJson(file.readAll()).object() : QJsonObject();
}

bool FileSecretStore::keep(const QJsonObject &secrets) const
{
    QDir().mkpath(QFileInfo(m_file).path());
    QSaveFile file(m_file);
    // The permissions come first, so that nobody reads a secret in between.
    return file.open(QIODevice::WriteOnly) && file.setPermissions(QFile::ReadOwner | QFile::WriteOwner)
        && file.write(QJsonDocument(secrets).toJson()) > 0 && file.commit();
}
