/*
 * Checks which text key titles a credit transaction: the scene decides, and the type only where
 * the scene is empty.
 */
#include "people/credits/CreditTexts.h"

#include <gtest/gtest.h>

TEST(CreditTexts, NameWhatCausedATransaction)
{
    // A bare "task", without the colon and a name, is no known scene and gets the general key.
    const std::pair<const char *, const char *> cases[] = {
        {"task:daily_login", "creditSceneTask"},  {"task", "creditSceneOther"},
        {"invite_reward", "creditSceneInvite"},   {"creator_like", "creditSceneCreatorReward"},
        {"creator_use", "creditSceneCreatorUse"}, {"suggestion_ship", "creditSceneSuggestionReward"},
        {"", "creditTransactionGrant"},
    };
    for (const auto &[scene, key] : cases)
        EXPECT_EQ(CreditTexts::titleKey({.type = CreditTransactionType::refund, .scene = scene}), key) << scene;
    EXPECT_EQ(CreditTexts::titleKey({}), "creditTransactionConsume");
}
