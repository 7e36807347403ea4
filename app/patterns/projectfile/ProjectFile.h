#pragma once

#include "patterns/document/PatternDocument.h"
#include "patterns/projectfile/ProjectText.h"
#include "patterns/projectfile/PxaFormatException.h"

#include <QJsonObject>
#include <QSize>

// The file in which a document leaves the program: JSON with the document under "data". Artworks are published in the
// same form.

QByteArray encodeProjectFile(const PatternDocument &document);

/// Whether it is JSON with frames, or only the beginning of a file. The document in it may still be damaged.
bool looksLikeProjectFile(QByteArrayView file);

/// In cells, of a document that does not tell its own.
constexpr QSize usualCanvas(32, 32);

/// Gives ids where they are missing or doubled, and a thumbnail where there is none. The document lies in no folder and
/// belongs to no artwork. A known size stands in for sides that the file does not tell, or tells as 0. Throws
/// PxaFormatException.
PatternDocument decodeProjectFile(QByteArrayView file, QSize knownSize = {});
/// Reads what stands under "data" in a backup or an artwork, which keeps its folder. Throws RecordError.
PatternDocument documentFromProjectText(const ProjectText &text);
