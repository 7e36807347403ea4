/*
 * Turns small JSON records into a Notification through readRecord and checks what the fields then
 * hold. The tests hand just the members they are about to one helper, so other spellings, unknown
 * values and missing parts can be tried without a server or a window.
 */
#include "forum/messages/Notification.h"
#include "api/changes/UpdateRecord.h"

#include <QJsonDocument>
#include <gtest/gtest.h>

// json holds members without their braces and must not be empty: the comma after the id would then
// end the object, which QJsonDocument refuses to parse.
static Notification read(const QByteArray &json)
{
    return readRecord<Notification>(QJsonDocument::fromJson("{\"id\": 7, " + json + "}").object());
}

TEST(Notification, TakesWhateverSpellingSaysThatItIsRead)
{
    EXPECT_TRUE(read(R"("is_read": 1)").isRead);
    EXPECT_TRUE(read(R"("isRead": true)").isRead);
    EXPECT_TRUE(read(R"("is_read": 0, "isRead": true)").isRead);
    EXPECT_FALSE(read(R"("isRead": "yes")").isRead);
    EXPECT_FALSE(read(R"("is_read": 0)").isRead);
}

TEST(Notification, SurvivesWhatItDoesNotKnow)
{
    // Numbers without a meaning here and a date that cannot be parsed still give a usable record:
    // the date becomes the present moment, give or take five seconds.
    const Notification odd = read(R"("type": 13, "target_type": 55, "created_at": "soon", "sender": [])");
    EXPECT_EQ(odd.type, NotificationType::systemNotice);
    EXPECT_EQ(odd.targetType, NotificationTarget::none);
    EXPECT_LE(std::abs(odd.createdAt->secsTo(QDateTime::currentDateTime())), 5);
    EXPECT_FALSE(odd.sender);
    EXPECT_EQ(read(R"("type": 24.0)").type, NotificationType::topicCommented);
}

TEST(Notification, ShowsTheFirstPictureThatThereIs)
{
    // A blank address counts as none, so the search goes on within the target before it turns to
    // the record itself.
    EXPECT_EQ(read(R"("target": {"preview_url": " ", "coverUrl": "b"}, "imageUrl": "c")").previewUrl, "b");
    EXPECT_EQ(read(R"("target": {"previewUrl": ""}, "image_url": "c")").previewUrl, "c");
}

TEST(Notification, KnowsWhetherItsCommentIsLiked)
{
    EXPECT_TRUE(read(R"("comment": {"is_liked": true, "like_count": 4})").isCommentLiked);
    EXPECT_TRUE(read(R"("commentInfo": {}, "root_comment": {"is_liked": true})").isCommentLiked);
    // A comment that says it is not liked settles the matter; the root comment is asked just when
    // the comment says nothing, as with {} above.
    EXPECT_FALSE(read(R"("comment": {"is_liked": false}, "root_comment": {"is_liked": true})").isCommentLiked);
}

TEST(Notification, KeepsItsPictureWhenOnlyAMarkChanges)
{
    Notification notification = read(R"("target": {"preview_url": "a"}, "is_read": 0)");
    // The update names no picture, and what an update leaves out must keep its value.
    updateRecord(notification, {{"is_read", true}});
    EXPECT_TRUE(notification.isRead);
    EXPECT_EQ(notification.previewUrl, "a");
}
