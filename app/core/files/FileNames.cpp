/*
 * Makes names fit for files, splits off extensions and finds the type that belongs to one. The
 * functions share no state; those that replace signs differ in how much they let through.
 */
#include "FileNames.h"

#include <QDateTime>
#include <QHash>
#include <QRegularExpression>

SplitFileName splitFileExtension(const QString &fileName, const QString &defaultExtension)
{
    const qsizetype dot = fileName.lastIndexOf('.');
    // Of "a.tar.gz" only "gz" is the extension. A dot at the very end gives an empty one, not the
    // default.
    return dot < 0 ? SplitFileName{fileName, defaultExtension}
                   : SplitFileName{fileName.left(dot), fileName.mid(dot + 1)};
}

QString safeFileName(QString name)
{
    static const QRegularExpression unsafe(R"([\\/:*?"<>|\x00-\x1F]|[. ]+$)");
    // They lead to devices, whatever extension they have.
    static const QRegularExpression reserved(R"(^(CON|PRN|AUX|NUL|CONIN\$|CONOUT\$|(COM|LPT)[0-9¹²³]) *(?=\.|$))",
                                             QRegularExpression::CaseInsensitiveOption);
    // A run of dots and spaces at the end becomes a single underscore, and "nul.txt" becomes
    // "nul_.txt".
    return name.replace(unsafe, "_").replace(reserved, "\\1_");
}

QString fileNameFor(QString patternName)
{
    static const QRegularExpression unusual(R"(\W)", QRegularExpression::UseUnicodePropertiesOption);
    // Letters of any script stay, and underscores are not merged: "a - b" becomes "a___b".
    return patternName.replace(unusual, "_");
}

QString sanitizeExportFileName(QString name)
{
    static const QRegularExpression others(R"([^\w\x{4e00}-\x{9fa5}]+|_+)"); // of all letters only these are safe
    static const QRegularExpression edges("^_|_$");
    constexpr int longest = 40;
    // The first step can leave underscores side by side: "a -_b" becomes "a__b" and only then
    // "a_b". A name of nothing but signs ends up empty here.
    name.replace(others, "_").replace(QRegularExpression("_+"), "_").remove(edges);
    return name.isEmpty() ? "pixel" : name.left(longest);
}

QString timestampedFileName(const QString &base)
{
    return QString("%1_%2").arg(base).arg(QDateTime::currentMSecsSinceEpoch());
}

QString mimeTypeForExtension(const QString &extension)
{
    static const QHash<QString, QString> types = {
        {"png", "image/png"}, {"jpg", "image/jpeg"}, {"jpeg", "image/jpeg"},
        {"gif", "image/gif"}, {"bmp", "image/bmp"},  {"webp", "image/webp"},
    };
    return types.value(extension.toLower(), "application/octet-stream");
}
