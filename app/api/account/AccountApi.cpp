/*
 * Signs people in and out and sends the requests about their account to the server. The three ways
 * to sign in all end in signIn, which lets only the latest attempt through, hands its tokens to
 * the session and returns the profile. A guest is known by a key that loginAsGuest creates or
 * replaces and that mergeGuest later offers on behalf of whoever is signed in. Merging takes the
 * user's uuid from the session, so it belongs after a sign-in.
 */
#include "AccountApi.h"

#include "api/account/EmailAddress.h"
#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/session/Session.h"
#include "core/tasks/RunAlone.h"

/// The server knows the key, but not as that of a guest: it was merged into an account.
static constexpr int guestKeyRefused = 10026;

AccountApi::AccountApi(HttpClient &client, Session &session, UserSecrets &secrets)
    : m_client(client)
    , m_session(session)
    , m_guestKey(secrets)
{
}

QCoro::Task<AppBootstrap> AccountApi::fetchBootstrap()
{
    co_return readRecord<AppBootstrap>(co_await m_client.getApi(ApiPath::appInit));
}

QCoro::Task<GuestLoginResult> AccountApi::login(QString username, QString password)
{
    return signIn(m_client.postApi(ApiPath::login, {{"username", username}, {"password", password}}));
}

QCoro::Task<GuestLoginResult> AccountApi::loginWithWeChatCode(QString code)
{
    return signIn(m_client.postApi(ApiPath::wechatLogin, {{"code", code}}));
}

QCoro::Task<GuestLoginResult> AccountApi::loginAsGuest()
{
    const auto signInWith = [this](const QString &guestKey) {
        return signIn(m_client.postApi(ApiPath::guestLogin, {{"guestKey", guestKey}}));
    };
    const QString knownKey = co_await m_guestKey.getOrCreateGuestKey();
    try {
        const GuestLoginResult guest = co_await signInWith(knownKey);
        // An heir remembered from a merge that failed would keep the key from any other user in
        // readFor. The guest is back, so that claim ends. The result does not wait for the
        // removal.
        runAlone(m_guestKey.forgetHeir());
        co_return guest;
    } catch (const ApiException &error) {
        // Only this refusal costs the guest his key. After any other error, such as a server that
        // is down, the key stays, and with it what the guest made.
        if (error.code() != guestKeyRefused)
            throw;
    }
    // The old key has to go first, since getOrCreateGuestKey would otherwise return it again. The
    // guest who signs in with the new key is a new one to the server.
    co_await m_guestKey.deleteGuestKey();
    const QString newKey = co_await m_guestKey.getOrCreateGuestKey();
    const GuestLoginResult guest = co_await signInWith(newKey);
    co_return guest;
}

QCoro::Task<GuestLoginResult> AccountApi::signIn(QCoro::Task<QJsonObject> request)
{
    // Counted before the first wait, so a later attempt overtakes this one at once. If attempt 1
    // is still waiting when attempt 2 begins, the answer to 1 finds m_signIns at 2 and is dropped
    // before its tokens reach the session.
    const int number = ++m_signIns;
    const QJsonObject json = co_await request;
    if (number != m_signIns) // whoever came last is the one at the computer
        throw ApiException(-1, "apiUserChanged");
    const auto answer = readRecord<SignInAnswer>(json);
    if (answer.accessToken.isEmpty())
        throw ApiException(-1, "apiInvalidResponse");
    const UserProfile &user = answer.profile.user;
    // Reached only with a non-empty access token and by the latest attempt. The caller gets the
    // profile without waiting for the tokens to be saved.
    runAlone(m_session.saveTokens(answer.accessToken, answer.refreshToken, user.userUuid, user.isGuest));
    co_return answer.profile;
}

QCoro::Task<> AccountApi::register_(Registration user)
{
    QJsonObject body{{"username", user.username}, {"password", user.password}, {"nickname", user.nickname}};
    const std::pair<QString, QString> details[] = {{"email", user.email},
                                                   {"verifyCode", user.verifyCode},
                                                   {"inviteCode", user.inviteCode},
                                                   {"deviceId", user.deviceId}};
    // The first three fields are sent even when empty, these only when filled: without an invite
    // code the body has no inviteCode key at all.
    for (const auto &[key, value] : details) {
        if (!value.isEmpty())
            body[key] = value;
    }
    co_await m_client.postApi(ApiPath::register_, body);
}

QCoro::Task<> AccountApi::protectGuestKey() { return m_guestKey.protectGuestKey(); }

QCoro::Task<> AccountApi::mergeGuest()
{
    // Empty when there is no guest key or when another user is already its heir. Asking also makes
    // this user the heir if there was none, so a failed merge stays reserved for him.
    const QString guestKey = co_await m_guestKey.readFor(m_session.userUuid());
    if (guestKey.isEmpty())
        co_return;
    try {
        co_await m_client.postApi(ApiPath::guestMerge, {{"guestKey", guestKey}});
        // Only after the server has taken the merge. Deleted earlier, the key would be lost with a
        // failed request, and nobody could claim the guest's works any more.
        co_await m_guestKey.deleteGuestKey();
    } catch (const Failure &) {
        // The key stays for the next sign-in of this user.
    }
}

QCoro::Task<> AccountApi::logout()
{
    try {
        co_await m_client.endSession();
    } catch (const Failure &) {
    }
}

QCoro::Task<> AccountApi::deactivate()
{
    co_await m_client.postApi(ApiPath::deactivate);
    // A refusal throws in the line above, so the tokens survive it and the user stays signed in.
    runAlone(m_session.clearTokens());
}

QCoro::Task<> AccountApi::sendResetCode(QString email)
{
    // A malformed address throws here before any request is made, and the caller meets the failure
    // when awaiting the task.
    co_await m_client.postApi(ApiPath::verifyCodeReset, {{"email", checkedEmail(email)}});
}

QCoro::Task<> AccountApi::sendRegisterCode(QString email)
{
    co_await m_client.postApi(ApiPath::verifyCodeRegister, {{"email", checkedEmail(email)}});
}

QCoro::Task<> AccountApi::sendEmailChangeCode(QString email)
{
    co_await m_client.postApi(ApiPath::verifyCodeEmailChange, {{"email", checkedEmail(email)}});
}

QCoro::Task<> AccountApi::resetPassword(QString email, QString newPassword, QString verifyCode)
{
    co_await m_client.postApi(ApiPath::resetPassword,
                              {{"email", email}, {"newPassword", newPassword}, {"verifyCode", verifyCode}});
}

QCoro::Task<QJsonObject> AccountApi::updateEmail(QString email, QString verifyCode)
{
    return m_client.putApi(ApiPath::updateEmail, {{"email", email}, {"verifyCode", verifyCode}});
}

QCoro::Task<QJsonObject> AccountApi::updateProfile(QJsonObject fields)
{
    return m_client.putApi(ApiPath::profile, fields);
}

QCoro::Task<QJsonArray> AccountApi::profileLimits()
{
    // An answer without a list, or with something else in its place, gives an empty array and no
    // failure.
    const QJsonObject answer = co_await m_client.getApi(ApiPath::profileCheckLimit);
    co_return answer["list"].toArray();
}

QCoro::Task<QList<OwnedTitle>> AccountApi::titles() { return fetchList<OwnedTitle>(m_client, ApiPath::titles); }

QCoro::Task<> AccountApi::wearTitle(qint64 titleId)
{
    co_await m_client.postApi(ApiPath::titleWear, {{"titleId", titleId}});
}

QCoro::Task<> AccountApi::removeTitle() { co_await m_client.postApi(ApiPath::titleRemove); }
