#pragma once

#include <QColor>
#include <QImage>
#include <QObject>
#include <QQmlEngine>

/// The shapes of the stamp tool, for views.
class StampShapes : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

    Q_PROPERTY(QStringList ids READ ids CONSTANT)

public:
    using QObject::QObject;

    QStringList ids() const;
    Q_INVOKABLE QString labelKeyOf(const QString &id) const;
    /// The shape in a square with this many cells at each side, one pixel each.
    Q_INVOKABLE QImage pictureOf(const QString &id, int cells, const QColor &color) const;
};
