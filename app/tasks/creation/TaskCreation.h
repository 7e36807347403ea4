#pragma once

#include "core/sharing/SharedObjects.h"

#include <QObject>

class BeadTasks;
class Router;

/// Makes bead tasks of the user's patterns, step by step with him.
class TaskCreation : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(TaskCreation)

public:
    TaskCreation(BeadTasks &tasks, Router &router);

    /// Lets the user choose one of his finished patterns first.
    Q_INVOKABLE void createFromLibrary();
    Q_INVOKABLE void createFrom(const QString &documentId);

private:
    BeadTasks &m_tasks;
    Router &m_router;
};
