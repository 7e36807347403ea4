#pragma once

#include <QCoro/QCoroTask>
#include <QObject>
#include <QQmlEngine>
#include <functional>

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
    using Source = std::function<QCoro::Task<QVariant>()>;

    explicit LoadedValue(Source source, QObject *parent = nullptr);

    QVariant value();
    bool isLoading();
    QString failure();

    /// Loads it anew. Never fails; see failure().
    [[nodiscard]] QCoro::Task<> load();
    Q_INVOKABLE void refresh();
    /// Starts over, as if nobody had looked yet.
    void forget();

signals:
    void changed();

private:
    void loadAtFirstLook();

    Source m_source;
    QVariant m_value;
    QString m_failure;
    bool m_isAskedFor = false;
    bool m_isLoading = true;
    int m_attempt = 0;
};
