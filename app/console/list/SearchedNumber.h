#pragma once

#include <QVariant>

/// The id that somebody searches for, if it is one. Lists can be searched by words and by numbers.
inline QVariant numberIn(const QString &keyword)
{
    bool isNumber = false;
    const qint64 number = keyword.toLongLong(&isNumber, keyword.startsWith("0x") ? 16 : 10);
    return isNumber ? QVariant(number) : QVariant();
}
