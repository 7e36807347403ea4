#include "TaskCreation.h"

TaskCreation::TaskCreation(BeadTasks &tasks, Router &router)
    : m_tasks(tasks)
    , m_router(router)
{
}

void TaskCreation::createFromLibrary() { }

void TaskCreation::createFrom(const QString &) { }
