#pragma once

#include "patterns/colors/Lab.h"

#include <QColor>
#include <QObject>
#include <QQmlEngine>

/// What can be read on a bead colour.
class Ink : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    Q_INVOKABLE QColor on(const QColor &ground) const { return QColor::fromRgb(inkOn(ground.rgb())); }
};
