#pragma once

#include "patterns/document/PatternDocument.h"
#include "store/database/Connection.h"
#include "store/sync/SyncEntityState.h"

/// What a version of a document says that the cloud has, or had. So it can be merged with the one here, which takes
/// three: these two, and the one that both sides had last.
struct KnownVersion {
    Q_GADGET
    FIELD(QString, syncId)
    FIELD(QString, hash)
    FIELD(QString, name)
    FIELD(QString, folderSyncId)
    FIELD(DesignStage, designStage)
    /// See drawingFingerprint. Empty when an older program has sent a document without its content.
    FIELD(QString, drawing)
    FIELD(PublishState, publishState)
    FIELD(std::optional<qint64>, artworkId)
    FIELD(std::optional<int>, publishedRevision)
    FIELD(std::optional<QString>, publishedPicture)

    /// Takes a while.
    static KnownVersion of(const PatternDocument &document, const QString &folderSyncId, const QString &syncId,
                           const QString &hash);
    /// The same for versions that nobody would tell apart, wherever they lie.
    QString fingerprint() const
    {
        return drawing + ' ' + nameOf(designStage) + ' ' + QString::number(artworkId.value_or(0)) + ' ' + name;
    }
};

void keepVersion(Connection &connection, const KnownVersion &version);
std::optional<KnownVersion> knownVersion(Connection &connection, const QString &syncId, const QString &hash);
/// The last one that was here and that this version in the cloud was made of. Nothing when it is not known.
std::optional<KnownVersion> commonVersion(Connection &connection, const SyncEntityState &state,
                                          const KnownVersion &cloud);
void forgetVersions(Connection &connection, const QString &syncId);
/// Both sides have this one now: all others are history.
void noteCommonVersion(Connection &connection, const QString &syncId, const QString &hash);
