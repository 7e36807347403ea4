/*
 * Sends requests to the server in the name of the present session and keeps its tokens fresh. The
 * public methods for single requests and uploads end in exchange, which waits for the restored
 * session, sends, and after a refusal tries a token stored meanwhile before it has one renewed.
 * Each attempt carries a Sender, the session number and token it started with, by which a change
 * of user during a wait is noticed. Above this, postOnce remembers in m_unanswered the posts whose
 * answer was lost, so that a repetition finds or corrects the record instead of creating a second
 * one.
 */
#include "HttpClient.h"

#include "api/address/ApiPath.h"
#include "api/client/LostAnswer.h"
#include "api/client/SessionEnd.h"
#include "api/client/UsualHeaders.h"
#include "api/client/WhileThere.h"
#include "core/json/JsonText.h"
#include "core/tasks/Logged.h"
#include "core/tasks/RunAlone.h"

#include <QCoro/QCoroTimer>

static constexpr auto pauseBetweenLooks = std::chrono::milliseconds(100);

static QList<BodyPart> jsonBody(const QJsonValue &value)
{
    // Null means a request without a body. An empty object is not null and is still written.
    if (value.isNull() || value.isUndefined())
        return {};
    return {{writeJson(value)}};
}

HttpClient::HttpClient(Session &session, const Deployment &deployment, QObject *parent)
    : QObject(parent)
    , m_session(session)
    , m_server(deployment)
{
}

QCoro::Task<QJsonObject> HttpClient::getApi(RequestPath path, Query query)
{
    return request("GET", buildRequestPath(path, query), {}, path.authentication);
}

QCoro::Task<QJsonObject> HttpClient::postApi(RequestPath path, QJsonObject body)
{
    return request("POST", path.path, body, path.authentication);
}

/// The first that was not there before, or nothing.
static QJsonObject newAmong(const QJsonArray &records, const QSet<qint64> &before)
{
    // With 1 and 2 known before, the records 1, 3, 2 give the one with id 3.
    for (const QJsonValue record : records) {
        if (!before.contains(record["id"].toInteger()))
            return record.toObject();
    }
    return {};
}

QCoro::Task<QJsonObject> HttpClient::postOnce(RequestPath path, QJsonObject body, FindSent find, Correction correction)
{
    // The user may change during any of the waits below, so the number is compared again before
    // something is corrected or posted.
    const int session = m_session.number();
    const auto checkSession = [&] {
        if (session != m_session.number())
            throw endOfSession(&m_session, session);
    };
    const QString user = m_session.userUuid();
    // An earlier attempt counts as the same when the same user sent the same body to the same
    // path, or when it came from the same form, even if the text was edited since.
    const auto earlier = std::ranges::find_if(m_unanswered, [&](const std::shared_ptr<Unanswered> &each) {
        const bool isFromForm = each->form && each->form == correction.form;
        return each->path == path.path && each->user == user && (each->body == body || isFromForm);
    });
    const bool isAgain = earlier != m_unanswered.end();
    const auto sent = isAgain ? *earlier : std::make_shared<Unanswered>(Unanswered{path.path, user, correction.form});

    // The last answer was lost, so the post may have arrived all the same. A record that is not
    // among the others is taken for it. If the body is unchanged, that record is the answer and
    // nothing is sent.
    if (isAgain && !sent->arrivedId) {
        const QJsonObject found = newAmong(co_await whileThere(this, find(sent->body)), sent->others);
        if (!found.isEmpty() && sent->body == body) {
            m_unanswered.removeOne(sent);
            co_return found;
        }
        // The record holds the earlier text, so its id is kept for a correction. Nothing found
        // gives 0, which leads on to a new post.
        sent->arrivedId = found["id"].toInteger();
    }
    if (sent->arrivedId) {
        checkSession();
        QJsonObject corrected;
        try {
            // If this fails for another reason than a missing record, arrivedId stays set, and the
            // next attempt corrects at once without searching again.
            corrected = co_await whileThere(this, correction.correct(sent->arrivedId));
        } catch (const Failure &failure) {
            if (!failure.isNotFound()) // else somebody has deleted it meanwhile
                throw;
        }
        // The record is gone or was not corrected, so what follows is a new post.
        sent->arrivedId = 0;
        if (!corrected.isEmpty()) {
            m_unanswered.removeOne(sent);
            co_return corrected;
        }
    }
    // Notes which records exist before this body is first sent. A repetition with the same body
    // must not do so again: the lost post may have arrived by now and would be counted among the
    // others.
    if (correction.form && sent->body != body) {
        for (const QJsonValue record : co_await whileThere(this, find(body)))
            sent->others += record["id"].toInteger();
    }
    checkSession();
    try {
        const QJsonObject answer = co_await postApi(path, body);
        m_unanswered.removeOne(sent);
        co_return answer;
    } catch (const ApiException &error) {
        // Only a lost answer leaves open whether the record exists. The body is kept as it was
        // sent last, for the next attempt to compare.
        if (isAnswerLost(error)) {
            sent->body = body;
            if (!isAgain)
                m_unanswered += sent;
        }
        throw;
    }
}

QCoro::Task<QJsonObject> HttpClient::putApi(RequestPath path, QJsonObject body)
{
    return request("PUT", path.path, body, path.authentication);
}

QCoro::Task<QJsonObject> HttpClient::deleteApi(RequestPath path, QJsonObject body)
{
    // An empty object becomes null here, so that DELETE goes without a body.
    return request("DELETE", path.path, body.isEmpty() ? QJsonValue() : body, path.authentication);
}

QCoro::Task<QJsonObject> HttpClient::remove(RequestPath path)
{
    try {
        co_return co_await deleteApi(path);
    } catch (const ApiException &error) {
        // What is already gone counts as removed, so removing twice does no harm.
        if (!error.isNotFound())
            throw;
        co_return {};
    }
}

QCoro::Task<QJsonObject> HttpClient::sendWritten(QByteArray method, RequestPath path, QList<BodyPart> json)
{
    return exchange({method, path.path, json}, path.authentication, uploadLimit);
}

QCoro::Task<QJsonObject> HttpClient::request(QByteArray method, QString path, QJsonValue body,
                                             Authentication authentication)
{
    return exchange({method, path, jsonBody(body)}, authentication, answerLimit);
}

QCoro::Task<QJsonObject> HttpClient::upload(RequestPath path, QList<FormPart> form, Progress progress)
{
    const FormData data = writeForm(form);
    ServerRequest request{"POST", path.path, data.body, data.contentType};
    request.progress = progress;
    try {
        const QJsonObject answer = co_await exchange(request, path.authentication, uploadLimit);
        co_return answer;
    } catch (const ApiException &error) {
        // Only the text changes, to one that speaks of uploads. The code stays the same for
        // callers that look at it.
        if (error.textKey() == "apiRequestTimeout")
            throw ApiException(error.code(), "apiUploadTimeout");
        if (error.textKey() == "apiNetworkError")
            throw ApiException(error.code(), "apiUploadError");
        throw;
    }
}

QCoro::Task<> HttpClient::endSession()
{
    // Taken before the tokens are cleared, as the logout request still needs the old one.
    const Sender leaving = presentSender(Authentication::required);
    // First, as the program may end in between: the next start would find tokens that the server refuses.
    co_await whileThere(this, m_session.clearTokens());
    // Sent directly and not through exchange, so a refusal does not set off a renewal for a
    // session that is ending.
    co_await send({"POST", RequestPath(ApiPath::logout).path, jsonBody(QJsonObject())}, leaving, answerLimit);
}

QCoro::Task<QJsonObject> HttpClient::exchange(ServerRequest request, Authentication authentication,
                                              std::chrono::milliseconds limit)
{
    // Before that, a request at the start of the program could go out without the token of a user
    // who is logged in.
    co_await whileThere(this, m_session.waitForSessionRestore());
    Sender sender = presentSender(authentication);
    ServerAnswer answer = co_await send(request, sender, limit);
    // What anybody may read tells each user something else, such as what he likes.
    while (authentication == Authentication::optional && sender.session != m_session.number()) {
        sender = presentSender(authentication);
        answer = co_await send(request, sender, limit);
    }
    // Looks at the present value of answer, so it can be asked again after each new attempt.
    const auto isRefused = [&] { return authentication != Authentication::none && answer.isUnauthorized(); };
    if (isRefused()) {
        // Another program on this profile may have renewed the token, and so used up the one that renews it.
        co_await whileThere(this, m_session.takeOverStored());
        if (hasNewToken(sender)) {
            sender = presentSender(authentication);
            answer = co_await send(request, sender, limit);
        }
    }
    const auto endOfSession = [&](int code) { return ::endOfSession(&m_session, sender.session, code); };
    if (isRefused()) {
        if (!co_await renewToken(sender))
            throw endOfSession(401);
        // The new sender is not stored: sender keeps the session of the refused attempt, so the
        // check below notices when the user changed during the renewal. There is one such attempt
        // only, and a second 401 ends the session instead of looping.
        answer = co_await send(request, presentSender(authentication), limit);
        if (answer.isUnauthorized())
            throw endOfSession(401);
    }
    // Nobody may see what is another user's. The server has done what it was asked all the same.
    if (authentication == Authentication::required && sender.session != m_session.number())
        throw endOfSession(-1);
    if (answer.isForbidden())
        emit forbidden();
    // If this throws, succeeded is not emitted.
    const QJsonObject payload = answer.payload();
    emit succeeded();
    co_return payload;
}

HttpClient::Sender HttpClient::presentSender(Authentication authentication) const
{
    return {m_session.number(), authentication == Authentication::none ? QString() : m_session.accessToken()};
}

QCoro::Task<ServerAnswer> HttpClient::send(ServerRequest request, Sender sender, std::chrono::milliseconds limit)
{
    // The request is a copy, so repeated attempts do not pile up headers in the caller's one.
    request.headers += usualHeaders(m_session);
    if (!sender.token.isEmpty())
        request.headers.emplaceBack("Authorization", "Bearer " + sender.token.toUtf8());

    const ServerConnection::Reply reply = co_await whileThere(this, m_server.send(request, limit));
    // The session number of the sender goes along, since the user may have changed while the
    // request was under way. The answer does not wait for the token to be stored.
    if (!sender.token.isEmpty() && !reply.newToken.isEmpty()) {
        qDebug("[HttpClient] accessToken renewed via X-New-Token");
        runAlone(m_session.renewTokens(sender.session, reply.newToken));
    }
    co_return reply.answer;
}

bool HttpClient::hasNewToken(const Sender &refused) const
{
    // A different token in the same session means that somebody has renewed it since, and a new
    // attempt is worth making without another refresh.
    return refused.session == m_session.number() && m_session.accessToken() != refused.token;
}

QCoro::Task<bool> HttpClient::renewToken(Sender refused)
{
    const auto isPresent = [&] { return refused.session == m_session.number(); };
    if (!isPresent())
        co_return false;
    if (hasNewToken(refused)) // renewed while the request was under way
        co_return true;
    const bool isRenewed = co_await whileThere(this, refreshAccessToken());
    // Asked again after the wait: if the user has changed, the failure is not his, and
    // unauthorized is not emitted.
    if (!isPresent())
        co_return false;
    if (!isRenewed)
        emit unauthorized();
    co_return isRenewed;
}

QFuture<bool> HttpClient::refreshAccessToken()
{
    // Requests refused at the same time share one refresh: three of them wait for the same future.
    // A finished refresh, or one for another session, is not reused. The future is stored before
    // the refresh starts, so that whoever comes during it joins.
    if (m_refreshingSession != m_session.number() || m_refresh.isFinished()) {
        QPromise<bool> renewed;
        m_refreshingSession = m_session.number();
        m_refresh = renewed.future();
        renewed.start();
        runAlone(refreshFor(m_refreshingSession, std::move(renewed)));
    }
    return m_refresh;
}

QCoro::Task<> HttpClient::refreshFor(int session, QPromise<bool> renewed)
{
    // Kept for the comparison at the end, which tells whether another program has stored a newer
    // one.
    const QString refreshToken = m_session.refreshToken();
    bool isRenewed = false;
    bool isRefused = false;
    try {
        if (!refreshToken.isEmpty()) {
            // Goes straight to the connection: through exchange, a 401 would wait for the very
            // refresh that is running here.
            const ServerRequest request{"POST", "/api/user/refresh",
                                        jsonBody(QJsonObject{{"refreshToken", refreshToken}})};
            const ServerConnection::Reply reply = co_await whileThere(this, m_server.send(request, refreshLimit));
            const QJsonObject tokens = reply.answer.payload();
            isRenewed = !tokens["accessToken"].toString().isEmpty();
            if (isRenewed)
                runAlone(m_session.renewTokens(session, tokens["accessToken"].toString(),
                                               tokens["refreshToken"].toString()));
            qDebug("[HttpClient] %s", isRenewed ? "Token refreshed successfully" : "Refresh failed: no token came");
        }
    } catch (const ApiException &error) {
        if (error.code() == -1)
            logFailure("[HttpClient] Refresh error:", error);
        else
            qDebug("[HttpClient] Refresh failed: code=%d", error.code());
        // A lost network or a failing server says nothing about the session. But whatever waits for the token was
        // refused: the server has done nothing of it.
        if (isAnswerLost(error))
            renewed.setException(std::make_exception_ptr(ApiException(401, error.textKey())));
        else
            isRefused = true;
    }
    // Another program may have used it up a moment ago, and is about to store the next one.
    for (int look = 0; isRefused && !isRenewed && look < 4; ++look) {
        // Four looks at most, so a real refusal is told after a little more than 400 milliseconds.
        co_await whileThere(this, QCoro::sleepFor(pauseBetweenLooks));
        co_await whileThere(this, m_session.takeOverStored());
        isRenewed = session == m_session.number() && m_session.refreshToken() != refreshToken;
    }
    // After an exception this result is ignored, and those who wait get the exception. The promise
    // has to be finished in both cases.
    renewed.addResult(isRenewed);
    renewed.finish();
}
