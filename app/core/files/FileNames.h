#pragma once

#include <QString>

struct SplitFileName {
    QString baseName;
    QString extension;

    bool operator==(const SplitFileName &) const = default;
};

/// Splits at the last dot. A name without one gets the default extension.
SplitFileName splitFileExtension(const QString &fileName, const QString &defaultExtension);

/// The type of an image file; the extension comes without its dot.
QString mimeTypeForExtension(const QString &extension);
