#pragma once

#include <QVariantMap>

/// A text key that brings the values of its text along. So they reach the view that shows the text, however many places
/// only hand the key on.
QString textKeyWith(const QString &key, const QVariantMap &values);

struct TextKeyParts {
    QString key;
    QVariantMap values;
};
TextKeyParts partsOfTextKey(const QString &textKey);
