#pragma once

#include "api/address/RequestPath.h"
#include "api/client/ApiException.h"
#include "api/client/FormData.h"
#include "api/client/ServerConnection.h"

#include <QCoro/QCoroTask>
#include <QFuture>
#include <QJsonArray>
#include <QJsonObject>
#include <QObject>
#include <QPointer>
#include <QSet>

class Session;

/// Among the records that are there now, those that such a request may have made.
using FindSent = std::function<QCoro::Task<QJsonArray>(QJsonObject sent)>;

/// For a form that stays open after a lost answer: what is sent from there next corrects what was sent before.
struct Correction {
    QPointer<const QObject> form{};
    /// Makes the record what is wanted now. Or takes it away and returns nothing, so that another one is made.
    std::function<QCoro::Task<QJsonObject>(qint64 id)> correct{};
};

/// The one way to talk to the application server. Every failure is an ApiException.
class HttpClient : public QObject {
    Q_OBJECT

public:
    HttpClient(Session &session, const Deployment &deployment, QObject *parent = nullptr);

    /// Each takes an Endpoint, or one with its ids: endpoint.of({id}). They return the payload of the answer, where a
    /// list comes under the key "list".
    [[nodiscard]] QCoro::Task<QJsonObject> getApi(RequestPath path, Query query = {});
    [[nodiscard]] QCoro::Task<QJsonObject> postApi(RequestPath path, QJsonObject body = {});
    /// For what must not be there twice. Whoever sends the same again after a lost answer gets what has come of the
    /// first try; only when find() has nothing of it, it goes out once more.
    [[nodiscard]] QCoro::Task<QJsonObject> postOnce(RequestPath path, QJsonObject body, FindSent find,
                                                    Correction correction = {});
    [[nodiscard]] QCoro::Task<QJsonObject> putApi(RequestPath path, QJsonObject body = {});
    [[nodiscard]] QCoro::Task<QJsonObject> deleteApi(RequestPath path, QJsonObject body = {});
    /// Deletes one record. What is gone already counts as deleted, as the answer of an earlier try may have got lost.
    [[nodiscard]] QCoro::Task<QJsonObject> remove(RequestPath path);
    /// Sends written JSON of megabytes, such as a whole project. It may take as long as it goes on.
    [[nodiscard]] QCoro::Task<QJsonObject> sendWritten(QByteArray method, RequestPath path, QList<BodyPart> json);
    /// For what those cannot say.
    [[nodiscard]] QCoro::Task<QJsonObject> request(QByteArray method, QString path, QJsonValue body = {},
                                                   Authentication authentication = Authentication::required);
    /// Sends files of any size. It may take as long as it goes on.
    [[nodiscard]] QCoro::Task<QJsonObject> upload(RequestPath path, QList<FormPart> form, Progress progress = {});
    /// Ends the session here at once, and then on the server.
    [[nodiscard]] QCoro::Task<> endSession();

    /// How long the server may take to answer.
    std::chrono::milliseconds answerLimit = std::chrono::seconds(20);
    /// How long it may take once it has all of an upload, and the longest pause before.
    std::chrono::milliseconds uploadLimit = std::chrono::seconds(60);
    std::chrono::milliseconds refreshLimit = std::chrono::seconds(10);

signals:
    /// The server can be reached, and did what a request asked for.
    void succeeded();
    /// The user's token was refused and cannot be renewed.
    void unauthorized();
    /// The user is known, but may not do what a request asked for.
    void forbidden();

private:
    /// The session that a request belongs to, and the token it carries.
    struct Sender {
        int session;
        QString token;
    };

    Sender presentSender(Authentication authentication) const;
    [[nodiscard]] QCoro::Task<QJsonObject> exchange(ServerRequest request, Authentication authentication,
                                                    std::chrono::milliseconds limit);
    [[nodiscard]] QCoro::Task<ServerAnswer> send(ServerRequest request, Sender sender, std::chrono::milliseconds limit);
    /// Whether the session of a refused token lasts, and has another one now.
    bool hasNewToken(const Sender &refused) const;
    /// Tells whether there is another token than the refused one.
    [[nodiscard]] QCoro::Task<bool> renewToken(Sender refused);
    /// However many requests ask for it, the token is refreshed once.
    QFuture<bool> refreshAccessToken();
    [[nodiscard]] QCoro::Task<> refreshFor(int session, QPromise<bool> renewed);

    Session &m_session;
    ServerConnection m_server;
    int m_refreshingSession = -1;
    QFuture<bool> m_refresh;
    /// What was sent once, and may have arrived.
    struct Unanswered {
        QString path;
        QString user;
        QPointer<const QObject> form;
        QJsonObject body{};
        /// The records that were there before, and look like what was to come of it.
        QSet<qint64> others{};
        /// What has come of it, until it is corrected: that answer may get lost as well.
        qint64 arrivedId = 0;
    };
    QList<std::shared_ptr<Unanswered>> m_unanswered;
};
