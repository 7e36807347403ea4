#include "SafeFile.h"

#include "core/failure/Failure.h"

#include <QDeadlineTimer>
#include <QDebug>
#include <QDir>
#include <QFileInfo>
#include <QSaveFile>
#include <QThread>

using namespace std::chrono_literals;

std::optional<QByteArray> readFile(const QString &path)
{
    QFile file(path);
    if (!file.exists())
        return QByteArray();
    if (!file.open(QIODevice::ReadOnly))
        return std::nullopt;
    const QByteArray data = file.readAll();
    return file.error() == QFile::NoError ? std::optional(data) : std::nullopt;
}

bool insist(const std::function<bool()> &attempt)
{
    const QDeadlineTimer end(500ms);
    while (!attempt()) {
        if (end.hasExpired())
            return false;
        QThread::msleep(50);
    }
    return true;
}

void writeFile(const QString &path, const std::function<bool(QIODevice &)> &write,
               std::optional<QFile::Permissions> permissions)
{
    QDir().mkpath(QFileInfo(path).path());
    const bool isReplaced = insist([&] {
        QSaveFile file(path);
        // The permissions come first, so that nobody else reads the data in between. The flush is what tells of a full
        // disk: without it, the last part could be missing and commit() would be content.
        const bool isWritten = file.open(QIODevice::WriteOnly) && (!permissions || file.setPermissions(*permissions))
            && write(file) && file.flush();
        if (!isWritten)
            throw Failure(path + ": " + file.errorString(), "fileNotSaved");
        return file.commit();
    });
    if (!isReplaced)
        throw Failure(path + " is held by another program", "fileInUse");
}

bool replaceFile(const QString &path, const QByteArray &data, std::optional<QFile::Permissions> permissions)
{
    try {
        writeFile(
            path, [&](QIODevice &file) { return file.write(data) == data.size(); }, permissions);
        return true;
    } catch (const Failure &error) {
        qInfo("%s", error.what());
        return false;
    }
}

bool keepDamaged(const QString &path, const QByteArray &data)
{
    QString copy = path + ".damaged";
    for (int number = 2; QFile::exists(copy); ++number) {
        if (readFile(copy) == data) // the file could not be written after that
            return true;
        copy = path + QString(".damaged%1").arg(number);
    }
    qInfo() << path << "is damaged. What it held is kept in" << copy;
    return replaceFile(copy, data, QFile::permissions(path));
}

FileTurn::FileTurn(const QString &path)
    : m_lock(path + ".lock")
{
    // A change takes milliseconds. Whatever stands here longer was left by a program that died, and losing a change
    // would be worse than a collision.
    m_lock.setStaleLockTime(3s);
    m_lock.tryLock(1s);
}
