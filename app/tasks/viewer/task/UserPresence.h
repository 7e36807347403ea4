#pragma once

#include <QQmlEngine>
#include <QTimer>

/// Whether the user is still there, told by his keys and pointers. Placing beads he needs neither for a long time, but
/// not for a whole night.
class UserPresence : public QObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(bool isHere READ isHere NOTIFY changed)

public:
    explicit UserPresence(QObject *parent = nullptr, std::chrono::milliseconds patience = std::chrono::hours(2));

    bool isHere() const { return m_patience.isActive(); }

signals:
    void changed();

protected:
    bool eventFilter(QObject *receiver, QEvent *event) override;

private:
    QTimer m_patience;
};
