#pragma once

#include <QObject>
#include <QPointer>

class QQuickFlickable;
class QWheelEvent;
class QWindow;

/// Lets each notch of the wheel move every list of a window by the same way, however quickly they follow each other.
/// What sends many small steps, as touchpads do, moves the list with each.
class WheelScrolling : public QObject {
public:
    /// Belongs to the window.
    explicit WheelScrolling(QWindow &window);

    bool eventFilter(QObject *receiver, QEvent *event) override;

private:
    bool scroll(QQuickFlickable &list, QWheelEvent &wheel);

    /// The list under way, and where it will stop.
    QPointer<QQuickFlickable> m_list;
    qreal m_target = 0;
};
