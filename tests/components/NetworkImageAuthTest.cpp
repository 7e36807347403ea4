/*
 * Checks that the headers for pictures carry the session's token once someone has signed in, and
 * how picture paths become full addresses.
 */
#include "components/pictures/NetworkImageAuth.h"
#include "api/ServerTest.h"

class NetworkImageAuthTest : public ServerTest { };

TEST_F(NetworkImageAuthTest, TellsTheServerWhoAsksAndWhereItsPicturesLie)
{
    const NetworkImageAuth auth(session, "https://api.example");
    EXPECT_TRUE(auth.mediaHeaders().isEmpty());
    signIn();
    EXPECT_EQ(auth.mediaHeaders(), (QMap<QString, QString>{{"Authorization", "Bearer " + session.accessToken()}}));

    const std::pair<QString, QString> cases[] = {
        {"", ""},
        {"/media/1.png", "https://api.example/media/1.png"},
        {"http://other.example/1.png", "http://other.example/1.png"},
        {"HTTPS://other.example/1.png", "https://api.exampleHTTPS://other.example/1.png"},
    };
    for (const auto &[path, address] : cases)
        EXPECT_EQ(auth.resolveMediaUrl(path), address);
}
