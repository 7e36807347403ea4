#include "Warnings.h"

#include <QMutex>
#include <QMutexLocker>
#include <gtest/gtest.h>

namespace {

QtMessageHandler passOn = nullptr;
QMutex mutex;
QString expected;
bool expectedCame = false;

// The test machine has neither a desktop session nor a graphics card. When a window goes, Qt itself may stop its
// animations twice, or still be making rows of a list. Wine lacks a function of Windows, where Qt also tells of a
// folder that no lock can be in, and of a lock that went while it looked whose that is.
bool isNoFaultOfOurs(const QString &message)
{
    return message.contains("XDG_RUNTIME_DIR") || message.contains("propagateSizeHints")
        || message.contains("stopAnimationDriver: driver is not running")
        || message.contains("in the process of being created at engine destruction")
        || message.contains("EnableNonClientDpiScaling") || message.contains("unexpected locking error 3")
        || message.contains(".lock\"): device not open");
}

void handle(QtMsgType type, const QMessageLogContext &context, const QString &message)
{
    if (type == QtWarningMsg || type == QtCriticalMsg) {
        const QMutexLocker lock(&mutex);
        if (!expected.isEmpty() && message.contains(expected)) {
            expectedCame = true;
            return;
        }
        if (!isNoFaultOfOurs(message))
            ADD_FAILURE() << "unexpected warning: " << message.toStdString();
        return;
    }
    if (type == QtFatalMsg)
        passOn(type, context, message);
}

} // namespace

void failOnWarnings() { passOn = qInstallMessageHandler(handle); }

ExpectedWarning::ExpectedWarning(const QString &text)
{
    const QMutexLocker lock(&mutex);
    expected = text;
    expectedCame = false;
}

ExpectedWarning::~ExpectedWarning()
{
    const QMutexLocker lock(&mutex);
    EXPECT_TRUE(expectedCame) << "no warning came with: " << expected.toStdString();
    expected.clear();
}
