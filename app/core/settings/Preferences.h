#pragma once

#include <QSettings>
#include <QStringList>
#include <optional>
#include <stdexcept>

class PreferencesError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

/// Small settings by flat snake_case keys, kept in one file of the user's profile.
/// Reading never fails; writing throws PreferencesError when the file cannot be written.
class Preferences {
public:
    explicit Preferences(const QString &file);

    std::optional<QString> text(const QString &key) const;
    std::optional<int> number(const QString &key) const;
    bool flag(const QString &key, bool fallback = false) const;
    QStringList texts(const QString &key) const;

    void store(const QString &key, const QVariant &value);
    void remove(const QString &key);

private:
    void write();

    QSettings m_entries;
};
