#pragma once

#include "core/record/FieldForm.h"

/// A truth value that also comes as any number but 0, or as a text such as "True".
struct LooseTruth {
    bool isTrue = false;

    operator bool() const { return isTrue; }
};

template <> struct FieldForm<LooseTruth> {
    static LooseTruth read(const QJsonValue &json);
    static QJsonValue write(LooseTruth value) { return value.isTrue; }
    static QVariant show(LooseTruth value) { return value.isTrue; }
};
