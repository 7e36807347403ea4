/*
 * Edits, creates, switches and deletes titles through the administration page and checks both the
 * requests sent and the list that the server keeps. The fixture gives title 2 a condition before
 * it opens the page and then waits for the list, so the tests can press buttons by their row at
 * once. The server starts with three titles, and the sizes expected after lost or refused requests
 * are counted from there.
 */
#include "console/ConsoleTest.h"

namespace {

class TitleManagementTest : public ConsoleTest {
protected:
    TitleManagementTest()
    {
        title(2)["unlock_condition"] = QJsonObject{{"type", "user_level"}, {"value", 2}};
        program.open("/administration/titles");
        EXPECT_TRUE(program.shows("Bead master"));
    }
    // Gives the server's own object, so writing to it changes the data without a request, as if
    // somebody else had done it. The id has to exist, since the result of the search is
    // dereferenced unchecked.
    QJsonObject &title(int id)
    {
        return *std::ranges::find_if(server.titles.titles, [=](const QJsonObject &title) { return title["id"] == id; });
    }
    /// Presses one of the buttons that each title has.
    void press(const QString &button, int place) const { program.press(*program.control(button, place)); }
};

} // namespace

TEST_F(TitleManagementTest, SendsOnlyWhatWasChanged)
{
    press("Edit", 1);
    EXPECT_EQ(field("unlock_condition").property("text"), R"({"type":"user_level","value":2})");
    fill("title_desc", "");
    fill("sort", "12a");
    program.answer("Save");
    EXPECT_TRUE(program.shows("Enter a whole number"));
    fill("sort", "-3");
    // The form is open and its status untouched. The request below carries the status
    // nevertheless, with the colleague's 0, while the emptied description goes as null and the
    // untouched condition is left out.
    title(2)["status"] = 0; // by a colleague
    program.answer("Save");
    EXPECT_EQ(program.toast(), "Done");
    const QJsonObject expected{{"id", 2}, {"title_desc", QJsonValue()}, {"sort", -3}, {"status", 0}};
    EXPECT_EQ(server.requestsTo("/api/title/manage/update").last().json(), expected);

    press("Edit", 1);
    program.answer("Save");
    EXPECT_TRUE(program.hides("Edit title"));
    // Counts the whole test, so neither the attempt with "12a" nor the save without a change has
    // sent anything.
    EXPECT_EQ(server.requestsTo("/api/title/manage/update").size(), 1) << "nothing has changed";
}

TEST_F(TitleManagementTest, MakesATitleOnce)
{
    program.press("New title");
    program.answer("Save");
    EXPECT_TRUE(program.shows("Give the title a name."));
    // The name can't tell the new title from the old one, so the second save has to recognise by
    // something else that the first has worked. Three titles and one new one make the 4 below; a
    // blind repetition would make 5.
    fill("title_name", "Bead master"); // as another one is called
    server.disturb("/api/title/manage/create", {.losesAnswer = true});
    program.answer("Save");
    EXPECT_TRUE(program.shows("The server can't be reached. Check your connection and try again."));
    EXPECT_EQ(field("title_name").property("text"), "Bead master");
    program.answer("Save");
    EXPECT_EQ(program.toast(), "Done");
    EXPECT_EQ(server.titles.titles.size(), 4);
}

TEST_F(TitleManagementTest, CorrectsTheTitleOfWhichTheAnswerGotLost)
{
    program.press("New title");
    fill("title_name", "Bed master");
    fill("title_desc", "For a hundred works");
    server.disturb("/api/title/manage/create", {.losesAnswer = true});
    program.answer("Save");
    ASSERT_TRUE(program.shows("The server can't be reached. Check your connection and try again."));
    fill("title_name", "Bead queen");
    fill("title_desc", "");
    server.disturb("/api/title/manage/update", {.losesAnswer = true});
    program.answer("Save");
    // Waits for the server's data, because a second lost answer can't be told from the first by
    // the same message.
    ASSERT_TRUE(QTest::qWaitFor([&] { return server.titles.titles.first()["title_name"] == "Bead queen"; }));
    program.answer("Save");
    EXPECT_EQ(program.toast(), "Done");
    EXPECT_EQ(server.titles.titles.size(), 4);
    // The first title is the one just made, and emptying the field has to take away the
    // description that the lost creation had stored.
    EXPECT_FALSE(server.titles.titles.first().contains("title_desc"));
}

TEST_F(TitleManagementTest, LeavesTheTitleOfAColleagueAfterARefusal)
{
    program.press("New title");
    fill("title_name", "Bead queen");
    server.disturb("/api/title/manage/create", {.code = 400});
    program.answer("Save");
    ASSERT_TRUE(QTest::qWaitFor([&] { return !server.requestsTo("/api/title/manage/create").isEmpty(); }));
    // The request has arrived, but its refusal still needs a moment to reach the program. Only
    // then may the colleague's title appear, or the case would be a different one.
    QTest::qWait(100);
    server.ask(colleague, "POST", "/api/title/manage/create", {{"title_name", "Bead queen"}, {"title_desc", "Hers"}});
    program.answer("Save");
    EXPECT_EQ(program.toast(), "Done");
    // Three at the start, hers and his own. Taking hers for the result of the refused attempt
    // would leave 4 and change her text.
    EXPECT_EQ(server.titles.titles.size(), 5);
    EXPECT_TRUE(server.requestsTo("/api/title/manage/update").isEmpty());
}

TEST_F(TitleManagementTest, ShowsNoOldStateAfterAChange)
{
    // Meets the loading of the list that follows the change, and just that one, as "Try again"
    // succeeds. The old rows must go meanwhile, since they would still show the title as enabled.
    server.disturb("/api/title/manage/list", {.code = 500});
    press("Disable", 0);
    EXPECT_EQ(program.toast(), "Done");
    EXPECT_TRUE(program.hides("Bead master"));
    program.press("Try again");
    EXPECT_TRUE(program.offers("Enable"));
}

TEST_F(TitleManagementTest, SwitchesAndDeletes)
{
    press("Disable", 0);
    EXPECT_EQ(program.toast(), "Done");
    const QJsonObject expected{{"id", 1}, {"status", 0}};
    EXPECT_EQ(server.requestsTo("/api/title/manage/update").last().json(), expected);

    program.press("On");
    ASSERT_TRUE(program.hides("Early bird"));
    // The next press goes by row, and row 0 belongs to this title only after the filtered list is
    // there.
    ASSERT_TRUE(program.shows("Bead master")) << "once the others have come";
    server.disturb("/api/title/manage/delete", {.code = 500});
    press("Delete", 0);
    program.answer("Delete");
    EXPECT_EQ(program.toast(), "The server has a problem. Please try again later.");
    EXPECT_EQ(server.titles.titles.size(), 3);
    server.disturb("/api/title/manage/delete", {.losesAnswer = true});
    press("Delete", 0);
    program.answer("Delete");
    EXPECT_EQ(program.toast(), "Done");
    EXPECT_TRUE(program.hides("Bead master"));
}
