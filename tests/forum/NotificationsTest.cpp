#include "community/CommunityProgram.h"

#include "api/comments/Comments.h"
#include "forum/messages/Notifications.h"

namespace {

class NotificationsTest : public testing::Test {
protected:
    // A count that is not known yet gives -1, so it can't be mistaken for a badge of 0.
    qint64 badge() { return program.shared<AuthNotifier>().state().unreadCount.value_or(-1); }
    // Keeps the event loop running while it waits, without which no answer could arrive. It gives
    // up after the usual time limit of qWaitFor and then returns false.
    bool badgeComesTo(qint64 count)
    {
        return QTest::qWaitFor([&] { return badge() == count; });
    }
    qsizetype unread() { return server.notifications.unreadOf(mei); }
    // The newest message is at place 0. The id is looked up at the time of the call, so a path has
    // to be made before its message is deleted.
    QString pathOf(qsizetype place, const QString &more = {})
    {
        return QString("/api/notification/%1").arg(server.notifications.messages[place].id) + more;
    }

    // The order of these members matters: the artwork needs mei, the comment needs the artwork,
    // and the program starts last, when all of it is on the server. The program is also destroyed
    // first, while the server it talks to still exists.
    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const Account &ana = server.accounts.add("ana", "secret");
    const qint64 artworkId = server.artworks.add(mei, "Tabby", {"r.", ".r"}).id();
    const qint64 commentId = server.comments.add(ana, artworkId, "So cute!").id;
    CommunityProgram program{server, mei};
};

const QString commented = "ana commented on your artwork";

} // namespace

TEST_F(NotificationsTest, OpenAtOnceWhatTheyAreAbout)
{
    program.open("/notifications");
    ASSERT_TRUE(program.shows("So cute!"));
    // The mark takes 600 ms, so the artwork can open while the badge still says 1. If the page
    // waited for the mark, the badge would be 0 by the time it is looked at below.
    server.disturb(pathOf(0, "/read"), {.delay = std::chrono::milliseconds(600)});
    program.press(commented);
    EXPECT_TRUE(program.comesTo(QString("/artworks/%1?highlightCommentId=%2").arg(artworkId).arg(commentId)));
    EXPECT_EQ(badge(), 1) << "nobody waits for the mark";
    EXPECT_TRUE(badgeComesTo(0));
    EXPECT_EQ(unread(), 0);
}

TEST_F(NotificationsTest, LeadToWhatIsSaidAboutATopic)
{
    const qint64 topic = server.topics.add(mei, "Pets").id();
    // Ana posts through a program of her own, so the comment takes the same way to the server as
    // that of a real user, and mei's program learns of it from the server alone.
    CommunityProgram other(server, ana);
    const CommentTarget target{.kind = CommentTargetKind::topic, .id = topic};
    await(other.shared<Comments>().post({.target = target, .content = "Meow"}, 0));
    program.open("/notifications");
    program.press("ana commented on your topic");
    const qint64 comment = server.comments.comments.last().id;
    EXPECT_TRUE(program.comesTo(QString("/topics/%1?highlightCommentId=%2").arg(topic).arg(comment)));
    EXPECT_TRUE(program.shows("Meow"));
}

TEST_F(NotificationsTest, NameTheTeamWhenItAnswersASuggestion)
{
    const qint64 wish = server.suggestions.add(mei, {{"title", "More pinks"}}, 1).id();
    server.suggestions.answer(wish, 3, "Soon!");
    program.open("/notifications");
    const QQuickItem *card = program.control("Tessellane Guild Your suggestion has a reply");
    const QPointF symbol = card->mapToScene({30, 30}); // it leads to nobody, unlike a face
    QTest::mouseClick(&program.window(), Qt::LeftButton, {}, symbol.toPoint());
    EXPECT_TRUE(program.comesTo(QString("/suggestion/%1").arg(wish)));
}

TEST_F(NotificationsTest, LeadToWhoeverSentThem)
{
    program.open("/notifications");
    ASSERT_TRUE(program.offers(commented));
    const auto isName = [](const QQuickItem *text) { return text->property("text") == "ana"; };
    const auto names = program.texts();
    const auto name = std::ranges::find_if(names, isName);
    ASSERT_NE(name, names.end());
    // The click goes to the text with the name, not to the card around it. It leads to the sender
    // instead of the artwork and leaves the notification unread.
    program.click(**name);
    EXPECT_TRUE(program.comesTo(QString("/users/%1").arg(ana.profile["public_id"].toInteger())));
    EXPECT_EQ(unread(), 1);
}

TEST_F(NotificationsTest, LeadToWhatTheServerTellsOf)
{
    using Sent = standin::Notifications;
    // An artwork together with a homework id has to lead to that homework on the tab of the
    // artwork, not just to the artwork.
    const QJsonObject made{{"target_type", Sent::artwork}, {"target_id", artworkId}, {"homework_id", 5}};
    constexpr int credits = 7;
    server.notifications.tell(mei.uuid(), Sent::homeworkReviewPassed, made);
    // The kind of target alone decides where this one leads, as there is no id with it.
    server.notifications.tell(mei.uuid(), Sent::systemNotice, {{"target_type", credits}});
    server.notifications.tell(mei.uuid(), Sent::titleUnlocked);
    const QString make = QString("/artworks/%1?highlightHomeworkId=5&tab=homework").arg(artworkId);
    for (const auto &[text, location] : {std::pair("Your make has passed the review", make),
                                         {"has news for you", "/profile/credits"},
                                         {"You have a new title", "/profile/title"}}) {
        // Pressing a card leaves the page, so the list is opened again for each of the three.
        program.open("/notifications");
        program.press(QString("Tessellane Guild ") + text);
        EXPECT_TRUE(program.comesTo(location)) << text;
    }
}

TEST_F(NotificationsTest, StayUnreadWhenTheServerDoesNotHear)
{
    program.open("/notifications");
    ASSERT_TRUE(program.shows("So cute!"));
    server.disturb(pathOf(0, "/read"), {.code = 500});
    program.press(commented);
    // Going back before the request has reached the server would check the list too early, when
    // the mark has not failed yet.
    EXPECT_TRUE(QTest::qWaitFor([&] { return !server.requestsTo(pathOf(0, "/read")).isEmpty(); }));
    program.shared<Router>().back();
    EXPECT_TRUE(program.offers("Mark all as read"));
    EXPECT_EQ(badge(), 1);
}

TEST_F(NotificationsTest, AreNotForTheNextUser)
{
    program.open("/notifications");
    program.press(commented);
    // The artwork has to be on screen before the user changes, so that the way back leads to a
    // list which was filled for mei.
    ASSERT_TRUE(program.offers("More"));
    await(program.shared<AuthNotifier>().logout());
    await(program.shared<AuthNotifier>().login("ana", "secret"));
    // The list is still in the history. Ana has no notifications, so anything but the empty text
    // would be left over from mei.
    program.shared<Router>().back();
    EXPECT_TRUE(program.shows("No notifications yet"));
}

TEST_F(NotificationsTest, GoOnlyWhenTheServerAgrees)
{
    server.notifications.tell(mei.uuid(), standin::Notifications::userFollowed, {}, &ana);
    program.open("/notifications");
    QQuickItem *row = program.control("ana follows you now");
    ASSERT_TRUE(badgeComesTo(2));
    // The failure holds for one request: the first Delete meets it, the second gets through.
    server.disturb(pathOf(0), {.code = 500});
    // The key goes to whichever item has the focus. The second Delete below is sent without
    // focusing again, so the row must keep the focus when deleting fails.
    row->forceActiveFocus(Qt::TabFocusReason);
    QTest::keyClick(&program.window(), Qt::Key_Delete);
    EXPECT_EQ(program.toast(), "The server has a problem. Please try again later.");
    EXPECT_EQ(badge(), 2);
    EXPECT_TRUE(program.offers("ana follows you now"));

    QTest::keyClick(&program.window(), Qt::Key_Delete);
    EXPECT_TRUE(program.hides("follows you now"));
    EXPECT_TRUE(badgeComesTo(1));
    EXPECT_EQ(server.notifications.messages.size(), 1);
    program.press("Delete notification");
    EXPECT_TRUE(program.shows("No notifications yet"));
    EXPECT_TRUE(badgeComesTo(0));
}

TEST_F(NotificationsTest, AreSwipedAwayOnlyFarEnough)
{
    program.open("/notifications");
    const QQuickItem *row = program.control(commented);
    const auto swipe = [&](int distance) {
        // The swipe starts in the middle of the row, 8 pixels below its top edge.
        const QPoint start = row->mapToScene({row->width() / 2, 8}).toPoint();
        QTest::mousePress(&program.window(), Qt::LeftButton, {}, start);
        // Small steps with a pause between them make this a drag instead of a jump. A swipe of 80
        // takes nine moves, from 0 to 80.
        for (int way = 0; way <= distance; way += 10)
            QTest::mouseMove(&program.window(), start - QPoint(way, 0), 5);
        QTest::mouseRelease(&program.window(), Qt::LeftButton, {}, start - QPoint(distance, 0));
    };
    swipe(80);
    // 80 pixels are too few, so the row has to slide back to where it was and the server keeps the
    // message.
    EXPECT_TRUE(QTest::qWaitFor([&] { return row->x() == 0; }));
    EXPECT_EQ(server.notifications.messages.size(), 1);
    swipe(250);
    EXPECT_TRUE(program.shows("No notifications yet"));
    EXPECT_TRUE(server.notifications.messages.isEmpty());
    EXPECT_EQ(program.shared<Router>().location(), "/notifications") << "a swipe is no press";
}

TEST_F(NotificationsTest, TellTheTruthAboutHowManyAreUnread)
{
    program.open("/home");
    ASSERT_TRUE(badgeComesTo(1));
    server.notifications.tell(mei.uuid(), standin::Notifications::systemNotice);
    // Coming back to the front makes the program count again, which is how it learns of a message
    // that arrived while it was open.
    program.setInFront(false);
    program.setInFront(true);
    EXPECT_TRUE(badgeComesTo(2));

    // A count that was asked for before a change, and comes after it.
    auto &notifications = program.shared<Notifications>();
    server.disturb("/api/notification/unread-count", {.delay = std::chrono::milliseconds(400)});
    const auto counting = notifications.countUnread();
    await(notifications.markRead(server.notifications.messages[0].id));
    EXPECT_EQ(badge(), 1);
    // The answer is held back for 400 ms, so after 600 ms it is in. It must not replace the 1 that
    // marking one of the two messages has left.
    QTest::qWait(600);
    EXPECT_EQ(badge(), 1);

    program.open("/notifications");
    program.press("Mark all as read");
    EXPECT_TRUE(badgeComesTo(0));
    EXPECT_TRUE(program.hides("Mark all as read"));
    EXPECT_EQ(unread(), 0);
}

TEST_F(NotificationsTest, LetTheUserLikeBack)
{
    program.open("/notifications");
    program.press("Like");
    EXPECT_EQ(program.toast(), "Liked");
    EXPECT_EQ(server.comments.comments.first().likes.size(), 1);
    EXPECT_EQ(server.notifications.messages.first().receiver, ana.uuid()) << "who hears of it";
    server.disturb(QString("/api/comment/%1/like").arg(commentId), {.code = 500});
    // The like is there already, so this press takes it back. The server refuses, and the button
    // has to be on again. Its name stays the same, which is why isOn is looked at.
    program.press("Like");
    EXPECT_EQ(program.toast(), "That didn't work. Please try again.");
    EXPECT_TRUE(program.control("Like")->property("isOn").toBool());
}
