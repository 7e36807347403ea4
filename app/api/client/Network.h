#pragma once

#include <QNetworkAccessManager>

/// For addresses that others can set. Windows would give any server that asks for it a hash of the user's login.
inline void answerNoLogin(QNetworkRequest &request)
{
    request.setAttribute(QNetworkRequest::AuthenticationReuseAttribute, QNetworkRequest::Manual);
}

/// What every request of the program goes through. The toolkit's HTTP/2 fails with some servers and can be attacked.
/// It sends and keeps no cookies: the session needs none, and they would go along to whatever others have set as the
/// address of a picture.
class Network : public QNetworkAccessManager {
protected:
    QNetworkReply *createRequest(Operation operation, const QNetworkRequest &request, QIODevice *body) override
    {
        QNetworkRequest result(request);
        result.setAttribute(QNetworkRequest::Http2AllowedAttribute, false);
        result.setAttribute(QNetworkRequest::CookieLoadControlAttribute, QNetworkRequest::Manual);
        result.setAttribute(QNetworkRequest::CookieSaveControlAttribute, QNetworkRequest::Manual);
        return QNetworkAccessManager::createRequest(operation, result, body);
    }
};
