/*
 * Checks the rules that derive what a document shows and allows from its stored state. The first
 * test follows design and publication to a stage and on to the key of its text, the second asks
 * whether a document may be published and which artwork that would update.
 */
#include "patterns/document/PatternDocument.h"

#include <gtest/gtest.h>

TEST(DocumentWorkflowStage, FollowsFromDesignAndPublication)
{
    // The design stage decides only while the document is local. A document under review already
    // shows as published, even as a draft.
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

    // Revision 3 against a published 2 means unpublished changes. Without a published revision
    // there is nothing to compare, and a rejected document keeps its text whatever the numbers.
    EXPECT_EQ(workflowTextKey(DocumentWorkflowStage::published, 3, 2), "workflowStatusPublishedWithChanges");
    EXPECT_EQ(workflowTextKey(DocumentWorkflowStage::published, 3, 3), "workflowStatusPublished");
    EXPECT_EQ(workflowTextKey(DocumentWorkflowStage::published, 3, std::nullopt), "workflowStatusPublished");
    EXPECT_EQ(workflowTextKey(DocumentWorkflowStage::rejected, 3, 2), "workflowStatusRejected");
}

TEST(PatternDocument, IsPublishedOnlyWhenItMayBeAndOnce)
{
    using enum PublishState;
    // The defaults describe a finished, local, original document, which may be published as new.
    // Each case below names just what differs from that.
    const struct {
        DesignStage design = DesignStage::done;
        PublishState state = local;
        std::optional<qint64> artworkId = {};
        DocumentSourceType source = DocumentSourceType::original;
        bool allowRepost = true;
        bool canPublish = true;
        std::optional<qint64> toUpdate = {};
    } cases[] = {
        {},
        {.design = DesignStage::draft, .canPublish = false},
        {.state = reviewing, .artworkId = 7, .canPublish = false, .toUpdate = 7},
        {.state = published, .artworkId = 7, .toUpdate = 7},
        {.state = takenDown, .artworkId = 7, .toUpdate = 7},
        {.artworkId = 7}, // deleted in the community
        {.state = published, .canPublish = false}, // nobody knows where
        {.state = published, .artworkId = 0, .canPublish = false},
        {.source = DocumentSourceType::library},
        {.source = DocumentSourceType::library, .allowRepost = false, .canPublish = false},
        {.source = DocumentSourceType::backup, .allowRepost = false},
    };
    for (const auto &each : cases) {
        SCOPED_TRACE(&each - cases);
        PatternDocument document{.artworkId = each.artworkId, .designStage = each.design};
        document.publishState = each.state;
        document.sourceType = each.source;
        document.allowRepost = each.allowRepost;
        // The two answers are independent: under review, artwork 7 is still the one to update
        // although publishing is barred. A local document with an old artwork id may be published,
        // but as a new artwork.
        EXPECT_EQ(canPublish(document), each.canPublish);
        EXPECT_EQ(artworkToUpdate(document), each.toUpdate);
    }
}
