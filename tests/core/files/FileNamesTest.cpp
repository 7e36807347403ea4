#include "core/files/FileNames.h"

#include <gtest/gtest.h>

TEST(FileNames, AreSplitAtTheLastDot)
{
    EXPECT_EQ(splitFileExtension("cat.v2.png", "pxa"), (SplitFileName{"cat.v2", "png"}));
    EXPECT_EQ(splitFileExtension("cat", "pxa"), (SplitFileName{"cat", "pxa"}));
    EXPECT_EQ(splitFileExtension("cat.", "pxa"), (SplitFileName{"cat", ""}));
}

TEST(FileNames, TellTheTypeOfAnImage)
{
    EXPECT_EQ(mimeTypeForExtension("JPG"), "image/jpeg");
    EXPECT_EQ(mimeTypeForExtension("tiff"), "application/octet-stream");
}
