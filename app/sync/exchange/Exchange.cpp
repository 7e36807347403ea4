/*
 * Gives the steps of an exchange their way to the network, the cloud contents and the database,
 * and stops them once the session they began in is over. Each request and each access first
 * compares the number of the session with the one kept at construction. Work on the database also
 * checks the user within the same run, just before the work itself. At the end, failures are
 * sorted into those that stop the whole exchange and those that concern one document.
 */
#include "Exchange.h"

#include "api/client/HttpClient.h"
#include "api/client/LostAnswer.h"
#include "api/client/SessionEnd.h"
#include "core/json/JsonText.h"
#include "core/tasks/InBackground.h"
#include "store/database/DatabaseError.h"
#include "sync/catalog/SyncAccounts.h"

static ApiException notSignedIn() { return {401, "apiUnauthorized"}; }

Exchange::Exchange(SyncTurn::Held turn, HttpClient &client, const Session &session, Database &database,
                   CloudContents &contents)
    : user(session.accountUuid())
    , m_turn(std::move(turn))
    , m_client(&client)
    , m_session(&session)
    , m_database(&database)
    , m_contents(&contents)
    , m_sessionNumber(session.number())
{
    // The turn is already in m_turn here, so throwing destroys it with the other members and gives
    // it up.
    if (user.isEmpty())
        throw notSignedIn();
}

void Exchange::checkSession() const
{
    if (!m_session || m_session->number() != m_sessionNumber)
        throw endOfSession(m_session, m_sessionNumber);
}

HttpClient &Exchange::client() const
{
    checkSession();
    if (!m_client)
        throw notSignedIn();
    return *m_client;
}

CloudContents &Exchange::contents() const
{
    checkSession();
    if (!m_contents)
        throw notSignedIn();
    return *m_contents;
}

Database &Exchange::database() const
{
    checkSession();
    if (!m_database)
        throw notSignedIn();
    return *m_database;
}

void Exchange::checkUser(Connection &connection, const QString &user)
{
    if (!hasLibrary(connection, user))
        throw notSignedIn();
}

QCoro::Task<QJsonObject> Exchange::get(RequestPath path, Query query) { return client().getApi(path, query); }

QCoro::Task<QJsonObject> Exchange::post(RequestPath path, QJsonObject body) { return client().postApi(path, body); }

QCoro::Task<QJsonObject> Exchange::postLarge(RequestPath path, QJsonObject body)
{
    const auto write = [body] { return writeJson(body); };
    const QByteArray json = co_await inBackground(write);
    // The session is checked only now, after the wait: if it ended while the text was being
    // written, nothing is sent.
    co_return co_await client().sendWritten("POST", path, {{json}});
}

QCoro::Task<QJsonObject> Exchange::upload(RequestPath path, QList<FormPart> form)
{
    return client().upload(path, form);
}

QCoro::Task<CloudContent> Exchange::fetch(QString syncId) { return contents().fetch(syncId); }

QCoro::Task<bool> Exchange::has(QString syncId) { return contents().has(syncId); }

bool endsExchange(const Failure &failure)
{
    if (const auto *error = dynamic_cast<const DatabaseError *>(&failure))
        return !error->isDamage();
    const auto *error = dynamic_cast<const ApiException *>(&failure);
    // This comes before the codes are looked at, so "apiDownloadError" with code -1 does not end
    // the exchange.
    if (!error || error->textKey().startsWith("apiDownload")) // a single file may be missing
        return false;
    return error->code() == 401 || error->code() == -1 || error->textKey() == "apiInvalidResponse";
}

bool mayWorkLater(const Failure &failure)
{
    // "apiDownloadError" has to be excluded here once more, as endsExchange() answers false for it
    // and isAnswerLost() might still let it through.
    const auto *error = dynamic_cast<const ApiException *>(&failure);
    return endsExchange(failure) || (error && isAnswerLost(*error) && error->textKey() != "apiDownloadError");
}
