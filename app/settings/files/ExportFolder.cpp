/*
 * Keeps a copy of the stored export folder for the view and changes both together. Reading,
 * choosing and clearing all end in the same method, which takes over the path and signals a real
 * change only. Choosing and clearing write to the store before the copy changes.
 */
#include "ExportFolder.h"

#include "components/files/FileDialogs.h"
#include "components/files/PlatformFileIo.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/RunAlone.h"

#include <QDir>

QString ExportFolder::path() const { return QDir::toNativeSeparators(m_path); }

QString ExportFolder::name() const
{
    // QDir takes an empty path for the current directory, so it must not get that far.
    if (m_path.isEmpty())
        return {};
    const QString name = QDir(m_path).dirName();
    return name.isEmpty() ? path() : name; // a drive has none
}

void ExportFolder::refresh() { runAlone(read()); }

void ExportFolder::choose()
{
    m_choosing.run([this] { return ask(); },
                   [this](bool isChosen) {
                       if (isChosen)
                           tell("settingsDefaultExportDirectoryUpdated");
                       else
                           tell("settingsDefaultExportDirectoryNotUpdated", {}, {{"tone", "warning"}});
                   });
}

void ExportFolder::clear()
{
    shared<PlatformFileIo>().clearExportDirectory();
    show({});
    tell("settingsDefaultExportDirectoryCleared");
}

QCoro::Task<> ExportFolder::read()
{
    const QPointer self(this);
    const QString path = co_await shared<PlatformFileIo>().readExportDirectory();
    if (self)
        show(path);
}

QCoro::Task<bool> ExportFolder::ask()
{
    const QPointer self(this);
    const QString title = shared<LanguageController>().translate("settingsDefaultExportDirectory");
    const QString path = co_await shared<FileDialogs>().openFolder(title, m_path);
    // A dialog left without a folder counts as not chosen, and the stored one stays.
    if (!self || path.trimmed().isEmpty())
        co_return false;
    shared<PlatformFileIo>().storeExportDirectory(path);
    show(path);
    co_return true;
}

void ExportFolder::show(const QString &path)
{
    // The exchange returns the old path, so the new one is in place before listeners read it.
    if (std::exchange(m_path, path) != path)
        emit changed();
}
