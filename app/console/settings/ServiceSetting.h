#pragma once

#include "api/configuration/ConfigEntry.h"

// In the order of the page.
ENUMERATION(ConfigCategory, security, registration, verification, user, review, clientEntry, commentPolicy, rateLimit,
            experience, artwork, app, credits, voziruro)

ENUMERATION(ConfigControl, text, longText, secret, toggle, number,
            limit) ///< a number where 0 means that there is none

/// How a setting of the service is shown and edited. Its value lies in the form.
struct ServiceSetting {
    Q_GADGET
    FIELD(QString, key)
    /// Names it. Empty for a setting that this program doesn't know.
    FIELD(QString, textKey)
    FIELD(ConfigCategory, category, ConfigCategory::app)
    FIELD(ConfigControl, control)
    FIELD(QString, description)

    bool operator==(const ServiceSetting &) const = default;
};

/// The row for a setting with this value.
ServiceSetting rowFor(const ConfigEntry &entry);

/// Whether a text is how a whole number is written: "-1", but not "007".
bool isPlainNumber(const QString &text);
