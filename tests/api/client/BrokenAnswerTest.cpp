#include "api/ServerTest.h"
#include "api/client/ReplyLimits.h"

#include <QTcpServer>
#include <QTcpSocket>
#include <QTest>

using namespace std::chrono_literals;

namespace {

/// Answers every request with the same bytes, whatever they are, and may hang up then.
class RawServer {
public:
    RawServer()
    {
        // No port is given, so the system picks a free one, and `address` has to ask for it.
        m_server.listen(QHostAddress::LocalHost);
        QObject::connect(&m_server, &QTcpServer::newConnection, [this] {
            QTcpSocket *connection = m_server.nextPendingConnection();
            QObject::connect(connection, &QTcpSocket::readyRead, [this, connection] {
                // Counts the ends of request lines, so a request repeated on the same connection
                // is noticed too.
                requests += int(connection->readAll().count(" HTTP/1.1\r\n"));
                connection->write(answer);
                if (hangsUp)
                    connection->close();
                else if (!goesOnWith.isEmpty())
                    QObject::connect(connection, &QTcpSocket::bytesWritten, connection, [=] { goOn(*connection); });
            });
        });
    }

    QString address() const { return QString("http://127.0.0.1:%1").arg(m_server.serverPort()); }

    QByteArray answer;
    bool hangsUp = true;
    QByteArray goesOnWith;
    std::chrono::milliseconds pause{0};
    int requests = 0;
    qint64 sent = 0;

private:
    void goOn(QTcpSocket &connection)
    {
        // The timer belongs to the connection and is dropped with it, so nothing is written to a
        // deleted socket.
        QTimer::singleShot(pause, &connection, [this, &connection] { sent += connection.write(goesOnWith); });
    }

    QTcpServer m_server;
};

class BrokenAnswerTest : public ServerTest {
protected:
    // `raw` is already listening here, since members are built before the body of the constructor
    // runs.
    BrokenAnswerTest() { deployment.alternativeBaseUrl = raw.address(); }

    // The text key of the failure, or an empty string if the request succeeds.
    std::string failureOf(const QByteArray &method)
    {
        try {
            await(client.request(method, "/api/credit/consume", QJsonObject(), Authentication::none));
            return "";
        } catch (const ApiException &error) {
            return error.textKey().toStdString();
        }
    }

    RawServer raw;
};

} // namespace

TEST_F(BrokenAnswerTest, SendsOnceWhatChangesSomething)
{
    for (const char *method : {"POST", "PUT", "DELETE"}) {
        raw.answer = "HTTP/1.1 200 OK\r\nContent-Length: 10\r\n\r\n{\"code\":0}";
        raw.hangsUp = false;
        EXPECT_EQ(failureOf(method), ""); // leaves a connection that is used again
        // Now the server hangs up without a word. On a connection used before, an HTTP client may
        // take this for a stale connection and send again, which would carry out the change twice.
        raw.answer = "";
        raw.hangsUp = true;
        for (int attempt = 0; attempt < 3; ++attempt) {
            raw.requests = 0;
            EXPECT_EQ(failureOf(method), "apiNetworkError");
            EXPECT_EQ(raw.requests, 1) << method;
        }
    }
}

TEST_F(BrokenAnswerTest, TakesAnEmptyAnswerOnlyWhenItIsWhole)
{
    // The first three end without proof that they are whole: no last chunk, fewer than 20 bytes,
    // or no length at all. The others are complete by their own account, even though the
    // connection stays open.
    const std::tuple<QByteArray, bool, std::string> cases[] = {
        {"200 OK\r\nTransfer-Encoding: chunked\r\n\r\n", true, "apiNetworkError"},
        {"200 OK\r\nContent-Length: 20\r\n\r\n", true, "apiNetworkError"},
        {"200 OK\r\n\r\n", true, "apiNetworkError"},
        {"200 OK\r\nTransfer-Encoding: chunked\r\n\r\n0\r\n\r\n", false, ""},
        {"200 OK\r\nContent-Length: 0\r\n\r\n", false, ""},
        {"204 No Content\r\n\r\n", false, ""},
    };
    for (const auto &[answer, hangsUp, failure] : cases) {
        raw.answer = "HTTP/1.1 " + answer;
        raw.hangsUp = hangsUp;
        for (int attempt = 0; attempt < 20; ++attempt) // it depends on the moment in which the end is noticed
            EXPECT_EQ(failureOf("POST"), failure) << answer.toStdString();
    }
}

TEST_F(BrokenAnswerTest, EndsAnEndlessAnswerBeforeItFillsTheMemory)
{
    raw.answer = "HTTP/1.1 200 OK\r\n\r\n";
    raw.hangsUp = false;
    // Without a length the client cannot know the size beforehand. It has to stop by counting, and
    // well before 100 such pieces of 1 MiB.
    raw.goesOnWith = QByteArray(1024 * 1024, ' ');
    EXPECT_EQ(failureOf("GET"), "apiInvalidResponse");
    EXPECT_LT(raw.sent, 100 * 1024 * 1024);
}

TEST_F(BrokenAnswerTest, EndsAnAnswerThatDrips)
{
    raw.answer = "HTTP/1.1 200 OK\r\n\r\n";
    raw.hangsUp = false;
    raw.goesOnWith = "x";
    // A byte every 20 ms means the connection is never silent for 300 ms, so waiting for silence
    // would not end this answer.
    raw.pause = 20ms;
    QNetworkAccessManager network;
    const std::unique_ptr<QNetworkReply> reply(network.get(QNetworkRequest(raw.address())));
    endWhenSlow(*reply, 300ms);
    EXPECT_TRUE(QTest::qWaitFor([&] { return reply->isFinished(); }));
    EXPECT_EQ(reply->error(), QNetworkReply::OperationCanceledError);
}
