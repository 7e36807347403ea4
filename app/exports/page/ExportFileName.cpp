/*
 * Makes names for exported files out of a pattern's name and the present time in milliseconds.
 */
#include "ExportFileName.h"

#include <QDateTime>
#include <QRegularExpression>

QString sanitizeExportFileName(QString name)
{
    static const QRegularExpression others(R"([^\w\x{4e00}-\x{9fa5}]+|_+)"); // of all letters only these are safe
    static const QRegularExpression edges("^_|_$");
    constexpr int longest = 40;
    // The first step can leave neighbours: "/a_/b" becomes "_a__b", then "_a_b", and without its
    // edges "a_b".
    name.replace(others, "_").replace(QRegularExpression("_+"), "_").remove(edges);
    return name.isEmpty() ? "pixel" : name.left(longest);
}

QString timestampedFileName(const QString &base)
{
    return QString("%1_%2").arg(base).arg(QDateTime::currentMSecsSinceEpoch());
}
