#pragma once

#include "core/record/Enumeration.h"

/// Whether the design still changes.
ENUMERATION(DesignStage, draft, done)

/// How far the pattern is built with beads.
ENUMERATION(CraftStage, none, todo, doing, done)

/// What the community sees of the document.
ENUMERATION(PublishState, local, reviewing, published, rejected, takenDown)

/// Where the document came from.
ENUMERATION(DocumentSourceType, original, library, import_, backup, motifAtlas)

/// Where the document stands on its way to the community. It follows from the design and what is published.
ENUMERATION(DocumentWorkflowStage, draft, finalized, published, rejected, takenDown)

DocumentWorkflowStage workflowStageOf(PublishState state, DesignStage design);

/// The text that names a stage.
QString workflowTextKey(DocumentWorkflowStage stage);
/// The text for a document, which may have changed since it was published.
QString workflowTextKey(DocumentWorkflowStage stage, int revision, std::optional<int> publishedRevision);
