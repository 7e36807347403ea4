#include "Logged.h"

#include <QRegularExpression>

void logFailure(const QString &step, const Failure &failure)
{
    static const QRegularExpression keys("^[a-z]+[A-Z][A-Za-z0-9]*$");
    const QString key = partsOfTextKey(failure.textKey()).key;
    const bool isKey = keys.match(key).hasMatch(); // else the server has sent a text of its own
    qInfo("%s %s", qUtf8Printable(step), isKey ? qUtf8Printable(key) : "apiUnknownError");
}
