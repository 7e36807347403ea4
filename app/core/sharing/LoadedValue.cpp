#include "LoadedValue.h"

#include "core/failure/Failure.h"
#include "core/tasks/RunAlone.h"

#include <QPointer>

LoadedValue::LoadedValue(Source source, QObject *parent)
    : QObject(parent)
    , m_source(std::move(source))
{
}

QVariant LoadedValue::value()
{
    loadAtFirstLook();
    return m_value;
}

bool LoadedValue::isLoading()
{
    loadAtFirstLook();
    return m_isLoading;
}

QString LoadedValue::failure()
{
    loadAtFirstLook();
    return m_failure;
}

void LoadedValue::loadAtFirstLook()
{
    if (std::exchange(m_isAskedFor, true))
        return;
    // Not at once: whoever looks now must not hear of a change before it has its answer.
    const auto loadUnlessOvertaken = [this, attempt = m_attempt] {
        if (attempt == m_attempt)
            refresh();
    };
    QMetaObject::invokeMethod(this, loadUnlessOvertaken, Qt::QueuedConnection);
}

void LoadedValue::refresh() { runAlone(load()); }

QCoro::Task<> LoadedValue::catchUp()
{
    if (m_isAskedFor)
        co_await load();
}

void LoadedValue::forget()
{
    ++m_attempt;
    m_value.clear();
    m_failure.clear();
    m_isAskedFor = false;
    m_isLoading = true;
    emit changed();
}

QCoro::Task<> LoadedValue::load()
{
    const QPointer<LoadedValue> self = this;
    const Source source = m_source; // lasts as long as its task, even if this object does not
    const int attempt = ++m_attempt;
    m_isAskedFor = true;
    if (!std::exchange(m_isLoading, true))
        emit changed();

    QVariant value;
    QString failure;
    try {
        value = co_await source();
    } catch (const Failure &error) {
        failure = error.textKey();
    }
    if (!self || attempt != m_attempt) // a later one counts
        co_return;
    m_isLoading = false;
    m_failure = failure;
    if (failure.isEmpty())
        m_value = value;
    emit changed();
}
