#include "support/Warnings.h"

#include <QGuiApplication>
#include <gtest/gtest.h>

int main(int argc, char **argv)
{
    testing::InitGoogleTest(&argc, argv);
    const QGuiApplication application(argc, argv);
    failOnWarnings();
    return RUN_ALL_TESTS();
}
