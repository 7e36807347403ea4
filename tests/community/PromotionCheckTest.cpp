#include "community/artworks/PromotionCheck.h"
#include "community/CommunityProgram.h"
#include "core/settings/Preferences.h"

TEST(PromotionCheck, AsksBeforeCreditsAreSpent)
{
    StandInServer server;
    Account &user = server.accounts.add("mei", "secret");
    CommunityProgram program(server, user);
    std::optional<bool> mayOpen;
    const auto check = [&]() -> QCoro::Task<> { mayOpen = co_await program.shared<PromotionCheck>().mayOpen(7); };
    const auto answers = [&](bool expected) {
        // A timeout yields false before the empty optional is read. The exchange clears it, so the
        // next round cannot pick up an old answer.
        return QTest::qWaitFor([&] { return mayOpen.has_value(); }) && *std::exchange(mayOpen, {}) == expected;
    };

    user.ledger = {{2}};
    QCoro::Task<> first = check();
    EXPECT_TRUE(program.shows("The AI needs 2 credits to write about your artwork. You have 2."));
    program.answer("Start for 2 credits");
    EXPECT_TRUE(answers(true));

    user.ledger = {{1}}; // spent elsewhere
    QCoro::Task<> second = check();
    program.answer("Earn credits");
    EXPECT_TRUE(answers(false));
    EXPECT_TRUE(program.comesTo("/profile/credits"));

    // The 7 in the key is the id passed to mayOpen. One credit is still too few, yet no dialog
    // needs an answer.
    program.shared<Preferences>().store("promo_ai_copy_7", "{}");
    QCoro::Task<> third = check();
    EXPECT_TRUE(answers(true)) << "its texts are there already";
}
