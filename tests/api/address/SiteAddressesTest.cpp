/*
 * Checks which addresses follow from a deployment's host, and what an alternative base address
 * replaces.
 */
#include "api/address/SiteAddresses.h"

#include <gtest/gtest.h>

TEST(SiteAddresses, LeadToTheServerAndThePagesOfItsSite)
{
    Deployment deployment;
    deployment.serverHost = "beads.example";
    EXPECT_EQ(apiBaseUrl(deployment), "https://api.beads.example");
    EXPECT_EQ(sitePageUrl(deployment, OfficialLinkType::terms, "zh"), "https://beads.example/zh/terms.html");
    EXPECT_EQ(sitePageUrl(deployment, OfficialLinkType::website, "en"), "https://beads.example/en");
    // Without a language its segment is left out, with no double slash.
    EXPECT_EQ(sitePageUrl(deployment, OfficialLinkType::tutorials, ""), "https://beads.example/tutorial/index.html");

    // Takes the place of the scheme, the "api." host and the site's own address alike.
    deployment.alternativeBaseUrl = "http://localhost:8080";
    EXPECT_EQ(apiBaseUrl(deployment), "http://localhost:8080");
    EXPECT_EQ(sitePageUrl(deployment, OfficialLinkType::website, ""), "http://localhost:8080");
}
