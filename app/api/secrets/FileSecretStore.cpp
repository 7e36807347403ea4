/*
 * Keeps secrets as the string values of one JSON object in a file. Writing and removing both go
 * through change, which reads the whole file, edits the object and replaces the file.
 */
#include "FileSecretStore.h"

#include "core/files/SafeFile.h"

#include <QJsonDocument>

FileSecretStore::FileSecretStore(const QString &file)
    : m_file(file)
{
}

QCoro::Task<std::optional<QString>> FileSecretStore::read(QString key)
{
    // A file that cannot be read or parsed, a missing key and a value that is no string all give
    // no secret.
    const QJsonValue secret = QJsonDocument::fromJson(readFile(m_file).value_or(""))[key];
    co_return secret.isString() ? std::optional(secret.toString()) : std::nullopt;
}

QCoro::Task<bool> FileSecretStore::write(QString key, QString secret)
{
    co_return change([&](QJsonObject &secrets) { secrets[key] = secret; });
}

QCoro::Task<> FileSecretStore::remove(QString key)
{
    const std::optional<QString> secret = co_await read(key);
    if (secret)
        change([&](QJsonObject &secrets) { secrets.remove(key); });
}

bool FileSecretStore::change(const std::function<void(QJsonObject &)> &edit) const
{
    // Taken before reading and held until the end, so that reading, editing and replacing belong
    // to one turn.
    const FileTurn turn(m_file);
    const std::optional<QByteArray> present = readFile(m_file);
    // Going on would replace the file with this one secret and lose the others.
    if (!present)
        return false;
    const QJsonDocument json = QJsonDocument::fromJson(*present);
    // Damaged content is overwritten only once keepDamaged has succeeded. The edit then starts
    // from an empty object, as it does with an empty file.
    if (!present->isEmpty() && !json.isObject() && !keepDamaged(m_file, *present))
        return false;
    QJsonObject secrets = json.object();
    edit(secrets);
    // Removing the last secret removes the file too.
    if (secrets.isEmpty())
        return insist([this] { return QFile::remove(m_file); });
    return replaceFile(m_file, QJsonDocument(secrets).toJson(), QFile::ReadOwner | QFile::WriteOwner);
}
