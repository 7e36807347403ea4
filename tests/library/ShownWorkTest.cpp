/*
 * Runs two tables of cases, one for the wording of a work's age and one for whether its beads
 * count as other than the user's.
 */
#include "library/works/ShownWork.h"
#include "components/texts/LanguageController.h"
#include "library/works/WorkAge.h"
#include "support/TestView.h"

#include <gtest/gtest.h>

TEST(WorkAge, IsTheLargestWholeUnit)
{
    const TestView view("Item {}");
    const QDateTime now(QDate(2026, 3, 14), QTime(12, 0));
    // Units are rounded down, so 61 minutes are 1 h, and one second short of seven days is still 6
    // d. From seven days on the date is shown: 14 March less 7 days gives 3/7. A time in the
    // future counts as just now.
    const struct {
        qint64 seconds;
        const char *age;
    } cases[] = {
        {-90, "Just now"},
        {59, "Just now"},
        {60, "1 min ago"},
        {61 * 60, "1 h ago"},
        {7 * 24 * 3600 - 1, "6 d ago"},
        {7 * 24 * 3600, "3/7"},
    };
    auto &language = view.shared<LanguageController>();
    language.switchLanguage("en");
    for (const auto &[seconds, age] : cases)
        EXPECT_EQ(workAge(now.addSecs(-seconds), now, language), age) << seconds;
}

TEST(OtherBeads, AreThoseOfAnotherBrandOrOfNone)
{
    // A key with the skip prefix counts as other beads even if the user's own brand follows it. A
    // missing key does so for a local work, but not for one whose content is still in the cloud.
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
        EXPECT_EQ(hasOtherBeads(work, brand), areOthers) << what;
    }
}
