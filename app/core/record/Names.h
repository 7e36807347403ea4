#pragma once

#include <QStringList>

/// "takenDown" as "taken_down".
QString snakeCase(const QString &camelCase);
