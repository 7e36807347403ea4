#include "Preferences.h"

#include "core/failure/Failure.h"
#include "core/tasks/InBackground.h"
#include "core/tasks/RunAlone.h"

#include <QCoreApplication>
#include <QPointer>

static void warn(const SettingsFile &file) { qWarning() << "The settings cannot be written to" << file.path; }

Preferences::Preferences(const QString &file)
    : m_file(std::make_shared<SettingsFile>(file))
    , m_settings(m_file->read())
{
    m_pause.setSingleShot(true);
    m_pause.setInterval(std::chrono::milliseconds(500));
    connect(&m_pause, &QTimer::timeout, this, [this] { runAlone(write()); });
    // The end of the system's session gives no more time than this.
    connect(qApp, &QCoreApplication::aboutToQuit, this, &Preferences::writeNow);
}

Preferences::~Preferences() { writeNow(); }

std::optional<QString> Preferences::text(const QString &key) const
{
    const auto found = m_settings.constFind(key);
    return found == m_settings.constEnd() ? std::nullopt : std::optional(found->value(0));
}

std::optional<int> Preferences::number(const QString &key) const
{
    bool isNumber = false;
    const int number = text(key).value_or("").toInt(&isNumber);
    return isNumber ? std::optional(number) : std::nullopt;
}

bool Preferences::flag(const QString &key, bool fallback) const
{
    const std::optional<QString> flag = text(key);
    return flag ? QVariant(*flag).toBool() : fallback;
}

QStringList Preferences::texts(const QString &key) const { return m_settings.value(key); }

static QStringList textsOf(const QVariant &value)
{
    return value.typeId() == QMetaType::QStringList ? value.toStringList() : QStringList{value.toString()};
}

void Preferences::store(const QString &key, const QVariant &value) { change(key, textsOf(value)); }

void Preferences::remove(const QString &key)
{
    if (m_settings.contains(key))
        change(key, std::nullopt);
}

void Preferences::removeIf(const std::function<bool(const QString &key)> &isMeant)
{
    const QStringList keys = m_settings.keys();
    for (const QString &key : keys) {
        if (isMeant(key))
            remove(key);
    }
}

void Preferences::storeOrThrow(const QString &key, const QVariant &value)
{
    if (!m_file->changeNow(key, textsOf(value)))
        throw Failure("the settings cannot be written to " + m_file->path, "settingsNotWritable");
    m_settings[key] = textsOf(value);
}

void Preferences::removeNow(const QString &key)
{
    if (m_file->changeNow(key, std::nullopt))
        m_settings.remove(key);
    else
        change(key, std::nullopt);
}

void Preferences::change(const QString &key, const std::optional<QStringList> &value)
{
    if (value)
        m_settings[key] = *value;
    else
        m_settings.remove(key);
    m_file->change(key, value);
    if (!m_pause.isActive()) // else a long movement of a slider would never be written
        m_pause.start();
}

QCoro::Task<> Preferences::write()
{
    const QPointer<Preferences> self = this;
    const auto file = m_file;
    const bool isWritten = co_await inBackground([file] { return file->write(); });
    if (isWritten)
        co_return;
    warn(*file);
    if (self && notStored)
        notStored();
}

void Preferences::writeNow()
{
    m_pause.stop();
    if (!m_file->write())
        warn(*m_file);
}
