#pragma once

#include <QObject>
#include <QTimer>

class BeadTasks;

/// Runs the timer of a bead task while the user has it before him, unless he has stopped it. It rests while he looks at
/// something else, and when this goes.
class TaskClock : public QObject {
public:
    TaskClock(BeadTasks &tasks, const QString &taskId, QObject *parent);
    ~TaskClock() override;

    void setSeen(bool isSeen);
    /// As the user wants it, whatever became of the timer meanwhile.
    void setWanted(bool isWanted);

private:
    void run(bool runs);

    BeadTasks &m_tasks;
    const QString m_taskId;
    bool m_isWanted = true;
    bool m_isSeen = false;
    QTimer m_minutes;
};
