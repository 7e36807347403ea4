#include "api/account/AppBootstrap.h"

#include <QJsonDocument>
#include <QQmlComponent>
#include <QQmlEngine>
#include <gtest/gtest.h>

static AppBootstrap bootstrap()
{
    return readRecord<AppBootstrap>(QJsonDocument::fromJson(R"({
        "user": {"nickname": "Ann", "gender": 2, "created_at": "2024-01-02T03:04:05Z"},
        "unreadCount": 3.9,
        "announcements": [{"title": "one", "publishedAt": "2024-01-02 03:04:05"}, {"title": "two"}]
    })")
                                        .object());
}

TEST(Record, ComesBackFromItsOwnJson)
{
    const AppBootstrap record = bootstrap();
    EXPECT_EQ(record.unreadCount, 3);
    EXPECT_EQ(record.user->gender, Gender::female);
    EXPECT_EQ(readRecord<AppBootstrap>(writeRecord(record)), record);
}

TEST(Record, NamesTheFieldThatCannotBeRead)
{
    const std::pair<const char *, const char *> cases[] = {
        {R"({"creditBalance": "12"})", "AppBootstrap.creditBalance: not a number"},
        {R"({"creditBalance": 1e30})", "AppBootstrap.creditBalance: not a number of this size"},
        {R"({"user": {"username": 12}})", "AppBootstrap.user: UserProfile.username: not a text"},
        {R"({"user": []})", "AppBootstrap.user: not an object"},
        {R"({"announcements": [3]})", "AppBootstrap.announcements: not an object"},
        {R"({"version": {"needUpdate": "yes"}})", "AppBootstrap.version: AppVersionInfo.needUpdate: not a truth value"},
    };
    for (const auto &[json, reason] : cases) {
        try {
            readRecord<AppBootstrap>(QJsonDocument::fromJson(json).object());
            ADD_FAILURE() << json;
        } catch (const RecordError &error) {
            EXPECT_STREQ(error.what(), reason);
        }
    }
}

TEST(Record, ShowsItsFieldsToQml)
{
    QQmlEngine engine;
    QQmlComponent component(&engine);
    component.setData(R"(
        import QtQml
        Instantiator {
            required property var record
            property var texts: count < 2 ? [] : [
                record.user.nickname, record.user.gender, record.user.createdAt.getTime(), record.user.email,
                record.announcements.length, objectAt(1).title
            ]
            model: record.announcements
            delegate: QtObject {
                required property var modelData
                property string title: modelData.title
            }
        })",
                      {});
    const std::unique_ptr<QObject> view(
        component.createWithInitialProperties({{"record", QVariant::fromValue(bootstrap())}}));
    ASSERT_TRUE(view) << component.errorString().toStdString();
    EXPECT_EQ(view->property("texts").toList(), (QVariantList{"Ann", "female", 1704164645000.0, QVariant(), 2, "two"}));
}
