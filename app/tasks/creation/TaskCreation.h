#pragma once

#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QObject>

class BeadTasks;
class ColorSystems;
class Layers;
class LibraryActions;
class Router;

/// Makes bead tasks of the user's patterns, step by step with him.
class TaskCreation : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(TaskCreation)

public:
    TaskCreation(BeadTasks &tasks, LibraryActions &library, Router &router, Layers &layers,
                 const ColorSystems &systems);

    /// Lets the user choose one of his patterns first.
    Q_INVOKABLE void createFromLibrary();

    /// Tells that there are new tasks. Whoever has made a single one may want to begin.
    void offerStart(const QStringList &taskIds);

    /// Makes tasks of the documents in which older versions noted how far they are built, once of each.
    [[nodiscard]] QCoro::Task<> takeOverOldTasks();

signals:
    void created(const QStringList &taskIds);

private:
    [[nodiscard]] QCoro::Task<> choosePattern();
    [[nodiscard]] QCoro::Task<> askWhetherToStart(QString taskId);

    BeadTasks &m_tasks;
    LibraryActions &m_library;
    Router &m_router;
    Layers &m_layers;
    const ColorSystems &m_systems;
};
