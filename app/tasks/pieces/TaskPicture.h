#pragma once

#include "components/pages/PageObject.h"

#include <QCache>
#include <QCoro/QCoroTask>
#include <QImage>

class BeadTasks;

/// The small pictures of bead tasks, loaded when somebody looks. Those seen last stay in memory.
class TaskPictures : public QObject {
    Q_OBJECT

public:
    explicit TaskPictures(BeadTasks &tasks)
        : m_tasks(tasks)
    {
    }

    /// Nothing while it has to be loaded.
    const QImage *find(const QString &taskId) const { return m_pictures.object(taskId); }
    /// Null for a task without one.
    [[nodiscard]] QCoro::Task<QImage> load(QString taskId);

private:
    static constexpr int mostKilobytes = 16 * 1024;

    BeadTasks &m_tasks;
    QCache<QString, QImage> m_pictures{mostKilobytes};
};

/// The small picture of one task, for a view: `TaskPicture { id: picture; taskId: task.id }`.
class TaskPicture : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QString taskId READ taskId WRITE setTaskId NOTIFY changed)
    /// Null while it is loading, and for a task without one.
    Q_PROPERTY(QImage image MEMBER m_image NOTIFY changed)
    Q_PROPERTY(bool isMissing READ isMissing NOTIFY changed)

public:
    using PageObject::PageObject;

    const QString &taskId() const { return m_taskId; }
    void setTaskId(const QString &taskId);
    bool isMissing() const { return m_isLoaded && m_image.isNull(); }

signals:
    void changed();

private:
    [[nodiscard]] QCoro::Task<> load();
    void show(const QImage &image);

    QString m_taskId;
    QImage m_image;
    bool m_isLoaded = false;
};
