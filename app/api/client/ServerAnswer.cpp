#include "ServerAnswer.h"

#include "api/client/ApiErrorText.h"
#include "api/client/ApiException.h"

#include <QJsonDocument>

/// The user reads it in small places.
static constexpr qsizetype longestMessage = 300;

bool ServerAnswer::isUnauthorized() const { return status == 401 || code == 401 || code == 802; }

QJsonObject ServerAnswer::payload() const
{
    if (code != 0) {
        const QString textKey = apiErrorTextKey(code);
        throw ApiException(
            code, textKey == "apiUnknownError" && !message.isEmpty() ? message.left(longestMessage) : textKey, data);
    }
    return data.isArray() ? QJsonObject{{"list", data}} : data.toObject();
}

ServerAnswer readServerAnswer(int status, const QByteArray &body)
{
    const bool isSuccess = status >= 200 && status < 300;
    if (body.isEmpty())
        return {.status = status, .code = isSuccess ? 0 : status};
    const QJsonDocument json = QJsonDocument::fromJson(body);
    const QJsonValue code = json["code"];
    if (!json.isObject() || code.isString() || code.isBool())
        throw ApiException(status, "apiInvalidResponse");
    return {status, code.toInt(-1), json["message"].toString(), json["data"]};
}
