#include "support/Warnings.h"
#include "system/EndProcess.h"

#include "components/toolkit/Toolkit.h"

#include <gtest/gtest.h>

int main(int argc, char **argv)
{
    testing::InitGoogleTest(&argc, argv);
    int result = 0;
    {
        const Toolkit toolkit(argc, argv);
        failOnWarnings();
        result = RUN_ALL_TESTS();
    }
    endProcess(result);
}
