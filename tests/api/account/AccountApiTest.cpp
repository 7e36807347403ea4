/*
 * Checks that a typed address is trimmed and judged before a registration code is requested for
 * it.
 */
#include "api/ServerTest.h"

TEST_F(ServerTest, SendsCodesOnlyToWhatMayBeAnAddress)
{
    // What is typed, and the text key of the failure; an empty key means success.
    const std::pair<QString, QString> cases[] = {
        {" lin@beads.example\n", ""},
        {"  ", "authEmailRequired"},
        {"lin beads@x.example", "authEmailInvalid"},
        {"lin@beads", "authEmailInvalid"},
        {"lin@@beads.example", "authEmailInvalid"},
        {"mei@tessellane.example", "apiEmailRegistered"},
    };
    for (const auto &[typed, expected] : cases) {
        QString textKey;
        try {
            await(accounts.sendRegisterCode(typed));
        } catch (const Failure &failure) {
            textKey = failure.textKey();
        }
        EXPECT_EQ(textKey, expected) << typed.toStdString();
    }
    // Only the first and the last case reach the server; the four between them fail before
    // anything is sent.
    ASSERT_EQ(server.requests.size(), 2);
    EXPECT_EQ(server.requests[0].text("email"), "lin@beads.example");
}
