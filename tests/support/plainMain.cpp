#include "support/Warnings.h"
#include "system/EndProcess.h"

#include <QGuiApplication>
#include <gtest/gtest.h>

int main(int argc, char **argv)
{
    testing::InitGoogleTest(&argc, argv);
    const QGuiApplication application(argc, argv);
    failOnWarnings();
    endProcess(RUN_ALL_TESTS()); // like the program, while there still is a toolkit for what it has yet to delete
}
