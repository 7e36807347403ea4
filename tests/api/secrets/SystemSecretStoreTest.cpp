#include "api/secrets/SystemSecretStore.h"
#include "support/Await.h"
#include "support/Warnings.h"

#include <QElapsedTimer>
#include <QFileInfo>
#include <QTemporaryDir>
#include <QThread>
#include <gtest/gtest.h>

#ifdef Q_OS_LINUX
// Only where the key store is behind an address that can lead nowhere: no test may touch the real one.
TEST(SystemSecretStore, KeepsSecretsInAFileOnASystemWithoutOne)
{
    qputenv("DBUS_SESSION_BUS_ADDRESS", "unix:path=/nowhere");
    const ExpectedWarning warning("[Session] The system keeps no secrets");
    const QTemporaryDir folder;
    const QString file = folder.filePath("profile/secrets.json");
    QElapsedTimer time;
    time.start();
    EXPECT_TRUE(await(SystemSecretStore(file).write("test", "secret")));
    EXPECT_EQ(QFile::permissions(file) & ~(QFile::ReadUser | QFile::WriteUser), QFile::ReadOwner | QFile::WriteOwner);

    SystemSecretStore next(file);
    EXPECT_EQ(await(next.read("test")), "secret");
    await(next.remove("test"));
    EXPECT_EQ(await(next.read("test")), std::nullopt);
    EXPECT_LT(time.elapsed(), 500);

    // The answer arrives together with the end of the time for it, because the first view takes long.
    auto reading = next.read("another");
    QThread::msleep(1100);
    EXPECT_EQ(await(std::move(reading)), std::nullopt);
    QCoreApplication::processEvents();
}
#endif
