#pragma once

#include "ai/jobs/AiJobs.h"

#include <QImage>

/// A photo that waits until the server has time for it.
struct LocalConvertTask {
    Q_GADGET
    /// Begins with "local_", as that of no job does.
    FIELD(QString, id)
    FIELD(QDateTime, createdAt)
    /// The key of the text that tells why the server did not take it. It then waits for the user.
    FIELD(QString, failure)
    Q_PROPERTY(int width READ width)
    Q_PROPERTY(int height READ height)
    Q_PROPERTY(bool isPro READ isPro)
    Q_PROPERTY(QImage picture MEMBER picture)

public:
    ImageToPixel request{};
    /// The photo, small.
    QImage picture{};

    int width() const { return request.size.width(); }
    int height() const { return request.size.height(); }
    bool isPro() const { return request.isPro == true; }

    /// What it asks for never changes.
    bool operator==(const LocalConvertTask &other) const { return id == other.id && failure == other.failure; }
};

/// The photos that wait to become pixel art: they are sent one at a time, and only while a page shows them. They are
/// gone when the program ends, or its user.
class LocalConvertQueue : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(LocalConvertQueue)

    /// Each a LocalConvertTask, the next one first.
    Q_PROPERTY(QVariant tasks READ tasksForQml NOTIFY changed)

public:
    explicit LocalConvertQueue(AiJobs &jobs);

    const QList<LocalConvertTask> &tasks() const { return m_tasks; }

    /// Gives a photo to the server at once if nothing else is under way there, else it waits here. Returns whether it
    /// waits. Fails with a Failure when the server does not want it.
    [[nodiscard]] QCoro::Task<bool> submit(ImageToPixel request);
    /// One that is just being sent is cancelled.
    Q_INVOKABLE void remove(const QString &id);

    /// Lets them go on while a page is there, for which this also follows the jobs.
    Q_INVOKABLE void follow(QObject *page);
    /// The user asks again for those that were refused.
    Q_INVOKABLE void retry();

signals:
    void changed();

private:
    void add(const ImageToPixel &request);
    void sendNext();
    [[nodiscard]] QCoro::Task<> send(LocalConvertTask task);
    bool isWaiting(const QString &id) const;
    QVariant tasksForQml() const { return FieldForm<QList<LocalConvertTask>>::show(m_tasks); }

    AiJobs &m_jobs;
    QList<LocalConvertTask> m_tasks;
    QList<QPointer<QObject>> m_pages;
    bool m_isSending = false;
};
