/*
 * Turns the loose truth values of a palette and of its author into booleans before the record is
 * read.
 */
#include "SharedPalette.h"

static bool isTrue(const QJsonValue &value)
{
    // So 1, "1" and "TRUE" are true, while 0, "0", null and "yes" are false.
    return value.toBool() || value.toDouble() != 0 || value == "1"
        || value.toString().compare("true", Qt::CaseInsensitive) == 0;
}

static QJsonObject withTruthValues(QJsonObject json)
{
    for (auto field = json.begin(); field != json.end(); ++field) {
        // This matches "is_liked" as well as "isLiked". A missing key stays missing.
        if (field.key().startsWith("is"))
            field.value() = isTrue(field.value());
    }
    return json;
}

SharedPalette FieldForm<SharedPalette>::read(const QJsonValue &json)
{
    QJsonObject palette = withTruthValues(FieldForm<QJsonObject>::read(json));
    if (palette["author"].isObject())
        palette["author"] = withTruthValues(palette["author"].toObject());
    return readRecord<SharedPalette>(palette);
}
