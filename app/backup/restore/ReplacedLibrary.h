#pragma once

#include "store/database/Connection.h"

#include <functional>

// What the user had before a restore lies in a file beside the library, until the next restore.

/// Changes the library by replace(), completely or not at all, and keeps what it was before.
void replaceLibrary(Connection &connection, const QString &libraryFile, const std::function<void()> &replace);

struct ReplacedLibrary {
    QString file;
    QDateTime replacedAt;
};
std::optional<ReplacedLibrary> replacedLibrary(Connection &connection, const QString &libraryFile);

/// Puts it back. What the library is now is kept in its place.
void bringBackReplacedLibrary(Connection &connection, const QString &libraryFile);
