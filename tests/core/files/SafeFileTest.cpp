/*
 * Checks that file operations are tried again for a moment, and that on Windows a file held open
 * elsewhere is either written after a short wait or reported as in use with its old content
 * intact.
 */
#include "core/files/SafeFile.h"
#include "core/failure/Failure.h"

#include <QTemporaryDir>
#include <QThread>
#include <gtest/gtest.h>
#include <thread>

TEST(SafeFile, InsistsForAMoment)
{
    int attempts = 0;
    EXPECT_TRUE(insist([&] { return ++attempts == 3; }));
    EXPECT_EQ(attempts, 3);
    EXPECT_FALSE(insist([] { return false; }));
}

#ifdef Q_OS_WIN // elsewhere a file that somebody reads can be replaced
TEST(SafeFile, TellsThatAnotherProgramHoldsTheFile)
{
    const QTemporaryDir folder;
    const QString path = folder.filePath("Rose.pxa");
    ASSERT_TRUE(replaceFile(path, "old"));
    const auto textOfFailure = [&] {
        try {
            writeFile(path, [](QIODevice &file) { return file.write("new") == 3; });
            return QString();
        } catch (const Failure &failure) {
            return failure.textKey();
        }
    };
    QFile holder(path);
    ASSERT_TRUE(holder.open(QFile::ReadOnly));
    EXPECT_EQ(textOfFailure(), "fileInUse");
    EXPECT_EQ(readFile(path), "old");

    // The holder lets go after 150 ms, while the write is still being tried. The thread must be
    // joined before it is destroyed, or the process would be terminated.
    std::thread end([&] {
        QThread::msleep(150);
        holder.close();
    });
    EXPECT_EQ(textOfFailure(), "");
    EXPECT_EQ(readFile(path), "new");
    end.join();
}
#endif
