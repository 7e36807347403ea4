#pragma once

#include "api/address/RequestPath.h"
#include "store/database/Database.h"
#include "sync/documents/CloudContents.h"
#include "sync/exchange/SyncRunResult.h"
#include "sync/exchange/SyncTurn.h"

#include <QPointer>

class HttpClient;
struct FormPart;

/// What the steps of one exchange with the cloud go through. It belongs to the user who was signed in when it began:
/// once somebody else is, in another window, too, or the program ends, everything here throws a Failure, and so the
/// exchange ends.
class Exchange {
public:
    /// Throws one, too, when nobody is signed in with an account.
    Exchange(SyncTurn::Held turn, HttpClient &client, const Session &session, Database &database,
             CloudContents &contents);

    const QString user;
    /// The name of this installation.
    QString deviceId;
    SyncRunResult result;

    [[nodiscard]] QCoro::Task<QJsonObject> get(RequestPath path, Query query = {});
    [[nodiscard]] QCoro::Task<QJsonObject> post(RequestPath path, QJsonObject body);
    [[nodiscard]] QCoro::Task<QJsonObject> postLarge(RequestPath path, QJsonObject body);
    [[nodiscard]] QCoro::Task<QJsonObject> upload(RequestPath path, QList<FormPart> form);
    [[nodiscard]] QCoro::Task<CloudContent> fetch(QString syncId);
    [[nodiscard]] QCoro::Task<bool> has(QString syncId);

    template <WithoutCaptures Work, class... Values>
    [[nodiscard]] QCoro::Task<std::invoke_result_t<Work, Connection &, Values...>> read(Work work, Values... values)
    {
        return database().run(forUser<Work, Values...>, user, work, std::move(values)...);
    }
    /// All or nothing.
    template <WithoutCaptures Work, class... Values>
    [[nodiscard]] QCoro::Task<std::invoke_result_t<Work, Connection &, Values...>> change(Work work, Values... values)
    {
        return database().transaction(forUser<Work, Values...>, user, work, std::move(values)...);
    }

private:
    void checkSession() const;
    HttpClient &client() const;
    CloudContents &contents() const;
    Database &database() const;
    static void checkUser(Connection &connection, const QString &user);
    template <class Work, class... Values>
    static std::invoke_result_t<Work, Connection &, Values...> forUser(Connection &connection, const QString &user,
                                                                       Work work, Values... values)
    {
        checkUser(connection, user);
        return work(connection, std::move(values)...);
    }

    const SyncTurn::Held m_turn;
    const QPointer<HttpClient> m_client;
    const QPointer<const Session> m_session;
    const QPointer<Database> m_database;
    const QPointer<CloudContents> m_contents;
    const int m_sessionNumber;
};

/// The steps are coroutines of their own, so that each keeps it for as long as it needs it.
using ExchangePtr = std::shared_ptr<Exchange>;

/// Whether nothing more can be done after this failure: the connection, the session or the disk is gone. All others
/// concern one document alone.
bool endsExchange(const Failure &failure);
/// Whether nobody can tell yet what the server has. But a file that does not come may be gone for good.
bool mayWorkLater(const Failure &failure);
