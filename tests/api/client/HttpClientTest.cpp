/*
 * Sends requests through HttpClient to a local test server and checks headers, bodies, time
 * limits, the renewal of tokens and the failure that callers get to see. Most tests sign in, let
 * the server disturb its next answers on one path, and compare the outcome with a short text from
 * failureOf. Session holds the tokens that requests carry and renewals replace, so several tests
 * change it while a request is still on its way. The signal unauthorized is counted throughout,
 * because it must come only when a session can no longer be renewed.
 */
#include "api/client/HttpClient.h"
#include "api/ServerTest.h"
#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/credits/CreditTransaction.h"
#include "core/tasks/InBackground.h"
#include "support/Warnings.h"

#include <QSignalSpy>
#include <QTcpServer>
#include <QTcpSocket>

using namespace std::chrono_literals;

namespace {

// Failures are compared as "code text". The code is -1 when the client itself gave up, otherwise
// it is the HTTP status or the code in the body.
class HttpClientTest : public ServerTest {
protected:
    /// The code and the text of the failure, or "" when the request succeeds.
    static std::string failureOf(QCoro::Task<QJsonObject> request)
    {
        try {
            await(std::move(request));
            return "";
        } catch (const ApiException &error) {
            return QString("%1 %2").arg(error.code()).arg(error.textKey()).toStdString();
        }
    }

    QSignalSpy unauthorized{&client, &HttpClient::unauthorized};
};

const QString balance = "/api/credit/balance";

} // namespace

TEST_F(HttpClientTest, TellsTheServerWhoAsks)
{
    signIn();
    session.currentLanguageTag = [] { return "en-US"; };
    await(client.postApi(ApiPath::trackDeviceBind, {{"device_id", "d"}}));
    const Request sent = server.requests.constLast();
    EXPECT_EQ(sent.headers["authorization"], "Bearer " + session.accessToken().toUtf8());
    EXPECT_EQ(sent.headers["accept-language"], "en-US");
    EXPECT_EQ(sent.headers["x-platform"], "windows");
    EXPECT_EQ(sent.body, R"({"device_id":"d"})");

    // An array cannot be returned as an object, so it arrives under "list". The query holds a
    // space, an ampersand and a character outside ASCII, which must all be encoded to come through
    // as one value.
    server.answer("GET /api/app/info", [](const Request &) { return QJsonArray{1, 2}; });
    const QJsonObject list = await(client.getApi(ApiPath::appInfo, {{"word", "a b&猫"}}));
    EXPECT_EQ(list, (QJsonObject{{"list", QJsonArray{1, 2}}}));
    // The user is signed in, yet no token is sent, because this endpoint asks for none.
    EXPECT_FALSE(server.requests.constLast().headers.contains("authorization"));
    EXPECT_EQ(server.requests.constLast().query.queryItemValue("word", QUrl::FullyDecoded), "a b&猫");

    // The id takes the place of the star. Without encoding, its question mark would begin the
    // query and the server would see a shorter id.
    constexpr Endpoint<1> topic{"/api/topic/*/follow", Authentication::none};
    server.answer("DELETE /api/topic/*/follow", [](const Request &request) { return QJsonArray{request.ids[0]}; });
    EXPECT_EQ(await(client.deleteApi(topic.of({"猫 ?1"})))["list"], (QJsonArray{"猫 ?1"}));
}

TEST_F(HttpClientTest, UnwrapsWhatIsWrappedTwice)
{
    signIn();
    const QJsonObject inner{{"id", 7}};
    const QJsonArray list{inner};
    // Left is what the server puts into its outer "data", right what the caller gets. A list moves
    // to "list" and keeps its neighbours such as "total", while a "data" that is only text is no
    // wrapping and stays as it is.
    const std::pair<QJsonValue, QJsonObject> cases[] = {
        {QJsonObject{{"code", 0}, {"data", inner}}, inner},
        {QJsonObject{{"data", list}, {"total", 9}}, {{"list", list}, {"total", 9}}},
        {QJsonObject{{"data", "words"}, {"id", 7}}, {{"data", "words"}, {"id", 7}}},
        {QJsonObject{{"data", QJsonObject()}}, {}},
    };
    for (const auto &[data, payload] : cases) {
        server.disturb(balance, {.body = QJsonDocument(QJsonObject{{"code", 0}, {"data", data}}).toJson()});
        EXPECT_EQ(await(client.getApi(ApiPath::creditBalance)), payload);
    }
}

TEST_F(HttpClientTest, FetchesOnePageOfAList)
{
    signIn();
    QJsonObject answer{{"list", QJsonArray{QJsonObject{{"id", 7}}}}, {"total", 41}};
    // The handler reads the answer by reference, so each later assignment changes what the next
    // fetch receives.
    server.answer("GET /api/album/mine", [&](const Request &) { return answer; });
    const auto fetch = [&] { return await(fetchPage<CreditTransaction>(client, ApiPath::albumMine, 3, 20)); };
    const ListPage<CreditTransaction> page = fetch();
    EXPECT_EQ(server.requests.constLast().query.toString(), "page=3&pageSize=20");
    ASSERT_EQ(page.items.size(), 1);
    EXPECT_EQ(page.items[0].id, 7);
    EXPECT_EQ(page.total, 41);
    answer = {};
    EXPECT_EQ(fetch().total, std::nullopt) << "nobody knows, which is not the same as none";

    const ExpectedWarning warning("left out");
    // One entry that is no object is dropped with a warning and the rest is kept. When no entry at
    // all can be read, fetching fails instead, since an empty page would look like a true answer.
    answer["list"] = QJsonArray{"seven", QJsonObject{{"id", 8}}};
    ASSERT_EQ(fetch().items.size(), 1) << "the others are still there";
    EXPECT_EQ(fetch().items[0].id, 8);
    answer["list"] = QJsonArray{"seven"};
    EXPECT_THROW(fetch(), RecordError) << "which is no empty list";
}

TEST_F(HttpClientTest, UploadsFilesWithTheirFields)
{
    signIn();
    server.answer("POST /api/upload", [](const Request &) { return QJsonObject{{"fileUrl", "there"}}; });
    // The content resembles the start of a boundary and must pass unchanged, while the quote and
    // the line break in the file name would end its header early and become %22 and %0A. A part
    // without a file name is a plain field and gets no content type.
    const QJsonObject answer =
        await(client.upload(ApiPath::upload, {{"scene", "avatar", {}}, {"file", "\r\n--", "a\"b\n.png"}}));
    EXPECT_EQ(answer["fileUrl"], "there");
    const Request sent = server.requests.constLast();
    const QByteArray boundary = "--" + sent.headers["content-type"].split('=')[1];
    EXPECT_EQ(sent.body,
              boundary + "\r\nContent-Disposition: form-data; name=\"scene\"\r\n\r\navatar\r\n" + boundary
                  + "\r\nContent-Disposition: form-data; name=\"file\"; filename=\"a%22b%0A.png\"\r\n"
                    "Content-Type: application/octet-stream\r\n\r\n\r\n--\r\n"
                  + boundary + "--\r\n");

    // The numbers 0 to 99'999 in a row make 488'890 bytes that hardly repeat, so a lost or
    // exchanged block would show.
    QByteArray large;
    for (int i = 0; i < 100'000; ++i)
        large += QByteArray::number(i);
    await(client.upload(ApiPath::upload, {{"file", large, "large.pxa"}}));
    EXPECT_TRUE(server.requests.constLast().body.contains(large));

    QFile file(folder.filePath("large.pxa"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write(large);
    file.close();
    server.accounts.expireAccessTokens(); // so it is sent twice
    // Here the content comes from a path instead of memory. For the second sending the file must
    // be read from its start again, and the line breaks around it prove that the part holds the
    // whole file and nothing else.
    await(client.upload(ApiPath::upload, {{"scene", "backup", {}}, {"file", {}, "large.pxa", file.fileName()}}));
    EXPECT_TRUE(server.requests.constLast().body.contains("\r\n\r\n" + large + "\r\n--"));
    EXPECT_EQ(failureOf(client.upload(ApiPath::upload, {{"file", {}, "gone", "/nowhere"}})), "-1 fileOpenError");

    // Nine times is meant to outlast any repetition by the client. A broken upload has a text of
    // its own, unlike the apiNetworkError of other requests.
    server.disturb("/api/upload", {.times = 9, .disconnects = true});
    EXPECT_EQ(failureOf(client.upload(ApiPath::upload, {})), "-1 apiUploadError");
}

TEST_F(HttpClientTest, LetsAnUploadTakeAsLongAsItGoesOn)
{
    signIn();
    // The limit is meant for a standstill, not for the whole upload, so the server must read
    // slowly enough to exceed it in total.
    client.uploadLimit = 1s;
    const QByteArray file(32'000'000, 'x');
    QTcpServer slow;
    QTimer reading;
    QObject::connect(&slow, &QTcpServer::newConnection, [&] {
        QTcpSocket *connection = slow.nextPendingConnection();
        // Small buffers keep the system and Qt from taking in the file ahead of the readings,
        // which would hide the slowness from the client.
        connection->setSocketOption(QAbstractSocket::ReceiveBufferSizeSocketOption, 100'000);
        connection->setReadBufferSize(file.size() / 8);
        QObject::connect(&reading, &QTimer::timeout, connection, [&, connection, received = qsizetype(0)]() mutable {
            // At most 4'000'000 bytes are read per tick, so passing 32'000'000 takes at least nine
            // ticks of 200 ms, well over the limit of one second. The headers and the form around
            // the file make the total larger than the file itself, which is why the comparison can
            // be met.
            received += connection->readAll().size();
            if (received > file.size())
                connection->write("HTTP/1.1 200 OK\r\nContent-Length: 10\r\n\r\n{\"code\":0}");
        });
    });
    ASSERT_TRUE(slow.listen(QHostAddress::LocalHost));
    deployment.alternativeBaseUrl = QString("http://127.0.0.1:%1").arg(slow.serverPort());
    const auto upload = [&] { return failureOf(client.upload(ApiPath::upload, {{"file", file, "large"}})); };
    reading.start(200ms);
    EXPECT_EQ(upload(), "");
    // Without the timer nobody reads any more. The buffers fill, the upload stands still and the
    // same limit now ends it.
    reading.stop();
    EXPECT_EQ(upload(), "-1 apiUploadTimeout");
}

TEST_F(HttpClientTest, GivesALargeRequestTheTimeOfAnUpload)
{
    signIn();
    client.answerLimit = 100ms;
    for (const bool isLarge : {false, true}) {
        server.disturb("/api/sync/folders", {.delay = 300ms});
        // Both requests wait 300 ms for an answer while answerLimit allows 100 ms. The written
        // body is tiny, so it is the use of sendWritten and not the measured size that grants the
        // longer time.
        EXPECT_EQ(failureOf(isLarge ? client.sendWritten("POST", ApiPath::syncFolders, {{"{}"}})
                                    : client.postApi(ApiPath::syncFolders)),
                  isLarge ? "" : "-1 apiRequestTimeout");
    }
}

TEST_F(HttpClientTest, TellsEveryFailureFromASuccess)
{
    signIn();
    client.answerLimit = 400ms;
    // A code in the body outweighs the HTTP status: 500 with code 0 is a success. Without a
    // readable body the status becomes the code, and an object without a code counts as -1. Known
    // codes have a text key; for others the server's message is shown, cut to 300 characters.
    const std::pair<Disturbance, std::string> cases[] = {
        {{.body = ""}, ""},
        {{.status = 500, .body = R"({"code": 0})"}, ""},
        {{.status = 502, .body = ""}, "502 apiUnknownError"},
        {{.status = 502, .body = "<html>"}, "502 apiInvalidResponse"},
        {{.body = R"({"code": 0, "data": )"}, "200 apiInvalidResponse"},
        {{.body = "[]"}, "200 apiInvalidResponse"},
        {{.body = "{}"}, "-1 apiTimeout"},
        {{.body = R"({"code": 10004, "message": "no"})"}, "10004 apiPasswordWrong"},
        {{.body = R"({"code": 99, "message": "Closed today"})"}, "99 Closed today"},
        {{.body = R"({"code": 99, "message": ")" + QByteArray(5000, 'm') + R"("})"}, "99 " + std::string(300, 'm')},
        {{.delay = 1s}, "-1 apiRequestTimeout"},
        {{.times = 9, .disconnects = true}, "-1 apiNetworkError"},
    };
    for (const auto &[disturbance, failure] : cases) {
        server.disturb(balance, disturbance);
        EXPECT_EQ(failureOf(client.getApi(ApiPath::creditBalance)), failure);
    }
    EXPECT_EQ(unauthorized.size(), 0);
}

TEST_F(HttpClientTest, GivesARequestItsTimeOnceItHasAConnection)
{
    signIn();
    client.answerLimit = 700ms;
    // Qt opens at most six connections to one host, so 20 requests need four rounds. The last
    // round starts after about 750 ms, beyond the limit of 700 ms, and succeeds only if waiting
    // for a connection does not count.
    server.disturb(balance, {.times = 99, .delay = 250ms});
    std::vector<QCoro::Task<QJsonObject>> requests;
    for (int i = 0; i < 20; ++i)
        requests.push_back(client.getApi(ApiPath::creditBalance));
    for (auto &request : requests)
        EXPECT_EQ(failureOf(std::move(request)), "");
}

TEST_F(HttpClientTest, ReadsSmallAnswersWhileAllThreadsAreBusy)
{
    signIn();
    QThreadPool &threads = backgroundThreads();
    QSemaphore work;
    // Occupies each thread of the pool, so an answer that needed one of them to be read would
    // never become ready.
    for (int i = 0; i < threads.maxThreadCount(); ++i)
        threads.start([&] { work.acquire(); });
    auto request = client.getApi(ApiPath::creditBalance);
    // Not an ASSERT, which would leave the test at once while the threads still wait for a
    // semaphore that no longer exists. They must be released and finished before it goes out of
    // scope.
    EXPECT_TRUE(QTest::qWaitFor([&] { return request.isReady(); }, 1000));
    work.release(threads.maxThreadCount());
    await(std::move(request));
    threads.waitForDone();
}

TEST_F(HttpClientTest, LetsNobodyGoOnWhenItGoesFirst)
{
    // So long that another thread still reads it when the program ends.
    server.disturb("/api/app/info",
                   {.body = R"({"code": 0, "data": [)" + QByteArray("1,").repeated(4'000'000) + "1]}"});
    std::optional<HttpClient> leaving(std::in_place, session, deployment);
    const auto request = leaving->getApi(ApiPath::appInfo);
    QThreadPool &threads = backgroundThreads();
    // A running thread shows that the answer of about 8 MB has arrived and is being read. Only
    // then does destroying the client hit the moment in question.
    ASSERT_TRUE(QTest::qWaitFor([&] { return threads.activeThreadCount() > 0; }));
    leaving.reset();
    threads.waitForDone();
    // Gives events queued by the finished thread a chance to run, since one of them could still
    // resume the coroutine.
    QTest::qWait(50);
    EXPECT_FALSE(request.isReady()) << "whoever waits is gone as well";
}

TEST_F(HttpClientTest, RefreshesAnExpiredTokenOnce)
{
    signIn();
    server.accounts.expireAccessTokens();
    // The last one learns only after the refresh that its token has expired.
    std::vector<QCoro::Task<QJsonObject>> requests;
    for (int i = 0; i < 3; ++i)
        requests.push_back(client.getApi(ApiPath::creditBalance));
    // This request leaves with the old token, but its refusal comes 100 ms later, when the others
    // have already renewed it. It must be repeated with the new token instead of causing a second
    // refresh.
    server.disturb("/api/credit/transactions", {.delay = 100ms});
    requests.push_back(client.getApi(ApiPath::creditTransactions));
    for (auto &request : requests)
        EXPECT_EQ(failureOf(std::move(request)), "");
    EXPECT_EQ(server.requestsTo("/api/user/refresh").size(), 1);
    EXPECT_EQ(session.userUuid(), account.uuid());

    // Twice covers the request and its repetition after a renewal. The caller gets the failure,
    // but the session could be renewed, so nobody is told that it has ended.
    server.disturb(balance, {.times = 2, .status = 401, .body = R"({"code": 0})"});
    EXPECT_EQ(failureOf(client.getApi(ApiPath::creditBalance)), "401 apiUnauthorized") << "refused again";
    EXPECT_EQ(unauthorized.size(), 0);
}

TEST_F(HttpClientTest, SharesItsSessionWithAnotherProgram)
{
    signIn();
    // Both sessions use the same stored secrets, as two running programs would. The second client
    // has to find the token renewed by the first there, hence one refresh for both.
    Session otherSession(userSecrets);
    HttpClient other(otherSession, deployment);
    const QSignalSpy otherUnauthorized(&other, &HttpClient::unauthorized);
    await(otherSession.restoreSession());

    server.accounts.expireAccessTokens();
    EXPECT_EQ(failureOf(client.getApi(ApiPath::creditBalance)), "");
    EXPECT_EQ(failureOf(other.getApi(ApiPath::creditBalance)), "");
    EXPECT_EQ(server.requestsTo("/api/user/refresh").size(), 1);

    // Both ask at once, and one of them may come too late.
    server.accounts.expireAccessTokens();
    auto request = client.getApi(ApiPath::creditBalance);
    EXPECT_EQ(failureOf(other.getApi(ApiPath::creditBalance)), "");
    EXPECT_EQ(failureOf(std::move(request)), "");
    EXPECT_EQ(unauthorized.size() + otherUnauthorized.size(), 0);
}

TEST_F(HttpClientTest, TellsWhenATokenCannotBeRenewed)
{
    signIn();
    const QString token = session.accessToken();
    server.accounts.expireSessions();
    EXPECT_EQ(failureOf(client.getApi(ApiPath::creditBalance)), "401 apiUnauthorized");
    // A refresh that reports success but brings no token is treated like a refused one.
    server.disturb("/api/user/refresh", {.body = R"({"code": 0, "data": {}})"});
    EXPECT_EQ(failureOf(client.getApi(ApiPath::appInit)), "401 apiUnauthorized");
    EXPECT_EQ(unauthorized.size(), 2);
    // The client only reports that the session has ended; it does not remove the token itself.
    EXPECT_EQ(session.accessToken(), token);

    server.disturb("/api/app/info", {.code = 401});
    EXPECT_EQ(failureOf(client.getApi(ApiPath::appInfo)), "401 apiUnauthorized");
    EXPECT_EQ(unauthorized.size(), 2) << "that request needed no token";
}

TEST_F(HttpClientTest, TakesARenewedTokenOverWhileItsSessionLasts)
{
    signIn();
    // The server may hand out a new token along with any answer, without being asked for a
    // refresh.
    server.disturb(balance, {.newToken = "renewed"});
    await(client.getApi(ApiPath::creditBalance));
    EXPECT_EQ(session.accessToken(), "renewed");

    signIn();
    // The user leaves after 20 ms, while the answer takes 50 ms. Neither the balance nor the late
    // token may reach the session that was cleared meanwhile.
    server.disturb(balance, {.delay = 50ms, .newToken = "late"});
    auto request = client.getApi(ApiPath::creditBalance);
    QTest::qWait(20);
    await(session.clearTokens());
    EXPECT_EQ(failureOf(std::move(request)), "-1 apiUnauthorized") << "the balance of a user who has left";
    EXPECT_EQ(session.accessToken(), "");

    signIn();
    server.disturb(balance, {.delay = 50ms});
    request = client.getApi(ApiPath::creditBalance);
    QTest::qWait(20);
    // A new sign-in also makes the old answer void, but with another failure, because somebody is
    // signed in.
    signIn();
    EXPECT_EQ(failureOf(std::move(request)), "-1 apiUserChanged") << "nobody has been signed out";
}

TEST_F(HttpClientTest, AsksAnewWhatIsDifferentForTheNextUser)
{
    const QString path = "/api/artwork/list";
    server.artworks.add(account, "Cat", {"r"}).likes.insert(account.uuid());
    signIn();
    server.disturb(path, {.delay = 50ms});
    auto request = client.getApi(ApiPath::artworkList);
    // Waits until the request has arrived with the token of the old user. Clearing the tokens
    // earlier would make it an anonymous request from the start and test nothing.
    ASSERT_TRUE(QTest::qWaitFor([&] { return !server.requestsTo(path).isEmpty(); }));
    await(session.clearTokens());
    // Artworks can be seen without signing in, so the caller gets an answer that suits nobody in
    // particular, where the balance would have failed.
    EXPECT_EQ(await(std::move(request))["list"][0]["is_liked"], false) << "who likes it has left";
}

TEST_F(HttpClientTest, LetsNoLateRefreshBringAUserBack)
{
    signIn();
    server.accounts.expireAccessTokens();
    server.disturb("/api/user/refresh", {.delay = 50ms});
    auto request = client.getApi(ApiPath::creditBalance);
    // The refresh must already be on its way, so that its answer with new tokens meets a session
    // that has been cleared. Storing them would sign the user in again, and since he left by
    // himself, no signal is due.
    ASSERT_TRUE(QTest::qWaitFor([&] { return !server.requestsTo("/api/user/refresh").isEmpty(); }));
    await(session.clearTokens());
    EXPECT_EQ(failureOf(std::move(request)), "401 apiUnauthorized");
    EXPECT_EQ(session.accessToken(), "");
    EXPECT_EQ(unauthorized.size(), 0);
}

TEST_F(HttpClientTest, FollowsNoRedirectToAnotherServer)
{
    signIn();
    QHttpServer moving;
    const QString address = QString("http://127.0.0.1:%1").arg(moving.listen(QHostAddress::LocalHost));
    const auto redirect = [&](const QString &path, const QString &target) {
        moving.route(path, [=] {
            // This status keeps the method, so a POST would be repeated as a POST at the target.
            // That is why both methods are tried below.
            QHttpServerResponse response(QHttpServerResponse::StatusCode::TemporaryRedirect);
            response.addHeader("Location", target.toUtf8());
            return response;
        });
    };
    redirect("/api/near", address + "/api/here");
    // The target has the same host and differs only in its port, which is enough to make it
    // another server.
    redirect("/api/far", server.address() + balance);
    QByteArray token;
    moving.route("/api/here", [&](const QHttpServerRequest &request) {
        token = request.value("Authorization");
        return QJsonObject{{"code", 0}};
    });

    deployment.alternativeBaseUrl = address;
    EXPECT_EQ(failureOf(client.request("GET", "/api/near")), "");
    EXPECT_EQ(token, "Bearer " + session.accessToken().toUtf8());
    EXPECT_EQ(failureOf(client.request("GET", "/api/far")), "-1 apiNetworkError");
    EXPECT_EQ(failureOf(client.request("POST", "/api/far")), "-1 apiNetworkError");
    // It is not enough that the request fails: the other server must not even have been contacted,
    // as the token would have gone with it.
    EXPECT_EQ(server.requests.size(), 0);
}

TEST_F(HttpClientTest, LeavesOpenNetworksAlone)
{
    // Unencrypted HTTP is accepted for this very machine, as the other tests rely on, but not for
    // a public name or the local network. FTP is refused even here.
    for (const char *address : {"http://beads.example", "http://192.168.0.7:80", "ftp://localhost"}) {
        deployment.alternativeBaseUrl = address;
        const ExpectedWarning warning("[HttpClient] Only https://");
        EXPECT_EQ(failureOf(client.getApi(ApiPath::appInfo)), "-1 apiNetworkError");
    }
}

TEST_F(HttpClientTest, TakesNoDamagedAnswerForAnEmptyOne)
{
    QHttpServer damaged;
    damaged.route("/api/app/info", [] {
        // The header announces compressed data that cannot be unpacked, which leaves nothing to
        // read. As an empty body with status 200 counts as a success, the error has to be noticed
        // before the body is judged.
        QHttpServerResponse response("application/json", "not compressed");
        response.addHeader("Content-Encoding", "gzip");
        return response;
    });
    deployment.alternativeBaseUrl = QString("http://127.0.0.1:%1").arg(damaged.listen(QHostAddress::LocalHost));
    EXPECT_EQ(failureOf(client.getApi(ApiPath::appInfo)), "-1 apiNetworkError");
}

TEST_F(HttpClientTest, EndsNoSessionBecauseTheServerCannotBeReached)
{
    // The request was refused with 401, which remains the code, but the text tells why the refresh
    // failed. None of these reasons proves that the session has ended, so the user stays signed
    // in.
    const std::pair<Disturbance, std::string> cases[] = {
        {{.times = 9, .disconnects = true}, "401 apiNetworkError"},
        {{.status = 502, .body = ""}, "401 apiUnknownError"},
        {{.body = "<html>"}, "401 apiInvalidResponse"},
    };
    for (const auto &[disturbance, failure] : cases) {
        signIn();
        server.accounts.expireAccessTokens();
        server.disturb("/api/user/refresh", disturbance);
        EXPECT_EQ(failureOf(client.getApi(ApiPath::creditBalance)), failure);
    }
    EXPECT_EQ(unauthorized.size(), 0);
}
