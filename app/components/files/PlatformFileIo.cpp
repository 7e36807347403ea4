/*
 * Asks where a file shall go, writes it in the background and remembers its folder in the
 * preferences. saveBytes() reads the remembered folder first, for the dialog to start with, and
 * stores the new one only after the file is written. The object may be gone after a wait, so a
 * QPointer to the dialogs is asked before the preferences or the dialogs are used again.
 */
#include "PlatformFileIo.h"

#include "components/files/FileDialogs.h"
#include "core/failure/Failure.h"
#include "core/files/FileNames.h"
#include "core/files/SafeFile.h"
#include "core/settings/Preferences.h"
#include "core/tasks/InBackground.h"
#include "core/tasks/Logged.h"

#include <QFileInfo>
#include <QPointer>

static const QString exportDirectory = "desktop_export_directory_v1";

static bool isPicture(const QString &extension) { return mimeTypeForExtension(extension).startsWith("image/"); }

/// A name may come with its extension. But "Rose 2.0" has none, and only pictures end like pictures.
static SplitFileName splitExportName(const QString &name, const QString &extension)
{
    const SplitFileName split = splitFileExtension(name, extension);
    // When "png" is wanted, an ending "jpg" stays, as both are pictures. An ending "0" does not
    // count, so "Rose 2.0" becomes "Rose 2.0.png".
    const bool isExtension = split.extension == extension || (isPicture(extension) && isPicture(split.extension));
    return isExtension ? split : SplitFileName{name, extension};
}

QCoro::Task<SaveResult> PlatformFileIo::saveBytes(QByteArray bytes, QString extension, QString name)
{
    const QPointer dialogs(&m_dialogs); // they go with this object, when the program ends
    const SplitFileName split = splitExportName(name, extension);
    const QString folder = co_await readExportDirectory();
    if (!dialogs)
        co_return {};
    const QString fileName = split.baseName + '.' + split.extension;
    const QString path = co_await m_dialogs.saveFile("Save File", fileName, folder, split.extension);
    if (path.trimmed().isEmpty())
        co_return {};

    const auto write = [path, bytes] {
        // write() returns how many bytes were taken, or -1, so a file that took only some of them
        // counts as failed.
        writeFile(path, [&](QIODevice &file) { return file.write(bytes) == bytes.size(); });
        return true;
    };
    co_await logged("PlatformFileIo._saveBytesNative error:", inBackground(write));
    const QFileInfo file(path);
    if (dialogs)
        storeExportDirectory(file.path());
    co_return {true, path, file.path(), file.fileName()};
}

QCoro::Task<QString> PlatformFileIo::readExportDirectory()
{
    const QPointer dialogs(&m_dialogs);
    const QString folder = m_preferences.text(exportDirectory).value_or(QString());
    if (folder.trimmed().isEmpty())
        co_return {};
    const auto exists = [folder] { return QFileInfo(folder).isDir(); }; // it may lie on a slow network
    if (co_await inBackground(exists))
        co_return folder;
    // This also forgets a folder whose drive is merely absent now, or whose path has become a
    // file.
    if (dialogs)
        clearExportDirectory();
    co_return {};
}

void PlatformFileIo::storeExportDirectory(const QString &folder)
{
    if (!folder.trimmed().isEmpty())
        m_preferences.store(exportDirectory, folder);
}

void PlatformFileIo::clearExportDirectory() { m_preferences.remove(exportDirectory); }
