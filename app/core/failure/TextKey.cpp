#include "TextKey.h"

#include <QJsonDocument>
#include <QJsonObject>

/// Nobody types it, so it stands in no key and in no text of a server.
static constexpr QChar separator(0x1F);

QString textKeyWith(const QString &key, const QVariantMap &values)
{
    if (values.isEmpty())
        return key;
    return key + separator + QJsonDocument(QJsonObject::fromVariantMap(values)).toJson(QJsonDocument::Compact);
}

TextKeyParts partsOfTextKey(const QString &textKey)
{
    const qsizetype end = textKey.indexOf(separator);
    if (end < 0)
        return {textKey, {}};
    return {textKey.first(end), QJsonDocument::fromJson(textKey.sliced(end + 1).toUtf8()).object().toVariantMap()};
}
