#pragma once

#include "api/address/RequestPath.h"
#include "api/client/ApiException.h"

#include <QCoro/QCoroTask>
#include <QJsonObject>
#include <QObject>

struct Deployment;
class Session;

/// The one way to talk to the application server. Every failure is an ApiException.
class HttpClient : public QObject {
    Q_OBJECT

public:
    HttpClient(Session &session, const Deployment &deployment, QObject *parent = nullptr);

    /// The payload of the answer; a list comes under the key "list".
    [[nodiscard]] QCoro::Task<QJsonObject> getApi(Endpoint endpoint, Query query = {});
    [[nodiscard]] QCoro::Task<QJsonObject> postApi(Endpoint endpoint, QJsonObject body = {});
    [[nodiscard]] QCoro::Task<QJsonObject> putApi(Endpoint endpoint, QJsonObject body = {});
    /// For a path with an id in it, and for DELETE.
    [[nodiscard]] QCoro::Task<QJsonObject> request(QByteArray method, QString path, QJsonValue body = {},
                                                   Authentication authentication = Authentication::required);

signals:
    /// The user's token was refused and cannot be renewed.
    void unauthorized();
};
