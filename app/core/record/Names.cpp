#include "Names.h"

QString snakeCase(const QString &camelCase)
{
    QString result;
    for (const QChar letter : camelCase) {
        if (letter.isUpper())
            result += '_';
        result += letter.toLower();
    }
    return result;
}
