/*
 * Checks the borders between the states: a quantity equal to its threshold is low, one above it is
 * ok, and zero or less is out, so -3 with threshold 9 isn't low.
 */
#include "warehouse/grid/BeadStatus.h"

#include <gtest/gtest.h>

TEST(BeadStatus, TellsWhetherThereAreEnough)
{
    const struct {
        int quantity, warnThreshold;
        BeadStatus status;
    } cases[] = {
        {5, 5, BeadStatus::low}, {5, 4, BeadStatus::ok},   {1, 0, BeadStatus::ok},
        {0, 0, BeadStatus::out}, {-3, 9, BeadStatus::out},
    };
    for (const auto &[quantity, warnThreshold, status] : cases) {
        BeadItem bead;
        bead.quantity = quantity;
        bead.warnThreshold = warnThreshold;
        EXPECT_EQ(beadStatus(bead), status) << quantity << ' ' << warnThreshold;
    }
}
