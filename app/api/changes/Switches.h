#pragma once

#include "api/address/RequestPath.h"

#include <QCoro/QCoroTask>
#include <QJsonObject>
#include <QObject>
#include <QSet>
#include <functional>

class HttpClient;

/// Likes, follows and whatever else the server turns over at each request. A second request, perhaps from another page,
/// would undo the first: so each is turned once at a time in the whole program.
class Switches : public QObject {
    Q_OBJECT

public:
    explicit Switches(HttpClient &client, QObject *parent = nullptr);

    struct Switch {
        RequestPath path;
        QJsonObject body;
        /// Where the answer tells the new state. Without it, it is this one.
        QString answerKey;
        bool usualState = true;
        /// Asks the server for the present state, without turning it.
        std::function<QCoro::Task<bool>()> ask = {};
        /// False for a state that is only guessed.
        bool isKnown = true;
    };
    /// Tells the other state at once, and the true one at the end: the server may know better, or fail. Returns the new
    /// state, also when it is being turned already. When an answer gets lost, the server is asked what has come of it,
    /// at the latest before the next turn.
    [[nodiscard]] QCoro::Task<bool> turn(Switch subject, bool isOn, std::function<void(bool isOn)> tell);

private:
    /// Brings it into the other state, and answers which one it has then.
    [[nodiscard]] QCoro::Task<bool> send(Switch subject, bool isOn, bool isKnown);

    HttpClient &m_client;
    QSet<QString> m_turning;
    /// Those whose state only the server knows.
    QSet<QString> m_unknown;
};
