/*
 * Reads a truth value from a boolean, a number or a text: " True" and 3 are true, 0 is false, and
 * what is none of these throws.
 */
#include "LooseTruth.h"

#include "core/record/FittingValue.h"

LooseTruth FieldForm<LooseTruth>::read(const QJsonValue &json)
{
    const QString word = json.toString().trimmed().toLower();
    if (word == "true" || word == "false")
        return {word == "true"};
    const QJsonValue value = withoutQuotes(json);
    if (!value.isBool() && !value.isDouble())
        throw RecordError("not a truth value");
    return {value.toBool() || value.toDouble() != 0};
}
