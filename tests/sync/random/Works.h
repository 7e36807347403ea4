#pragma once

#include "standin/cloud/Cloud.h"
#include "store/database/Connection.h"
#include "store/documents/DocumentPublication.h"
#include "store/sync/SyncEntityState.h"

#include <QSet>

struct PatternDocument;

namespace random_sync {

/// Every stroke paints a cell that no other one paints, in a colour of its own, and so leaves its mark: a version of a
/// work is a set of marks.
using Marks = QSet<int>;

void leaveMark(PatternDocument &document, int mark);
Marks marksOf(const PatternDocument &document);

/// A work in the library of a computer.
struct Work {
    QString id;
    QString name;
    QString folderId;
    /// The name of its folder in the cloud; empty at the top.
    QString folder;
    /// Those that are here.
    Marks marks;
    bool hasContent = true;
    DocumentPublication publication;
    SyncEntityState state;
};
QList<Work> worksOf(Connection &connection);

/// "name in parent" of each folder that the cloud has, by their sync ids.
QMap<QString, QString> foldersOf(Connection &connection);
QMap<QString, QString> foldersOf(const standin::UserCloud &cloud);

} // namespace random_sync
