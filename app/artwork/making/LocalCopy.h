#pragma once

#include "api/artworks/ArtworkSummary.h"
#include "store/database/Connection.h"

/// The ids of the documents here that hold the present version of a work: those that its author published it from, or
/// that somebody else took over and has not changed. The latest one comes first.
QStringList localCopies(Connection &connection, const ArtworkSummary &artwork, bool isOwn);
