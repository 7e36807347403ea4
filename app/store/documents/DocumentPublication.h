#pragma once

#include "patterns/document/PatternDocument.h"

/// What a document knows of its artwork in the community. Publishing changes it, but never drawing.
struct DocumentPublication {
    PublishState state = PublishState::local;
    std::optional<qint64> artworkId;
    std::optional<int> revision;
    /// What the artwork showed when the drawing was the same, see pictureHash: the version that it was made from.
    /// Nothing when nobody has noted it.
    std::optional<QString> picture;

    /// In place of a picture, for a drawing that was made from none of the artwork's versions.
    static constexpr auto noPicture = "none";

    /// Takes a PatternDocument or a DocumentSummary.
    template <class Document> static DocumentPublication of(const Document &document)
    {
        return {document.publishState, document.artworkId, document.publishedRevision, document.publishedPicture};
    }
    void applyTo(PatternDocument &document) const
    {
        document.publishState = state;
        document.artworkId = artworkId;
        document.publishedRevision = revision;
        document.publishedPicture = picture;
    }

    /// Two computers may know of different ones, or one of them more. Nobody has to choose: "known" is what both knew
    /// last, if there is such a thing.
    DocumentPublication mergedWith(const DocumentPublication &other,
                                   const std::optional<DocumentPublication> &known) const
    {
        if (!other.isAny())
            return *this;
        if (!isAny() || *this == known) // what knows of none is from before it was published
            return other;
        if (other == known)
            return *this;
        const auto order = [](const DocumentPublication &each) {
            return std::tuple(each.state != PublishState::local, each.artworkId, each.revision, each.knowsPicture());
        };
        return order(other) > order(*this) ? other : *this;
    }
    /// For another drawing than the published one, which was made from what "drawn" says. Else it would not seem to
    /// have changed since.
    DocumentPublication before(int documentRevision, const std::optional<QString> &drawn) const
    {
        DocumentPublication earlier = *this;
        if (revision >= documentRevision)
            earlier.revision = documentRevision - 1;
        if (picture != drawn)
            earlier.picture = drawn.value_or(noPicture);
        return earlier;
    }
    /// Also one that is gone.
    bool isAny() const { return state != PublishState::local || artworkId; }
    bool knowsPicture() const { return picture && picture != noPicture; }

    bool operator==(const DocumentPublication &) const = default;
};
