/*
 * Trims a typed e-mail address and rejects what cannot be one.
 */
#include "EmailAddress.h"

#include "core/failure/Failure.h"

#include <QRegularExpression>

QString checkedEmail(const QString &typed)
{
    static const QRegularExpression emailPattern(QRegularExpression::anchoredPattern("[^\\s@]+@[^\\s@]+\\.[^\\s@]+"),
                                                 QRegularExpression::UseUnicodePropertiesOption);
    const QString email = typed.trimmed();
    if (email.isEmpty())
        throw Failure("No e-mail address", "authEmailRequired");
    if (!emailPattern.match(email).hasMatch())
        throw Failure("Not an e-mail address", "authEmailInvalid");
    return email;
}
