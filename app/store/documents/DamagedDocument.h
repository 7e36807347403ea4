#pragma once

#include "patterns/document/PatternDocument.h"
#include "store/database/Connection.h"

/// What can still be read of a document.
struct SalvagedDocument {
    PatternDocument document;
    /// A small library file with the document as it was stored, since the next save replaces that.
    QString copy;
};

/// For a document that loadDocument refuses. Throws a Failure when there is nothing to open, or no copy can be made.
SalvagedDocument salvageDocument(Connection &connection, const QString &id, const QString &libraryFile);
