#pragma once

#include "standin/accounts/Administrators.h"

namespace standin {

/// What the makers of the program tell everybody.
class Announcements {
public:
    explicit Announcements(Administrators &administrators);

    enum Status { draft, published, takenDown };

    /// As administrators get them. The latest first.
    QList<QJsonObject> announcements;
    /// Those that everybody may read, as the program gets them.
    QJsonArray forEverybody() const;

private:
    QJsonObject &find(const Request &request);

    qint64 m_latestId = 20;
};

} // namespace standin
