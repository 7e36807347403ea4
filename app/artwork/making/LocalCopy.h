#pragma once

#include "api/artworks/ArtworkSummary.h"
#include "store/database/Connection.h"

/// The ids of the documents here that a work can be made of: those that its author published it from, or that somebody
/// else took over in its present version and has not changed. The latest one comes first.
QStringList localCopies(Connection &connection, const ArtworkSummary &artwork, bool isOwn);
