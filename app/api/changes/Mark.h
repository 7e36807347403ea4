#pragma once

#include "api/changes/LooseTruth.h"
#include "core/record/Record.h"

/// Whether the reader has done something that he can take back, such as liking a work. Where the server does not tell,
/// that is unknown: views show it as not done, and Switches asks before it turns anything.
class Mark {
public:
    Mark() = default;
    Mark(bool isSet)
        : m_isSet(isSet)
    {
    }

    explicit operator bool() const { return m_isSet == true; }
    bool isKnown() const { return m_isSet.has_value(); }

    bool operator==(const Mark &) const = default;

private:
    std::optional<bool> m_isSet;
};

template <> struct FieldForm<Mark> {
    static Mark read(const QJsonValue &json) { return bool(FieldForm<LooseTruth>::read(json)); }
    static QJsonValue write(Mark mark) { return mark.isKnown() ? QJsonValue(bool(mark)) : QJsonValue::Undefined; }
    static QVariant show(Mark mark) { return bool(mark); }
};
