#pragma once

#include <QCoreApplication>
#include <QProcess>
#include <QRandomGenerator>
#include <gtest/gtest.h>

/// The profile in which this process is to work without end until somebody kills it; empty for the test itself.
inline QString profileToWorkIn() { return qEnvironmentVariable("PROFILE_TO_WORK_IN"); }

/// Runs a test of this program in a process of its own, which finds a profile to work in, and kills it soon after the
/// first "done" that it prints. Tells how many there were.
inline int killAtWork(const QString &test, const QString &profile)
{
    auto surroundings = QProcessEnvironment::systemEnvironment();
    surroundings.insert("PROFILE_TO_WORK_IN", profile);
    QProcess process;
    process.setProcessEnvironment(surroundings);
    process.start(QCoreApplication::applicationFilePath(), {"--gtest_filter=" + test});
    QByteArray output;
    while (!output.contains("done")) {
        if (!process.waitForReadyRead()) {
            ADD_FAILURE() << process.readAllStandardError().toStdString();
            return 0;
        }
        output += process.readAll();
    }
    process.waitForFinished(QRandomGenerator::global()->bounded(40));
    process.kill();
    EXPECT_TRUE(process.waitForFinished());
    return int((output + process.readAll()).count("done"));
}

/// What such a process prints after each piece of work.
inline void tellDone()
{
    std::puts("done");
    std::fflush(stdout);
}
