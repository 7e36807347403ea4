/*
 * Checks planChange, which turns an action, a canvas size and a selection into the rectangle to
 * send and the region to change. One test compares accepted plans as a whole, the other reads the
 * text key of the Failure that a refused one throws.
 */
#include "editor/ai/CanvasChange.h"
#include "core/failure/Failure.h"

#include <gtest/gtest.h>

TEST(CanvasChange, SendsWhatTheAiCanWorkOn)
{
    const QRect none;
    const struct {
        const char *action;
        QSize canvas;
        QRect selection;
        // May reach beyond the canvas: 20 by 20 is sent as 32 by 32, and a width of 33 as 34. On a
        // large canvas, inpaint adds 8 cells on each side of the selection: 100 - 8 = 92 and 40 +
        // 2 * 8 = 56.
        QRect sent;
        QRect region;
    } cases[] = {
        {"correct", {20, 20}, none, {0, 0, 32, 32}, {0, 0, 20, 20}},
        {"edit", {33, 64}, none, {0, 0, 34, 64}, {0, 0, 33, 64}},
        {"remove_background", {300, 300}, none, {0, 0, 300, 300}, {0, 0, 300, 300}},
        {"inpaint", {100, 100}, {5, 6, 10, 12}, {0, 0, 100, 100}, {5, 6, 10, 12}},
        {"inpaint", {300, 300}, {100, 100, 40, 30}, {92, 92, 56, 46}, {100, 100, 40, 30}},
        {"inpaint", {300, 300}, {0, 290, 4, 10}, {0, 268, 32, 32}, {0, 290, 4, 10}},
        {"inpaint", {300, 300}, {40, 50, 250, 250}, {37, 44, 256, 256}, {40, 50, 250, 250}},
    };
    for (const auto &wanted : cases) {
        const CanvasChange change = planChange(wanted.action, wanted.canvas, wanted.selection);
        EXPECT_EQ(change, (CanvasChange{wanted.sent, wanted.region})) << wanted.action << wanted.canvas.width();
        // The cut is counted from the corner of what is sent, not from that of the canvas.
        EXPECT_TRUE(QRect({}, change.sent.size()).contains(change.cut()));
    }
}

TEST(CanvasChange, TellsWhyItCannotBe)
{
    const auto refusal = [](const QString &action, QSize canvas, const QRect &selection = {}) {
        try {
            planChange(action, canvas, selection);
            // A plan that succeeds gives an empty text, which equals none of the keys below.
            return std::string();
        } catch (const Failure &failure) {
            return partsOfTextKey(failure.textKey()).key.toStdString();
        }
    };
    EXPECT_EQ(refusal("correct", {15, 40}), "voziruroCanvasTooSmall");
    EXPECT_EQ(refusal("edit", {300, 300}), "voziruroErrEditMaxCanvas");
    EXPECT_EQ(refusal("edit", {600, 100}), "voziruroErrEditTooLarge");
    EXPECT_EQ(refusal("correct", {600, 600}), "voziruroErrEditTooLarge");
    EXPECT_EQ(refusal("inpaint", {300, 300}, {0, 0, 257, 10}), "voziruroErrInpaintTooLarge");
    EXPECT_EQ(refusal("inpaint", {4000, 20}, {0, 0, 10, 10}), "voziruroErrInpaintOutOfRange");
}
