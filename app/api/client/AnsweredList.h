#pragma once

#include <QJsonObject>

/// The "list" of an answer, and the "total" of which it is a part. The server calls lists by several names, and
/// sometimes wraps them.
QJsonObject listIn(const QJsonObject &answer);
