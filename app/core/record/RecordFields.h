#pragma once

#include "core/failure/Failure.h"

#include <QJsonObject>
#include <QMetaProperty>
#include <vector>

/// JSON that does not fit a record. The text names the field, never its value.
class RecordError : public Failure {
public:
    using Failure::Failure;
};

/// JSON on its way into a field, or out of one.
struct JsonPassage {
    QJsonValue value;
    bool intoField;
};

/// The first value that is there and not null under a key or its snake_case form, which goes first.
QJsonValue findValue(const QJsonObject &json, const QString &key);

/// The fields of one type of record, found through its properties, each with the keys that JSON may use for it.
class RecordFields {
public:
    explicit RecordFields(const QMetaObject &type);

    /// Fields without a value keep the one that they have.
    void read(const QJsonObject &json, void *record) const;
    QJsonObject write(const void *record) const;

private:
    struct Field {
        QMetaProperty property;
        QString writtenKey;
        QStringList keys;
    };

    void readField(const Field &field, const QJsonValue &value, void *record) const;

    const char *m_type;
    bool m_isLenient;
    std::vector<Field> m_fields;
};
