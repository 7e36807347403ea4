#pragma once

#include "gallery/atlas/MotifAsset.h"
#include "patterns/document/PatternDocument.h"

#include <QCoro/QCoroTask>

struct AdaptationTarget;
class LanguageController;
class MotifAtlasService;

/// A new document with the very cells of a pattern of the gallery. Throws a Failure.
QCoro::Task<PatternDocument> fetchMotifPattern(MotifAtlasService &atlas, MotifAsset asset,
                                               const LanguageController &language);

/// Exchanges its colours for these beads, if there are any.
QCoro::Task<PatternDocument> patternInBeads(PatternDocument document, AdaptationTarget target);
