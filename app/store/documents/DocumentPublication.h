#pragma once

#include "patterns/document/PatternDocument.h"

/// What a document knows of its artwork in the community. Publishing changes it, but never drawing.
struct DocumentPublication {
    PublishState state = PublishState::local;
    std::optional<qint64> artworkId;
    std::optional<int> revision;

    /// Takes a PatternDocument or a DocumentSummary.
    template <class Document> static DocumentPublication of(const Document &document)
    {
        return {document.publishState, document.artworkId, document.publishedRevision};
    }
    void applyTo(PatternDocument &document) const
    {
        document.publishState = state;
        document.artworkId = artworkId;
        document.publishedRevision = revision;
    }

    bool operator==(const DocumentPublication &) const = default;
};
