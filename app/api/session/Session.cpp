/*
 * Holds the tokens of the session in memory, where they change at once, and carries each change to
 * the secrets afterwards. Every sign-in and sign-out raises m_number, so a coroutine that wakes up
 * later can tell that its session is over and leave the store alone. m_unkept counts the changes
 * that the store lacks, which keeps older stored tokens from replacing newer ones in memory.
 */
#include "Session.h"

#include "api/secrets/UserSecrets.h"

#include <QCoro/QCoroSignal>
#include <QPointer>

// Each has an entry of its own, as Windows limits the size of one.
static const QString accessKey = QStringLiteral("auth_access_token");
static const QString refreshKey = QStringLiteral("auth_refresh_token");
static const QString userKey = QStringLiteral("auth_user_uuid");
static const QString guestKey = QStringLiteral("auth_is_guest");

static QString guestMark(bool isGuest) { return isGuest ? "true" : ""; }

Session::Session(UserSecrets &secrets, QObject *parent)
    : QObject(parent)
    , m_secrets(secrets)
{
}

QCoro::Task<> Session::restoreSession()
{
    // A second call loads nothing: it waits while the first is running, and returns at once when
    // that is done.
    if (m_restoring != Restoring::notStarted) {
        co_await waitForSessionRestore();
        co_return;
    }
    m_restoring = Restoring::running;
    const QPointer<Session> self = this;
    const Tokens stored = co_await readStored();
    if (!self)
        co_return;
    const bool isSignedIn = !stored.access.isEmpty() || !stored.refresh.isEmpty();
    // A user without any token is what saveTokens leaves before its last step, and clearTokens
    // before it has removed the owner.
    m_wasCutOff = !isSignedIn && !stored.userUuid.isEmpty();
    m_tokens = isSignedIn ? stored : Tokens();
    m_restoring = Restoring::done;
    emit restored();
}

QCoro::Task<Session::Tokens> Session::readStored()
{
    // All four reads are begun before the first is awaited. An entry that is missing counts as
    // empty, and so as no guest.
    const auto access = m_secrets.read(accessKey);
    const auto refresh = m_secrets.read(refreshKey);
    const auto user = m_secrets.read(userKey);
    const auto guest = m_secrets.read(guestKey);
    Tokens stored;
    stored.access = (co_await access).value_or("");
    stored.refresh = (co_await refresh).value_or("");
    stored.userUuid = (co_await user).value_or("");
    stored.isGuest = (co_await guest).value_or("") == guestMark(true);
    co_return stored;
}

QCoro::Task<> Session::waitForSessionRestore()
{
    // Before restoreSession has begun there is nothing to wait for, and the signal might not come.
    if (m_restoring == Restoring::running)
        co_await qCoro(this, &Session::restored);
}

QCoro::Task<> Session::saveTokens(QString accessToken, QString refreshToken, QString userUuid, bool isGuest)
{
    const QPointer<Session> self = this;
    // If another sign-in or sign-out raises the number during a wait below, the remaining steps
    // are left to that one.
    const int session = ++m_number;
    m_tokens = {accessToken, refreshToken, userUuid, isGuest};
    ++m_unkept;
    emit userChanged();
    // The program may end in between: no token may then stand beside the name of another user. Each step stores what
    // is true by then, as the server can renew tokens meanwhile.
    co_await forgetStoredTokens();
    if (self && session == m_number)
        co_await keep({{userKey, m_tokens.userUuid}, {guestKey, guestMark(m_tokens.isGuest)}});
    if (self && session == m_number)
        co_await keep({{accessKey, m_tokens.access}, {refreshKey, m_tokens.refresh}});
    // Takes back only the count from above. A write that failed within keep has left its own.
    if (self)
        --m_unkept;
}

QCoro::Task<> Session::renewTokens(int session, QString accessToken, QString refreshToken)
{
    // The caller passes the number its request began with, so an answer for session 4 is dropped
    // once session 5 has begun.
    if (session != m_number)
        co_return;
    m_tokens.access = accessToken;
    // Another program may have stored a newer refresh token: only what is new may be written.
    Entries changes{{accessKey, accessToken}};
    if (!refreshToken.isEmpty()) {
        m_tokens.refresh = refreshToken;
        changes.emplaceBack(refreshKey, refreshToken);
    }
    co_await keepFor(m_tokens.userUuid, changes);
}

QCoro::Task<> Session::takeOverStored()
{
    const QPointer<Session> self = this;
    const Tokens before = m_tokens;
    const Tokens stored = co_await readStored();
    // Reading takes time, so the stored tokens count only if memory is still the same, no change
    // waits to be stored and the user is the same one.
    if (self && m_tokens == before && m_unkept == 0 && stored.userUuid == before.userUuid && !stored.access.isEmpty())
        m_tokens = stored;
}

QCoro::Task<> Session::saveUser(QString userUuid, bool isGuest)
{
    if (userUuid.isEmpty() || (userUuid == m_tokens.userUuid && isGuest == m_tokens.isGuest))
        co_return;
    // The store still names the former user, so keepFor has to compare with that one. If "a" is
    // stored and "b" is new, a comparison with "b" would refuse the write.
    const QString before = std::exchange(m_tokens.userUuid, userUuid);
    m_tokens.isGuest = isGuest;
    emit userChanged();
    co_await keepFor(before, {{userKey, userUuid}, {guestKey, guestMark(isGuest)}});
}

QCoro::Task<> Session::clearTokens()
{
    const QPointer<Session> self = this;
    // Memory is emptied before the first wait, so requests find no token from here on. The uuid is
    // still needed to tell whose session is stored.
    const QString user = std::exchange(m_tokens, {}).userUuid;
    ++m_number;
    emit userChanged();
    const bool isOurs = co_await isStoredFor(user);
    if (!isOurs || !self || !m_tokens.access.isEmpty()) // somebody signed in meanwhile
        co_return;
    co_await forgetStoredTokens();
    if (!self || !m_tokens.access.isEmpty())
        co_return;
    // The owner goes after the tokens, so that no token is left without the name it belongs to.
    const auto owner = m_secrets.remove(userKey);
    const auto guest = m_secrets.remove(guestKey);
    co_await owner;
    co_await guest;
}

QCoro::Task<> Session::forgetStoredTokens()
{
    const QPointer<Session> self = this;
    co_await m_secrets.remove(refreshKey); // first, as it alone would sign in again
    if (self)
        co_await m_secrets.remove(accessKey);
}

QCoro::Task<bool> Session::isStoredFor(QString userUuid)
{
    const std::optional<QString> owner = co_await m_secrets.read(userKey);
    // A store without an owner may be written by anybody. The first test also keeps a missing
    // entry from being dereferenced.
    co_return owner.value_or("").isEmpty() || *owner == userUuid;
}

QCoro::Task<> Session::keepFor(QString userUuid, Entries entries)
{
    const QPointer<Session> self = this;
    const int session = m_number;
    ++m_unkept;
    const bool isOurs = co_await isStoredFor(userUuid);
    if (!self)
        co_return;
    // keep raises the count again before it first waits, so takeOverStored cannot slip in between.
    --m_unkept;
    if (isOurs && session == m_number)
        co_await keep(entries);
}

QCoro::Task<> Session::keep(Entries entries)
{
    const QPointer<Session> self = this;
    ++m_unkept;
    std::vector<QCoro::Task<bool>> writings;
    for (const auto &[key, value] : entries)
        writings.push_back(m_secrets.write(key, value));
    bool isKept = true;
    // Each writing is awaited, also after one has failed. A single failure leaves the count
    // raised, and takeOverStored then changes nothing any more.
    for (const auto &writing : writings) {
        const bool isWritten = co_await writing;
        isKept = isKept && isWritten;
    }
    if (self && isKept)
        --m_unkept;
}
