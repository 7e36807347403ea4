#pragma once

#include "api/homework/FinishedPiece.h"
#include "core/sharing/SharedObjects.h"
#include "store/database/StoredSubject.h"

/// What the user has made of published works, as his bead tasks tell.
class FinishedPieces : public StoredSubject {
    Q_OBJECT

public:
    explicit FinishedPieces(Database &database, QObject *parent = nullptr)
        : StoredSubject(database, {"bead_tasks"}, parent)
    {
    }
};

/// The latest piece, or that of a task.
std::optional<FinishedPiece> finishedPiece(Connection &connection, qint64 artworkId, const QString &taskId = {});
