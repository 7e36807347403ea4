/*
 * Turns the body of an answer into a status, a code and data, and these into a payload or an
 * ApiException. A failure that the server reports is kept as a code, so that callers can ask for a
 * refused token before payload() throws.
 */
#include "ServerAnswer.h"

#include "api/client/ApiErrorText.h"
#include "api/client/ApiException.h"
#include "core/text/ShortText.h"

#include <QJsonDocument>

/// The user reads it in small places.
static constexpr qsizetype longestMessage = 300;

/// Some answers wrap their data a second time.
static QJsonObject unwrapped(const QJsonValue &data)
{
    if (data.isArray())
        return {{"list", data}};
    QJsonObject payload = data.toObject();
    const QJsonValue inner = payload.value("data");
    // An inner object replaces the outer one with all its other keys; an inner array only moves,
    // so {"data": [1, 2]} becomes {"list": [1, 2]}.
    if (inner.isObject())
        return inner.toObject();
    if (inner.isArray() && !payload.contains("list"))
        payload["list"] = payload.take("data");
    return payload;
}

bool ServerAnswer::isUnauthorized() const { return status == 401 || code == 401 || code == 802; }

QJsonObject ServerAnswer::payload() const
{
    if (code != 0) {
        const QString textKey = apiErrorTextKey(code);
        const bool isUnknown = textKey == "apiUnknownError" && !message.isEmpty();
        throw ApiException(code, isUnknown ? shortText(message, longestMessage) : textKey);
    }
    return unwrapped(data);
}

ServerAnswer readServerAnswer(int status, const QByteArray &body)
{
    const bool isSuccess = status >= 200 && status < 300;
    // Without a body the status speaks: 204 gives code 0, 502 gives code 502.
    if (body.isEmpty())
        return {.status = status, .code = isSuccess ? 0 : status};
    const QJsonDocument json = QJsonDocument::fromJson(body);
    const QJsonValue code = json["code"];
    if (!json.isObject() || code.isString() || code.isBool())
        throw ApiException(status, "apiInvalidResponse");
    // A missing code becomes -1 and so counts as a failure.
    return {status, code.toInt(-1), json["message"].toString(), json["data"]};
}
