#pragma once

#include "patterns/document/PatternDocument.h"
#include "store/database/Connection.h"

/// What can still be read of a document.
struct SalvagedDocument {
    PatternDocument document;
    /// A small library file with the document as it was stored, since the next save replaces that. Empty when none
    /// could be kept.
    QString copy;
};

/// For a document that loadDocument refuses. Throws a Failure when there is nothing to open.
SalvagedDocument salvageDocument(Connection &connection, const QString &id, const QString &libraryFile);
