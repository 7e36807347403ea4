/*
 * Pins the hash of a small picture to a stored value and checks that it follows the cells as they
 * are seen, not the way they are stored.
 */
#include "patterns/publishing/PictureHash.h"

#include <gtest/gtest.h>

TEST(PictureHash, StaysTheSameForWhatLooksTheSame)
{
    PatternDocument document{.id = "cat", .name = "Cat", .width = 2, .height = 2, .colors = {{"A1", "#FF0000"}}};
    document.frames = {{.id = "frame", .layers = {{.id = "layer", .offsetX = 1}}}};
    document.frames[0].layers[0].pixels.set(0, 1, "A1");
    const std::string stored = "4a818f282dba9388039e41e6b226890ab70cb4ea23d4feb41fda8f92ab113308";
    EXPECT_EQ(pictureHash(document).toStdString(), stored) << "all published patterns would seem to have changed";

    PatternLayer &layer = document.frames[0].layers[0];
    layer.offsetX = 0;
    EXPECT_NE(pictureHash(document).toStdString(), stored);
    // Offset 1 and cell (0, 1) showed red at (1, 1), so the same red written there by its value
    // has to hash alike.
    layer.pixels = {};
    layer.pixels.set(1, 1, "#FF0000");
    EXPECT_EQ(pictureHash(document).toStdString(), stored);
}
