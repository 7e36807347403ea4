#pragma once

#include "store/database/Connection.h"
#include "store/documents/DocumentSummary.h"

/// The fingerprint of what is drawn in a document here, see drawingFingerprint. It takes the reading of all cells, so
/// it is kept until somebody draws on. Empty for a document that cannot be read.
QString documentDrawing(Connection &connection, const DocumentSummary &document);
