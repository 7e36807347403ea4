/*
 * Shows the page of recent sign-ins with two users, then with an answer that lacks a total and a
 * name.
 */
#include "community/CommunityProgram.h"

TEST(RecentLogins, TellsWhereSomebodyIs)
{
    StandInServer server;
    server.accounts.add("ana", "secret").logins = {{QDateTime::currentDateTimeUtc(), "Android", "1.0.4"}};
    CommunityProgram program(server, server.administrators.add("operator", "secret"));
    program.open("/administration/logins");
    // Ana's one login was set above; the other user is the operator, who is signed in to the
    // program.
    ASSERT_TRUE(program.shows("2 users have signed in · Page 1 of 1"));
    EXPECT_TRUE(program.shows("ANDROID"));
    EXPECT_TRUE(program.shows("v1.0.4"));
    EXPECT_EQ(program.words().count("127.0.0.1"), 2) << "without the servers on the way";

    // Without a total, the page counts the entries it got, here one.
    server.disturb("/api/user/manage/recent-logins", {.change = [](QJsonObject &answer) {
                       answer = {{"list", QJsonArray{QJsonObject{{"username", ""}}}}};
                   }});
    program.press("Refresh");
    EXPECT_TRUE(program.shows("1 user has signed in · Page 1 of 1")) << "though the server has not counted";
    EXPECT_TRUE(program.shows("No name"));
    EXPECT_TRUE(program.shows("No user name"));
}
