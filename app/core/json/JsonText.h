#pragma once

#include "core/record/FieldForm.h"

/// A text that is no JSON.
class JsonError : public RecordError {
public:
    using RecordError::RecordError;
};

/// The compact text of any value.
QByteArray writeJson(const QJsonValue &value);
QJsonValue parseJson(QByteArrayView json);
