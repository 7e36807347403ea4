#include "console/ConsoleTest.h"

namespace {

using standin::Comments;

class CommentReviewTest : public ConsoleTest {
protected:
    CommentReviewTest()
    {
        server.fillQueues(ana, 3); // the newest stands on top
        program.open("/administration/comments");
        EXPECT_TRUE(program.shows(place(3)));
    }

    /// Of the comment that fillQueues has made with this number.
    qint64 id(int number) const { return ids[number - 1]; }
    // Looks the comment up by id without checking that it is there. The number must be from 1 to
    // 3, as the list of ids has no more.
    Comments::Comment &comment(int number)
    {
        return *std::ranges::find(server.comments.comments, id(number), &Comments::Comment::id);
    }
    /// Where it is written, which its card names.
    QString place(int number)
    {
        return QString("Artwork #%1 · Real beads %2").arg(comment(number).target.second).arg(number);
    }
    qsizetype sent(int number, const QString &action) const
    {
        return server.requestsTo(deciding(number, action)).size();
    }
    // The address of a decision: deciding(3, "pass") is /api/comment/review/703/pass. It serves
    // both to disturb a request and to count it.
    QString deciding(int number, const QString &action) const
    {
        return QString("/api/comment/review/%1/%2").arg(id(number)).arg(action);
    }

    // Must agree with the ids that the server gives to the first three comments. The constructor
    // needs them already, which works because members are initialized before its body runs.
    const QList<qint64> ids{701, 702, 703};
};

} // namespace

TEST_F(CommentReviewTest, GoesOnWithTheNextOneByKeyboard)
{
    const QString gone = place(3);
    program.control("Approve")->forceActiveFocus(Qt::TabFocusReason);
    QTest::keyClick(&program.window(), Qt::Key_Return);
    ASSERT_TRUE(program.shows("A remark, if you like"));
    // Typed without clicking anywhere, so it reaches the remark only if the dialog has put the
    // focus there.
    QTest::keyClick(&program.window(), 'k');
    QTest::keyClick(&program.window(), Qt::Key_Return, Qt::ControlModifier);
    ASSERT_TRUE(program.hides(gone));
    EXPECT_EQ(comment(3).status(), Comments::normal);
    EXPECT_EQ(server.requestsTo(deciding(3, "pass")).first().json()["remark"], "k");
    // One request means that the card was taken away on the page itself. Loading the list again
    // could move the cards under the moderator's hands.
    EXPECT_EQ(server.requestsTo("/api/comment/review/list").size(), 1) << "the list stays";

    // The focus must wait on the next card's button, or the Return below would do nothing. That
    // comment 2 is decided and 1 is not shows that it moved by one.
    const QQuickItem *next = program.window().activeFocusItem();
    ASSERT_TRUE(next);
    EXPECT_EQ(next->property("text").toString(), "Approve");
    QTest::keyClick(&program.window(), Qt::Key_Return);
    program.answer("Approve");
    ASSERT_TRUE(program.hides(place(2)));
    EXPECT_EQ(comment(2).status(), Comments::normal);
    EXPECT_EQ(comment(1).status(), Comments::reviewing);
}

TEST_F(CommentReviewTest, DecidesNothingThatHasChangedMeanwhile)
{
    comment(3).fields["status"] = Comments::normal;
    comment(3).fields["review_stage"] = Comments::completed;
    program.press("Reject");
    write("Why do you reject it?", "Rude");
    program.answer("Reject");
    EXPECT_EQ(program.toast(), "This has just changed, so nothing was sent. Here it is as it is now.");
    EXPECT_TRUE(program.offers("Take down")) << "and no longer to reject it";
    EXPECT_EQ(sent(3, "reject"), 0);

    // Only the status changes and the stage stays, so the comment is still listed under “Manual
    // review”, while 3, whose stage is completed, drops out.
    comment(2).fields["status"] = Comments::normal; // but somebody shall look at it again
    program.press("Manual review");
    ASSERT_TRUE(program.hides(place(3)));
    // Must come after the list has loaded, or the page would know the new text from the start. The
    // moderator has read the old one, so approving sends nothing and shows him the new one.
    comment(2).fields["content"] = "Another text";
    program.press("Approve");
    program.answer("Approve");
    EXPECT_TRUE(program.shows("Another text"));
    EXPECT_EQ(sent(2, "pass"), 0);
}

TEST_F(CommentReviewTest, CountsWhatIsDoneAlready)
{
    // The server does make the comment public. Exactly one request shows that the program finds
    // this out by looking and not by sending again.
    server.disturb(deciding(3, "pass"), {.losesAnswer = true});
    program.press("Approve");
    program.answer("Approve");
    EXPECT_EQ(program.toast(), "Comment #703 is public") << "though the answer was lost";
    EXPECT_EQ(sent(3, "pass"), 1);

    // The wish is already fulfilled, so it counts as success without a request.
    comment(2).fields["status"] = Comments::normal; // by another moderator
    program.press("Approve");
    program.answer("Approve");
    EXPECT_EQ(program.toast(), "Comment #702 is public");
    EXPECT_EQ(sent(2, "pass"), 0);

    // Being taken down is where a rejection leads too, yet this isn't counted as done, since the
    // reason “Rude” would be dropped unnoticed.
    comment(1).fields["status"] = Comments::takenDown;
    program.press("Reject");
    write("Why do you reject it?", "Rude");
    program.answer("Reject");
    EXPECT_EQ(program.toast(), "This has just changed, so nothing was sent. Here it is as it is now.")
        << "its author will never read that";
}

TEST_F(CommentReviewTest, KeepsAReasonUntilItHasArrived)
{
    program.press("Reject");
    program.answer("Reject");
    ASSERT_TRUE(program.shows("Say why you decided so.")) << "the server insists on one";
    write("Why do you reject it?", "Rude");
    server.disturb(deciding(3, "reject"), {.code = 500});
    program.answer("Reject");
    EXPECT_EQ(program.toast(), "The server has a problem. Please try again later.");
    EXPECT_TRUE(program.shows(place(3)));

    program.press("Reject");
    // Nothing is written this time. That “Rude” arrives with the second request shows that the
    // reopened dialog still had it.
    program.answer("Reject");
    EXPECT_EQ(program.toast(), "Comment #703 is rejected");
    EXPECT_EQ(server.requestsTo(deciding(3, "reject")).last().json()["remark"], "Rude");
}

TEST_F(CommentReviewTest, AsksBeforeAReasonIsLost)
{
    program.press("Reject");
    write("Why do you reject it?", "Rude");
    QTest::keyClick(&program.window(), Qt::Key_Escape);
    ASSERT_TRUE(program.shows("Discard what you've written?"));
    // Declines to discard, which leads back to the dialog with its text.
    program.answer("Cancel");
    program.answer("Reject");
    EXPECT_EQ(program.toast(), "Comment #703 is rejected");
    EXPECT_EQ(server.requestsTo(deciding(3, "reject")).first().json()["remark"], "Rude");
}

TEST_F(CommentReviewTest, LooksForMoreBeforeItIsEmpty)
{
    for (const int number : {3, 2, 1}) {
        // Arrives just before the last known comment is decided. The toast still names 701, so the
        // page hasn't heard of the new one yet. It has to ask the server once more before it calls
        // itself empty.
        if (number == 1)
            server.fillQueues(ana, 1);
        program.press("Approve");
        program.answer("Approve");
        EXPECT_EQ(program.toast(), QString("Comment #%1 is public").arg(id(number)).toStdString());
    }
    EXPECT_TRUE(program.offers("Approve")) << "of the new one";
    program.press("Approve");
    program.answer("Approve");
    EXPECT_TRUE(program.shows("No comments under “In review”"));
}

TEST_F(CommentReviewTest, StaysWhileItsReaderSignsInAgain)
{
    program.press("All");
    server.accounts.expireSessions();
    program.press("Refresh");
    program.answer("Sign in");
    ASSERT_TRUE(program.shows("Welcome back"));
    EXPECT_TRUE(await(program.shared<AuthNotifier>().login(administrator.username, administrator.password)));
    program.shared<Router>().back(true);
    // “All” isn't what the page starts with, so finding it chosen proves that this is the page he
    // left and not a new one.
    const auto isChosen = [&] { return program.control("All")->property("selected").toBool(); };
    EXPECT_TRUE(QTest::qWaitFor(isChosen)) << "nothing that he did is lost";
}

TEST_F(CommentReviewTest, BelongsToAdministrators)
{
    program.press("All");
    program.press("Reject");
    const QString question = "Why do you reject it?";
    ASSERT_TRUE(program.shows(question));
    // Another person signs in while the dialog is open. The dialog, its text and the chosen filter
    // belong to the first one and must go.
    EXPECT_TRUE(await(program.shared<AuthNotifier>().login(colleague.username, colleague.password)));
    EXPECT_TRUE(program.hides(question)) << "his colleague was writing there";
    EXPECT_TRUE(program.shows("Comments that are still in review")) << "he begins anew";
    EXPECT_TRUE(program.shows(place(3)));

    // The account is the server's own, so he loses his rights there at once, but the program still
    // shows the page. It notices at the next request, which choosing another filter sends.
    colleague.profile["role"] = 1;
    program.press("Manual review");
    EXPECT_TRUE(program.comesTo("/home")) << "the server has refused something";
    EXPECT_EQ(program.toast(), "You are no longer an administrator, so this has closed.");
    program.open("/administration/comments");
    EXPECT_TRUE(program.comesTo("/home"));
}
