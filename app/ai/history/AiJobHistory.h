#pragma once

#include "ai/jobs/AiJobs.h"
#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"
#include "patterns/document/PatternDocument.h"

/// The AI jobs of the user, and what he can do with each. They stay up to date while their page is there.
class AiJobHistory : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// Which ones it shows: "all", "pending", "success" or "failed".
    Q_PROPERTY(QString part READ part WRITE setPart NOTIFY changed)
    /// How many each part has, as far as that is known.
    Q_PROPERTY(QVariantMap counts MEMBER m_counts NOTIFY changed)
    Q_PROPERTY(PagedList *jobs READ jobs CONSTANT)

    Q_PROPERTY(PageAction *fetching MEMBER fetching CONSTANT)
    Q_PROPERTY(PageAction *cancelling MEMBER cancelling CONSTANT)
    Q_PROPERTY(PageAction *deleting MEMBER deleting CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;

    QString part() const { return m_part; }
    void setPart(const QString &part);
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
    void handedOver();

private:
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
    int m_page = 0;
    PagedListOf<VoziruroJob, &VoziruroJob::jobId> m_jobs{
        [this](int page, int pageSize) { return shared<AiJobs>().fetchJobs(m_part, page, pageSize); }};
};
