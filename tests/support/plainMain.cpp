#include "support/Warnings.h"
#include "system/EndProcess.h"

#include <QGuiApplication>
#include <gtest/gtest.h>

int main(int argc, char **argv)
{
    testing::InitGoogleTest(&argc, argv);
    int result = 0;
    {
        const QGuiApplication application(argc, argv);
        failOnWarnings();
        result = RUN_ALL_TESTS();
    }
    endProcess(result);
}
