/*
 * Holds the values of one shadow for QML to set; the surface that lists it does the drawing.
 */
#pragma once

#include <QColor>
#include <QObject>
#include <QQmlEngine>

/// One shadow of a Surface: soft with a blur, hard without.
class Shadow : public QObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QColor color MEMBER color NOTIFY changed)
    Q_PROPERTY(qreal x MEMBER x NOTIFY changed)
    Q_PROPERTY(qreal y MEMBER y NOTIFY changed)
    Q_PROPERTY(qreal blur MEMBER blur NOTIFY changed)
    Q_PROPERTY(qreal spread MEMBER spread NOTIFY changed)

public:
    using QObject::QObject;

    QColor color = Qt::black;
    qreal x = 0;
    qreal y = 0;
    qreal blur = 0;
    // Moves the outline outwards on each side, or inwards if negative.
    qreal spread = 0;

signals:
    // QML emits this when it changes a property; C++ code that sets a member has to do so itself.
    void changed();
};
