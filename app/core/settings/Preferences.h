#pragma once

#include "core/settings/SettingsFile.h"

#include <QCoro/QCoroTask>
#include <QTimer>
#include <QVariant>
#include <functional>
#include <memory>

/// Small settings by flat snake_case keys, kept in one file of the user's profile. Changes are collected and written
/// in the background, at the latest when the program ends. When the file cannot be written, a choice holds for this run
/// only.
class Preferences : public QObject {
    Q_OBJECT

public:
    explicit Preferences(const QString &file);
    ~Preferences() override;

    std::optional<QString> text(const QString &key) const;
    std::optional<int> number(const QString &key) const;
    bool flag(const QString &key, bool fallback = false) const;
    QStringList texts(const QString &key) const;

    /// Takes what a QVariant can show as a text, or a list of texts.
    void store(const QString &key, const QVariant &value);
    void remove(const QString &key);
    void removeIf(const std::function<bool(const QString &key)> &isMeant);
    /// For what the user made and must not lose: writes at once, or throws a Failure and leaves the entry as it was.
    void storeOrThrow(const QString &key, const QVariant &value);
    /// For what is done with, and must not be found again however the program ends.
    void removeNow(const QString &key);

    /// Where they are kept, for what several programs change at once.
    const std::shared_ptr<SettingsFile> &file() const { return m_file; }

    /// Called when a choice could not be stored, to tell the user.
    std::function<void()> notStored;

private:
    void change(const QString &key, const std::optional<QStringList> &value);
    [[nodiscard]] QCoro::Task<> write();
    void writeNow();

    const std::shared_ptr<SettingsFile> m_file;
    Settings m_settings;
    QTimer m_pause;
};
