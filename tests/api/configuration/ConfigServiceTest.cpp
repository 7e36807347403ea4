/*
 * Loads the public configuration from varied answers and checks the typed result, then checks that
 * a failed load leaves no value.
 */
#include "api/configuration/ConfigService.h"
#include "api/ServerTest.h"

using ConfigServiceTest = ServerTest;

TEST_F(ConfigServiceTest, TellsHowToSignInOrNothing)
{
    ConfigService service(client);
    LoadedValue &config = *service.publicConfig();
    // Missing entries keep their defaults, 2.7 is cut to 2, the text "1" counts as true and null
    // leaves a text empty.
    const std::pair<QJsonObject, PublicConfig> cases[] = {
        {{}, {}},
        {{{"registerEmailVerify", true}, {"nicknameChangeLimit", 2.7}},
         {.registerEmailVerify = true, .nicknameChangeLimit = 2}},
        {{{"wechatLoginEnabled", "1"}, {"wechatLoginAppId", {}}}, {.wechatLoginEnabled = true}},
    };
    for (const auto &[answer, expected] : cases) {
        server.startUpData.publicConfig = answer;
        // Drops the value of the previous case, so that no result can be left over from it.
        config.forget();
        await(config.load());
        EXPECT_EQ(config.value().value<PublicConfig>(), expected);
    }
    EXPECT_FALSE(server.requests.last().headers.contains("authorization"));

    server.disturb("/api/config/public", {.code = 500});
    config.forget();
    await(config.load());
    // No value differs from one full of defaults, which would claim to know how to sign in.
    EXPECT_FALSE(config.value().isValid());
    EXPECT_FALSE(config.failure().isEmpty());
}
