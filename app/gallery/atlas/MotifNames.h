#pragma once

#include <QString>

/// The text for readers of a language, by its code. The server has them in two, of which one may be blank.
inline QString motifText(const QString &language, const QString &chinese, const QString &english)
{
    const QString &wanted = language.startsWith("zh") ? chinese : english;
    return (wanted.trimmed().isEmpty() ? chinese + english : wanted).trimmed();
}

/// Forgets a picture that has come along damaged, as it lies at its address, too.
inline void dropDamaged(QString &base64, const QString &url)
{
    if (!url.isEmpty() && !QByteArray::fromBase64Encoding(base64.toLatin1(), QByteArray::AbortOnBase64DecodingErrors))
        base64.clear();
}

/// Where a picture lies, which may have come along.
inline QString pictureAddress(const QString &base64, const QString &url)
{
    return base64.isEmpty() ? url : "data:image/png;base64," + base64;
}
