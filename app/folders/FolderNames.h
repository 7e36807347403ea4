#pragma once

#include "store/documents/DocumentLibrary.h"
#include "store/folders/FolderIndex.h"

class Layers;

/// Asks for the name of a folder that exists or that is to be made in another one. An empty answer changes nothing.
[[nodiscard]] QCoro::Task<QString> askForFolderName(Layers &layers, FolderIndex tree, QString parentId,
                                                    QString renamedId = {});

/// Makes a folder with the name that the user gives it. The id is empty when there is none now: then the user did not
/// want it, or knows why.
[[nodiscard]] QCoro::Task<QString> makeNamedFolder(DocumentLibrary &library, Layers &layers, QString parentId);
