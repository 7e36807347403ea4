#include "FileNames.h"

#include <QHash>

SplitFileName splitFileExtension(const QString &fileName, const QString &defaultExtension)
{
    const qsizetype dot = fileName.lastIndexOf('.');
    return dot < 0 ? SplitFileName{fileName, defaultExtension}
                   : SplitFileName{fileName.left(dot), fileName.mid(dot + 1)};
}

QString mimeTypeForExtension(const QString &extension)
{
    static const QHash<QString, QString> types = {
        {"png", "image/png"}, {"jpg", "image/jpeg"}, {"jpeg", "image/jpeg"},
        {"gif", "image/gif"}, {"bmp", "image/bmp"},  {"webp", "image/webp"},
    };
    return types.value(extension.toLower(), "application/octet-stream");
}
