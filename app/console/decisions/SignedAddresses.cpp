/*
 * Cuts the query from signed web addresses anywhere in a JSON value.
 */
#include "SignedAddresses.h"

#include <QJsonArray>
#include <QJsonObject>
#include <QRegularExpression>

QJsonValue withoutSignatures(const QJsonValue &value)
{
    if (value.isArray()) {
        QJsonArray all = value.toArray();
        for (QJsonValueRef each : all)
            each = withoutSignatures(each);
        return all;
    }
    if (value.isObject()) {
        QJsonObject all = value.toObject();
        // Fields are changed in place, so that one with an empty text stays, unlike in
        // comparable().
        for (QJsonValueRef each : all)
            each = withoutSignatures(each);
        return all;
    }
    // The text must be an address as a whole; one within a sentence is left alone.
    static const QRegularExpression signature(
        R"(^(https?://[^\s?#]+)\?\S*\b(signature|sign|sig|expires|token|auth_key)=\S*$)",
        QRegularExpression::CaseInsensitiveOption);
    return value.isString() ? value.toString().replace(signature, "\\1") : value;
}
