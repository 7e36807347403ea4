/*
 * Checks that deploymentFor() gives the built-in values for a folder without a deployment.json and
 * else lays the fields of that file over them.
 */
#include "core/settings/Deployment.h"

#include "support/Warnings.h"

#include <QFile>
#include <QTemporaryDir>
#include <gtest/gtest.h>

TEST(Deployment, IsBuiltIn)
{
    const Deployment deployment = deploymentFor(QDir("/nowhere"));
    EXPECT_FALSE(deployment.serverHost.isEmpty());
    EXPECT_FALSE(deployment.supportEmail.isEmpty());
    EXPECT_EQ(deployment.alternativeBaseUrl, std::nullopt);
}

TEST(Deployment, TakesChangesFromTheProfile)
{
    const QTemporaryDir profile;
    const auto deploymentWith = [&](const QByteArray &changes) {
        QFile file(profile.filePath("deployment.json"));
        EXPECT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(changes);
        // Closed first, so that the text is on disk when deploymentFor() reads it.
        file.close();
        return deploymentFor(QDir(profile.path()));
    };
    const Deployment builtIn = deploymentFor(QDir("/nowhere"));
    Deployment changed = builtIn;
    changed.alternativeBaseUrl = "http://localhost:80";
    EXPECT_EQ(deploymentWith(R"({"alternativeBaseUrl": "http://localhost:80"})"), changed);
    const ExpectedWarning warning("deployment.json");
    // A number is no supportEmail, and one wrong field discards the whole file, the good address
    // with it.
    EXPECT_EQ(deploymentWith(R"({"alternativeBaseUrl": "http://localhost:80", "supportEmail": 3})"), builtIn);
}
