/*
 * Takes the wheel events over its own area and passes them to the target at once, within the same
 * call.
 */
#pragma once

#include <QCoreApplication>
#include <QPointer>
#include <QQuickItem>

/// Scrolls another item when the wheel turns over this one.
class WheelRelay : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QQuickItem *target MEMBER m_target NOTIFY targetChanged)

public:
    using QQuickItem::QQuickItem;

signals:
    void targetChanged();

protected:
    void wheelEvent(QWheelEvent *event) override
    {
        // The pointer turns null when the target is destroyed. Ignoring the event then lets it go
        // on to other items.
        if (m_target)
            QCoreApplication::sendEvent(m_target, event);
        else
            event->ignore();
    }

private:
    QPointer<QQuickItem> m_target;
};
