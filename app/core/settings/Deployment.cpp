#include "Deployment.h"

#include <QFile>
#include <QJsonDocument>

static QJsonObject readObject(const QString &path)
{
    QFile file(path);
    if (!file.open(QIODevice::ReadOnly))
        return {};
    return QJsonDocument::fromJson(file.readAll()).object();
}

Deployment deploymentFor(const QDir &profile)
{
    const Deployment builtIn = readRecord<Deployment>(readObject(":/assets/deployment.json"));
    Deployment changed = builtIn;
    try {
        fieldsOf<Deployment>().read(readObject(profile.filePath("deployment.json")), &changed);
    } catch (const RecordError &error) {
        qWarning("The deployment.json of the profile is left out: %s", error.what());
        return builtIn;
    }
    return changed;
}
