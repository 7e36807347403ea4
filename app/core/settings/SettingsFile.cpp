#include "SettingsFile.h"

#include "core/files/SafeFile.h"

static void set(Settings &settings, const QString &key, const std::optional<QStringList> &value)
{
    if (value)
        settings[key] = *value;
    else
        settings.remove(key);
}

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
    const auto changeAll = [&](Settings &settings) {
        for (auto change = changes.begin(); change != changes.end(); ++change)
            set(settings, change.key(), change.value());
    };
    if (changes.isEmpty() || write(changeAll))
        return true;
    changing.relock();
    changes.insert(m_changes); // newer ones count more
    m_changes = changes;
    return false;
}

bool SettingsFile::changeNow(const QString &key, const std::optional<QStringList> &value)
{
    const QMutexLocker writing(&m_writing);
    if (!write([&](Settings &settings) { set(settings, key, value); }))
        return false;
    const QMutexLocker changing(&m_changing);
    m_changes.remove(key); // an older one
    return true;
}

bool SettingsFile::update(const QString &key, const std::function<void(std::optional<QStringList> &)> &change)
{
    const QMutexLocker writing(&m_writing);
    return write([&](Settings &settings) {
        std::optional<QStringList> value;
        if (settings.contains(key))
            value = settings[key];
        change(value);
        set(settings, key, value);
    });
}

bool SettingsFile::write(const std::function<void(Settings &)> &change) const
{
    const FileTurn turn(path);
    const std::optional<QByteArray> present = readFile(path);
    if (!present)
        return false;
    auto [settings, isDamaged] = readSettings(*present);
    const Settings before = settings;
    change(settings);
    if (settings == before)
        return true;
    return (!isDamaged || keepDamaged(path, *present)) && replaceFile(path, writeSettings(settings));
}
