/*
 * Checks hasOtherBeads() case by case: a local document counts as having other beads when its
 * brand key differs from the user's brand or is missing.
 */
#include "beads/adaptation/OtherBeads.h"

#include "store/documents/DocumentSummary.h"

#include <gtest/gtest.h>

TEST(OtherBeads, AreThoseOfAnotherBrandOrOfNone)
{
    const struct {
        const char *what;
        std::optional<QString> key;
        QString docType;
        QString brand;
        bool areOthers;
    } cases[] = {
        {"the brand of the user", "mard", "local", "mard", false},
        {"another brand", "coco", "local", "mard", true},
        {"no brand", {}, "local", "mard", true},
        {"left as it was", "__skip__mard", "local", "mard", true},
        {"while the user has no brand", "coco", "local", "", false},
        {"what has not come yet", {}, "cloud", "mard", false},
    };
    for (const auto &[what, key, docType, brand, areOthers] : cases) {
        DocumentSummary work;
        work.beadBrandKey = key;
        work.docType = docType;
        // The prefixed key counts as another brand even though it ends in the user's own. An empty
        // user brand and a cloud document both give false.
        EXPECT_EQ(hasOtherBeads(work, brand), areOthers) << what;
    }
}
