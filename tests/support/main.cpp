/*
 * Runs the tests in a Qt application, whose font resolution must be set before it is created.
 */
#include "support/Warnings.h"

#include "components/labels/Fonts.h"

#include <QGuiApplication>
#include <gtest/gtest.h>

int main(int argc, char **argv)
{
    testing::InitGoogleTest(&argc, argv);
    qputenv("QT_FONT_DPI", "96");
    QGuiApplication toolkit(argc, argv);
    prepareFonts();
    failOnWarnings();
    return RUN_ALL_TESTS();
}
