/*
 * Waits first for the choice, then for the reading, and takes only the first file picked.
 */
#include "PickTable.h"

#include "components/files/FileDialogs.h"

#include <QPointer>

QCoro::Task<std::optional<Table>> pickTable(FileDialogs &dialogs, const TableFiles &files)
{
    const QPointer there(&dialogs); // the other goes with it
    const QList<PickedFile> picked = co_await dialogs.pickFiles({"csv", "txt", "xlsx"});
    // The wait may outlast both references, so this check comes before any use of files.
    if (!there || picked.isEmpty())
        co_return std::nullopt;
    co_return co_await files.read(picked.first().bytes);
}
