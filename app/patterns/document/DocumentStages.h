#pragma once

#include "core/record/Enumeration.h"

/// Whether the design still changes.
ENUMERATION(DesignStage, draft, done)

/// How far the pattern is built with beads.
ENUMERATION(CraftStage, none, todo, doing, done)

/// What the community sees of the document.
ENUMERATION(PublishState, local, reviewing, published, rejected, takenDown)

/// Where the document came from.
ENUMERATION(DocumentSourceType, original, library, import_, backup, motifAtlas)
