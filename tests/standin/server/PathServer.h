#pragma once

#include "standin/server/Answer.h"
#include "standin/server/Request.h"

#include <QHttpServer>
#include <chrono>
#include <functional>

namespace standin {

/// What happens to the next requests to a path, whatever the path itself would do.
struct Disturbance {
    int times = 1;
    /// The answer waits so long.
    std::chrono::milliseconds delay{0};
    /// Refuses with this code.
    std::optional<int> code{};
    /// The status of whatever answer goes out.
    std::optional<int> status{};
    /// Takes the place of the answer.
    std::optional<QByteArray> body{};
    /// Goes along as "x-new-token".
    QByteArray newToken{};
    /// Closes the connection without an answer, and without doing anything.
    bool disconnects = false;
    /// Closes it, but the request still comes to its aim: with the next deliverLate().
    bool comesLate = false;
    /// Does what it is asked, but closes the connection within the answer or before it.
    bool losesAnswer = false;
    bool cutsAnswer = false;
    /// Does it once more, as when somebody on the way sends the request again. The last answer goes out.
    bool repeats = false;
    /// What becomes of the data of the answer.
    std::function<void(QJsonObject &)> change{};
};

/// Answers paths on this machine, keeps what it was asked, and fails on request.
class PathServer {
public:
    using Handler = std::function<Answer(const Request &)>;

    PathServer();

    /// Takes any free port when none is given. Tells whether it worked.
    bool listen(quint16 port = 0);
    /// "http://127.0.0.1:4000"
    QString address() const;

    /// answer("GET /api/artwork/*", …): a star stands for an id. A later handler takes the place of an earlier one. It
    /// throws a Refusal to say no, and NotYet to let the program wait.
    void answer(const QString &route, Handler handler);

    void disturb(const QString &path, Disturbance disturbance);
    /// Asked for each request to a path that is not disturbed.
    std::function<Disturbance(const Request &)> chance;
    /// Does what late requests ask for. Nobody waits for their answers any more.
    void deliverLate();

    /// Everything that came, in its order.
    QList<Request> requests;
    QList<Request> requestsTo(const QString &path) const;
    /// Called for each before anything happens.
    std::function<void(const Request &)> arrived;
    /// Called for each before its answer goes out, with the status. These three may let the program run meanwhile.
    std::function<void(const Request &, int status)> answered;

protected:
    /// Does what a request asks for. Refuses with a Refusal.
    Answer answerTo(Request &request) const;

private:
    struct Route {
        qsizetype stars;
        QStringList segments;
        Handler handler;
    };

    Disturbance takeDisturbance(const Request &request);
    void handle(Request request, std::shared_ptr<QHttpServerResponder> responder);
    void reply(Request request, const Disturbance &disturbance, std::shared_ptr<QHttpServerResponder> responder);

    QList<Route> m_routes;
    QList<Request> m_late;
    qsizetype m_received = 0;
    QHash<QString, Disturbance> m_disturbances;
    QHttpServer m_http;
};

} // namespace standin
