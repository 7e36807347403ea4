#pragma once

#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"
#include "sync/review/ReviewRows.h"

/// What the user looks through before an exchange, and what he does with single differences.
class SyncReview : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// Set to settle the conflict of one work alone.
    Q_PROPERTY(QString documentId MEMBER m_documentId NOTIFY changed)
    /// The name of a ReviewSection.
    Q_PROPERTY(QString section READ section WRITE setSection NOTIFY changed)
    Q_PROPERTY(PagedList *rows READ rows CONSTANT)

    Q_PROPERTY(int conflicts READ conflicts NOTIFY changed)
    Q_PROPERTY(int localChanges READ localChanges NOTIFY changed)
    Q_PROPERTY(int cloudChanges READ cloudChanges NOTIFY changed)
    Q_PROPERTY(int undecided READ undecided NOTIFY changed)
    /// What an exchange would do, in a few sentences.
    Q_PROPERTY(QString summary READ summary NOTIFY changed)
    /// The rows that are being settled, by their ids.
    Q_PROPERTY(PageAction *settling MEMBER settling CONSTANT)

public:
    using PageObject::PageObject;

    PageAction *const settling = new PageAction(this);

    void componentComplete() override;

    QString section() const { return nameOf(shownSection(m_comparison, m_section)); }
    void setSection(const QString &name);
    PagedList *rows() { return &m_rows; }
    int conflicts() const { return int(m_comparison.conflicts.size()); }
    int localChanges() const { return m_comparison.localChangeCount(); }
    int cloudChanges() const { return m_comparison.cloudChangeCount(); }
    int undecided() const { return m_comparison.undecided; }
    QString summary() const;

    /// A DocumentSummary for a picture; undefined for a work that is not here.
    Q_INVOKABLE QVariant workOf(const QString &documentId) const;
    /// What the versions of a conflict say differently, in a few lines; empty when that is not known.
    Q_INVOKABLE QString whatDiffers(const ReviewRow &row) const;

    // What the user wants with a row, after he was asked. If it has changed since, he is told and sees the new one.

    Q_INVOKABLE void keepLocal(const ReviewRow &row);
    Q_INVOKABLE void keepCloud(const ReviewRow &row);
    /// The version that was here becomes a work of its own.
    Q_INVOKABLE void keepBoth(const ReviewRow &row);
    Q_INVOKABLE void revert(const ReviewRow &row);
    Q_INVOKABLE void restoreDeletion(const ReviewRow &row);
    Q_INVOKABLE void deleteCloudCopy(const ReviewRow &row);

signals:
    void changed();

private:
    [[nodiscard]] QCoro::Task<QList<ReviewRow>> load();
    /// Goes on with the conflict that the row shows, if it is still the same.
    template <class Choice> void choose(const ReviewRow &row, Choice choice);
    template <class Work> void settle(const ReviewRow &row, Work work, const QString &doneKey = {});

    QString m_documentId;
    ReviewSection m_section = ReviewSection::all;
    SyncComparison m_comparison;
    QHash<QString, DocumentSummary> m_documents;
    PagedListOf<ReviewRow> m_rows{[this] { return load(); }};
};
