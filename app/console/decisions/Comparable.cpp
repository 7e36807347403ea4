/*
 * Reduces a JSON value, at every depth, to what can be compared between two answers of a server.
 */
#include "Comparable.h"

#include <QJsonArray>
#include <QJsonObject>
#include <QRegularExpression>

QJsonValue comparable(const QJsonValue &value)
{
    if (value.isArray()) {
        QJsonArray all = value.toArray();
        for (QJsonValueRef each : all)
            each = comparable(each);
        return all;
    }
    if (value.isObject()) {
        QJsonObject all;
        const QJsonObject fields = value.toObject();
        for (auto field = fields.begin(); field != fields.end(); ++field) {
            // Only fields are dropped for an empty text. In an array it stays, so the other places
            // don't shift.
            if (field.value() != "")
                all[field.key()] = comparable(field.value());
        }
        return all;
    }
    // The whole query goes, not just the signature: an address ending in b.png?w=2&sign=9 then
    // ends in b.png.
    static const QRegularExpression signature(
        R"(^(https?://[^\s?#]+)\?\S*\b(signature|sign|sig|expires|token|auth_key)=\S*$)",
        QRegularExpression::CaseInsensitiveOption);
    return value.isString() ? value.toString().replace(signature, "\\1") : value;
}
