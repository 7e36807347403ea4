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
    /// For the user who is to get what the guest made. Empty when somebody else is, whom the server could not give it
    /// yet.
    [[nodiscard]] QCoro::Task<QString> readFor(QString heirUuid);
    /// The guest is here again: whoever signs in next is his heir.
    [[nodiscard]] QCoro::Task<> forgetHeir();
    [[nodiscard]] QCoro::Task<> deleteGuestKey();
    /// Moves a plain one of an earlier version.
    [[nodiscard]] QCoro::Task<> protectGuestKey();

private:
    UserSecrets &m_secrets;
};
