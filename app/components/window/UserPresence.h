#pragma once

#include <QQmlEngine>
#include <QTimer>

/// Whether the user is still there, told by his keys and pointers.
class UserPresence : public QObject {
    Q_OBJECT
    QML_ELEMENT

    /// How many milliseconds he may need neither.
    Q_PROPERTY(int patience READ patience WRITE setPatience NOTIFY changed REQUIRED)
    Q_PROPERTY(bool isHere READ isHere NOTIFY changed)

public:
    explicit UserPresence(QObject *parent = nullptr);

    int patience() const { return m_patience.interval(); }
    void setPatience(int milliseconds);
    bool isHere() const { return m_patience.isActive(); }

signals:
    void changed();

protected:
    bool eventFilter(QObject *receiver, QEvent *event) override;

private:
    QTimer m_patience;
};
