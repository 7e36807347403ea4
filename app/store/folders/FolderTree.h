#pragma once

#include "store/folders/LibraryFolder.h"

#include <QSet>

// Where folders lie in each other. Damaged ones may do so in a circle.

/// The names from the top down to a folder: "Animals / Cats".
QString folderPath(const LibraryFolder &folder, const QList<LibraryFolder> &all);

/// The ids of a folder and of all in it.
QSet<QString> folderTree(const QString &id, const QList<LibraryFolder> &all);
