#pragma once

#include <QProcess>
#include <QStandardPaths>
#include <string>

/// Windows lacks the program that does it.
inline bool canReadCodes() { return !QStandardPaths::findExecutable("zbarimg").isEmpty(); }

/// What a phone reads from a picture.
inline std::string codeIn(const QString &picture)
{
    QProcess reader;
    reader.start("zbarimg", {"--quiet", "--raw", picture});
    reader.waitForFinished();
    return reader.readAllStandardOutput().trimmed().toStdString();
}
