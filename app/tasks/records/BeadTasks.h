#pragma once

#include "core/sharing/LoadedValue.h"
#include "core/sharing/SharedObjects.h"
#include "store/database/StoredSubject.h"

/// The pictures that the user makes of real beads: co_await tasks.read(beadTaskSummaries).
class BeadTasks : public StoredSubject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(BeadTasks)

    /// How many are planned or being worked on.
    Q_PROPERTY(LoadedValue *activeCount READ activeCount CONSTANT)

public:
    explicit BeadTasks(Database &database, QObject *parent = nullptr);

    LoadedValue *activeCount() { return &m_activeCount; }

private:
    LoadedValue m_activeCount;
};
