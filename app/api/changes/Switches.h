#pragma once

#include "api/address/RequestPath.h"
#include "api/changes/Mark.h"

#include <QCoro/QCoroTask>
#include <QJsonObject>
#include <QObject>
#include <QSet>
#include <functional>

class HttpClient;
class Session;

/// The one way to likes, follows, blocks and whatever else the reader can do and take back. Whoever presses gets what
/// the button said: most of it the server turns over at each request, so it is asked first wherever the mark is
/// unknown, and each is turned once at a time in the whole program.
class Switches : public QObject {
    Q_OBJECT

public:
    Switches(HttpClient &client, const Session &session, QObject *parent = nullptr);

    struct State {
        Mark mark;
        /// How many people have set it, the reader among them.
        std::optional<qint64> count{};
    };
    struct Switch {
        RequestPath path;
        QJsonObject body{};
        /// Where the answer tells the new state and count, if it does.
        QString answerKey{};
        QString countKey{};
        /// Asks the server for the present state, without turning it. Nothing means that it is not for this reader.
        std::function<QCoro::Task<std::optional<State>>()> ask{};
        /// DELETE takes it back, and a second POST changes nothing.
        bool isDeleted = false;
        /// What an account is needed for, and whether that of a guest will do.
        QString reasonKey = "loginPromptMessage";
        bool isForGuests = true;
    };
    /// Called at once with the wish, which may fail, and at the end with the truth.
    using Tell = std::function<void(const State &state, bool isWish)>;
    /// Brings it into the other state than is shown, and returns the new one, also when it is being turned already.
    [[nodiscard]] QCoro::Task<bool> turn(Switch subject, State shown, Tell tell);

    /// For views that wait for nothing: a failure is told by the signal.
    void press(QCoro::Task<bool> turning);

    /// Leads to an account whoever has none, and answers whether he may go on.
    std::function<QCoro::Task<bool>(QString reasonKey, bool isForGuests)> admit;

signals:
    void failed(const QString &textKey);

private:
    /// Answers what the server tells of the new state.
    [[nodiscard]] QCoro::Task<State> send(Switch subject, bool isWanted);
    /// Brings it into the other state than is shown, and answers how it stands then.
    [[nodiscard]] QCoro::Task<State> bring(Switch subject, State shown, bool isKnown);

    HttpClient &m_client;
    const Session &m_session;
    QSet<QString> m_turning;
    /// Those whose state only the server knows, whatever is shown.
    QSet<QString> m_unknown;
};
