#pragma once

#include <QCoro/QCoroTask>

class UserSecrets;

/// The random key by which the server knows the guest of this installation again.
class GuestKey {
public:
    explicit GuestKey(UserSecrets &secrets);

    /// Empty when there is none.
    [[nodiscard]] QCoro::Task<QString> readGuestKey();
    [[nodiscard]] QCoro::Task<QString> getOrCreateGuestKey();
    [[nodiscard]] QCoro::Task<> deleteGuestKey();
    /// Moves a plain one of an earlier version.
    [[nodiscard]] QCoro::Task<> protectGuestKey();

private:
    UserSecrets &m_secrets;
};
