#pragma once

#include "core/failure/Failure.h"

#include <QJsonObject>
#include <QMetaProperty>
#include <functional>
#include <vector>

/// JSON or a row that does not fit a record. The text names the field, never its value.
class RecordError : public Failure {
public:
    using Failure::Failure;
};

/// A value on its way into a field or out of one: in JSON, or in the column of a table, whose times are counted in a
/// unit of so many milliseconds.
struct FieldPassage {
    enum Way { fromJson, toJson, fromColumn, toColumn };

    Way way;
    QJsonValue json{};
    QVariant column{};
    int timeUnit = 1;
    bool isStrict = false;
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

    // For a row, of which valueOf(column) tells the values.
    void readRow(const std::function<QVariant(const QString &)> &valueOf, void *record) const;
    QVariantMap writeRow(const void *record) const;

private:
    struct Field {
        QMetaProperty property;
        QString writtenKey;
        QStringList keys;
        QString column;
        int timeUnit;
    };

    /// Throws RecordError only in a strict record.
    void readField(const Field &field, FieldPassage passage, void *record) const;
    static FieldPassage fetch(const Field &field, FieldPassage::Way way, const void *record);

    const char *m_type;
    bool m_isStrict;
    std::vector<Field> m_fields;
};
