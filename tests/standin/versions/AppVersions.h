#pragma once

#include "standin/accounts/Administrators.h"

namespace standin {

/// The newest version of the program for each channel through which people get it.
class AppVersions {
public:
    explicit AppVersions(Administrators &administrators);

    /// As administrators get them. No two have the same channel.
    QList<QJsonObject> versions{{{"id", 1},
                                 {"channel", "windows"},
                                 {"version_code", 1},
                                 {"version_name", "1.0.0"},
                                 {"updated_at", "2024-03-01T08:00:00.000Z"}}};
    /// What a program that asks shall know of its channel; nothing when that is switched off.
    QJsonValue forProgram(const Request &request) const;

private:
    qint64 m_latestId = 1;
};

} // namespace standin
