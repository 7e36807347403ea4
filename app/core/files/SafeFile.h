#pragma once

#include <QFile>
#include <QLockFile>
#include <functional>
#include <optional>

class QIODevice;

/// What a file holds: nothing when there is none, and no value when there is one that cannot be read now.
std::optional<QByteArray> readFile(const QString &path);

/// Tries for half a second, as on Windows nobody can replace a file that a virus scanner or a preview holds. Answers
/// whether it worked.
bool insist(const std::function<bool()> &attempt);

/// Puts what the function writes, once or several times, in the place of the file. If that does not work, as on a full
/// disk, the file stays as it was, and a Failure tells why.
void writeFile(const QString &path, const std::function<bool(QIODevice &)> &write,
               std::optional<QFile::Permissions> permissions = {});

/// Writes data in this way, and answers whether it worked.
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
