#pragma once

#include "core/record/Record.h"

/// The newest version of the program on one of the channels through which people get it. Its codes go back as they
/// came.
struct AppVersionRecord {
    Q_GADGET
    FIELD(qint64, id)
    /// Such as "windows" or "google_play".
    FIELD(QString, channel)
    FIELD(qint64, versionCode)
    FIELD(QString, versionName)
    FIELD(qint64, minVersionCode)
    FIELD(QString, minVersionName)
    FIELD(int, forceUpdate)
    FIELD(std::optional<QString>, downloadUrl)
    FIELD(std::optional<QString>, updateLog)
    /// 1 while programs hear of it.
    FIELD(int, status, 1)
    FIELD(QString, updatedAt)

    bool operator==(const AppVersionRecord &) const = default;
    /// What counts for a decision about it.
    auto judged() const
    {
        return std::tie(versionCode, versionName, minVersionCode, minVersionName, forceUpdate, downloadUrl, updateLog,
                        status);
    }
};
