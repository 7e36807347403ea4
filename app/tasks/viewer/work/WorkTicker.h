#pragma once

#include "tasks/records/BeadTaskSummary.h"

#include <QQmlEngine>
#include <QTimer>

/// Tells how long somebody has worked on a bead task, second by second while its timer runs.
class WorkTicker : public QObject {
    Q_OBJECT
    QML_ELEMENT

    /// A BeadTaskSummary.
    Q_PROPERTY(QVariant task READ task WRITE setTask NOTIFY changed)
    /// 59:59, 1:00:00
    Q_PROPERTY(QString text READ text NOTIFY changed)

public:
    explicit WorkTicker(QObject *parent = nullptr);

    QVariant task() const { return QVariant::fromValue(m_task); }
    void setTask(const QVariant &task);
    QString text() const;

signals:
    void changed();

private:
    BeadTaskSummary m_task;
    QTimer m_clock;
};

/// With the part that the running timer has not added yet.
qint64 workSeconds(const BeadTaskSummary &task, const QDateTime &now);
QString workTimeText(qint64 seconds);
