#include "api/client/Network.h"

#include <QNetworkReply>
#include <QTcpServer>
#include <QTcpSocket>
#include <QTest>
#include <gtest/gtest.h>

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
    EXPECT_FALSE(connection.readAll().contains("\x02h2")) << "in the first message of TLS";
}
