/*
 * Checks that a display name loses line breaks, direction marks and outer spaces, or gives way to
 * the username.
 */
#include "api/people/UserSummary.h"

#include <gtest/gtest.h>

TEST(UserSummary, HasANameThatFitsBetweenOtherWords)
{
    EXPECT_EQ((UserSummary{.username = "mei", .nickname = " Mei\n\n\u202Egnp.exe "}.displayName()), "Mei gnp.exe");
    EXPECT_EQ((UserSummary{.username = "mei", .nickname = "\u202E \n"}.displayName()), "mei") << "nothing is left";
}
