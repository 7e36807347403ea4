/*
 * Checks that a logged failure consists of the caller's prefix and a text key, so that paths and
 * titles stay out of the log.
 */
#include "core/tasks/Logged.h"

#include <gtest/gtest.h>

TEST(Logged, RepeatsNoWordsOfAnybody)
{
    static QStringList lines;
    const QtMessageHandler usual =
        qInstallMessageHandler([](QtMsgType, const QMessageLogContext &, const QString &line) { lines += line; });
    logFailure("a:", Failure("/home/mei/Diary.pxa cannot be read", "fileOpenError", {{"name", "Diary"}}));
    logFailure("b:", Failure("ApiException(-1)", "The title “Diary” is taken"));
    qInstallMessageHandler(usual);
    EXPECT_EQ(lines, QStringList({"a: fileOpenError", "b: apiUnknownError"}));
}
