#pragma once

#include <QString>

/// A file that the user chose, with what it holds.
struct PickedFile {
    QString path;
    QString name;
    QByteArray bytes;

    qint64 size() const { return bytes.size(); }
};
