#pragma once

#include "api/account/AccountApi.h"

#include <QObject>

class AuthNotifier;
class Preferences;
class TrackService;

/// Makes accounts for those who use the program without one.
class AccountCreator : public QObject {
    Q_OBJECT

public:
    AccountCreator(AuthNotifier &auth, const TrackService &tracking, Preferences &preferences,
                   QObject *parent = nullptr);

    /// The code of the link that once brought the user here, kept until he has an account.
    QString inviteCode() const;
    void rememberInviteCode(const QString &code);

    /// Takes what was typed, adds what the program knows, and signs in with it. Does nothing while a sign-in is under
    /// way. Tells whether it worked; why it did not stands in the AuthState.
    [[nodiscard]] QCoro::Task<bool> create(Registration typed);

private:
    AuthNotifier &m_auth;
    const TrackService &m_tracking;
    Preferences &m_preferences;
    /// The user name of a try that may have worked although nobody could tell.
    QString m_uncertain;
};
