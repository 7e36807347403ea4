#pragma once

#include "patterns/document/PatternDocument.h"

// The ids of frames and layers are unique in the whole store, not only in their document.

QString newId();

/// The document under another id, with new ids for its frames and layers.
PatternDocument rekeyDocument(PatternDocument document, const QString &id);

/// The document as a new work of the user, without the original's copy in the cloud and its publication.
PatternDocument copyOfDocument(const PatternDocument &original, const QString &id, const QString &name);

/// Gives new ids where one is missing or stands twice, so that nothing replaces anything else when it is stored.
PatternDocument mendIds(PatternDocument document);
