/*
 * Handles reports on the administration page: rejecting one with a reason, running into a
 * colleague's change and finding a reported comment by its words. The fixture files three reports
 * on comments and a fourth on a work that doesn't exist, then opens the page, where #4 is the
 * first to be decided.
 */
#include "console/ConsoleTest.h"

using standin::Reports;

namespace {

class ReportReviewTest : public ConsoleTest {
protected:
    ReportReviewTest()
    {
        server.fillQueues(ana, 3); // each reports a comment
        server.reports.reports +=
            {ana.uuid(), {{"target_type", 1}, {"target_id", 9999}, {"reason_type", 4}, {"reason_detail", "Stolen"}}};
        program.open("/administration/reports");
        EXPECT_TRUE(program.shows("Artwork #9999")) << "its work is gone already";
    }
    // Reports are numbered from 1, so report 4 is at index 3.
    Reports::Report &report(int id) { return server.reports.reports[id - 1]; }
};

// Looks through all items below the view for one with exactly this text that lets the mouse select
// it; text that is merely shown doesn't count.
bool canCopy(const QString &text, const QQuickItem &view)
{
    return std::ranges::any_of(view.childItems(), [&](const QQuickItem *item) {
        return (item->property("text") == text && item->property("selectByMouse").toBool()) || canCopy(text, *item);
    });
}

} // namespace

TEST_F(ReportReviewTest, FollowsAReportToItsEnd)
{
    program.press("In progress"); // the part of that name
    EXPECT_TRUE(program.shows("No reports under “In progress”"));
    program.press("To do");
    ASSERT_TRUE(program.shows("Stolen"));
    EXPECT_TRUE(program.shows("Illegal content")) << "whoever reports it may write nothing more";

    program.press("Reject");
    // The blanks around the words are cut before they are stored.
    write("Why, if you like to say", " It is his own ");
    program.answer("Reject");
    EXPECT_EQ(program.toast(), "Report #4 is changed");
    EXPECT_TRUE(program.hides("Stolen"));
    EXPECT_EQ(report(4).status, Reports::rejected);
    EXPECT_EQ(report(4).result, "It is his own");

    // The page still shows #3 as it was, so the rejection has to be held back.
    server.ask(colleague, "POST", "/api/report/manage/3/process");
    program.press("Reject");
    program.answer("Reject");
    EXPECT_EQ(program.toast(), "This has just changed, so nothing was sent. Here it is as it is now.");
    EXPECT_EQ(report(3).status, Reports::processing);
}

TEST_F(ReportReviewTest, FindsAReportedComment)
{
    program.press("Comment");
    ASSERT_TRUE(program.hides("Stolen"));
    program.write("Words", "Report 2");
    QTest::keyClick(&program.window(), Qt::Key_Return);
    ASSERT_TRUE(program.hides("Report 3"));
    program.press("Details");
    const QString work = QString("Artwork #%1").arg(server.comments.comments[1].target.second);
    EXPECT_TRUE(QTest::qWaitFor([&] { return canCopy(work, *program.window().contentItem()); }))
        << "the comments can be searched for it";
    EXPECT_TRUE(canCopy("Comment 2", *program.window().contentItem()));
}
