/*
 * Prepares the rows a user looks through before an exchange and carries out what he decides about
 * one of them. load() takes a copy of the comparison that SyncStatus holds, reads the matching
 * documents and differences, and only then replaces m_comparison and m_documents. The counts,
 * summary() and workOf() read these two members, so they describe the last finished load. Most
 * decisions are looked up again in m_comparison before they reach CloudSync, so that a row which
 * is out of date changes nothing.
 */
#include "SyncReview.h"

#include "components/texts/LanguageController.h"
#include "store/documents/DocumentLibrary.h"
#include "store/documents/DocumentList.h"
#include "sync/CloudSync.h"
#include "sync/status/SyncStatus.h"

void SyncReview::componentComplete()
{
    PageObject::componentComplete();
    m_rows.follow(shared<SyncStatus>());
}

void SyncReview::setSection(const QString &name)
{
    // An unknown name falls back to all. The choice is kept even if its section is empty, and
    // section() passes it through shownSection(), so it can return another name than the one set
    // here.
    m_section = valueNamed<ReviewSection>(name).value_or(ReviewSection::all);
    emit changed();
    m_rows.refresh();
}

QCoro::Task<QList<ReviewRow>> SyncReview::load()
{
    // The page may be gone after each co_await below, so self has to be checked before any member
    // is touched again.
    const QPointer self(this);
    // A copy, because SyncStatus may replace its comparison while the reads are awaited. Rows,
    // documents and differences then still come from the same state.
    SyncComparison comparison = shared<SyncStatus>().comparison();
    if (!m_documentId.isEmpty()) {
        // Saved first, since the reset below empties the whole comparison. With a document id only
        // that work's conflicts remain, and the other lists and counts start from nothing.
        QList<SyncConflict> conflicts = comparison.conflicts;
        conflicts.removeIf([&](const SyncConflict &conflict) { return conflict.state.entityId != m_documentId; });
        comparison = {};
        comparison.conflicts = conflicts;
    }
    QStringList ids;
    for (const SyncConflict &conflict : comparison.conflicts)
        ids += conflict.state.entityId;
    for (const SyncEntityState &state : comparison.localModified + comparison.localNew)
        ids += state.entityId;
    // The cloud may have deleted a work that still lies here, so its local id is wanted too. Local
    // deletions and the cloud's new or updated entries add no id.
    for (const CloudCatalogEntry &entry : comparison.cloudDeleted)
        ids += entry.localDocId.value_or(QString());
    const QList<DocumentSummary> documents = co_await shared<DocumentLibrary>().read(summariesOf, ids);
    if (!self)
        co_return {};
    const auto differences = co_await shared<DocumentLibrary>().read(conflictDifferences, comparison.conflicts);
    if (!self)
        co_return {};
    // Both members change without a co_await in between, so that nobody sees a comparison beside
    // the documents of an earlier one.
    m_comparison = comparison;
    m_documents.clear();
    for (const DocumentSummary &document : documents)
        m_documents.insert(document.id, document);
    emit changed();
    QList<ReviewRow> rows = reviewRows(m_comparison, m_documents, shownSection(m_comparison, m_section));
    for (ReviewRow &row : rows) {
        // A conflict whose cloud version could not be read has no entry in the hash. It gets an
        // empty list, and whatDiffers() then returns an empty text.
        if (row.kind == ReviewKind::conflict)
            row.differences = differences.value(row.documentId);
    }
    co_return rows;
}

QString SyncReview::summary() const
{
    const auto &language = shared<LanguageController>();
    // Conflicts have to be settled first, so their hint stands alone and the other sentences are
    // left out.
    if (conflicts() > 0)
        return language.translate("syncReviewConflictHint");
    QStringList lines;
    const int deleted = int(m_comparison.localDeletions.size());
    // Undecided works get their own sentence below and are subtracted here. With 5 local changes,
    // 2 undecided and 3 deletions, count is 3 and equals deleted, so the text speaks of deletions
    // alone; with 1 deletion it would be the mixed text.
    if (const int count = localChanges() - undecided(); count > 0)
        lines += language.translate(deleted == count   ? "syncConfirmLocalDeleteBody"
                                        : deleted == 0 ? "syncConfirmLocalBody"
                                                       : "syncConfirmLocalMixedBody",
                                    {{"count", count}, {"deleted", deleted}});
    if (const int count = cloudChanges(); count > 0)
        lines += language.translate(m_comparison.localDocumentCount > 0 ? "syncConfirmCloudBody"
                                                                        : "syncReviewCloudInitialBody",
                                    {{"count", count}});
    if (const qsizetype count = m_comparison.cloudDeleted.size(); count > 0)
        lines += language.translate("syncConfirmCloudDeleteBody", {{"count", count}});
    if (const int count = undecided(); count > 0)
        lines += language.translate("syncIncludeWorksMessage", {{"count", count}});
    return lines.join('\n');
}

QVariant SyncReview::workOf(const QString &documentId) const
{
    const auto document = m_documents.constFind(documentId);
    return document == m_documents.cend() ? QVariant() : QVariant::fromValue(*document);
}

static QString difference(const LanguageController &language, const VersionDifference &difference)
{
    const auto folder = [&](const QString &path) {
        return path.isEmpty() ? language.translate("libraryRootFolder") : path;
    };
    switch (difference.part) {
    case DocumentPart::name:
        return language.translate(
            "syncDiffersInName",
            {{"here", language.patternName(difference.here)}, {"cloud", language.patternName(difference.cloud)}});
    case DocumentPart::folder:
        return language.translate("syncDiffersInFolder",
                                  {{"here", folder(difference.here)}, {"cloud", folder(difference.cloud)}});
    case DocumentPart::designStage:
        // Relies on the two stages being different, which conflictDifferences() ensures by
        // skipping equal parts. If the version here is not done, the cloud's is taken to be the
        // finished one.
        return language.translate(difference.here == nameOf(DesignStage::done) ? "syncFinishedHere"
                                                                               : "syncFinishedInCloud");
    case DocumentPart::artwork: // which is joined by itself
    case DocumentPart::drawing:
        break;
    }
    return language.translate("syncDiffersInDrawing");
}

QString SyncReview::whatDiffers(const ReviewRow &row) const
{
    QStringList lines;
    for (const VersionDifference &each : row.differences)
        lines += difference(shared<LanguageController>(), each);
    return lines.join('\n');
}

template <class Work> void SyncReview::settle(const ReviewRow &row, Work work, const QString &doneKey)
{
    // Without a doneKey, as for keepLocal() and keepCloud(), the work ends without a message.
    settling->runFor(row.id, work, [this, doneKey] {
        if (!doneKey.isEmpty())
            tell(doneKey);
    });
}

template <class Choice> void SyncReview::choose(const ReviewRow &row, Choice choice)
{
    for (const SyncConflict &conflict : m_comparison.conflicts) {
        const QString hash = conflict.cloud ? conflict.cloud->contentHash : QString();
        // All three must agree with what the user saw. If the row showed revision 4 and a later
        // load brought revision 5, nothing matches and he is told instead. A conflict without a
        // cloud version is compared with an empty hash.
        if (conflict.state.entityId == row.documentId && conflict.state.localRev == row.localRev
            && hash == row.contentHash)
            return choice(conflict);
    }
    tell("syncChangedMeanwhile");
}

void SyncReview::keepLocal(const ReviewRow &row)
{
    // The outer lambda is called before choose() returns and may hold references. The inner one
    // can outlive this call and therefore copies the conflict.
    choose(row,
           [&](const SyncConflict &shown) { settle(row, [=, this] { return shared<CloudSync>().keepLocal(shown); }); });
}

void SyncReview::keepCloud(const ReviewRow &row)
{
    choose(row,
           [&](const SyncConflict &shown) { settle(row, [=, this] { return shared<CloudSync>().keepCloud(shown); }); });
}

void SyncReview::keepBoth(const ReviewRow &row)
{
    // Made once, so that the copy and the message afterwards bear the same name.
    const QString name = shared<LanguageController>().translate("layerCopySuffix", {{"name", row.title}});
    choose(row, [&](const SyncConflict &shown) {
        settling->runFor(
            row.id, [=, this] { return shared<CloudSync>().keepBoth(shown, name); },
            [=, this] {
                tell("syncBothKept", {{"name", name}});
            });
    });
}

void SyncReview::revert(const ReviewRow &row)
{
    for (const SyncEntityState &state : m_comparison.localModified + m_comparison.localNew) {
        // The joined list lives only as long as the loop, so the work below takes a copy of state.
        if (state.entityId == row.documentId && state.localRev == row.localRev)
            return settle(
                row, [=, this] { return shared<CloudSync>().revert(state, row.contentHash); }, "syncActionReverted");
    }
    tell("syncChangedMeanwhile");
}

void SyncReview::restoreDeletion(const ReviewRow &row)
{
    // The sync id alone names the deletion, so nothing is looked up in m_comparison first.
    settle(
        row, [this, id = row.syncId] { return shared<CloudSync>().restoreDeletion(id); }, "syncActionRestored");
}

void SyncReview::deleteCloudCopy(const ReviewRow &row)
{
    for (const CloudCatalogEntry &entry : m_comparison.cloudNew + m_comparison.cloudUpdated) {
        // The hash must match as well: if the cloud's version was replaced after the row was
        // shown, the newer one is not deleted.
        if (entry.syncId == row.syncId && entry.contentHash == row.contentHash)
            return settle(
                row, [=, this] { return shared<CloudSync>().deleteCloudCopy(entry); }, "syncActionCloudDeleted");
    }
    tell("syncChangedMeanwhile");
}
