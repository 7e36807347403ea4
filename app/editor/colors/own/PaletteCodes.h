#pragma once

#include "patterns/colors/PixelColor.h"

#include <QObject>
#include <QQmlEngine>

/// The codes that users give to their own colours: up to three letters and digits. Palettes are lists of {code, color}.
class PaletteCodes : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    using QObject::QObject;

    /// What may stay of a text.
    Q_INVOKABLE static QString normalized(const QString &text);
    /// Such as "K07".
    Q_INVOKABLE static QString random();
    /// The next one that a palette does not have: "C01", "C02" and so on.
    Q_INVOKABLE static QString nextFree(const QVariantList &palette);
    /// The key of the text that tells what is wrong with a code, or nothing.
    Q_INVOKABLE static QString faultOf(const QString &code, const QVariantList &palette);
};
