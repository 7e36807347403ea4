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
    m_section = valueNamed<ReviewSection>(name).value_or(ReviewSection::all);
    emit changed();
    m_rows.refresh();
}

QCoro::Task<QList<ReviewRow>> SyncReview::load()
{
    const QPointer self(this);
    SyncComparison comparison = shared<SyncStatus>().comparison();
    if (!m_documentId.isEmpty()) {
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
    for (const CloudCatalogEntry &entry : comparison.cloudDeleted)
        ids += entry.localDocId.value_or(QString());
    const QList<DocumentSummary> documents = co_await shared<DocumentLibrary>().read(summariesOf, ids);
    if (!self)
        co_return {};
    m_comparison = comparison;
    m_documents.clear();
    for (const DocumentSummary &document : documents)
        m_documents.insert(document.id, document);
    emit changed();
    co_return reviewRows(m_comparison, m_documents, shownSection(m_comparison, m_section));
}

QString SyncReview::summary() const
{
    const auto &language = shared<LanguageController>();
    if (conflicts() > 0)
        return language.translate("syncReviewConflictHint");
    QStringList lines;
    const int deleted = int(m_comparison.localDeletions.size());
    if (const int count = localChanges(); count > 0)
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
    return lines.join('\n');
}

QVariant SyncReview::workOf(const QString &documentId) const
{
    const auto document = m_documents.constFind(documentId);
    return document == m_documents.cend() ? QVariant() : QVariant::fromValue(*document);
}

template <class Work> void SyncReview::settle(const ReviewRow &row, Work work, const QString &doneKey)
{
    settling->runFor(row.id, work, [this, doneKey] {
        if (!doneKey.isEmpty())
            tell(doneKey);
    });
}

const SyncConflict *SyncReview::conflictOf(const ReviewRow &row) const
{
    const auto conflict = std::ranges::find_if(m_comparison.conflicts, [&](const SyncConflict &conflict) {
        return conflict.state.entityId == row.documentId;
    });
    return conflict == m_comparison.conflicts.cend() ? nullptr : &*conflict;
}

void SyncReview::keepLocal(const ReviewRow &row)
{
    if (const SyncConflict *conflict = conflictOf(row))
        settle(row, [this, shown = *conflict] { return shared<CloudSync>().keepLocal(shown); });
}

void SyncReview::keepCloud(const ReviewRow &row)
{
    if (const SyncConflict *conflict = conflictOf(row))
        settle(row, [this, shown = *conflict] { return shared<CloudSync>().keepCloud(shown); });
}

void SyncReview::keepBoth(const ReviewRow &row)
{
    const SyncConflict *conflict = conflictOf(row);
    if (!conflict)
        return;
    const QString name = shared<LanguageController>().translate("layerCopySuffix", {{"name", row.title}});
    settling->runFor(
        row.id, [this, shown = *conflict, name] { return shared<CloudSync>().keepBoth(shown, name); },
        [this, name] {
            tell("syncBothKept", {{"name", name}});
        });
}

void SyncReview::revert(const ReviewRow &row)
{
    for (const SyncEntityState &state : m_comparison.localModified + m_comparison.localNew) {
        if (state.entityId == row.documentId)
            settle(
                row, [this, state] { return shared<CloudSync>().revert(state); }, "syncActionReverted");
    }
}

void SyncReview::restoreDeletion(const ReviewRow &row)
{
    settle(
        row, [this, id = row.syncId] { return shared<CloudSync>().restoreDeletion(id); }, "syncActionRestored");
}

void SyncReview::deleteCloudCopy(const ReviewRow &row)
{
    for (const CloudCatalogEntry &entry : m_comparison.cloudNew + m_comparison.cloudUpdated) {
        if (entry.syncId == row.syncId)
            settle(
                row, [this, entry] { return shared<CloudSync>().deleteCloudCopy(entry); }, "syncActionCloudDeleted");
    }
}
