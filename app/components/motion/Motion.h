#pragma once

#include "core/sharing/SharedObjects.h"

#include <QEasingCurve>
#include <QObject>
#include <QPointF>

/// One line per curve: the two control points of a cubic curve from (0, 0) to (1, 1).
#define MOTION_CURVE(name, x1, y1, x2, y2)                                                                             \
    Q_PROPERTY(QEasingCurve name READ name CONSTANT)                                                                   \
public:                                                                                                                \
    static QEasingCurve name() { return cubicCurve({x1, y1}, {x2, y2}); }

/// How things move: `NumberAnimation { duration: Motion.quick; easing: Motion.easeOutCubic }`.
class Motion : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(Motion)

    /// The user has asked the system for no animations. Views that only decorate then stay still.
    Q_PROPERTY(bool reduced READ reduced WRITE setReduced NOTIFY reducedChanged)

    /// Milliseconds for an answer to a press, and for a change of place or look. None with reduced motion.
    Q_PROPERTY(int quick READ quick NOTIFY reducedChanged)
    Q_PROPERTY(int calm READ calm NOTIFY reducedChanged)

    MOTION_CURVE(easeIn, 0.42, 0, 1, 1)
    MOTION_CURVE(easeOut, 0, 0, 0.58, 1)
    MOTION_CURVE(easeInOut, 0.42, 0, 0.58, 1)
    MOTION_CURVE(easeOutCubic, 0.215, 0.61, 0.355, 1)
    MOTION_CURVE(easeOutQuad, 0.25, 0.46, 0.45, 0.94)
    MOTION_CURVE(easeInOutQuad, 0.455, 0.03, 0.515, 0.955)
    MOTION_CURVE(standard, 0.4, 0, 0.2, 1)
    MOTION_CURVE(overshoot, 0.175, 0.885, 0.32, 1.275)

public:
    explicit Motion(QObject *parent)
        : QObject(parent)
    {
    }

    bool reduced() const { return m_reduced; }
    void setReduced(bool reduced);

    int quick() const { return m_reduced ? 0 : 100; }
    int calm() const { return m_reduced ? 0 : 200; }

signals:
    void reducedChanged();

private:
    static QEasingCurve cubicCurve(QPointF first, QPointF second);

    bool m_reduced = false;
};
