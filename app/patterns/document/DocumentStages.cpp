/*
 * Settles which stage a document shows and which text key names it. The publish state decides
 * first, and the design stage counts only while the document is local. A document under review
 * shows as published, as there is no separate stage for it.
 */
#include "DocumentStages.h"

DocumentWorkflowStage workflowStageOf(PublishState state, DesignStage design)
{
    switch (state) {
    case PublishState::takenDown:
        return DocumentWorkflowStage::takenDown;
    case PublishState::rejected:
        return DocumentWorkflowStage::rejected;
    case PublishState::reviewing:
    case PublishState::published:
        return DocumentWorkflowStage::published;
    case PublishState::local:
        break;
    }
    return design == DesignStage::draft ? DocumentWorkflowStage::draft : DocumentWorkflowStage::finalized;
}

QString workflowTextKey(DocumentWorkflowStage stage)
{
    switch (stage) {
    case DocumentWorkflowStage::finalized:
        return "workflowStatusFinalized";
    case DocumentWorkflowStage::published:
        return "workflowStatusPublished";
    case DocumentWorkflowStage::rejected:
        return "workflowStatusRejected";
    case DocumentWorkflowStage::takenDown:
        return "workflowStatusTakenDown";
    case DocumentWorkflowStage::draft:
        break;
    }
    return "workflowStatusDraft";
}

QString workflowTextKey(DocumentWorkflowStage stage, int revision, std::optional<int> publishedRevision)
{
    // Without a published revision the current one stands in, so no changes are claimed: revision
    // 5 published at 3 gives the key with changes, revision 5 with none gives the plain one.
    const bool hasChanges =
        stage == DocumentWorkflowStage::published && publishedRevision.value_or(revision) < revision;
    return hasChanges ? "workflowStatusPublishedWithChanges" : workflowTextKey(stage);
}
