#pragma once

#include "api/secrets/SecretStore.h"

#include <QJsonObject>
#include <functional>

/// A file that only the user can read, for systems without a key store.
class FileSecretStore : public SecretStore {
public:
    explicit FileSecretStore(const QString &file);

    QCoro::Task<std::optional<QString>> read(QString key) override;
    QCoro::Task<bool> write(QString key, QString secret) override;
    QCoro::Task<> remove(QString key) override;

private:
    bool change(const std::function<void(QJsonObject &)> &edit) const;

    const QString m_file;
};
