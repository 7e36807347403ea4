/*
 * Turns requests for files and folders into a FileQuestion, which ask() answers through the
 * answerer or a view shown by Layers. The answer is a list of local paths, and an empty list
 * stands for no choice. Opening files also remembers their folder, where a later question with the
 * same first extension starts. Reading files and looking for a free name happen in the background.
 */
#include "FileDialogs.h"

#include "components/layers/Layers.h"
#include "core/failure/Failure.h"
#include "core/files/FileNames.h"
#include "core/files/SafeFile.h"
#include "core/tasks/InBackground.h"

#include <QFileInfo>
#include <QStandardPaths>
#include <QUrl>

QString FileDialogs::usualFolder(const QStringList &extensions) const
{
    // The first extension stands for the whole list, so {"png", "jpg"} and {"png"} share a folder,
    // but {"jpg", "png"} has its own.
    const QString kind = extensions.value(0);
    if (m_lastFolders.contains(kind))
        return m_lastFolders[kind];
    const bool isForPictures = mimeTypeForExtension(kind).startsWith("image/");
    return QStandardPaths::writableLocation(isForPictures ? QStandardPaths::PicturesLocation
                                                          : QStandardPaths::DocumentsLocation);
}

QCoro::Task<QStringList> FileDialogs::ask(FileQuestion question)
{
    // A folder given by the caller wins. This comes before the answerer, which thus sees the
    // folder filled in.
    if (question.folder.isEmpty())
        question.folder = usualFolder(question.extensions);
    if (answerer)
        co_return answerer(question);

    const QUrl folder = QUrl::fromLocalFile(question.folder);
    QVariantMap properties{{"title", question.title}, {"startFolder", folder}};
    QString view = "Tessellane.Components/SystemFolderDialog";
    if (question.kind != FileQuestion::openFolder) {
        view = "Tessellane.Components/SystemFileDialog";
        properties["extensions"] = question.extensions;
        properties["several"] = question.kind == FileQuestion::openFiles;
        if (question.kind == FileQuestion::saveFile)
            properties["newFile"] = QUrl::fromLocalFile(question.folder + '/' + question.fileName);
    }
    const QVariant answer = co_await m_layers.ask(view, properties);
    QStringList paths;
    // An answer that is not a list gives no paths. An address that is not a local file gives an
    // empty one.
    for (const QVariant &address : answer.toList())
        paths << address.toUrl().toLocalFile();
    co_return paths;
}

QCoro::Task<QStringList> FileDialogs::openFiles(QStringList extensions, bool several)
{
    const FileQuestion question{.kind = several ? FileQuestion::openFiles : FileQuestion::openFile,
                                .extensions = extensions};
    // The dialog may outlast this object. The paths are still returned then, but no folder is
    // noted.
    const QPointer self(this);
    const QStringList paths = co_await ask(question);
    if (self && !paths.isEmpty())
        m_lastFolders[extensions.value(0)] = QFileInfo(paths[0]).path();
    co_return paths;
}

/// The dialogs of the system take every name, such as "cat.png" for a project. Nothing is replaced under another name
/// than the one that the user has seen.
static QString withRightEnding(const QString &path, const QString &extension)
{
    const QFileInfo file(path);
    const auto isPicture = [](const QString &ending) { return mimeTypeForExtension(ending).startsWith("image/"); };
    const QString ending = file.suffix();
    // "cat.PNG" is right for "png", as case does not count. Two different picture endings also
    // match when they share a MIME type.
    const bool isRight = ending.compare(extension, Qt::CaseInsensitive) == 0
        || (isPicture(ending) && mimeTypeForExtension(ending) == mimeTypeForExtension(extension));
    // This path is returned even if the file exists: it is the name that the user has chosen.
    if (isRight)
        return path;
    // Only a picture ending is dropped: "cat.png" gives the base "cat", while "my.notes" stays
    // whole and gets the extension after it.
    const QString base = file.path() + '/' + (isPicture(ending) ? file.completeBaseName() : file.fileName());
    // If "cat.csv" is taken, "cat (2).csv" is tried, then "cat (3).csv", until one is free.
    QString free = base + '.' + extension;
    for (int number = 2; QFile::exists(free); ++number)
        free = QString("%1 (%2).%3").arg(base).arg(number).arg(extension);
    return free;
}

QCoro::Task<QString> FileDialogs::saveFile(QString title, QString fileName, QString folder, QString extension)
{
    const FileQuestion question{FileQuestion::saveFile, title, folder, safeFileName(fileName), {extension}};
    const QString path = (co_await ask(question)).value(0);
    // No path means no choice. Without this check, an ending would be added to an empty name.
    if (path.trimmed().isEmpty())
        co_return {};
    // Looking for a free name asks the disk, which may be slow.
    co_return co_await inBackground([=] { return withRightEnding(path, extension); });
}

QCoro::Task<QString> FileDialogs::openFolder(QString title, QString folder)
{
    const FileQuestion question{FileQuestion::openFolder, title, folder};
    // Empty when nothing was chosen, as value(0) gives a default string for an empty list.
    co_return (co_await ask(question)).value(0);
}

static PickedFile read(const QString &path)
{
    // A missing file and one that cannot be read end in the same Failure.
    const auto bytes = QFile::exists(path) ? readFile(path) : std::nullopt;
    if (!bytes)
        throw Failure(path + " cannot be read", "fileOpenError");
    return {path, QFileInfo(path).fileName(), *bytes};
}

QCoro::Task<QList<PickedFile>> FileDialogs::pickFiles(QStringList extensions)
{
    const QStringList paths = co_await openFiles(extensions);
    // The first file that cannot be read ends the loop with its Failure, and those read before it
    // are dropped.
    const auto readAll = [paths] {
        QList<PickedFile> files;
        for (const QString &path : paths)
            files << read(path);
        return files;
    };
    co_return co_await inBackground(readAll);
}
