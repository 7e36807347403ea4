#pragma once

#include "core/json/JsonText.h"
#include "core/record/Record.h"

/// A title that accounts can get. The server may have other codes of a type and rarity than the program knows.
struct AdminTitle {
    Q_GADGET
    FIELD(qint64, id)
    FIELD_FROM("title_name", QString, name)
    FIELD_FROM("title_desc", std::optional<QString>, description)
    FIELD_FROM("title_icon", std::optional<QString>, iconUrl)
    FIELD(int, titleType, 1)
    FIELD(int, rarity, 1)
    /// Any JSON, as a text.
    FIELD(QString, unlockCondition)
    FIELD(int, isLimit)
    FIELD(std::optional<QString>, limitExpireTime)
    FIELD(qint64, sort)
    /// 1 while it can be had.
    FIELD(int, status, 1)

    bool operator==(const AdminTitle &) const = default;

    void finishReading(const QJsonObject &json)
    {
        const QJsonValue condition = json["unlock_condition"];
        if (!condition.isString() && !condition.isNull() && !condition.isUndefined())
            unlockCondition = writeJson(condition);
    }
};
