#include "PathServer.h"

#include "standin/server/LooseForm.h"

#include <QMetaEnum>
#include <QPointer>
#include <QTcpServer>
#include <QTcpSocket>
#include <QTimer>

namespace standin {

static const QString anyId = QStringLiteral("*");

static Request readRequest(const QHttpServerRequest &received)
{
    Request request(QByteArray(QMetaEnum::fromType<QHttpServerRequest::Method>().valueToKey(int(received.method()))),
                    received.url(), received.body());
    for (const auto &[name, value] : received.headers())
        request.headers.insert(name.toLower(), value);
    return request;
}

PathServer::PathServer()
{
    // Without routes of its own, the server hands on everything.
    m_http.setMissingHandler([this](const QHttpServerRequest &received, QHttpServerResponder &&responder) {
        Request request = readRequest(received);
        request.serial = ++m_received;
        requests += request;
        // Not at once: others may let the program run meanwhile, and it would meet the HTTP server in its own work.
        const auto held = std::make_shared<QHttpServerResponder>(std::move(responder));
        QTimer::singleShot(0, held->socket(), [=, this] { handle(request, held); });
    });
}

bool PathServer::listen(quint16 port) { return m_http.listen(QHostAddress::LocalHost, port) != 0; }

QString PathServer::address() const
{
    return QString("http://127.0.0.1:%1").arg(m_http.servers().constFirst()->serverPort());
}

void PathServer::answer(const QString &route, Handler handler)
{
    // "/api/notification/list" goes before "/api/notification/*", whichever came first.
    const qsizetype stars = route.count(anyId);
    const auto place = std::ranges::lower_bound(m_routes, stars, {}, &Route::stars);
    m_routes.insert(place, {stars, QString(route).remove(' ').split('/'), std::move(handler)});
}

void PathServer::disturb(const QString &path, Disturbance disturbance) { m_disturbances[path] = disturbance; }

QList<Request> PathServer::requestsTo(const QString &path) const
{
    QList<Request> found;
    std::ranges::copy_if(requests, std::back_inserter(found), [&](const Request &r) { return r.path == path; });
    return found;
}

Disturbance PathServer::takeDisturbance(const Request &request)
{
    const auto found = m_disturbances.find(request.path);
    if (found == m_disturbances.end())
        return chance ? chance(request) : Disturbance();
    const Disturbance disturbance = *found;
    if (--found->times <= 0)
        m_disturbances.erase(found);
    return disturbance;
}

Answer PathServer::answerTo(Request &request) const
{
    QStringList asked = request.segments;
    asked.first() = request.method;
    for (const auto &[stars, segments, handler] : m_routes) {
        request.ids.clear();
        const auto fits = [&](const QString &segment, const QString &given) {
            if (segment == anyId)
                request.ids += given;
            return segment == anyId || segment == given;
        };
        if (std::ranges::equal(segments, asked, fits))
            return handler(request);
    }
    throw Refusal{404, "no such path", 404};
}

void PathServer::deliverLate()
{
    for (Request &request : std::exchange(m_late, {})) {
        try {
            answerTo(request);
        } catch (const Refusal &) {
            // Nobody hears it.
        } catch (const NotYet &) {
            // Nobody waits for it.
        }
    }
}

void PathServer::handle(Request request, std::shared_ptr<QHttpServerResponder> responder)
{
    const QPointer<QTcpSocket> connection = responder->socket();
    if (arrived)
        arrived(request);
    const Disturbance disturbance = takeDisturbance(request);
    if (disturbance.comesLate)
        m_late += request;
    if (disturbance.disconnects || disturbance.comesLate) {
        if (connection)
            QTimer::singleShot(0, connection, [connection] { connection->abort(); });
        return;
    }
    reply(std::move(request), disturbance, std::move(responder));
}

void PathServer::reply(Request request, const Disturbance &disturbance, std::shared_ptr<QHttpServerResponder> responder)
{
    const QPointer<QTcpSocket> connection = responder->socket();
    Answer answer(0, {});
    try {
        if (disturbance.code)
            throw Refusal{*disturbance.code};
        answer = answerTo(request);
        if (disturbance.repeats)
            answer = answerTo(request);
    } catch (const Refusal &refusal) {
        answer = Answer(refusal.code, refusal.message);
        answer.status = refusal.status;
    } catch (const NotYet &) {
        // Whoever has given up is not asked for any more.
        if (connection)
            QTimer::singleShot(10, connection, [=, this] { reply(request, disturbance, responder); });
        return;
    }
    if (disturbance.change)
        answer.changeData(disturbance.change);
    // In the exchange of documents, an odd list must never pass for an empty one.
    if (request.serial % 2 == 0 && !request.path.startsWith("/api/sync/"))
        answer = inLooseForm(answer);
    const int status = disturbance.status.value_or(answer.status);
    if (answered)
        answered(request, status);
    if (!connection)
        return; // it was given up meanwhile
    if (disturbance.losesAnswer || disturbance.cutsAnswer) {
        if (disturbance.cutsAnswer) {
            connection->write("HTTP/1.1 200 OK\r\ncontent-type: " + answer.type
                              + "\r\ncontent-length: " + QByteArray::number(answer.body.size()) + "\r\n\r\n"
                              + answer.body.first(answer.body.size() / 2));
            connection->flush();
        }
        QTimer::singleShot(0, connection, [connection] { connection->abort(); });
        return;
    }
    QHttpServerResponse response(answer.type, disturbance.body.value_or(answer.body),
                                 QHttpServerResponse::StatusCode(status));
    if (!disturbance.newToken.isEmpty())
        response.addHeader("x-new-token", disturbance.newToken);

    if (disturbance.delay.count() == 0) {
        response.write(std::move(*responder));
        return;
    }
    // The program may have given up by then, and its connection is gone.
    const auto held = std::make_shared<QHttpServerResponse>(std::move(response));
    QTimer::singleShot(disturbance.delay, connection, [=] { held->write(std::move(*responder)); });
}

} // namespace standin
