#pragma once

#include "patterns/document/PatternDocument.h"
#include "store/database/Connection.h"
#include "store/documents/DocumentPublication.h"
#include "store/documents/DocumentSettings.h"
#include "store/documents/DocumentSummary.h"
#include "store/documents/DocumentVersion.h"

// The user's documents with their frames and layers: co_await database.run(saveDocument, document).

/// Nothing when there is none. Throws RecordError for one that cannot be read.
std::optional<PatternDocument> loadDocument(Connection &connection, const QString &id);

bool hasDocument(Connection &connection, const QString &id);

/// Stores a new or changed document, completely or not at all, and marks it for the server. Frames and layers whose
/// ids are missing, repeated or those of another document get new ones.
void saveDocument(Connection &connection, const PatternDocument &document);
/// Stores a changed document, unless someone else has drawn in it too, or deleted it: then the store has another
/// version than the one that was changed here, or none, and the answer is nothing. Settings that changed only in the
/// store since they were known here stay as they are there, and so does its publication. Answers what the settings are
/// now.
std::optional<DocumentSettings> saveChangedDocument(Connection &connection, const PatternDocument &document,
                                                    const DocumentVersion &changed, const DocumentSettings &known);
/// Stores a document that comes from the server or a backup, without the mark.
void storeDocument(Connection &connection, const PatternDocument &document);

/// How far the work on a document is. What is not given stays as it is.
struct DocumentWorkflow {
    Q_GADGET
    FIELD(std::optional<DesignStage>, designStage)
    FIELD(std::optional<PublishState>, publishState)
    FIELD(std::optional<qint64>, artworkId)
    FIELD(std::optional<int>, publishedRevision)
    FIELD(std::optional<QString>, publishedPicture)
};
/// What became of an artwork is no change for the server: other computers hear of it as this one does.
void updateDocumentWorkflow(Connection &connection, const QString &id, const DocumentWorkflow &workflow);
/// Stores what another computer or an earlier time knows of its artwork, which is no change for the server either. What
/// is published may be another drawing than that of the document.
void storePublication(Connection &connection, const DocumentSummary &document, const DocumentPublication &publication,
                      bool isOfDrawing);
/// What a document has to remember once the community has it, in this state. The id is 0 when the server did not tell.
DocumentWorkflow workflowAfterPublishing(const PatternDocument &sent, PublishState state, qint64 artworkId);
/// Tells the documents of an artwork what has become of it. Those whose content is still on the server bring it along.
void followArtwork(Connection &connection, qint64 artworkId, PublishState state);
/// Lets the documents of an artwork that is deleted be published anew.
void forgetArtwork(Connection &connection, qint64 artworkId);

// These change nothing else, in all of the documents that are there or in none. What is as wanted already counts as
// unchanged. They throw a Failure when no document is there any more.
void renameDocument(Connection &connection, const QString &id, const QString &name);
void moveDocuments(Connection &connection, const QStringList &ids, const QString &folderId);
void finalizeDocuments(Connection &connection, const QStringList &ids);
/// Leaves out what the community has: that stays finished.
void reopenDocuments(Connection &connection, const QStringList &ids);

/// Remembers to tell the server if it has a copy.
void deleteDocument(Connection &connection, const QString &id);
void deleteDocuments(Connection &connection, const QStringList &ids);
/// Deletes a document that the server has deleted.
void removeDocument(Connection &connection, const QString &id);
