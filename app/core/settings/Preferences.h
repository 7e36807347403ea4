#pragma once

#include <QSettings>
#include <QStringList>
#include <functional>
#include <optional>

/// Small settings by flat snake_case keys, kept in one file of the user's profile.
/// When the file cannot be written, a choice holds for this run only.
class Preferences {
public:
    explicit Preferences(const QString &file);

    std::optional<QString> text(const QString &key) const;
    std::optional<int> number(const QString &key) const;
    bool flag(const QString &key, bool fallback = false) const;
    QStringList texts(const QString &key) const;

    void store(const QString &key, const QVariant &value);
    void remove(const QString &key);
    /// For what the user made and must not lose: throws a Failure and leaves the entry as it was.
    void storeOrThrow(const QString &key, const QVariant &value);

    /// Called when a choice could not be stored, to tell the user.
    std::function<void()> notStored;

private:
    void write();
    bool isWritten() const;

    QSettings m_entries;
};
