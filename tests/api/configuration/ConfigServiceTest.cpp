#include "api/configuration/ConfigService.h"
#include "api/ServerTest.h"

using ConfigServiceTest = ServerTest;

TEST_F(ConfigServiceTest, TellsHowToSignInOrNothing)
{
    ConfigService service(client);
    LoadedValue &config = *service.publicConfig();
    const std::pair<QJsonObject, std::optional<PublicConfig>> cases[] = {
        {{}, PublicConfig()},
        {{{"registerEmailVerify", true}, {"nicknameChangeLimit", 2.7}},
         PublicConfig{.registerEmailVerify = true, .nicknameChangeLimit = 2}},
        {{{"wechatLoginEnabled", true}, {"wechatLoginAppId", {}}}, PublicConfig{.wechatLoginEnabled = true}},
        {{{"registerEmailVerify", "true"}}, std::nullopt},
        {{{"nicknameChangeLimit", "3"}}, std::nullopt},
    };
    for (const auto &[answer, expected] : cases) {
        server.startUpData.publicConfig = answer;
        config.forget();
        await(config.load());
        EXPECT_EQ(config.value().isValid(), expected.has_value());
        EXPECT_EQ(config.value().value<PublicConfig>(), expected.value_or(PublicConfig()));
        EXPECT_EQ(config.failure().isEmpty(), expected.has_value());
    }
    EXPECT_FALSE(server.requests.last().headers.contains("authorization"));
}
