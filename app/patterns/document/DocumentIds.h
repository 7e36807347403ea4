#pragma once

#include "patterns/document/PatternDocument.h"

// The ids of frames and layers are unique in the whole store, not only in their document.

QString newId();

/// The document under another id, with new ids for its frames and layers.
PatternDocument rekeyDocument(PatternDocument document, const QString &id);

/// Gives new ids where one is missing or stands twice, so that nothing replaces anything else when it is stored.
PatternDocument mendIds(PatternDocument document);
