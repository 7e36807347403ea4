#include "ActiveBeadTasks.h"

#include "store/database/Database.h"

#include <QPointer>

ActiveBeadTasks::ActiveBeadTasks(Database &database, QObject *parent)
    : QObject(parent)
    , m_database(database)
{
}

QCoro::Task<> ActiveBeadTasks::refresh()
{
    const QPointer self(this);
    // Old files hold other names for work in progress, so the finished ones are named.
    const int count = co_await m_database.run([](Connection &connection) {
        return connection.value("SELECT COUNT(*) FROM bead_tasks WHERE status NOT IN ('done', 'cancelled')").toInt();
    });
    if (!self || count == m_count)
        co_return;
    m_count = count;
    emit changed();
}
