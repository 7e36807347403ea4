#pragma once

#include "core/json/JsonText.h"
#include "core/record/Record.h"

/// A record as one text, as the preferences keep it.
template <Record Type> QString recordText(const Type &record)
{
    return QString::fromUtf8(writeJson(writeRecord(record)));
}

/// Nothing when the text is damaged, or is none of recordText().
template <Record Type> std::optional<Type> recordIn(const QString &text)
{
    try {
        return readRecord<Type>(parseJson(text.toUtf8()).toObject());
    } catch (const RecordError &) {
        return std::nullopt;
    }
}
