/*
 * Hashes the features of this machine into an id, so that equal features give an equal id.
 */
#include "DeviceId.h"

#include <QCryptographicHash>
#include <QStringList>
#include <QSysInfo>
#include <QThread>
#include <QUuid>

MachineFeatures featuresOfThisMachine()
{
    return {QSysInfo::machineUniqueId(), QSysInfo::machineHostName(), QThread::idealThreadCount()};
}

QString computeDeviceId(const MachineFeatures &machine)
{
    if (machine.machineId.isEmpty() && machine.computerName.isEmpty())
        return QUuid::createUuid().toString(QUuid::WithoutBraces);
    // Labels and order are part of what is hashed, so changing them changes the ids. Without a
    // machine id, a computer "PC" with 8 cores hashes "windows|computer:PC|cores:8".
    QStringList parts{"windows"};
    if (!machine.machineId.isEmpty())
        parts += "win_guid:" + machine.machineId;
    parts += "computer:" + machine.computerName;
    parts += QString("cores:%1").arg(machine.cores);
    return "windows_" + QCryptographicHash::hash(parts.join('|').toUtf8(), QCryptographicHash::Sha256).toHex();
}
