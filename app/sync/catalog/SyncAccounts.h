#pragma once

#include "store/database/Connection.h"

// Several users may sign in with one library. Each has a cloud of his own, and what is known of it stands aside while
// another one is there.

/// Sets aside what is known of another user's cloud: what happens here from now on is none of his.
void releaseLibrary(Connection &connection, const QString &userUuid);
/// Makes the sync states those of this user. His whole list must be in the catalogue. Every document that has content
/// stays; what he does not know waits for his decision.
void claimLibrary(Connection &connection, const QString &userUuid);

/// Decides for those that another of his computers has sent meanwhile: both versions may differ.
void includeListedDocuments(Connection &connection);
/// The documents that were here before this user came for the first time.
int undecidedDocuments(Connection &connection);
/// Sends them with all others, or only those that are changed from now on.
void decideDocuments(Connection &connection, bool areIncluded);
