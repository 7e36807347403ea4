#pragma once

#include "store/database/Connection.h"
#include "store/documents/DocumentSummary.h"

#include <QRgb>

/// What is seen in a document. Finding it out takes the reading of all cells, so the answer is kept.
struct DocumentColors {
    /// Several codes may look the same.
    int codeCount = 0;
    QList<QRgb> colors;
    /// The document as it was then.
    int revision = 0;
    qint64 updatedAt = 0;

    bool areOf(const DocumentSummary &document) const;
};

/// All that is kept, by the ids of the documents. Some may have changed since.
QHash<QString, DocumentColors> keptDocumentColors(Connection &connection);

/// What is painted in one document, whether it is kept or has to be found out.
DocumentColors documentColors(Connection &connection, const DocumentSummary &document);

/// Reads the cells of some documents and keeps what is painted there.
QHash<QString, DocumentColors> findDocumentColors(Connection &connection, const QList<DocumentSummary> &documents);
