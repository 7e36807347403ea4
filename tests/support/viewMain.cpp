#include "support/Warnings.h"
#include "system/EndProcess.h"

#include "components/toolkit/Toolkit.h"

#include <QCursor>
#include <QGuiApplication>
#include <QStyleHints>
#include <gtest/gtest.h>

int main(int argc, char **argv)
{
    testing::InitGoogleTest(&argc, argv);
    const Toolkit toolkit(argc, argv);
    failOnWarnings();
    QGuiApplication::styleHints()->setKeyboardInputInterval(0); // the tests know what they press as soon as it is there
    QCursor::setPos(0, 0); // a real pointer in the middle of the screen would lie on the windows
    endProcess(RUN_ALL_TESTS()); // like the program, while there still is a toolkit for what it has yet to delete
}
