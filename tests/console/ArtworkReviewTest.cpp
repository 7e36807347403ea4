#include "console/ConsoleTest.h"
#include "standin/server/Records.h"

using WorkServer = standin::Artworks;

namespace {

// A press takes the first button of that name, so with an untouched queue it means “Work 3”, and
// once that has gone, “Work 2”.
class ArtworkReviewTest : public ConsoleTest {
protected:
    ArtworkReviewTest()
    {
        server.fillQueues(ana, 3);
        program.open("/administration/artworks");
        EXPECT_TRUE(program.shows("Work 3")); // the newest stands on top
    }

    // Finds the record by its title and doesn't check that there is one, so the number must be
    // among those the queue was filled with. The reference is to the server's own record: a change
    // made through it is what the next request meets.
    WorkServer::Work &work(int number)
    {
        return *std::ranges::find(server.artworks.works, QJsonValue(QString("Work %1").arg(number)),
                                  [](const WorkServer::Work &work) { return work.summary["title"]; });
    }
    /// What a colleague does meanwhile, such as "review/*/pass".
    void ask(const QByteArray &method, const QString &action, int number, const QJsonObject &body = {})
    {
        server.ask(colleague, method,
                   "/api/artwork/" + QString(action).replace('*', QString::number(work(number).id())), body);
    }
    // Counts what the program has sent. What a colleague does through the server's ask() is not
    // among it.
    auto sent(int number, const QString &action)
    {
        return server.requestsTo(QString("/api/artwork/review/%1/%2").arg(work(number).id()).arg(action));
    }
    void search(const QString &text)
    {
        // Setting the text doesn't start a search. Return does, and the key goes to whatever has
        // the focus, so the field must get that first.
        write("Title or number", text);
        fieldIn(*program.window().contentItem(), "Title or number")->forceActiveFocus();
        QTest::keyClick(&program.window(), Qt::Key_Return);
    }
};

} // namespace

TEST_F(ArtworkReviewTest, SendsWhatIsChangedWithTheApproval)
{
    // This tag has a comma of its own. Reading it back from a field that separates tags with
    // commas would make two of it, so a field that nobody touched must not be sent.
    standin::change(work(3).summary, {{"weight_score", 7}, {"editorial_tags", QJsonArray{"Old, with a comma"}}});
    standin::change(work(2).summary, {{"weight_score", 7}, {"editorial_tags", QJsonArray{"Old"}}});
    program.press("Refresh");
    ASSERT_TRUE(program.shows("Old, with a comma"));

    program.press("Approve");
    program.answer("Approve");
    EXPECT_EQ(program.toast(), "“Work 3” is public");
    EXPECT_TRUE(sent(3, "pass").first().body.isEmpty()) << "nothing was changed";
    EXPECT_TRUE(program.hides("Work 3"));

    program.press("Approve");
    // “0” is the hint of the weight field. Emptying it means a weight of 0, and emptying the tags
    // means an empty list. Both differ from the 7 and “Old” that were there, so both are sent.
    write("0", "");
    write("With commas between them", "");
    program.answer("Approve");
    EXPECT_EQ(program.toast(), "“Work 2” is public");
    EXPECT_EQ(sent(2, "pass").first().json(), (QJsonObject{{"weight_score", 0}, {"editorial_tags", QJsonArray()}}));

    program.press("Approve");
    write("0", "12");
    // Both the plain and the wide comma separate, spaces around a tag go, and the empty one
    // between two commas is dropped. What is left is a, b, c and a again, as doubles are not taken
    // out before sending.
    write("With commas between them", " a,b，c,, a");
    server.disturb(QString("/api/artwork/review/%1/pass").arg(work(1).id()), {.code = 500});
    program.answer("Approve");
    EXPECT_EQ(program.toast(), "The server has a problem. Please try again later.");
    program.press("Approve");
    program.answer("Approve"); // what was written is still there
    EXPECT_EQ(program.toast(), "“Work 1” is public");
    // The first of the two requests is the one that failed, so the last shows what the second try
    // sent.
    EXPECT_EQ(sent(1, "pass").last().json(),
              (QJsonObject{{"weight_score", 12}, {"editorial_tags", QJsonArray{"a", "b", "c", "a"}}}));
    EXPECT_TRUE(program.shows("No artworks to review"));
}

TEST_F(ArtworkReviewTest, KeepsTheTagsOfColleagues)
{
    work(3).summary["editorial_tags"] = QJsonArray{"Old", "Wrong"};
    program.press("Refresh");
    ASSERT_TRUE(program.shows("Wrong"));
    program.press("Approve");
    // Against “Old, Wrong” this takes out “Wrong” and adds “red、blue”, whose mark is no separator.
    // Meanwhile the server comes to “Wrong, Theirs”. Only the moderator's own changes are applied
    // to that, which gives “red、blue, Theirs”: “Old” doesn't return and “Theirs” isn't lost.
    write("With commas between them", "Old, red、blue");
    ask("POST", "*/tags", 3, {{"tag_name", "Theirs"}});
    ask("DELETE", "*/tags/Old", 3);
    program.answer("Approve");
    EXPECT_EQ(program.toast(), "“Work 3” is public");
    EXPECT_EQ(work(3).summary["editorial_tags"], (QJsonArray{"red、blue", "Theirs"}));
}

TEST_F(ArtworkReviewTest, ChangesWhatAColleagueHasJustPassed)
{
    program.press("Approve");
    write("With commas between them", "spring");
    // The dialog is already open, so the program learns only on approving that the work is public.
    // The tags can still be changed then, but the weight can't, as the second half shows.
    ask("POST", "review/*/pass", 3);
    program.answer("Approve");
    EXPECT_EQ(program.toast(), "“Work 3” was already public");
    EXPECT_EQ(work(3).summary["editorial_tags"], QJsonArray{"spring"});

    program.press("Approve");
    write("0", "12");
    ask("POST", "review/*/pass", 2);
    program.answer("Approve");
    EXPECT_EQ(program.toast(), "“Work 2” was already public, so its weight stays as it is");
}

TEST_F(ArtworkReviewTest, KeepsARemarkThatCameTooLate)
{
    const QString hint = "A remark, if you like";
    const std::string tooLate = "This is already public, so no remark can be added. Yours is kept: press the button "
                                "again to copy it or take it out.";
    program.press("Approve");
    write(hint, "Lovely shades");
    write("With commas between them", "spring");
    ask("POST", "review/*/pass", 3);
    program.answer("Approve");
    EXPECT_EQ(program.toast(), tooLate);
    program.press("Approve");
    program.answer("Approve");
    EXPECT_EQ(program.toast(), tooLate) << "it was still there";
    program.press("Approve");
    // An empty remark removes the obstacle, and the approval counts as done. The tags written in
    // the first dialog have not been lost on the way.
    write(hint, "");
    program.answer("Approve");
    EXPECT_EQ(program.toast(), "“Work 3” was already public");
    EXPECT_EQ(work(3).summary["editorial_tags"], QJsonArray{"spring"});
}

TEST_F(ArtworkReviewTest, ForgetsWhatAWorkHasNoMore)
{
    work(3).summary["description"] = "";
    standin::change(work(2).summary,
                    {{"status", WorkServer::takenDown}, {"review_remark", "Copied"}, {"description", "Draw me"}});
    program.press("All");
    ASSERT_TRUE(program.shows("Draw me"));
    const auto leaveOut = [](QJsonObject &data) {
        // toObject() gives a copy, so the changed artwork has to be put back into the answer.
        QJsonObject artwork = data["artwork"].toObject();
        artwork.remove("description");
        data["artwork"] = artwork;
    };
    // The list gave an empty description and this answer gives none. If the two counted as
    // different, the approval would be refused as out of date.
    server.disturb(QString("/api/artwork/review/%1").arg(work(3).id()), {.change = leaveOut});
    program.press("Approve");
    program.answer("Approve");
    EXPECT_EQ(program.toast(), "“Work 3” is public") << "an empty text is none";

    // Here a text that the moderator has seen is really gone, so the first try sends nothing and
    // brings the card up to date. The second one starts from the new state and gets through.
    work(2).summary.remove("description"); // by its author
    program.press("Restore");
    program.answer("Restore");
    EXPECT_EQ(program.toast(), "This has just changed, so nothing was sent. Here it is as it is now.");
    EXPECT_TRUE(program.hides("Draw me"));
    program.press("Restore");
    program.answer("Restore");
    EXPECT_EQ(program.toast(), "“Work 2” is public");
    EXPECT_TRUE(program.hides("Remark: Copied"));
}

TEST_F(ArtworkReviewTest, KnowsAPictureWhoseAddressIsSignedAnew)
{
    QJsonObject &summary = work(3).summary;
    // Changes the address on the server after the page has loaded. Path and file are the same and
    // just the query is new, which must not count as another picture.
    summary["preview_url"] = summary["preview_url"].toString() + "?X-Amz-Expires=60&X-Amz-Signature=a1";
    program.press("Approve");
    program.answer("Approve");
    EXPECT_EQ(program.toast(), "“Work 3” is public");
}

TEST_F(ArtworkReviewTest, TakesNothingDownThatSomebodyHasJustPassed)
{
    program.press("Reject");
    write("Why? Its author will read this", "Copied");
    // On a work that is public by now, a rejection would take it down, which is not what the
    // moderator was asked about.
    ask("POST", "review/*/pass", 3);
    program.answer("Reject");
    EXPECT_EQ(program.toast(), "This has just changed, so nothing was sent. Here it is as it is now.");
    EXPECT_TRUE(program.offers("Take down"));
    EXPECT_TRUE(sent(3, "reject").isEmpty());

    program.press("Take down");
    program.answer("Take down");
    // The reason written for the rejection isn't carried over to this other decision, so the empty
    // field is refused first.
    ASSERT_TRUE(program.shows("Say why you decided so."));
    write("Why? Its author will read this", "Copied");
    program.answer("Take down");
    EXPECT_EQ(program.toast(), "“Work 3” is taken down");
    EXPECT_EQ(work(3).summary["status"], WorkServer::takenDown);
}

TEST_F(ArtworkReviewTest, WarnsBeforeItShowsWhatIsPrivate)
{
    work(3).summary["status"] = WorkServer::hidden;
    work(2).summary["status"] = WorkServer::takenDown;
    program.press("All");
    ASSERT_TRUE(program.offers("Restore"));
    const QString warning = "Its author has made it private. If you go on, everybody will see it.";
    program.press("Restore");
    EXPECT_TRUE(program.shows(warning));
    program.answer("Restore");
    EXPECT_EQ(program.toast(), "“Work 3” is public");
    EXPECT_EQ(work(3).summary["status"], WorkServer::normal);

    program.press("Restore");
    // Waits for the dialog of “Work 2” before looking for the warning. words() is read just once,
    // so too early a look would find nothing and prove nothing.
    ASSERT_TRUE(program.shows("Artwork: Work 2"));
    EXPECT_FALSE(program.words().contains(warning));
    program.answer("Restore");
    EXPECT_EQ(program.toast(), "“Work 2” is public");
}

TEST_F(ArtworkReviewTest, SearchesAllOfTheQueue)
{
    server.fillQueues(ana, 60);
    // Capitals, to show that the case of the letters doesn't matter. A number finds a work by its
    // id as well.
    search("WORK 9");
    EXPECT_TRUE(program.hides("Work 60"));
    EXPECT_TRUE(program.shows("Work 9")) << "from the second page";
    search(QString::number(work(5).id()));
    EXPECT_TRUE(program.hides("Work 9"));
    EXPECT_TRUE(program.shows("Work 5"));
}

TEST_F(ArtworkReviewTest, ChangesTagsAtOnce)
{
    const QString path = QString("/api/artwork/%1/tags").arg(work(3).id());
    program.press("Tags");
    // A tag becomes the last part of the address when it is deleted, so “a/b” must have its slash
    // escaped there, and dots alone would be read as a step up the path. The dots are refused
    // before anything is sent, which is why 2 requests are counted below and not 3.
    for (const QString tag : {"..", "a/b", "spring"}) {
        write("New tag", tag);
        program.answer("Add");
        if (tag == "..")
            EXPECT_EQ(program.toast(), "Dots alone can't be a tag.");
        else
            EXPECT_TRUE(program.offers("#" + tag));
    }
    program.answer("#a/b");
    EXPECT_TRUE(program.hides("#a/b"));
    EXPECT_EQ(work(3).summary["editorial_tags"], QJsonArray{"spring"});
    EXPECT_EQ(server.requestsTo(path).size(), 2);
    program.answer("Close");
    EXPECT_TRUE(program.shows("spring")) << "on the card";
}

TEST_F(ArtworkReviewTest, TellsRisksAndWhatHasBeenDecided)
{
    program.press("Reject");
    write("Why? Its author will read this", "Copied");
    program.answer("Reject");
    ASSERT_TRUE(program.hides("Work 3"));
    program.press("All");
    search("Work 3");
    // Once this has gone the search has taken hold, so the button pressed next belongs to “Work
    // 3”.
    ASSERT_TRUE(program.hides("Real beads 3"));
    program.press("Review history");
    EXPECT_TRUE(program.shows("Copied (copy): 80"));
    EXPECT_TRUE(program.shows("In review → Taken down · Manual review → Done"));
    EXPECT_TRUE(program.shows("Remark: Copied"));
}

TEST_F(ArtworkReviewTest, GoesOnByKeyboardAfterSomebodyElseWasFaster)
{
    work(3).summary["status"] = WorkServer::takenDown;
    program.control("Approve")->forceActiveFocus(Qt::TabFocusReason);
    // Return opens the dialog from the focused button and Ctrl+Return confirms it. A failed ASSERT
    // in here leaves only the lambda, and the test goes on.
    const auto approve = [&] {
        QTest::keyClick(&program.window(), Qt::Key_Return);
        ASSERT_TRUE(program.shows("A remark, if you like"));
        QTest::keyClick(&program.window(), Qt::Key_Return, Qt::ControlModifier);
    };
    approve();
    EXPECT_EQ(program.toast(), "This has just changed, so nothing was sent. Here it is as it is now.");
    EXPECT_TRUE(program.offers("Restore"));
    // The card of “Work 3” now offers “Restore”. Had the focus stayed on it, the same keys would
    // bring back what a colleague has taken down, so it must have moved on to “Work 2”.
    approve();
    EXPECT_EQ(program.toast(), "“Work 2” is public") << "and not the one that somebody has taken down";
    EXPECT_TRUE(program.hides("Work 3")) << "he has seen it";
}
