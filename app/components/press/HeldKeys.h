#pragma once

#include <QObject>

class QKeyEvent;
class QWindow;

/// Lets a key that is held down count as one press. X tells it as lifted and pressed again and again, and Qt sees that
/// these belong together only when both have arrived.
class HeldKeys : public QObject {
public:
    /// Belongs to the window whose keys it marks as repeated.
    explicit HeldKeys(QWindow &window);

    bool eventFilter(QObject *receiver, QEvent *event) override;

private:
    bool isStillHeld(const QKeyEvent &press) const;

    /// The key that was lifted last, as the keyboard numbers it, and when.
    quint32 m_lifted = 0;
    quint64 m_liftTime = 0;
};
