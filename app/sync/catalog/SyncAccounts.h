#pragma once

#include "store/database/Connection.h"

// Several users may sign in with one library, one after the other or in two windows. It belongs to whoever signed in
// last, from that moment on. Each has a cloud of his own, and what is known of it stands aside while another one is
// there.

/// This user signs in: whatever happens here from now on is his, and none of the user's before him.
void takeLibrary(Connection &connection, const QString &userUuid);
/// He signs out. What happens now belongs to whoever signs in next.
void leaveLibrary(Connection &connection, const QString &userUuid);
/// For whoever has it, when nobody knows who was signing in or out as the program ended.
void leaveAnyLibrary(Connection &connection);
/// Whether he is the one who signed in last, and has not signed out in another window.
bool hasLibrary(Connection &connection, const QString &userUuid);

/// His whole list is in the catalogue now. Where nobody knew whose works are here, it tells which are his. Every
/// document that has content stays; what he does not know waits for his decision.
void claimLibrary(Connection &connection, const QString &userUuid);
/// Whether his works can be compared with the catalogue.
bool isCloudKnown(Connection &connection, const QString &userUuid);

/// Decides for those that another of his computers has sent meanwhile: both versions may differ.
void includeListedDocuments(Connection &connection);
/// The documents that were here before this user came for the first time.
int undecidedDocuments(Connection &connection);
/// Sends them with all others, or only those that are changed from now on.
void decideDocuments(Connection &connection, bool areIncluded);
