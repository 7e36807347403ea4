#include "Deployment.h"

#include <QFile>
#include <QJsonDocument>

Deployment builtInDeployment()
{
    QFile file(":/assets/deployment.json");
    file.open(QIODevice::ReadOnly);
    return readRecord<Deployment>(QJsonDocument::fromJson(file.readAll()).object());
}
