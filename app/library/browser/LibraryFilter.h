#pragma once

#include "library/works/DocumentColors.h"

ENUMERATION(LibrarySort, updatedDesc, createdDesc, nameAsc, sizeDesc)

/// Which documents are shown, by how far their design is.
ENUMERATION(LibraryStage, all, draft, finalized)

/// What a document must be like to be shown. What is absent sets no limit.
struct LibraryFilter {
    Q_GADGET
    FIELD(std::optional<int>, minColors)
    FIELD(std::optional<int>, maxColors)
    /// "#RRGGBB" each. One of them is enough, unless all are asked for.
    FIELD(QList<QString>, colors)
    FIELD(bool, matchesAll)
    FIELD(std::optional<int>, maxWidth)
    FIELD(std::optional<int>, maxHeight)

    bool operator==(const LibraryFilter &) const = default;

    /// How many kinds of limits it sets: on the size, on the number of colours, on the colours.
    int limitCount() const;
    bool needsColors() const { return minColors || maxColors || !colors.isEmpty(); }
    /// A document whose colours are not known yet keeps to no limit on them.
    bool fits(const DocumentSummary &document, const DocumentColors &painted) const;
};
