#pragma once

#include <QJsonValue>

/// What tells whether a record is still the same. Some servers sign the addresses of files, each time anew, and send an
/// empty text at one time and none at another.
QJsonValue comparable(const QJsonValue &value);
