#include "console/ConsoleTest.h"
#include "standin/server/Pages.h"

namespace {

using standin::Announcements;

class AnnouncementManagementTest : public ConsoleTest {
protected:
    AnnouncementManagementTest()
    {
        // The type is set here so that a later edit can show that it survives, though the form has
        // no field for it in these tests.
        server.ask(colleague, "POST", path, {{"title", "Summer"}, {"content", "Long days"}, {"type", 7}});
        program.open("/administration/announcements");
        EXPECT_TRUE(program.shows("Summer"));
    }

    // Refers into the server's own list, which must not be empty. Take it anew after each request,
    // since adding or removing an entry can leave an older reference dangling.
    QJsonObject &latest() { return server.announcements.announcements.first(); }

    const QString path = "/api/announcement/manage";
};

} // namespace

TEST_F(AnnouncementManagementTest, MakesOneDraftThoughTheAnswerIsLost)
{
    program.press("New announcement");
    program.press("Create");
    EXPECT_TRUE(program.shows("Enter a title"));
    fill("title", "Winter");
    program.addPhotos(1);
    ASSERT_TRUE(program.shows("1/1"));
    // Runs before a request is handled, so the disturbance still meets this very POST. Looking at
    // method and path spares the photo's upload and the list requests. The server makes the draft
    // and just its answer is lost.
    server.arrived = [this](const Request &request) {
        if (request.method == "POST" && request.path == path)
            server.disturb(path, {.losesAnswer = true});
    };
    program.press("Create");
    EXPECT_EQ(program.toast(), "The draft is saved. Publish it when it is ready.");
    EXPECT_TRUE(program.shows("Winter"));
    // “Summer” and one “Winter” make 2. A program that simply posted again after the lost answer
    // would bring it to 3.
    EXPECT_EQ(server.announcements.announcements.size(), 2);
    EXPECT_EQ(latest()["status"], Announcements::draft);
    EXPECT_TRUE(latest()["image_url"].isString());
    EXPECT_TRUE(latest()["image_file_record_id"].isDouble());

    program.press("Edit");
    program.press("Remove this photo");
    program.press("Save");
    EXPECT_EQ(program.toast(), "The announcement is changed");
    EXPECT_FALSE(latest().contains("image_url"));
}

TEST_F(AnnouncementManagementTest, ShowsANewDraftFirst)
{
    server.arrived = [this](const Request &) { // so the server has the oldest first
        // Sorts by id before every request is handled, so a list fetched after the creation has
        // “Summer” ahead of “Winter”. The page has to put the new draft on top by itself.
        std::ranges::sort(server.announcements.announcements, {},
                          [](const QJsonObject &one) { return one["id"].toInteger(); });
    };
    program.press("New announcement");
    fill("title", "Winter");
    program.press("Create");
    ASSERT_TRUE(program.shows("Winter"));
    program.toast();
    const QStringList words = program.words();
    // A missing word has the index -1. Without “Summer” the comparison fails, and the assertion
    // above is there so that a missing “Winter” doesn't pass as standing first.
    EXPECT_LT(words.indexOf("Winter"), words.indexOf("Summer"));
}

TEST_F(AnnouncementManagementTest, AsksBeforeItChangesWhatEverybodyReads)
{
    program.press("Edit");
    fill("content", "");
    program.press("Save");
    EXPECT_EQ(program.toast(), "The announcement is changed") << "a draft needs no question";
    // An emptied field is taken out of the record and not kept as an empty text.
    EXPECT_FALSE(latest().contains("content"));
    EXPECT_EQ(latest()["type"], 7) << "which only the server knows";

    program.press("Edit");
    fill("title", "Late summer");
    const QString publishing = path + "/21/publish";
    // Published while the form is open, so the page still takes it for a draft. The question can
    // come only if saving looks at the server's present state.
    server.ask(colleague, "POST", publishing);
    program.press("Save");
    ASSERT_TRUE(program.shows("Change the announcement for everybody?"));
    EXPECT_EQ(latest()["title"], "Summer");
    program.answer("Change");
    EXPECT_TRUE(program.shows("Late summer"));
    EXPECT_EQ(latest()["title"], "Late summer");
}

TEST_F(AnnouncementManagementTest, PublishesTakesDownAndDeletes)
{
    program.press("Publish");
    ASSERT_TRUE(program.shows("Everybody will read “Summer”."));
    program.answer("Cancel");
    // That nothing is sent can't be waited for, so a wrongly sent request gets 100 ms to arrive
    // before the status is read.
    QTest::qWait(100);
    EXPECT_EQ(latest()["status"].toInt(), Announcements::draft);
    program.press("Publish");
    program.answer("Publish");
    EXPECT_EQ(program.toast(), "Everybody can read “Summer” now");
    EXPECT_EQ(latest()["status"], Announcements::published);
    program.press("Take down");
    program.answer("Take down");
    EXPECT_EQ(program.toast(), "“Summer” is taken down");
    EXPECT_EQ(latest()["status"], Announcements::takenDown);
    program.press("Delete");
    program.answer("Delete");
    EXPECT_TRUE(program.shows("No announcements yet"));
    EXPECT_TRUE(server.announcements.announcements.isEmpty());
}

TEST_F(AnnouncementManagementTest, ChangesAlsoWhatStandsFarDown)
{
    // With “Summer” these are 25, newest first. At 20 to a page it is the last of the 5 on the
    // second page.
    for (int number = 1; number <= 24; ++number)
        server.ask(colleague, "POST", path, {{"title", QString("News %1").arg(number)}});
    server.answer("GET /api/announcement/manage", [this](Request request) {
        request.query.removeQueryItem("pageSize"); // as some always give 20
        return standin::pageOf(server.announcements.announcements, request, std::identity());
    });
    program.press("Refresh");
    ASSERT_TRUE(program.shows("News 24"));
    // Each round presses End again, because the list grows only when the next page has come.
    ASSERT_TRUE(QTest::qWaitFor([&] {
        QTest::keyClick(&program.window(), Qt::Key_End);
        return program.words().contains("Summer");
    }));
    program.press(*program.controlsNamed("Publish").last());
    program.answer("Publish");
    EXPECT_EQ(program.toast(), "Everybody can read “Summer” now");
}

TEST_F(AnnouncementManagementTest, LooksNoFurtherThanTheLastPage)
{
    server.ask(colleague, "POST", path, {{"title", "Winter"}});
    // The counter lives on between calls, so two announcements are signed 1 and 2, then 3 and 4.
    // Without the page number, each request gets the same entries with other addresses, and a
    // search that waits for an empty or an identical page would not end.
    server.answer("GET /api/announcement/manage", [this, signature = 0](Request request) mutable {
        request.query.removeQueryItem("page"); // as some always give the last one there is
        for (QJsonObject &each : server.announcements.announcements)
            each["image_url"] = server.address() + "/files/1?sign=" + QString::number(++signature);
        return standin::pageOf(server.announcements.announcements, request, std::identity());
    });
    program.press("Refresh");
    ASSERT_TRUE(program.shows("Winter"));
    // Removes “Summer”, the oldest, from the server while its card is still shown. The last
    // “Publish” button therefore belongs to something that no page has any more.
    server.announcements.announcements.removeLast();
    program.press(*program.controlsNamed("Publish").last());
    program.answer("Publish");
    EXPECT_EQ(program.toast(), "This is gone from here, so nothing was sent.");
}

TEST_F(AnnouncementManagementTest, KeepsWhatTheServerHasNotTaken)
{
    program.press("Edit");
    fill("title", "Autumn");
    // The failure meets one request, so the second Save gets through. The title isn't filled in
    // again, which proves that the form kept it.
    server.disturb(path + "/21", {.code = 500});
    program.press("Save");
    EXPECT_TRUE(program.shows("The server has a problem. Please try again later."));
    program.press("Save");
    EXPECT_TRUE(program.shows("Autumn"));
    EXPECT_EQ(latest()["title"], "Autumn");
}

TEST_F(AnnouncementManagementTest, KeepsWhatIsWrittenWhenTheSessionEnds)
{
    program.press("Edit");
    fill("title", "Autumn");
    server.accounts.expireSessions();
    program.press("Save");
    ASSERT_TRUE(program.shows("Please sign in again"));
    program.answer("Sign in");
    ASSERT_TRUE(program.shows("Welcome back"));
    EXPECT_TRUE(await(program.shared<AuthNotifier>().login(administrator.username, administrator.password)));
    // Signing in happened on another page. Going back must lead to the same open form, with
    // “Autumn” still in it, and not to a fresh one.
    program.shared<Router>().back(true);
    ASSERT_TRUE(program.offers("Save"));
    program.press("Save");
    EXPECT_TRUE(program.shows("Autumn"));
    EXPECT_EQ(latest()["title"], "Autumn");
}
