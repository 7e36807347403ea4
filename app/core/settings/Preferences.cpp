#include "Preferences.h"

#include "core/failure/Failure.h"

#include <QDebug>

Preferences::Preferences(const QString &file)
    : m_entries(file, QSettings::IniFormat)
{
}

std::optional<QString> Preferences::text(const QString &key) const
{
    if (!m_entries.contains(key))
        return std::nullopt;
    return m_entries.value(key).toString();
}

std::optional<int> Preferences::number(const QString &key) const
{
    bool isNumber = false;
    const int number = m_entries.value(key).toInt(&isNumber);
    return isNumber ? std::optional(number) : std::nullopt;
}

bool Preferences::flag(const QString &key, bool fallback) const { return m_entries.value(key, fallback).toBool(); }

QStringList Preferences::texts(const QString &key) const { return m_entries.value(key).toStringList(); }

void Preferences::store(const QString &key, const QVariant &value)
{
    m_entries.setValue(key, value);
    write();
}

void Preferences::remove(const QString &key)
{
    if (!m_entries.contains(key))
        return;
    m_entries.remove(key);
    write();
}

void Preferences::storeOrThrow(const QString &key, const QVariant &value)
{
    const QVariant before = m_entries.value(key);
    m_entries.setValue(key, value);
    if (isWritten())
        return;
    if (before.isValid())
        m_entries.setValue(key, before);
    else
        m_entries.remove(key);
    throw Failure("the settings cannot be written to " + m_entries.fileName(), "settingsNotWritable");
}

void Preferences::write()
{
    if (isWritten())
        return;
    qWarning() << "The settings cannot be written to" << m_entries.fileName();
    if (notStored)
        notStored();
}

bool Preferences::isWritten() const
{
    // Writes what is waiting. An object keeps its first error for ever, so a new one is asked.
    const QSettings file(m_entries.fileName(), QSettings::IniFormat);
    // A damaged line, the other error, was already skipped and does not hinder the writing.
    return file.status() != QSettings::AccessError;
}
