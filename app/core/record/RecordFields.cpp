#include "RecordFields.h"

#include "core/record/Names.h"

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

/// What the record's own declaration says about a field, or else the usual.
static QString noteAbout(const QMetaObject &type, const QByteArray &key, const QString &usual)
{
    const int note = type.indexOfClassInfo(key);
    return note < 0 ? usual : type.classInfo(note).value();
}

RecordFields::RecordFields(const QMetaObject &type)
    : m_type(type.className())
    , m_isStrict(type.indexOfClassInfo("strict fields") >= 0)
{
    for (int i = 0; i < type.propertyCount(); ++i) {
        const QMetaProperty property = type.property(i);
        const QString name = property.name();
        const QStringList names = noteAbout(type, property.name(), name).split(' ');
        QStringList keys;
        for (const QString &each : names)
            keys += spellings(each);
        const QString column = noteAbout(type, property.name() + QByteArray(" column"), snakeCase(name));
        const bool isInSeconds = column == "create_time" || column == "update_time";
        m_fields.push_back({property, names.first(), keys, column, isInSeconds ? 1000 : 1});
    }
}

void RecordFields::readField(const Field &field, FieldPassage passage, void *record) const
{
    passage.isStrict = m_isStrict;
    try {
        field.property.writeOnGadget(record, QVariant::fromValue(&passage));
    } catch (const RecordError &error) {
        if (m_isStrict)
            throw RecordError(QString("%1.%2: %3").arg(m_type, field.property.name(), error.what()));
    }
}

void RecordFields::read(const QJsonObject &json, void *record) const
{
    for (const Field &field : m_fields) {
        const QJsonValue value = firstValue(json, field.keys);
        if (!value.isUndefined())
            readField(field, {FieldPassage::fromJson, value}, record);
    }
}

FieldPassage RecordFields::fetch(const Field &field, FieldPassage::Way way, const void *record)
{
    FieldPassage passage{way, {}, {}, field.timeUnit};
    // The record stays as it is.
    field.property.writeOnGadget(const_cast<void *>(record), QVariant::fromValue(&passage));
    return passage;
}

QJsonObject RecordFields::write(const void *record) const
{
    QJsonObject json;
    for (const Field &field : m_fields)
        json.insert(field.writtenKey, fetch(field, FieldPassage::toJson, record).json);
    return json;
}

void RecordFields::readRow(const std::function<QVariant(const QString &)> &valueOf, void *record) const
{
    for (const Field &field : m_fields) {
        const QVariant value = valueOf(field.column);
        if (!value.isNull())
            readField(field, {FieldPassage::fromColumn, {}, value, field.timeUnit}, record);
    }
}

QVariantMap RecordFields::writeRow(const void *record) const
{
    QVariantMap row;
    for (const Field &field : m_fields)
        row.insert(field.column, fetch(field, FieldPassage::toColumn, record).column);
    return row;
}
