#pragma once

#include "api/account/UserTitle.h"

/// A title among those of a user.
struct OwnedTitle {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(qint64, titleId)
    FIELD(UserTitle, title)

    bool operator==(const OwnedTitle &) const = default;

    /// What the entry itself says about the title counts more than the title's own fields.
    void finishReading(const QJsonObject &json);
};
