#pragma once

#include <QString>

struct SplitFileName {
    QString baseName;
    QString extension;

    bool operator==(const SplitFileName &) const = default;
};

/// Splits at the last dot. A name without one gets the default extension.
SplitFileName splitFileExtension(const QString &fileName, const QString &defaultExtension);

/// The nearest name that a file can have on Windows, too.
QString safeFileName(QString name);

/// The name of a pattern as that of a file.
QString fileNameFor(QString patternName);
/// The name of a file that goes to others: short and with few special signs.
QString sanitizeExportFileName(QString name);

/// With the time behind it, so that no export replaces another.
QString timestampedFileName(const QString &base);

/// The type of an image file; the extension comes without its dot.
QString mimeTypeForExtension(const QString &extension);
