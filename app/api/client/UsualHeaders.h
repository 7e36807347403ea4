#pragma once

#include <QByteArray>
#include <QList>
#include <utility>

class Session;

/// What the program tells of itself whenever it asks the server for something.
QList<std::pair<QByteArray, QByteArray>> usualHeaders(const Session &session);
