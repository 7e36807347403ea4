#pragma once

#include <QDateTime>

/// Which content a document has. After a restore another one may have the same revision.
struct DocumentVersion {
    int revision = 1;
    /// Not valid for one that was never stored.
    QDateTime updatedAt;

    /// Takes a PatternDocument or a DocumentSummary.
    template <class Document> static DocumentVersion of(const Document &document)
    {
        return {document.revision, document.updatedAt};
    }
    template <class Document> bool isOf(const Document &stored) const
    {
        return stored.revision == revision && (!updatedAt.isValid() || stored.updatedAt == updatedAt);
    }
};
