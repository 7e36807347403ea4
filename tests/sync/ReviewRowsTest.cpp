/*
 * Checks that the rows of a sync review are cut short when several sections share the list.
 */
#include "sync/review/ReviewRows.h"

#include <gtest/gtest.h>

TEST(ReviewRows, ShowAFewOfManyBesideOtherSections)
{
    SyncComparison comparison;
    comparison.localDeletions += LocalDeletion();
    for (int i = 0; i < 45; ++i)
        comparison.cloudNew += CloudCatalogEntry{.syncId = QString::number(i)};
    const QList<ReviewRow> all = reviewRows(comparison, {}, ReviewSection::all);
    // One deletion with its section's extra row makes 2. The 45 cloud entries give an extra row,
    // fewRows rows and the one that counts them.
    ASSERT_EQ(all.size(), 2 + 1 + fewRows + 1);
    EXPECT_EQ(all.last().kind, ReviewKind::more);
    EXPECT_EQ(all.last().count, 45);
    EXPECT_EQ(reviewRows(comparison, {}, ReviewSection::cloud).size(), 1 + 45);
    EXPECT_EQ(shownSection(comparison, ReviewSection::conflict), ReviewSection::all) << "there is none";
}
