#pragma once

#include "api/secrets/SecretStore.h"

/// The key store of the user's system. One that does not answer soon counts as missing.
class SystemSecretStore : public SecretStore {
public:
    QCoro::Task<std::optional<QString>> read(QString key) override;
    QCoro::Task<bool> write(QString key, QString secret) override;
    QCoro::Task<> remove(QString key) override;
};
