#pragma once

#include "ai/jobs/AiJobs.h"
#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"
#include "patterns/document/PatternDocument.h"

/// The AI jobs of the user, and what he can do with each. They stay up to date while its page follows the AiJobs.
class AiJobHistory : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// Which ones it shows: "all", "pending", "success" or "failed".
    Q_PROPERTY(QString part READ part WRITE setPart NOTIFY changed)
    /// How many each part has, as far as that is known.
    Q_PROPERTY(QVariantMap counts MEMBER m_counts NOTIFY changed)
    /// How many the shown part has on the server; 0 while that is not known.
    Q_PROPERTY(int total READ total NOTIFY totalChanged)
    Q_PROPERTY(PagedList *jobs READ jobs CONSTANT)

    Q_PROPERTY(PageAction *fetching MEMBER fetching CONSTANT)
    Q_PROPERTY(PageAction *cancelling MEMBER cancelling CONSTANT)
    Q_PROPERTY(PageAction *deleting MEMBER deleting CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;

    QString part() const { return m_part; }
    void setPart(const QString &part);
    int total() const { return m_unloaded ? m_jobs.rowCount() + *m_unloaded : 0; }
    PagedList *jobs() { return &m_jobs; }

    /// Until now, or until it was over; 0 while nobody knows.
    Q_INVOKABLE int secondsOf(const VoziruroJob &job) const;

    PageAction *const fetching = new PageAction(this);
    /// Opens the picture of a job as a new pattern.
    Q_INVOKABLE void open(const VoziruroJob &job);
    /// Fetches the picture of a job for the canvas that the user comes from; handedOver tells him to go back.
    Q_INVOKABLE void handOver(const VoziruroJob &job);

    PageAction *const cancelling = new PageAction(this);
    Q_INVOKABLE void cancel(const VoziruroJob &job);
    PageAction *const deleting = new PageAction(this);
    Q_INVOKABLE void remove(const VoziruroJob &job);

signals:
    void changed();
    void totalChanged();
    void handedOver();

private:
    void startOver();
    [[nodiscard]] QCoro::Task<ListPage<VoziruroJob>> fetchJobs(int page, int pageSize);
    void take(const QList<VoziruroJob> &latest);
    void leaveOutOthers();
    bool belongsHere(const VoziruroJob &job) const;
    /// Whether one has been submitted elsewhere, or has ended so that it belongs here now.
    bool lacksOneOf(const QList<VoziruroJob> &latest) const;
    [[nodiscard]] QCoro::Task<QByteArray> fetchPicture(VoziruroJob job);
    [[nodiscard]] QCoro::Task<PatternDocument> makePattern(VoziruroJob job);

    QString m_part = "all";
    QVariantMap m_counts;
    QList<VoziruroJob> m_latest;
    /// Those behind the ones in the list, if the server tells.
    std::optional<int> m_unloaded;
    PagedListOf<VoziruroJob, &VoziruroJob::jobId> m_jobs{
        [this](int page, int pageSize) { return fetchJobs(page, pageSize); }};
};
