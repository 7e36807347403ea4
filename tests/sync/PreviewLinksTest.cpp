/*
 * Checks when PreviewLinks asks for the addresses of pictures and when it makes do with those it
 * has. The fixture answers in place of a server and writes down each request, so the tests can
 * count them. Its addresses carry their expiry, which lifetime sets.
 */
#include "sync/pictures/PreviewLinks.h"

#include "core/failure/Failure.h"
#include "support/Await.h"

#include <QTest>
#include <gtest/gtest.h>

namespace {

class PreviewLinksTest : public testing::Test {
protected:
    QCoro::Task<QHash<QString, QString>> answer(QStringList syncIds)
    {
        // Written down before it can fail, so failed requests count too.
        requests += syncIds;
        if (fails)
            throw Failure("no connection");
        QHash<QString, QString> addresses;
        for (const QString &syncId : syncIds) {
            // A work without a picture is simply missing from the answer.
            if (syncId != "blank")
                addresses.insert(syncId, lasting(syncId, lifetime));
        }
        co_return addresses;
    }
    static QString lasting(const QString &name, int seconds)
    {
        return "https://files/" + name + "?e=" + QString::number(QDateTime::currentSecsSinceEpoch() + seconds);
    }
    QString find(const QString &syncId, const QString &hash = "1", const QString &known = {})
    {
        // Cuts off the query, whose expiry depends on the clock.
        return await(links.find(syncId, hash, known)).section('?', 0, 0);
    }

    bool fails = false;
    int lifetime = 3600;
    QList<QStringList> requests;
    PreviewLinks links{[this](const QStringList &syncIds) { return answer(syncIds); }};
};

} // namespace

TEST_F(PreviewLinksTest, AskForManyAtOnceAndForEachOnce)
{
    int found = 0;
    // The parameters are taken by value because the coroutine outlives the call.
    const auto look = [&](QString syncId, QString hash) -> QCoro::Task<> {
        found += !(co_await links.find(syncId, hash, {})).isEmpty();
    };
    std::vector<QCoro::Task<>> views;
    for (int i = 0; i < 250; ++i)
        views.push_back(look(QString::number(i), "1"));
    views.push_back(look("249", "1"));
    views.push_back(look("249", "2"));
    EXPECT_TRUE(QTest::qWaitFor([&] { return found == 252; }));
    // 252 views ask for 250 different ids, as 249 comes three times, once with another hash. That
    // makes 100, 100 and 50.
    ASSERT_EQ(requests.size(), 3);
    EXPECT_EQ(requests[0].size(), 100);
    EXPECT_EQ(requests[1].size(), 100);
    EXPECT_EQ(requests[2].size(), 50);
    EXPECT_EQ(find("7"), "https://files/7");
    EXPECT_EQ(requests.size(), 3) << "it is still known";
}

TEST_F(PreviewLinksTest, TakeKnownAddressesThatLast)
{
    EXPECT_EQ(find("cat", "1", lasting("known", 600)), "https://files/known");
    EXPECT_EQ(requests.size(), 0);
    // One minute is too short for a known address, so it asks for a new one.
    EXPECT_EQ(find("dog", "1", lasting("known", 60)), "https://files/dog");
    EXPECT_EQ(requests.size(), 1);
}

TEST_F(PreviewLinksTest, AskAgainForWhatExpiresSoonOrFailed)
{
    lifetime = 60;
    EXPECT_EQ(find("cat"), "https://files/cat") << "it lasts long enough for now";
    EXPECT_EQ(find("cat"), "https://files/cat");
    // An address with 60 seconds left is handed out but not reused, hence two requests.
    EXPECT_EQ(requests.size(), 2);

    EXPECT_EQ(find("blank"), "");
    EXPECT_EQ(find("blank"), "");
    EXPECT_EQ(requests.size(), 3) << "it has no picture, and won't have one so soon";

    fails = true;
    EXPECT_EQ(find("dog"), "");
    fails = false;
    // A failure is not remembered as "no picture".
    EXPECT_EQ(find("dog"), "https://files/dog");
}

TEST(PreviewLinks, KnowWhenAnAddressExpires)
{
    const QByteArray zone = qgetenv("TZ");
    // Eight hours ahead of UTC, so a date wrongly read as local time would be 480 minutes off.
    qputenv("TZ", "Asia/Shanghai");
    tzset();
    const QDateTime now = QDateTime::fromString("2027-01-01T12:00:00Z", Qt::ISODate);
    const auto minutesLeft = [&](const QString &query) {
        return now.secsTo(PreviewLinks::expiryOf("https://files/cat?" + query, now)) / 60;
    };
    EXPECT_EQ(minutesLeft("e=" + QString::number(now.toSecsSinceEpoch() + 600)), 10);
    // 11:55 and one hour make 12:55, which is 55 minutes from now.
    EXPECT_EQ(minutesLeft("X-Amz-Date=20270101T115500Z&X-Amz-Expires=3600"), 55);
    // Without a readable expiry it assumes 30 minutes.
    EXPECT_EQ(minutesLeft("X-Amz-Date=yesterday&X-Amz-Expires=3600"), 30);
    EXPECT_EQ(minutesLeft(""), 30);
    qputenv("TZ", zone);
    tzset();
}
