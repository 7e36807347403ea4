#pragma once

#include <QJsonValue>

/// Some servers sign the addresses of files, each time anew. Without their queries one can tell whether a record still
/// names the same files.
QJsonValue withoutSignatures(const QJsonValue &value);
