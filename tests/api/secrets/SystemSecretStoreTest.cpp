#include "api/secrets/SystemSecretStore.h"
#include "support/Await.h"
#include "support/Warnings.h"

#include <QElapsedTimer>
#include <gtest/gtest.h>

#ifdef Q_OS_LINUX
// Only where the key store is behind an address that can lead nowhere: no test may touch the real one.
TEST(SystemSecretStore, GivesUpAtOnceOnASystemWithoutOne)
{
    qputenv("DBUS_SESSION_BUS_ADDRESS", "unix:path=/nowhere");
    const ExpectedWarning warning("[Session] The system keeps no secrets");
    QElapsedTimer time;
    time.start();
    SystemSecretStore store;
    EXPECT_FALSE(await(store.write("test", "secret")));
    EXPECT_EQ(await(store.read("test")), std::nullopt);
    EXPECT_LT(time.elapsed(), 500);
}
#endif
