#pragma once

#include <QString>

/// Whether the beads of a document, or of its summary, are others than those of a brand. An empty key stands for no
/// brand.
template <class Document> bool hasOtherBeads(const Document &document, const QString &brandKey)
{
    const QString key = document.beadBrandKey.value_or(QString());
    const bool hasNone = key.isEmpty() || key.startsWith("__skip__");
    return document.docType == "local" && (hasNone || (!brandKey.isEmpty() && key != brandKey));
}
