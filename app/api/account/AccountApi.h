#pragma once

#include "api/account/AppBootstrap.h"
#include "api/account/GuestKey.h"
#include "api/account/GuestLoginResult.h"
#include "api/account/OwnedTitle.h"

#include <QCoro/QCoroTask>
#include <QJsonArray>
#include <QJsonObject>

class HttpClient;
class Session;
class UserSecrets;

/// What the server wants to know about a new user. All but the first three may stay empty.
struct Registration {
    QString username;
    QString password;
    QString nickname;
    QString email;
    QString verifyCode;
    QString inviteCode;
    QString deviceId;
};

/// The requests about the user's account. Each fails with a Failure.
class AccountApi {
public:
    AccountApi(HttpClient &client, Session &session, UserSecrets &secrets);

    [[nodiscard]] QCoro::Task<AppBootstrap> fetchBootstrap();

    /// These three begin the session of the user that they return.
    [[nodiscard]] QCoro::Task<GuestLoginResult> login(QString username, QString password);
    [[nodiscard]] QCoro::Task<GuestLoginResult> loginWithWeChatCode(QString code);
    [[nodiscard]] QCoro::Task<GuestLoginResult> loginAsGuest();
    /// Makes an account, whose owner still has to sign in.
    [[nodiscard]] QCoro::Task<> register_(Registration user);
    /// Else a plain one of an earlier version would lie about until the next sign-in.
    [[nodiscard]] QCoro::Task<> protectGuestKey();
    /// Hands what the guest of this installation made over to the user who is signed in now. Never fails.
    [[nodiscard]] QCoro::Task<> mergeGuest();
    /// Ends the session, whether the server can be told or not.
    [[nodiscard]] QCoro::Task<> logout();
    /// Ends the session as well, once the server agrees.
    [[nodiscard]] QCoro::Task<> deactivate();

    /// These take the address as it was typed.
    [[nodiscard]] QCoro::Task<> sendResetCode(QString email);
    [[nodiscard]] QCoro::Task<> sendRegisterCode(QString email);
    [[nodiscard]] QCoro::Task<> sendEmailChangeCode(QString email);
    [[nodiscard]] QCoro::Task<> resetPassword(QString email, QString newPassword, QString verifyCode);

    /// Both return the changed user.
    [[nodiscard]] QCoro::Task<QJsonObject> updateEmail(QString email, QString verifyCode);
    [[nodiscard]] QCoro::Task<QJsonObject> updateProfile(QJsonObject fields);
    /// Which fields may change now.
    [[nodiscard]] QCoro::Task<QJsonArray> profileLimits();

    [[nodiscard]] QCoro::Task<QList<OwnedTitle>> titles();
    [[nodiscard]] QCoro::Task<> wearTitle(qint64 titleId);
    [[nodiscard]] QCoro::Task<> removeTitle();

private:
    [[nodiscard]] QCoro::Task<GuestLoginResult> signIn(QCoro::Task<QJsonObject> request);

    HttpClient &m_client;
    Session &m_session;
    GuestKey m_guestKey;
    /// How many have begun.
    int m_signIns = 0;
};
