#pragma once

#include <QJsonObject>

/// What the server answered. It wraps every payload in an object that also tells whether the request succeeded.
struct ServerAnswer {
    int status = 0;
    int code = 0;
    /// Words of the server, for codes that the program has no text for.
    QString message;
    QJsonValue data = QJsonValue::Undefined;

    /// Whether the server wants another token.
    bool isUnauthorized() const;
    bool isForbidden() const { return status == 403 || code == 403; }
    /// Throws an ApiException when the request failed. A list comes under the key "list", however it was wrapped.
    QJsonObject payload() const;
};

/// Throws an ApiException when the answer is none of the server's.
ServerAnswer readServerAnswer(int status, const QByteArray &body);
