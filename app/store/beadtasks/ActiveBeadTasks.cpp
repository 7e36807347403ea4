#include "ActiveBeadTasks.h"

#include "store/beadtasks/BeadTaskSummary.h"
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
    const int count = co_await m_database.run(activeBeadTaskCount);
    if (!self || count == m_count)
        co_return;
    m_count = count;
    emit changed();
}
