#pragma once

#include "store/documents/DocumentLibrary.h"

/// The folders that a document can be saved in, each {id, name}, where the name tells in which others it lies. None
/// when they cannot be read.
[[nodiscard]] QCoro::Task<QVariantList> foldersToSaveIn(DocumentLibrary &library);

/// The id of a folder, or an empty one when these have none with it any more.
QString presentFolder(const QVariantList &folders, const QString &id);
