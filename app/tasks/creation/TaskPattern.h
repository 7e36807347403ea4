#pragma once

#include "patterns/document/PatternDocument.h"
#include "tasks/records/BeadTask.h"

/// What bead tasks keep of a document: its first frame as one sees it, the colours in it, and a picture of both. Throws
/// a Failure for a damaged one.
BeadTaskPattern taskPatternOf(const PatternDocument &document);

/// A task of the document that nobody has begun, without an id and a brand.
BeadTaskSummary newTaskOf(const PatternDocument &document);
