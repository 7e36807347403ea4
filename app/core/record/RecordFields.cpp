#include "RecordFields.h"

#include "core/record/Names.h"

#include <QJsonArray>

static QJsonValue firstValue(const QJsonObject &json, const QStringList &keys)
{
    for (const QString &key : keys) {
        const QJsonValue value = json.value(key);
        if (!value.isNull() && !value.isUndefined())
            return value;
    }
    return QJsonValue::Undefined;
}

static QStringList spellings(const QString &key)
{
    const QString snake = snakeCase(key);
    return snake == key ? QStringList{key} : QStringList{snake, key};
}

QJsonValue findValue(const QJsonObject &json, const QString &key) { return firstValue(json, spellings(key)); }

RecordFields::RecordFields(const QMetaObject &type)
    : m_type(type.className())
    , m_isLenient(type.indexOfClassInfo("lenient fields") >= 0)
{
    for (int i = 0; i < type.propertyCount(); ++i) {
        const QMetaProperty property = type.property(i);
        const int ownKeys = type.indexOfClassInfo(property.name());
        const QStringList names = QString(ownKeys < 0 ? property.name() : type.classInfo(ownKeys).value()).split(' ');
        QStringList keys;
        for (const QString &name : names)
            keys += spellings(name);
        m_fields.push_back({property, names.first(), keys});
    }
}

void RecordFields::readField(const Field &field, const QJsonValue &value, void *record) const
{
    JsonPassage passage{value, true};
    try {
        field.property.writeOnGadget(record, QVariant::fromValue(&passage));
    } catch (const RecordError &error) {
        throw RecordError(QString("%1.%2: %3").arg(m_type, field.property.name(), error.what()));
    }
}

/// 7 as "7", and [7] as ["7"].
static QJsonValue asText(const QJsonValue &json)
{
    const QVariant value = json.toVariant();
    return json.isArray() ? QJsonArray::fromStringList(value.toStringList()) : QJsonValue(value.toString());
}

void RecordFields::read(const QJsonObject &json, void *record) const
{
    for (const Field &field : m_fields) {
        const QJsonValue value = firstValue(json, field.keys);
        if (value.isUndefined())
            continue;
        try {
            readField(field, value, record);
        } catch (const RecordError &) {
            if (!m_isLenient)
                throw;
            try {
                readField(field, asText(value), record);
            } catch (const RecordError &) {
                // It is no text either: the field keeps its default.
            }
        }
    }
}

QJsonObject RecordFields::write(const void *record) const
{
    QJsonObject json;
    for (const auto &[property, writtenKey, keys] : m_fields) {
        JsonPassage passage{{}, false};
        // The record stays as it is: this call only fetches the value.
        property.writeOnGadget(const_cast<void *>(record), QVariant::fromValue(&passage));
        json.insert(writtenKey, passage.value);
    }
    return json;
}
