#pragma once

#include <QString>

/// What tells one machine from another.
struct MachineFeatures {
    QString machineId;
    QString computerName;
    int cores = 0;
};

MachineFeatures featuresOfThisMachine();

/// The same for the same machine. One without any features gets a random id, which holds no "_".
QString computeDeviceId(const MachineFeatures &machine);
