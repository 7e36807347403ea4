/*
 * Turns a comparison of the works here and in the cloud into the flat list of lines that the
 * review shows. For each section that has changes, reviewRows adds a head, then the lines that
 * rowsOf collects through a RowMaker, and in the view of all sections a line that leads on if some
 * were left out. RowMaker fills a line from the document here, from the catalogue entry, or from
 * both for a conflict. Nothing is stored between calls.
 */
#include "ReviewRows.h"

namespace {

class RowMaker {
public:
    RowMaker(const QHash<QString, DocumentSummary> &documents)
        : m_documents(documents)
    {
    }

    ReviewRow ofWorkHere(ReviewKind kind, const SyncEntityState &state) const
    {
        ReviewRow row = ofKind(kind, state.syncId);
        const DocumentSummary document = m_documents.value(state.entityId);
        row.documentId = state.entityId;
        row.localRev = state.localRev;
        // A work that is not among the documents shows its id as the title and gets no time of
        // change, rather than the empty one of a default summary.
        row.title = m_documents.contains(state.entityId) ? document.name : state.entityId;
        row.width = document.width;
        row.height = document.height;
        if (m_documents.contains(state.entityId))
            row.changedAt = document.updatedAt;
        return row;
    }

    static ReviewRow ofWorkInCloud(ReviewKind kind, const CloudCatalogEntry &entry)
    {
        ReviewRow row = ofKind(kind, entry.syncId);
        row.title = entry.title;
        row.width = entry.width;
        row.height = entry.height;
        addCloud(row, entry);
        return row;
    }

    /// The cloud has deleted it, so there is only the one here to show.
    ReviewRow ofWorkGone(const CloudCatalogEntry &entry) const
    {
        // A state made up of just the two ids is enough for ofWorkHere to find the document and
        // fill the line.
        SyncEntityState state;
        state.syncId = entry.syncId;
        state.entityId = entry.localDocId.value_or(QString());
        return ofWorkHere(ReviewKind::cloudDeleted, state);
    }

    ReviewRow ofConflict(const SyncConflict &conflict) const
    {
        ReviewRow row = ofWorkHere(ReviewKind::conflict, conflict.state);
        if (conflict.cloud) {
            // The cloud's title is better than the bare id that ofWorkHere falls back to.
            // Otherwise the title from here stays, and so do width and height, as addCloud leaves
            // them alone.
            if (!m_documents.contains(conflict.state.entityId))
                row.title = conflict.cloud->title;
            addCloud(row, *conflict.cloud);
        }
        return row;
    }

    static ReviewRow ofDeletion(const LocalDeletion &deletion)
    {
        // Without a catalogue entry only the sync id is left of the work, so the line has no
        // title.
        return deletion.cloud ? ofWorkInCloud(ReviewKind::localDeleted, *deletion.cloud)
                              : ofKind(ReviewKind::localDeleted, deletion.tombstone.syncId);
    }

    static ReviewRow ofFolder(const FolderChange &folder, qsizetype place)
    {
        // Deletion is asked first: a folder that is both new and deleted counts as deleted.
        const ReviewKind kind = folder.isDeleted ? ReviewKind::folderDeleted
            : folder.isNew                       ? ReviewKind::folderNew
                                                 : ReviewKind::folderModified;
        // The place in folderChanges tells folders apart, whatever their kind: the third change
        // gets 2. The id therefore holds only for this comparison.
        ReviewRow row = ofKind(kind, QString::number(place));
        row.title = folder.name;
        return row;
    }

    static ReviewRow ofKind(ReviewKind kind, const QString &id)
    {
        ReviewRow row;
        row.kind = kind;
        // The kind is part of the id because one work can have a line under the changes here and
        // another under those in the cloud, both with the same sync id.
        row.id = nameOf(kind) + ' ' + id;
        return row;
    }

private:
    static void addCloud(ReviewRow &row, const CloudCatalogEntry &entry)
    {
        row.syncId = entry.syncId;
        row.contentHash = entry.contentHash;
        row.previewUrl = entry.previewUrl.value_or(QString());
        row.colorCount = entry.colorCount;
        row.sizeBytes = entry.sizeBytes;
        row.cloudChangedAt = entry.updatedAt;
        row.downloaded = entry.downloaded;
    }

    // Refers to the caller's hash without a copy, so a RowMaker must not outlive it.
    const QHash<QString, DocumentSummary> &m_documents;
};

} // namespace

/// What there would be instead of a change made here.
static QString versionBefore(const SyncComparison &comparison, const SyncEntityState &state)
{
    // If the work is based on "a" and the cloud has moved on to "b", the answer is "b"; if the
    // cloud has not moved, it is "a". A work without a base gives an empty hash.
    const auto newer = std::ranges::find(comparison.cloudUpdated, state.syncId, &CloudCatalogEntry::syncId);
    return newer == comparison.cloudUpdated.cend() ? state.baseHash.value_or(QString()) : newer->contentHash;
}

static QList<ReviewRow> rowsOf(const SyncComparison &comparison, const RowMaker &maker, ReviewSection section)
{
    QList<ReviewRow> rows;
    if (section == ReviewSection::conflict) {
        for (const SyncConflict &conflict : comparison.conflicts)
            rows += maker.ofConflict(conflict);
    } else if (section == ReviewSection::local) {
        for (const SyncEntityState &state : comparison.localModified) {
            // ofWorkHere sets no hash, so it is added to the line just appended.
            rows += maker.ofWorkHere(ReviewKind::localModified, state);
            rows.last().contentHash = versionBefore(comparison, state);
        }
        for (const SyncEntityState &state : comparison.localNew)
            rows += maker.ofWorkHere(ReviewKind::localNew, state);
        for (const LocalDeletion &deletion : comparison.localDeletions)
            rows += maker.ofDeletion(deletion);
        for (qsizetype i = 0; i < comparison.folderChanges.size(); ++i)
            rows += maker.ofFolder(comparison.folderChanges[i], i);
    } else {
        for (const CloudCatalogEntry &entry : comparison.cloudNew)
            rows += maker.ofWorkInCloud(ReviewKind::cloudNew, entry);
        for (const CloudCatalogEntry &entry : comparison.cloudUpdated)
            rows += maker.ofWorkInCloud(ReviewKind::cloudModified, entry);
        for (const CloudCatalogEntry &entry : comparison.cloudDeleted)
            rows += maker.ofWorkGone(entry);
    }
    // Set here for all lines at once, as the functions of RowMaker do not know the section.
    for (ReviewRow &row : rows)
        row.section = section;
    return rows;
}

static int countOf(const SyncComparison &comparison, ReviewSection section)
{
    switch (section) {
    case ReviewSection::conflict:
        return int(comparison.conflicts.size());
    case ReviewSection::local:
        return comparison.localChangeCount();
    case ReviewSection::cloud:
        return comparison.cloudChangeCount();
    // Not a part with changes of its own, so it counts as 0.
    case ReviewSection::all:
        break;
    }
    return 0;
}

ReviewSection shownSection(const SyncComparison &comparison, ReviewSection chosen)
{
    // When the last change of the chosen section is gone, the view falls back to all sections
    // instead of staying empty.
    return countOf(comparison, chosen) > 0 ? chosen : ReviewSection::all;
}

QList<ReviewRow> reviewRows(const SyncComparison &comparison, const QHash<QString, DocumentSummary> &documents,
                            ReviewSection section)
{
    const RowMaker maker(documents);
    const bool showsAll = section == ReviewSection::all;
    QList<ReviewRow> rows;
    for (const ReviewSection part : {ReviewSection::conflict, ReviewSection::local, ReviewSection::cloud}) {
        const int count = countOf(comparison, part);
        // Empty sections get no head. If one section is chosen, the two others are passed over.
        if (count == 0 || (!showsAll && part != section))
            continue;
        // Makes both the head and the line that leads on; each carries the number of all changes
        // in the section, not of those shown or left out.
        const auto addCount = [&](ReviewKind kind) {
            ReviewRow row = RowMaker::ofKind(kind, nameOf(part));
            row.section = part;
            row.count = count;
            rows += row;
        };
        addCount(ReviewKind::header);
        const QList<ReviewRow> changes = rowsOf(comparison, maker, part);
        // Cuts the list only when all sections are shown. If fewRows were 3, a section with 8
        // changes would give a head with 8, three changes and a line that leads on, also with 8;
        // one with 3 changes would have no such line.
        rows += showsAll ? changes.first(std::min<qsizetype>(fewRows, changes.size())) : changes;
        if (showsAll && count > fewRows)
            addCount(ReviewKind::more);
    }
    return rows;
}
