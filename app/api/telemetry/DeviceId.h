#pragma once

#include <QString>

/// What tells one machine from another.
struct MachineFeatures {
    QString machineId;
    QString computerName;
    int cores = 0;
};

MachineFeatures featuresOfThisMachine();

/// Always the same id for a machine. One without any features gets a random one, which holds no "_".
QString computeDeviceId(const MachineFeatures &machine);
