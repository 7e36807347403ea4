/*
 * Looks at what the program sends at the lowest level: the first TLS message and the requests that
 * reach a proxy. A plain TCP server plays the proxy, notes the first line of each request and
 * refuses it, so no outside host is contacted. Qt learns of this proxy through a factory for the
 * whole application, which the fixture sets up and takes back.
 */
#include "api/client/Network.h"
#include "api/ServerTest.h"
#include "api/address/ApiPath.h"
#include "api/client/Downloads.h"

#include <QNetworkProxyFactory>
#include <QNetworkReply>
#include <QTcpServer>
#include <QTcpSocket>
#include <QTest>
#include <QThread>

TEST(Network, OffersNoServerHttp2)
{
    QTcpServer server;
    ASSERT_TRUE(server.listen(QHostAddress::LocalHost));
    Network network;
    const QUrl address(QString("https://127.0.0.1:%1/").arg(server.serverPort()));
    const std::unique_ptr<QNetworkReply> reply(network.get(QNetworkRequest(address)));
    ASSERT_TRUE(QTest::qWaitFor([&] { return server.hasPendingConnections(); }));
    QTcpSocket &connection = *server.nextPendingConnection();
    ASSERT_TRUE(QTest::qWaitFor([&] { return connection.bytesAvailable() > 0; }));
    // In the list of protocols a client offers, each name follows its length, so HTTP/2 appears as
    // the byte 2 and "h2". The server never answers the handshake; the first message is sent in
    // clear and is enough.
    EXPECT_FALSE(connection.readAll().contains("\x02h2")) << "in the first message of TLS";
}

namespace {

/// A proxy that refuses everything, and the system that prescribes it.
class ProxyTest : public ServerTest {
protected:
    ProxyTest()
    {
        QObject::connect(&proxy, &QTcpServer::newConnection, [this] {
            QTcpSocket *connection = proxy.nextPendingConnection();
            QObject::connect(connection, &QTcpSocket::readyRead, [this, connection] {
                // Keeps only the request line, the text before the first carriage return.
                asked += connection->readAll().split('\r').first();
                connection->write("HTTP/1.1 502 Bad Gateway\r\nContent-Length: 0\r\n\r\n");
            });
        });
        proxy.listen(QHostAddress::LocalHost);
        // The port is known only after listen, so the order matters. Qt takes ownership of the
        // factory and deletes it when another is set.
        QNetworkProxyFactory::setApplicationProxyFactory(new System(proxy.serverPort()));
    }
    ~ProxyTest() override { QNetworkProxyFactory::setUseSystemConfiguration(true); }

    class System : public QNetworkProxyFactory {
    public:
        explicit System(quint16 port)
            : m_proxy(QNetworkProxy::HttpProxy, "127.0.0.1", port)
        {
        }

        QList<QNetworkProxy> queryProxy(const QNetworkProxyQuery &) override
        {
            // Asking a real system for its proxy can block for long, so no lookup may happen in
            // the main thread. The check runs with each query, whichever test causes it.
            EXPECT_NE(QThread::currentThread(), qApp->thread()) << "the window would freeze";
            return {m_proxy};
        }

    private:
        const QNetworkProxy m_proxy;
    };

    QTcpServer proxy;
    QByteArrayList asked;
    Downloads downloads{session, deployment};
};

} // namespace

TEST_F(ProxyTest, IsFoundInAnotherThread)
{
    deployment.alternativeBaseUrl = "https://api.example.com";
    EXPECT_THROW(await(client.getApi(ApiPath::appInfo)), ApiException);
    // For https the proxy is asked for a tunnel to host and port, for http it gets the full
    // address. Reading with value(0) gives an empty entry instead of a crash when nothing arrived.
    EXPECT_EQ(asked.value(0), "CONNECT api.example.com:443 HTTP/1.1");
    asked.clear();
    EXPECT_THROW(await(downloads.fetch("http://files.example.com/backup")), ApiException);
    EXPECT_EQ(asked.value(0), "GET http://files.example.com/backup HTTP/1.1");
}

TEST_F(ProxyTest, AloneMayKnowANameThatIsUnknownHere)
{
    const HostGuard guard(deployment);
    const auto mayFollow = [&](const QUrl &address) {
        const QFuture<bool> answer = guard.mayFollow(address, address);
        // Events must go on while waiting, and the result is read only once it is there, as
        // reading it earlier would block.
        return QTest::qWaitFor([&] { return answer.isFinished(); }) && answer.result();
    };
    EXPECT_TRUE(mayFollow(QUrl("http://nowhere.invalid/1.png")));
    // Names under "invalid" never resolve. With a proxy that is no obstacle, because the proxy
    // looks up the name; without one the guard has nothing to judge and refuses.
    QNetworkProxyFactory::setApplicationProxyFactory(nullptr);
    EXPECT_FALSE(mayFollow(QUrl("http://nowhere.invalid/1.png"))) << "it could lead to this machine a moment later";
}

TEST_F(ProxyTest, IsAskedForNothingThatWasGivenUpMeanwhile)
{
    auto download = downloads.fetch("http://files.example.com/backup");
    // No events have run since the start, so the search for the proxy cannot have led to a request
    // yet. Its result must not start one afterwards.
    downloads.abort();
    EXPECT_THROW(await(std::move(download)), ApiException);
    EXPECT_EQ(asked, QByteArrayList());
}
