/*
 * Changes, creates and deletes the versions that the server keeps for its channels, and checks
 * what the operator is told before anything is sent. The server starts with one version, 1.0.0 for
 * Windows, and the fixture waits until it is on the page. Saving a form leads to a question that
 * compares it with the server's current state, and only the answer to it sends the change. Most
 * cases therefore alter the server either between the form and the question or just as the request
 * arrives.
 */
#include "console/ConsoleTest.h"

namespace {

class VersionManagementTest : public ConsoleTest {
protected:
    VersionManagementTest()
    {
        program.open("/administration/versions");
        EXPECT_TRUE(program.shows("Windows"));
    }

    // Stays the Windows version when another is created, as new ones are appended behind it.
    QJsonObject &version() { return server.versions.versions.first(); }
    // Counts by method alone, whatever the path. What a colleague sends through server.ask isn't
    // included: the first test expects 0 right after her PUT.
    qsizetype sent(const QByteArray &method) const
    {
        return std::ranges::count(server.requests, method, &Request::method);
    }
};

} // namespace

TEST_F(VersionManagementTest, ChangesOnlyWhatItsOperatorHasTouched)
{
    program.press("Edit");
    fill("version_name", "1.1.0");
    // Changes one field that the operator has touched and two that he hasn't. His 1.1.0 must win
    // over her 1.0.5 after the question, while her code and address have to survive.
    server.ask(colleague, "PUT", "/api/version/manage/1",
               {{"version_name", "1.0.5"}, {"version_code", 7}, {"download_url", "https://example.org"}});
    program.press("Save");
    EXPECT_TRUE(program.shows("1.0.5")) << "as the server has it now";
    EXPECT_TRUE(program.shows("Somebody else has just changed this, too. Before, it was: 1.0.0"));
    EXPECT_EQ(sent("PUT"), 0);
    program.answer("Change");
    EXPECT_EQ(program.toast(), "The version is changed");
    EXPECT_EQ(version()["version_name"], "1.1.0");
    EXPECT_EQ(version()["version_code"], 7);
    EXPECT_EQ(version()["download_url"], "https://example.org");
    EXPECT_TRUE(program.shows("1.1.0"));
}

TEST_F(VersionManagementTest, RefusesWhatIsNoNumberAndKeepsIt)
{
    program.press("Edit");
    fill("min_version_code", "12a");
    program.press("Save");
    EXPECT_TRUE(program.shows("Enter a whole number"));
    // The wrong text stays in the field, so the operator can correct it instead of typing it anew.
    EXPECT_EQ(field("min_version_code").property("text"), "12a");
    EXPECT_EQ(sent("PUT"), 0);
}

TEST_F(VersionManagementTest, WarnsBeforeItLocksEverybodyOut)
{
    program.press("Edit");
    // The newest version is still 1.0.0, so a minimum of 2.0 shuts everybody out.
    fill("min_version_name", "2.0");
    program.press("Save");
    EXPECT_TRUE(program.shows("The oldest version allowed is newer than the newest one. Nobody can use the program any "
                              "more. That includes you, so you can't take it back here."));
    program.answer("Cancel");
    // The form has kept the minimum of 2.0 after "Cancel". Now both are 2.0, and an equal version
    // is still allowed in, so the warning has to go.
    fill("version_name", "2.0");
    program.press("Save");
    // Has to come first: without the open question the absence of the warning would prove nothing.
    ASSERT_TRUE(program.shows("Change the version for everybody on Windows?"));
    EXPECT_TRUE(program.hides("The oldest version allowed is newer than the newest one. Nobody can use the program any "
                              "more. That includes you, so you can't take it back here."));
}

TEST_F(VersionManagementTest, KeepsOneVersionForEachChannel)
{
    program.press("New version");
    // Written with a capital on purpose: it has to be recognised as the channel that exists.
    fill("channel", "Windows");
    fill("version_name", "1.2.0");
    program.press("Create");
    EXPECT_TRUE(program.shows("This channel has a version already. It changes like this:"));
    program.answer("Cancel");

    // The form was compared with the Windows version a moment ago. Nothing of that may get into
    // the new one, whose untouched code has to be 0.
    fill("channel", "web");
    program.press("Create");
    ASSERT_TRUE(program.shows("Change the version for everybody on Web?"));
    program.answer("Change");
    EXPECT_EQ(program.toast(), "The version is there");
    ASSERT_EQ(server.versions.versions.size(), 2);
    EXPECT_EQ(version()["version_name"], "1.0.0");
    const QJsonObject created = server.versions.versions.last();
    EXPECT_EQ(created["channel"], "web");
    EXPECT_EQ(created["version_code"], 0) << "and not that of the other channel";
}

TEST_F(VersionManagementTest, KnowsWhatBecameOfALostAnswer)
{
    // Arms the disturbance at the very moment a request with this method arrives. A disturbance
    // names a path but no method, so one set in advance could be used up by a reading request to
    // the same path. The callback copies both arguments because it runs long after this call has
    // ended, and a later call replaces it.
    const auto loseNext = [this](const QByteArray &method, const QString &path) {
        server.arrived = [=, this](const Request &request) {
            if (request.method == method)
                server.disturb(path, {.losesAnswer = true});
        };
    };
    // Gives the emptied field something to change: from 7 to 0. The page has to be refreshed to
    // know the 7.
    version()["version_code"] = 7;
    program.press("Refresh");
    program.press("Edit");
    fill("version_code", "");
    loseNext("PUT", "/api/version/manage/1");
    program.press("Save");
    EXPECT_TRUE(program.shows("0")) << "which it becomes";
    program.answer("Change");
    EXPECT_EQ(program.toast(), "The version is changed");
    EXPECT_EQ(version()["version_code"], 0);

    program.press("New version");
    fill("channel", "web");
    fill("version_name", "1.2.0");
    loseNext("POST", "/api/version/manage");
    program.press("Create");
    program.answer("Change");
    EXPECT_EQ(program.toast(), "The version is there");
}

TEST_F(VersionManagementTest, TellsThatAColleagueHasMadeTheSame)
{
    program.press("New version");
    fill("channel", "web");
    fill("version_name", "1.2.0");
    fill("version_code", "12");
    // The colleague's version appears when the request is already on its way. Put there earlier,
    // it would be noticed at "Create", as in the test of the channels. Her code is 11 and not 12,
    // so the program can tell that this isn't its own version.
    server.arrived = [this](const Request &request) {
        if (request.method == "POST" && request.path == "/api/version/manage")
            server.versions.versions +=
                {{"id", 7}, {"channel", "web"}, {"version_name", "1.2.0"}, {"version_code", 11}};
    };
    program.press("Create");
    program.answer("Change"); // which the server refuses
    ASSERT_TRUE(program.hides("Change the version for everybody on Web?"));
    program.press("Create");
    EXPECT_TRUE(program.shows("This channel has a version already. It changes like this:"));
    program.answer("Change");
    EXPECT_EQ(program.toast(), "The version is changed");
}

TEST_F(VersionManagementTest, DeletesAfterAQuestion)
{
    program.press("Delete");
    ASSERT_TRUE(program.shows("People on Windows won't hear of updates any more."));
    program.answer("Cancel");
    // Leaves time for a request that "Cancel" mustn't send.
    QTest::qWait(100);
    EXPECT_EQ(sent("DELETE"), 0);
    program.press("Delete");
    program.answer("Delete");
    EXPECT_TRUE(program.shows("No versions yet"));
    EXPECT_TRUE(server.versions.versions.isEmpty());
}
