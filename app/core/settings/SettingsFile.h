#pragma once

#include "core/settings/SettingsText.h"

#include <QMutex>
#include <functional>
#include <optional>

/// Collects changes of settings and writes them to their file. Several programs may use it at once: each writes only
/// what it changed. Any thread may write.
class SettingsFile {
public:
    explicit SettingsFile(const QString &path)
        : path(path)
    {
    }

    Settings read() const;
    /// Waits for the next writing. Nothing as the value removes the setting.
    void change(const QString &key, const std::optional<QStringList> &value);
    /// Tells whether all changes are in the file now. If not, they wait for the next time.
    bool write();
    /// Writes this one alone. Tells whether it worked; if not, nothing has changed.
    bool changeNow(const QString &key, const std::optional<QStringList> &value);
    /// Writes what depends on the value in the file, which another program may have written.
    bool update(const QString &key, const std::function<void(std::optional<QStringList> &)> &change);

    const QString path;

private:
    using Changes = QMap<QString, std::optional<QStringList>>;

    bool write(const std::function<void(Settings &)> &change) const;

    QMutex m_writing;
    QMutex m_changing;
    Changes m_changes;
};
