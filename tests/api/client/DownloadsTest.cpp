/*
 * Drives real downloads against small HTTP servers on this machine and checks what is left on
 * disk, what is reported and which headers go out. SlowServer decides when bytes arrive, so limits
 * on pauses and size can be crossed on purpose, while the test server of ServerTest records its
 * requests for the checks on tokens. Downloads of the kind People stand for addresses set by other
 * users, so those tests expect neither a login nor a way into the local network.
 */
#include "api/client/Downloads.h"
#include "api/ServerTest.h"

#include <QHttpServer>
#include <QTcpServer>
#include <QTcpSocket>
#include <QTest>
#include <QTimer>

using namespace std::chrono_literals;

namespace {

/// Sends a file of some megabytes in pieces, or stops after a few.
class SlowServer {
public:
    // Every connection gets the answer at once, whatever it asks for, because the request is never
    // read. The length promises all the pieces, 10 × 500'000 = 5'000'000 bytes, even when fewer
    // follow, so a client can tell that something is lacking.
    explicit SlowServer(std::chrono::milliseconds pause)
    {
        QObject::connect(&m_server, &QTcpServer::newConnection, [this, pause] {
            QTcpSocket *connection = m_server.nextPendingConnection();
            connection->write("HTTP/1.1 200 OK\r\nContent-Length: " + QByteArray::number(pieces * piece.size())
                              + "\r\n\r\n");
            // As a child of the connection the timer ends with it, so it cannot write to a socket
            // that is gone.
            auto *time = new QTimer(connection);
            QObject::connect(time, &QTimer::timeout, connection, [this, connection, sent = 0]() mutable {
                // The count belongs to one connection, but piecesToSend is read at each tick, so a
                // test may change it between downloads without a new server. After the last piece
                // the connection stays open and silent.
                if (sent++ < piecesToSend)
                    connection->write(piece);
            });
            time->start(pause);
        });
        m_server.listen(QHostAddress::LocalHost);
    }

    QString address() const { return QString("http://127.0.0.1:%1/backup").arg(m_server.serverPort()); }

    static constexpr int pieces = 10;
    int piecesToSend = pieces;
    const QByteArray piece = QByteArray(500'000, 'b');

private:
    // Declared last, so it is destroyed first and takes its connections and their timers along
    // while the piece they send still exists.
    QTcpServer m_server;
};

class DownloadsTest : public ServerTest {
protected:
    // Returns the text key of the failure, or "" on success. The default for most lies far above
    // the 5 MB of SlowServer, so size matters only to a test that passes its own limit.
    std::string failureOf(const QString &address, qint64 most = 1'000'000'000)
    {
        try {
            await(downloads.fetchTo(path, address, most));
            return "";
        } catch (const ApiException &error) {
            return error.textKey().toStdString();
        }
    }

    Downloads downloads{session, deployment};
    const QString path = folder.filePath("backup");
};

} // namespace

TEST_F(DownloadsTest, TakeAsLongAsTheyGoOn)
{
    // Ten pieces at 80 ms take about 800 ms, twice the longest pause, yet no single gap comes near
    // 400 ms. A limit on the whole download would fail here.
    downloads.longestPause = 400ms;
    SlowServer slow(80ms);
    EXPECT_EQ(failureOf(slow.address()), "");
    EXPECT_EQ(QFileInfo(path).size(), slow.pieces * slow.piece.size());

    // Now 1'500'000 of the promised 5'000'000 bytes arrive and then nothing, so the pause runs
    // out. The complete file of the first download lay at the same path and must not remain
    // either.
    slow.piecesToSend = 3;
    EXPECT_EQ(failureOf(slow.address()), "apiDownloadTimeout");
    EXPECT_FALSE(QFile::exists(path)) << "half a file";
}

TEST_F(DownloadsTest, TellHowMuchThereIs)
{
    const SlowServer server(20ms);
    QList<qint64> told;
    // The callback receives the total so far, not the size of each piece: the numbers must never
    // fall, and the last one must equal the whole file.
    await(downloads.fetchTo(path, server.address(), 1'000'000'000, [&](qint64 bytes) { told += bytes; }));
    EXPECT_GT(told.size(), 3);
    EXPECT_TRUE(std::ranges::is_sorted(told));
    EXPECT_EQ(told.last(), server.pieces * server.piece.size());
}

TEST_F(DownloadsTest, LeaveNothingOfWhatIsNotWanted)
{
    SlowServer server(1ms);
    EXPECT_EQ(failureOf(server.address(), 2'000'000), "apiDownloadError") << "larger than the caller takes";
    EXPECT_FALSE(QFile::exists(path));

    // With three pieces the download cannot complete by itself, so it is still under way after 50
    // ms, with data received, when it is aborted.
    server.piecesToSend = 3;
    auto download = downloads.fetchTo(path, server.address(), 1'000'000'000);
    QTest::qWait(50);
    downloads.abort();
    EXPECT_THROW(await(std::move(download)), ApiException);
    EXPECT_FALSE(QFile::exists(path));
}

TEST_F(DownloadsTest, GiveTheTokenOnlyWhenTheServerOfTheProgramWantsIt)
{
    signIn();
    // Looking up the account makes this path depend on a login. The first request comes without a
    // token and only the second brings it, hence two requests for one fetch.
    server.answer("GET /files/backup", [&](const Request &request) {
        server.accounts.of(request);
        return standin::Answer::file("content", "application/zip");
    });
    EXPECT_EQ(await(downloads.fetch("/files/backup")), "content");
    ASSERT_EQ(server.requests.size(), 2);
    EXPECT_FALSE(server.requests[0].headers.contains("authorization"));
    EXPECT_TRUE(server.requests[1].headers.contains("authorization"));
    EXPECT_EQ(server.requests[0].headers["x-platform"], "windows") << "as with all that it is asked for";
}

TEST_F(DownloadsTest, TellNobodyWhoAsksForWhatOthersHaveSetAsTheAddressOfAFile)
{
    signIn();
    Downloads ofPeople(session, deployment, Downloads::People);
    // Both addresses point to the program's own server, the second with a path parameter that a
    // plain comparison with "/api/" would miss. One request for each means that none was repeated
    // with a token.
    for (const char *path : {"/api/artwork/1/import", "/api;v=1/artwork/1/import"})
        EXPECT_THROW(await(ofPeople.fetch(server.address() + path)), ApiException) << "he would pay for it";
    EXPECT_EQ(server.requests.size(), 2);
    for (const Request &request : std::as_const(server.requests))
        EXPECT_FALSE(request.headers.contains("authorization") || request.headers.contains("x-platform"))
            << request.path.toStdString();

    QHttpServer other;
    QByteArrayList logins;
    other.route("/file", [&](const QHttpServerRequest &request) {
        logins += request.value("Authorization");
        QHttpServerResponse answer(QHttpServerResponse::StatusCode::Unauthorized);
        // This challenge invites the client to log in with another scheme. The list must hold
        // exactly one empty entry: a second one would mean that a login was tried.
        answer.setHeader("WWW-Authenticate", "NTLM");
        return answer;
    });
    const int port = other.listen(QHostAddress::LocalHost);
    EXPECT_THROW(await(ofPeople.fetch(QString("http://127.0.0.1:%1/file").arg(port))), ApiException);
    EXPECT_EQ(logins, QByteArrayList{""});
}

TEST_F(DownloadsTest, FollowPeopleToNoOtherMachineOfTheUsersOwnNetwork)
{
    QHttpServer other;
    int asked = 0;
    // Redirects to whatever host and port stand in the path, so one server can serve as both the
    // start and the target of a redirect.
    other.route("/turn/<arg>", [&](const QString &host) {
        QHttpServerResponse answer(QHttpServerResponse::StatusCode::Found);
        answer.setHeader("Location", QString("http://%1/file").arg(host).toUtf8());
        return answer;
    });
    other.route("/file", [&] {
        ++asked;
        return "content";
    });
    const QString port = ':' + QString::number(other.listen(QHostAddress::LocalHost));
    const QString turn = "http://127.0.0.1" + port + "/turn/";

    Downloads ofPeople(session, deployment, Downloads::People);
    EXPECT_EQ(await(ofPeople.fetch(turn + "127.0.0.1" + port)), "content") << "the server stands there";
    // The name leads to the same machine and port but is not the host of the program's server. It
    // is refused both as the first address and as the target of a redirect, so the count stays at
    // the one download that succeeded.
    for (const QString &address : {"http://localhost" + port + "/file", turn + "localhost" + port})
        EXPECT_THROW(await(ofPeople.fetch(address)), ApiException) << address.toStdString();
    EXPECT_EQ(asked, 1);
}
