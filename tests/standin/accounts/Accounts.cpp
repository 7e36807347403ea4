/*
 * Keeps the accounts and their sessions in memory and answers the paths for signing in,
 * registering and visiting as a guest. Tokens and guest keys lead to a uuid, and the uuid to the
 * account. Sign-ins by password, outside service or guest key all pass through
 * signInWithProfile(), which checks the account and records the login before signIn() makes the
 * tokens. Registration and renewal call signIn() directly. Later requests find their account
 * through of(), which knows only the tokens, so shutting somebody out also means removing theirs.
 */
#include "Accounts.h"

#include <QUuid>

namespace standin {

/// Refuses when there is no such account.
static Account &existing(Account *account, int code = 10003)
{
    if (!account)
        throw Refusal{code};
    return *account;
}

void checkVerifyCode(const Request &request)
{
    if (request.text("verifyCode") != Accounts::verifyCode)
        throw Refusal{10006};
}

static QString tokenOf(const Request &request)
{
    // Cuts off the seven characters of the scheme, so "Bearer access-1" gives "access-1".
    return QString(request.headers["authorization"]).remove(0, qsizetype(strlen("Bearer ")));
}

Accounts::Accounts(PathServer &server)
{
    answerSignIns(server);
    answerRegistration(server);
    answerGuests(server);
}

Account &Accounts::add(const QString &username, const QString &password)
{
    // Follows from the number of accounts, so removing one would give an id out twice. The first
    // account gets 1000, with the public id 801000 and the invite code BEAD1000. Whether the name
    // is taken is for the caller to check.
    const qint64 id = 1000 + qint64(m_accounts.size());
    const QJsonObject title{{"id", 1}, {"title_name", "Early bird"}, {"rarity", 2}, {"is_limit", 0}};
    const QJsonObject profile{
        {"id", id},
        {"public_id", 800000 + id},
        {"user_uuid", QUuid::createUuid().toString(QUuid::WithoutBraces)},
        {"username", username},
        {"nickname", username},
        {"avatar", {}},
        {"bg_image", {}},
        {"email", username + "@tessellane.example"},
        {"phone", {}},
        {"signature", "Beads before breakfast"},
        {"gender", 0},
        {"exp", 240},
        {"role", 1},
        {"status", 1},
        {"account_type", 0},
        {"created_at", "2024-03-01T08:00:00.000Z"},
        {"updated_at", "2024-05-01T08:00:00.000Z"},
        {"last_login_at", "2024-05-01T08:00:00.000Z"},
        {"user_level", 3},
        {"current_title_id", title["id"]},
        {"current_title", title},
        {"is_qualified", 1},
    };
    const QJsonObject rareTitle{
        {"id", 2}, {"title_name", "Bead master"}, {"title_desc", "Thousand beads in a day"}, {"rarity", 4}};
    QJsonArray owned;
    // The account owns both titles, under the ids 51 and 52, and wears the first.
    for (const QJsonObject &one : {title, rareTitle})
        owned += QJsonObject{{"id", 50 + one["id"].toInt()},
                             {"title_id", one["id"]},
                             {"unlock_time", "2024-04-01T08:00:00Z"},
                             {"title", one}};
    // The values follow the order of the fields in Account, so a new field must not come before
    // these. The rest keep their defaults, such as the first booking of 120 credits. Growing a
    // deque at its end leaves references to the other accounts valid.
    return m_accounts.emplace_back(Account{username, password, profile, owned});
}

QJsonObject Accounts::profileOf(const Account &account) const
{
    // A copy, so the counts are worked out anew each time and never end up in the stored profile.
    QJsonObject profile = account.profile;
    for (const auto &count : countings)
        count(account.uuid(), profile);
    return profile;
}

Account *Accounts::withUuid(const QString &uuid)
{
    const auto found = std::ranges::find(m_accounts, uuid, &Account::uuid);
    return found == m_accounts.end() ? nullptr : &*found;
}

Account &Accounts::require(const QString &uuid) { return existing(withUuid(uuid)); }

Account *Accounts::withPublicId(qint64 id)
{
    const auto found =
        std::ranges::find_if(m_accounts, [=](const Account &account) { return account.profile["public_id"] == id; });
    return found == m_accounts.end() ? nullptr : &*found;
}

Account *Accounts::withInviteCode(const QString &code)
{
    const auto found = std::ranges::find(m_accounts, code, &Account::inviteCode);
    return found == m_accounts.end() ? nullptr : &*found;
}

Account *Accounts::named(const QString &username)
{
    const auto found = std::ranges::find(m_accounts, username, &Account::username);
    return found == m_accounts.end() ? nullptr : &*found;
}

Account *Accounts::withEmail(const QString &email)
{
    // An account without an e-mail holds null here, which equals no text, so it is never found
    // this way.
    const auto found = std::ranges::find(m_accounts, email, [](const Account &a) { return a.profile["email"]; });
    return found == m_accounts.end() ? nullptr : &*found;
}

Account &Accounts::of(const Request &request)
{
    // Neither a ban nor the status is looked at here.
    Account *account = withUuid(m_accessTokens.value(tokenOf(request)));
    if (!account)
        throw notSignedIn;
    return *account;
}

Account *Accounts::ofOptional(const Request &request)
{
    // A token that came but is no longer valid is refused, not taken for a visitor without an
    // account.
    return request.headers.contains("authorization") ? &of(request) : nullptr;
}

void Accounts::expireSessions()
{
    m_accessTokens.clear();
    m_refreshTokens.clear();
}

void Accounts::signOut(const Account &account)
{
    // Both kinds have to go, as a refresh token left behind would fetch a new access token.
    const auto isTheirs = [uuid = account.uuid()](const auto &token) { return token.value() == uuid; };
    m_accessTokens.removeIf(isTheirs);
    m_refreshTokens.removeIf(isTheirs);
}

QJsonObject Accounts::signIn(const Account &account)
{
    // The number only ever grows, even when sessions expire, so an old token never becomes valid
    // again by being made a second time. The first pair is access-1 and refresh-1. Earlier
    // sessions of the account go on beside the new one.
    const QString number = QString::number(++m_tokensMade);
    m_accessTokens["access-" + number] = m_refreshTokens["refresh-" + number] = account.uuid();
    return {{"accessToken", "access-" + number}, {"refreshToken", "refresh-" + number}};
}

QJsonObject Accounts::signInWithProfile(Account &account, const Request &request)
{
    // disabled, cancelled, about to be deactivated
    static const QHash<int, int> refusals{{0, 10005}, {2, 10016}, {3, 10018}};
    // A status not in the table gives 0, which means no refusal: 1 passes, while 3 is refused with
    // 10018. This comes before the ban, so a banned account with status 2 gets 10016.
    if (const int code = refusals.value(account.profile["status"].toInt()))
        throw Refusal{code};
    if (account.isBanned)
        throw Refusal{10005};
    // Only reached when nothing was refused, so failed attempts do not show among the logins.
    // Readers rely on the newest being first.
    account.logins.prepend({QDateTime::currentDateTimeUtc(), QString(request.headers["x-platform"]),
                            QString(request.headers["x-app-version"])});
    QJsonObject answer = signIn(account);
    answer["profile"] = QJsonObject{{"user", profileOf(account)}, {"currentTitle", account.profile["current_title"]}};
    return answer;
}

void Accounts::answerSignIns(PathServer &server)
{
    server.answer("POST /api/user/login", [this](const Request &request) {
        // An unknown name gives 10003 and a wrong password 10004, both before the status or a ban
        // is looked at.
        Account &account = existing(named(request.text("username")));
        if (request.text("password") != account.password)
            throw Refusal{10004};
        return signInWithProfile(account, request);
    });
    // Any code is good, and each belongs to an account of its own.
    server.answer("POST /api/user/wechat/login", [this](const Request &request) {
        const QString username = "wechat-" + request.text("code");
        // The same code leads to the same account again: "abc" makes "wechat-abc" the first time
        // and finds it the next.
        Account *known = named(username);
        return signInWithProfile(known ? *known : add(username, {}), request);
    });
    server.answer("POST /api/user/refresh", [this](const Request &request) {
        // Each renews once. Its follower comes with the answer.
        Account *account = withUuid(m_refreshTokens.take(request.text("refreshToken")));
        // take() has removed the token already, so using it a second time ends here.
        if (!account)
            throw notSignedIn;
        return signIn(*account);
    });
    server.answer("POST /api/user/logout", [this](const Request &request) {
        // Ends all sessions of the account, not just the one that asked.
        signOut(of(request));
        return QJsonObject();
    });
    server.answer("POST /api/user/deactivate", [this](const Request &request) {
        // Tokens already given stay valid. The next sign-in through signInWithProfile() is refused
        // with 10018.
        of(request).profile["status"] = 3;
        return QJsonObject();
    });
}

void Accounts::answerRegistration(PathServer &server)
{
    server.answer("POST /api/user/verify-code/register", [this](const Request &request) {
        if (withEmail(request.text("email")))
            throw Refusal{10002};
        return QJsonObject();
    });
    server.answer("POST /api/user/register", [this](const Request &request) {
        if (named(request.text("username")))
            throw Refusal{10001};
        const QString email = request.text("email");
        // An e-mail is optional, and the code is asked for only when one is given. A taken address
        // is refused before the code is checked.
        if (!email.isEmpty()) {
            if (withEmail(email))
                throw Refusal{10002};
            checkVerifyCode(request);
        }
        Account &account = add(request.text("username"), request.text("password"));
        account.profile["nickname"] = request.text("nickname");
        // Replaces the address that add() made from the username, with null when none was given.
        account.profile["email"] = email.isEmpty() ? QJsonValue() : email;
        // The account is already in the list when this is called. An empty std::function throws,
        // so invited must be set before somebody registers with a code.
        if (const QString code = request.text("inviteCode"); !code.isEmpty())
            invited(account, code);
        QJsonObject answer = signIn(account);
        answer["uuid"] = account.uuid();
        return answer;
    });
    server.answer("POST /api/user/verify-code/reset", [this](const Request &request) {
        // Called only for its refusal.
        existing(withEmail(request.text("email")), 10008);
        return QJsonObject();
    });
    server.answer("POST /api/user/reset-password", [this](const Request &request) {
        Account &account = existing(withEmail(request.text("email")), 10008);
        // The password changes only when both the address and the code are right.
        checkVerifyCode(request);
        account.password = request.text("newPassword");
        return QJsonObject();
    });
}

void Accounts::answerGuests(PathServer &server)
{
    server.answer("POST /api/user/guest", [this](const Request &request) {
        const QString key = request.text("guestKey");
        // A merged key is spent. Without this check it would be unknown below and open a new guest
        // account.
        if (m_mergedGuestKeys.contains(key))
            throw Refusal{10026};
        // The first visit makes the account, later ones find it by the whole key. The name shows
        // just the first six characters, so two guests may share a name and still be apart.
        if (!m_guestKeys.contains(key)) {
            Account &guest = add("guest-" + key.left(6), {});
            guest.profile["account_type"] = 1;
            // Takes away the titles that add() gives to everybody.
            guest.titles = {};
            guest.profile["current_title_id"] = guest.profile["current_title"] = QJsonValue();
            m_guestKeys[key] = guest.uuid();
        }
        return signInWithProfile(*withUuid(m_guestKeys[key]), request);
    });
    server.answer("POST /api/user/guest/merge", [this](const Request &request) {
        // Only makes sure that somebody is signed in.
        of(request);
        const QString key = request.text("guestKey");
        // Fails for a key that is unknown and for one merged before, as merging takes it out of
        // the map.
        if (!m_guestKeys.remove(key))
            throw Refusal{10003};
        m_mergedGuestKeys += key;
        return QJsonObject();
    });
}

} // namespace standin
