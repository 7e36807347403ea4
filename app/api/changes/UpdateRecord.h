#pragma once

#include "core/record/Record.h"

/// Takes over the values that JSON has; the other fields stay as they are.
template <Record Type> void updateRecord(Type &record, const QJsonObject &json)
{
    fieldsOf<Type>().read(json, &record);
    if constexpr (requires { record.finishReading(json); })
        record.finishReading(json);
}
