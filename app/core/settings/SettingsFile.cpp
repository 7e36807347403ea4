#include "SettingsFile.h"

#include "core/files/SafeFile.h"

Settings SettingsFile::read() const { return readSettings(readFile(path).value_or("")).settings; }

void SettingsFile::change(const QString &key, const std::optional<QStringList> &value)
{
    const QMutexLocker changing(&m_changing);
    m_changes[key] = value;
}

bool SettingsFile::write()
{
    const QMutexLocker writing(&m_writing);
    QMutexLocker changing(&m_changing);
    Changes changes = std::exchange(m_changes, {});
    changing.unlock();
    if (changes.isEmpty() || write(changes))
        return true;
    changing.relock();
    changes.insert(m_changes); // newer ones count more
    m_changes = changes;
    return false;
}

bool SettingsFile::changeNow(const QString &key, const QStringList &value)
{
    const QMutexLocker writing(&m_writing);
    if (!write({{key, value}}))
        return false;
    const QMutexLocker changing(&m_changing);
    m_changes.remove(key); // an older one
    return true;
}

bool SettingsFile::write(const Changes &changes) const
{
    const FileTurn turn(path);
    const std::optional<QByteArray> present = readFile(path);
    if (!present)
        return false;
    auto [settings, isDamaged] = readSettings(*present);
    if (isDamaged && !keepDamaged(path, *present))
        return false;
    for (auto change = changes.begin(); change != changes.end(); ++change) {
        if (change.value())
            settings[change.key()] = *change.value();
        else
            settings.remove(change.key());
    }
    return replaceFile(path, writeSettings(settings));
}
