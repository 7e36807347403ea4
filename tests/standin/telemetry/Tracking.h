#pragma once

#include "standin/accounts/Accounts.h"

namespace standin {

/// Takes what the program tells about its use. Tests look at the requests themselves.
class Tracking {
public:
    Tracking(PathServer &server, Accounts &accounts);

private:
    int m_sessions = 0;
    QList<int> m_endedSessions;
};

} // namespace standin
