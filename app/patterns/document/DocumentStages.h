#pragma once

#include "core/record/Enumeration.h"

#include <optional>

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

// These take a PatternDocument or a DocumentSummary.

/// The id of the artwork that changes when the document is published. Without one, it becomes a new artwork: also after
/// its old one was deleted.
template <class Document> std::optional<qint64> artworkToUpdate(const Document &document)
{
    const bool isThere = document.publishState != PublishState::local && document.artworkId.value_or(0) > 0;
    return isThere ? document.artworkId : std::nullopt;
}

/// Whether the user may offer it to the community now, or what has changed of it.
template <class Document> bool canPublish(const Document &document)
{
    const bool isAllowed = document.sourceType != DocumentSourceType::library || document.allowRepost;
    return document.designStage == DesignStage::done && isAllowed && document.publishState != PublishState::reviewing
        && (document.publishState == PublishState::local || artworkToUpdate(document));
}

/// The text that offers to publish a document or what has changed of it; empty when the user may not.
template <class Document> QString publishingTextKey(const Document &document)
{
    if (!canPublish(document))
        return {};
    return artworkToUpdate(document) ? "updateTitle" : "publishTitle";
}

/// The text that names a stage.
QString workflowTextKey(DocumentWorkflowStage stage);
/// The text for a document, which may have changed since it was published.
QString workflowTextKey(DocumentWorkflowStage stage, int revision, std::optional<int> publishedRevision);
