#include "support/Warnings.h"

#include "components/toolkit/Toolkit.h"

#include <gtest/gtest.h>

int main(int argc, char **argv)
{
    testing::InitGoogleTest(&argc, argv);
    const Toolkit toolkit(argc, argv);
    failOnWarnings();
    return RUN_ALL_TESTS();
}
