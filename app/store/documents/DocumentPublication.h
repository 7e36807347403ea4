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

    /// Two computers may know of different ones, or one of them more. Nobody has to choose: "known" is what both knew
    /// last, if there is such a thing.
    DocumentPublication mergedWith(const DocumentPublication &other,
                                   const std::optional<DocumentPublication> &known) const
    {
        if (!other.isAny() || other == known)
            return *this;
        if (!isAny() || *this == known)
            return other;
        const auto order = [](const DocumentPublication &each) {
            return std::tuple(each.state != PublishState::local, each.artworkId, each.revision);
        };
        return order(other) > order(*this) ? other : *this;
    }
    /// For another drawing than the published one: else it would not seem to have changed since.
    DocumentPublication before(int documentRevision) const
    {
        DocumentPublication earlier = *this;
        if (revision >= documentRevision)
            earlier.revision = documentRevision - 1;
        return earlier;
    }
    /// Also one that is gone.
    bool isAny() const { return state != PublishState::local || artworkId; }

    bool operator==(const DocumentPublication &) const = default;
};
