#pragma once

#include "ai/jobs/AiJobs.h"

/// What a run has made: a PNG whose pixels are cells, as a rule as many as the job says.
struct AiPicture {
    QByteArray png;
    VoziruroJob job;
    std::optional<AiPlace> place{};
};

/// The way from a wish to its picture, for whoever waits for it and may give it up. It belongs to what shows it, such
/// as the object of a page; when that closes, the job goes on, is paid, and lies among the jobs.
///
///     AiRun m_run{m_jobs};
///     const std::optional<AiPicture> picture = co_await m_run.make(requestFor(TextToPixel{…}));
///     if (!self || !picture)
///         co_return; // given up, by the user or for a newer wish
class AiRun : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("the object of a page has it")

    /// What it does now. Preparing is what comes before the wish is sent, such as understanding the user's words.
    Q_PROPERTY(Phase phase READ phase NOTIFY changed)
    /// The VoziruroJob, once there is one.
    Q_PROPERTY(QVariant job READ jobForQml NOTIFY changed)
    /// When it began.
    Q_PROPERTY(QDateTime startedAt READ startedAt NOTIFY changed)

public:
    enum Phase { Idle, Preparing, Submitting, Pending, Running, Fetching };
    Q_ENUM(Phase)

    explicit AiRun(AiJobs &jobs, QObject *parent = nullptr);

    Phase phase() const { return m_phase; }
    bool isRunning() const { return m_phase != Idle; }
    const std::optional<VoziruroJob> &job() const { return m_job; }
    QDateTime startedAt() const { return m_startedAt; }

    /// Each gives up what the run did before. They return nothing when they are given up themselves, and fail with a
    /// Failure whose text says whether the picture may still come.
    [[nodiscard]] QCoro::Task<std::optional<AiPicture>> make(AiRequest request);
    /// For a wish that has to be found out first. Given up meanwhile, nothing is sent.
    [[nodiscard]] QCoro::Task<std::optional<AiPicture>> make(QCoro::Task<AiRequest> preparing);

    /// Nobody wants the picture any more: its job is cancelled, also when it is only being submitted. That may come too
    /// late, and what was paid may be gone.
    Q_INVOKABLE void giveUp();

signals:
    void changed();

private:
    struct Try;
    std::shared_ptr<Try> begin(Phase phase);
    void show(Phase phase, const std::optional<VoziruroJob> &job = {});
    void end();
    QVariant jobForQml() const { return m_job ? QVariant::fromValue(*m_job) : QVariant(); }
    /// All of it, from the wish on.
    static QCoro::Task<std::optional<AiPicture>> work(QPointer<AiRun> self, std::shared_ptr<Try> present,
                                                      QCoro::Task<AiRequest> preparing);
    static QCoro::Task<std::optional<AiPicture>> fetch(QPointer<AiRun> self, std::shared_ptr<Try> present,
                                                       VoziruroJob job);

    AiJobs &m_jobs;
    std::shared_ptr<Try> m_present;
    Phase m_phase = Idle;
    std::optional<VoziruroJob> m_job;
    QDateTime m_startedAt;
};
