/*
 * Takes the report dialog through a cancelled discard, a lost connection and a successful retry,
 * then through reasons that the server supplies. The dialog's task finishes only after a report
 * has been accepted, so it is awaited at the end of each round.
 */
#include "community/CommunityProgram.h"
#include "components/layers/Layers.h"

TEST(ReportDialog, SendsWhatIsWrongAndStaysWhenThatFails)
{
    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    CommunityProgram program(server, mei);
    const auto ask = [&] {
        return program.shared<Layers>().ask("Tessellane.Community/ReportDialog",
                                            {{"targetType", "tip"}, {"targetId", 5}});
    };
    auto usual = ask();
    ASSERT_TRUE(program.shows("Report this tip"));
    program.answer("Personal attack");
    program.write("Is there more that we should know?", "Rude");
    program.answer("Cancel");
    ASSERT_TRUE(program.shows("Discard what you've written?"));
    // This answers the discard question, not the dialog, which keeps the chosen reason and the
    // text.
    program.answer("Cancel");
    server.disturb("/api/report", {.disconnects = true});
    program.answer("Report");
    EXPECT_NE(program.toast(), "Thank you, we'll look at it.");
    program.answer("Report");
    EXPECT_TRUE(await(std::move(usual)).toBool());
    // The failed attempt has left no report behind.
    ASSERT_EQ(server.reports.reports.size(), 1);
    EXPECT_EQ(server.reports.reports.last().sent,
              QJsonObject({{"target_type", 6}, {"target_id", 5}, {"reason_type", 2}, {"reason_detail", "Rude"}}));

    // The label is shown trimmed, and a reason without one shows its value. With nothing picked,
    // the first reason, 7, is sent.
    server.reports.reasons = {QJsonObject{{"value", 7}, {"label", " Too many cats "}}, QJsonObject{{"value", 8}}};
    auto own = ask();
    EXPECT_TRUE(program.shows("Too many cats"));
    EXPECT_TRUE(program.shows("8"));
    program.answer("Report");
    EXPECT_TRUE(await(std::move(own)).toBool());
    EXPECT_EQ(server.reports.reports.last().sent["reason_type"], 7);
}
