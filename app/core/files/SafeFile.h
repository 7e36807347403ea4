#pragma once

#include <QFile>
#include <QLockFile>
#include <optional>

/// What a file holds: nothing when there is none, and no value when there is one that cannot be read now.
std::optional<QByteArray> readFile(const QString &path);

/// Puts the data in the place of the file. Tells whether it worked; if not, as on a full disk, the file stays as it
/// was.
bool replaceFile(const QString &path, const QByteArray &data, std::optional<QFile::Permissions> permissions = {});

/// Keeps what a damaged file holds in another one beside it, before somebody writes the file anew.
bool keepDamaged(const QString &path, const QByteArray &data);

/// While it lives, other programs on the same profile wait with their changes of a file.
class FileTurn {
public:
    explicit FileTurn(const QString &path);

private:
    QLockFile m_lock;
};
