#include "SaveFolder.h"

#include "core/failure/Failure.h"

static QString pathOf(const LibraryFolder &folder, const QList<LibraryFolder> &folders)
{
    QStringList path{folder.name};
    auto parent = std::ranges::find(folders, folder.parentId, &LibraryFolder::id);
    while (parent != folders.end() && path.size() <= folders.size()) { // damaged ones may lie in each other
        path.prepend(parent->name);
        parent = std::ranges::find(folders, parent->parentId, &LibraryFolder::id);
    }
    return path.join(" / ");
}

QCoro::Task<QVariantList> foldersToSaveIn(DocumentLibrary &library)
{
    QVariantList shown;
    try {
        const QList<LibraryFolder> folders = co_await library.folders();
        for (const LibraryFolder &folder : folders)
            shown += QVariantMap{{"id", folder.id}, {"name", pathOf(folder, folders)}};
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
