/*
 * Checks that neither a file that cannot be parsed nor a full disk costs a secret that was there
 * before. Each test works in its own temporary folder, so no test sees the file of another.
 */
#include "api/secrets/FileSecretStore.h"
#include "support/Await.h"
#include "support/FullDisk.h"

#include <QFile>
#include <QTemporaryDir>
#include <gtest/gtest.h>

class FileSecretStoreTest : public testing::Test {
protected:
    QTemporaryDir folder;
    const QString file = folder.filePath("secrets.json");
    FileSecretStore store{file};
};

TEST_F(FileSecretStoreTest, KeepsACopyOfADamagedFile)
{
    // The object is never closed, so nothing can be read from it. The write below replaces the
    // file and must first set these bytes aside.
    const QByteArray damaged = R"({"guest": "the only key", )";
    QFile written(file);
    ASSERT_TRUE(written.open(QIODevice::WriteOnly));
    written.write(damaged);
    written.close();
    EXPECT_EQ(await(store.read("guest")), std::nullopt);
    EXPECT_TRUE(await(store.write("token", "new")));
    EXPECT_EQ(await(store.read("token")), "new");

    QFile copy(file + ".damaged");
    ASSERT_TRUE(copy.open(QIODevice::ReadOnly));
    EXPECT_EQ(copy.readAll(), damaged);
}

#ifdef Q_OS_LINUX
TEST_F(FileSecretStoreTest, TellsThatTheDiskIsFullAndLosesNothing)
{
    ASSERT_TRUE(await(store.write("guest", "the only key")));
    {
        const FullDisk full(1000);
        EXPECT_FALSE(await(store.write("token", QString(2000, 't'))));
    }
    EXPECT_EQ(await(store.read("guest")), "the only key");
}
#endif
