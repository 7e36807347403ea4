#pragma once

#include "core/json/JsonText.h"
#include "core/record/Record.h"

/// A record as one text, as the preferences keep it.
template <Record Type> QString recordText(const Type &record)
{
    return QString::fromUtf8(writeJson(writeRecord(record)));
}

/// Throws a RecordError for any other text.
template <Record Type> Type recordIn(const QString &text)
{
    return readRecord<Type>(parseJson(text.toUtf8()).toObject());
}
