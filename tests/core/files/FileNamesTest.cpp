/*
 * Pins how file names are split, matched to a MIME type and made fit for Windows.
 */
#include "core/files/FileNames.h"

#include <gtest/gtest.h>

TEST(FileNames, AreSplitAtTheLastDot)
{
    EXPECT_EQ(splitFileExtension("cat.v2.png", "pxa"), (SplitFileName{"cat.v2", "png"}));
    EXPECT_EQ(splitFileExtension("cat", "pxa"), (SplitFileName{"cat", "pxa"}));
    // A trailing dot counts as an extension that is empty, so the default "pxa" does not step in.
    EXPECT_EQ(splitFileExtension("cat.", "pxa"), (SplitFileName{"cat", ""}));
}

TEST(FileNames, TellTheTypeOfAnImage)
{
    EXPECT_EQ(mimeTypeForExtension("JPG"), "image/jpeg");
    EXPECT_EQ(mimeTypeForExtension("tiff"), "application/octet-stream");
}

TEST(FileNames, AreSafeOnWindows)
{
    // Windows reserves device names whatever their case or extension, so the underscore goes
    // before the first dot: NUL.v2.pxa becomes NUL_.v2.pxa.
    const std::pair<QString, QString> names[] = {
        {"1/2: a?.png", "1_2_ a_.png"}, {"Rose. ", "Rose_"},        {"con", "con_"},
        {"NUL.v2.pxa", "NUL_.v2.pxa"},  {"COM1 .txt", "COM1_.txt"}, {"LPT²", "LPT²_"},
        {"Conny.png", "Conny.png"},     {"COM10.png", "COM10.png"}, {"小猫.png", "小猫.png"},
    };
    for (const auto &[name, safe] : names)
        EXPECT_EQ(safeFileName(name), safe);
}
