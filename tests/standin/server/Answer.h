#pragma once

#include <QJsonDocument>
#include <QJsonObject>
#include <concepts>
#include <functional>

namespace standin {

/// What goes back to the program: data in the server's envelope, or a file.
struct Answer {
    QByteArray body;
    QByteArray type = "application/json";
    int status = 200;

    Answer(const std::convertible_to<QJsonValue> auto &data)
        : Answer(0, "success", data)
    {
    }
    Answer(int code, const QString &message, const QJsonValue &data = QJsonValue::Undefined)
        : body(QJsonDocument(QJsonObject{{"code", code}, {"message", message}, {"data", data}}).toJson())
    {
    }
    /// For an answer that holds an object.
    void changeData(const std::function<void(QJsonObject &)> &change)
    {
        QJsonObject envelope = QJsonDocument::fromJson(body).object();
        QJsonObject data = envelope["data"].toObject();
        change(data);
        envelope["data"] = data;
        body = QJsonDocument(envelope).toJson();
    }
    static Answer file(const QByteArray &body, const QByteArray &type)
    {
        Answer answer(0, {});
        answer.body = body;
        answer.type = type;
        return answer;
    }
};

/// Thrown by a handler that says no.
struct Refusal {
    int code;
    QString message = "refused";
    int status = 200;
};

/// Thrown by a handler whose answer has to wait. It is asked again soon.
struct NotYet { };

inline const Refusal notSignedIn{401, "sign in first", 401};

} // namespace standin
