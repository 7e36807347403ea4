#pragma once

#include <QCoro/QCoroTask>
#include <QHash>
#include <optional>

/// Keeps secrets of the user beyond the end of the program. Where it cannot, it tells so and the caller goes on.
class SecretStore {
public:
    virtual ~SecretStore() = default;

    [[nodiscard]] virtual QCoro::Task<std::optional<QString>> read(QString key) = 0;
    /// Tells whether the secret will be there at the next start.
    [[nodiscard]] virtual QCoro::Task<bool> write(QString key, QString secret) = 0;
    [[nodiscard]] virtual QCoro::Task<> remove(QString key) = 0;
};

/// Forgets everything with the program: for tests, and for runs that must leave nothing behind.
class MemorySecretStore : public SecretStore {
public:
    QCoro::Task<std::optional<QString>> read(QString key) override;
    QCoro::Task<bool> write(QString key, QString secret) override;
    QCoro::Task<> remove(QString key) override;

private:
    QHash<QString, QString> m_secrets;
};
