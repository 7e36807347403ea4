#pragma once

#include "tasks/records/BeadTaskSummary.h"

#include <QQmlEngine>
#include <QTimer>

/// With the part that the running timer has not added yet.
qint64 workSeconds(const BeadTaskSummary &task, const QDateTime &now);
QString workTimeText(qint64 seconds);

/// Tells how long somebody has worked on a bead task, second by second while its timer runs.
class TaskTime : public QObject {
    Q_OBJECT
    QML_ELEMENT

    /// A BeadTaskSummary.
    Q_PROPERTY(QVariant task READ task WRITE setTask NOTIFY changed)
    Q_PROPERTY(qint64 seconds READ seconds NOTIFY changed)
    /// 59:59, 1:00:00
    Q_PROPERTY(QString text READ text NOTIFY changed)

public:
    explicit TaskTime(QObject *parent = nullptr);

    QVariant task() const { return QVariant::fromValue(m_task); }
    void setTask(const QVariant &task);
    qint64 seconds() const { return workSeconds(m_task, QDateTime::currentDateTime()); }
    QString text() const { return workTimeText(seconds()); }

signals:
    void changed();

private:
    BeadTaskSummary m_task;
    QTimer m_clock;
};
