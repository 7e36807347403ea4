/*
 * Checks that the built-in deployment names a server and a support address, but no alternative
 * base URL.
 */
#include "core/settings/Deployment.h"

#include <gtest/gtest.h>

TEST(Deployment, IsBuiltIn)
{
    const Deployment deployment = builtInDeployment();
    EXPECT_FALSE(deployment.serverHost.isEmpty());
    EXPECT_FALSE(deployment.supportEmail.isEmpty());
    EXPECT_EQ(deployment.alternativeBaseUrl, std::nullopt);
}
