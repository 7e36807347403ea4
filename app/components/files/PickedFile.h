#pragma once

#include <QString>

/// A file that the user chose, with what it holds.
struct PickedFile {
    QString path;
    QString name;
    QByteArray bytes;
};
