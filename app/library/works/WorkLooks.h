#pragma once

#include "store/documents/DocumentSummary.h"

#include <QCache>
#include <QCoro/QCoroTask>
#include <QImage>
#include <QObject>

class Database;

/// What a card shows of a work beside its summary.
struct WorkLook {
    /// Null for a work without a picture.
    QImage picture;
    int frameCount = 0;
    int colorCount = 0;
    /// For a work whose content is still on the server, as its picture is.
    QString cloudSyncId{};
    QString cloudContentHash{};
};

/// The looks of the works. Those seen last stay in memory, so that they are there at once when the user comes back.
class WorkLooks : public QObject {
    Q_OBJECT

public:
    explicit WorkLooks(Database &database)
        : m_database(database)
    {
    }

    /// Nothing while it has to be loaded.
    const WorkLook *find(const DocumentSummary &work) const { return m_looks.object(keyOf(work)); }
    [[nodiscard]] QCoro::Task<WorkLook> load(DocumentSummary work);

    /// Changes with the picture.
    static QString keyOf(const DocumentSummary &work);

private:
    static constexpr int mostKilobytes = 32 * 1024;

    Database &m_database;
    QCache<QString, WorkLook> m_looks{mostKilobytes};
};
