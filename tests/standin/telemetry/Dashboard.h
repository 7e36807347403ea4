#pragma once

#include "standin/accounts/Administrators.h"
#include "standin/telemetry/Tracking.h"

namespace standin {

/// How much the program is used, counted from its sessions.
class Dashboard {
public:
    Dashboard(Administrators &administrators, const Tracking &tracking);
};

} // namespace standin
