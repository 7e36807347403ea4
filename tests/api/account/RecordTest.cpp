/*
 * Checks how records are read from JSON, written back and shown to QML. Most kinds are lenient: a
 * value that does not fit is converted or replaced by the field's default. A strict kind such as
 * `Deployment` throws a `RecordError` instead. The same bootstrap record serves the round trip and
 * the QML test.
 */
#include "api/account/AppBootstrap.h"
#include "api/artworks/Artwork.h"
#include "core/settings/Deployment.h"

#include <QJsonDocument>
#include <QQmlComponent>
#include <QQmlEngine>
#include <gtest/gtest.h>

// Mixes both styles of keys and both ways to write a time, and leaves out the time of the second
// announcement.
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
    // The fraction is cut off, not rounded: 3.9 gives 3.
    EXPECT_EQ(record.unreadCount, 3);
    EXPECT_EQ(record.user->gender, Gender::female);
    EXPECT_EQ(readRecord<AppBootstrap>(writeRecord(record)), record);
}

TEST(Record, TakesWhatFitsAndItsDefaultForTheRest)
{
    const auto artwork = readRecord<Artwork>(QJsonDocument::fromJson(R"({
        "id": "9007199254740993", "title": 7, "grid_cols": [], "likes_count": "12.9", "download_price": {},
        "status": "2", "user_tags": "", "editorial_tags": ["a", [], null, 3], "is_liked": "1", "is_followed": "yes",
        "created_at": 5, "author": [], "color_group": [{"code": "A1", "count": "x"}, "A2"],
        "real_photos": {"status": 1, "images": {}, "cover_url": false}, "source_artwork": {"title": "Nobody's"}
    })")
                                                 .object());
    // This is 2^53 + 1, which a double cannot hold; read by way of one, it would end in 2.
    EXPECT_EQ(artwork.id, 9007199254740993);
    EXPECT_EQ(artwork.title, "7");
    EXPECT_EQ(artwork.gridCols, 0);
    EXPECT_EQ(artwork.likesCount, 12);
    // An object is no number, so the field keeps its default, which is 2 here and not 0.
    EXPECT_EQ(artwork.downloadPrice, 2);
    EXPECT_EQ(artwork.status, ArtworkStatus::private_);
    EXPECT_EQ(artwork.userTags, QStringList());
    // The list and the null are dropped, while the number 3 becomes a text.
    EXPECT_EQ(artwork.editorialTags, (QStringList{"a", "3"}));
    EXPECT_TRUE(artwork.isLiked);
    EXPECT_FALSE(artwork.isFollowed);
    EXPECT_EQ(artwork.createdAt, std::nullopt);
    EXPECT_EQ(artwork.author, std::nullopt);
    // The first entry stays, with defaults for the missing colour and the unreadable count. "A2"
    // is no object and is left out.
    EXPECT_EQ(artwork.colorGroup, (QList<ArtworkColor>{{"A1", "#000000", 0}}));
    EXPECT_EQ(artwork.realPhotos, (RealPhotos{.coverUrl = "false", .status = 1}));
    EXPECT_EQ(artwork.sourceArtwork, std::nullopt) << "nobody can open it";
}

TEST(Record, OfAStrictKindNamesTheFieldThatCannotBeRead)
{
    try {
        // `Artwork` takes the number 7 as the title "7"; here a number in place of a text is an
        // error that names record and field.
        readRecord<Deployment>({{"serverHost", "a"}, {"supportEmail", 12}});
        ADD_FAILURE();
    } catch (const RecordError &error) {
        EXPECT_STREQ(error.what(), "Deployment.supportEmail: not a text");
    }
}

TEST(Record, ShowsItsFieldsToQml)
{
    QQmlEngine engine;
    QQmlComponent component(&engine);
    // `texts` stays empty until both delegates exist, because `objectAt(1)` has no title to read
    // before that.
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
    // `record` is a required property, so it has to be given while the object is created.
    const std::unique_ptr<QObject> view(
        component.createWithInitialProperties({{"record", QVariant::fromValue(bootstrap())}}));
    ASSERT_TRUE(view) << component.errorString().toStdString();
    // The gender arrives as a name, not as its code 2, the time as milliseconds since 1970, and
    // the missing email as an invalid variant.
    EXPECT_EQ(view->property("texts").toList(), (QVariantList{"Ann", "female", 1704164645000.0, QVariant(), 2, "two"}));
}
