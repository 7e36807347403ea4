#include "SaveFolder.h"

#include "core/failure/Failure.h"
#include "store/folders/FolderTree.h"

QCoro::Task<QVariantList> foldersToSaveIn(DocumentLibrary &library)
{
    QVariantList shown;
    try {
        const QList<LibraryFolder> folders = co_await library.folders();
        for (const LibraryFolder &folder : folders)
            shown += QVariantMap{{"id", folder.id}, {"name", folderPath(folder, folders)}};
    } catch (const Failure &error) {
        qWarning("The folders cannot be read: %s", error.what());
    }
    co_return shown;
}

QString presentFolder(const QVariantList &folders, const QString &id)
{
    const auto hasId = [&](const QVariant &folder) { return folder.toMap()["id"] == id; };
    return std::ranges::any_of(folders, hasId) ? id : QString();
}
