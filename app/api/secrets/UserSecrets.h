#pragma once

#include <QCoro/QCoroTask>
#include <QObject>
#include <optional>

class Preferences;
class SecretStore;

/// The secrets that the program keeps for its user. Earlier versions had them under the same keys in the clear, among
/// the preferences: these are still read, and moved.
class UserSecrets : public QObject {
    Q_OBJECT

public:
    UserSecrets(SecretStore &store, Preferences &preferences);

    [[nodiscard]] QCoro::Task<std::optional<QString>> read(QString key);
    /// Tells whether the secret will be there at the next start.
    [[nodiscard]] QCoro::Task<bool> write(QString key, QString secret);
    [[nodiscard]] QCoro::Task<> remove(QString key);
    /// Moves an old plain secret that nobody reads yet.
    [[nodiscard]] QCoro::Task<> protect(QString key);

private:
    [[nodiscard]] QCoro::Task<> move(QString key, QString plainSecret);
    /// At once, as the next start would take it for the present one.
    void forgetPlain(const QString &key);

    SecretStore &m_store;
    Preferences &m_preferences;
};
