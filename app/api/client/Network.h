#pragma once

#include <QNetworkAccessManager>

/// What every request of the program goes through. The toolkit's HTTP/2 fails with some servers and can be attacked.
class Network : public QNetworkAccessManager {
protected:
    QNetworkReply *createRequest(Operation operation, const QNetworkRequest &request, QIODevice *body) override
    {
        QNetworkRequest result(request);
        result.setAttribute(QNetworkRequest::Http2AllowedAttribute, false);
        return QNetworkAccessManager::createRequest(operation, result, body);
    }
};
