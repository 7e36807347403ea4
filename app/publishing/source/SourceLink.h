#pragma once

#include <QObject>
#include <QQmlEngine>

/// The address from which a pattern comes, as people copy it: often with words around it.
class SourceLink : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    /// The first address in a text, or nothing.
    Q_INVOKABLE static QString linkIn(const QString &text);
    /// Whether a text can stand for the source: it has an address that leads somewhere, or is empty.
    Q_INVOKABLE static bool isValid(const QString &text);
};
