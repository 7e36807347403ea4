#pragma once

#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QObject>

class Database;

/// How many bead pictures the user is working on or has planned.
class ActiveBeadTasks : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(ActiveBeadTasks)

    Q_PROPERTY(int count READ count NOTIFY changed)

public:
    explicit ActiveBeadTasks(Database &database, QObject *parent = nullptr);

    int count() const { return m_count; }

    /// Counts again; the last count stays when that fails.
    [[nodiscard]] QCoro::Task<> refresh();

signals:
    void changed();

private:
    Database &m_database;
    int m_count = 0;
};
