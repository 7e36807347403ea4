#pragma once

#include "core/sharing/FollowChanges.h"

#include <QQmlEngine>

/// A value from elsewhere that views share. The first look at it loads it.
class LoadedValue : public QObject {
    Q_OBJECT
    QML_ANONYMOUS

    /// Undefined until there is one. It stays while a newer one loads.
    Q_PROPERTY(QVariant value READ value NOTIFY changed)
    Q_PROPERTY(bool loading READ isLoading NOTIFY changed)
    /// The key of the text that tells why the last loading failed, or nothing.
    Q_PROPERTY(QString failure READ failure NOTIFY changed)

public:
    /// Takes a function that returns a task for the value.
    template <std::invocable Load>
    explicit LoadedValue(Load load, QObject *parent = nullptr)
        : LoadedValue(Source([load = std::move(load)] { return pack(load()); }), parent)
    {
    }

    QVariant value();
    bool isLoading();
    QString failure();

    /// Loads it anew. Never fails; see failure().
    [[nodiscard]] QCoro::Task<> load();
    Q_INVOKABLE void refresh();
    /// Loads it anew if somebody has looked at it.
    [[nodiscard]] QCoro::Task<> catchUp();
    /// Starts over, as if nobody had looked yet.
    void forget();
    /// Changes it without loading, once it is there.
    template <class Type> void update(const std::function<void(Type &)> &change)
    {
        if (!m_value.isValid())
            return;
        auto value = m_value.value<Type>();
        change(value);
        if (value == m_value.value<Type>())
            return;
        m_value = QVariant::fromValue(value);
        emit changed();
    }
    /// Loads it anew whenever the subject has changed, once somebody has looked at it.
    template <class Subject> void follow(const Subject &subject)
    {
        followChanges(subject, this, [this] { return catchUp(); });
    }

signals:
    void changed();

private:
    using Source = std::function<QCoro::Task<QVariant>()>;
    LoadedValue(Source source, QObject *parent);

    template <class Type> static QCoro::Task<QVariant> pack(QCoro::Task<Type> loading)
    {
        co_return QVariant::fromValue(co_await loading);
    }

    void loadAtFirstLook();

    Source m_source;
    QVariant m_value;
    QString m_failure;
    bool m_isAskedFor = false;
    bool m_isLoading = true;
    int m_attempt = 0;
};
