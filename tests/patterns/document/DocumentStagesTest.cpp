#include "patterns/document/DocumentStages.h"

#include <gtest/gtest.h>

TEST(DocumentWorkflowStage, FollowsFromDesignAndPublication)
{
    const struct {
        PublishState state;
        DesignStage design;
        const char *textKey;
    } cases[] = {
        {PublishState::local, DesignStage::draft, "workflowStatusDraft"},
        {PublishState::local, DesignStage::done, "workflowStatusFinalized"},
        {PublishState::reviewing, DesignStage::draft, "workflowStatusPublished"},
        {PublishState::published, DesignStage::draft, "workflowStatusPublished"},
        {PublishState::rejected, DesignStage::done, "workflowStatusRejected"},
        {PublishState::takenDown, DesignStage::done, "workflowStatusTakenDown"},
    };
    for (const auto &[state, design, textKey] : cases)
        EXPECT_EQ(workflowTextKey(workflowStageOf(state, design)), textKey);

    EXPECT_EQ(workflowTextKey(DocumentWorkflowStage::published, 3, 2), "workflowStatusPublishedWithChanges");
    EXPECT_EQ(workflowTextKey(DocumentWorkflowStage::published, 3, 3), "workflowStatusPublished");
    EXPECT_EQ(workflowTextKey(DocumentWorkflowStage::published, 3, std::nullopt), "workflowStatusPublished");
    EXPECT_EQ(workflowTextKey(DocumentWorkflowStage::rejected, 3, 2), "workflowStatusRejected");
}
