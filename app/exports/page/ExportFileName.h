#pragma once

#include <QString>

/// What remains of a pattern's name in the name of a file.
QString sanitizeExportFileName(QString name);

/// With the time behind it, so that no export replaces another.
QString timestampedFileName(const QString &base);
