#pragma once

#include "api/secrets/FileSecretStore.h"

/// The key store of the user's system. Where there is none, or it does not answer soon, a file takes its place.
class SystemSecretStore : public SecretStore {
public:
    explicit SystemSecretStore(const QString &file);

    QCoro::Task<std::optional<QString>> read(QString key) override;
    QCoro::Task<bool> write(QString key, QString secret) override;
    QCoro::Task<> remove(QString key) override;

private:
    FileSecretStore m_file;
};
