/*
 * Checks the names derived from enumeration values: private_ loses its underscore, takenDown
 * becomes taken_down, and unknown names give no value.
 */
#include "core/record/Enumeration.h"

#include <gtest/gtest.h>

ENUMERATION(Visibility, hidden, private_, takenDown)

TEST(Enumeration, KnowsItsValuesByName)
{
    EXPECT_EQ(nameOf(Visibility::private_), "private");
    EXPECT_EQ(valueNamed<Visibility>("private"), Visibility::private_);
    EXPECT_EQ(valueNamed<Visibility>("taken_down"), Visibility::takenDown);
    EXPECT_EQ(valueNamed<Visibility>("unheard"), std::nullopt);
}
